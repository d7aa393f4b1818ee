import type {Maybe} from '#/domain/maybe';

export type Contact = {
  contact_type: string;
  /** The address or the number. */
  communication_id: string;
  is_primary?: Maybe<boolean>;
  region_code?: Maybe<string>;
  verified_at?: Maybe<string>;
};

export type ProductAccount = {
  id: string;
  member_id?: Maybe<string>;
  name?: Maybe<string>;
  account_number?: Maybe<string>;
  product_type?: Maybe<string>;
  /** Who orders go through: "nse", "wms_nse", "bse" and others. */
  provider_name?: Maybe<string>;
  registration_status?: Maybe<string>;
  status?: Maybe<string>;
};

/** A member as the profile lists it. */
export type Member = {
  id: string;
  is_primary?: Maybe<boolean>;
  status?: Maybe<string>;
  first_name?: Maybe<string>;
  last_name?: Maybe<string>;
  display_name?: Maybe<string>;
  display_name_labels?: Maybe<string[]>;
  /** YYYY-MM-DD */
  date_of_birth?: Maybe<string>;
  gender?: Maybe<string>;
  marital_status?: Maybe<string>;
  masked_pan?: Maybe<string>;
  /** Tells members of one PAN apart from others, without the PAN. */
  pan_hash?: Maybe<string>;
  profile_image?: Maybe<string>;
  entity_type?: Maybe<string>;
  citizenship_type?: Maybe<string>;
  resident_type?: Maybe<string>;
  kyc_status?: Maybe<string>;
  /** "advisory" or "distribution"; one investor may be a member under each. */
  fee_mode?: Maybe<string>;
  advisory_agreement_status?: Maybe<string>;
  advisory_agreement_signed_at?: Maybe<string>;
  product_accounts?: Maybe<ProductAccount[]>;
};

/** A member with what only their own record tells. */
export type MemberDetails = Member & {
  contacts?: Maybe<Contact[]>;
  /** Countries as two letters. */
  tax_details?: Maybe<{country?: Maybe<string>}[]>;
  guardian_id?: Maybe<string>;
  addresses?: Maybe<object[]>;
};

export type UserDetails = {
  id: string;
  lead_id: string;
  name?: Maybe<string>;
  created_at?: Maybe<string>;
  contacts?: Maybe<Contact[]>;
  members?: Maybe<Member[]>;
  subscription?: Maybe<{
    fee_mode?: Maybe<string>;
    service_channel?: Maybe<string>;
    service_region?: Maybe<string>;
    subscription_code?: Maybe<string>;
    /** When the advisory plan was paid for, and until when. */
    start_at?: Maybe<string>;
    end_at?: Maybe<string>;
    fee_mode_switched_at?: Maybe<string>;
  }>;
  preferences?: Maybe<Record<string, boolean>>;
};

export type BankAccount = {
  id?: string;
  status?: Maybe<string>;
  bank_name?: Maybe<string>;
  masked_account_number?: Maybe<string>;
  ifsc_code?: Maybe<string>;
  resident_type?: Maybe<string>;
  verified?: Maybe<boolean>;
};

export type ProductAccountDetails = ProductAccount & {
  citizenship_type?: Maybe<string>;
  resident_type?: Maybe<string>;
  addresses?: Maybe<{status?: Maybe<string>}[]>;
  bank_accounts?: Maybe<BankAccount[]>;
  operating_instruction_type?: Maybe<string>;
  nominees?: Maybe<{status?: Maybe<string>; [field: string]: unknown}[]>;
  contacts?: Maybe<Contact[]>;
};

/** An account as the store keeps it, with the approved bank account's names for lists. */
export type StoredAccountDetails = ProductAccountDetails & {maskedAccountNumber: string; bankName: string};

/** A plan that the service offers. */
export type OfferingTemplate = {
  code: string;
  name: string;
  /** Lists prefer it to the name. */
  title?: Maybe<string>;
  meta?: Maybe<{
    display_order?: Maybe<number>;
    is_default?: Maybe<boolean>;
    is_purpose?: Maybe<boolean>;
    is_goal?: Maybe<boolean>;
    is_important?: Maybe<boolean>;
    is_singleton?: Maybe<boolean>;
    is_external?: Maybe<boolean>;
    is_structured_plans?: Maybe<boolean>;
    supported_features?: Maybe<string[]>;
    asset_class?: Maybe<string[]>;
    sub_asset_class?: Maybe<string[]>;
    plan_description?: Maybe<string>;
    plan_pitch?: Maybe<string>;
    recommended_pill?: Maybe<string>;
    strategy_recommendation?: unknown;
    glide_path_recommendation?: unknown;
  }>;
};

/** A plan of the investor. */
export type UserOffering = {
  code: string;
  template_code: string;
  title: string;
  status?: Maybe<string>;
  created_on?: Maybe<string>;
  plan_id?: Maybe<string>;
};

/** What the app keeps for the user at the service, told apart by its type. */
export type UserDataEntry = {
  type: string;
  schema_version?: string;
  data?: Maybe<Record<string, unknown>>;
};

/** The financial plan as it was saved last; the planner knows the rest of it. */
export type FinancialData = {
  video_link?: Maybe<string>;
  video_status?: Maybe<string>;
  videos_list?: Maybe<PlanVideo[]>;
  [field: string]: unknown;
};

/** `link` is percent-encoded. */
export type PlanVideo = {rank?: number; link?: string; thumbnailURL?: string; [field: string]: unknown};

export type MeRecord = {
  offering_data?: Maybe<OfferingTemplate[]>;
  user_offerings?: Maybe<UserOffering[]>;
  user_data?: Maybe<{data?: Maybe<UserDataEntry[]>}>;
  financial_data?: Maybe<FinancialData>;
};

export type ActionItem = {
  title: string;
  description: string;
  completed: boolean | null;
  weblink: string;
  /** A link of the app. */
  deeplink: string;
  image_link: string;
  criticality: string | null;
};

/** An action item as the wealth checklist shows it. */
export type ChecklistItem = ActionItem & {
  isCompleted: boolean;
  onPriority: boolean;
  icon: string;
  isClickable: boolean;
};

export type FeatureKeys = {
  kind?: string;
  attributes?: Maybe<{flags?: Maybe<{key: string; value: boolean; type?: string}[]>}>;
};
