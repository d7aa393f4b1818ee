import type {NftDetails, NftType} from './changeRequests/records';

/** Whose records a screen shows or changes. Without `accountId` it is the member's first account. */
export type AccountParams = {memberId: string; accountId?: string};

/** Each is true when its form has filed a request, and false when it was left. */
export type FiledFlag = 'isNftRequested' | 'isAddressChangeNftRequested' | 'isBankAccountNftRequested';

/** Without `memberId` it is the active member's. */
export type NftFormParams = Partial<AccountParams & Record<FiledFlag, boolean>> &
  Pick<NftChangeParams, 'flow' | 'nextRoute' | 'nextParams'> & {
    /** "link" goes on to the nominees at once. */
    source?: string;
    /** The change whose form didn't open; the overview tells why. */
    barred?: NftType;
  };

export type NftChangeParams = AccountParams & {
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
      nft_form: NftFormParams | undefined;
      nft_account_selection: undefined;
      update_bank_nft: AccountParams & {nftType?: NftType};
      update_address_nft: AccountParams & {nftType?: NftType};
      /** `nftType` is "address", "bank" or "nominee"; any other shows the account's page. */
      update_nft: {memberId: string; nftType?: string};
      nft_change: NftChangeParams;
      personal_info: undefined;
      change_name: undefined;
      about_kovantra: undefined;
      refer_a_friend: undefined;
      update_user_email: undefined;
      update_user_number: undefined;
      delete_account: undefined;
      notification_preferences: {source?: string} | undefined;
      labs: undefined;
    }
  }
}
