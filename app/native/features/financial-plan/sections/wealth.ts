import {numberIn} from '#/domain/amounts';
import {getTotalExternalWealth} from '#/features/planner/plan/savings';
import type {Answer, PlanAnswers} from '#/features/planner/records';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {
  INSTRUMENT_PRODUCT_GROUP,
  MANAGED_BY,
  MUTUAL_FUND_TYPE,
} from '#/features/portfolio/wealth/aggregationKeys';
import {useRead} from '#/state/store';
import {HOLDING_FIELDS as WEALTH_KEYS} from '../summary/tracking';

const {MUTUAL_FUNDS, STOCKS, BANK_ACCOUNTS, GOVERNMENT_SAVINGS, REAL_ESTATE, PMS, BONDS_AND_DEBENTURES} =
  INSTRUMENT_PRODUCT_GROUP;

type WealthKey = (typeof WEALTH_KEYS)[keyof typeof WEALTH_KEYS];
type Kind = {
  key: WealthKey;
  label: string;
  /** The product group with its tracked holdings. */
  group?: string;
  /** The heading for the amount that was entered; undefined if the questionnaire doesn't ask for it. */
  declaredAs?: string;
};

const KINDS: Kind[] = [
  {
    key: WEALTH_KEYS.externalMutualfund,
    label: 'Mutual Fund',
    group: MUTUAL_FUNDS,
    declaredAs: 'Other Mutual Funds',
  },
  {key: WEALTH_KEYS.stocks, label: 'Stocks', group: STOCKS, declaredAs: 'Other Stocks'},
  {
    key: WEALTH_KEYS.externalFixedDeposits,
    label: 'Fixed Deposit',
    group: BANK_ACCOUNTS,
    declaredAs: 'Other Fixed Deposits',
  },
  {key: WEALTH_KEYS.bankSavings, label: 'Bank Account Savings', declaredAs: 'Savings Bank Balance'},
  {
    key: WEALTH_KEYS.externalOtherProvidentFunds,
    label: 'Government Schemes',
    group: GOVERNMENT_SAVINGS,
    declaredAs: 'Other Government Schemes',
  },
  {
    key: WEALTH_KEYS.externalRealEstate,
    label: 'Real Estate',
    group: REAL_ESTATE,
    declaredAs: 'Other Real Estate',
  },
  {key: WEALTH_KEYS.externalPMS, label: 'PMS', group: PMS},
  {key: WEALTH_KEYS.externalBonds, label: 'Bonds & Debentures', group: BONDS_AND_DEBENTURES},
];

/** Reads the store. While drawing, call it through `useRead`. */
export const heldIn = (product_group: string, managed_by: string) =>
  numberIn(aggregateWealth({managed_by, product_group}).current_value);

/** The value of the family's holdings: funds with Kovantra, and everything tracked elsewhere by product group. */
type Holdings = {MFkovantra: number; [group: string]: number};

export const useWealthAggregation = () =>
  useRead<Holdings>(() => ({
    ...Object.fromEntries(
      KINDS.flatMap(({group}) => (group ? [[group, heldIn(group, MANAGED_BY.NON_KOVANTRA)]] : [])),
    ),
    MFkovantra: heldIn(MUTUAL_FUNDS, MANAGED_BY.KOVANTRA),
  }));

/** The parts are rounded to whole rupees, but the total is computed from exact amounts. */
export function planWealth(answers: PlanAnswers, holdings: Holdings) {
  const rows = KINDS.map(kind => {
    const answer = (answers as Partial<Record<WealthKey, Answer>>)[kind.key];
    const parts = [
      numberIn(answer),
      holdings[kind.group ?? ''] ?? 0,
      kind.group === MUTUAL_FUNDS ? holdings.MFkovantra : 0,
    ];
    const [declared = 0, tracked = 0, withUs = 0] = parts.map(Math.round);
    return {...kind, answer, declared, tracked, withUs, value: declared + tracked + withUs, parts};
  });
  return {rows, total: getTotalExternalWealth(...rows.flatMap(({parts}) => parts))};
}

export type WealthRow = ReturnType<typeof planWealth>['rows'][number];

/** What pressing a row opens: its only source, the form for adding one, or the sheet with all sources. */
export function destinationOf({group, answer, declared, tracked, withUs, value}: WealthRow) {
  if (!group) return 'sheet';
  if (group === MUTUAL_FUNDS) {
    if (!value) return 'invest';
    if (declared || (tracked && withUs)) return 'sheet';
    return withUs ? 'withUs' : 'tracked';
  }
  if (!value) return 'add';
  return answer !== undefined && !declared ? 'tracked' : 'sheet';
}

export const productScreenOf = ({group = ''}: WealthRow, source: 'withUs' | 'tracked') => ({
  product_group: group,
  ...(group === MUTUAL_FUNDS && {
    selectedTab: source === 'withUs' ? MUTUAL_FUND_TYPE.KOVANTRA : MUTUAL_FUND_TYPE.EXTERNAL,
  }),
});
