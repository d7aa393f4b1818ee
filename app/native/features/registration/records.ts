import type {Maybe} from '#/domain/maybe';
import type {KIND, NOMINEE_DOCUMENT_TYPE} from './constants';

/** The one write of registration. Each record carries its `kind`, and the service answers with all records of the member. */
export type RegistrationUpdateRequest = {
  api_version: string;
  context?: string;
  method?: string;
  data: {kind: string; [field: string]: unknown}[];
};

export type KycLookupRequest = {
  api_version: string;
  context: string;
  data: {kind: typeof KIND.KYC; pan: string; date_of_birth: string};
};

export type Contact = {
  contact_type: string;
  communication_id: string;
  region_code?: Maybe<string>;
  is_primary?: Maybe<boolean>;
  /** Empty until the contact is verified. */
  verified_at?: Maybe<string>;
  /** "kyc" for a contact taken from the KYC record. */
  source?: Maybe<string>;
};

type RegistrationMember = {
  kind: typeof KIND.MEMBER;
  id: string;
  is_primary?: Maybe<boolean>;
  first_name?: Maybe<string>;
  date_of_birth?: Maybe<string>;
  gender?: Maybe<string>;
  marital_status?: Maybe<string>;
  nationality?: Maybe<string>;
  citizenship_type?: Maybe<string>;
  resident_type?: Maybe<string>;
  entity_type?: Maybe<string>;
  kyc_status?: Maybe<string>;
  primary_member_relationship?: Maybe<string>;
  guardian_id?: Maybe<string>;
  guardian_relation?: Maybe<string>;
  tax_residence_country?: Maybe<string>;
  tax_account_number?: Maybe<string>;
  fatca_details?: Maybe<{father_or_spouse_name?: Maybe<string>; political_status?: Maybe<string>}>;
  professional_details?: Maybe<{occupation?: Maybe<string>}>;
};

/** A missing field of the member: its name, or for a nested record {its name: names of its missing fields}. */
export type MissingField = string | Record<string, string[]>;

export type RegistrationRecord =
  | {kind: typeof KIND.USER; name?: Maybe<string>; blockers?: Maybe<{name: string}[]>}
  | {kind: typeof KIND.CONTACT; items?: Maybe<Contact[]>}
  | RegistrationMember
  | {kind: typeof KIND.PAN; account_number?: Maybe<string>; kyc_details_fetched_at?: Maybe<string>}
  | {kind: typeof KIND.BANK_ACCOUNT; items?: Maybe<{verified?: Maybe<boolean>}[]>}
  | {kind: typeof KIND.DOCUMENT; items?: Maybe<{document_type?: Maybe<string>}[]>}
  | {kind: typeof KIND.NOMINEE; items?: Maybe<object[]>}
  | {
      kind: typeof KIND.PRODUCT_ACCOUNT;
      registration_status?: Maybe<string>;
      discrepancies?: Maybe<{subject: string}[]>;
    }
  | {
      kind: typeof KIND.MISSING_REQUIRED_FIELDS;
      /** One entry has the member's missing fields, another the missing addresses. */
      items?: Maybe<{member?: Maybe<MissingField[]>; addresses?: Maybe<{address_type: string}[]>}[]>;
    }
  | {kind: typeof KIND.ADDRESS; items?: Maybe<object[]>}
  | {kind: typeof KIND.TAX_DETAIL; items?: Maybe<object[]>};

export type RecordOf<Kind extends RegistrationRecord['kind']> = Extract<RegistrationRecord, {kind: Kind}>;

export const recordIn = <Kind extends RegistrationRecord['kind']>(
  records: RegistrationRecord[],
  kind: Kind,
) => records.find((record): record is RecordOf<Kind> => record.kind === kind);

/** What came with a refused write. */
export type RegistrationErrors = {
  error?: {
    code?: number;
    errors?: {code?: string; reason?: string; message?: string; location?: string}[];
  };
};

export type KycLookup = {
  kind: typeof KIND.KYC;
  pan?: Maybe<string>;
  status?: Maybe<string>;
  /** The agency that holds the KYC record. */
  kra_provider?: Maybe<string>;
};

export type PickListItem = {
  code: string;
  label: string;
  applicability?: {member_citizenship_type: string; member_resident_type: string};
  meta?: {bank_account_type: string; bank_account_resident_type: string};
};

export type PickListGroup = {kind: string; value: PickListItem[]};

/** A nominee as the form edits it. */
export type NomineeEntry = {
  fullName: string;
  relationshipWithAccHolder: string;
  /** As the date picker shows it. */
  dob: string;
  percentageAllocation?: number;
  nomineeEmail: string;
  nomineeMobile: string;
  gender: string;
  selectedDocumentType: (typeof NOMINEE_DOCUMENT_TYPE)[number];
  nomineePAN: string;
  dl: string;
  aadhar: string;
  address: string;
  pincode: string;
  /** The cities of the PIN code. */
  city: string[];
  selectedCity?: {label: string; value: string; key: string};
  stateName: string;
  countryAddress: string;
  isMinor: boolean;
  guardianName: string;
  relationshipWithNominee: string;
};

export type TaxResidencyEntry = {country: string; tpin: string};

/** A file as the document picker hands it over. */
export type PickedFile = {
  fileName?: string;
  type?: string;
  name?: string;
  /** Where on the device it lies; some pickers give a record here. */
  file?: string | {fileName?: string};
};

/** What an IFSC stands for. */
export type BankBranch = {
  kind: 'bank_branch';
  bank_name: string;
  branch_name: string;
  branch_city: string;
  valid?: boolean;
};

export type PinCodeLocation = {state: string; cities: string[]};

/** Where the investor goes when the last step is done. */
export type InitialRoute = {name?: string; params?: object};
