/*
 * Canned answers about the transactions of one investor, the family's holder: a list, the details
 * of a scheduled and of a completed transaction, and the ids of a retry. Each transaction is built
 * from an instruction, which holds the plan and its purchases. Where placed orders are given, they
 * are made from that same instruction first and then handed to the transaction, so number and day
 * must be the same in both calls.
 */
import {family} from './family';
import {funds} from './funds';
import {
  daysAfter,
  instruction,
  placedOrders,
  purchases,
  transaction,
  transactionSteps,
  uuid,
} from './records';

const investor = family.holder.id;
const START = '2023-04-01';
const NEXT = '2023-05-01';

/**
 * The number and day in last are used again by the fourth entry of the list; change them together.
 */
const debtSip = instruction({
  number: 601,
  offering: 'debt',
  start: START,
  installments: 180,
  last: {number: 602, day: NEXT},
  userOrders: purchases(6011, [
    [funds.floater, 6000],
    [funds.ultraShortBirla, 7000],
    [funds.moneyMarket, 7000],
  ]),
});

/**
 * Made once, because the transaction and its steps must both describe the same orders.
 */
const firstOrders = placedOrders(debtSip, {number: 601, day: START, code: 'PG_INITIATED'});

/** The first instalment, as it was listed at different times. */
const underWay = (amount: number, cancelBy: string, done: number[]) =>
  transaction(debtSip, {
    number: 601,
    day: START,
    investor,
    type: 'Withdrawal',
    orders: firstOrders,
    own: {
      amount,
      cancel_on_or_before: cancelBy,
      transaction_steps: transactionSteps(firstOrders, {
        days: [START, START, daysAfter(START, 1), daysAfter(START, 2)],
        done,
      }),
    },
  });

export const transactions = {
  data: {
    transactions: [
      underWay(19_000, '2023-03-28', [2]),
      underWay(18_000, '2023-03-29', [0]),
      underWay(18_000, '2023-03-30', [0]),
      transaction(debtSip, {number: 602, day: NEXT, investor}),
    ],
    actions: [],
    investor_id: investor,
  },
};

export const scheduledTransactionDetails = transaction(
  instruction({
    number: 603,
    offering: 'debt',
    start: '2023-04-10',
    installments: 60,
    userOrders: purchases(6031, [[{...funds.ultraShort, stp_allowed_dates: []}, 1300]]),
    own: {plan_id: uuid(0x404)},
  }),
  {
    number: 603,
    day: '2023-04-10',
    investor,
    payment: {type: 'AUTOMATIC', mode: null},
    own: {can_have_retry_all_button: true, can_skip: true},
  },
);

const liquidSip = instruction({
  number: 604,
  offering: 'liquid',
  start: '2023-03-01',
  installments: 180,
  last: {number: 605, day: '2023-04-01'},
  userOrders: purchases(6041, [
    [funds.liquid, 2500, '18273645'],
    [funds.overnight, 2500, '18273646'],
  ]),
  own: {annual_increment_rate: 0.02, plan_id: uuid(0x403)},
});

/**
 * Both orders of 2500 were allotted this amount on this day; units and price differ and are added
 * to each.
 */
const allotment = {r_amount: '2499.88', order_response_date: '2023-03-04'};

export const completedTransactionDetails = transaction(liquidSip, {
  number: 604,
  day: '2023-03-01',
  investor,
  orders: placedOrders(liquidSip, {
    number: 604,
    day: '2023-03-01',
    code: 'CONFIRMED',
    allotted: [
      {...allotment, r_units: '0.581', nav: '4302.7194'},
      {...allotment, r_units: '7.558', nav: '330.7771'},
    ],
  }),
});

export const retry = {data: {instruction_id: uuid(0x610), transaction_id: uuid(0x611)}};
