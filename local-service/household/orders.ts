import {addDays, dayOf, monthsApart} from './days';
import {fundOf, hasFund, navOf} from './funds';
import {newId} from './ids';
import {
  amountsAt,
  dueUpTo,
  findInstalment,
  type Instalment,
  isDebited,
  isGivenUp,
  isPaid,
  nextAfter,
  ordersOf,
} from './instalments';
import {checkPlan, DAYS_OF_NOTICE, type OrderedFunds, sharesOf} from './limits';
import {
  type Fields,
  type Household,
  type Instruction,
  memberOf,
  OUTSIDE,
  type Plan,
  type Share,
} from './model';
import {checkCollection, GIVEN_UP, stagger} from './payments';
import {templates} from './plans';
import {freePart, positionsOf, unitsOf} from './positions';
import {Refused} from './refused';
import {retryableOf, statusOf} from './transactions';

type Draft = Omit<Instruction, 'id' | 'number' | 'skipped' | 'stepUp'> & {stepUp?: number};

/** The number of the newest order; each gets a higher one. */
const lastNumber = ({instructions}: Household) =>
  Math.max(700_100, ...instructions.map(({number}) => number));

/** Stores an instruction, and returns its first instalment. */
export function place(household: Household, draft: Draft): Instalment {
  const instruction: Instruction = {
    stepUp: 0,
    ...draft,
    id: newId(),
    number: lastNumber(household) + 1,
    skipped: [],
  };
  // Without a mandate nothing is debited until one is registered.
  if (isDebited(instruction) && !memberOf(household, instruction.member)?.mandate)
    instruction.unbacked = [{from: instruction.start}];
  const first = nextAfter(instruction, addDays(instruction.start, -1));
  if (!first) throw new Refused('Choose a valid date');
  household.instructions.push(instruction);
  household.version++;
  return first;
}

/** The plan that money goes to. The first order for it creates it. */
export function planFor(
  household: Household,
  code: string,
  templateCode: string | undefined,
  today: string,
): Plan {
  const known = household.plans.find(plan => plan.code === code);
  if (known?.status === 'closed') Object.assign(known, {status: 'active', created_on: `${today}T06:30:00Z`});
  if (known) return known;
  const template = templates.find(one => one.code === templateCode || one.code === code);
  if (!template) throw new Refused('No such plan');
  const plan: Plan = {
    code,
    template_code: template.code,
    title: template.name,
    status: 'active',
    created_on: `${today}T06:30:00Z`,
    plan_id: newId(),
  };
  household.plans.push(plan);
  return plan;
}

type InstructionRequest = {
  investor_id: string;
  offering: string;
  offering_template_code?: string;
  instruction: {
    installments: number;
    start_date: string;
    sip_start_date?: string;
    payment_type: string;
    frequency: string;
    annual_investment_increment_rate?: number;
    intent?: string;
    retain_stepup_date?: boolean;
    investment_otp?: Fields;
  } & OrderedFunds;
};

/** A new investment: once or monthly, paid now by hand or by the bank's mandate. */
export function invest(household: Household, request: InstructionRequest, today: string) {
  const {investor_id, offering, instruction} = request;
  const member = memberOf(household, investor_id);
  if (member?.account.registration_status !== 'activated')
    throw new Refused('Complete your registration to invest');
  const bar = household.barred?.[member.id]?.invest;
  if (bar) throw new Refused(bar);
  const shares = sharesOf(household, member, instruction);
  checkCollection(member, instruction, shares);
  const start = dayOf(new Date(instruction.start_date));
  if (start < today) throw new Refused('The date has passed');
  checkPlan(household, offering);
  if (instruction.payment_type === 'automatic' && start < addDays(today, DAYS_OF_NOTICE))
    throw new Refused('Your bank needs more notice for a debit');
  const plan = planFor(household, offering, request.offering_template_code, today);
  const isMonthly = instruction.frequency === 'MONTHLY';
  const isByHand = instruction.payment_type === 'immediate';
  const draft = {
    member: member.id,
    plan: plan.code,
    does: 'Investment',
    shares,
    intent: instruction.intent,
  } as const;
  const sip = {monthly: true, stepUp: instruction.annual_investment_increment_rate ?? 0};
  const once = {monthly: false, times: 1, start};

  if (isMonthly && !isByHand)
    return place(household, {...draft, ...sip, start, times: instruction.installments});
  if (isMonthly && instruction.sip_start_date) {
    const second = dayOf(new Date(instruction.sip_start_date));
    const times = Math.max(1, instruction.installments - 1);
    const {id} = place(household, {...draft, ...sip, start: second, times}).instruction;
    return place(household, {...draft, ...once, payment: 'waiting', next: id});
  }
  const parts = !isByHand && stagger(shares, member.mandate);
  if (parts) {
    place(household, {
      ...draft,
      ...once,
      shares: parts.rest,
      start: addDays(start, parts.days),
      stagger: 'CHILD',
    });
    return place(household, {...draft, ...once, shares: parts.first, stagger: 'PARENT'});
  }
  return place(household, {...draft, ...once, ...(isByHand && {payment: 'waiting'})});
}

const find = (household: Household, id?: string) => {
  const found = household.instructions.find(instruction => instruction.id === id);
  if (!found) throw new Refused('No such transaction');
  return found;
};

/** Ends an instruction before its next instalment. What is under way today is still carried out. */
function end(instruction: Instruction, today: string) {
  if (instruction.payment && instruction.payment !== 'paid') instruction.end = instruction.start;
  else instruction.end = nextAfter(instruction, today)?.on ?? instruction.end ?? addDays(today, 1);
}

/** Changing an investment ends the old instruction and creates a new one. */
export function modify(household: Household, id: string, request: InstructionRequest, today: string) {
  const old = find(household, id);
  if (old.member !== request.investor_id || old.does !== 'Investment')
    throw new Refused('No such investment of this investor');
  // A SIP that has just ended may still be extended, and what nobody has paid for yet may be debited instead.
  if ((old.end || (!old.monthly && isPaid(old))) && !nextAfter(old, today))
    throw new Refused('This investment was made, changed or cancelled already');
  const first = invest(household, request, today);
  if (request.instruction.retain_stepup_date)
    first.instruction.sinceStepUp = (monthsApart(old.start, first.on) + (old.sinceStepUp ?? 0)) % 12;
  end(old, today);
  // If the old instruction followed a first payment or a sale, the new one follows it now, and is cancelled with it.
  for (const before of household.instructions) if (before.next === old.id) before.next = first.instruction.id;
  return first;
}

type CancelRequest = {cancel_all?: unknown; transaction_id?: string; investor_id?: string};

/** Cancelling a sale also cancels the purchase that follows it; cancelling a first payment also cancels its SIP. */
export function cancel(household: Household, id: string, request: CancelRequest, today: string) {
  const {cancel_all, transaction_id = '', investor_id} = request;
  const instruction = find(household, id);
  if (typeof cancel_all !== 'boolean') throw new Refused('Say whether to cancel or to skip');
  if (investor_id !== instruction.member) throw new Refused('No such transaction of this investor');
  const follower = instruction.next ? find(household, instruction.next) : undefined;
  // The app cancels the purchase by a second call. The first call may have ended the purchase already, so its end is ignored.
  const purchase = follower && nextAfter({...follower, end: undefined}, today);
  if (!cancel_all || purchase?.id !== transaction_id) {
    const found = findInstalment(household, transaction_id, today);
    if (found?.instruction !== instruction) throw new Refused('No such transaction');
    if (statusOf(found, today) !== 'Scheduled')
      throw new Refused('It is too late to cancel this transaction');
    if (cancel_all) end(instruction, today);
    else if (instruction.monthly && instruction.does === 'Investment') instruction.skipped.push(found.on);
    else throw new Refused('Only a SIP’s instalment can be skipped');
  }
  if (cancel_all && follower) {
    end(follower, today);
    if (follower.rest) end(find(household, follower.rest), today);
  }
  household.version++;
}

export type WithdrawLine = {
  folio_number: string;
  fund_scheme_id: number;
  fund_scheme_code?: string;
  withdraw_by: string;
  value: number;
};

/** Whose holdings are sold; without a plan, from any plan. */
export type Seller = {member: string; plan?: string};

const LEAST_WITHDRAWAL = 500;

/** Finds the holding that a line of a withdrawal names, and how much of it is sold. Locked units can't be sold. */
export function redeemed(household: Household, {member, plan}: Seller, line: WithdrawLine, today: string) {
  const code = String(line.fund_scheme_id ?? line.fund_scheme_code);
  const position = positionsOf(household, today).find(
    one =>
      one.member === member &&
      one.fund.code === code &&
      one.folio === line.folio_number &&
      (!plan || one.outside || one.plan === plan),
  );
  if (!position) throw new Refused('No such holding');
  const by = String(line.withdraw_by).toUpperCase();
  if (!['ALL', 'AMOUNT', 'UNITS', 'LONG TERM'].includes(by)) throw new Refused('Choose an amount or units');
  const free = unitsOf(freePart(position, today));
  const nav = navOf(position.fund, today);
  // The app sells a whole tax-saving fund as "Long Term", with its value in rupees.
  const isAll = by === 'ALL' || (by === 'LONG TERM' && position.fund.subAssetClass === 'TAX_SAVING');
  const asked = by === 'AMOUNT' ? line.value / nav : Number(line.value);
  // Amounts were rounded on the way, so a hundredth of a unit more or less still means the whole holding.
  const units = isAll || Math.abs(asked - free) < 0.01 ? free : Math.round(asked * 1000) / 1000;
  if (!(units > 0) || units > free) throw new Refused('The amount is more than you can withdraw');
  const amount = by === 'AMOUNT' && units < free ? Number(line.value) : Math.round(units * nav * 100) / 100;
  // A recommended withdrawal may sell just a few units of its last fund, but an amount typed in must reach the minimum.
  const isSmall = by === 'AMOUNT' && units < free && amount < LEAST_WITHDRAWAL;
  const isRest = units === free || by === 'LONG TERM';
  return {position, units, isAll: units === unitsOf(position), isSmall, isRest, amount};
}

function salesOf(household: Household, seller: Seller, lines: WithdrawLine[] | undefined, today: string) {
  const bar = household.barred?.[seller.member]?.withdrawal;
  if (bar) throw new Refused(bar);
  const sales = (lines ?? []).map(line => redeemed(household, seller, line, today));
  if (new Set(sales.map(({position}) => `${position.fund.code} ${position.folio}`)).size < sales.length)
    throw new Refused('A fund is named twice');
  return sales;
}

/**
 * The shares of a withdrawal or switch, and the plan they belong to. A single order sells the units that the
 * app showed; a monthly one sells for the same amount each time.
 */
function sharesToSell(sales: ReturnType<typeof salesOf>, monthly: boolean) {
  const [first] = sales;
  if (!first) throw new Refused('Choose funds');
  const {member, plan, outside} = first.position;
  const shares = sales.map(
    ({position, units, isAll, amount}): Share => ({
      fund: position.fund.code,
      folio: position.folio,
      amount,
      ...(!monthly && {units, all: isAll}),
    }),
  );
  return {member, plan, shares, ...(outside && {outside})};
}

/** When an order is carried out: once, or at intervals. */
function scheduleOf(frequency: string, times: number, date: string | null | undefined, today: string) {
  if (!['ONE_TIME', 'MONTHLY', 'WEEKLY'].includes(frequency)) throw new Refused('No such frequency');
  const monthly = frequency !== 'ONE_TIME';
  if (monthly && !(Number.isInteger(times) && times > 1))
    throw new Refused('Choose the number of instalments');
  if (date ? Number.isNaN(Date.parse(date)) : monthly) throw new Refused('Choose a valid date');
  const start = date ? dayOf(new Date(date)) : today;
  if (start < today) throw new Refused('The date has passed');
  return {monthly, times: monthly ? times : 1, start, ...(frequency === 'WEEKLY' && {weekly: true})};
}

type WithdrawRequest = {
  investor_id: string;
  offering?: string;
  start_date?: string | null;
  duration?: number;
  recurring?: string;
  frequency?: string;
  funds_split_withdraw: WithdrawLine[];
};

export function withdraw(household: Household, request: WithdrawRequest, today: string, intent?: string) {
  const {investor_id, offering, duration = 12, recurring, frequency = 'MONTHLY', start_date} = request;
  const schedule = scheduleOf(recurring === '1' ? frequency : 'ONE_TIME', duration, start_date, today);
  const sales = salesOf(
    household,
    {member: investor_id, plan: offering},
    request.funds_split_withdraw,
    today,
  );
  const sale = sharesToSell(sales, schedule.monthly);
  // Units are rounded, and may be worth a rupee less than was asked.
  const isLittle = sales.reduce((total, {amount}) => total + amount + 1, 0) < LEAST_WITHDRAWAL;
  if (sales.some(({isSmall, isRest}) => isSmall || (isLittle && !isRest)))
    throw new Refused(`The least withdrawal is ₹${LEAST_WITHDRAWAL}`);
  return place(household, {...sale, ...schedule, does: 'Withdrawal', intent});
}

type SwitchRequest = {
  investor_id: string;
  offering?: {code?: string};
  instruction: {
    frequency: string;
    installments: number;
    start_date: string | null;
    intent?: string;
    switch_funds: {folio_number: string; from: number; to: number; switch_by: string; value: number}[];
  };
};

const SWITCH_BY: Record<string, string> = {ALL_UNITS: 'ALL', UNIT: 'Units', AMOUNT: 'Amount'};

/** Money can be switched only within a fund house. */
function targetOf(from: string, to: number | undefined) {
  if (to === undefined || !hasFund(to)) throw new Refused('Choose a fund to switch to');
  const [source, target] = [fundOf(from), fundOf(to)];
  if (target === source || target.house !== source.house)
    throw new Refused('Choose another fund of the same fund house');
  return target.code;
}

export function move(
  household: Household,
  {investor_id, offering, instruction}: SwitchRequest,
  today: string,
) {
  const {frequency, installments, start_date, switch_funds = [], intent} = instruction;
  const schedule = scheduleOf(frequency, installments, start_date, today);
  for (const {to, switch_by, value} of switch_funds)
    if (switch_by === 'AMOUNT' && hasFund(to) && value < fundOf(to).minimum)
      throw new Refused(`${fundOf(to).name} takes at least ₹${fundOf(to).minimum}`);
  const lines = switch_funds.map(({from, switch_by, ...line}) => ({
    ...line,
    fund_scheme_id: from,
    withdraw_by: SWITCH_BY[switch_by] ?? '',
  }));
  const sale = sharesToSell(
    salesOf(household, {member: investor_id, plan: offering?.code}, lines, today),
    schedule.monthly,
  );
  return place(household, {
    ...sale,
    ...schedule,
    does: 'Switch',
    intent,
    shares: sale.shares.map((share, place) => ({
      ...share,
      into: targetOf(share.fund, switch_funds[place]?.to),
    })),
  });
}

type Reallocation = {
  from: string;
  to: string;
  template?: string;
  folio_number: string;
  fund_scheme_code: string;
};

/** Moves holdings to another plan. */
export function reallocate(household: Household, items: Reallocation[], today: string) {
  for (const {from, to, template, folio_number: folio, fund_scheme_code: fund} of items) {
    const plan = to === OUTSIDE ? to : planFor(household, to, template, today).code;
    household.moves.push({from, to: plan, fund, folio, on: today, after: lastNumber(household)});
  }
  household.version++;
}

/** Records how a payment ended. An order that is paid late buys its units today. */
export function settle(
  household: Household,
  transaction: string,
  payment: Instruction['payment'],
  today: string,
) {
  const found = findInstalment(household, transaction, today);
  if (!found) throw new Refused('No such transaction');
  const {instruction} = found;
  if (!instruction.payment) throw new Refused('The bank’s mandate pays for this');
  if (isGivenUp(instruction, today)) throw new Refused(GIVEN_UP);
  instruction.payment = payment;
  if (payment === 'paid' && instruction.start < today) instruction.start = today;
  household.version++;
  return found;
}

/** Places refused orders again, for today. */
export function retry(household: Household, orders: string[], today: string) {
  const found = household.instructions
    .flatMap(instruction => dueUpTo(instruction, today))
    .find(one => orders.length > 0 && orders.every(order => retryableOf(one, today).includes(order)));
  if (!found) throw new Refused('Nothing to retry');
  const {instruction, index} = found;
  const amounts = amountsAt(instruction, index);
  const {member, plan, does, shares} = instruction;
  if (!memberOf(household, member)?.mandate) throw new Refused('Register a mandate first');
  const first = place(household, {
    member,
    plan,
    does,
    monthly: false,
    times: 1,
    start: today,
    shares: shares
      .map((share, place) => ({...share, amount: amounts[place] ?? share.amount}))
      .filter((_, place) => orders.includes(ordersOf(found)[place] ?? '')),
  });
  instruction.retried = [...(instruction.retried ?? []), ...orders];
  return first;
}
