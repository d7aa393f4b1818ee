import {getOfferingList} from '#/features/portfolio/wealth/plans';
import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {localService, until} from '#/testing/localService';
import type {WithdrawIntent} from '../constants';
import type {SwitchCartPair, WithdrawFormResponse} from '../records';
import {callTransactionWithdrawConsolidated, type WithdrawState, withdrawActions} from '../slice';
import {checkEligibility, objectionToAmount} from '../switches/pairs';
import {getInvestorChoices, getPlanChoices, isOwnChoiceForced} from './choices';
import {openWizard} from './opening';
import {orderOf, refusalOf} from './order';
import {getSummary} from './summaryRows';

const service = localService();

async function enter(lead: string) {
  await service.enter(lead);
  await until(() => getState().featureFlags.flags.withdrawal);
  await dispatch(callTransactionWithdrawConsolidated());
}

test('somebody who is barred from investing may withdraw but not switch, and so may a subscriber', async () => {
  await enter('lead-barred');
  const state = getState();
  const open = (intent: WithdrawIntent, isAdvisory = false) =>
    getInvestorChoices({...state, user: {...state.user, isAdvisory}}, intent).flatMap(({disabled, member}) =>
      disabled ? [] : member.id,
    );
  expect(open('WITHDRAW', true)).toEqual(['member-nikhil', 'member-amal']);
  expect(open('SWP')).toEqual(['member-nikhil']);
  expect(open('SWITCH', true)).toEqual([]);
  expect(getInvestorChoices(state, 'STP').at(-1)?.reason).toMatch(/KYC is renewed/);
});

test('a plan can be chosen where this member holds something and its kind allows the intent', async () => {
  await enter('lead-1');
  dispatch(withdrawActions.setChosenAccount({id: 'account-member-anita', member_id: 'member-anita'}));
  const state = getState();
  const plans = getOfferingList({state, withStructuredPlan: true, withResidualAmount: true});
  const open = (intent: WithdrawIntent) =>
    getPlanChoices(state, plans, intent).flatMap(({disabled, key}) => (disabled ? [] : key));
  expect(open('WITHDRAW').sort()).toEqual(['ala_carte', 'debt']);
  expect(open('SWITCH')).toEqual(['ala_carte']);
  expect(getPlanChoices(state, plans, 'SWITCH').find(({key}) => key === 'debt')?.reason).toBe(
    'Switch is not allowed',
  );
});

test('a wizard that closes late leaves the next one alone', async () => {
  await service.enter('lead-1');
  const closeFirst = openWizard('WITHDRAW', () => () => {});
  const closeSecond = openWizard('STP', () => () => {});
  closeFirst();
  await until(() => !getState().withdrawMf.isLoading);
  expect(getState().withdrawMf.intent).toBe('STP');
  closeSecond();
  expect(getState().withdrawMf.intent).not.toBe('STP');
});

test.each([
  [4000, false, true],
  [6000, false, false],
  [0, false, false],
  [90_000, true, true],
])(
  'of ₹%d in funds with a minimum of ₹5,000, with a running withdrawal %s: own choice %s',
  (held, runs, forced) => {
    const form = {
      withdrawal_scheduled_or_in_progress: runs,
      investments: [{fund_scheme: {min_withdrawal_amount: '5000.0'}}],
    };
    expect(isOwnChoiceForced(form as WithdrawFormResponse, held)).toBe(forced);
  },
);

test.each([
  [400, 500, 1, 'Amount must be greater than ₹ 500'],
  [1500, 500, 1, 'Available ₹ 1000.00'],
  [700, 500, 1, 'Amount must be multiple of ₹500.'],
  [1000, 500, 1, ''],
  [400, 100, 3, 'Available ₹ 1000.00'],
  [300, 100, 3, ''],
  [0, undefined, 1, 'Amount must be greater than ₹ 100'],
])('₹%d of ₹1,000 into a fund with a minimum of %s, %d times', (amount, minimum, transfers, objection) => {
  const pair = {withdrawal: {amount: 1000}, investment: {min_initial_investment_amount: minimum}};
  expect(objectionToAmount(amount, pair as SwitchCartPair, transfers)).toBe(objection);
});

test('a plan from a holding is judged by the folio that was named, not by the fund’s first', () => {
  const fund = {fund_id: 'f', is_swp_allowed: true, swp: {monthly: {min_amount: 1000, days_of_month: [1]}}};
  const folio = (folio_number: string, net_current_value: number) => ({
    fund_scheme: {fund_id: 'f'},
    folio_number,
    net_current_value,
  });
  const wizard = {
    intent: 'SWP',
    fundDetails: [{_source: fund}],
    withdrawFundsList: [folio('A', 5000), folio('B', 93_085)],
  } as unknown as WithdrawState;
  const duration = {frequency: 'MONTHLY', installments: 12, day: '1st'};
  const reasonFor = (folio_number?: string) =>
    checkEligibility(wizard, {fund_id: 'f', folio_number}, duration).disabledReason;
  expect([reasonFor('A'), reasonFor('B'), reasonFor()]).toEqual([
    'Insufficient funds for 12 months',
    '',
    'Insufficient funds for 12 months',
  ]);
});

const start = {formatted: '1st March of 2027', isoString: '2027-02-28T18:30:00.000Z'};

test.each<[WithdrawIntent, object]>([
  ['WITHDRAW', {start_date: null, recurring: '0'}],
  ['SWP', {start_date: start.isoString, duration: 8, recurring: '1', frequency: 'MONTHLY'}],
  ['SWITCH', {instruction: {start_date: null}}],
  ['STP', {instruction: {start_date: start.isoString, installments: 8, frequency: 'MONTHLY'}}],
])('an order to %s is the chosen member’s, and %j', (intent, terms) => {
  freshStore({
    user: {memberDetails: {id: 'member-rohan'}},
    withdrawMf: {
      intent,
      chosenAccount: {id: 'account-member-anita', member_id: 'member-anita'},
      switchDetails: {frequency: 'MONTHLY', installments: 8, day: '1st', start},
    },
  });
  expect(orderOf(getState(), '')).toMatchObject({investor_id: 'member-anita', ...terms});
});

const refused = (status: number, description: string) => ({status, data: {errors: [{description}]}});

test.each([
  [refused(422, 'Incorrect OTP'), 2, true, /^Invalid OTP/],
  [refused(422, 'Incorrect OTP'), 3, true, /^Number of requests exceeded/],
  [refused(422, 'The folio is frozen'), 3, false, /^The folio is frozen$/],
  [refused(400, 'Malformed'), 0, false, /^Please try again/],
])('%j after %d wrong passwords', (failure, wrongPasswords, isWrongPassword, message) => {
  expect(refusalOf(failure, wrongPasswords)).toEqual({
    isWrongPassword,
    message: expect.stringMatching(message),
  });
});

test.each([refused(500, 'NullPointer'), refused(409, 'Placed already'), new Error('Network Error')])(
  '%j is no refusal: the order may stand, and nobody is told to try again',
  failure => expect(refusalOf(failure, 0)).toBeUndefined(),
);

test('the summary takes the exit load off the amount, and names the last pay day in India', () => {
  const split = (fund_scheme_code: string, exit_load_amount: number) => ({
    folio_number: '1',
    fund_scheme_code,
    exit_load_amount,
  });
  const wizard = {
    ...freshStore().getState().withdrawMf,
    intent: 'WITHDRAW',
    withdrawAmount: 100_000,
    transactionWithdrawJsonResponse: {masked_account_number: 'XX4321', investments: []},
    finalisedWithdrawFundSplit: ['2023-03-16T18:30:00Z', '2023-03-14T18:30:00Z'].map(
      expected_withdrawal_date => ({
        expected_withdrawal_date,
      }),
    ),
    taxOnWithdrawJsonResponse: {
      folio_splits: [split('A', 120.5), split('B', 30)],
      tax_on_gains: {long_term_gains: '-600', short_term_gains: '68.06', short_term_gains_tax: 19.37},
    },
  } as unknown as WithdrawState;
  const {TAX_GAINS_GROUP, SUMMARY, charges} = getSummary(wizard);
  const shown = [...TAX_GAINS_GROUP, ...SUMMARY].filter(({hide}) => !hide);
  expect(shown.map(({headingColumn}) => `${headingColumn.name} ${headingColumn.value}`)).toEqual([
    'Exit Load ₹ 150.5',
    'Gains ₹ -531.94',
    'Tax ₹ 19.37',
    'You will Get ₹ 99,849.5',
    'Bank XX4321',
    'Credited by 17 March, 2023',
  ]);
  expect(charges).toEqual({exit_load_applicable: true, stcg_applicable: true, ltcg_applicable: false});
});
