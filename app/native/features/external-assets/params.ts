/** `type` is "external-investment" or "stocks"; without one, the title "track" means stocks. */
type ImportChoiceParams = {type?: string; title?: string; shouldRedirectToFp?: boolean};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** The plan that holds the holdings now, how its goal stands, and the route to open after the move. */
      move_investments: {offeringCode?: string; goalStatus?: string; navigatePage?: string} | undefined;
      select_investment: ImportChoiceParams;
      /** With "add" the password was asked for already, for a member who was just set up. */
      add_mf: {type?: 'new' | 'update' | 'add' | 'mutual-fund'; shouldRedirectToFp?: boolean} | undefined;
      generate_cas: {email?: string} | undefined;
      upload_cas: undefined;
      add_stocks: ImportChoiceParams;
      upload_nsdl: undefined;
      zerodha_login_view: {webviewUrl: string; onMessage: (text: string) => void};
      /** "Update" completes the member of `memberId`. */
      setup_profile: {type: 'Add' | 'Update'; memberId?: string};
    }
  }
}
