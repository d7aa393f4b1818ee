import {getErrorMsg, rulerStepValue} from './amounts';
import {getExpectedWithdrawalDate} from './cart';
import {linesOf} from './ownFunds/holdings';
import {getOtpScreenDetails} from './password';
import {chartData, getBarChartLabels, potentialLossPostWithdrawal} from './projection';
import {getFundCardBottomInfo, recommendedWithdrawFundSplitJson} from './recommendation';
import type {CommunicationDetails, WithdrawCartEntry, WithdrawHolding, WithdrawSplitLine} from './records';
import {getCreditedWithdrawalDays} from './summary';
import {getSwitchStartDate, isFundEligibleForSWPOrSTP} from './switchRules';

afterEach(() => jest.useRealTimers());

test.each([
  ['2026-03-10', '15th', '15th April of 2026', '2026-04-15'],
  ['2026-03-10', '16th', '16th March of 2026', '2026-03-16'],
  ['2026-11-28', '1st', '1st January of 2027', '2027-01-01'],
  ['2026-02-10', '30th', '28th February of 2026', '2026-02-28'],
  ['2026-01-28', '30th', '28th February of 2026', '2026-02-28'],
  ['2026-02-24', '30th', '30th March of 2026', '2026-03-30'],
])(
  'late on %s in India a plan for the %s starts on %s, in any zone (TEST_ZONE)',
  (today, day, formatted, start) => {
    jest.useFakeTimers({now: new Date(`${today}T23:30+05:30`)});
    const isoString = new Date(`${start}T00:00+05:30`).toISOString();
    expect(getSwitchStartDate(day)).toEqual({formatted, isoString});
  },
);

const terms = {min_amount: 1000, minimum_installments: 6, days_of_month: [1, 21]};
const fund = {fund_id: 'f', is_stp_allowed: true, stp: {monthly: terms, weekly: terms, annual: terms}};

test.each([
  [{}, ''],
  [{isFundAlreadyAdded: true, instructionType: 'SWITCH'}, 'This fund already added to the cart'],
  [{switchFromFundId: 'f'}, 'This fund has been selected for the transfer from'],
  [{instructionType: 'SWITCH', selectedFund: undefined}, ''],
  [{instructionType: 'SWP'}, 'SWP is not allowed for this fund.'],
  [{frequency: 'one_time'}, 'STP is not allowed for the one_time transfer'],
  [{installments: 3, frequency: 'yearly'}, ' STP is not allowed for 3 years'],
  [{availableWithdrawAmount: 11_999}, 'Insufficient funds for 12 months'],
  [{availableWithdrawAmount: undefined}, ''],
  [{day: '2nd'}, 'The selected day 2nd is not allowed for STP.'],
  [{day: '2nd', frequency: 'weekly'}, ''],
  [{selectedFund: {...fund, stp: {monthly: {...terms, days_of_month: ['1', '21']}}}}, ''],
])('a transfer plan with %j: "%s"', (changes, disabledReason) => {
  const plan = {instructionType: 'STP', frequency: 'monthly', installments: 12, day: '21st'};
  const verdict = isFundEligibleForSWPOrSTP({
    ...plan,
    selectedFund: fund,
    availableWithdrawAmount: 12_000,
    ...changes,
  });
  expect(verdict).toEqual({isEligible: !disabledReason, disabledReason});
});

test('two schemes in one folio keep their own dates and figures', () => {
  const holdings = ['2026-03-16T00:00:00+05:30', '2026-03-15T20:00:00Z'].map((date, index) => ({
    folio_number: 'A',
    scheme_code: `${index}`,
    expected_withdrawal_date: date,
    net_current_value: 1000 + index,
  })) as WithdrawHolding[];
  const later = '2026-03-15T20:00:00Z';
  expect(getExpectedWithdrawalDate(holdings, 'A', '1')).toBe(later);
  expect(getCreditedWithdrawalDays(holdings).maxWithdrawDate).toBe(later);

  const lines = ['1', 'unknown'].map(code => ({
    folio_number: 'A',
    withdrawal_amount: 700.9,
    fund_scheme: {code, asset_class: {name: 'Equity'}, sub_asset_class: {name: 'Large'}},
  })) as WithdrawSplitLine[];
  expect(recommendedWithdrawFundSplitJson(lines, holdings)).toMatchObject({
    'Equity/Large': [
      {amount: 700, netCurrentValue: 1001},
      {amount: 700, netCurrentValue: undefined},
    ],
  });
});

test('a cart sells units where it names units and rupees where it names an amount, and nothing that is locked', () => {
  const entry = {amount: 5000, units: 12.5, netLongtermUnitsHeld: 30};
  const cart = [
    {...entry, withdraw_by: 'Units'},
    {...entry, withdraw_by: 'Long Term'},
    {...entry, withdraw_by: 'Amount'},
    {...entry, withdraw_by: 'ALL', assetClassCode: 'ELSS'},
    {...entry, withdraw_by: '', amount: 0},
  ] as WithdrawCartEntry[];
  expect(linesOf(cart).map(({withdraw_by, value}) => `${withdraw_by} ${value}`)).toEqual([
    'Units 12.5',
    'Long Term 30',
    'Amount 5000',
    'Long Term 5000',
  ]);
});

test.each([
  [120, 0, ''],
  [50, 0, 'STCG applies'],
  [50, 10, 'STCG & Exit load applies'],
  [0, 10, 'Exit load applies'],
])('gains of %d and a load of %d on a card of 100: "%s"', (gains, load, note) => {
  expect(getFundCardBottomInfo(gains, load, 100)).toBe(note);
});

test.each([
  [0, '0.0', 'Enter an amount'],
  [50, '100.0', 'Amount must be greater than ₹ 100.0'],
  [150, '100.0', 'Amount must be multiple of 100'],
  [1250, '100.0', 'Available ₹ 1,000'],
])('%d with a minimum of %s: %s', (amount, minimum, message) => {
  expect(getErrorMsg(amount, minimum, 1000)).toBe(message);
});

test.each([
  [true, false, false, 'email'],
  [false, true, false, 'phone_number'],
  [true, true, false, null],
  [false, false, false, null],
  [true, false, true, null],
])(
  'outdated number %s, address %s, abroad %s: %s is recommended',
  (phone_number_discrepant, email_discrepant, isNri, channel) => {
    const details = {phone_number_discrepant, email_discrepant} as CommunicationDetails;
    expect(getOtpScreenDetails(details, isNri).recommendedChannel).toBe(channel);
  },
);

test('what is withdrawn would have grown', () => {
  jest.useFakeTimers({now: new Date('2026-06-01')});
  expect(potentialLossPostWithdrawal('1000', 7)).toBeCloseTo(2280.7, 1);
  expect(getBarChartLabels(1000, 7)).toEqual(['₹ 1.00\u2009K', '₹ 2.28\u2009K']);
  const points = chartData(1000, 0, 7);
  expect([points[0]?.totalPortfolioAmount, points.at(-1)?.year]).toEqual([1000, '2033']);
});

test('the ruler’s step grows at the bounds', () => {
  expect([0, 4999, 5000, 25_000, 99_99_999, 1_00_00_000].map(rulerStepValue)).toEqual([
    200, 200, 500, 1000, 2_00_000, 5_00_000,
  ]);
});
