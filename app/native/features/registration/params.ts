import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      gpt_powered_routing: UnbuiltParams<'ad'>;
      no_loan_page: undefined;
      complete_registration: UnbuiltParams<
        'isFamilyMember' | 'memberId' | 'registrationStatus' | 'flow' | 'actionRequired'
      >;
      open_invest_account: UnbuiltParams<'isBackNavigation' | 'didBackFromOtherScreen'>;
      choose_contact: undefined;
      hyperverge_zero_state: undefined;
      kyc_details: undefined;
      basic_details: undefined;
      fatca_info_form: undefined;
      add_nominee: undefined;
      add_percentage_allocation: UnbuiltParams<'showNomineeSOA'>;
      enter_name: UnbuiltParams<'isEmailRequired' | 'didCheckUserNameDuringLogin' | 'showMaybeLater'>;
      enter_mobile_number: UnbuiltParams<'isEmailRequired' | 'actionRequired'>;
      add_pio_card: undefined;
      add_bank_account: UnbuiltParams<'isBackNavigation'>;
      verify_bank_account: undefined;
      signup_completion_modal: UnbuiltParams<'skipSignup' | 'hypervergeStatus' | 'isKycFlow'>;
      add_family_member: undefined;
      minor_details: undefined;
      get_started: undefined;
    }
  }
}
