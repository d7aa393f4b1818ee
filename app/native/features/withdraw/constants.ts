import type {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';

export type WithdrawIntent = keyof typeof WITHDRAW_INTENT_TYPE;

export const MF_WITHDRAWAL_STEPS = {
  SELECT_INVESTOR: 'SELECT_INVESTOR',
  SELECT_PLAN: 'SELECT_PLAN',
  WITHDRAW_AMOUNT: 'WITHDRAW_AMOUNT',
  WITHDRAW_FUND_SPLIT: 'WITHDRAW_FUND_SPLIT',
  WITHDRAW_CUSTOMISE: 'WITHDRAW_CUSTOMISE',
  SEARCH_FUND: 'SEARCH_FUND',
  FUND_FACTSHEET: 'FUND_FACTSHEET',
  WITHDRAW_CUSTOMISE_SWITCH: 'WITHDRAW_CUSTOMISE_SWITCH',
  WITHDRAW_SUMMARY: 'WITHDRAW_SUMMARY',
  OTP_SCREEN: 'OTP_SCREEN',
  SUCCESS_SCREEN: 'SUCCESS_SCREEN',
} as const;
export type WithdrawStep = keyof typeof MF_WITHDRAWAL_STEPS;

/** The service picks the funds for an amount, or the investor does. */
export const MF_WITHDRAWAL_FLOW = {RECOMMENDED: 'RECOMMENDED', DIY: 'DIY'} as const;
export type WithdrawFlow = keyof typeof MF_WITHDRAWAL_FLOW;

export const MF_WITHDRAW_FILTER_OPTIONS = {PLAN: 'plan', GAINS: 'gains'} as const;

const gains = (key: string, name: string, value: string, isChecked = false) => ({
  key,
  name,
  value,
  title: name,
  isChecked,
});

export const MF_WITHDRAW_FILTERS = {
  plan: {key: MF_WITHDRAW_FILTER_OPTIONS.PLAN, name: 'Plan', selectedFilter: null, filterOptions: []},
  gains: {
    key: MF_WITHDRAW_FILTER_OPTIONS.GAINS,
    name: 'Gains',
    selectedFilter: null,
    filterOptions: [
      gains('all', 'All Gains', 'all', true),
      gains('long_term', 'Long Term Capital Gains Only', 'long term'),
      gains('short_term', 'Short Term Capital Gains Only', 'short term'),
    ],
  },
};

export const WITHDRAW_BY_KEYS = {
  AMOUNT: 'Amount',
  LONG_TERM: 'Long Term',
  ALL: 'ALL',
  UNITS: 'Units',
} as const;
export type WithdrawBy = (typeof WITHDRAW_BY_KEYS)[keyof typeof WITHDRAW_BY_KEYS];

export const MIN_WITHDRAW_AMOUNT = 100;
export const WITHDRAW_AMOUNT_MULTIPLE = 100;

/** A smaller amount is advised only where the long-term value is at least this much of the one asked for. */
export const BOUNDARY_PERCENT_FOR_TAX_OPTIMISED = 25;
/** The smaller amount must also save this many rupees, and this share of the amount. */
export const MINIMUM_GAINS = 500;
export const GAINS_PERCENTAGE = 0.0025;

/** Percent a year by which the money would have grown. */
export const WITHDRAWAL_RATE_OF_RETURN = 12.5;
export const NUMBER_OF_YEARS_FOR_POTENTIAL_LOSS = 7;
export const REDUCE_WITHDRAWAL_STEPS = [0, 25, 50, 75, 100];

/** Up to so many funds in the cart, the investor is invited to add more. */
export const MINIMUM_CART_QUANTITY = 2;
export const WITHDRAW_DEBOUNCE_DELAY = 1000;

export const WHITELISTED_PLANS_FOR_SWITCH = {
  ALA_CARTE: 'ala_carte',
  LIFESTYLE_GOALS: 'lifestyle_goals',
  CROREPATI: 'crorepati',
  BROOKLING: 'brookling',
  OVERSEAS_EDUCATION: 'overseas_education',
  INDIAN_EDUCATION: 'indian_education',
  SPROUTEL: 'child_crorepati',
  EQUITY: 'equity',
  FINANCIAL_FREEDOM: 'financial_freedom',
};
/** Also for withdrawal plans. */
export const WHITELISTED_PLANS_FOR_STP = {...WHITELISTED_PLANS_FOR_SWITCH};

export const INSTALLMENTS_ALLOWED_FOR_STP_AND_SWP = {
  YEARLY: [2, 3, 4, 5],
  MONTHLY: [3, 6, 12, 24, 36],
  WEEKLY: [4, 8, 12, 16, 20, 24, 28, 32, 36, 40, 44, 48, 52],
};

export const STP_OR_SWP_FREQUENCY = ['Monthly', 'Weekly'];

const ORDINAL_ENDINGS: Record<number, string> = {1: 'st', 2: 'nd', 3: 'rd', 21: 'st', 22: 'nd', 23: 'rd'};
export const STP_OR_SWP_MONTHLY_DAYS = Array.from(
  {length: 30},
  (_, index) => `${index + 1}${ORDINAL_ENDINGS[index + 1] ?? 'th'}`,
);
