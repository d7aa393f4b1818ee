import {FILTERS_TEMPLATE, type FilterKey, freshFilters} from '#/features/funds/filters';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {getState, type RootState} from '#/state/store';
import {localService} from '#/testing/localService';
import {filterFunds, fundIdOf} from './filtering';
import {getFilterSortHoldings} from './ordering';
import {
  getFundRows,
  getOtherRows,
  getOtherTotal,
  type HoldingsView,
  splitConstraint,
} from './productHoldings';
import {findHolding, type Holding} from './rows';
import {getFundRatings} from './useFundRatings';

const FUNDS = {product_group: 'MUTUAL_FUNDS'};

const sum = (rows: readonly Holding[] = [], field: keyof Holding = 'current_value') =>
  rows.reduce((total, row) => total + Number(row[field]), 0);

function choosing(selections: {[Key in FilterKey]?: string}) {
  const filters = freshFilters();
  for (const [key, option] of Object.entries(selections))
    filters[key as FilterKey].selectedFilters = [option];
  return filters;
}

describe('of the investor with every kind of asset', () => {
  const service = localService({share: true});
  beforeAll(() => service.enter('lead-9'));
  const suresh = () => getState().user.userDetailsResponse?.members?.[1];

  test.each<[string, () => HoldingsView]>([
    ['the family', () => FUNDS],
    ['a member', () => ({...FUNDS, member_id: 'member-suresh'})],
    ['a plan', () => ({...FUNDS, offering: 'debt'})],
    ['a member in a plan', () => ({...FUNDS, offering: 'ala_carte', member_id: 'member-nandini'})],
    [
      'a PAN, whichever member is named',
      () => ({...FUNDS, member_id: 'member-nandini', member_group_id: suresh()?.pan_hash}),
    ],
  ])('the funds of %s add up to its total, and each fund’s folios to the fund', (_, view) => {
    const total = aggregateWealth({...splitConstraint(view()), managed_by: 'KOVANTRA'}).current_value;
    const funds = getFundRows(getState(), view(), 'KOVANTRA');
    expect(total).toBeGreaterThan(0);
    expect(sum(funds)).toBeCloseTo(total, 1);
    for (const fund of funds) expect(sum(fund.instrument_data)).toBeCloseTo(Number(fund.current_value), 1);
  });

  test.each<[HoldingsView, string | undefined, keyof Holding, number]>([
    [{product_group: 'BANK_ACCOUNTS'}, undefined, 'current_value', 5],
    [{product_group: 'BANK_ACCOUNTS', member_id: 'member-suresh'}, undefined, 'current_value', 1],
    [{product_group: 'LIFE_INSURANCE', offering: 'debt'}, 'insurance.data_aggregator', 'cover_amount', 4],
    [{product_group: 'AUTO_LOAN'}, 'liability_account.data_aggregator', 'outstanding_amount', 2],
    [
      {product_group: 'AUTO_LOAN', member_id: 'member-suresh'},
      'liability_account.data_aggregator',
      'outstanding_amount',
      1,
    ],
  ])('the rows of %j add up to their total, the greatest first', (view, source, field, count) => {
    const rows = getOtherRows(getState(), view, source);
    const amounts = rows.map(row => Number(row[field]));
    expect(rows).toHaveLength(count);
    expect(amounts).toEqual([...amounts].sort((one, other) => other - one));
    expect(sum(rows, field)).toBeCloseTo(getOtherTotal(view, source), 1);
  });

  test('each fund is found by its fund house and its category', () => {
    const funds = getFundRows(getState(), FUNDS, 'NON_KOVANTRA');
    const found = (key: FilterKey) =>
      FILTERS_TEMPLATE[key].filterOptions.flatMap(option =>
        filterFunds(funds, choosing({[key]: option.key})),
      );
    expect(funds.length).toBeGreaterThan(200);
    expect(found('amc_name')).toHaveLength(funds.length);
    // The sheet has no category for gold.
    expect(found('asset_class')).toHaveLength(
      funds.filter(fund => fund.asset_class !== 'PRECIOUS_METALS').length,
    );
    const both = filterFunds(
      funds,
      choosing({amc_name: 'Kotak Mahindra Mutual Fund', sub_asset_class: 'US equity'}),
    );
    expect(both.map(fund => fund.instrument_name)).toEqual(['Kotak US Equity Fund (G)']);
  });

  test('each fund has one risk level, and only some are recommended', async () => {
    const funds = getFundRows(getState(), FUNDS, 'NON_KOVANTRA');
    const ratings = await getFundRatings(funds.flatMap(fund => fundIdOf(fund) ?? []));
    const found = (key: FilterKey, option: string) => filterFunds(funds, choosing({[key]: option}), ratings);
    const levels = FILTERS_TEMPLATE.risk_level.filterOptions.map(({key}) => found('risk_level', key));
    expect(levels.flat()).toHaveLength(funds.length);
    expect(new Set(found('risk_level', 'Low').map(fund => fund.asset_class))).not.toContain('EQUITY');

    const ranks = (option: string) =>
      new Set(
        found('kv_view_value', option).map(
          fund => ratings.get(fundIdOf(fund) ?? '')?.fund_recommendation_rating,
        ),
      );
    expect(ranks('kovantra recommended')).toEqual(new Set([5]));
    expect(ranks('top ranked')).toEqual(new Set([4]));
    const all = freshFilters();
    all.kv_view_value.selectedFilters = ['kovantra recommended', 'top ranked'];
    expect(filterFunds(funds, all)).toHaveLength(funds.length);
  });
});

test.each([
  ['large cap', 'LARGE_CAP', true],
  ['large cap', 'LARGE_AND_MID_CAP', false],
  ['sectoral / thematic', 'SECTORAL_THEMATIC_INFRA', true],
  ['sectoral / thematic', 'INTERNATIONAL_SECTORAL_THEMATIC', false],
  ['international - sectoral / thematic', 'INTERNATIONAL_SECTORAL_THEMATIC', true],
  ['gilt', 'GILT_WITH_10Y_CONSTANT_DURATION', false],
  ['gilt with 10 year constant duration', 'GILT_WITH_10Y_CONSTANT_DURATION', true],
  ['liquid', null, false],
])('the option “%s” and a fund of %s: %s', (option, sub_asset_class, isFound) => {
  expect(filterFunds([{sub_asset_class}], choosing({sub_asset_class: option}))).toHaveLength(Number(isFound));
});

test.each([
  ['', 'desc', 'b B a c'],
  ['instrument_name', 'asc', 'a b B c'],
  ['instrument_name', 'desc', 'c b B a'],
  ['current_value', 'asc', 'c B a b'],
  ['xirr', 'desc', 'c B b a'],
])('sorted by “%s”, %s', (attribute, order, names) => {
  const funds = [
    {instrument_name: 'b', current_value: '1000', xirr: null},
    {instrument_name: 'B', current_value: '900', xirr: '9.5'},
    {instrument_name: 'a', current_value: '900', xirr: '-3'},
    {instrument_name: 'c', current_value: '80', xirr: '12'},
  ];
  const sorted = getFilterSortHoldings(Object.freeze(funds), {attribute, order});
  expect(sorted.map(fund => fund.instrument_name).join(' ')).toBe(names);
});

test('a folio that is in two plans is found in the right one', () => {
  const folio = {...FUNDS, member_id: 'a', instrument_id: '1', instrument_account_number: '7'};
  const investmentList = [
    {...folio, offering: 'debt', current_value: 10},
    {...folio, offering: 'goal', current_value: 20},
  ];
  const state = {uds: {investmentList}} as RootState;
  expect(findHolding(state, {...folio, offering: 'goal'})?.current_value).toBe(20);
  expect(findHolding(state, {...folio, offering: 'elss'})).toBeUndefined();
});
