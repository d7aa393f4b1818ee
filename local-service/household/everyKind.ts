/*
 * Builds one sample investor whose transactions range from settled and refused ones to orders
 * still to come, all dated from the given day. Purchases made through the writer come first; a
 * local helper then appends the rest to the writer's list, which goes into the returned household.
 */
import {addDays, addMonths} from './days';
import {idFor} from './ids';
import {emptyHousehold, type Household, type Instruction} from './model';
import {plan, registered, writer} from './seedParts';

const LEAD = 'lead-kinds';
const KAVYA = 'member-kavya';

/** An investor with a transaction of every kind and in every state, each known by its amount. */
export function everyKind(today: string): Household {
  const {instructions, once, ago} = writer(LEAD, today);
  once(KAVYA, 'ala_carte', 40, {4101: 200_000, 4104: 200_000});
  once(KAVYA, 'debt', 30, {4204: 300_000});

  /** Places an order for this many days from today; a negative number lies in the past. */
  const order = (days: number, what: Partial<Instruction> & Pick<Instruction, 'shares'>) => {
    // The number comes from the list's length, so an order inserted higher up shifts the number
    // and the id of those after it.
    const number = 700_100 + instructions.length;
    const id = idFor(`${LEAD} instruction ${number}`);
    const plain = {member: KAVYA, plan: 'ala_carte', times: 1, monthly: false, stepUp: 0, skipped: []};
    // `what` is spread last and wins over the defaults: an order that brings its own `start`
    // ignores `days`.
    instructions.push({id, number, does: 'Investment', start: addDays(today, days), ...plain, ...what});
    return id;
  };
  const of = (fund: number, amount: number, into?: number) => ({
    fund: String(fund),
    amount,
    ...(into && {into: String(into)}),
  });
  const monthly = {monthly: true, times: 24};
  const sale = {does: 'Withdrawal', plan: 'debt'} as const;

  // Done
  order(-60, {shares: [of(4101, 21_000)], entry: 'transferred_in'});
  order(-50, {shares: [of(4104, 22_000)], entry: 'transferred_out', does: 'Withdrawal'});
  order(-40, {shares: [of(4102, 23_000)], entry: 'offline'});
  // The amount that marks an order is the sum of its shares, here 14,000 + 10,000 = 24,000. Only
  // one of the two funds is rejected.
  order(-30, {shares: [of(4101, 14_000), of(4102, 10_000)], rejected: ['4102']});

  // The bank has refused the last two instalments.
  const start = ago(2, 1);
  const refused = [addMonths(start, 1), addMonths(start, 2)];
  order(0, {...monthly, start, shares: [of(4101, 1500), of(4102, 1000)], refused, hasInvalidOrder: true});

  // Under way
  order(0, {shares: [of(4101, 3100)]});
  order(0, {...sale, shares: [of(4204, 3200)]});

  // To come
  order(4, {...monthly, shares: [of(4101, 2100), of(4108, 2000)], asked: [2000, 1900]});
  order(5, {...monthly, times: 2, shares: [of(4101, 4200)]});
  order(6, {shares: [of(4101, 100_000)], stagger: 'PARENT'});
  order(7, {shares: [of(4101, 43_000)], stagger: 'CHILD'});
  order(8, {plan: 'principal_protection', shares: [of(4204, 44_000)]});
  order(9, {...sale, shares: [of(4204, 4500)]});
  order(10, {...sale, ...monthly, shares: [of(4204, 4600)]});
  order(11, {does: 'Switch', shares: [of(4104, 4700, 4102)]});
  order(12, {does: 'Switch', ...monthly, shares: [of(4104, 4800, 4102)]});
  const intent = 'PORTFOLIO_SCAN';
  // Placed before the withdrawal, though it starts three days after it, because the withdrawal
  // needs this id for its `next`.
  const next = order(16, {intent, shares: [of(4101, 4950)]});
  order(13, {does: 'Withdrawal', intent, next, shares: [of(4104, 4900)]});

  const being = {
    first_name: 'Kavya Iyer',
    date_of_birth: '1989-06-03',
    gender: 'female',
    marital_status: 'single',
    pan: 'RSTPI6789K',
  };
  // The first two plans begin 40 and 30 months ago, matching the purchases made with `once`; the
  // third begins today, ahead of its order.
  return {
    ...emptyHousehold(LEAD, being.first_name, '9000000013', 'kinds@example.com'),
    exists: true,
    members: [registered(KAVYA, being, {is_primary: true})],
    plans: [
      plan('ala_carte', 'Core Mutual Fund Portfolio', ago(40)),
      plan('debt', 'Short Term Money', ago(30)),
      plan('principal_protection', 'Principal Protection & Growth', today),
    ],
    instructions,
    version: 3,
  };
}
