import type {UnbuiltParams} from '#/state/routes';
import type {NftDetails, NftType} from './changeRequests/records';

export type NftChangeParams = {
  memberId: string;
  nftType: NftType;
  /** The contact that is registered now. */
  contact?: string;
  newContact?: string;
  /** The member's unfinished request of this type. */
  nftDetails?: NftDetails | null;
  shouldExpire?: boolean;
  /** The account has nominees, as far as the caller knows. The form goes by the account itself. */
  isEditView?: boolean;
  /** "invest" within an order, "profile" after a change of the login's number. */
  flow?: string;
  /** Where an order goes on, with its parameters as URI-encoded JSON. */
  nextRoute?: string;
  nextParams?: string;
  shouldGoToPreviousScreen?: boolean;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      accounts: {showModal?: boolean; initContactUs?: boolean} | undefined;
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
      nft_change: NftChangeParams;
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
