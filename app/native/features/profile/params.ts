import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      accounts: Params<'showModal' | 'initContactUs'>;
      nft_form: Params<
        | 'memberId'
        | 'isNftRequested'
        | 'isAddressChangeNftRequested'
        | 'isBankAccountNftRequested'
        | 'nextRoute'
        | 'nextParams'
        | 'flow'
        | 'source'
      >;
      nft_account_selection: undefined;
      update_bank_nft: Params<'memberId' | 'nftType'>;
      update_address_nft: Params<'memberId' | 'nftType'>;
      update_nft: Params<'nftType' | 'memberId'>;
      nft_change: Params<
        | 'memberId'
        | 'contact'
        | 'nftDetails'
        | 'nftType'
        | 'flow'
        | 'newContact'
        | 'shouldExpire'
        | 'isEditView'
        | 'nextRoute'
        | 'nextParams'
        | 'shouldGoToPreviousScreen'
      >;
      personal_info: undefined;
      change_name: undefined;
      about_kovantra: undefined;
      refer_a_friend: undefined;
      update_user_email: undefined;
      update_user_number: undefined;
      delete_account: undefined;
      notification_preferences: Params<'source'>;
      labs: undefined;
    }
  }
}
