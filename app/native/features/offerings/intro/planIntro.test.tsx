import {getBannerSection, getBarInfo, getGoalContent} from './planIntro';

const basket = (asset_class_code: string, sub_asset_class_code: string, allocation: number) => ({
  asset_class_code,
  sub_asset_class_code,
  allocation,
});
const growth = {
  code: 'growth',
  baskets_allocation: [
    basket('equity', 'large_cap', 50),
    basket('debt', 'liquid', 30),
    basket('equity', 'mid_cap', 20),
  ],
};

test.each([
  ['one of several strategies shows its asset classes', [{code: 'safe'}, growth], ['Equity 70', 'Debt 30']],
  ['an only strategy shows its baskets', [growth], ['large_cap 50', 'liquid 30', 'mid_cap 20']],
  ['a selection that the list lacks shows nothing', [{code: 'safe'}, {code: 'debt'}], []],
])('%s', (_case, strategies, rows) => {
  expect(
    getBarInfo(strategies, {key: 'growth'}).map(({name, percentage}) => `${name} ${percentage}`),
  ).toEqual(rows);
});

test('a plan that the app has no texts for gets no banner, and still the parts that all plans share', () => {
  expect(getBannerSection({templateCode: 'equity'})).toBeUndefined();
  expect(getGoalContent('equity')).toMatchObject({goalSteps: expect.any(Array), planHighlights: undefined});
  expect(getGoalContent('')).toBeUndefined();
});
