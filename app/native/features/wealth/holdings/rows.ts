import type {PickedHolding} from '#/features/external-assets/importing/records';
import {INSURANCE_PRODUCT_GROUP, LOANS_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import {onceFor} from '#/features/portfolio/wealth/once';
import type {RootState} from '#/state/store';

/** An investment, a policy or a loan. Which fields it has depends on its product group. */
export type Holding = PickedHolding;

/** A row in the list of holdings. For a fund it contains all folios in `instrument_data`. */
export type ListedHolding = Holding & {instrument_data?: Holding[]};

type Group = string | null | undefined;

export const isInsurance = (productGroup: Group) =>
  Object.hasOwn(INSURANCE_PRODUCT_GROUP, productGroup ?? '');
export const isLoan = (productGroup: Group) => Object.hasOwn(LOANS_PRODUCT_GROUP, productGroup ?? '');

const CLASSES = {
  insurance: {
    name: 'insurer_name',
    amount: 'cover_amount',
    label: 'Cover Amount',
    number: 'policy_id',
    list: 'insurancePolicies',
  },
  loan: {
    name: 'name',
    amount: 'outstanding_amount',
    label: 'Outstanding Amount',
    number: 'record_id',
    list: 'liabilities',
  },
  investment: {
    name: 'instrument_name',
    amount: 'current_value',
    label: 'Current Value',
    number: 'instrument_account_number',
    list: 'investmentList',
  },
} as const;

export const classOf = (productGroup: Group) =>
  isInsurance(productGroup) ? 'insurance' : isLoan(productGroup) ? 'loan' : 'investment';

const fieldsOf = (productGroup: Group) => CLASSES[classOf(productGroup)];

export const getPrimaryText = (row: Holding, productGroup: Group) => row[fieldsOf(productGroup).name] ?? '';
export const getLabel = (productGroup: Group) => fieldsOf(productGroup).label;
export const getCurrentValue = (row: Holding, productGroup: Group) => row[fieldsOf(productGroup).amount];

function getInstrumentNumber(row: Holding) {
  const kind = classOf(row.product_group);
  return {
    instrumentAccountNumber: row[CLASSES[kind].number],
    instrumentId: kind === 'loan' ? null : row.instrument_id,
    sourceId: kind === 'investment' ? row.source_id : null,
    memberId: row.member_id,
  };
}

/** A fund has only one row. Deposits, policies and loans may have identical data, so their position is used. */
export const holdingKey = (row: ListedHolding, place: number) =>
  (row.instrument_data && row.instrument_id) || `instrument-card-${place}`;

/** The same folio can be in several plans, and is a separate holding in each. */
export const identityOf = (holding: Holding) =>
  [holding.product_group, holding.offering, ...Object.values(getInstrumentNumber(holding))].join();

/** The current record of a holding in the portfolio. */
export function findHolding({uds}: RootState, holding: Holding) {
  const records: readonly Holding[] = uds[fieldsOf(holding.product_group).list];
  return onceFor([records, holding], 'present record', () => {
    const identity = identityOf(holding);
    return records.includes(holding) ? holding : records.find(record => identityOf(record) === identity);
  });
}
