import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      chat_screen: Params<'assistance' | 'welcomeMessage'>;
    }
  }
}
