import {TypographyColors} from '#/components/primary/vantile/typography';
import {EMPTY_WEALTH_AGGREGATE, type WealthAggregate} from '#/features/portfolio/wealth/aggregateWealth';
import {chartLabel, chartRequest} from './chartRequest';
import {addRouteOf, settleTab} from './productRules';
import {splitSections} from './splitSections';

const {gain, loss, weak} = TypographyColors;
const plain = (text?: string) => text?.replaceAll('\u2009', ' ');

afterEach(() => jest.useRealTimers());

test('a chart ends yesterday, is daily for three months, and uses the PAN rather than the member', () => {
  jest.useFakeTimers({now: new Date(2026, 5, 15)});
  const subject = {product_group: 'MUTUAL_FUNDS', managed_by: 'KOVANTRA', offering: null, member_id: 'asha'};
  const own = {...subject, member_group_id: null};
  expect(chartRequest(own, 'MAX', 'lead')).toMatchObject({
    from_date: '1990-01-31',
    to_date: '2026-06-14',
    granularity: 'monthly',
    investor_id: 'asha',
  });
  expect(chartRequest(own, '1Y', 'lead')).toMatchObject({from_date: '2025-06-30', granularity: 'monthly'});
  const shared = chartRequest({...subject, member_group_id: 'pan'}, '3M', 'lead');
  expect(shared).toMatchObject({from_date: '2026-03-31', granularity: 'daily', member_group_id: 'pan'});
  expect(shared).not.toHaveProperty('investor_id');
});

test('the cursor shows a day’s amounts in whole rupees', () => {
  const datum = {trade_date: '2020-03-31', current_value: '5026.9098', net_investment: '5000.0000'};
  expect(plain(chartLabel({datum}))?.split('\n')).toEqual([
    '31 MAR, 2020',
    '₹ 5.03 K - Current Value',
    '₹ 5.00 K - Net Invested',
    '₹ 26  - Total Returns',
  ]);
});

test.each<[Partial<WealthAggregate>, string, string | undefined, string | undefined]>([
  [
    {total_gain_loss: -1500, total_absolute_returns: -3.5},
    'total-absolute-interest',
    '₹ -1.50 K (-3.5%)',
    loss,
  ],
  [{total_gain_loss: 1500, total_absolute_returns: null}, 'total-absolute-interest', '-', gain],
  [
    {realised_gain_loss: -120_000, realised_absolute_returns: 2},
    'withdrawn-absolute-interest',
    '₹ -1,20,000 (2%)',
    gain,
  ],
  [
    {realised_gain_loss: -5, realised_absolute_returns: -2},
    'withdrawn-absolute-interest',
    '₹ -5 (-2%)',
    loss,
  ],
  [{realised_gain_loss: -5, realised_absolute_returns: null}, 'withdrawn-absolute-interest', '-', weak],
  [{realised_total_value: null}, 'total-withdrawn', '-', undefined],
  [{total_cost_value: 100_000, realised_total_value: 150_000}, 'net-invested', '₹ -50.00 K', undefined],
  [{xirr: null}, 'xirr-asset-0', '-4%', weak],
  [{xirr: 9}, 'xirr-asset-0', '-4%', loss],
])('the split of %j shows %s as %s', (figures, key, value, color) => {
  const sections = splitSections({...EMPTY_WEALTH_AGGREGATE, ...figures}, [{title: 'Debt', xirr: '-4.0000'}]);
  const line = sections.flatMap(section => [section, ...section.rows]).find(one => one.key === key);
  expect([plain(line?.value), line?.color]).toEqual([value, color]);
});

test('somebody who has withdrawn more than they invested is congratulated first, and XIRR without classes can’t be opened', () => {
  const [, net, , xirr] = splitSections(
    {...EMPTY_WEALTH_AGGREGATE, total_cost_value: 1, realised_total_value: 2},
    [],
  );
  expect(net?.rows.map(({key}) => key)).toEqual(['net-invested-info', 'money-put-in', 'total-withdrawn']);
  expect(xirr?.isExpandable).toBe(false);
});

test.each([
  ['external', 0, 0, false, 'kovantra'],
  ['kovantra', 0, 5, false, 'external'],
  ['external', 5, 5, false, 'external'],
  ['external', 5, 0, false, 'kovantra'],
  ['external', 5, 0, true, 'external'],
] as const)(
  'tab %s with %d and %d (on home: %s) becomes %s',
  (tab, kovantraInvestment, externalInvestment, isHome, result) => {
    expect(settleTab(tab, {kovantraInvestment, externalInvestment}, isHome)).toBe(result);
  },
);

test('an asset can only be added to groups that have a form', () => {
  const groups = ['BANK_ACCOUNTS', 'CAR_LOAN', 'CREDIT_CARD', 'HEALTH_INSURANCE', 'constructor'];
  expect(groups.map(group => addRouteOf(group, false))).toEqual([
    'fixed_deposit_form',
    'liability',
    undefined,
    undefined,
    undefined,
  ]);
  expect(addRouteOf('BANK_ACCOUNTS', true)).toBe('select_bank_accounts');
});
