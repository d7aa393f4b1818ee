import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      product_middleware_screen: UnbuiltParams<
        'title' | 'instruments' | 'productGroup' | 'singleClickHandler'
      >;
      real_estate: UnbuiltParams<'investmentDetail' | 'shouldRedirectToFp' | 'memberId'>;
      fixed_deposit_form: UnbuiltParams<'formType' | 'selectedFundForUpdate' | 'shouldRedirectToFp'>;
      liability: UnbuiltParams<'investmentDetails' | 'memberId'>;
      select_govt_scheme: UnbuiltParams<'shouldRedirectToFp' | 'title'>;
      add_insurance: undefined;
      epf_linked_insurance: UnbuiltParams<'epfProfileData'>;
      life_insurance: UnbuiltParams<'insuranceData'>;
      add_savings_account: UnbuiltParams<'redirectionUrl'>;
      savings_bank_section: undefined;
      select_bank_accounts: undefined;
      member_screen: undefined;
    }
  }
}
