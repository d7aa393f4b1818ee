import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {scheduledTransactionDetails} from '#/mocks/transactions';
import {getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {groupTransactionsBasedOnStatus} from './groups';
import {modifyParams} from './modifyParams';
import {constructRetryData, getOrders, getRetryType} from './retryData';
import {findOtherPart} from './staggering';
import {getTransactionTimelineDetails} from './timeline';
import {getTransactionDetails, showSIPFailureCard} from './view';
import {getBottomSheetInfo, getOrderSummary, getSubHeading} from './wording';

beforeEach(() => void freshStore());

const FUNDS = [
  {fund_scheme_id: 1, folio_number: 'A', amount: '3000.0', fund_health: {health: true}},
  {fund_scheme_id: 1, folio_number: 'B', amount: '2000.0'},
];

const sip = (changes: Partial<TransactionRecord> = {}, instruction = {}): TransactionRecord => ({
  id: 't',
  total_amount: 5000,
  orders_amount: '0.0',
  display_status: 'Scheduled',
  transaction_type: 'Investment',
  instruction_type: 'Every Month',
  instruction_type_code: 'direct_sip',
  remaining_transactions_count: 3,
  can_modify: true,
  can_skip: true,
  instruction: {user_orders: FUNDS, sip_health: {health: true}, ...instruction},
  ...changes,
});

const UNHEALTHY = {sip_health: {health: false}};
const steps = (...statuses: string[]) =>
  statuses.map((status, place) => ({state: 'ABC'.charAt(place), status, date: '2024-01-01'}));

test('a fund’s line takes the amount and the fate of its own folio', () => {
  const view = getTransactionDetails(
    sip({
      orders_amount: '4999.76',
      funds_amount: [{fund_scheme_id: 1, folio_number: 'A', amount: 3300}],
      orders: [{id: 'o', fund_scheme_id: 1, folio_no_for_record: 'B', status: 'Funding Error'}],
    }),
  );
  expect(view.fundDetails.map(({amount, status}) => [amount, status])).toEqual([
    ['3300', undefined],
    ['2000.0', 'Funding Error'],
  ]);
  expect(view.totalAmount).toBe(4999.76);
  expect(getRetryType(view)).toBe('partial orders');
  expect(getTransactionDetails(sip()).totalAmount).toBe(5000);
});

test.each([
  ['Payment pending. Pay now', sip({can_invest_via_pg: true, remaining_transactions_count: 2})],
  ['SIP is running out. Extend now', sip({remaining_transactions_count: 2}, UNHEALTHY)],
  ['', sip({remaining_transactions_count: 2, transaction_type: 'Withdrawal'}, UNHEALTHY)],
  ['Unhealthy funds found', sip({}, UNHEALTHY)],
  ['', sip({offering: 'principal_protection'}, UNHEALTHY)],
  ['', sip()],
  [
    'B',
    sip({
      in_progress: true,
      can_invest_via_pg: true,
      transaction_steps: steps('Success', 'Success', 'Unknown'),
    }),
  ],
])('a pending card notes "%s"', (note, record) => {
  const cards = groupTransactionsBasedOnStatus({transactions: [record]}, []).flatMap(({data}) => data);
  expect(cards.map(({status}) => status)).toEqual([note]);
});

test('advice lists only the unhealthy SIPs that are still to come', () => {
  const transactions = [
    sip(),
    sip({id: 'wanted'}, UNHEALTHY),
    sip({in_progress: true}, UNHEALTHY),
    sip({transaction_type: 'Withdrawal'}, UNHEALTHY),
    sip({instruction_type: 'One Time'}, UNHEALTHY),
  ];
  expect(groupTransactionsBasedOnStatus({transactions}, [{id: 'done'}], true)).toMatchObject([
    {data: [{id: 'wanted'}]},
  ]);
});

test.each([
  [['Success', 'Success', 'Unknown'], 1],
  [['Success', 'Failed'], -1],
  [['Unknown', 'Unknown'], -1],
])('of the steps %j the current one is %i', (statuses, place) =>
  expect(getTransactionTimelineDetails(steps(...statuses)).findIndex(step => step.currentStep)).toBe(place),
);

test('a finished transaction is dated by its last order, or by itself', () => {
  const dateWith = (...dates: (string | null)[]) =>
    getTransactionTimelineDetails(
      [],
      'Successful',
      'own',
      dates.map(order_response_date => ({id: 'o', order_response_date})),
    )[0]?.date;
  expect(dateWith('2024-03-05', null, '2024-03-02')).toBe('2024-03-05T00:00:00.000Z');
  expect(dateWith(null)).toBe('own');
  expect(getTransactionTimelineDetails(null, 'In Progress')).toEqual([]);
});

test.each([
  [
    'Investment',
    'direct_sip',
    'Upcoming SIP in 2 mutual funds.',
    'Cancel Transaction?',
    'You are modifying your SIP',
  ],
  [
    'Investment',
    'transferred_in',
    'Upcoming Transferred In in 2 mutual funds.',
    'Cancel transaction?',
    "You'll be modifying the Transaction",
  ],
  [
    'Withdrawal',
    'recurring_withdrawal',
    'SWP from 2 mutual funds.',
    'Cancel SWP?',
    "You'll be modifying the SWP",
  ],
  [
    'Withdrawal',
    'one_time',
    'Withdrawal from 2 mutual funds.',
    'Cancel Withdrawal?',
    "You'll be modifying the Withdraw",
  ],
  [
    'Switch',
    'recurring_switch',
    'STP in 2 mutual funds.',
    'Cancel transaction?',
    "You'll be modifying the transaction",
  ],
])('%s, %s is worded as its kind', (transaction_type, instruction_type_code, ...words) => {
  const view = getTransactionDetails(sip({transaction_type, instruction_type_code}));
  const asks = (type: 'CANCEL' | 'MODIFY') => getBottomSheetInfo({...view, type, amount: 1}).heading;
  expect([getSubHeading(view), asks('CANCEL'), asks('MODIFY')]).toEqual(words);
});

test('cancelling or changing one part of a split investment names the other, unless it is in doubt', () => {
  const part = (id: string, type: string, fund: number, changes: Partial<TransactionRecord> = {}) =>
    sip(
      {id, instruction_type_code: 'one_time', on: '2026-01-10T18:30:00Z', total_amount: 6e5, ...changes},
      {stagger_info: {type}, user_orders: [{fund_scheme_id: fund}]},
    );
  const first = part('first', 'PARENT', 1);
  const rest = part('rest', 'CHILD', 1);
  const inOtherFund = [part('third', 'PARENT', 2), part('fourth', 'CHILD', 2)];
  const ofOther = part('other', 'CHILD', 1, {investor_id: 'ravi'});
  const otherOf = (list: TransactionRecord[]) => findOtherPart(first, list)?.id;
  expect(otherOf([first, rest, ofOther, ...inOtherFund])).toBe('rest');
  expect(otherOf([first, part('next', 'CHILD', 2)])).toBe('next');
  expect(otherOf([first, rest, part('again', 'CHILD', 1)])).toBeUndefined();
  expect(otherOf([first, part('again', 'PARENT', 1), rest])).toBeUndefined();

  const view = getTransactionDetails(first);
  for (const type of ['CANCEL', 'MODIFY'] as const)
    expect(getBottomSheetInfo({...view, type, amount: 1e5, otherPart: rest}).description).toMatch(
      /\nThis order has another part: ₹ 6,00,000 on 11 January\.$/,
    );
});

test.each([
  [{flow: 'modify'}, 'Investment'],
  [{flow: 'withdraw', intent: 'WITHDRAW'}, 'Withdrawal'],
  [{flow: 'withdraw', intent: 'SWITCH'}, 'Switch'],
  [{flow: 'withdraw', intent: 'swp'}, 'SWP'],
  [{flow: 'withdraw', intent: 'call 1800 123 456: refund'}, ''],
])('the order of %j is an %s', (params, kind) =>
  expect(getOrderSummary(params, 150_000, 'Asha')).toBe(`${kind} of ₹ 1,50,000 for Asha`),
);

test('only a new SIP’s failed first payment leads to the SIP that was scheduled', () => {
  const failed = sip(
    {display_status: 'Error', payment: {type: 'IMMEDIATE'}},
    {instruction_type: 'Every Month', scheduled_transaction_id: 'next'},
  );
  const ways = [{flow: 'invest'}, {flow: 'invest', isPayNowFlow: true}, {flow: 'modify'}];
  expect(ways.map(params => showSIPFailureCard(failed, true, params))).toEqual([true, false, false]);
});

test('a change names the unhealthy funds, unless all are to be replaced', () => {
  const view = getTransactionDetails(sip({}, UNHEALTHY));
  const ways = [{}, {isFromSheet: true}, {isFromSheet: true, updateRecommendation: true}];
  expect(ways.map(way => modifyParams(getState(), view, way).unHealthyFunds)).toEqual([
    undefined,
    '[1]',
    '[]',
  ]);
});

test('a retry is offered where an order has failed, and orders no other again', () => {
  const record = sip({
    can_have_retry_all_button: true,
    orders: [
      {id: 'bought', can_retry: false},
      {id: 'refused', can_retry: true},
      {id: 'void', can_retry: true, display_status: 'Invalid'},
    ],
  });
  expect(constructRetryData(record, 'asha', {} as never)).toMatchObject({
    investor_id: 'asha',
    order_ids: ['refused'],
  });
  const canRetry = (one: TransactionRecord) => getTransactionDetails(one).canRetry;
  const bought = {...record, orders: record.orders?.slice(0, 1)};
  expect([record, bought, scheduledTransactionDetails].map(canRetry)).toEqual([true, false, false]);
});

test('invalid orders are never listed; without orders the funds stand in', () => {
  expect(getOrders(sip({orders: [{id: 'o', can_retry: true, display_status: 'Invalid'}]}))).toEqual([]);
  expect(getOrders(sip({display_status: 'Error'})).map(({status}) => status)).toEqual(['Failed', 'Failed']);
});
