import type {TransactionRecord, UserOrder} from '../transactionRecords';
import type {HoldingRow} from '../wealth/udsRecords';
import {
  calculateLiquidityBucketsWithElss,
  determineSipHealth,
  findUnhealthyFunds,
  getbluePatchWidth,
  getCurrentMilestone,
  getGraphData,
  getMilestoneGap,
  getNextMilestoneInWords,
  getProgressText,
  isEligibleToInvest,
  scheduledInvestmentsHelper,
} from './insights';

test('each holding lies in the bucket of its product or fund, under the label that investors know', () => {
  const holding = (
    product_group: string,
    product: string,
    sub_asset_class = '',
    current_value = '100.0000',
  ) => ({product_group, product, sub_asset_class, current_value});
  const rows: HoldingRow[] = [
    holding('BANK_ACCOUNTS', 'BANK_FIXED_DEPOSIT'),
    holding('GOVERNMENT_SAVINGS', 'NPS_TIER_2'),
    holding('STOCKS', 'STOCKS'),
    holding('MUTUAL_FUNDS', 'DEBT_MUTUAL_FUND', 'LIQUID'),
    holding('MUTUAL_FUNDS', 'EQUITY_FUND', 'LARGE_CAP'),
    holding('MUTUAL_FUNDS', 'EQUITY_FUND', 'TAX_SAVING', '5000'),
    holding('MUTUAL_FUNDS', 'EQUITY_FUND', 'RETIREMENT_FUND'),
    holding('PMS', 'PMS_EQUITY'),
    holding('REAL_ESTATE', 'LAND', '', '-50'),
    holding('BULLION', 'GOLD'),
    holding('STOCKS', 'STOCKS', '', 'unknown'),
  ];
  const {bucketTotals} = calculateLiquidityBucketsWithElss(300, 1000, 2000, rows);
  expect(Object.entries(bucketTotals).map(([key, {breakdown}]) => [key, breakdown])).toEqual([
    ['ONE_DAY', {'Fixed Deposit': 100}],
    ['TWO_TO_THREE_DAYS', {NPS_TIER_2: 100, STOCKS: 100, 'Debt funds': 100}],
    ['FIVE_TO_SEVEN_DAYS', {'Equity funds': 100, 'ELSS funds': 400}],
    ['TEN_TO_FIFTEEN_DAYS', {PMS_EQUITY: 100}],
    ['LOCKED_IN', {MUTUAL_FUNDS: 100, REAL_ESTATE: 0, 'ELSS funds': 200}],
  ]);
  expect(bucketTotals.LOCKED_IN).toMatchObject({value: 300, percentage: 15});
  expect(calculateLiquidityBucketsWithElss(5, 2, 0).bucketTotals.LOCKED_IN).toEqual({
    value: 5,
    percentage: 0,
    breakdown: {'ELSS funds': 5},
  });
});

test.each([
  [0, 2000, 'Unhealthy', '₹\u20092.00\u2009K', [0, 100]],
  [3000, 1000, 'Unhealthy', '₹\u20091.00\u2009K', [67, 33]],
  [3000, 0, 'Healthy', '₹\u20093.00\u2009K', [100]],
  [0, 0, 'No SIP', '₹\u20090\u2009', [100]],
])('SIPs of %d with %d in bad funds are %s', (total, bad, state, text, parts) => {
  const health = {total_monthly_sip_amount: total, monthly_sip_amount_in_bad_funds: bad};
  const found = determineSipHealth(health);
  expect(found).toBe(state);
  expect(getProgressText(found, health)).toBe(text);
  expect(getGraphData(found, bad, total).graphData.map(({value}) => value)).toEqual(parts);
});

test('orders of unhealthy SIPs are sorted by what can be done about them', () => {
  const fund_scheme = {sip_order_allowed: true, min_sip_amount: '500', fund_level_recommendation: 2};
  const order = (id: number, scheme = {}, health = false): UserOrder => ({
    id,
    amount: '1000.0',
    fund_health: {health},
    fund_scheme: {...fund_scheme, ...scheme},
  });
  const sip = (user_orders: UserOrder[], rest = {}, health?: boolean): TransactionRecord => ({
    id: 'transaction',
    transaction_type: 'Investment',
    instruction: {instruction_type: 'Every Month', sip_health: {health}, user_orders},
    ...rest,
  });
  const found = findUnhealthyFunds([
    sip([order(1), order(2, {fund_level_recommendation: 4}), order(3, {}, true)]),
    sip([order(4, {fund_level_recommendation: 4, sip_order_allowed: false})]),
    sip([order(5)], {in_progress: true}),
    sip([order(6)], {}, true),
    {id: 'once', instruction: {instruction_type: 'One Time', user_orders: [order(7)]}},
    // Without a verdict: the first is looked into, a withdrawal is no SIP.
    sip([{...order(8), fund_health: undefined}]),
    sip([order(9)], {transaction_type: 'Withdrawal'}),
  ]);
  const ids = (orders: UserOrder[]) => orders.map(({id}) => id);
  expect(ids(found.not_recommended)).toEqual([1, 8]);
  expect(ids(found.top_ranked_and_not_recommended)).toEqual([2]);
  expect(ids(found.non_investable)).toEqual([4]);
  expect(found.unhealthy_instructions_count).toBe(3);

  const limits = {...fund_scheme, max_sip_amount: '5000', investment_in_multiples_of: 100};
  const accepted = [0, 400, 500, 550, 5000, 5100].filter(amount => isEligibleToInvest(limits, amount));
  expect(accepted).toEqual([500, 5000]);
});

test.each([
  [0, ['0', '1L'], 100_000, 'lakh'],
  [100_000, ['0', '1L'], 100_000, 'lakh'],
  [200_000, ['1L', '2L'], 300_000, 'lakhs'],
  [9_999_999, ['50L', '1Cr'], 1, 'crore'],
  [10_000_001, ['1Cr', '5Cr'], 39_999_999, 'crores'],
  [200_000_001, ['0', '1L'], 0, 'lakh'],
])('an investor with %d stands between %j', (amount, pair, gap, word) => {
  const {data} = getCurrentMilestone(amount, false);
  expect(data).toEqual(pair);
  expect(getMilestoneGap(amount)).toBe(gap);
  expect(getNextMilestoneInWords(data[1])).toBe(word);
});

test('half of the way to the next milestone is half of the road between the margins', () => {
  expect(getbluePatchWidth(150_000, false)).toBe(39 * 2 + 232 / 2);
  expect(getbluePatchWidth(150_000, true)).toBe(39 + 10);
  expect(getMilestoneGap(350_000, true)).toBe('1.5L');
});

test('what is scheduled is summed by its kind, and counted when there is more than one', () => {
  const scheduled = (instruction_type_code: string, total_amount: number | string, rest = {}) => ({
    id: instruction_type_code,
    transaction_type: 'Investment',
    display_status: 'Scheduled',
    instruction_type_code,
    total_amount,
    ...rest,
  });
  const transactions = [
    scheduled('direct_sip', 1000),
    scheduled('bse_sip', '500.0'),
    scheduled('one_time', 200),
    scheduled('one_time', 90, {display_status: 'In Progress'}),
    scheduled('one_time', 90, {transaction_type: 'Withdrawal'}),
  ];
  expect(scheduledInvestmentsHelper({transactions})).toEqual({
    investments: 'Scheduled Investments (3)',
    totalInvestmentValue: 1700,
    investedSipSum: 1500,
    investedOtiSum: 200,
  });
  expect(scheduledInvestmentsHelper(null).investments).toBe('Scheduled Investments');
});
