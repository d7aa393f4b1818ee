import dayjs, {type ManipulateType} from 'dayjs';
import type {FundSchemeRecord} from './funds';

// What canned answers have in common: numbers, days and transactions, written once with their ties, so that an answer only says
// what is its own. An answer is handed out as it is and never changed.

/** A UUID for each number. */
export const uuid = (number: number) => {
  const digits = number.toString(16);
  return `${digits.padStart(8, '0')}-0000-4000-8000-${digits.padStart(12, '0')}`;
};

/** As `uuid`, for what is told apart by 32 digits without dashes. */
export const hexId = (number: number) => uuid(number).replaceAll('-', '');

export const ASSETS = 'https://assets.kovantra.example';
export const CONTENT = 'https://content.kovantra.example';
export const SITE = 'https://www.kovantra.example';

export const daysAfter = (day: string, count: number, unit: ManipulateType = 'day') =>
  dayjs(day).add(count, unit).format('YYYY-MM-DD');

/** The instant at which a day begins in India. */
export const dayStart = (day: string) => new Date(`${day}T00:00+05:30`).toISOString().replace('.000', '');

export const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
export const round = (amount: number, decimals = 2) => Number(amount.toFixed(decimals));

const decimal = (amount: number) => (Number.isInteger(amount) ? amount.toFixed(1) : String(amount));

type UserOrder = {
  id: number;
  fund_scheme_id: number;
  amount: string | null;
  redemption_units: string | null;
  redemption_all: boolean | null;
  folio_number: string | null;
  /** The order for the fund that the money moves to. */
  switch_in?: UserOrder;
  fund_scheme: FundSchemeRecord;
};

/** What an instruction orders of one fund. */
export const userOrder = (id: number, fund: FundSchemeRecord, own: Partial<UserOrder>): UserOrder => ({
  id,
  fund_scheme_id: fund.id,
  amount: null,
  redemption_units: null,
  redemption_all: null,
  folio_number: null,
  ...own,
  fund_scheme: fund,
});

/** Rupees for each fund, and the folio that they go into; without one a new folio is opened. */
export const purchases = (
  firstId: number,
  orders: [fund: FundSchemeRecord, rupees: number, folio?: string | null][],
) =>
  orders.map(([fund, rupees, folio = null], index) =>
    userOrder(firstId + index, fund, {amount: decimal(rupees), folio_number: folio}),
  );

const amountOf = (orders: UserOrder[]) => sum(orders.map(order => Number(order.amount)));

const typeCodes = {'Every Month': 'direct_sip', 'One Time': 'one_time', 'Switch One Time': 'one_time_switch'};

type InstructionOptions = {
  number: number;
  offering: string;
  /** YYYY-MM-DD in India, as all days here. */
  start: string;
  /** Of an SIP; without them the instruction is carried out once. */
  installments?: number;
  userOrders: UserOrder[];
  /** The latest or next transaction, when it isn't the one of the same number. */
  last?: {number: number; day: string};
  own?: object;
};

/** What the investor has asked for, once or each month. */
export function instruction({
  number,
  offering,
  start,
  installments,
  userOrders,
  last = {number, day: start},
  own,
}: InstructionOptions) {
  const isSwitch = userOrders.some(order => order.switch_in);
  const type: keyof typeof typeCodes = installments
    ? 'Every Month'
    : isSwitch
      ? 'Switch One Time'
      : 'One Time';
  return {
    id: 1_000_000 + number,
    instruction_type: type,
    form_type: 'one_click',
    offering,
    last_transaction_id: uuid(last.number),
    last_transaction_date: dayStart(last.day),
    amount: Math.floor(amountOf(userOrders)),
    frequency_factor: installments ?? null,
    rebalance: false,
    uuid: uuid(1_000_000 + number),
    portfolio_scan: false,
    portfolio_scan_transactions: {},
    start_date: dayStart(start),
    end_date: installments ? dayStart(daysAfter(start, installments - 1, 'month')) : null,
    frequency: installments ? 'MONTHLY' : null,
    amount_change_in_last_one_year: installments ? 'same' : null,
    intent: null,
    rebalanced_to: null,
    ...(isSwitch && {switch_out_funds_current_value: 0}),
    user_orders: userOrders,
    annual_increment_rate: installments ? 0.1 : 0,
    total_installments: installments ?? null,
    investment_for_switch: false,
    next_sip_increment_date: installments ? daysAfter(start, 1, 'year') : null,
    ...own,
  };
}

type Instruction = ReturnType<typeof instruction>;

const orderStatuses = {
  PG_INITIATED: 'Payment Initiated through Payment Gateway',
  EXPORTED: 'Sent to AMC',
  CONFIRMED: 'Successful',
};

/** The orders of a transaction under way: one for each fund of its instruction. */
export const placedOrders = (
  {user_orders}: Instruction,
  {
    number,
    day,
    code,
    allotted,
  }: {
    number: number;
    day: string;
    code: keyof typeof orderStatuses;
    /** What the fund house gave for each order. */
    allotted?: {r_units: string; r_amount: string; nav: string; order_response_date: string}[];
  },
) =>
  user_orders.map(({amount, folio_number, fund_scheme}, index) => ({
    id: uuid(number * 100 + index),
    r_units: allotted?.[index]?.r_units ?? '0.0',
    r_amount: allotted?.[index]?.r_amount ?? '0.0',
    amount,
    successful_amount: code === 'PG_INITIATED' ? null : Number(amount),
    redemption_units: null,
    fund_scheme_name: fund_scheme.name,
    scheduled_debit_date: `${day}T00:00:00+05:30`,
    order_response_date: allotted?.[index]?.order_response_date ?? null,
    status: orderStatuses[code],
    status_code: code,
    folio_no_for_record: folio_number,
    fund_scheme_id: fund_scheme.id,
    order_type: 'INVEST',
    nav: allotted?.[index]?.nav ?? null,
    can_retry: false,
    ecs_retry: true,
    redemption_all: false,
  }));

type PlacedOrder = ReturnType<typeof placedOrders>[number];

const steps = [
  'Money transfer requested',
  'Confirmed by Bank',
  'Sent to MF companies',
  'Confirmed by MF companies',
];

/** How far the orders have come: the day of each step, which steps are `done`, and how many of them list the orders. */
export const transactionSteps = (
  orders: PlacedOrder[],
  {days, done, listed = 1}: {days: [string, string, string, string]; done: number[]; listed?: number},
) =>
  steps.map((state, index) => ({
    state,
    status: done.includes(index) ? 'Success' : 'Unknown',
    date: days[index],
    amount: sum(orders.map(order => Number(order.amount))),
    ...(index < listed && {
      orders: orders.map(({amount, fund_scheme_name, status_code}) => ({
        amount: Number(amount),
        scheme: fund_scheme_name,
        status: status_code,
        custom_status: 'Success',
      })),
    }),
  }));

const monthOf = (instant: string) => Number(instant.slice(0, 4)) * 12 + Number(instant.slice(5, 7));

type TransactionOptions = {
  number: number;
  day: string;
  investor: string;
  type?: 'Investment' | 'Withdrawal' | 'Switch';
  /** None while the transaction is only scheduled. */
  orders?: PlacedOrder[];
  payment?: {type: string; mode: string | null};
  own?: object;
};

/** One instalment of an instruction, or the whole of it when it is carried out once. */
export function transaction(
  order: Instruction,
  {number, day, investor, type = 'Investment', orders = [], payment, own}: TransactionOptions,
) {
  const {instruction_type, offering, total_installments, user_orders} = order;
  const isScheduled = orders.length === 0;
  const isDone = orders.some(({status_code}) => status_code === 'CONFIRMED');
  const isInUnits = user_orders.some(({redemption_units}) => redemption_units);
  const position = monthOf(dayStart(day)) - monthOf(order.start_date);
  const amount = amountOf(user_orders);
  return {
    id: uuid(number),
    on: dayStart(day),
    cancel_on_or_before: day,
    amount,
    order_count: orders.length,
    orders_amount: isScheduled ? 0 : decimal(round(sum(orders.map(({r_amount}) => Number(r_amount))))),
    display_status: isScheduled ? 'Scheduled' : isDone ? 'Successful' : 'In Progress',
    sip_position: total_installments ? position : null,
    remaining_transactions_count: total_installments
      ? total_installments - position - (isScheduled ? 0 : 1)
      : 0,
    instruction_type,
    transaction_type: type,
    offering,
    expiry_reason: null,
    transaction_steps: null,
    total_amount: amount,
    instruction_type_code: typeCodes[instruction_type],
    investor_id: investor,
    ...(payment && {payment}),
    buy: !isInUnits,
    can_cancel: isScheduled,
    can_have_retry_all_button: false,
    can_invest_via_pg: false,
    can_modify: isScheduled,
    can_retry_pg_now: false,
    in_progress: !isScheduled && !isDone,
    mode_is_unit: isInUnits,
    offline: false,
    sell: isInUnits && type === 'Withdrawal',
    standing: false,
    can_skip: false,
    ...own,
    instruction: order,
    orders,
  };
}
