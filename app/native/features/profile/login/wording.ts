import {INDIA_REGIONAL_CODE} from '#/domain/accountConstants';
import type {Contact} from '#/features/portfolio/user/userRecords';

const CTA_ADD = 'Add';
const CTA_VERIFY = 'Verify';
const CTA_UPDATE = 'Update';

export const MODES = {
  add: {button: CTA_ADD, done: 'added'},
  verify: {button: CTA_VERIFY, done: 'verified'},
  change: {button: CTA_UPDATE, done: 'updated'},
};

export function modeOf(saved: Contact | null): keyof typeof MODES {
  if (!saved?.communication_id) return 'add';
  return saved.verified_at ? 'change' : 'verify';
}

export const EMAIL_WORDING = {
  name: 'Email',
  pageView: 'Update Email PV',
  channel: 'email',
  beforeContact: '\n',
  sheet: {
    title: 'Do you want to update email with mutual fund companies?',
    text: 'Please raise a request to update your email with mutual fund companies, which is also used for OTPs. You will get an email with next steps to follow.',
  },
  yes: 'Raise Request for Update',
  no: 'Maybe later',
};

export const MOBILE_WORDING: typeof EMAIL_WORDING = {
  name: 'Mobile number',
  pageView: 'Update Mobile Number PV',
  channel: 'phone',
  beforeContact: ' ',
  sheet: {
    title: 'Update investment information?',
    text: "Do you want to update the same detail for your investors as well? Choose how you'd like to proceed.",
  },
  yes: 'Update all investments',
  no: 'Update contact details only',
};

export function hintOf(isMobile: boolean, saved: Contact | null) {
  if (!isMobile) return 'An OTP will be sent to this email for verification.';
  if (!saved) return '';
  return saved.region_code === INDIA_REGIONAL_CODE
    ? 'An OTP will be sent to this mobile number for verification.'
    : "International numbers can't be verified.\nTo verify, enter an Indian number. This will be updated as your primary number";
}

/** How the profile's page shows a contact: a foreign number can't be verified, so it isn't asked to be. */
export function shownContact(saved: Contact | null, isMobile: boolean) {
  const isForeign = isMobile && saved?.region_code !== INDIA_REGIONAL_CODE;
  return modeOf(saved) === 'verify' && !isForeign ? CTA_VERIFY : (saved?.communication_id ?? '');
}
