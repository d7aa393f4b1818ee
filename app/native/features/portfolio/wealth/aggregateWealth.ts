/*
 * Answers questions about wealth, covers and loans from the service's last answer in the store.
 * The groupings of that answer are sorted by priority, the first whose fields the constraint gives
 * in full is taken, and its rows become either a list or one record of figures. Covers and loans
 * take the same path with tables of their own, but keep their amounts as they come.
 * `filterInvestmentHoldingData` stands apart and works on rows that its caller passes. Results are
 * remembered through `once` and handed out again, so callers must not change them.
 */
import type {Maybe} from '#/domain/maybe';
import {getState} from '#/state/store';
import {
  ASSET_CLASS,
  ASSET_CLASS_PRODUCT_GROUP,
  ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY,
  ASSET_CLASS_SUB_ASSET_CLASS_PRODUCT_GROUP,
  MANAGEDBY,
  MEMBER_ASSET_CLASS,
  MEMBER_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_GROUP_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_GROUP_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_OFFERING,
  MEMBER_OFFERING_PRODUCT_GROUP,
  MEMBER_OFFERING_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_PRODUCT_GROUP,
  MEMBER_PRODUCT_GROUP_MANAGED_BY,
  MEMBER_PRODUCT_GROUP_SOURCE,
  MEMBER_PRODUCT_SOURCE,
  MEMBERS,
  OFFERING_ASSET_CLASS,
  OFFERING_PRODUCT_GROUP,
  OFFERING_PRODUCT_GROUP_MANAGED_BY,
  OFFERINGS,
  PRODUCT_GROUP_MANAGED_BY,
  PRODUCT_GROUP_SOURCE,
  PRODUCT_GROUPS,
  PRODUCT_SOURCE,
  type Priority,
  SOURCE_PRIORITY,
  WEALTH_PRIORITY,
} from './aggregationKeys';
import {once} from './once';
import type {
  Amount,
  Groupings,
  HoldingRow,
  InsuranceRow,
  Investments,
  LiabilityRow,
  Liquidity,
  LiquidityV2,
  WealthRow,
} from './udsRecords';

type WealthKey =
  | 'offering'
  | 'product_group'
  | 'member_id'
  | 'member_group_id'
  | 'managed_by'
  | 'asset_class'
  | 'sub_asset_class';

/** What a figure is asked for: a field's value, or `true` for a row of each of its values. */
export type WealthConstraint = {[Key in WealthKey]?: Maybe<string | boolean>};
/**
 * Without `true` among the values a question can't ask for a list, which is what lets the first
 * overload of `aggregateWealth` promise a single record.
 */
export type ExactConstraint = {[Key in WealthKey]?: Maybe<string>};

/**
 * One record of figures as numbers, apart from the liquidity amounts, which stay as the service
 * sends them. Null means that the service gave no figure, which differs from 0.
 */
export type WealthAggregate = {
  cost_value: number;
  current_value: number;
  liquidity: Liquidity;
  liquidity_v2: LiquidityV2;
  realised_gain_loss: number | null;
  unrealised_gain_loss: number | null;
  absolute_returns: number | null;
  realised_absolute_returns: number | null;
  realised_cost_value: number | null;
  realised_total_value: number | null;
  total_absolute_returns: number | null;
  total_cost_value: number | null;
  total_gain_loss: number | null;
  xirr: number | null;
  /** Nothing is known to be held. */
  isEmpty?: true;
};

export const EMPTY_WEALTH_AGGREGATE: WealthAggregate = {
  absolute_returns: 0,
  cost_value: 0,
  current_value: 0,
  realised_gain_loss: 0,
  unrealised_gain_loss: 0,
  liquidity: {liquid_value: '0', non_liquid_value: '0'},
  liquidity_v2: {liquid: '0', semi_liquid: '0', locked_in: '0'},
  isEmpty: true,
  realised_absolute_returns: 0,
  realised_cost_value: 0,
  realised_total_value: 0,
  total_absolute_returns: 0,
  total_cost_value: 0,
  total_gain_loss: 0,
  xirr: 0,
};

/**
 * The fields that make up a grouping's rows, all of which a constraint must give, and the constraints that get a list.
 * One letter a field: T asks for each of its values, x for a given one, * for either. Any other constraint gets one record.
 */
const GROUPINGS: Record<string, {fields: WealthKey[]; lists: string[]}> = {
  [MEMBER_OFFERING_PRODUCT_GROUP_MANAGED_BY]: {
    fields: ['member_id', 'offering', 'product_group', 'managed_by'],
    lists: [],
  },
  [MEMBER_OFFERING_PRODUCT_GROUP]: {
    fields: ['offering', 'member_id', 'product_group'],
    lists: ['TTT', 'xTT', 'TxT', 'TTx', 'xxT', 'xTx', 'Txx'],
  },
  [MEMBER_PRODUCT_GROUP_MANAGED_BY]: {fields: ['member_id', 'product_group', 'managed_by'], lists: []},
  [MEMBER_GROUP_PRODUCT_GROUP_MANAGED_BY]: {
    fields: ['member_group_id', 'product_group', 'managed_by'],
    lists: ['Txx'],
  },
  [OFFERING_PRODUCT_GROUP_MANAGED_BY]: {fields: ['product_group', 'managed_by', 'offering'], lists: ['TTT']},
  [MEMBER_PRODUCT_GROUP]: {fields: ['product_group', 'member_id'], lists: ['TT', 'xT', 'Tx']},
  [OFFERING_PRODUCT_GROUP]: {fields: ['product_group', 'offering'], lists: ['T*']},
  [MEMBER_OFFERING]: {fields: ['member_id', 'offering'], lists: ['Tx', 'xT']},
  [MEMBER_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY]: {
    fields: ['member_id', 'product_group', 'managed_by', 'asset_class'],
    lists: ['TTTT', 'xxxT'],
  },
  [MEMBER_GROUP_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY]: {
    fields: ['member_group_id', 'product_group', 'managed_by', 'asset_class'],
    lists: ['TTTT', 'xxxT'],
  },
  [ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY]: {
    fields: ['product_group', 'managed_by', 'asset_class'],
    lists: ['TTT', 'xxT'],
  },
  [ASSET_CLASS_PRODUCT_GROUP]: {fields: ['product_group', 'asset_class'], lists: ['TT', 'xT']},
  [ASSET_CLASS_SUB_ASSET_CLASS_PRODUCT_GROUP]: {
    fields: ['asset_class', 'sub_asset_class', 'product_group'],
    lists: ['TTT', 'TTx'],
  },
  [OFFERING_ASSET_CLASS]: {fields: ['offering', 'asset_class'], lists: ['TT', 'xT', 'Tx']},
  [MEMBER_ASSET_CLASS]: {fields: ['member_id', 'asset_class'], lists: ['TT', 'xT', 'Tx']},
  [PRODUCT_GROUP_MANAGED_BY]: {fields: ['product_group', 'managed_by'], lists: ['TT', 'Tx']},
  [MEMBERS]: {fields: ['member_id'], lists: ['T']},
  [OFFERINGS]: {fields: ['offering'], lists: ['T']},
  [MANAGEDBY]: {fields: ['managed_by'], lists: []},
  [PRODUCT_GROUPS]: {fields: ['product_group'], lists: ['T']},
  [ASSET_CLASS]: {fields: ['asset_class'], lists: ['T']},
};

/**
 * An empty string counts as given here, though it doesn't count as a value for the letter x in
 * `GROUPINGS`.
 */
const isGiven = (value: unknown) => value !== undefined && value !== null;
/**
 * Missing, null, unreadable, zero and negative amounts all fail, since `Number` makes them NaN, 0
 * or less.
 */
const hasValue = ({current_value}: {current_value?: Amount}) => Number(current_value) > 0;

/** Groupings that the table lacks come last. */
const sortUDSBasedOnPriority = <Group extends object>(
  groups: Group,
  table: readonly Priority[] = WEALTH_PRIORITY,
): Group => {
  // The lowest priority number comes first. The result is a new object whose key order carries the
  // sorting, which the loops over `Object.entries` rely on.
  const priorities = new Map(table.map(({key, priority}) => [key, priority]));
  // Two unlisted groupings subtract to 0 and so keep their order.
  const priorityOf = ([key]: [string, unknown]) => priorities.get(key) ?? Number.MAX_VALUE;
  return Object.fromEntries(
    Object.entries(groups).sort((one, other) => priorityOf(one) - priorityOf(other)),
  ) as Group;
};

/**
 * Null, undefined and '' give null. '0.0000' is text with characters in it, so it passes the check
 * and gives 0.
 */
const figure = (amount: Amount) => (amount ? Number(amount) : null);

/** The figures of the last row. */
const sanitizeReturnObject = (rows: WealthRow[]): WealthAggregate => {
  const row = rows.at(-1);
  // No row gives the shared empty record, the only one here with `isEmpty`; a row whose amounts
  // are all zero doesn't get that mark.
  if (!row) return EMPTY_WEALTH_AGGREGATE;
  return {
    cost_value: Number(row.cost_value ?? 0),
    current_value: Number(row.current_value ?? 0),
    liquidity: row.liquidity ?? EMPTY_WEALTH_AGGREGATE.liquidity,
    liquidity_v2: row.liquidity_v2 ?? EMPTY_WEALTH_AGGREGATE.liquidity_v2,
    realised_gain_loss: figure(row.realised_gain_loss),
    unrealised_gain_loss: figure(row.unrealised_gain_loss),
    absolute_returns: figure(row.absolute_returns),
    realised_absolute_returns: figure(row.realised_absolute_returns),
    realised_cost_value: figure(row.realised_cost_value),
    realised_total_value: figure(row.realised_total_value),
    total_absolute_returns: figure(row.total_absolute_returns),
    total_cost_value: figure(row.total_cost_value),
    total_gain_loss: figure(row.total_gain_loss),
    xirr: figure(row.xirr),
  };
};

const filteredWealth = (
  rows: WealthRow[],
  grouping: string,
  constraint: WealthConstraint,
): WealthAggregate | WealthRow[] => {
  const {fields, lists} = GROUPINGS[grouping] ?? {fields: [], lists: []};
  // Letters stand in the order of `fields`. For {member_id: 'asha', asset_class: true} on the
  // grouping by member and asset class, 'TT' fails on the member and 'xT' fits.
  const list = lists.find(pattern =>
    fields.every((field, place) => {
      const letter = pattern[place];
      // `true` satisfies x as well, so patterns with more Ts must come earlier in `lists`. Were
      // 'xT' tried before 'TT', a question with two `true`s would look for rows whose field equals
      // `true` and find none.
      return letter === '*' || (letter === 'T' ? constraint[field] === true : Boolean(constraint[field]));
    }),
  );
  if (!list) {
    // Of several fitting rows the last one worth something wins. A `true` for a combination that
    // has no list ends up here too, equals no row's text and gives the empty record.
    const row = rows.findLast(
      candidate => fields.every(field => candidate[field] === constraint[field]) && hasValue(candidate),
    );
    return sanitizeReturnObject(row ? [row] : []);
  }
  const exact = fields.filter((_, place) => list[place] !== 'T');
  // Nothing to narrow by: the grouping's own array is returned, including rows that are worth
  // nothing. The filter below does drop those.
  if (!exact.length) return rows;
  return rows.filter(row => hasValue(row) && exact.every(field => row[field] === constraint[field]));
};

const aggregateWealthBasedOnConstraints = (groups: Investments, constraint: WealthConstraint) => {
  for (const [grouping, rows] of Object.entries(groups)) {
    const fields = GROUPINGS[grouping]?.fields;
    // Ends the search, not just this step. A new grouping therefore needs an entry in `GROUPINGS`
    // as well as a priority: with a priority alone it would stop the loop before the groupings
    // sorted after it.
    if (!fields) break;
    // Fields of the constraint that the grouping lacks are ignored, so priorities must put the
    // finer grouping first. The first fit is final: if its rows are null or don't match, no
    // coarser grouping is tried.
    if (fields.every(field => isGiven(constraint[field])))
      return filteredWealth((rows as Maybe<WealthRow[]>) ?? [], grouping, constraint);
  }
  return EMPTY_WEALTH_AGGREGATE;
};

/**
 * A wealth figure out of the service's last answer: the family's without a constraint, else that of the member, plan, product
 * group, manager or asset class asked for. Components ask through `useWealth`, or they keep the figure they began with.
 */
export function aggregateWealth(constraint?: ExactConstraint): WealthAggregate;
/**
 * Any constraint that may hold `true` gets this type, and the caller has to tell a list from a
 * record, as `wealthRows` does.
 */
export function aggregateWealth(constraint: WealthConstraint): WealthAggregate | WealthRow[];
export function aggregateWealth(constraint: WealthConstraint = {}) {
  const investments = getState().uds.investmentSummaryResponse?.financial?.investments;
  if (!investments) return EMPTY_WEALTH_AGGREGATE;
  // Counts keys, not values: {offering: undefined} is a question with nothing given and ends in
  // the empty record, whereas {} gets the family's figure.
  if (Object.keys(constraint).length)
    return once(investments, constraint, () =>
      aggregateWealthBasedOnConstraints(sortUDSBasedOnPriority(investments), constraint),
    );
  // The family's figure comes straight from `user`, without a search through the groupings.
  return once(investments, 'family', () => sanitizeReturnObject(investments.user ? [investments.user] : []));
}

/**
 * One array for all empty results, so that a caller comparing by identity sees no change between
 * two of them.
 */
const nothing: WealthRow[] = [];

/** The rows of a constraint that asks for each value of a field; none where there is nothing to list. */
export const wealthRows = (constraint: WealthConstraint) => {
  const wealth = aggregateWealth(constraint);
  return Array.isArray(wealth) ? wealth : nothing;
};

// Insurance covers and loans

type SourceKey = 'member_id' | 'product_group' | 'product' | 'source';
export type SourceConstraint = {[Key in SourceKey]?: Maybe<string | boolean>};
/**
 * The counterpart of `ExactConstraint`: no `true`, so a single record is certain.
 */
type ExactSource = {[Key in SourceKey]?: Maybe<string>};

type Empty = {isEmpty?: true};
type InsuranceAggregate = Pick<
  InsuranceRow,
  'annual_premium' | 'members_insured' | 'cover_amount' | 'units'
> &
  Empty;
type LiabilityAggregate = Pick<
  LiabilityRow,
  'disbursed_amount' | 'outstanding_amount' | 'monthly_emi_amount'
> &
  Empty;

/**
 * Its keys also decide which figures `sanitizeData` copies from a row, so a new figure has to be
 * added here to come through.
 */
export const EMPTY_INSURANCE_AGGREGATE: InsuranceAggregate = {
  annual_premium: 0,
  members_insured: 0,
  cover_amount: 0,
  units: 0,
  isEmpty: true,
};
export const EMPTY_LIABILITY_AGGREGATE: LiabilityAggregate = {
  disbursed_amount: 0,
  outstanding_amount: 0,
  monthly_emi_amount: 0,
  isEmpty: true,
};

/**
 * Ties each kind's rows to its figures, so that the shared functions below return the type that
 * belongs to the kind passed in.
 */
type Kinds = {
  INSURANCE: {row: InsuranceRow; aggregate: InsuranceAggregate};
  LIABILITY: {row: LiabilityRow; aggregate: LiabilityAggregate};
};
type Kind = keyof Kinds;

const EMPTY = {INSURANCE: EMPTY_INSURANCE_AGGREGATE, LIABILITY: EMPTY_LIABILITY_AGGREGATE};

/**
 * The fields a constraint must give for each grouping. As with wealth, a grouping missing here
 * ends the search when it is reached.
 */
const SOURCE_GROUPINGS: Record<string, SourceKey[]> = {
  [MEMBER_PRODUCT_GROUP_SOURCE]: ['member_id', 'product_group'],
  [MEMBER_PRODUCT_SOURCE]: ['member_id', 'product'],
  [PRODUCT_GROUP_SOURCE]: ['product_group'],
  [PRODUCT_SOURCE]: ['product'],
};

/** The figures of the last row, as they come. */
const sanitizeData = <K extends Kind>(rows: Kinds[K]['row'][], kind: K): Kinds[K]['aggregate'] => {
  const row = rows.at(-1) as Record<string, unknown> | undefined;
  if (!row) return EMPTY[kind];
  // Takes the mark off, leaving just the names of the figures. What the row lacks becomes
  // undefined, not 0 or null.
  const {isEmpty, ...figures} = EMPTY[kind];
  return Object.fromEntries(Object.keys(figures).map(key => [key, row[key]]));
};

const filteredInsuranceLiability = <K extends Kind>(
  rows: Kinds[K]['row'][],
  grouping: string,
  kind: K,
  constraint: SourceConstraint,
): Kinds[K]['aggregate'] | Kinds[K]['row'][] => {
  const fields = SOURCE_GROUPINGS[grouping] ?? [];
  // Product group is the one field that can be listed. `true` for a member or a product is
  // compared as a value and fits no row.
  const isListed = fields.includes('product_group') && constraint.product_group === true;
  // The copy matters: `exact` is added to below, and pushing onto `fields` itself would change
  // `SOURCE_GROUPINGS` for later questions.
  const exact = isListed ? fields.filter(field => field !== 'product_group') : [...fields];
  // Rows by product are told apart by source too. A question without a source fits just the rows
  // that have none, which is why the source isn't among the required fields.
  if (grouping === PRODUCT_SOURCE) exact.push('source');
  // Null and undefined count as equal here, on either side of the comparison.
  const matching = exact.length
    ? rows.filter(row => exact.every(field => (row[field] ?? null) === (constraint[field] ?? null)))
    : rows;
  // Unlike the wealth lists, these keep rows whatever their amounts are.
  return isListed ? matching : sanitizeData(matching, kind);
};

const aggregateInsuranceOrLiabitlityBasedOnConstraints = <K extends Kind>(
  groups: Groupings<Kinds[K]['row']>,
  constraint: SourceConstraint,
  kind: K,
) => {
  for (const [grouping, rows] of Object.entries(groups)) {
    const fields = SOURCE_GROUPINGS[grouping];
    if (!fields) break;
    if (fields.every(field => isGiven(constraint[field])))
      return filteredInsuranceLiability(rows ?? [], grouping, kind, constraint);
  }
  // Reached when no grouping is given in full, for instance with {} or with a member alone.
  return EMPTY[kind];
};

export function aggregateInsurance(constraint?: ExactSource): InsuranceAggregate;
export function aggregateInsurance(constraint: SourceConstraint): InsuranceAggregate | InsuranceRow[];
export function aggregateInsurance(constraint: SourceConstraint = {}) {
  const insurance = getState().uds.investmentSummaryResponse?.financial?.insurance;
  if (!insurance) return EMPTY_INSURANCE_AGGREGATE;
  // Sorting happens inside the callback, so a remembered question skips it along with the search.
  return once(insurance, constraint, () =>
    aggregateInsuranceOrLiabitlityBasedOnConstraints(
      sortUDSBasedOnPriority(insurance, SOURCE_PRIORITY),
      constraint,
      'INSURANCE',
    ),
  );
}

export function aggregateLiability(constraint?: ExactSource): LiabilityAggregate;
export function aggregateLiability(constraint: SourceConstraint): LiabilityAggregate | LiabilityRow[];
export function aggregateLiability(constraint: SourceConstraint = {}) {
  const liabilities = getState().uds.investmentSummaryResponse?.financial?.liabilities;
  if (!liabilities) return EMPTY_LIABILITY_AGGREGATE;
  return once(liabilities, constraint, () =>
    aggregateInsuranceOrLiabitlityBasedOnConstraints(
      sortUDSBasedOnPriority(liabilities, SOURCE_PRIORITY),
      constraint,
      'LIABILITY',
    ),
  );
}

type HoldingKey = 'managed_by' | 'member_group_id' | 'member_id' | 'product_group' | 'offering';
/**
 * Other keys in a constraint are ignored, as the filter goes through this list and not through the
 * constraint.
 */
const HOLDING_KEYS: HoldingKey[] = [
  'managed_by',
  'member_group_id',
  'member_id',
  'product_group',
  'offering',
];

/**
 * Gives `once` the same first argument each time rows are absent.
 */
const NO_HOLDINGS: never[] = [];

/** The holdings that are worth something and fit the constraint, the greatest first: the same list for the same rows. */
export const filterInvestmentHoldingData = <Row extends HoldingRow>(
  constraint: {[Key in HoldingKey]?: Maybe<string | boolean>} = {},
  rows?: Maybe<readonly Row[]>,
) => {
  // Empty strings, null and undefined ask for nothing, unlike in `aggregateWealth`, where an empty
  // string is a value to match.
  const given = HOLDING_KEYS.filter(key => constraint[key]);
  const all: readonly Row[] = rows ?? NO_HOLDINGS;
  // The label keeps these results apart from others remembered for the same rows. `filter` makes a
  // new array, so the sort, which works in place, leaves the caller's rows in their order.
  return once(all, ['holdings', constraint], () =>
    all
      .filter(row => hasValue(row) && given.every(key => row[key] === constraint[key]))
      .sort((one, other) => Number(other.current_value) - Number(one.current_value)),
  );
};
