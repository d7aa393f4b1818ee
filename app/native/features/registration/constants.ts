import {DEFAULT_USER_NAME} from '#/domain/accountConstants';

export {DEFAULT_USER_NAME};

/** The `kind` of every record in a registration request or answer. */
export const KIND = {
  KYC: 'kyc',
  BANK_ACCOUNT: 'bank_account',
  BANK_ACCOUNT_TYPE: 'bank_account_type',
  OTP: 'otp',
  USER: 'user',
  CONTACT: 'contact',
  PAN: 'pan',
  MEMBER: 'member',
  FATCA_DETAILS: 'fatca_details',
  PROFESSIONAL_DETAILS: 'professional_details',
  DOCUMENT: 'document',
  BIRTH_PLACE: 'birth_place',
  TAX_DETAIL: 'tax_detail',
  NOMINEE: 'nominee',
  MISSING_REQUIRED_FIELDS: 'missing_required_fields',
  PRODUCT_ACCOUNT: 'product_account',
  PRIMARY_MEMBER_RELATIONSHIP: 'primary_member_relationship',
  BIRTH_CERTIFICATE: 'birth_certificate',
  ADDRESS: 'address',
  SIGNATURE: 'signature_for_kyc',
  PIO_OCI_CARD: 'pio_oci_card',
  ADDRESS_LABELS: 'address_labels',
} as const;

export const PICKLIST_KIND = {
  COUNTRY: 'country',
  NOMINEE_RELATIONSHIP: 'nominee_relationship',
  GUARDIAN_NOMINEE_RELATIONSHIP: 'guardian_relationship',
  SOURCE_OF_WEALTH: 'source_of_wealth',
  INCOME_BRACKET: 'income_bracket',
  OCCUPATION: 'occupation',
  MARITAL_STATUS: 'marital_status',
  PRIMARY_MEMBER_RELATIONSHIP: 'primary_member_relationship',
  GENDER: 'gender',
  FATCA_COUNTRY: 'fatca_country',
} as const;

export const REGISTRATION_STATUS = {
  ACTIVATED: 'activated',
  INITIATED: 'initiated',
  DISCREPANT: 'discrepant',
  IN_PROGRESS: 'in_progress',
} as const;

export const REGISTRATION_KYC_STATUS_COMPLETE = 'complete';

// What the lookup of a PAN answers
export const KYC_APPROVED = 'approved';
export const KYC_UNDER_PROCESS = 'under_process';
/** Both let the investor go on. */
export const APPROVED_KYC_STATUS: readonly string[] = [KYC_UNDER_PROCESS, KYC_APPROVED];
export const UNAPPROVED_KYC_STATUS: readonly string[] = ['incomplete', 'on_hold', 'pending', 'not_available'];
export const KYC_FAILED_STATUS = {
  ON_HOLD: 'on_hold',
  REJECTED: 'rejected',
  PENDING: 'pending',
  NOT_AVAILABLE: 'not_available',
  API_FAILURE: 'api_failure',
  INCOMPLETE: 'incomplete',
  KYC_REGISTERED_INCOMPLETE: 'kyc_registered_incomplete',
  ON_HOLD_INCOMPLETE: 'on_hold_incomplete',
  UNDER_PROCESS_INCOMPLETE: 'under_process_incomplete',
  EXISTING_KYC_SUBMITTED: 'existing_kyc_submitted',
  DEACTIVATED: 'deactivated',
  EXISTING_KYC_VERIFIED: 'existing_kyc_verified',
  EXISTING_KYC_REJECTED: 'existing_kyc_rejected',
  // Spelt as the service spells it.
  KYC_REGISTERRED_WITH_CVLMF: 'kyc_registerred_with_cvlmf',
  NOT_CHECKED_WITH_MULTIPLE_KRA: 'not_checked_with_multiple_kra',
  SUBMITTED: 'submitted',
  EXISTING_KYC_ON_HOLD: 'existing_kyc_on_hold',
  UNDER_PROCESS: 'under_process',
} as const;

/** Why the service refused a registration write. When several come at once, the order of handling is 1, 3, 2, 4. */
export const PAN_ERROR_CODE = {
  DUPLICATE_PAN: 'CM0001',
  RI_MOBILE_REQUIRED: 'CM0002',
  NRI_MOBILE_REQUIRED: 'CM0003',
  UNEXPECTED_RESPONSE_FROM_CVL: 'CM0004',
} as const;

export const RESIDENCY_TYPE = {
  RESIDENT_INDIVIDUAL: 'Resident Individual',
  FOREIGN_NATIONAL: 'Foreign National',
  NON_RESIDENT_INDIAN: 'Non Resident Indian',
  PERSON_OF_INDIAN_ORIGIN: 'Person of Indian Origin',
} as const;
export const RESIDENCY = Object.values(RESIDENCY_TYPE);

export const ENTITY_TYPE = {INDIVIDUAL: 'individual'} as const;
export const CITIZENSHIP_TYPE = {
  INDIAN: 'indian',
  FOREIGN_NATIONAL: 'foreign_national',
  PIO_OCI: 'pio_oci',
} as const;
export const RESIDENT_TYPE = {RESIDENT: 'resident', NON_RESIDENT: 'non_resident'} as const;
export const NATIONALITY = {INDIA: 'India'} as const;
export const NATIONALITY_CODE = {INDIA: 'IN'} as const;

export const POLITICAL_STATUS = {
  NOT_APPLICABLE: 'not_applicable',
  EXPOSED: 'politically_exposed',
  RELATED: 'related',
} as const;

export const ADDRESS_TYPE = {
  PERMANENT: 'permanent',
  RESIDENT: 'resident',
  ADDRESS_LABEL: 'others',
  COUNTRY_NAME: 'IN',
} as const;

export const RI_BANK_ACCOUNT_TYPE = ['Savings', 'Current'];
export const NRI_BANK_ACCOUNT_TYPE = ['NRE', 'NRO'];
export const PIO_OCI_BANK_ACCOUNT_TYPE = ['Savings', 'Current', 'NRE', 'NRO'];

export const BANK_DOCUMENT_TYPE = [
  {key: 'passbook', label: 'Passbook'},
  {key: 'bank_statement', label: 'Statement'},
  {key: 'bank_cheque', label: 'Cheque'},
];
export const BANK_DOCUMENT_TYPE_LIST = BANK_DOCUMENT_TYPE.map(({key}) => key);
export const AGE_PROOF_TYPE = [{key: 'birth_certificate', label: 'Birth Certificate'}];
export const AGE_PROOF_DOCUMENT_TYPE_LIST = AGE_PROOF_TYPE.map(({key}) => key);
export const PIO_OCI_PROOF_TYPE = [{key: 'pio_oci_card', label: 'PIO/OCI Card'}];
/** The keys name the field of a nominee's entry that holds the number. */
export const NOMINEE_DOCUMENT_TYPE = [
  {key: 'nomineePAN', label: 'PAN'},
  {key: 'dl', label: 'Driving License Number'},
  {key: 'aadhar', label: 'Last 4 digits of Aadhar'},
] as const;

export const GENDER = ['Male', 'Female', 'Transgender'];
export const MINOR_RELATIONSHIP_ARRAY = [
  {label: 'Mother', value: 'mother'},
  {label: 'Father', value: 'father'},
];

export const BANK_ACCOUNT_NUMBER = 'bank_account_number';
export const BANK_IFSC_CODE = 'bank_ifsc_code';

export const BANK_ACCOUNT_NUMBER_MIN_LENGTH = 9;
export const BANK_ACCOUNT_NUMBER_MAX_LENGTH = 18;
export const BANK_IFSC_CODE_MAX_LENGTH = 11;
/** A PAN is five letters, four digits and a letter. */
export const PAN_FIRST_FIVE_CHARACTERS = 5;
export const PAN_FIRST_NINE_CHARACTERS = 9;
export const MIN_OVERSEAS_NUMBER = 8;
export const MAX_OVERSEAS_NUMBER = 15;
export const MAX_ALLOWED_TAX_RESIDENCY = 3;
export const MAX_ALLOWED_NOMINEE = 3;
export const MAX_NOMINEE_DECLARE = 3;
export const MIN_NOMINEE_DECLARE = 1;
export const MAX_ALLOWED_PERCENTAGE_ALLOCATION = 100;
export const MIN_ALLOWED_PERCENTAGE_ALLOCATION = 1;
export const THREE_NOMINEE_PERCENTAGE_ALLOCATION = [34, 33, 33];
export const MIN_AGE_TO_BE_MAJOR = 18;
export const MIN_DATE_DOB = '1900-01-01';
export const ONE = 1;
/** The screen on top and the entry screen beneath it leave together. */
export const POP_SCREENS_FROM_STACK = 2;
export const DISPLAY_FOUR_TAGS = 4;
export const DISPLAY_FIVE_TAGS = 5;
export const DISPLAY_SIX_TAGS = 6;

// All in milliseconds, whatever the names say.
export const TIMEOUT = 30_000;
export const RETRY_IN_SECONDS = 3000;
export const CHECK_REGISTRATION_STATUS_IN_SECONDS = 2000;

export const INITIAL_RETRY_COUNT = 0;
/** Re-sends after the first request. */
export const MAX_RETRY_COUNT = 2;

/** Creates the account of somebody new. */
export const CREATE_USER_PAYLOAD = {
  api_version: '1.0',
  context: 'Create new account',
  data: [
    {kind: KIND.USER, name: DEFAULT_USER_NAME},
    {kind: KIND.MEMBER, first_name: DEFAULT_USER_NAME},
  ],
};

/** The contexts of the two writes whose answer tells the registration a new member's id. */
export const RESUME_CONTEXT = 'Get registration details';
export const ADD_INVESTOR_CONTEXT = 'Add an Investor';

export const PROFILE_OTP_SCOPE = 'verify_new_contact';

// Variants of the shortened sign-up
export const NEW_ROUTE = 'new_route';
export const CURRENT_ROUTE = 'current_route';
export const ONBOARDING_ROUTE = 'onboarding_route';

/** The PAN can't be edited any more once the agreement has one of these. */
export const advisoryAgreementStatusConstants = ['pending', 'signed'];

export const INDIA_REGION_CODE_ERROR_MESSAGE = "ISD country code can't be an Indian ISD code";
export const ZERO_INITIAL_NOT_ERROR_MESSAGE = 'Enter valid ISD Code';

export const KYC_STATUS_HEADING = {
  NOT_SUPPORTED: 'Couldn’t support right now',
  KYC_FETCH_FAIL: 'Failed to fetch KYC record',
  KYC_VERIFICATION: 'KYC Verification Required',
  KYC_UNDER_PROCESS: 'KYC verification pending',
};

export const KYC_STATUS_DESCRIPTION = {
  NRI_NOT_SUPPORTED:
    'Setting up investment account for a foreign national has not been enabled yet. You can still set up your profile to track and review your existing investments.',
  NRI: 'We have not enabled setting up of investment accounts for foreign nationals yet. You can still create a profile, and also track and review your existing investments.',
  NOT_SUPPORTED:
    'Your account registration status is discrepant. You can still set up your profile to track and review your existing investments.',
  KYC_FETCH_FAIL:
    "You will not be able to set up a new investment account since we couldn't fetch your KYC. You can still set up your profile, track and review your existing investments.",
  KYC_VERIFICATION:
    'Kovantra has partnered with Aditya Birla Sunlife to assist you with your KYC verification process. You will be redirected to their website to complete your KYC and activated your Kovantra profile.',
  KYC_UNDER_PROCESS:
    'Your KYC verification is in progress, you will be able to invest soon. You can still set up your profile to track and review your existing investments.',
};
