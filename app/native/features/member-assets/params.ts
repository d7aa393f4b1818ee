import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      product_middleware_screen: Params<'title' | 'instruments' | 'productGroup' | 'singleClickHandler'>;
      real_estate: Params<'investmentDetail' | 'shouldRedirectToFp' | 'memberId'>;
      fixed_deposit_form: Params<'formType' | 'selectedFundForUpdate' | 'shouldRedirectToFp'>;
      liability: Params<'investmentDetails' | 'memberId'>;
      select_govt_scheme: Params<'shouldRedirectToFp' | 'title'>;
      add_insurance: undefined;
      epf_linked_insurance: Params<'epfProfileData'>;
      life_insurance: Params<'insuranceData'>;
      add_savings_account: Params<'redirectionUrl'>;
      savings_bank_section: undefined;
      select_bank_accounts: undefined;
      member_screen: undefined;
    }
  }
}
