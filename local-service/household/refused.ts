import {type Fields, type Household, memberOf, text} from './model';

/** Thrown to refuse a call: the app gets status 422 with this message. */
export class Refused extends Error {}

/** Forms send amounts as texts, and leave out what they don't ask for. */
export function amountIn(value: unknown) {
  const amount = Number(value ?? 0);
  if (!(amount >= 0 && amount < 1e12)) throw new Refused('Enter a valid amount');
  return amount;
}

export function dayIn(value: unknown) {
  if (typeof value !== 'string' || !/^\d{4}-\d\d-\d\d$/.test(value) || Number.isNaN(Date.parse(value)))
    throw new Refused('Enter a valid date');
  return value;
}

export function positiveIn(value: unknown) {
  const amount = amountIn(value);
  if (!amount) throw new Refused('Enter a valid amount');
  return amount;
}

/** Interest in percent a year. */
export function rateIn(value: unknown) {
  const rate = Number(value);
  if (!(rate > 0 && rate <= 25)) throw new Refused('Enter a valid interest rate');
  return rate;
}

export function periodIn(from: unknown, to: unknown) {
  const period = [dayIn(from), dayIn(to)] as const;
  if (period[1] <= period[0]) throw new Refused('The end must lie after the start');
  return period;
}

export function nameIn(value: unknown) {
  const name = text(value).trim();
  if (!name) throw new Refused('Enter a name');
  return name;
}

/** The member whom an entry names. A saved record can't move to another member. */
export function ownerIn(household: Household, {investor_id}: Fields, owner?: unknown) {
  const member = memberOf(household, investor_id);
  if (!member) throw new Refused('No such investor');
  if (owner && owner !== member.id) throw new Refused('The record is another investor’s');
  return member.id;
}
