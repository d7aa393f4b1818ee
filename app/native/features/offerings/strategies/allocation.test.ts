import {groupByAssetClass} from '#/domain/allocation';
import {
  assetAllocationForFundsSplit,
  benchmarkDataFormatter,
  getCurrentVsTargetMapping,
  getCustomAllocation,
  getReturnRate,
} from './allocation';

const of = (asset_class_code: string, allocation: number) => ({asset_class_code, allocation});

test('baskets are summed by asset class, in the order in which the classes come', () => {
  const shares = groupByAssetClass([of('equity', 30), of('debt', 20), of('art', 10), of('equity', 40)]);
  expect(shares.map(({name, allocation}) => [name, allocation])).toEqual([
    ['Equity', 70],
    ['Debt', 20],
    [undefined, 10],
  ]);
});

test.each([
  [{baskets_allocation: [of('debt', 33.3), of('debt', 33.3), of('debt', 33.3)]}, {debt: 100}],
  [
    {
      baskets_allocation: [of('debt', 100)],
      asset_allocation: [of('equity', 33.5), {asset_class_code: 'debt', allocation: '20'}],
    },
    {equity: 34, debt: 20},
  ],
  [{asset_allocation: []}, {}],
])('whole percentages of %j', (strategy, expected) =>
  expect(getCustomAllocation(strategy)).toEqual(expected),
);

test('a request for a fund split names a strategy only together with its baskets', () => {
  const baskets = [of('debt', 100)];
  expect(assetAllocationForFundsSplit('custom', [])).toBeNull();
  expect(assetAllocationForFundsSplit('', baskets)).toStrictEqual({baskets_allocation: baskets});
});

test('a missing return is taken from the list, and one of 0 is kept', () => {
  const list = [{code: 'safe', return_rate: 0.08}];
  expect(getReturnRate({code: 'safe'}, list).return_rate).toBe(0.08);
  expect(getReturnRate({code: 'safe', return_rate: 0}, list).return_rate).toBe(0);
});

test('the benchmark’s windows rise, and its months begin in UTC', () => {
  const point = {month: 1, year: 2020, current_value: 1, benchmark_inflation: 1};
  const windows = benchmarkDataFormatter([10, 3, 5].map(duration => ({...point, duration})));
  expect(Object.keys(windows)).toEqual(['3', '5', '10']);
  expect(windows[3]?.[0]?.date).toBe(Date.parse('2020-01-01T00:00:00Z'));
});

test('current and target shares meet in one row, however the class is spelt', () => {
  const target = [
    {assetClassCode: 'debt', target: 30},
    {assetClassCode: 'equity', target: 70},
  ];
  expect(getCurrentVsTargetMapping([{assetClassCode: 'Equity', now: 100}], target)).toEqual([
    {assetClassCode: 'equity', now: 100, target: 70},
    {assetClassCode: 'debt', target: 30},
  ]);
});
