import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      gpt_powered_routing: Params<'ad'>;
      no_loan_page: undefined;
      complete_registration: Params<
        'isFamilyMember' | 'memberId' | 'registrationStatus' | 'flow' | 'actionRequired'
      >;
      open_invest_account: Params<'isBackNavigation' | 'didBackFromOtherScreen'>;
      choose_contact: undefined;
      hyperverge_zero_state: undefined;
      kyc_details: undefined;
      basic_details: undefined;
      fatca_info_form: undefined;
      add_nominee: undefined;
      add_percentage_allocation: Params<'showNomineeSOA'>;
      enter_name: Params<'isEmailRequired' | 'didCheckUserNameDuringLogin' | 'showMaybeLater'>;
      enter_mobile_number: Params<'isEmailRequired' | 'actionRequired'>;
      add_pio_card: undefined;
      add_bank_account: Params<'isBackNavigation'>;
      verify_bank_account: undefined;
      signup_completion_modal: Params<'skipSignup' | 'hypervergeStatus' | 'isKycFlow'>;
      add_family_member: undefined;
      minor_details: undefined;
      get_started: undefined;
    }
  }
}
