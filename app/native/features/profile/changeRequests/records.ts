import type {NFT_STATES} from '../constants';

// The service calls a change of what is registered on a member's folios an NFT: a non-financial transaction.

export type NftType = 'phone' | 'email' | 'nominee' | 'address' | 'bank_account';
export type NftState = (typeof NFT_STATES)[keyof typeof NFT_STATES];

export type NftFolio = {amc_code: string; folio_number: string};

export type NftDetails = {id: string; nft_type: NftType; nft_state: NftState};

export type NftRecord = NftDetails & {
  created_at?: string;
  item?: NftItem;
  folios?: NftFolio[];
  /** Required while the service waits for a one-time password. */
  otp?: {required: boolean; sent_at?: string | null} | null;
};

export type NomineeChangeRecord = {
  full_name: string;
  relationship: string;
  /** YYYY-MM-DD */
  dob: string;
  gender: string;
  percentage: number;
  address: string;
  pincode: string;
  city: string;
  state: string;
  country: string;
  email: string;
  phone_number: string;
  identifier: string;
  identifier_type: string;
  /** Named on the account's statements. */
  nominee_in_soa: boolean;
  guardian_name?: string;
};

export type NftItem =
  | {kind: 'contact'; communication_id: string; contact_type: 'mobile_number' | 'email'; region_code?: string}
  | {kind: 'nominee'; nominees: NomineeChangeRecord[]}
  | {
      kind: 'address';
      premises: string;
      pincode: string;
      city_name: string;
      state_name: string;
      country_name: string;
      address_type: 'resident';
      address_label: string;
      address_proof_expiry_date?: string;
    }
  | {
      kind: 'bank_account';
      account_number: string;
      ifsc_code: string;
      account_holder_name: string;
      bank_account_type?: string;
      resident_type?: string;
    };

export type NftCreateRequest = {
  context: string;
  data: {
    nft_type: NftType;
    member_id: string;
    folios: NftFolio[];
    /** The contacts that are registered now. */
    mobile?: string;
    email?: string;
    item: NftItem;
  };
};
