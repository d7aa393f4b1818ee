import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      survey: Params<'offeringCode' | 'offeringTemplate' | 'flow' | 'callbackToken'>;
      bell_notification: undefined;
      notifications: undefined;
      notifications_more: undefined;
    }
  }
}
