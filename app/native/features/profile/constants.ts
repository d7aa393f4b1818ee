import {AppConfig} from '#/services/config';

export const PUSH_NOTIFICATIONS = 'Push Notifications';
export const EMAIL_NOTIFICATIONS = 'Email Notifications';
export const SMS_NOTIFICATIONS = 'SMS Notifications';
export const WHATSAPP_NOTIFICATIONS = 'Whatsapp Notifications';

export const otherKovantraLinks = {
  serviceAgreement: `${AppConfig.ORRINDALE_DOMAIN}/pages/terms-of-use?source=about-kovantra`,
  company: `${AppConfig.ORRINDALE_DOMAIN}/pages/company?source=about-kovantra`,
};

// Change requests
export const NFT_STATES = {
  PREPARED: 'prepared',
  SUBMITTED: 'submitted',
  VERIFIED: 'verified',
  PENDING: 'pending',
  APPROVED: 'approved',
  PARTIALLY_APPROVED: 'partially_approved',
  REJECTED: 'rejected',
  EXPIRED: 'expired',
} as const;

export const RESIDENT = 'resident';
export const SHARE_PERCENTAGE = 100;
export const NFT_REMOTE_CONFIG_KEY = 'test_nft_phone_email';
export const NOMINEE_NFT_REMOTE_CONFIG_KEY = 'nft_nominee_mfc';
export const BANK_HOLDER_NAME = 'bank_holder_name';
export const ADDRESS_PROOF_NUMBER_MAX_LENGTH = 14;
/** The message for a failure that gives no reason. */
export const NFT_FAILED = 'Something went wrong!!';
