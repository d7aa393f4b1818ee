import type {MandateDetails, MandateOption} from '#/features/portfolio/paymentRecords';
import {TYPE_EMANDATE, TYPE_UPIMANDATE} from './constants';

/** The first of the preferred type, else the first of all. */
export const findPreferredMandate = (options?: MandateOption[] | null, preferredType?: string | null) =>
  options?.find(({type}) => type === preferredType) ?? options?.[0];

/** Whether there is a mandate whose limit can be raised, and by which type. */
export function evaluateMandate(details?: MandateDetails | null) {
  const {mandate_max_amount, registrable_mandates, upgradable_mandates} = details ?? {};
  const upgrade = upgradable_mandates?.[0];
  return Number(mandate_max_amount) > 0 && registrable_mandates === null && upgrade
    ? {isExceeding: true, type: upgrade.type ?? ''}
    : {isExceeding: false, type: ''};
}

const leftOutFor: Record<string, string | undefined> = {
  '': TYPE_UPIMANDATE,
  [TYPE_UPIMANDATE]: TYPE_EMANDATE,
};

const listOrNull = (options: unknown) => (Array.isArray(options) ? (options as MandateOption[]) : null);

/** Limits the offer: without a preferred type to the bank's mandates, with "upi" to UPI Autopay. Paper stays in both. */
export function getAvailableMandateDetails(
  details?: MandateDetails | null,
  preferredType = '',
  hasMandate = Number(details?.mandate_max_amount) > 0,
): MandateDetails {
  const available = {
    ...details,
    registrable_mandates: listOrNull(details?.registrable_mandates),
    upgradable_mandates: listOrNull(details?.upgradable_mandates),
  };
  const leftOut = leftOutFor[preferredType];
  const list = hasMandate ? 'upgradable_mandates' : 'registrable_mandates';
  if (leftOut) available[list] = (available[list] ?? []).filter(({type}) => type !== leftOut);
  return available;
}
