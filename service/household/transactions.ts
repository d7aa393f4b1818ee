/*
 * Turns the instructions of a household into the transaction views: what is pending, what is done,
 * and how the monthly investments stand. The instalments come from dueUpTo and nextAfter, and
 * transactionRecord expands one of them into a full record whose status follows from its day and
 * payment. pending uses these records, whereas history builds shorter ones and sips adds up
 * figures. Days are compared as text throughout, which works because year, month and day stand in
 * that order. Nothing here changes the household.
 */
import {addDays, addMonths, startOf} from './days';
import {fundOf, navOf} from './funds';
import {idFor, numberFor} from './ids';
import {amountsAt, dueUpTo, type Instalment, isPaid, nextAfter} from './instalments';
import type {Household, Instruction} from './model';
import {folioOf} from './positions';
import {isHealthy, scheme} from './schemes';

/**
 * The first code of each pair is for a single order, the second for a monthly one; codeOf picks by
 * that position.
 */
const CODES = {
  Investment: ['one_time', 'direct_sip'],
  Withdrawal: ['one_time', 'recurring_withdrawal'],
  Switch: ['one_time_switch', 'recurring_switch'],
} as const;
export const codeOf = ({does, monthly}: Instruction) => CODES[does][monthly ? 1 : 0];

/**
 * Monthly orders read the same whatever they do; only a single switch has wording of its own.
 */
const typeOf = ({does, monthly}: Instruction) =>
  monthly ? 'Every Month' : does === 'Switch' ? 'Switch One Time' : 'One Time';

/** Orders are under way on their day, and done on the next. */
function statusOf({instruction, on}: Instalment, today: string) {
  // The order of the tests counts. A failed payment wins over any date, and a waiting one stays
  // 'Scheduled' even after its day has passed. Otherwise an order for the 10th is 'Scheduled' on
  // the 9th, 'In Progress' on the 10th and 'Successful' on the 11th.
  if (instruction.payment === 'failed') return 'Funding Error';
  if (on > today || instruction.payment === 'waiting') return 'Scheduled';
  return on === today || instruction.payment === 'initiated' ? 'In Progress' : 'Successful';
}

/**
 * The position doubles as the number of days after the order on which a step is dated; the first
 * step alone is shown as a success.
 */
const STEPS = [
  'Money transfer requested',
  'Confirmed by Bank',
  'Sent to MF companies',
  'Confirmed by MF companies',
] as const;

export function transactionRecord(household: Household, instalment: Instalment, today: string) {
  const {instruction, id, on, index, amount} = instalment;
  const {does, shares, member, plan, monthly, payment, times, start} = instruction;
  // Runs parallel to shares: the amount at a place belongs to the share at that place.
  const amounts = amountsAt(instruction, index);
  const status = statusOf(instalment, today);
  const isScheduled = status === 'Scheduled';
  const isDone = status === 'Successful';
  const canPay = does === 'Investment' && (payment === 'waiting' || payment === 'failed');
  // If the household has no such plan, the plan's own code serves as the template and plan_id
  // stays null.
  const {plan_id, template_code} = household.plans.find(({code}) => code === plan) ?? {
    plan_id: null,
    template_code: plan,
  };
  // Counted from today, not from this instalment, so an old record also points to the coming one.
  const next = nextAfter(instruction, today);

  // Units and amounts are filled in only once the order is done, at the price of the order's day:
  // 5000 at 40 gives '125.000'. Before that they read '0.0', and the response date and price are
  // null.
  const orderOf = (place: number) => {
    const share = shares[place] ?? {fund: '', amount: 0};
    const fund = fundOf(share.fund);
    const ordered = amounts[place] ?? 0;
    const nav = navOf(fund, on);
    return {
      id: idFor(`${id} order ${place}`),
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
      status: isDone ? 'Successful' : payment === 'failed' ? 'Funding Error' : 'Sent to AMC',
      status_code: isDone ? 'CONFIRMED' : payment === 'failed' ? 'PG_FAILED' : 'EXPORTED',
      folio_no_for_record: share.folio ?? folioOf(member, plan, fund),
      order_type: does === 'Investment' ? 'INVEST' : 'REDEEM',
      nav: isDone ? String(nav) : null,
      can_retry: payment === 'failed',
      ecs_retry: true,
    };
  };
  // A scheduled instalment has no orders yet, so order_count is 0. A failed one does list its
  // orders, each open to a retry.
  const orders = isScheduled ? [] : shares.map((_, place) => orderOf(place));

  // Describes one side of a share. For the target of a switch it is called without an amount,
  // which then becomes null.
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

  // Positions count from 0: with 12 instalments, index 0 leaves 11 to go, and the last falls 11
  // months after the start. The next increment is due at the coming full year, so index 14 gives
  // 12 × (1 + 1) = 24 months after the start. orders_amount is the amount when done, the text
  // '0.0' when orders exist but aren't done, and the number 0 without orders. An instruction with
  // no payment state counts as automatic, by bank mandate unless it names another mode.
  return {
    id,
    on: startOf(on),
    cancel_on_or_before: addDays(on, -3),
    amount,
    order_count: orders.length,
    orders_amount: isDone ? amount.toFixed(2) : orders.length ? '0.0' : 0,
    display_status: status,
    sip_position: monthly ? index : null,
    remaining_transactions_count: monthly ? times - index - 1 : 0,
    instruction_type: typeOf(instruction),
    transaction_type: does,
    offering: plan,
    expiry_reason: null,
    transaction_steps:
      status === 'In Progress'
        ? STEPS.map((state, place) => ({
            state,
            status: place ? 'Unknown' : 'Success',
            date: addDays(on, place),
            amount,
          }))
        : null,
    total_amount: amount,
    instruction_type_code: codeOf(instruction),
    investor_id: member,
    payment: {
      type: payment ? 'IMMEDIATE' : 'AUTOMATIC',
      mode: instruction.mode ?? (payment ? null : 'Bank Mandate'),
    },
    buy: does !== 'Withdrawal',
    sell: does === 'Withdrawal',
    can_cancel: isScheduled,
    can_modify: isScheduled && does === 'Investment',
    can_skip: isScheduled && monthly,
    can_have_retry_all_button: payment === 'failed',
    can_invest_via_pg: canPay,
    can_retry_pg_now: canPay,
    in_progress: status === 'In Progress',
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
      frequency: monthly ? 'MONTHLY' : null,
      frequency_factor: monthly ? times : null,
      total_installments: monthly ? times : null,
      start_date: startOf(start),
      end_date: monthly ? startOf(addMonths(start, times - 1)) : null,
      last_transaction_id: next?.id ?? id,
      last_transaction_date: startOf(next?.on ?? on),
      annual_increment_rate: instruction.stepUp,
      next_sip_increment_date: monthly ? addMonths(start, 12 * (Math.floor(index / 12) + 1)) : null,
      amount_change_in_last_one_year: monthly ? 'same' : null,
      intent: instruction.intent ?? null,
      portfolio_scan: instruction.intent === 'PORTFOLIO_SCAN',
      portfolio_scan_transactions: {},
      rebalance: false,
      rebalanced_to: null,
      investment_for_switch: false,
      sip_health: {health: shares.every(({fund}) => isHealthy(fundOf(fund)))},
      user_orders: shares.map(({fund, into}, place) => ({
        ...userOrder(fund, place, amounts[place]),
        ...(into && {switch_in: userOrder(into, place)}),
      })),
    },
    orders,
  };
}

/**
 * Orders placed outside are left out unless they carry an intent.
 */
const own = ({instructions}: Household) => instructions.filter(({outside, intent}) => !outside || intent);

/** What is due next or under way, the soonest first. */
export function pending(household: Household, today: string, offering?: string) {
  return own(household)
    .filter(({plan}) => !offering || plan === offering)
    .flatMap(instruction => {
      const due = dueUpTo(instruction, today);
      // Takes the last entry as the latest, so dueUpTo has to answer in order of days. It is
      // undefined when nothing has fallen due.
      const last = due.at(-1);
      // The latest instalment still counts as open on its own day, or for as long as its
      // instruction isn't paid.
      const isOpen = last && (last.on === today || !isPaid(instruction));
      const next = nextAfter(instruction, today);
      // One instruction can give two entries, the open instalment and the one after it, or none at
      // all. Sorting happens before the records are built, while the days are still plain text.
      return [...(isOpen ? [last] : []), ...(next ? [next] : [])];
    })
    .sort((a, b) => a.on.localeCompare(b.on))
    .map(instalment => transactionRecord(household, instalment, today));
}

/**
 * Translates the words of a request into those of the instructions. An unknown word finds nothing
 * here, matches no instruction and so yields an empty history.
 */
const KINDS: Record<string, string> = {INVEST: 'Investment', WITHDRAW: 'Withdrawal', SWITCH: 'Switch'};

type Asked = Partial<
  Record<'investor_id' | 'offering' | 'transaction_type' | 'start_date' | 'end_date', string>
>;

/**
 * A filter that is absent or 'all' lets everything through.
 */
const isAll = (text?: string) => !text || text === 'all';
/**
 * Reading the text as UTC keeps the day from moving with the server's time zone: '5 Jan 2024'
 * gives '2024-01-05', where local midnight in India would still be the 4th in UTC. Text that is no
 * date throws a RangeError.
 */
const dayIn = (text: string) => new Date(`${text} UTC`).toISOString().slice(0, 10);

/** What has been carried out, the newest first. */
export function history(household: Household, asked: Asked, today: string) {
  const {investor_id, offering, transaction_type = 'all', start_date, end_date} = asked;
  // Without a start date there is no lower bound.
  const from = start_date ? dayIn(start_date) : '';
  // Even with today or a later day as the end, entries stop at yesterday, since dueUpTo is asked
  // only that far. That fits statusOf, where an order is done on the day after its own.
  const to = end_date ? dayIn(end_date) : today;
  return own(household)
    .filter(
      instruction =>
        isPaid(instruction) &&
        (isAll(investor_id) || instruction.member === investor_id) &&
        (isAll(offering) || instruction.plan === offering) &&
        (isAll(transaction_type) || instruction.does === KINDS[transaction_type]),
    )
    .flatMap(instruction => dueUpTo(instruction, addDays(today, -1)))
    .filter(({on}) => on >= from && on <= to)
    .sort((a, b) => b.on.localeCompare(a.on))
    .map(({id, amount, on, instruction}) => ({
      id,
      amount: amount.toFixed(2),
      on: startOf(on),
      offering: instruction.plan,
      transaction_type: instruction.does,
      instruction_type_code: codeOf(instruction),
      investor_id: instruction.member,
      orders: instruction.shares.map(({fund}) => ({fund_scheme_name: fundOf(fund).name})),
      status_code: 'SUCCESSFUL',
      display_status: 'Successful',
    }));
}

/** The next instalments of the monthly investments, as they will be taken. */
export const nextSips = (household: Household, today: string) =>
  own(household)
    .filter(({monthly, does}) => monthly && does === 'Investment')
    .flatMap(instruction => nextAfter(instruction, today) ?? []);

/** What the monthly investments look like together. */
export function sips(household: Household, today: string) {
  // Holds one coming instalment for each monthly investment that still has one; those that have
  // run out drop away.
  const running = nextSips(household, today);
  // Unlike history, this includes today's instalments. Sorting by day lets at(-1) find the latest.
  const paid = own(household)
    .filter(instruction => instruction.does === 'Investment' && isPaid(instruction))
    .flatMap(instruction => dueUpTo(instruction, today))
    .sort((a, b) => a.on.localeCompare(b.on));
  // Divides by an average month of 30.4375 days, so 100 days make 3 months. The result can differ
  // from calendar months by a day or so, and a start in the future gives 0.
  const months = (from: string) =>
    Math.max(0, Math.floor((Date.parse(today) - Date.parse(from)) / 2_629_800_000));
  // The streak is the age of the oldest investment still running. The check for an empty list is
  // needed because Math.max without arguments answers -Infinity.
  const streak = running.length ? Math.max(...running.map(({instruction}) => months(instruction.start))) : 0;
  // Splits each coming instalment into its funds, so that the share going into unhealthy ones can
  // be summed separately.
  const parts = running.flatMap(({instruction, index}) => {
    const amounts = amountsAt(instruction, index);
    return instruction.shares.map(({fund}, place) => ({fund: fundOf(fund), amount: amounts[place] ?? 0}));
  });
  const sum = (some: typeof parts) => some.reduce((total, {amount}) => total + amount, 0);
  // Filtering keeps the order by day, so the last one left is the latest monthly instalment. With
  // none, the date below is null and the amounts are 0.
  const lastSip = paid.filter(({instruction}) => instruction.monthly).at(-1);
  return {
    last_investment_date: paid.at(-1)?.on ?? null,
    last_sip_date: lastSip?.on ?? null,
    last_sip_amount: lastSip?.amount ?? 0,
    current_value: lastSip?.amount ?? 0,
    inflation_records: [],
    streak_info: {
      current_sip_streak: streak,
      longest_sip_streak: streak,
      longest_sip_streak_kv: 83 + numberFor('longest', 10),
    },
    sip_health: {
      total_monthly_sip_amount: sum(parts),
      monthly_sip_amount_in_bad_funds: sum(parts.filter(({fund}) => !isHealthy(fund))),
    },
  };
}
