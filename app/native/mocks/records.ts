// What canned answers have in common: funds and transactions, written once with their ties, so that an answer only says what
// is its own. An answer is handed out as it is and never changed.

const subAssetClasses = {
  LIQUID: ['Liquid', 'DEBT', 4],
  OVERNIGHT: ['Overnight', 'DEBT', 2],
  ULTRA_SHORT: ['Ultra Short', 'DEBT', 2],
  FLOATER: ['Floater', 'DEBT', 2],
  MONEY_MARKET: ['Money Market', 'DEBT', 2],
  MEDIUM_TERM: ['Medium Term', 'DEBT', 2],
  LARGE_CAP: ['Large Cap', 'EQUITY', 1],
  MID_CAP: ['Mid Cap', 'EQUITY', 1],
  LARGE_AND_MID_CAP: ['Large & Mid Cap', 'EQUITY', 1],
  FLEXI_CAP: ['Flexi Cap', 'EQUITY', 1],
  FOCUSED: ['Focused', 'EQUITY', 1],
  VALUE: ['Value', 'EQUITY', 1],
  TAX_SAVING: ['Tax Saving', 'EQUITY', 3],
  US_EQUITY: ['US Equity', 'INTERNATIONAL_EQUITY', 1],
  GOLD: ['Gold', 'PRECIOUS_METALS', 1],
} as const;

const assetClasses = {
  DEBT: 'Debt',
  EQUITY: 'Equity',
  INTERNATIONAL_EQUITY: 'International Equity',
  PRECIOUS_METALS: 'Precious Metals',
};

const daysTo = (last: number) => Array.from({length: last}, (_, index) => index + 1);

/** A UUID of its own for each record: `uuid(7)`. */
export const uuid = (number: number) =>
  `${number.toString(16).padStart(8, '0')}-0000-4000-8000-${number.toString(16).padStart(12, '0')}`;

export const logoUrl = (file: string) => `https://assets.kovantra.example/assets/amc/icon/${file}.png`;

/** What a fund's record says of its kind, unless a fund has rules of its own. */
function makeFundScheme(
  id: number,
  name: string,
  kind: keyof typeof subAssetClasses,
  amcCode: string,
  hasSip = true,
) {
  const [subName, asset, typeId] = subAssetClasses[kind];
  const isTaxSaving = kind === 'TAX_SAVING';
  return {
    id,
    code: String(id),
    name,
    web_link: '',
    additional_investment_amount: isTaxSaving ? 500 : 1000,
    first_investment_amount: isTaxSaving ? 500 : asset === 'DEBT' ? 5000 : 1000,
    investment_in_multiples_of: isTaxSaving ? 500 : 100,
    asset_class: {name: assetClasses[asset], code: asset as string},
    sub_asset_class: {name: subName as string, code: kind as string},
    logo_url: logoUrl(amcCode.toLowerCase()),
    taxability: asset === 'EQUITY' ? 'equity' : 'non_equity',
    amc_code: amcCode,
    min_sip_amount: hasSip ? (isTaxSaving ? 500 : 1000) : null,
    sip_allowed_dates: hasSip ? daysTo(28) : [],
    stp_allowed_dates: hasSip ? [1, 10] : [],
    max_sip_amount: hasSip ? '999999999.0' : '9999999999.0',
    fund_level_recommendation: 4 as number | null,
    fund_type_id: typeId as number,
    lumpsum_order_allowed: true,
    sip_order_allowed: hasSip,
    sip_amount_multiple: 100,
    min_withdrawal_amount: asset === 'DEBT' ? '500.0' : '1000.0',
  };
}

export type FundSchemeRecord = ReturnType<typeof makeFundScheme>;

/** A fund, with whatever it has other than the rest of its kind. */
export const fundScheme = (
  id: number,
  name: string,
  kind: keyof typeof subAssetClasses,
  amcCode: string,
  {hasSip, ...own}: Partial<FundSchemeRecord> & {hasSip?: boolean} = {},
): FundSchemeRecord => ({...makeFundScheme(id, name, kind, amcCode, hasSip), ...own});

/** The funds that the canned answers are made of. */
export const funds = {
  liquid: fundScheme(1201, 'Aravali Liquid Fund (G)', 'LIQUID', 'AR', {min_withdrawal_amount: '0.0'}),
  overnight: fundScheme(1202, 'Nilgiri Overnight Fund (G)', 'OVERNIGHT', 'NG', {hasSip: false}),
  ultraShort: fundScheme(1203, 'Sahyadri Ultra Short Fund (G)', 'ULTRA_SHORT', 'SY'),
  floater: fundScheme(1204, 'Aravali Floater Fund (G)', 'FLOATER', 'AR'),
  moneyMarket: fundScheme(1205, 'Kaveri Money Market Fund (G)', 'MONEY_MARKET', 'KV'),
  mediumTerm: fundScheme(1206, 'Nilgiri Medium Term Fund (D-Q)', 'MEDIUM_TERM', 'NG'),
  largeCap: fundScheme(1301, 'Kaveri Large Cap Fund (G)', 'LARGE_CAP', 'KV', {fund_level_recommendation: 5}),
  midCap: fundScheme(1302, 'Sahyadri Mid Cap Fund (G)', 'MID_CAP', 'SY'),
  largeAndMidCap: fundScheme(1303, 'Aravali Large & Mid Cap Fund (G)', 'LARGE_AND_MID_CAP', 'AR'),
  flexiCap: fundScheme(1304, 'Nilgiri Flexi Cap Fund (G)', 'FLEXI_CAP', 'NG', {fund_level_recommendation: 5}),
  focused: fundScheme(1305, 'Kaveri Focused Fund (G)', 'FOCUSED', 'KV', {fund_level_recommendation: 3}),
  value: fundScheme(1306, 'Sahyadri Value Fund (G)', 'VALUE', 'SY'),
  taxSaving: fundScheme(1307, 'Aravali Tax Saving Fund (G)', 'TAX_SAVING', 'AR'),
  usEquity: fundScheme(1401, 'Kaveri US Equity Fund (G)', 'US_EQUITY', 'KV'),
  gold: fundScheme(1501, 'Nilgiri Gold Fund (G)', 'GOLD', 'NG', {fund_level_recommendation: null}),
};

export type Order = {
  fund: FundSchemeRecord;
  /** Rupees; none where units are redeemed. */
  amount?: number;
  units?: string;
  redemptionAll?: boolean;
  folio?: string | null;
  /** The fund that the money moves to. */
  switchIn?: {fund: FundSchemeRecord; folio?: string | null};
  /** What the fund house allotted. */
  allotted?: {units: string; amount: string; nav: string; on: string};
};

export type TransactionOptions = {
  number: number;
  /** The calendar day in India, YYYY-MM-DD. */
  day: string;
  type?: 'Investment' | 'Withdrawal' | 'Switch';
  status?: 'Scheduled' | 'In Progress' | 'Successful';
  offering: string;
  userOrders: Order[];
  /** Of a SIP; none makes it a single transaction. */
  installments?: number;
  remaining?: number;
  position?: number | null;
  incrementRate?: number;
  start?: string;
  end?: string;
  intent?: string | null;
  investor?: number;
  /** Whatever else the record has of its own. */
  own?: Record<string, unknown>;
  ownInstruction?: Record<string, unknown>;
};

const rupees = (amount: number) => (Number.isInteger(amount) ? amount.toFixed(1) : String(amount));

/** The instant at which a day begins in India. */
export const dayStart = (day: string) =>
  new Date(`${day}T00:00:00+05:30`).toISOString().replace('.000Z', 'Z');

const yearAfter = (day: string) => `${Number(day.slice(0, 4)) + 1}${day.slice(4)}`;

const userOrder = (number: number) => (order: Order, index: number) => ({
  id: number * 100 + index,
  fund_scheme_id: order.fund.id,
  amount: order.amount === undefined ? null : rupees(order.amount),
  redemption_units: order.units ?? null,
  redemption_all: order.redemptionAll ?? null,
  folio_number: order.folio ?? null,
  ...(order.switchIn && {
    switch_in: {
      id: number * 100 + 50 + index,
      fund_scheme_id: order.switchIn.fund.id,
      amount: order.amount === undefined ? null : rupees(order.amount),
      redemption_units: null,
      redemption_all: null,
      folio_number: order.switchIn.folio ?? null,
      fund_scheme: order.switchIn.fund,
    },
  }),
  fund_scheme: order.fund,
});

const orderStates = {
  'In Progress': ['Payment Initiated through Payment Gateway', 'PG_INITIATED'],
  Successful: ['Successful', 'CONFIRMED'],
} as const;

function placedOrder(
  {fund, amount = 0, folio = null, allotted}: Order,
  index: number,
  {number, day, status}: {number: number; day: string; status: keyof typeof orderStates},
) {
  const [text, code] = orderStates[status];
  return {
    id: uuid(number * 100 + index),
    r_units: allotted?.units ?? '0.0',
    r_amount: allotted?.amount ?? '0.0',
    amount: rupees(amount),
    successful_amount: allotted ? amount : null,
    redemption_units: null,
    fund_scheme_name: fund.name,
    scheduled_debit_date: `${day}T00:00:00+05:30`,
    order_response_date: allotted?.on ?? null,
    status: text,
    status_code: code,
    folio_no_for_record: folio,
    fund_scheme_id: fund.id,
    order_type: 'INVEST',
    nav: allotted?.nav ?? null,
    can_retry: false,
    ecs_retry: true,
    redemption_all: false,
  };
}

const stepStates = [
  'Money transfer requested',
  'Confirmed by Bank',
  'Sent to MF companies',
  'Confirmed by MF companies',
];

/** How far a transaction in progress has come; the first `done` steps are through. */
export const transactionSteps = (day: string, orders: Order[], done: number) => {
  const amount = Math.floor(orders.reduce((sum, order) => sum + (order.amount ?? 0), 0));
  return stepStates.map((state, index) => ({
    state,
    status: index < done ? 'Success' : 'Unknown',
    date: day,
    amount,
    ...(index === 0 && {
      orders: orders.map(order => ({
        amount: Math.floor(order.amount ?? 0),
        scheme: order.fund.name,
        status: 'PG_INITIATED',
        custom_status: 'Success',
      })),
    }),
  }));
};

/** A transaction with its instruction and orders, whose numbers, days and sums fit each other. */
export function transaction({
  number,
  day,
  type = 'Investment',
  status = 'Scheduled',
  offering,
  userOrders,
  installments,
  remaining = 0,
  position = null,
  incrementRate = 0,
  start = day,
  end,
  intent = null,
  investor = 1,
  own,
  ownInstruction,
}: TransactionOptions) {
  const total = userOrders.reduce((sum, order) => sum + (order.amount ?? 0), 0);
  const isSwitch = type === 'Switch';
  const kind = installments ? 'Every Month' : isSwitch ? 'Switch One Time' : 'One Time';
  const orders =
    status === 'Scheduled'
      ? []
      : userOrders.map((order, index) => placedOrder(order, index, {number, day, status}));
  const realised = orders.reduce((sum, order) => sum + Number(order.r_amount), 0);
  return {
    id: uuid(number),
    on: dayStart(day),
    cancel_on_or_before: day,
    amount: total,
    order_count: orders.length,
    orders_amount: orders.length ? rupees(Math.round(realised * 100) / 100) : 0,
    display_status: status as string,
    sip_position: position,
    remaining_transactions_count: remaining,
    instruction_type: kind,
    transaction_type: type as string,
    offering,
    expiry_reason: null,
    transaction_steps: status === 'In Progress' ? transactionSteps(day, userOrders, 1) : null,
    total_amount: total,
    instruction_type_code: installments ? 'direct_sip' : isSwitch ? 'one_time_switch' : 'one_time',
    investor_id: uuid(investor),
    payment: {type: 'AUTOMATIC', mode: null as string | null},
    buy: type === 'Investment',
    can_cancel: status === 'Scheduled',
    can_have_retry_all_button: false,
    can_invest_via_pg: false,
    can_modify: status === 'Scheduled' && type === 'Investment',
    can_retry_pg_now: false,
    in_progress: status === 'In Progress',
    mode_is_unit: userOrders.some(order => order.units !== undefined),
    offline: false,
    sell: type === 'Withdrawal',
    standing: false,
    can_skip: status === 'Scheduled' && installments !== undefined,
    ...own,
    instruction: {
      id: 500000 + number,
      instruction_type: kind,
      form_type: 'one_click' as string | null,
      offering,
      last_transaction_id: uuid(number),
      last_transaction_date: dayStart(day),
      amount: Math.floor(total),
      frequency_factor: installments ?? null,
      rebalance: false,
      uuid: uuid(500000 + number),
      portfolio_scan: intent === 'PORTFOLIO_SCAN',
      portfolio_scan_transactions: {},
      start_date: dayStart(start),
      end_date: end ? dayStart(end) : null,
      frequency: installments ? 'MONTHLY' : null,
      amount_change_in_last_one_year: (installments ? 'same' : null) as string | null,
      intent,
      rebalanced_to: null,
      ...(isSwitch && {switch_out_funds_current_value: 0}),
      user_orders: userOrders.map(userOrder(number)),
      annual_increment_rate: incrementRate,
      total_installments: installments ?? null,
      investment_for_switch: false,
      next_sip_increment_date: installments ? yearAfter(start) : null,
      ...ownInstruction,
    },
    orders,
  };
}

export type TransactionRecord = ReturnType<typeof transaction>;
