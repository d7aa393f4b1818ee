import {fundOf, hasFund} from './funds';
import type {Household, Member, Share} from './model';
import {templates} from './plans';
import {Refused} from './refused';
import {isOpen, LARGEST_ORDER} from './schemes';

// Limits that the service tells the app, and then checks in its orders.

export const LEAST_INVESTMENT = 1000;
export const AMOUNT_STEP = 100;
/** How many days before the first debit a mandate's order must be placed. */
export const DAYS_OF_NOTICE = 3;

export type OrderedFunds = {
  form_type?: string;
  funds_splits: {amount?: number; funds_split: {fund_scheme: number; amount: number}[]}[];
};

export function sharesOf(
  household: Household,
  member: Member,
  {funds_splits, form_type}: OrderedFunds,
): Share[] {
  const {amount: total, funds_split = []} = funds_splits?.[0] ?? {};
  const paysForAdvice = [member, household.subscription].some(({fee_mode}) => fee_mode === 'advisory');
  const shares = funds_split.map(({fund_scheme, amount}) => {
    if (!hasFund(fund_scheme) || typeof amount !== 'number') throw new Refused('Choose funds and amounts');
    const fund = fundOf(fund_scheme);
    if (!isOpen(fund)) throw new Refused(`${fund.name} takes no new money`);
    if (fund.direct && !paysForAdvice) throw new Refused('Direct funds come with the advisory plan');
    if (amount < fund.minimum) throw new Refused(`${fund.name} takes at least ₹${fund.minimum}`);
    if (amount > LARGEST_ORDER) throw new Refused(`The amount is more than ${fund.name} takes`);
    if (amount % AMOUNT_STEP) throw new Refused(`Amounts go in steps of ₹${AMOUNT_STEP}`);
    return {fund: fund.code, amount};
  });
  if (!shares.length || new Set(shares.map(({fund}) => fund)).size < shares.length)
    throw new Refused('Choose funds and amounts');
  if (total !== shares.reduce((sum, {amount}) => sum + amount, 0))
    throw new Refused('The funds don’t add up to the amount');
  // For funds that the investor picks, only each fund's own minimum applies.
  if (form_type !== 'more_options' && total < LEAST_INVESTMENT)
    throw new Refused(`Invest at least ₹${LEAST_INVESTMENT}`);
  return shares;
}

/** Money can go into an open plan, or start one under its template's code, even if an earlier one was closed. */
export function checkPlan({plans}: Household, code: string) {
  const plan = plans.find(one => one.code === code);
  if (templates.some(one => one.code === code)) return;
  if (!plan) throw new Refused('No such plan');
  if (plan.status === 'closed') throw new Refused('This plan is closed');
}
