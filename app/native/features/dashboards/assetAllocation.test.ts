import {getBreakdown, getShares, NO_ASSETS} from './assetAllocation';

const rows = [
  {asset_class: 'DEBT', product_group: 'MUTUAL_FUNDS', current_value: '100'},
  {asset_class: 'HYBRID', product_group: 'MUTUAL_FUNDS', current_value: '0'},
  {asset_class: 'EQUITY', product_group: 'MUTUAL_FUNDS', current_value: '200'},
  {asset_class: 'EQUITY', product_group: 'US_STOCKS', current_value: '500'},
  {asset_class: 'EQUITY', product_group: 'PMS', current_value: '0'},
];

test('asset classes and their parts are sorted by size, without empty ones', () => {
  expect(getBreakdown(rows, 'product_group')).toMatchObject([
    {title: 'Equity', amount: 700, breakdown: [{label: 'Us Stocks'}, {label: 'Mutual Funds'}]},
    {title: 'Debt', amount: 100},
  ]);
  expect(getShares(rows.slice(0, 3), 300)).toMatchObject([
    {title: 'Equity', amount: 66.7},
    {title: 'Debt', amount: 33.3},
  ]);
});

test('without rows or a total there is a grey ring', () => {
  expect([getShares([], 300), getShares(rows, 0)]).toEqual([[NO_ASSETS], [NO_ASSETS]]);
});
