import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      move_investments: UnbuiltParams<'offeringCode' | 'goalStatus' | 'navigatePage'>;
      select_investment: UnbuiltParams<'type' | 'title' | 'shouldRedirectToFp'>;
      add_mf: UnbuiltParams<'type' | 'shouldRedirectToFp'>;
      generate_cas: UnbuiltParams<'email'>;
      upload_cas: undefined;
      add_stocks: UnbuiltParams<'type' | 'title' | 'shouldRedirectToFp'>;
      upload_nsdl: undefined;
      zerodha_login_view: UnbuiltParams<'webviewUrl' | 'onMessage'>;
      setup_profile: UnbuiltParams<'type'>;
    }
  }
}
