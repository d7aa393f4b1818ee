// Intents, flows and route parameters
export const INVEST = 'invest';
export const WITHDRAW = 'withdraw';
export const TRACK = 'track';
export const PORTFOLIO_AUDIT = 'portfolio_audit';
export const ADD_STOCKS = 'add_stocks';
export const DEEPLINK = 'deeplink';
export const ACTION_CARD = 'action-card';
export const ARN_TRANSFER_FORM = 'arn_transfer_form';
export const PAN_CARD = 'pan_card';

export const WITHDRAW_INTENT_TYPE = {
  SWITCH: 'SWITCH',
  STP: 'STP',
  SWP: 'SWP',
  WITHDRAW: 'WITHDRAW',
} as const;

/** Orders that a relationship manager raises for a customer to approve. */
export const RM_ACTION_TYPE = {
  RM_INVEST: 'invest',
  RM_WITHDRAW: 'withdraw',
  RM_SWP: 'swp',
  RM_STP: 'stp',
  RM_SWITCH: 'switch',
} as const;

// Contacts and change requests
export const EMAIL = 'email';
export const MOBILE_NUMBER = 'mobile_number';
export const INDIA_REGIONAL_CODE = '91';
export const MOBILE = 'mobile';
export const PHONE = 'phone';
export const NOMINEE = 'nominee';
export const ADDRESS = 'address';
export const BANK_ACCOUNT = 'bank_account';
export const NAME = 'name';
export const PASSWORD = 'password';
export const CTA_ADD = 'Add';
export const CTA_VERIFY = 'Verify';
export const CTA_UPDATE = 'Update';

// Characters of an input
export const PHONE_LENGTH = 10;
export const EMAIL_LENGTH = 100;
export const PAN_LENGTH = 10;
export const MIN_DL_LENGTH = 13;
export const MAX_DL_LENGTH = 16;
/** Only the last digits of the number are asked for. */
export const AADHAR_LENGTH = 4;

// One-time passwords
export const OTP_FIELDS = 6;
/** Seconds. */
export const RESEND_OTP_TIMER = 30;
export const RESEND_OTP_COUNT = 3;

export const OTP_CHANNEL = {
  PHONE_NUMBER: 'phone_number',
  MOBILE_NUMBER: 'mobile_number',
  EMAIL: 'email',
} as const;

export const OTP_SCOPE = {
  MF_WITHDRAW: 'WITHDRAW_ORDER',
  SWITCH_ORDER: 'SWITCH_ORDER',
  P_AUDIT_ORDER: 'P_AUDIT_ORDER',
  P_AUDIT_EXTERNAL_ORDER: 'P_AUDIT_EX_ORDER',
  INVEST_OTP_WITH_NOMINEE: 'invest_otp_with_nominee',
  VERIFY_NEW_CONTACT: 'verify_new_contact',
  SIP_MIGRATION: 'sip_migration',
} as const;

// Tabs of the inbox
export const ALL = 'All';
export const UNREAD = 'Unread';

// How transactions name their type
export const INVESTMENT = 'Investment';
export const WITHDRAWAL = 'Withdrawal';
export const SWITCH = 'Switch';

// Screens and requests
export const FAMILY_WEALTH_TABS = {PLANS: 'Plans', PRODUCTS: 'Products', INVESTORS: 'Investors'} as const;
export const IOS_HEADER_HEIGHT = 60;
export const ANDROID_HEADER_HEIGHT = 40;
/** Milliseconds between two scroll events. */
export const SCROLL_EVENT_THRESHOLD = 100;
export const TIMEOUT_15_SEC = 15_000;

// Entries of the user's data
export const USER_PROPERTIES = 'user_properties';
export const INSTRUCTION_DRAFT = 'instruction_draft';
export const OFFERING_DRAFT = 'offering_draft';
export const USER_PROPERTIES_KEY = {
  portfolioAudit: 'portfolio_audit',
  financialData: 'financial_data',
  milestone: 'milestone',
} as const;

// Who an account is placed through: one of two names for NSE, BSE, or the registrars themselves
export const NSE = 'nse';
export const NSE_WMS = 'wms_nse';
export const BSE = 'bse';
export const RTA = 'rta';

export const ACCOUNT_ARCHIVED = 'archived';
export const ADVISORY_FEE_MODE = 'advisory';
export const DISTRIBUTION_FEE_MODE = 'distribution';
export const FEE_MODE_ADVISORY = ADVISORY_FEE_MODE;
export const FEE_MODE_DISTRIBUTION = DISTRIBUTION_FEE_MODE;
// Where a subscriber comes from: a webinar, or the link "Switch to direct"
export const DIRECT_INTENT_WEBINAR = 'webinar';
export const DIRECT_INTENT_DIRECT = 'direct';
export const ASSISTED_SERVICE_CHANNEL = 'assisted';

export const BANK_RESIDENT_TYPE: Record<string, string> = {nro: 'NRO', nre: 'NRE'};
export const OPERATING_INSTRUCTION_TYPE: Record<string, string> = {anyone_or_survivor: 'JOINT'};

export const ProductAccountStatus = {
  active: 'active',
  closure: 'closure',
  inactive: 'inactive',
  closed: 'closed',
  suspended: 'suspended',
  deleted: 'deleted',
  blocked: 'blocked',
  requested_closure: 'requested_closure',
} as const;

export const ProductAccountRegistrationStatus = {
  activated: 'activated',
  initiated: 'initiated',
  in_progress: 'in_progress',
  discrepant: 'discrepant',
} as const;

export const AgreementStatus = {pending: 'pending', signed: 'signed', expired: 'expired'} as const;

/** The name that an account has until its owner gives one; it counts as none. */
export const DEFAULT_USER_NAME = 'User';
