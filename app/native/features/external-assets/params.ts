import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      move_investments: Params<'offeringCode' | 'goalStatus' | 'navigatePage'>;
      select_investment: Params<'type' | 'title' | 'shouldRedirectToFp'>;
      add_mf: Params<'type' | 'shouldRedirectToFp'>;
      generate_cas: Params<'email'>;
      upload_cas: undefined;
      add_stocks: Params<'type' | 'title' | 'shouldRedirectToFp'>;
      upload_nsdl: undefined;
      zerodha_login_view: Params<'webviewUrl' | 'onMessage'>;
      setup_profile: Params<'type'>;
    }
  }
}
