// Instructions
export const ONETIME = 'onetime';
export const RECURRING = 'recurring';
export const INVEST = 'invest';
export const FREQUENCY_MONTHLY = 'MONTHLY';
export const FREQUENCY_ONETIME = 'ONE_TIME';
/** How the service's transactions name a monthly SIP. */
export const EVERY_MONTH = 'Every Month';
export const ONE_CLICK = 'one_click';
export const MORE_OPTIONS = 'more_options';
export const CHANGE_PORTFOLIO = 'change_portfolio';
/** Flows after which the transaction page confirms the order that was just placed. */
export const INTENT_LIST = ['invest', 'withdraw', 'modify'];
/** What the `recommended` route parameter preselects. */
export const RECOMMENDED_MAP: Record<number, string> = {1: RECURRING, 2: ONETIME};
export const RECOMMENDED_PREFILL = 1;
export const SIP_MAX_AMOUNT = 999_999_999;

/** What opens the invest wizard; screens pass one as `flow` or `from`. */
export const INVEST_FLOWS = {
  MODIFY_INVESTMENT: 'MODIFY_INVESTMENT',
  INVEST,
  GOAL_CREATION: 'goal_creation',
  FIX_OFF_TRACK: 'fix_off_track',
  INVESTMENT_SUMMARY: 'investment_summary',
  SHORT_INVEST: 'short_invest',
  ADVISORY_INVEST: 'advisory_invest',
} as const;

export const MF_INVESTMENT_TYPES = {
  SIP: {key: 'recurring', value: 'SIP', label: 'SIP'},
  LUMPSUM: {key: 'onetime', value: 'Lumpsum', label: 'One Time'},
  STP: {key: 'stp', value: 'STP', label: 'STP'},
  Switch: {key: 'switch', value: 'Switch', label: 'Switch'},
} as const;

export const INVESTMENT_TYPE_MAP: Record<string, {key: string; value: string}> = {
  recurring: {key: 'recurring', value: 'SIP'},
  onetime: {key: 'onetime', value: 'One Time'},
};

export const MF_INVESTMENT_STEPS = {
  SELECT_INVESTOR: 'SELECT_INVESTOR',
  SELECT_PLAN: 'SELECT_PLAN',
  INVESTMENT_DETAILS: 'INVESTMENT_DETAILS',
  PRODUCT_FUND_SPLIT: 'PRODUCT_FUND_SPLIT',
  CUSTOMISE_FUNDS: 'CUSTOMISE_FUNDS',
  COMPLETE_INVESTMENT_DETAILS: 'COMPLETE_INVESTMENT_DETAILS',
} as const;

export const CUSTOMISE_ACTIONS = {
  AMOUNT_CHANGE: 'amount change',
  ADD_FUND: 'add fund',
  DELETE_FUND: 'delete fund',
} as const;

// Payments
export const IMMEDIATE = 'IMMEDIATE';
/** Debited through a mandate on the scheduled day. */
export const AUTODEBIT = 'automatic';
/** The same, as a transaction reports it. */
export const AUTOMATIC = 'AUTOMATIC';
export const SCHEDULE_PAYMENT = 'schedule';
export const PAY_NOW = 'paynow';
export const NEW_PAYMENTS = 'new_payments';
export const PAYMENT_METHOD_UPI = 'upi';
export const SAVED_UPI = 'saved_upi';
export const PAYMENT_METHOD_NET_BANKING = 'net_banking';
export const PAYMENT_METHOD_DEBIT_CARD = 'debit_card';
export const MANDATE_VIA_UPI = 'mandate_via_upi';
export const PAYMENT_PROVIDER_RAZORPAY = 'RP';

export const CUSTOM_UPI = [
  {
    actions: [
      {
        key: 'custom-upi',
        label: 'New UPI',
        package_name: '',
        name: 'Add New UPI',
        description: 'Add your UPI ID to get request',
      },
    ],
  },
];

// Funds and their performance
/** Whether a fund keeps its income or pays it out. The plans' codes have the same name in another module. */
export const FUND_TYPES = {GROWTH: 'growth', REINVESTMENT: 'reinvest', PAYOUT: 'payout'} as const;
export const TOP_RANKED = 'Top Ranked';
export const NEUTRAL = 'Neutral';
export const NOT_RECOMMENDED = 'Not Recommended';
export const NOT_REVIEWED = 'Not Reviewed';
export const RETURN_3Y_CAGR = '3Y CAGR';
export const RETURN_1Y_CAGR = '1Y CAGR';
export const CAGR_PERIOD = ['3M', '6M', '1Y', '3Y', 'MAX'];
const WEALTH_PERFORMANCE_THREE_MONTH_TAB = '3M';
const WEALTH_PERFORMANCE_ONE_YEAR_TAB = '1Y';
const WEALTH_PERFORMANCE_THREE_YEAR_TAB = '3Y';
const WEALTH_PERFORMANCE_FIVE_YEAR_TAB = '5Y';
export const WEALTH_PERFORMANCE_MAX_TAB = 'MAX';
export const PERFORMANCE_PERIOD = [
  WEALTH_PERFORMANCE_THREE_MONTH_TAB,
  WEALTH_PERFORMANCE_ONE_YEAR_TAB,
  WEALTH_PERFORMANCE_THREE_YEAR_TAB,
  WEALTH_PERFORMANCE_FIVE_YEAR_TAB,
  WEALTH_PERFORMANCE_MAX_TAB,
];
export const PERFORMANCE_INFLATION_PERIOD = [
  {key: 3, label: '3Y'},
  {key: 5, label: '5Y'},
  {key: 10, label: '10Y'},
];
export const ASSET_CLASS = 'asset_class';
export const SUB_ASSET_CLASS = 'sub_asset_class';
export const ASSET_HOLDING = 'asset_holding';
export const MUTUAL_FUNDS = 'MUTUAL_FUNDS';
export const PRODUCTS = {MF: 'MF'} as const;

// Investors, nominees and one-time passwords
/** Any other residency, and none, counts as non-resident. */
export const RESIDENT_TYPE = {RESIDENT: 'resident', NON_RESIDENT: 'non_resident'} as const;
export const NOMINEE_STATUS = {APPROVED: 'approved', ARCHIVED: 'archived', PENDING: 'pending'} as const;
export const REQUIRED_NOMINEE_KEYS = [
  'email',
  'city',
  'phone_number',
  'country',
  'identifier_type',
  'identifier',
  'address',
] as const;
export const RESEND_OTP_EXCEED_MESSAGE = 'Number of requests exceeded. please try again later';

// Remote values and experiments
export const INVEST_INTENT_EXPERIMENT_NAME = 'is_invest_wizard_instruction';
export const NEW_ROUTE = 'new_route';
export const DEFAULT_ROUTE = 'default_route';
export const SELECT_NEW_OFFERING_CTA_TEXT = 'select_new_offering_cta_text';

// A transaction's `display_status`; some are also an order's `status`
export const SCHEDULED = 'Scheduled';
export const IN_PROGRESS = 'In Progress';
export const SUCCESSFUL = 'Successful';
export const PARTIALLY_SCUCCESSFUL = 'Partially Successful';
export const ERROR = 'Error';
/** The payment failed; such orders can be placed again. */
export const FUNDING_ERROR = 'Funding Error';

/** Dates of instructions and payments are Indian dates, wherever the phone is. */
export const TIME_ZONE = 'Asia/Kolkata';
