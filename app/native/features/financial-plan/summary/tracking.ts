import {numberIn} from '#/domain/amounts';
import {getStoredAnswers} from '#/features/planner/plan/answers';
import type {Answer, PlanAnswers} from '#/features/planner/records';
import {
  INSTRUMENT_PRODUCT_GROUP as GROUP,
  MANAGED_BY,
  PRODUCT_GROUP_MANAGED_BY,
} from '#/features/portfolio/wealth/aggregationKeys';
import type {RootState} from '#/state/store';

// The way from an amount that was only declared to a holding that the app tracks.

export const getTrackInfoCardDetails = (field: string) =>
  field === 'externalMutualFund'
    ? {
        heading: 'Track Your Mutual Funds',
        description:
          'Update your mutual fund investments held outside Kovantra to keep your financial plan accurate and up to date.',
      }
    : {
        heading: 'Track Your Investments',
        description: 'Keep your financial plan accurate and up to date by tracking your investments',
      };

/** The answers' fields by the wealth editor's keys. */
export const HOLDING_FIELDS = {
  externalMutualfund: 'externalMutualFund',
  stocks: 'externalStock',
  externalFixedDeposits: 'externalFixedDeposits',
  bankSavings: 'bankSavings',
  externalOtherProvidentFunds: 'externalOtherProvidentFunds',
  externalRealEstate: 'externalRealEstate',
  externalPMS: 'externalPMS',
  externalBonds: 'externalBonds',
} as const;

/** Where the holding of that answer is added. */
export function getNavigationRouteFromFpToTrack(field: string, fields = HOLDING_FIELDS) {
  const params = {shouldRedirectToFp: true};
  switch (field) {
    case fields.externalFixedDeposits:
      return {route: 'fixed_deposit_form', params} as const;
    case fields.stocks:
      return {route: 'add_stocks', params: {...params, type: 'stocks'}} as const;
    case fields.externalOtherProvidentFunds:
      return {route: 'select_govt_scheme', params} as const;
    case fields.externalRealEstate:
      return {route: 'real_estate', params} as const;
    default:
      return {route: 'add_mf', params: {...params, type: 'new'}} as const;
  }
}

const fieldsOfGroups = new Map<string, string>([
  [GROUP.GOVERNMENT_SAVINGS, 'externalOtherProvidentFunds'],
  [GROUP.BANK_ACCOUNTS, 'externalFixedDeposits'],
  [GROUP.REAL_ESTATE, 'externalRealEstate'],
  [GROUP.MUTUAL_FUNDS, 'externalMutualFund'],
  [GROUP.STOCKS, 'externalStock'],
]);
const fieldOf = (group: string) => fieldsOfGroups.get(group) ?? group;

/** The answers that clear these groups' declared amounts. */
export const mapProductGroupToSurveykeyNames = (groups: readonly string[]): PlanAnswers =>
  Object.fromEntries(groups.map(group => [fieldOf(group), '0']));

/** The groups that are declared in the plan and have been tracked since: they would count twice. */
export function getProductGroupsSyncHistoryToDeleteL0Data(state: RootState, cutOff?: string | null) {
  const rows = state.uds.investmentSummaryResponse?.financial?.investments?.[PRODUCT_GROUP_MANAGED_BY];
  if (!cutOff || !Array.isArray(rows)) return [];
  const declared = (getStoredAnswers(state) ?? {}) as Record<string, Answer>;
  return rows.flatMap(({managed_by, record_date, product_group}) =>
    product_group &&
    managed_by === MANAGED_BY.NON_KOVANTRA &&
    Date.parse(record_date ?? '') >= Date.parse(cutOff) &&
    numberIn(declared[fieldOf(product_group)]) > 0
      ? [product_group]
      : [],
  );
}
