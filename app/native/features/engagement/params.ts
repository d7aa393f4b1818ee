/**
 * Adds this feature's route names and their parameters to React Navigation's global list.
 */
declare global {
  namespace ReactNavigation {
    interface RootParamList {
      survey:
        | {offeringCode?: string; offeringTemplate?: string; flow?: string; callbackToken?: string}
        | undefined;
      bell_notification: undefined;
      notifications: undefined;
      notifications_more: undefined;
    }
  }
}

/**
 * Makes the file a module, without which declare global isn't allowed.
 */
export {};
