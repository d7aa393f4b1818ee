import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      survey: UnbuiltParams<'offeringCode' | 'offeringTemplate' | 'flow' | 'callbackToken'>;
      bell_notification: undefined;
      notifications: undefined;
      notifications_more: undefined;
    }
  }
}
