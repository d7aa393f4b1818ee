/** The service's plans, by the code of their template. */
export const FUND_TYPES = {
  EQUITY: 'equity',
  LONG_TERM_WEALTH_LARGE: 'long_term_wealth_large',
  DEBT: 'debt',
  ELSS: 'elss',
  LIQUID: 'liquid',
  OVERSEAS_EDUCATION: 'overseas_education',
  INDEPENDENT_INCOME: 'independent_income',
  FINANCIAL_FREEDOM: 'financial_freedom',
  DEFENCE_RETIRE: 'defence_retire',
  INDIAN_EDUCATION: 'indian_education',
  BROOKLING: 'brookling',
  WEALTH_BUILDER: 'cobaltis',
  MILESTONE_LONG_TERM: 'milestone_long_term',
  MILESTONE_SHORT_TERM: 'milestone_short_term',
  MILESTONE_ULTRA_SHORT_TERM: 'milestone_ultra_short_term',
  CROREPATI: 'crorepati',
  DEFENCE_CRORE: 'defence_crore',
  CHILD_CROREPATI: 'child_crorepati',
  EMERGENCY_FUND: 'emergency_fund',
  LIFESTYLE_GOALS: 'lifestyle_goals',
  SECURE_GROWTH: 'secure_growth',
  WEALTH_ACCELERATOR: 'wealth_accelerator',
  COBALTIS_PLUS: 'cobaltis_plus',
  OUTSIDE_KOVANTRA: 'outside_kovantra',
  PRINCIPAL_PROTECTION: 'principal_protection',
  PRINCIPAL_PROTECTION_US: 'principal_protection_us',
  SMART_TRANSFER_PLAN: 'smart_transfer_plan',
  LONG_TERM_WEALTH_US: 'long_term_wealth_us',
  SHORT_TERM_MONEY_US: 'short_term_money_us',
  EMERGENCY_FUND_US: 'emergency_fund_us',
  TAX_SAVER_PLAN_US: 'tax_saver_plan_us',
  CASH_MANAGEMENT: 'cash_management_plan',
  ALA_CARTE: 'ala_carte',
  ALA_CARTE_US: 'ala_carte_us',
  SOLVANE_ALA_CARTE_NRI: 'solvane_alacarte_nri',
  SOLVANE_ALA_CARTE: 'solvane_alacarte',
  EXTERNAL: 'external',
  EXTERNAL_INVESTMENTS: 'external-investment',
  STOCKS: 'stocks',
  SPROUTEL: 'child_crorepati',
  FIXED_MATURITY_PLAN: 'fixed_maturity_plan',
  PERSONAL_ASSETS: 'personal_assets',
  FINANCIAL_PLAN: 'financial_plan',
} as const;

export const {
  ALA_CARTE,
  CASH_MANAGEMENT,
  BROOKLING,
  SPROUTEL,
  CROREPATI,
  DEBT,
  ELSS,
  EXTERNAL,
  FINANCIAL_FREEDOM,
  FINANCIAL_PLAN,
  LIFESTYLE_GOALS,
  LIQUID,
  PRINCIPAL_PROTECTION,
  PRINCIPAL_PROTECTION_US,
} = FUND_TYPES;

/** Where a plan stands in lists when its template names no place, or place 0. */
export const DEFAULT_DISPLAY_ORDER = 100;

/** The `source` of the fund catalogue when investors pick the funds themselves. */
export const DIRECT = 'direct';

export const PaymentSteps = {
  PAYMENT_MODES: 'PAYMENT_MODES',
  PAYMENT_NOMINEE_OTP: 'PAYMENT_NOMINEE_OTP',
  NATIVE_PAYMENT_GATEWAY_WEBVIEW: 'NATIVE_PAYMENT_GATEWAY_WEBVIEW',
  UPI_POLL: 'UPI_POLL',
  UPI_PAYMENT: 'UPI_PAYMENT',
} as const;

export const ChangeRequestSteps = {
  STATUS: 'CHANGE_REQUEST_STATUS',
  OTP_SCREEN: 'CHANGE_REQUEST_OTP',
} as const;

export const rupeeSymbol = '₹';
export const thinSpace = '\u2009';

export const EXTERNALINVESTMENT_CALLCASOTP_FULFILLED = 'externalInvestment/callCasOtp/fulfilled';
export const EXTERNALINVESTMENT_CALLCASOTP_REJECTED = 'externalInvestment/callCasOtp/rejected';
