/*
 * Builds the answer that lists a plan's transactions, in two stages: instructions with their fund
 * purchases come first, and transactions are then made from them. The holder pays for the first
 * two and the spouse for the third. Only the first transaction is given placed orders and progress
 * steps; the other two share a day and a payment without a mode.
 */
import {family, goalPlans} from './family';
import {funds} from './funds';
import {daysAfter, instruction, placedOrders, purchases, transaction, transactionSteps} from './records';

// Three monthly investments into one retirement plan: the first is under way, the others follow a month later.

const {holder, spouse} = family;
const FIRST_DAY = '2023-05-01';
const NEXT_DAY = '2023-06-01';

/**
 * Both of the holder's instructions use these, so repeated purchases of a fund land in the same
 * folio. Purchases without a third element name no folio, as with largeAndMidCap and all of the
 * spouse's.
 */
const folios = {midCap: '477203118842', flexiCap: '11928374', largeCap: '1098765417'};

/**
 * The four purchases add up to 35,000.
 */
const first = instruction({
  number: 701,
  offering: goalPlans.retirement,
  start: FIRST_DAY,
  installments: 84,
  last: {number: 704, day: NEXT_DAY},
  userOrders: purchases(7011, [
    [funds.midCap, 8000, folios.midCap],
    [funds.flexiCap, 9000, folios.flexiCap],
    [funds.largeAndMidCap, 8500],
    [funds.largeCap, 9500, folios.largeCap],
  ]),
  own: {form_type: 'more_options'},
});

/**
 * These add up to 15,000 against 35,000 in the first instruction, which agrees with the decreased
 * marker below.
 */
const second = instruction({
  number: 702,
  offering: goalPlans.retirement,
  start: NEXT_DAY,
  installments: 84,
  userOrders: purchases(7021, [
    [funds.midCap, 3100, folios.midCap],
    [funds.flexiCap, 3700, folios.flexiCap],
    [funds.largeAndMidCap, 3700],
    [funds.largeCap, 4500, folios.largeCap],
  ]),
  own: {form_type: 'more_options', amount_change_in_last_one_year: 'decreased'},
});

const third = instruction({
  number: 703,
  offering: goalPlans.retirement,
  start: NEXT_DAY,
  installments: 208,
  userOrders: purchases(7031, [
    [funds.floater, 1200],
    [funds.flexiCap, 1100],
    [funds.largeAndMidCap, 1100],
    [funds.largeCap, 1100],
    [funds.gold, 1100],
    [funds.goldHdfc, 1000],
    [funds.midCapPgim, 1100],
    [funds.ultraShort, 1200],
    [funds.moneyMarket, 1100],
  ]),
});

/**
 * Kept in a constant because the transaction's orders and its steps must both be built from the
 * same orders.
 */
const firstOrders = placedOrders(first, {number: 701, day: FIRST_DAY, code: 'EXPORTED'});
const scheduled = {day: NEXT_DAY, payment: {type: 'AUTOMATIC', mode: null}};

/**
 * The last day to cancel is two days before the investment: 2023-04-29 for the first and
 * 2023-05-30 for the second.
 */
export const offeringTransactionsMock = {
  data: {
    transactions: [
      transaction(first, {
        number: 701,
        day: FIRST_DAY,
        investor: holder.id,
        orders: firstOrders,
        payment: {type: 'AUTOMATIC', mode: 'Bank Mandate'},
        own: {
          cancel_on_or_before: daysAfter(FIRST_DAY, -2),
          transaction_steps: transactionSteps(firstOrders, {
            days: ['2023-04-30', '2023-05-01', '2023-05-02', '2023-05-03'],
            done: [0, 1, 2],
            listed: 3,
          }),
        },
      }),
      transaction(second, {
        ...scheduled,
        number: 702,
        investor: holder.id,
        own: {cancel_on_or_before: daysAfter(NEXT_DAY, -2)},
      }),
      transaction(third, {...scheduled, number: 703, investor: spouse.id}),
    ],
  },
};
