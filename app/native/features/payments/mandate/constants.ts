export const MANDATE_REGISTRATION = 'mandate_registration';

// Kinds of mandate
export const TYPE_EMANDATE = 'e_mandate';
export const TYPE_UPIMANDATE = 'upi';
export const TYPE_PMANDATE = 'paper_mandate';

// What has become of a registration
/** The exchange knows of it, but the investor hasn't approved it. */
export const CREATED = 'created';
/** The exchange has taken it over, and confirms it later. */
export const EXPORTED = 'exported';
export const FAILED = 'failed';
export const SUCCESS = 'success';

export const hasFailed = (status: string | null) => status === FAILED || status === CREATED;

export const STEP_INTRO = 'step_intro';
export const STEP_EMANDATE_WEBVIEW = 'step_emandate_webview';
export const STEP_STATUS = 'step_status';
export type MandateStep = typeof STEP_INTRO | typeof STEP_EMANDATE_WEBVIEW | typeof STEP_STATUS;

export const MandateIntent = {SET: 'set_mandate', UPGRADE: 'upgrade_mandate'} as const;
export type MandateIntent = (typeof MandateIntent)[keyof typeof MandateIntent];

// Where the wizard was opened from
export {INVEST} from '#/domain/investConstants';
export const PORTFOLIO_HEALTH = 'portfolio health';

export const MANDATE_DEFAULT_LIMIT_FALLBACK = 100_000;

export const NOT_REGISTERED = 'Not registered';
export const REGISTER_BANK_MANDATE = 'Register Bank Mandate';
export const MANDATE_REGISTERED_SUCCESSFULLY = 'Mandate Registered Successfully';
export const MANDATE_REVISED_SUCCESSFULLY = 'Mandate Revised Successfully';
export const BSE_MANDATE_REGISTERED_SUCCESSFULLY =
  'Mandate registration is in progress and is expected to be completed within 48 hours';
export const UPGRADE_IN_PROGRESS = 'Mandate limit upgrade is in Progress';
export const REGISTRATION_FAILED = 'Mandate registration failed';
export const REVISION_FAILED = 'Mandate revision failed';
export const RETRY_MANDATE_REGISTRATION = 'Retry Mandate Registration';
export const CONTINUE = 'Continue';
export const EMAIL_SENT_SUCCESSFULLY = 'E-mail Sent Successfully';
