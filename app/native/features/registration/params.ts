declare global {
  namespace ReactNavigation {
    interface RootParamList {
      gpt_powered_routing: {ad?: boolean} | undefined;
      no_loan_page: undefined;
      complete_registration:
        | {
            isFamilyMember?: boolean | string;
            memberId?: string;
            registrationStatus?: string | null;
            flow?: string;
            actionRequired?: string;
          }
        | undefined;
      open_invest_account: {isBackNavigation?: boolean; didBackFromOtherScreen?: boolean} | undefined;
      choose_contact: undefined;
      hyperverge_zero_state: undefined;
      kyc_details: undefined;
      basic_details: undefined;
      fatca_info_form: undefined;
      add_nominee: undefined;
      add_percentage_allocation: {showNomineeSOA: boolean | string} | undefined;
      enter_name:
        | {isEmailRequired?: boolean; didCheckUserNameDuringLogin?: boolean; showMaybeLater?: boolean}
        | undefined;
      enter_mobile_number: {isEmailRequired?: boolean; actionRequired?: string} | undefined;
      add_pio_card: undefined;
      add_bank_account: {isBackNavigation?: boolean} | undefined;
      verify_bank_account: undefined;
      signup_completion_modal:
        | {skipSignup?: boolean; hypervergeStatus?: 'needs_review'; isKycFlow?: boolean}
        | undefined;
      add_family_member: undefined;
      minor_details: undefined;
      get_started: undefined;
    }
  }
}

export {};
