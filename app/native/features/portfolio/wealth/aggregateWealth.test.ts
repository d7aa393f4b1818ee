/*
 * Checks what is said about wealth, covers, loans and holdings once an answer is in the store.
 * `answer` sums ten thousand made-up holdings into the groupings that the app's query names,
 * `show` dispatches them, and the figures read back must equal direct sums over the holdings.
 * Small handwritten answers cover nulls, repeated rows, empty amounts and order. The tests share
 * one store that nothing here resets, so the test of the state before any answer has to come
 * first.
 */
import {store} from '#/shell/store';
import {
  aggregateInsurance,
  aggregateLiability,
  aggregateWealth,
  EMPTY_INSURANCE_AGGREGATE,
  EMPTY_LIABILITY_AGGREGATE,
  EMPTY_WEALTH_AGGREGATE,
  filterInvestmentHoldingData,
  type WealthConstraint,
  wealthRows,
} from './aggregateWealth';
import {getAggregatorQuery} from './graphQueries';
import type {InvestmentSummary, Investments, WealthRow} from './udsRecords';
import {usableDataServiceActions} from './udsSlice';

/**
 * Tests look fields up by the keys of a constraint, hence the string index; `current_value` is
 * required in each holding.
 */
type Holding = Record<string, string> & {current_value: string};

/**
 * Goes round the list by remainder. The shifts in `holdings` make its fields change at different
 * paces, so that their values mix: place 22 is meera's, 'outside_kovantra' (22 >> 2 = 5, remainder
 * 2), 'STOCKS', 'NON_KOVANTRA' and 'DEBT', worth '22.2500'.
 */
const pick = (list: readonly string[], place: number) => list[place % list.length] as string;

/** Each combination of what holdings are told apart by, some of it worth nothing any more. */
const holdings: Holding[] = Array.from({length: 10_000}, (_, place) => ({
  member_id: pick(['asha', 'ravi', 'meera', 'gopal', ''], place),
  member_group_id: pick(['asha', 'ravi', 'meera', 'gopal', ''], place) && 'nairs',
  offering: pick(['ala_carte', 'child_1', 'outside_kovantra'], place >> 2),
  product_group: pick(['MUTUAL_FUNDS', 'STOCKS', 'BANK_ACCOUNTS', 'REAL_ESTATE'], place >> 4),
  managed_by: pick(['KOVANTRA', 'NON_KOVANTRA'], place >> 1),
  asset_class: pick(['EQUITY', 'DEBT', 'GOLD'], Math.floor(place / 12)),
  sub_asset_class: pick(['LARGE_CAP', 'LIQUID'], place >> 6),
  instrument_id: `fund-${place >> 1}`,
  current_value: place % 7 ? `${place}.2500` : '0.0000',
}));

/**
 * Tells the fields that identify a row from the amounts in the query. A field missing here would
 * be left out of the groups' keys, and rows that differ in it would be summed together.
 */
const KEYS = [
  'member_id',
  'member_group_id',
  'offering',
  'product_group',
  'managed_by',
  'asset_class',
  'sub_asset_class',
  'instrument_id',
];

/**
 * Amounts are text, so without `Number` the plus would join them instead of adding.
 */
const sum = (rows: Holding[]) => rows.reduce((total, {current_value}) => total + Number(current_value), 0);

/** Sums the holdings as the service does: the groupings that the app asks for, in the order of its question. */
const answer = (rows: Holding[]): Investments => {
  // Cuts the query off where insurance begins, so that only what precedes it is read as wealth
  // groupings.
  const [asked = ''] = getAggregatorQuery('lead').split('insurance {');
  // Matches a name and the plain words in its braces, up to the closing brace or a nested
  // `liquidity`. A level that holds other selections doesn't match itself, as its words run into
  // another opening brace.
  const groupings = [...asked.matchAll(/(\w+) {([\w ]+)(?=}| liquidity)/g)].map(
    ([, name = '', fields = '']) => {
      const keys = KEYS.filter(key => fields.split(' ').includes(key));
      const groups = new Map<string, Holding[]>();
      for (const row of rows) {
        // Rows with the same values in all the keys get the same text. Without any keys the text
        // is `[]` for every row, which makes one group of all the holdings.
        const key = JSON.stringify(keys.map(field => row[field]));
        const group = groups.get(key);
        if (group) group.push(row);
        else groups.set(key, [row]);
      }
      // The identifying fields can come from the first row, since all rows of a group share them.
      // The total becomes text with four decimals, so a group without worth reads '0.0000'.
      const summed = [...groups.values()].map(group => ({
        ...Object.fromEntries(keys.map(key => [key, group[0]?.[key]])),
        current_value: sum(group).toFixed(4),
      }));
      // The family's own figures are a single record, while the other groupings are lists.
      return [name, name === 'user' ? summed[0] : summed];
    },
  );
  return Object.fromEntries(groupings);
};

/**
 * Dispatches `financial` as an entire answer; a part that isn't passed, such as `insurance`, is
 * absent from it.
 */
const show = (financial: InvestmentSummary['financial']) =>
  store.dispatch(
    usableDataServiceActions.setInvestmentSummaryResponse({version: 1, lead_id: 'lead', financial}),
  );

/**
 * Reduces either shape to numbers. If a constraint of exact values got a list by mistake, the
 * comparison with a single number would fail.
 */
const figureOf = (constraint: WealthConstraint) => {
  const wealth = aggregateWealth(constraint);
  return Array.isArray(wealth) ? wealth.map(row => Number(row.current_value)) : wealth.current_value;
};

test('before the first answer nothing is known to be held, whatever is asked for', () => {
  // `toBe` asks for the shared constant itself, not for an equal copy.
  expect(aggregateWealth()).toBe(EMPTY_WEALTH_AGGREGATE);
  expect(aggregateWealth({product_group: true})).toBe(EMPTY_WEALTH_AGGREGATE);
  expect(wealthRows({product_group: true})).toEqual([]);
  expect(aggregateInsurance({product_group: true})).toBe(EMPTY_INSURANCE_AGGREGATE);
  expect(aggregateLiability({product: 'HOME_LOAN'})).toBe(EMPTY_LIABILITY_AGGREGATE);
});

describe('of a family with 10,000 holdings', () => {
  const investments = answer(holdings);
  // Dispatched anew for each test, because the one that counts reads leaves other members in the
  // store.
  beforeEach(() => show({investments}));

  it.each<WealthConstraint>([
    {},
    {member_id: 'asha'},
    {offering: 'child_1'},
    {managed_by: 'NON_KOVANTRA'},
    {product_group: 'STOCKS'},
    {asset_class: 'GOLD'},
    {member_id: 'ravi', offering: 'ala_carte'},
    {member_id: 'ravi', product_group: 'MUTUAL_FUNDS'},
    {member_id: 'ravi', asset_class: 'DEBT'},
    {offering: 'child_1', asset_class: 'DEBT'},
    {offering: 'child_1', product_group: 'MUTUAL_FUNDS'},
    {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA'},
    {product_group: 'MUTUAL_FUNDS', asset_class: 'EQUITY'},
    {product_group: 'MUTUAL_FUNDS', asset_class: 'EQUITY', sub_asset_class: 'LIQUID'},
    {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', asset_class: 'EQUITY'},
    {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', offering: 'ala_carte'},
    {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', member_id: 'meera'},
    {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', member_group_id: 'nairs'},
    {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', member_id: 'meera', asset_class: 'EQUITY'},
    {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', member_group_id: 'nairs', asset_class: 'DEBT'},
    {product_group: 'MUTUAL_FUNDS', offering: 'ala_carte', member_id: 'meera'},
    {product_group: 'MUTUAL_FUNDS', offering: 'ala_carte', member_id: 'meera', managed_by: 'KOVANTRA'},
  ])('the figure for %j is the sum of the holdings that fit', constraint => {
    // The plain definition of the expected result: a holding fits if it equals the constraint in
    // every field given.
    const fitting = holdings.filter(row =>
      Object.entries(constraint).every(([key, value]) => row[key] === value),
    );
    // Without this, a constraint that fits nothing would pass by comparing 0 with 0.
    expect(fitting.length).toBeGreaterThan(0);
    // Adding thousands of fractions in different orders can differ in the last digits, so a
    // difference below 0.0005 is let through.
    expect(figureOf(constraint)).toBeCloseTo(sum(fitting), 3);
  });

  // No grouping has offering or member group beside the other three fields asked for, so the extra
  // field is ignored and the figure isn't narrowed by it.
  it('a question with more fields than any grouping has is answered by a coarser one', () => {
    const byAssetClass = {product_group: 'STOCKS', managed_by: 'KOVANTRA', asset_class: 'DEBT'};
    expect(figureOf({...byAssetClass, offering: 'ala_carte'})).toBe(figureOf(byAssetClass));
    const ofMember = {product_group: 'STOCKS', managed_by: 'KOVANTRA', member_id: 'asha'};
    expect(figureOf({...ofMember, member_group_id: 'nairs'})).toBe(figureOf(ofMember));
  });

  // The number is how many rows must come back. Five members include the empty one, whose group is
  // empty too, hence two groups. One member's offerings by product groups make 3 × 4 = 12, and
  // asset classes by sub-classes 3 × 2 = 6.
  it.each<[WealthConstraint, keyof WealthRow, number]>([
    [{asset_class: true}, 'asset_class', 3],
    [{product_group: true}, 'product_group', 4],
    [{member_id: true}, 'member_id', 5],
    [{offering: 'child_1', member_id: true}, 'member_id', 5],
    [{member_id: 'asha', asset_class: true}, 'asset_class', 3],
    [{member_id: 'asha', offering: true, product_group: true}, 'offering', 12],
    [{product_group: true, managed_by: 'KOVANTRA'}, 'product_group', 4],
    [{product_group: true, offering: 'ala_carte'}, 'product_group', 4],
    [{product_group: 'MUTUAL_FUNDS', asset_class: true, sub_asset_class: true}, 'asset_class', 6],
    [
      {product_group: 'STOCKS', managed_by: 'KOVANTRA', member_id: 'asha', asset_class: true},
      'asset_class',
      3,
    ],
    [{product_group: 'STOCKS', managed_by: 'KOVANTRA', member_group_id: true}, 'member_group_id', 2],
  ])('%j lists a row for each value, which together are the whole', (constraint, key, length) => {
    const rows = wealthRows(constraint);
    expect(rows).toHaveLength(length);
    // Fields asked for with `true` don't narrow anything, so only the exact values choose the
    // holdings to compare with.
    const values = Object.entries(constraint).filter(([, value]) => value !== true);
    expect(rows.reduce((total, {current_value}) => total + Number(current_value), 0)).toBeCloseTo(
      sum(holdings.filter(row => values.every(([field, value]) => row[field] === value))),
      3,
    );
    // An empty string passes as well: holdings without a member have a row of their own.
    expect(rows.every(row => typeof row[key] === 'string')).toBe(true);
  });

  // A key with `undefined` still counts as a constraint, so it must not fall back to the family.
  // `true` for a grouping that has no lists, an unknown member and a different case each match no
  // row.
  it.each<WealthConstraint>([
    {offering: undefined},
    {managed_by: true},
    {member_id: 'nobody'},
    {managed_by: 'kovantra'},
  ])('%j gives no figure, and not the family’s wealth', constraint => {
    expect(aggregateWealth(constraint)).toBe(EMPTY_WEALTH_AGGREGATE);
  });

  // Measured without a clock: what costs time is going through the rows, so their reads are counted.
  it('a figure that was asked for before reads no row again until the next answer', () => {
    let reads = 0;
    // The proxy counts each property read on the array, including the index and method lookups
    // made while searching it.
    const counted = (rows: WealthRow[]) =>
      new Proxy(rows, {
        get(target, key) {
          reads++;
          return Reflect.get(target, key);
        },
      });
    // Only `members` is wrapped, as that is the grouping a question by member alone is answered
    // from.
    const {members, ...others} = investments;
    const ask = () => aggregateWealth({member_id: 'gopal'});
    show({investments: {...others, members: counted(members as WealthRow[])}});
    const first = ask();
    // Proves that the count works; otherwise the zero below would mean nothing.
    expect(reads).toBeGreaterThan(0);
    reads = 0;
    // `ask` builds a new constraint object each time, so the remembered figure has to be found by
    // the constraint's content.
    expect(ask()).toBe(first);
    expect(reads).toBe(0);

    // A new answer must not get the figure remembered for the old one.
    show({investments: {...others, members: [{member_id: 'gopal', current_value: '5.0000'}]}});
    expect(ask().current_value).toBe(5);
  });
});

test('figures are numbers, with null for what the service leaves out', () => {
  const worthless = {product_group: 'STOCKS', current_value: '0.0000', cost_value: '10.0000'};
  const funds = {product_group: 'MUTUAL_FUNDS', current_value: '90.0000'};
  show({
    investments: {
      user: {current_value: '100.5000', liquidity: {liquid_value: '60', non_liquid_value: '40.5'}},
      product_groups: [
        worthless,
        funds,
        {...funds, current_value: '120.0000', xirr: '', realised_gain_loss: '0.0000'},
      ],
      members: null,
    },
  });
  // A missing cost becomes 0 but a missing `xirr` becomes null. Liquidity is passed on as text,
  // with zeros for the missing `liquidity_v2`.
  expect(aggregateWealth()).toMatchObject({
    current_value: 100.5,
    cost_value: 0,
    xirr: null,
    liquidity: {liquid_value: '60', non_liquid_value: '40.5'},
    liquidity_v2: {liquid: '0', semi_liquid: '0', locked_in: '0'},
  });
  // Two rows fit and the last one counts: 120, not 90. The empty `xirr` gives null, while '0.0000'
  // is a real zero.
  expect(aggregateWealth({product_group: 'MUTUAL_FUNDS'})).toMatchObject({
    current_value: 120,
    xirr: null,
    realised_gain_loss: 0,
    liquidity: {liquid_value: '0'},
  });
  // The only row for stocks is worth 0, which counts as not held.
  expect(aggregateWealth({product_group: 'STOCKS'})).toBe(EMPTY_WEALTH_AGGREGATE);
  // A list of all values is handed over unfiltered, so the worthless row and both rows of funds
  // are in it.
  expect(wealthRows({product_group: true})).toHaveLength(3);
  // A grouping that is null acts as one without rows: an exact question gets the empty figure, a
  // list question an empty list.
  expect(aggregateWealth({member_id: 'asha'})).toBe(EMPTY_WEALTH_AGGREGATE);
  expect(aggregateWealth({member_id: true})).toEqual([]);
});

test('covers and loans are asked for by member, group and product', () => {
  const life = {product_group: 'LIFE_INSURANCE', cover_amount: '100.0000', units: 1};
  const health = {product_group: 'HEALTH_INSURANCE', cover_amount: '50.0000', units: 2};
  const term = {product: 'TERM_PLAN', source: 'insurance.data_aggregator', cover_amount: '100.0000'};
  show({
    insurance: {
      // Out of order, and with a grouping that the app doesn't know
      others: [],
      product_source: [term],
      product_group_source: [life, health],
      member_product_group_source: [
        {...life, member_id: 'asha'},
        {...health, member_id: 'ravi'},
      ],
      member_product_source: [{...term, member_id: 'asha'}],
    },
    liabilities: {product_group_source: [{product_group: 'HOME_LOAN', outstanding_amount: '7.0000'}]},
  });
  // Covers have no figure for the whole family, so a question without fields gets the empty one.
  expect(aggregateInsurance()).toBe(EMPTY_INSURANCE_AGGREGATE);
  expect(aggregateInsurance({product_group: true})).toEqual([life, health]);
  // With a member given, the grouping by member and product group must be tried before the one by
  // product group alone, which would list both covers.
  expect(aggregateInsurance({product_group: true, member_id: 'ravi'})).toEqual([
    {...health, member_id: 'ravi'},
  ]);
  // `toEqual` passes over undefined properties, so the premium and the insured members, which the
  // row lacks, needn't be named.
  expect(aggregateInsurance({product_group: 'LIFE_INSURANCE', member_id: 'asha'})).toEqual({
    cover_amount: '100.0000',
    units: 1,
  });
  expect(aggregateInsurance({product_group: 'LIFE_INSURANCE', member_id: 'ravi'})).toBe(
    EMPTY_INSURANCE_AGGREGATE,
  );
  expect(aggregateInsurance({product: 'TERM_PLAN', member_id: 'asha'}).cover_amount).toBe('100.0000');
  // The row has a source, so a question that names none doesn't fit it; the next one does. By
  // member, above, the source isn't compared.
  expect(aggregateInsurance({product: 'TERM_PLAN'})).toBe(EMPTY_INSURANCE_AGGREGATE);
  expect(aggregateInsurance({product: 'TERM_PLAN', source: term.source}).cover_amount).toBe('100.0000');
  expect(aggregateLiability({product_group: 'HOME_LOAN'}).outstanding_amount).toBe('7.0000');
  expect(aggregateLiability({product_group: 'CAR_LOAN'})).toBe(EMPTY_LIABILITY_AGGREGATE);
});

test('holdings of a member come greatest first, without those that are worth nothing', () => {
  const rows = [
    {instrument_id: 'a', member_id: 'asha', current_value: '10.0000'},
    {instrument_id: 'b', member_id: 'asha', current_value: null},
    {instrument_id: 'c', member_id: 'asha', current_value: '30.0000'},
    {instrument_id: 'd', member_id: 'ravi', current_value: '20.0000'},
    {instrument_id: 'e', member_id: 'asha', current_value: '10.0000'},
  ];
  const ids = (list: {instrument_id: string}[]) => list.map(({instrument_id}) => instrument_id).join('');
  // The empty offering asks for nothing. Of asha's rows, b has no value and drops out, c leads
  // with 30, and a and e, both 10, keep their order.
  expect(ids(filterInvestmentHoldingData({member_id: 'asha', offering: ''}, rows))).toBe('cae');
  expect(ids(filterInvestmentHoldingData({}, rows))).toBe('cdae');
  // `true` isn't a way to list here: it is compared with the rows' text and fits none.
  expect(filterInvestmentHoldingData({member_id: true}, rows)).toEqual([]);
  expect(filterInvestmentHoldingData({}, null)).toEqual([]);
});
