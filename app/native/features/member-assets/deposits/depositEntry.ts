import {getFormattedDate} from '#/domain/dates';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {asTyped} from '../formValues';
import {interestRateError} from '../interestRate';
import type {Owner} from '../owner';
import type {FixedDepositBody} from './api';
import {FD_MAX_INVESTMENT_AMOUNT} from './constants';

export type Firm = {key: string; title: string};

/** The form's values for a deposit, or empty values for a new one. */
export const depositEntry = (deposit?: HoldingRow) => ({
  selectedFirm: {key: String(deposit?.issuer_id ?? ''), title: deposit?.instrument_name ?? ''} as Firm,
  investAmount: asTyped(deposit?.cost_value),
  interestRate: asTyped(deposit?.annotations?.interest_rate),
  startDate: getFormattedDate(deposit?.instrument_start_date),
  maturityDate: getFormattedDate(deposit?.annotations?.maturity_date),
});

export type DepositEntry = ReturnType<typeof depositEntry>;

export const isValidDeposit = ({
  selectedFirm,
  investAmount,
  interestRate,
  startDate,
  maturityDate,
}: DepositEntry) =>
  !!selectedFirm.title &&
  Number(investAmount) > 0 &&
  Number(investAmount) <= FD_MAX_INVESTMENT_AMOUNT &&
  !interestRateError(interestRate) &&
  !!startDate &&
  maturityDate > startDate;

/** Compares with the values that filled the form, because interest earned since then is no change. */
export function isDepositChanged(entry: DepositEntry, deposit?: HoldingRow) {
  const before = depositEntry(deposit);
  return (
    entry.selectedFirm.key !== before.selectedFirm.key ||
    asTyped(entry.investAmount) !== before.investAmount ||
    asTyped(entry.interestRate) !== before.interestRate ||
    entry.startDate !== before.startDate ||
    entry.maturityDate !== before.maturityDate
  );
}

export const depositPayload = (entry: DepositEntry, {member, leadID}: Owner): FixedDepositBody => ({
  fixed_deposit: {
    bank_id: entry.selectedFirm.key,
    start_date: entry.startDate,
    maturity_date: entry.maturityDate,
    interest_rate: entry.interestRate,
    amount_invested: entry.investAmount,
    investor_id: member.id,
    customer_id: leadID,
  },
});
