import {PAN_LENGTH} from '#/domain/accountConstants';
import {LAST_FOUR_DIGITS} from '#/domain/numbers';

// The status of a statement
export const ECAS_PENDING = 'pending';
export const ECAS_GENERATED = 'generated';
export const ECAS_PROCESSED = 'processed';
export const ECAS_FAILED = 'failed';
export const ECAS_FAILED_PROCESSING = 'failed_processing';
export const ECAS_FAILED_GENERATION = 'failed_generation';

export const ECAS_HUMANISED_STATUSES: Record<string, string | undefined> = {
  [ECAS_PENDING]: 'Pending',
  [ECAS_GENERATED]: 'Generated',
  [ECAS_PROCESSED]: 'Import Successful',
  [ECAS_FAILED_PROCESSING]: 'Failed processing',
  [ECAS_FAILED_GENERATION]: 'Failed generation',
};

// The steps of requesting a statement by e-mail
export const ADD_EMAIL = 'add_email';
export const CAS_GENERATED = 'cas_generated';

export const HIGHER_THAN_50_L = 5_000_000;

/** The product of the profile with which a member's stocks are tracked. */
export const INDIAN_STOCKS = 'indian_stocks';
export const ZERODHA_PROVIDER_ID = 10;

export const MF_CENTRAL_PAN_DISABLE = false;

/** The service shows only the last four characters of a member's PAN. */
export const isMaskedPan = (pan: string) => pan.includes('XXXXXX');

/** Compares only the last four characters, because the rest of the member's PAN isn't known here. */
export const holdsPan = (member: {masked_pan?: string | null} | undefined, pan: string) =>
  pan.length === PAN_LENGTH && !!member?.masked_pan?.endsWith(pan.slice(LAST_FOUR_DIGITS));
