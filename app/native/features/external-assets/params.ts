/** `type` is "external-investment" or "stocks"; without it, the title "track" stands for stocks. */
type ImportChoiceParams = {type?: string; title?: string; shouldRedirectToFp?: boolean};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** The plan that the holdings are in now, the status of its goal, and the route to open after the move. */
      move_investments: {offeringCode?: string; goalStatus?: string; navigatePage?: string} | undefined;
      select_investment: ImportChoiceParams;
      /** With "add" a new member was just set up, and the one-time password has already been sent. */
      add_mf: {type?: 'new' | 'update' | 'add' | 'mutual-fund'; shouldRedirectToFp?: boolean} | undefined;
      generate_cas: {email?: string} | undefined;
      upload_cas: undefined;
      add_stocks: ImportChoiceParams;
      upload_nsdl: undefined;
      zerodha_login_view: {webviewUrl: string; onMessage: (text: string) => void};
      /** "Update" completes the details of the member `memberId`. */
      setup_profile: {type: 'Add' | 'Update'; memberId?: string};
    }
  }
}
