import {SWITCH, WITHDRAWAL} from '#/domain/accountConstants';
import {indianClock} from '#/domain/indianTime';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {EXTERNAL_FUND, EXTERNAL_PORTFOLIO_WITHDRAWAL, NSE_AUDIT, PORTFOLIO_SCAN} from './constants';

/** The service may keep an instruction's intent as the app sent it, in small letters. */
export const isIntent = (kept: unknown, ...intents: string[]) =>
  intents.some(intent => intent.toLowerCase() === String(kept).toLowerCase());

/** Whether an instruction follows a portfolio audit. */
export const isAuditIntent = (intent: unknown) =>
  isIntent(intent, PORTFOLIO_SCAN, EXTERNAL_FUND, EXTERNAL_PORTFOLIO_WITHDRAWAL, NSE_AUDIT);

type Id = string | number | null | undefined;
type Holding = {fund: Id; folio: Id};

/** An audit's switch, by the money that it leaves in liquid funds. */
export type Parking = {
  instructionId: Id;
  investorId: Id;
  /** The switch's day. */
  on: string | null | undefined;
  /** The sale comes this many days later, or more. */
  days?: number;
  amount: number;
  holdings: Holding[];
};

/** The liquid funds are sold this many days after the switch, or later. */
export const DAYS_PARKED = 16;

/** The service may list a switch for its next business day, and the sale for the day that the app asked for. */
const DAYS_PARKED_AS_LISTED = 13;

const isLater = (sale: string, parking: string, days: number) =>
  indianClock(sale).diff(indianClock(parking), 'day') >= days;

const isSame = (one: Id, other: Id) => one != null && String(one) === String(other);

/** Whether an order names each of these holdings. */
export const namesAll = ({instruction}: TransactionRecord, holdings: Holding[]) =>
  holdings.length > 0 &&
  holdings.every(({fund, folio}) =>
    instruction?.user_orders?.some(
      order => isSame(order.fund_scheme_id, fund) && isSame(order.folio_number, folio),
    ),
  );

export const isAuditSwitch = ({transaction_type, instruction}: TransactionRecord) =>
  transaction_type === SWITCH && isAuditIntent(instruction?.intent);

export const parkingOf = ({instruction, investor_id, on, total_amount}: TransactionRecord): Parking => ({
  instructionId: instruction?.uuid,
  investorId: investor_id,
  on,
  days: DAYS_PARKED_AS_LISTED,
  amount: Number(total_amount),
  holdings: (instruction?.user_orders ?? []).map(({switch_in, folio_number}) => ({
    fund: switch_in?.fund_scheme_id,
    folio: folio_number,
  })),
});

const canEnd = (sale: TransactionRecord, {investorId, on, days = DAYS_PARKED, holdings}: Parking) =>
  isSame(sale.investor_id, investorId) &&
  sale.transaction_type === WITHDRAWAL &&
  isAuditIntent(sale.instruction?.intent) &&
  isLater(sale.on ?? '', on ?? '', days) &&
  namesAll(sale, holdings);

/** How far apart the amounts are. A sale without an amount is as near to one switch as to another. */
const distance = ({total_amount}: TransactionRecord, {amount}: Parking) =>
  Math.abs((Number(total_amount) || amount) - amount);

/**
 * The sale that ends the parking, and pays for the audit's purchase. Two switches may lead into the same liquid fund: each
 * sale belongs to the one with the nearer amount.
 */
export function findSaleAfter(parking: Parking, transactions: readonly TransactionRecord[]) {
  const others = transactions
    .filter(isAuditSwitch)
    .map(parkingOf)
    .filter(({instructionId}) => !isSame(instructionId, parking.instructionId));
  return transactions
    .filter(sale => {
      const isOthers = (other: Parking) =>
        canEnd(sale, other) && distance(sale, other) < distance(sale, parking);
      return canEnd(sale, parking) && !others.some(isOthers);
    })
    .sort((a, b) => distance(a, parking) - distance(b, parking))[0];
}

/** The sales that end the parkings of all switches in the list. */
export const findSalesAfterSwitches = (transactions: readonly TransactionRecord[]) =>
  transactions.filter(isAuditSwitch).map(one => findSaleAfter(parkingOf(one), transactions));
