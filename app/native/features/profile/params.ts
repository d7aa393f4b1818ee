import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      accounts: UnbuiltParams<'showModal' | 'initContactUs'>;
      nft_form: UnbuiltParams<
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
      update_bank_nft: UnbuiltParams<'memberId' | 'nftType'>;
      update_address_nft: UnbuiltParams<'memberId' | 'nftType'>;
      update_nft: UnbuiltParams<'nftType' | 'memberId'>;
      nft_change: UnbuiltParams<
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
      notification_preferences: UnbuiltParams<'source'>;
      labs: undefined;
    }
  }
}
