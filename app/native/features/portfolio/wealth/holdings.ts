/*
 * Turns the lists and totals under `uds` in the store into what components show: totals by member
 * or product group, filtered lists, and lists grouped by a name. Rows pass through
 * `filterInvestments` and, where groups are wanted, `groupByKey`. `once` remembers a result under
 * the list or answer that it came from plus a question, so a remembered filtered list can itself
 * be the source of a remembered grouping, and a new list in the store starts afresh. Selectors for
 * the active member go through `own`, which adds the member's id to the filter.
 */
import type {RootState} from '#/state/store';
import {
  INSTRUMENT_PRODUCT_GROUP,
  INSURANCE_PRODUCT_GROUP,
  LOANS_PRODUCT_GROUP,
  MANAGED_BY,
  OTHER_INSTRUMENT_PRODUCT_GROUP,
  OTHER_INSURANCE_PRODUCT_GROUP,
  OTHER_LOANS_PRODUCT_GROUP,
  PRODUCT,
  SOURCES,
} from './aggregationKeys';
import {currentPortfolio} from './currentPortfolio';
import {once} from './once';
import type {Amount} from './udsRecords';

// Filtering and grouping

const FILTER_FIELDS = [
  'offering',
  'managed_by',
  'member_id',
  'product_group',
  'product',
  'source',
  'instrument_id',
] as const;

/** A field that is left out or empty places no condition. */
type HoldingsFilter = {[Field in (typeof FILTER_FIELDS)[number]]?: string | null};

/**
 * The result is a new list even without a filter, but the rows in it are the given objects, not
 * copies.
 */
export const filterInvestments = <Row extends object>(
  rows: readonly Row[],
  filter?: HoldingsFilter | null,
): Row[] => {
  // Only fields with a value become conditions: {product_group: 'A', product: undefined} leaves
  // one, and with none at all every row passes below.
  const conditions = FILTER_FIELDS.filter(field => filter?.[field]);
  // The comparison is strict, so a row that lacks a wanted field is left out.
  return rows.filter(row => conditions.every(field => (row as HoldingsFilter)[field] === filter?.[field]));
};

type Group<Row> = Record<string, Row[]>;

/** The rows that pass the filter by the value of one of their fields, in the order of the first rows. */
export function groupByKey<Row extends object>(
  rows: readonly Row[],
  key: keyof Row,
  filter?: HoldingsFilter | null,
): Group<Row> {
  const groups = new Map<string, Row[]>();
  for (const row of filterInvestments(rows, filter)) {
    // Values become texts: rows without the field gather under 'undefined', those with null under
    // 'null'.
    const value = String(row[key]);
    const group = groups.get(value);
    if (group) group.push(row);
    else groups.set(value, [row]);
  }
  return Object.fromEntries(groups);
}

// Selectors for components: each gives the same lists until the service answers anew

const investments = ({uds}: RootState) => uds.investmentSummaryResponse?.financial?.investments;

/**
 * One shared object, so that repeated calls before the answer give the same reference and
 * components see no change.
 */
const NOTHING = {};

/** What each member owns, by the member's id. */
export const getAllMembersCurrentValue = (
  state: RootState,
): Record<string, {memberId: string; currentValue: Amount}> => {
  // Undefined until a summary with investments is in the store.
  const answer = investments(state);
  if (!answer) return NOTHING;
  // Members without an id are skipped; if an id came twice, the later row would win.
  return once(answer, 'value of each member', () =>
    Object.fromEntries(
      (answer.members ?? []).flatMap(({member_id, current_value}) =>
        member_id ? [[member_id, {memberId: member_id, currentValue: current_value}]] : [],
      ),
    ),
  );
};

/** What the family owns of each product group. */
export const getUserLevelProductsCurrentValue = (
  state: RootState,
): Record<string, {currentValue: Amount}> => {
  const answer = investments(state);
  if (!answer) return NOTHING;
  // This and the member totals are remembered under the same answer, so their question texts must
  // differ, or one would get the other's record.
  return once(answer, 'value of each product group', () =>
    Object.fromEntries(
      (answer.product_groups ?? []).flatMap(({product_group, current_value}) =>
        product_group ? [[product_group, {currentValue: current_value}]] : [],
      ),
    ),
  );
};

/**
 * The filter enters the question as JSON: undefined fields vanish from it, while the same fields
 * in another order make a second entry with its own list. Rows are known by the identity of their
 * list, so a list must be replaced, never changed in place, or old results would stay.
 */
const filtered = <Row extends object>(rows: Row[], filter?: HoldingsFilter | null) =>
  once(rows, ['filtered', filter], () => filterInvestments(rows, filter));

export const getFilteredInvestmentsList = ({uds}: RootState, filter?: HoldingsFilter | null) =>
  filtered(uds.investmentList, filter);
export const getFilteredInsuranceList = ({uds}: RootState, filter?: HoldingsFilter | null) =>
  filtered(uds.insurancePolicies, filter);
/**
 * Liability rows have no `offering` or `instrument_id`, so a filter with a value for either gives
 * an empty list.
 */
export const getFilteredLoanList = ({uds}: RootState, filter?: HoldingsFilter | null) =>
  filtered(uds.liabilities, filter);

/** A plan's holdings with what they are expected to earn; without a code, all holdings. */
export const formatPortfolioPayload = ({uds}: RootState, offering?: string | null) =>
  once(uds.investmentList, ['current portfolio', offering], () =>
    currentPortfolio(filterInvestments(uds.investmentList, {offering})),
  );

/**
 * Both ids must match, as either alone may fit several holdings; the first match counts. Without
 * one, the four getters below give undefined.
 */
const holdingOf = ({uds}: RootState, accountNumber: string, instrumentId: string) =>
  uds.investmentList.find(
    ({instrument_account_number, instrument_id}) =>
      instrument_account_number === accountNumber && instrument_id === instrumentId,
  );

export const getFirstInvestment = (state: RootState, accountNumber: string, instrumentId: string) =>
  holdingOf(state, accountNumber, instrumentId)?.instrument_start_date;
export const getRealisedGains = (state: RootState, accountNumber: string, instrumentId: string) =>
  holdingOf(state, accountNumber, instrumentId)?.realised_gain_loss;
export const getUnRealisedGains = (state: RootState, accountNumber: string, instrumentId: string) =>
  holdingOf(state, accountNumber, instrumentId)?.unrealised_gain_loss;
export const getXirrByFolio = (state: RootState, accountNumber: string, instrumentId: string) =>
  holdingOf(state, accountNumber, instrumentId)?.xirr;

/**
 * The slice keeps one flag for all query types, so this is also true while only a version is being
 * asked for.
 */
export const isInvestmentSummaryDataLoading = ({uds}: RootState) => uds.isLoading;

/** False until the service has listed what the family holds, even if that is nothing. */
export const areHoldingsKnown = ({uds}: RootState) =>
  uds.investmentList.length > 0 ||
  !!uds.detailedInvestmentResponse?.financial?.investments?.instrument_account_holdings;

// What the active member holds

const {BANK_ACCOUNTS, GOVERNMENT_SAVINGS, REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;
const outside = {managed_by: MANAGED_BY.NON_KOVANTRA};

/** The active member's rows; none while no member is active. */
const own = <Row extends object>({user}: RootState, rows: Row[], filter?: HoldingsFilter) => {
  // A missing id must not reach the filter as it is: an undefined `member_id` places no condition
  // and would give the whole family's rows. The made-up id 'nobody' gives an empty list instead,
  // which is remembered and so stays the same. In the usual case `member_id` comes last and
  // overrides one in the filter.
  const member_id = user.activeMember?.id;
  return member_id ? filtered(rows, {...filter, member_id}) : filtered(rows, {member_id: 'nobody'});
};

/**
 * Pass a remembered list, such as one from `own`. A list made anew on each call would never be
 * found again, and the groups would be new each time.
 */
const grouped = <Row extends object>(rows: Row[], key: keyof Row) =>
  once(rows, ['grouped', key], () => groupByKey(rows, key));

/**
 * Without a product, the whole product group is taken. Rows named A, B, A become {A: [first,
 * third], B: [second]}.
 */
export const getInvestmentsGroupedByProduct = (state: RootState, product_group: string, product?: string) =>
  grouped(own(state, state.uds.investmentList, {product_group, product}), 'instrument_name');

export const getFixedDespositList = (state: RootState) =>
  own(state, state.uds.investmentList, {
    ...outside,
    product_group: BANK_ACCOUNTS,
    product: PRODUCT.BANK_FIXED_DEPOSIT,
  });
export const getGroupedFixedDespositList = (state: RootState) =>
  grouped(getFixedDespositList(state), 'instrument_name');

export const getGroupedGovernmentSchemesList = (state: RootState) =>
  grouped(
    own(state, state.uds.investmentList, {...outside, product_group: GOVERNMENT_SAVINGS}),
    'instrument_name',
  );

export const getRealEstateList = (state: RootState) =>
  own(state, state.uds.investmentList, {...outside, product_group: REAL_ESTATE});

/**
 * Every listed product group gets an entry, {} if it has no rows, and rows of other groups are
 * left out. The question names only `key`, not `productGroups`, so one list must always be used
 * with the same set of groups.
 */
const byProductGroup = <Row extends object>(rows: Row[], productGroups: object, key: keyof Row) =>
  once(rows, ['by product group', key], () =>
    Object.fromEntries(
      Object.values(productGroups).map((product_group: string) => [
        product_group,
        groupByKey(rows, key, {product_group}),
      ]),
    ),
  );

/**
 * The result has two levels: product group, then insurer, then the policies.
 */
export const getInsurancesGroupedByProduct = (state: RootState) =>
  byProductGroup(own(state, state.uds.insurancePolicies), INSURANCE_PRODUCT_GROUP, 'insurer_name');
export const getLiabilitiesGroupedByProduct = (state: RootState) =>
  byProductGroup(own(state, state.uds.liabilities), LOANS_PRODUCT_GROUP, 'name');

/** Stocks that came with the login at the broker. */
export const getLinkZerodhaList = (state: RootState) =>
  own(state, state.uds.investmentList, {source: SOURCES.ZERODHA_STOCK});
/**
 * The first row's date stands for the whole list; it is '' when there are no rows or that row has
 * no date.
 */
export const getLinkZerodhaRecordDate = (state: RootState) => getLinkZerodhaList(state)[0]?.record_date ?? '';
/** Stocks that came with a statement of the depository. */
export const getNsdlFile = (state: RootState) =>
  own(state, state.uds.investmentList, {source: SOURCES.CAS_STAOCK});
export const getNSDLRecordDate = (state: RootState) => getNsdlFile(state)[0]?.record_date ?? '';

// What can't be done with a holding, by its product group

export const moveInvestmentNotSupportedProductGroups: string[] = [
  REAL_ESTATE,
  ...Object.values(INSURANCE_PRODUCT_GROUP),
  ...Object.values(LOANS_PRODUCT_GROUP),
];

export const investmentOrUpdateNotSupportedProductGroups: string[] = [
  ...Object.values(OTHER_INSURANCE_PRODUCT_GROUP),
  ...Object.values(OTHER_LOANS_PRODUCT_GROUP),
  ...Object.values(OTHER_INSTRUMENT_PRODUCT_GROUP),
];

// Folios

type Folio = {folioNumber: string; fundId?: string | number | null};

/**
 * A number becomes text, 42 giving '42'; a missing, empty or zero id gives ''.
 */
export const getAllFolioAndFundID = (folios: readonly Folio[]) =>
  folios.map(({folioNumber, fundId}) => ({folio_number: folioNumber, fund_id: fundId ? String(fundId) : ''}));
/**
 * Ids are compared as they come, without turning them into text, and a folio without a fund id
 * adds undefined or null as a value of its own.
 */
export const getUniqueFundIdCount = (folios: readonly Folio[] = []) =>
  new Set(folios.map(({fundId}) => fundId)).size;
export const getUniqueFolioCount = (folios: readonly Folio[] = []) =>
  new Set(folios.map(({folioNumber}) => folioNumber)).size;
