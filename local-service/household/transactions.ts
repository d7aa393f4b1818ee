import {addDays, startOf} from './days';
import {type Fund, fundOf, navOf} from './funds';
import {idFor} from './ids';
import {
  amountsAt,
  dayOfInstalment,
  doneUpTo,
  dueUpTo,
  type Instalment,
  isBacked,
  isGivenUp,
  isPaid,
  nextAfter,
  nextStepUp,
  ordersOf,
} from './instalments';
import type {Household, Instruction} from './model';
import {totalOf} from './money';
import {folioOf} from './positions';
import {isHealthy, scheme} from './schemes';

const CODES = {
  Investment: ['one_time', 'direct_sip'],
  Withdrawal: ['one_time', 'recurring_withdrawal'],
  Switch: ['one_time_switch', 'recurring_switch'],
} as const;

/** A SIP's first payment by hand is an instruction of its own, and `next` names the SIP that follows. */
const isFirstOfSip = ({does, next}: Instruction) => does === 'Investment' && next !== undefined;
const isRecurring = (instruction: Instruction) => instruction.monthly || isFirstOfSip(instruction);

export const codeOf = (instruction: Instruction) =>
  instruction.entry ?? CODES[instruction.does][isRecurring(instruction) ? 1 : 0];

const typeOf = (instruction: Instruction) =>
  isRecurring(instruction)
    ? `Every ${instruction.weekly ? 'Week' : 'Month'}`
    : instruction.does === 'Switch'
      ? 'Switch One Time'
      : 'One Time';

const isLatest = ({instruction, on}: Instalment, today: string) =>
  dueUpTo(instruction, today).at(-1)?.on === on;

/** The refused orders that can be placed again, because there now is a mandate. */
export const retryableOf = (instalment: Instalment, today: string) =>
  instalment.isRefused && isBacked(instalment.instruction, today) && isLatest(instalment, today)
    ? ordersOf(instalment).filter(order => !instalment.instruction.retried?.includes(order))
    : [];

/** Orders are in progress on their day, and done the day after. A refused instalment can be retried until the next one is due. */
export function statusOf(instalment: Instalment, today: string) {
  const {instruction, on, isRefused} = instalment;
  if (isRefused && on <= today) return retryableOf(instalment, today).length ? 'Funding Error' : 'Error';
  // If the investor leaves the bank's page without an answer, the payment counts as failed from the next day on.
  if (instruction.payment === 'failed' || (instruction.payment === 'initiated' && on < today)) return 'Error';
  if (isGivenUp(instruction, today)) return 'Error';
  if (on > today || !isPaid(instruction)) return 'Scheduled';
  if (on === today) return 'In Progress';
  return instruction.rejected ? 'Partially Successful' : 'Successful';
}

const STEPS = [
  'Money transfer requested',
  'Confirmed by Bank',
  'Sent to MF companies',
  'Confirmed by MF companies',
] as const;

/** A sale takes no money from the bank, so it lacks the steps for that. */
const SALE_STEPS = ['Order placed', ...STEPS.slice(2)];

const reasonOf = ({instruction, on}: Instalment) =>
  isBacked(instruction, on) ? 'The bank account didn’t hold enough money.' : 'There was no mandate.';

/** The steps of an order that is in progress or was refused; null for any other. */
function stepsOf(status: string, instalment: Instalment) {
  const {on, amount} = instalment;
  const isSale = instalment.instruction.does !== 'Investment';
  if (status !== 'In Progress' && status !== 'Funding Error') return null;
  const rest = status === 'In Progress' ? 'Unknown' : 'Failed';
  const all = isSale ? SALE_STEPS : STEPS;
  const steps = status === 'In Progress' ? all : all.slice(0, 2);
  return steps.map((state, place) => ({
    state,
    status: place ? rest : 'Success',
    date: addDays(on, isSale ? Math.max(place - 1, 0) : place),
    amount,
    ...(rest === 'Failed' && place > 0 && {status_description: reasonOf(instalment)}),
  }));
}

/** The first instalment of the instruction with this id. */
const firstOf = (household: Household, id?: string) => {
  const next = household.instructions.find(instruction => instruction.id === id);
  return next && nextAfter(next, addDays(next.start, -1));
};

/** The amount without the funds whose houses rejected the order. */
const carriedOut = ({instruction, index}: Instalment) =>
  amountsAt(instruction, index)
    .filter((_, place) => !instruction.rejected?.includes(instruction.shares[place]?.fund ?? ''))
    .reduce((sum, amount) => sum + amount, 0);

export function transactionRecord(household: Household, instalment: Instalment, today: string) {
  const {instruction, id, on, index, amount} = instalment;
  const {does, shares, member, plan, monthly, payment, times, start} = instruction;
  const amounts = amountsAt(instruction, index);
  const status = statusOf(instalment, today);
  const isScheduled = status === 'Scheduled';
  const isDone = status === 'Successful' || status === 'Partially Successful';
  const canRetry = status === 'Funding Error';
  const follower = firstOf(household, instruction.next);
  const isSip = isRecurring(instruction);
  const {plan_id, template_code} = household.plans.find(({code}) => code === plan) ?? {
    plan_id: null,
    template_code: plan,
  };
  const next = nextAfter(instruction, today);
  const orderIds = ordersOf(instalment);

  const orderOf = (place: number) => {
    const share = shares[place] ?? {fund: '', amount: 0};
    const fund = fundOf(share.fund);
    const ordered = amounts[place] ?? 0;
    const nav = navOf(fund, on);
    return {
      id: orderIds[place],
      r_units: isDone ? (ordered / nav).toFixed(3) : '0.0',
      r_amount: isDone ? ordered.toFixed(2) : '0.0',
      amount: ordered.toFixed(1),
      successful_amount: isDone ? ordered : null,
      redemption_units: share.units?.toFixed(3) ?? null,
      redemption_all: Boolean(share.all),
      fund_scheme_name: fund.name,
      fund_scheme_id: fund.id,
      scheduled_debit_date: `${on}T00:00:00+05:30`,
      order_response_date: isDone ? addDays(on, 1) : null,
      status: isDone ? 'Successful' : canRetry ? 'Funding Error' : 'Sent to AMC',
      status_code: isDone ? 'CONFIRMED' : canRetry ? 'FUNDING_ERROR' : 'EXPORTED',
      ...(canRetry && {status_description: reasonOf(instalment)}),
      folio_no_for_record: share.folio ?? folioOf(member, plan, fund),
      order_type: does === 'Investment' ? 'INVEST' : 'REDEEM',
      nav: isDone ? String(nav) : null,
      can_retry: retryableOf(instalment, today).includes(orderIds[place] ?? ''),
      ecs_retry: true,
      ...(instruction.rejected?.includes(share.fund) && {
        status: 'Error',
        status_code: 'REJECTED',
        status_description: 'The fund house has turned the order down.',
        successful_amount: null,
      }),
    };
  };
  const orders = isScheduled || status === 'Error' ? [] : shares.map((_, place) => orderOf(place));
  const invalid =
    canRetry && instruction.hasInvalidOrder
      ? [{...orderOf(0), id: idFor(`${id} invalid`), display_status: 'Invalid'}]
      : [];

  const userOrder = (code: string, place: number, ordered?: number) => {
    const fund = fundOf(code);
    const share = shares[place];
    return {
      id: instruction.number * 10 + place,
      fund_scheme_id: fund.id,
      amount: ordered ? ordered.toFixed(1) : null,
      redemption_units: share?.units?.toFixed(3) ?? null,
      redemption_all: does === 'Investment' ? null : Boolean(share?.all),
      folio_number: share?.folio ?? folioOf(member, plan, fund),
      fund_scheme: scheme(fund),
      fund_health: {health: isHealthy(fund)},
    };
  };

  return {
    id,
    on: startOf(on),
    cancel_on_or_before: addDays(on, -3),
    amount,
    order_count: orders.length,
    orders_amount: isDone ? carriedOut(instalment).toFixed(2) : orders.length ? '0.0' : 0,
    display_status: status,
    sip_position: isSip ? index : null,
    remaining_transactions_count: monthly ? times - index - 1 : (follower?.instruction.times ?? 0),
    instruction_type: typeOf(instruction),
    transaction_type: does,
    offering: plan,
    expiry_reason: null,
    transaction_steps: stepsOf(status, instalment),
    total_amount: amount,
    instruction_type_code: codeOf(instruction),
    investor_id: member,
    payment: {
      type: payment ? 'IMMEDIATE' : 'AUTOMATIC',
      mode:
        instruction.mode ?? (payment || does !== 'Investment' || instruction.entry ? null : 'Bank Mandate'),
    },
    buy: does !== 'Withdrawal',
    sell: does === 'Withdrawal',
    can_cancel: isScheduled,
    can_modify: isScheduled && does === 'Investment' && !isFirstOfSip(instruction),
    can_skip: isScheduled && monthly && does === 'Investment',
    // The real service sets this for scheduled SIPs too.
    can_have_retry_all_button: canRetry || (isScheduled && monthly),
    can_invest_via_pg: isScheduled && !isPaid(instruction),
    can_retry_pg_now: status === 'Error' && payment !== undefined && !isGivenUp(instruction, today),
    in_progress: status === 'In Progress' || canRetry,
    mode_is_unit: shares.some(({units, all}) => units || all),
    offline: false,
    standing: false,
    instruction: {
      id: instruction.number,
      uuid: instruction.id,
      instruction_type: typeOf(instruction),
      form_type: 'one_click',
      offering: plan,
      offering_template_code: template_code,
      plan_id,
      amount,
      frequency: instruction.weekly ? 'WEEKLY' : isSip ? 'MONTHLY' : null,
      frequency_factor: isSip ? times : null,
      total_installments: isSip ? times : null,
      start_date: startOf(start),
      end_date: monthly ? startOf(dayOfInstalment(instruction, times - 1)) : null,
      last_transaction_id: next?.id ?? id,
      last_transaction_date: startOf(next?.on ?? on),
      annual_increment_rate: instruction.stepUp,
      next_sip_increment_date: monthly ? nextStepUp(instruction, index) : null,
      amount_change_in_last_one_year: monthly ? 'same' : null,
      intent: instruction.intent ?? null,
      portfolio_scan: instruction.intent === 'PORTFOLIO_SCAN',
      portfolio_scan_transactions:
        follower && does !== 'Investment'
          ? {reinvestment: {transaction_id: follower.id, status: statusOf(follower, today)}}
          : {},
      ...(status === 'Error' && follower && {scheduled_transaction_id: follower.id}),
      ...(instruction.stagger && {stagger_info: {type: instruction.stagger}}),
      rebalance: false,
      rebalanced_to: null,
      investment_for_switch: false,
      sip_health: {health: shares.every(({fund}) => isHealthy(fundOf(fund)))},
      user_orders: shares.map(({fund, into}, place) => ({
        ...userOrder(fund, place, (instruction.asked ?? amounts)[place]),
        ...(into && {switch_in: userOrder(into, place)}),
      })),
    },
    orders: [...invalid, ...orders],
    ...(instruction.asked && {
      funds_amount: shares.map(({fund}, place) => {
        const {fund_scheme_id, folio_number} = userOrder(fund, place);
        return {fund_scheme_id, folio_number, amount: amounts[place]};
      }),
    }),
  };
}

const own = ({instructions}: Household) => instructions.filter(({outside, intent}) => !outside || intent);

/** What is due next or under way, the soonest first. */
export function pending(household: Household, today: string, offering?: string) {
  return own(household)
    .filter(({plan}) => !offering || plan === offering)
    .flatMap(instruction => {
      const due = dueUpTo(instruction, today);
      const last = due.at(-1);
      const isOpen =
        last &&
        (last.on === today ||
          retryableOf(last, today).length > 0 ||
          (!isPaid(instruction) && !isGivenUp(instruction, today)));
      const next = nextAfter(instruction, today);
      return [...(isOpen ? [last] : []), ...(next ? [next] : [])];
    })
    .sort((a, b) => a.on.localeCompare(b.on))
    .map(instalment => transactionRecord(household, instalment, today));
}

const KINDS: Record<string, string> = {INVEST: 'Investment', WITHDRAW: 'Withdrawal', SWITCH: 'Switch'};

const STATUS_CODES: Record<string, string> = {Error: 'ERROR', 'Partially Successful': 'SUCCESSFUL_PARTIALLY'};

type Asked = Partial<
  Record<'investor_id' | 'offering' | 'transaction_type' | 'start_date' | 'end_date', string>
>;

const isAll = (text?: string) => !text || text === 'all';
const dayIn = (text: string) => new Date(`${text} UTC`).toISOString().slice(0, 10);

/** What has been carried out, the newest first. */
export function history(household: Household, asked: Asked, today: string) {
  const {investor_id, offering, transaction_type = 'all', start_date, end_date} = asked;
  const from = start_date ? dayIn(start_date) : '';
  const to = end_date ? dayIn(end_date) : today;
  return own(household)
    .filter(
      instruction =>
        (isPaid(instruction) || isGivenUp(instruction, today)) &&
        (isAll(investor_id) || instruction.member === investor_id) &&
        (isAll(offering) || instruction.plan === offering) &&
        (isAll(transaction_type) || instruction.does === KINDS[transaction_type]),
    )
    .flatMap(instruction => dueUpTo(instruction, addDays(today, -1)))
    .filter(instalment => !retryableOf(instalment, today).length)
    .filter(({on}) => on >= from && on <= to)
    .sort((a, b) => b.on.localeCompare(a.on))
    .map(instalment => {
      const {id, on, instruction} = instalment;
      const status = statusOf(instalment, today);
      return {
        id,
        amount: carriedOut(instalment).toFixed(2),
        on: startOf(on),
        offering: instruction.plan,
        transaction_type: instruction.does,
        instruction_type: instruction.entry === 'transferred_in' ? 'Transferred In' : typeOf(instruction),
        instruction_type_code: codeOf(instruction),
        investor_id: instruction.member,
        orders: instruction.shares.map(({fund}) => ({fund_scheme_name: fundOf(fund).name})),
        status_code: STATUS_CODES[status] ?? 'SUCCESSFUL',
        display_status: status,
      };
    });
}

/** The next instalments of the monthly investments, as they will be taken. */
export const nextSips = (household: Household, today: string) =>
  own(household)
    .filter(({monthly, does}) => monthly && does === 'Investment')
    .flatMap(instruction => nextAfter(instruction, today) ?? []);

type Part = {fund: Fund; amount: number};

const bucket = (parts: Part[]) => {
  const fund_ids = [...new Set(parts.map(({fund}) => fund.id))];
  return {fund_ids, count: fund_ids.length, amount: totalOf(parts)};
};

/** The monthly SIP amount, split by how the service rates the funds. */
function sipHealth(parts: Part[]) {
  const bad = bucket(parts.filter(({fund}) => !isHealthy(fund)));
  const rated = (...ratings: number[]) => bucket(parts.filter(({fund}) => ratings.includes(fund.rating)));
  return {
    total_monthly_sip_amount: totalOf(parts),
    monthly_sip_amount_in_bad_funds: bad.amount,
    bad_fund_count: bad.count,
    not_recommended: rated(1, 2),
    neutral: rated(3),
    top_ranked: rated(4),
    recommended: rated(5),
    not_reviewed_or_allowed: rated(),
  };
}

const monthOf = (day: string) => Number(day.slice(0, 4)) * 12 + Number(day.slice(5, 7));

/** Months in a row in which an instalment was paid: the longest run, and the one that still goes on. */
function streaks(days: string[], today: string) {
  let [longest, current, last] = [0, 0, 0];
  for (const month of new Set(days.map(monthOf))) {
    current = month === last + 1 ? current + 1 : 1;
    longest = Math.max(longest, current);
    last = month;
  }
  return {longest, current: monthOf(today) - last > 1 ? 0 : current};
}

/** The longest streak of any customer, in months. */
const LONGEST_STREAK = 143;
const GROWTH = 1.1132;

/** The summary of all SIPs. */
export function sips(household: Household, today: string) {
  const running = nextSips(household, today);
  const paid = doneUpTo(household, today).filter(
    ({instruction: {does, outside}}) => does === 'Investment' && !outside,
  );
  const instalments = paid.filter(({instruction}) => isRecurring(instruction));
  const last = instalments.at(-1);
  const streak = streaks(
    instalments.map(({on}) => on),
    today,
  );
  const missed = last && !running.length ? monthOf(today) - monthOf(last.on) : 0;
  const parts = running.flatMap(({instruction, index}) => {
    const amounts = amountsAt(instruction, index);
    return instruction.shares.map(({fund}, place) => ({fund: fundOf(fund), amount: amounts[place] ?? 0}));
  });
  return {
    last_investment_date: paid.at(-1)?.on ?? '',
    last_sip_date: last?.on ?? '',
    last_sip_amount: last?.amount ?? 0,
    // What the last SIP would have come to, had it gone on.
    current_value: Math.round(
      Array.from({length: missed}, (_, months) => (last?.amount ?? 0) * GROWTH ** (months / 12)).reduce(
        (sum, value) => sum + value,
        0,
      ),
    ),
    inflation_records: [],
    streak_info: {
      current_sip_streak: streak.current,
      longest_sip_streak: streak.longest,
      longest_sip_streak_kv: Math.max(LONGEST_STREAK, streak.longest),
    },
    sip_health: sipHealth(parts),
  };
}
