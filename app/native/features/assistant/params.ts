import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      chat_screen: UnbuiltParams<'assistance' | 'welcomeMessage'>;
    }
  }
}
