// The KYC vendor's screens take over where the record of a PAN doesn't settle the KYC.

/** Remote switches: the workflow for a KYC that is approved or under way, and the one for any other. */
export const HYPERVERGE_KYC_REMOTE_CONFIG_KEY = 'exp_kovantra_kyc_hyperverge';
export const HYPERVERGE_NKYC_REMOTE_CONFIG_KEY = 'enable_signup_nkyc_hyperverge';
/** The same two for the web page; the app reads neither. */
export const HYPERVERGE_KYC_REMOTE_CONFIG_KEY_WEB = 'exp_kovantra_kyc_hyperverge_web';
export const HYPERVERGE_NKYC_REMOTE_CONFIG_KEY_WEB = 'enable_signup_nkyc_hyperverge_web';

/** What the workflow for a new KYC is told about the record at the agency. */
const KRA_STATUS = {
  modifyWithDoc: 'modify_with_doc',
  interopModification: 'interop_modification',
  new: 'new',
} as const;

// A refusal's reason begins with one of these keys, which choose the buttons.
export const CONTACT_SUPPORT_FAILURE_KEY: readonly string[] = [
  'name',
  'pan_match',
  'bank_account_verification',
];
export const SECONDARY_CTA_FAILURE_KEYS: readonly string[] = ['non_resident', ...CONTACT_SUPPORT_FAILURE_KEY];

export const HYPERVERGE_WEBINAR_PLAN = {direct: 'Direct Plan'} as const;
export const CLIENT_RELATIONSHIP = {self: 'self'} as const;

export const HypervergeErrorConstants = {
  autoDeclined: {
    title: 'KYC Verification Unsuccessful',
    description:
      'Unfortunately, your KYC verification could not be completed. Please review the reason below and try verifying your details again.',
    buttonText: 'Retry Verification',
    contactButtonText: 'Contact Support',
    nriButtonText: 'Verify NRI KYC',
  },
  autoDeclinedKyc: {
    title: "Your signup couldn't be completed",
    description:
      'We identified a problem during your signup process that prevented us from onboarding your account:',
  },
  needsReview: {
    title: 'KYC Verification In Review',
    description:
      'Your KYC request has been submitted and is currently under review. You will be notified if there is any change in your KYC Status.',
    buttonText: 'Explore Kovantra',
  },
  error: {
    title: 'Something went wrong',
    description: 'Please try again later',
    buttonText: 'Try Again',
  },
} as const;

/** Records that the vendor can complete, at the agency that it works with or through another one. */
const isIncomplete = (kraStatus = '') => kraStatus === 'on_hold' || kraStatus === 'incomplete';

export function passCorrectKraStatus(kraStatus?: string, kraProvider?: string) {
  if (!isIncomplete(kraStatus)) return KRA_STATUS.new;
  return kraProvider === 'CVLKRA' ? KRA_STATUS.modifyWithDoc : KRA_STATUS.interopModification;
}
export const getProviderKey = (kraStatus?: string, kraProvider?: string) =>
  isIncomplete(kraStatus) ? kraProvider : 'NA';

/** A refusal's reason is a key, " - " and a text for the investor. */
export function readFailureReason(failureReason: string) {
  const [key = '', text = ''] = failureReason.split(' - ');
  return {key, text};
}
