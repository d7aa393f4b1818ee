/*
 * Turns requests for investments, withdrawals, switches, changes and cancellations into
 * instructions in the household's books. Investments, withdrawals and switches check their
 * request, build shares and end in place, which stores the instruction and returns its first
 * instalment. Selling goes through redeemed first, which measures a request against the holdings
 * of the day. Nothing here stores units held: positions are worked out from the household
 * elsewhere, so changing an instruction's start, end or payment changes what follows from it.
 * Failed checks throw Refused, whose words reach the user.
 */
import {addDays, dayOf} from './days';
import {fundOf, hasFund, navOf} from './funds';
import {newId} from './ids';
import {findInstalment, type Instalment, nextAfter} from './instalments';
import {type Fields, type Household, type Instruction, memberOf, type Plan, type Share} from './model';
import {templates} from './plans';
import {positionsOf, unitsOf} from './positions';

/** Told to the app as 422, with these words. */
export class Refused extends Error {}

/**
 * What a caller must supply; place fills in the identity, the number and an empty list of skipped
 * dates, and takes a missing stepUp as 0.
 */
type Draft = Omit<Instruction, 'id' | 'number' | 'skipped' | 'stepUp'> & {stepUp?: number};

/** Puts an instruction in the books. Its first transaction follows from it. */
export function place(household: Household, draft: Draft): Instalment {
  const numbers = household.instructions.map(({number}) => number);
  // Numbers go up from the highest in the books and never below 700101, so the imported
  // instructions numbered from 600000 don't hold them back. With 700101 and 700105 present, the
  // next is 700106.
  const instruction: Instruction = {
    stepUp: 0,
    ...draft,
    id: newId(),
    number: Math.max(700_100, ...numbers) + 1,
    skipped: [],
  };
  household.instructions.push(instruction);
  household.version++;
  // Asking from the day before the start lets the start day itself count as the first instalment.
  const first = nextAfter(instruction, addDays(instruction.start, -1));
  if (!first) throw new Refused('Choose a valid date');
  return first;
}

/** The plan that money goes to is begun with the first order for it. */
function planFor(household: Household, code: string, templateCode: string, today: string): Plan {
  // A plan already begun is reused as it is, and the template code of the request is then ignored.
  const known = household.plans.find(plan => plan.code === code);
  if (known) return known;
  // The plan's own code will do in place of a template code, for offerings that carry the name of
  // their template.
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

/**
 * The splits are nested two deep, but sharesOf reads just the first entry of the outer list.
 */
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
    investment_otp?: Fields;
    funds_splits: {funds_split: {fund_scheme: number; amount: number}[]}[];
  };
};

function sharesOf({funds_splits}: InstructionRequest['instruction']): Share[] {
  const shares = (funds_splits?.[0]?.funds_split ?? []).map(({fund_scheme, amount}) => {
    // Written as "not above zero" so that an amount that isn't a number is refused along with zero
    // and negative ones.
    if (!hasFund(fund_scheme) || !(Number(amount) > 0)) throw new Refused('Choose funds and amounts');
    return {fund: String(fund_scheme), amount: Number(amount)};
  });
  // A missing or empty split arrives here as an empty list, so an order without funds can't be
  // placed.
  if (!shares.length) throw new Refused('Choose funds and amounts');
  return shares;
}

/** A new investment: once or monthly, paid now by hand or by the bank's mandate. */
export function invest(household: Household, request: InstructionRequest, today: string) {
  const {investor_id, offering, instruction} = request;
  const member = memberOf(household, investor_id);
  // An unknown member has no status and is refused with the same words, which also assures the
  // lines below that member exists.
  if (member?.account.registration_status !== 'activated')
    throw new Refused('Complete your registration to invest');
  // Comes before planFor, which may add a plan to the household: an order with bad funds shall not
  // begin one.
  const shares = sharesOf(instruction);
  const plan = planFor(household, offering, request.offering_template_code ?? offering, today);
  const start = dayOf(new Date(instruction.start_date));
  // Days are compared as text, which works because year, month and day stand in that order. An
  // order for today is still accepted.
  if (start < today) throw new Refused('The date has passed');
  const isMonthly = instruction.frequency === 'MONTHLY';
  const isByHand = instruction.payment_type === 'immediate';
  const draft = {
    member: member.id,
    plan: plan.code,
    does: 'Investment',
    shares,
    intent: instruction.intent,
  } as const;
  // The two shapes an order can take: a monthly run with its yearly step-up, or a single
  // instalment.
  const sip = {monthly: true, stepUp: instruction.annual_investment_increment_rate ?? 0};
  const once = {monthly: false, times: 1, start};

  if (isMonthly && !isByHand)
    return place(household, {...draft, ...sip, start, times: instruction.installments});
  // A monthly plan whose first payment is made by hand becomes two instructions. With 12
  // instalments, one single order waits for payment and a monthly one with 11 starts on
  // sip_start_date. The caller gets the instalment of the single order, the one to be paid now.
  if (isMonthly && instruction.sip_start_date) {
    const second = dayOf(new Date(instruction.sip_start_date));
    place(household, {...draft, ...sip, start: second, times: Math.max(1, instruction.installments - 1)});
  }
  return place(household, {...draft, ...once, ...(isByHand && {payment: 'waiting'})});
}

/** A change ends the old instruction and begins a new one. */
export function modify(household: Household, id: string, request: InstructionRequest, today: string) {
  const old = household.instructions.find(instruction => instruction.id === id);
  if (!old) throw new Refused('No such transaction');
  // The new order is placed before the old one is ended. If invest refuses, the old instruction
  // carries on untouched.
  const first = invest(household, request, today);
  old.end = today;
  return first;
}

export function cancel(household: Household, id: string, skipOnly: boolean, today: string) {
  const instruction = household.instructions.find(one => one.id === id);
  if (!instruction) throw new Refused('No such transaction');
  const next = nextAfter(instruction, today);
  // Skipping records one date and leaves the rest of the run in place. Otherwise an unpaid order
  // ends on its own start day, and a running one on the day of its next instalment, so a run due
  // on the 10th gets the 10th as its end.
  if (skipOnly && next) instruction.skipped.push(next.on);
  else if (instruction.payment === 'waiting') instruction.end = instruction.start;
  else instruction.end = next?.on ?? today;
  household.version++;
}

/**
 * In redeemed, withdraw_by beginning with ALL takes everything, AMOUNT in any case means rupees,
 * and other words mean units.
 */
export type WithdrawLine = {
  folio_number: string;
  fund_scheme_id: number;
  fund_scheme_code?: string;
  withdraw_by: string;
  value: number;
};

/** The part of a holding that a line of a withdrawal names, in units and rupees. */
export function redeemed(
  household: Household,
  member: string,
  line: WithdrawLine,
  today: string,
  outside = false,
) {
  const code = String(line.fund_scheme_id ?? line.fund_scheme_code);
  // Member, fund, folio and outside must all match. With outside left at false, a withdrawal can't
  // reach funds that are held elsewhere.
  const position = positionsOf(household, today).find(
    one =>
      one.member === member &&
      one.fund.code === code &&
      one.folio === line.folio_number &&
      one.outside === outside,
  );
  if (!position) throw new Refused('No such holding');
  const held = unitsOf(position);
  const nav = navOf(position.fund, today);
  const isAll = /^ALL/.test(line.withdraw_by);
  // Rupees become units at today's price: 1000 rupees at a price of 50 are 20 units.
  const asked = /^AMOUNT$/i.test(line.withdraw_by) ? line.value / nav : Number(line.value);
  // Amounts are rounded on their way: a paisa too much still means everything.
  const units = isAll || Math.abs(asked - held) < 0.01 ? held : Math.round(asked * 1000) / 1000;
  // Also catches a value that isn't a number. Units within 0.01 of the holding have already been
  // set to the holding, so a request that is over by rounding alone passes.
  if (!(units > 0) || units > held) throw new Refused('The amount is more than you hold');
  // Here isAll tells whether the whole holding goes, however that was asked for: 20 units of 20
  // count as all, just like the word ALL. The amount is rounded to the paisa.
  return {position, units, isAll: units === held, amount: Math.round(units * nav * 100) / 100};
}

type WithdrawRequest = {
  investor_id: string;
  offering: string;
  start_date?: string | null;
  duration?: number;
  recurring?: string;
  funds_split_withdraw: WithdrawLine[];
};

export function withdraw(household: Household, request: WithdrawRequest, today: string) {
  const monthly = request.recurring === '1';
  const shares = request.funds_split_withdraw.map((line): Share => {
    // A monthly plan is measured against today's holding too, so its first amount must be covered
    // on the day it is set up.
    const {position, units, isAll, amount} = redeemed(household, request.investor_id, line, today);
    return {
      fund: position.fund.code,
      folio: position.folio,
      amount,
      // Every instalment of a plan takes the same money, a single withdrawal the units that were shown.
      ...(!monthly && {units, all: isAll}),
    };
  });
  if (!shares.length) throw new Refused('Choose the funds to withdraw from');
  // A monthly plan without a duration runs for 12 instalments, and a request without a date starts
  // today.
  return place(household, {
    member: request.investor_id,
    plan: request.offering,
    does: 'Withdrawal',
    monthly,
    times: monthly ? (request.duration ?? 12) : 1,
    start: request.start_date ? dayOf(new Date(request.start_date)) : today,
    shares,
  });
}

type SwitchRequest = {
  investor_id: string;
  offering: {code: string};
  instruction: {
    frequency: string;
    installments: number;
    start_date: string | null;
    intent?: string;
    switch_funds: {folio_number: string; from: number; to: number; switch_by: string; value: number}[];
  };
};

/** What the audit advises for funds held elsewhere. */
const EXTERNAL = 'external fund';

/**
 * Puts the words of a switch into those that redeemed understands. Anything not listed here is
 * treated as an amount in rupees.
 */
const SWITCH_BY: Record<string, string> = {ALL_UNITS: 'ALL', UNIT: 'Units'};

export function move(household: Household, request: SwitchRequest, today: string) {
  const {frequency, installments, start_date, switch_funds, intent} = request.instruction;
  // The intent alone decides this. It makes redeemed look among the funds held elsewhere and files
  // the order under the same plan code that importFunds uses.
  const outside = intent === EXTERNAL;
  const monthly = frequency !== 'ONE_TIME';
  const shares = switch_funds.map((line): Share => {
    const asked = {
      ...line,
      fund_scheme_id: line.from,
      withdraw_by: SWITCH_BY[line.switch_by] ?? 'Amount',
    };
    const {position, units, isAll, amount} = redeemed(household, request.investor_id, asked, today, outside);
    // Looks up the target fund while the request is still being checked, before place writes
    // anything.
    const into = fundOf(line.to).code;
    return {
      fund: position.fund.code,
      folio: position.folio,
      into,
      amount,
      ...(!monthly && {units, all: isAll}),
    };
  });
  if (!shares.length) throw new Refused('Choose the funds to switch');
  return place(household, {
    member: request.investor_id,
    plan: outside ? 'outside_kovantra' : request.offering.code,
    does: 'Switch',
    intent,
    ...(outside && {outside}),
    monthly,
    times: monthly ? installments : 1,
    start: start_date ? dayOf(new Date(start_date)) : today,
    shares,
  });
}

/** What became of a payment. Money that has arrived buys units at once. */
export function settle(
  household: Household,
  transaction: string,
  payment: Instruction['payment'],
  today: string,
) {
  const found = findInstalment(household, transaction, today);
  if (!found) throw new Refused('No such transaction');
  const {instruction} = found;
  // The payment belongs to the instruction as a whole, not to a single instalment.
  instruction.payment = payment;
  // Money can't buy units before it arrives. An order for the 1st that is paid on the 4th starts
  // on the 4th, while one with a later start keeps its day.
  if (payment === 'paid' && instruction.start < today) instruction.start = today;
  household.version++;
  return found;
}
