import {getFormattedDate} from '#/domain/dates';
import {DECIMAL_POINT_VALUE} from '#/domain/numbers';
import {GS_TYPES} from '#/features/portfolio/wealth/schemeCodes';
import type {Amount, HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import type {Owner} from '../owner';
import type {GovtSchemeBody} from './api';
import {parseFundList} from './catalogue';
import {type GovtSchemeState, NPS_AMOUNT_FIELDS} from './slice';

// The slice also keeps what was typed for other schemes, so only the fields of the chosen scheme are used here.

type Entry = GovtSchemeState;

export const isPension = (entry: Entry) => Number(entry.gsSchemeId) === GS_TYPES.NPS;
export const isCertificate = (entry: Entry) => Number(entry.gsSchemeId) === GS_TYPES.NSC;

const rupees = (amount: Amount) => Math.round(Number(amount) || 0);
const rate = (percent: Amount) => (Number(percent) || 0).toFixed(DECIMAL_POINT_VALUE);

export const fundsOf = (entry: Entry) => parseFundList(entry.govtSchemeList, entry.gsTierType);

/** Found by its name, because a holding has no fund id. Undefined if the chosen tier doesn't offer it. */
export const chosenFund = (entry: Entry) => fundsOf(entry).find(({label}) => label === entry.gsFundName);

const classesOf = (entry: Entry) =>
  NPS_AMOUNT_FIELDS.map(([name, field]) => ({name, amount: rupees(entry[field])}));

const amountOf = (entry: Entry) =>
  isPension(entry) ? classesOf(entry).reduce((sum, {amount}) => sum + amount, 0) : entry.amountInvested;

const termOf = ({nscDates}: Entry) => ({
  start_date: getFormattedDate(nscDates.startDate),
  maturity_date: getFormattedDate(nscDates.maturityDate),
});

export function isValidScheme(entry: Entry) {
  if (!entry.selectedSchemeName || !(Number(amountOf(entry)) > 0)) return false;
  if (isPension(entry)) return !!chosenFund(entry);
  const {start_date, maturity_date} = termOf(entry);
  return (
    !isCertificate(entry) || (Number(entry.nscInterestRate) > 0 && !!start_date && maturity_date > start_date)
  );
}

/** Compares with the current value, which filled the form. It may be higher than what was paid in. */
function isAmountChanged(entry: Entry, {annotations, current_value, cost_value}: HoldingRow) {
  if (!isPension(entry)) return rupees(current_value ?? cost_value) !== rupees(entry.amountInvested);
  return classesOf(entry).some(
    ({name, amount}) =>
      amount !==
      rupees(annotations?.asset_allocation?.find(held => held.asset_class_name === name)?.current_value),
  );
}

export function isSchemeChanged(entry: Entry) {
  const record = entry.activeSchemeForUpdate;
  if (!record) return true;
  const {interest_rate, maturity_date} = record.annotations ?? {};
  if ((record.issuer_name ?? '') !== entry.gsFundName || isAmountChanged(entry, record)) return true;
  const term = termOf(entry);
  return (
    isCertificate(entry) &&
    (term.start_date !== getFormattedDate(record.instrument_start_date) ||
      term.maturity_date !== getFormattedDate(maturity_date) ||
      rate(entry.nscInterestRate) !== rate(interest_rate))
  );
}

export function addSchemePayload(entry: Entry, {member, leadID}: Owner): GovtSchemeBody {
  const isUpdate = !!entry.govtSchemeInstrumentId;
  const fund = isPension(entry) ? chosenFund(entry) : undefined;
  // An update must also send back the rate and the dates of the record.
  const hasTerm = isCertificate(entry) || isUpdate;
  const interest = entry.nscInterestRate === 'NaN' ? '' : entry.nscInterestRate;
  const classes = isPension(entry) ? classesOf(entry).filter(({amount}) => amount > 0) : [];
  const record = entry.activeSchemeForUpdate;
  // If only a date or the fund has changed, keep what was paid in, or the gains so far would be lost.
  const paidIn = record && !isAmountChanged(entry, record) && Number(record.cost_value);
  return {
    government_scheme: {
      id: entry.govtSchemeInstrumentId,
      scheme_id: String(entry.gsSchemeId),
      amount_invested: paidIn || amountOf(entry),
      current_value: amountOf(entry),
      interest_rate: hasTerm ? interest : 0,
      investor_id: member.id,
      customer_id: leadID,
      additional_params: {
        asset_allocation: classes.map(({name, amount}) => ({
          amount_invested: String(amount),
          current_value: String(amount),
          asset_class_name: name,
        })),
        fund_id: fund?.value ?? null,
        fund_name: fund || isUpdate ? entry.gsFundName : '',
        tier_type: isPension(entry) ? entry.gsTierType : null,
        ...(hasTerm ? termOf(entry) : {start_date: '', maturity_date: ''}),
      },
    },
  };
}
