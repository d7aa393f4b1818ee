/** What the user graph is asked for: figures summed by groupings, every holding, or only the record's version. */
export const AGGREGATED = 'AGGREGATED';
export const DETAILED = 'DETAILED';
export const VERSION = 'VERSION';
export type QueryType = typeof AGGREGATED | typeof DETAILED | typeof VERSION;

// The groupings of holdings
export const MEMBER_OFFERING_PRODUCT_GROUP_MANAGED_BY = 'member_offering_product_group_managed_by';
export const ASSET_CLASS_SUB_ASSET_CLASS_PRODUCT_GROUP = 'asset_class_sub_asset_class_product_group';
export const MEMBER_OFFERING_PRODUCT_GROUP = 'member_offering_product_groups';
export const MEMBER_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY = 'member_asset_class_product_group_managed_by';
export const MEMBER_GROUP_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY =
  'member_group_asset_class_product_group_managed_by';
export const ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY = 'asset_class_product_group_managed_by';
export const MEMBER_PRODUCT_GROUP_MANAGED_BY = 'member_product_group_managed_by';
export const MEMBER_GROUP_PRODUCT_GROUP_MANAGED_BY = 'member_group_product_group_managed_by';
export const OFFERING_PRODUCT_GROUP_MANAGED_BY = 'offering_product_group_managed_by';
export const ASSET_CLASS_PRODUCT_GROUP = 'asset_class_product_group';
export const MEMBER_PRODUCT_GROUP = 'member_product_groups';
export const OFFERING_PRODUCT_GROUP = 'offering_product_groups';
export const MEMBER_OFFERING = 'member_offerings';
export const OFFERING_ASSET_CLASS = 'offering_asset_class';
export const MEMBER_ASSET_CLASS = 'member_asset_class';
export const PRODUCT_GROUP_MANAGED_BY = 'product_group_managed_by';
export const MEMBERS = 'members';
export const OFFERINGS = 'offerings';
/** The grouping; `MANAGED_BY` names the managers. */
export const MANAGEDBY = 'managed_by';
export const PRODUCT_GROUPS = 'product_groups';
export const ASSET_CLASS = 'asset_class';
export const USER = 'user';
export const INSTRUMENT_MANAGED_BY = 'instrument_managed_by';
export const MEMBER_INSTRUMENT_OFFERING_MANAGED_BY = 'member_instrument_offering_managed_by';
export const INSTRUMENT_OFFERING_MANAGED_BY = 'instrument_offering_managed_by';
export const MEMBER_INSTRUMENT_MANAGED_BY = 'member_instrument_managed_by';
export const MEMBER_GROUP_INSTRUMENT_MANAGED_BY = 'member_group_instrument_managed_by';

// The groupings of insurance covers and loans
export const MEMBER_PRODUCT_GROUP_SOURCE = 'member_product_group_source';
export const MEMBER_PRODUCT_SOURCE = 'member_product_source';
export const PRODUCT_GROUP_SOURCE = 'product_group_source';
export const PRODUCT_SOURCE = 'product_source';

export type Priority = {key: string; priority: number};

/** The order in which a figure's grouping is looked for: the smaller number first, equal ones as the service lists them. */
export const WEALTH_PRIORITY: readonly Priority[] = [
  {key: MEMBER_OFFERING_PRODUCT_GROUP_MANAGED_BY, priority: 1},
  {key: ASSET_CLASS_SUB_ASSET_CLASS_PRODUCT_GROUP, priority: 1},
  {key: MEMBER_OFFERING_PRODUCT_GROUP, priority: 2},
  {key: MEMBER_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY, priority: 2},
  {key: MEMBER_GROUP_ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY, priority: 2},
  {key: ASSET_CLASS_PRODUCT_GROUP_MANAGED_BY, priority: 3},
  {key: MEMBER_PRODUCT_GROUP_MANAGED_BY, priority: 3},
  {key: MEMBER_GROUP_PRODUCT_GROUP_MANAGED_BY, priority: 3},
  {key: OFFERING_PRODUCT_GROUP_MANAGED_BY, priority: 4},
  {key: ASSET_CLASS_PRODUCT_GROUP, priority: 4},
  {key: MEMBER_PRODUCT_GROUP, priority: 5},
  {key: OFFERING_PRODUCT_GROUP, priority: 6},
  {key: MEMBER_OFFERING, priority: 7},
  {key: OFFERING_ASSET_CLASS, priority: 8},
  {key: MEMBER_ASSET_CLASS, priority: 8},
  {key: PRODUCT_GROUP_MANAGED_BY, priority: 9},
  {key: MEMBERS, priority: 10},
  {key: OFFERINGS, priority: 11},
  {key: MANAGEDBY, priority: 12},
  {key: PRODUCT_GROUPS, priority: 13},
  {key: ASSET_CLASS, priority: 14},
  {key: USER, priority: 15},
  {key: INSTRUMENT_MANAGED_BY, priority: 16},
  {key: MEMBER_INSTRUMENT_OFFERING_MANAGED_BY, priority: 17},
  {key: INSTRUMENT_OFFERING_MANAGED_BY, priority: 18},
  {key: MEMBER_INSTRUMENT_MANAGED_BY, priority: 19},
  {key: MEMBER_GROUP_INSTRUMENT_MANAGED_BY, priority: 19},
];

export const SOURCE_PRIORITY: readonly Priority[] = [
  {key: MEMBER_PRODUCT_GROUP_SOURCE, priority: 1},
  {key: MEMBER_PRODUCT_SOURCE, priority: 2},
  {key: PRODUCT_GROUP_SOURCE, priority: 3},
  {key: PRODUCT_SOURCE, priority: 4},
];

/** Who manages a holding: it is held through Kovantra, or elsewhere and only tracked. */
export const MANAGED_BY = {KOVANTRA: 'KOVANTRA', NON_KOVANTRA: 'NON_KOVANTRA'} as const;

/** The same for mutual funds, as screens and routes name it. */
export const MUTUAL_FUND_TYPE = {KOVANTRA: 'kovantra', EXTERNAL: 'external'} as const;

export const INSTRUMENT_PRODUCT_GROUP = {
  MUTUAL_FUNDS: 'MUTUAL_FUNDS',
  STOCKS: 'STOCKS',
  BANK_ACCOUNTS: 'BANK_ACCOUNTS',
  REAL_ESTATE: 'REAL_ESTATE',
  GOVERNMENT_SAVINGS: 'GOVERNMENT_SAVINGS',
  RETIREMENT_SAVINGS: 'RETIREMENT_SAVINGS',
  PENSION_FUNDS: 'PENSION_FUNDS',
  PERSONAL_ASSETS: 'PERSONAL_ASSETS',
  PMS: 'PMS',
  BONDS_AND_DEBENTURES: 'BONDS_AND_DEBENTURES',
  US_STOCKS: 'US_STOCKS',
  REAL_ESTATE_FUNDS: 'REAL_ESTATE_FUNDS',
  BULLION: 'BULLION',
  DERIVATIVES: 'DERIVATIVES',
  ALTERNATE_FUNDS: 'ALTERNATE_FUNDS',
} as const;

// Groups that members' assets show only when something is held in them, and that can't be edited

export const OTHER_INSTRUMENT_PRODUCT_GROUP = {
  PERSONAL_ASSETS: 'PERSONAL_ASSETS',
  BONDS_AND_DEBENTURES: 'BONDS_AND_DEBENTURES',
  PMS: 'PMS',
  US_STOCKS: 'US_STOCKS',
  REAL_ESTATE_FUNDS: 'REAL_ESTATE_FUNDS',
  BULLION: 'BULLION',
  DERIVATIVES: 'DERIVATIVES',
  ALTERNATE_FUNDS: 'ALTERNATE_FUNDS',
} as const;

export const OTHER_INSURANCE_PRODUCT_GROUP = {
  HEALTH_INSURANCE: 'HEALTH_INSURANCE',
  AUTO_INSURANCE: 'AUTO_INSURANCE',
  PROPERTY_INSURANCE: 'PROPERTY_INSURANCE',
  GENERAL_INSURANCE: 'GENERAL_INSURANCE',
} as const;

export const OTHER_LOANS_PRODUCT_GROUP = {CREDIT_CARD: 'CREDIT_CARD'} as const;

export const INSURANCE_PRODUCT_GROUP = {
  LIFE_INSURANCE: 'LIFE_INSURANCE',
  PF_LINKED_INSURANCE: 'PF_LINKED_INSURANCE',
  ...OTHER_INSURANCE_PRODUCT_GROUP,
} as const;

export const LOANS_PRODUCT_GROUP = {
  HOME_LOAN: 'HOME_LOAN',
  CAR_LOAN: 'CAR_LOAN',
  PERSONAL_LOAN: 'PERSONAL_LOAN',
  BUSINESS_LOAN: 'BUSINESS_LOAN',
  CONSUMER_LOAN: 'CONSUMER_LOAN',
  EDUCATION_LOAN: 'EDUCATION_LOAN',
  AUTO_LOAN: 'AUTO_LOAN',
  CREDIT_CARD: 'CREDIT_CARD',
} as const;

export const PRODUCT = {
  BANK_FIXED_DEPOSIT: 'BANK_FIXED_DEPOSIT',
  DEBT_MUTUAL_FUND: 'DEBT_MUTUAL_FUND',
  EQUITY_FUND: 'EQUITY_FUND',
  SAVINGS_AC: 'SAVINGS_AC',
} as const;

/** The feed that a holding, policy or loan comes from. */
export const SOURCES = {
  MUTUAL_FUNDS_INTERNAL: 'mutual_fund.order_management_system',
  ECAS: 'mutual_fund.data_aggregator.ecas',
  FIXED_DEPOSIT: 'fixed_deposit.data_aggregator.fixed_deposit',
  REAL_ESTATE: 'real_estate.data_aggregator.real_estate',
  GOVT_SCHEME: 'government_scheme.data_aggregator',
  INSURANCE: 'insurance.data_aggregator',
  ZERODHA_STOCK: 'stock.data_aggregator.zerodha',
  CAS_STAOCK: 'stock.data_aggregator.equity',
  OTHER_SCHEME_MF: 'bastione.other_scheme_mf',
  LOAN: 'liability_account.data_aggregator',
  OTHER_GOVT_SCHEME: 'government_scheme.data_aggregator.other_scheme',
} as const;

export const INSTRUMENT_ACCOUNT_HOLDINGS_KEYS = {
  ASSET_CLASS: 'asset_class',
  COST_VALUE: 'cost_value',
  CURRENT_VALUE: 'current_value',
  INSTRUEMENT_ACCOUNT_NUMBER: 'instrument_account_number',
  INSTRUMENT_ID: 'instrument_id',
  INSTRUMENT_NAME: 'instrument_name',
  INSTRUEMT_START_DATE: 'instrument_start_date',
  INVESTMENT: 'investment',
  ISSUER_NAME: 'issuer_name',
  LONG_TERM_HOLDING_ACCOUNT: 'long_term_holding_amount',
  MANAGED_BY: 'managed_by',
  MEMBER_ID: 'member_id',
  NET_INVESTMENT: 'net_investment',
  OFFERING: 'offering',
  PRODUCT: 'product',
  PRODUCT_ACCOUNT_ID: 'product_account_id',
  PRODUCT_GROUP: 'product_group',
  REALSIED_GAIN_LOSS: 'realised_gain_loss',
  RECORD_DATE: 'record_date',
  SEBI_ASSET_CLASS: 'sebi_asset_class',
  SHORT_TERM_HOLDING_ACCOUNT: 'short_term_holding_amount',
  SOURCE: 'source',
  SUB_ASSET_CLASS: 'sub_asset_class',
  UNITS: 'units',
  UNREALISED_GAIN_LOSS: 'unrealised_gain_loss',
  XIRR: 'xirr',
  MATURITY_AMOUNT: 'maturity_amount',
  TOTAL_GAINS: 'total_gains',
  ISSUER_ID: 'issuer_id',
  GAINS: 'gains',
} as const;

export const INSURANCE_POLICIES_KEYS = {
  AGGREGATE_TYPE: 'aggregate_type',
  COVER_AMOUNT: 'cover_amount',
  INSTRUMENT_ACCOUNT_NUMBER: 'instrument_account_number',
  INSTRUMENT_ID: 'instrument_id',
  INSTRUMENT_NAME: 'instrument_name',
  INSURED_MEMBERS: 'insured_members',
  INSURER_NAME: 'insurer_name',
  MANAGED_BY: 'managed_by',
  MATURITY_DATE: 'maturity_date',
  MEMBER_ID: 'member_id',
  POLICY_ID: 'policy_id',
  PREMIUM_AMOUNT: 'premium_amount',
  PREMIUM_FREQUENCY: 'premium_frequency',
  PREMIUM_PAYMENT_DATE: 'premium_payment_date',
  PRODUCT: 'product',
  PRODUCT_ACCOUNT_ID: 'product_account_id',
  PRODUCT_GROUP: 'product_group',
  RECORD_DATE: 'record_date',
  SOURCE: 'source',
  START_DATE: 'start_date',
  USER_ID: 'user_id',
  CRITICAL_ILLNESS: 'critical_illness',
  ACCIDENTAL_COVERAGE: 'accidental_coverage',
  ACCIDENTAL_DISABILITY: 'accidental_disability',
  PREMIUM_COMPLETION_DATE: 'premium_completion_date',
  PREMIUM_TENURE: 'premium_tenure',
  PREMIUM_TILL_MATURITY: 'premium_till_maturity',
} as const;

export const LIABILITIES_ACCOUNT_HOLDINGS_KEYS = {
  DISBURSED_AMOUNT: 'disbursed_amount',
  EMI_AMOUNT: 'emi_amount',
  EMI_FREQUENCY: 'emi_frequency',
  END_DATE: 'end_date',
  INTEREST_RATE: 'interest_rate',
  MANAGED_BY: 'managed_by',
  MEMBER_ID: 'member_id',
  NAME: 'name',
  OUTSTANDING_AMOUNT: 'outstanding_amount',
  PRODUCT: 'product',
  PRODUCT_GROUP: 'product_group',
  RECORD_DATE: 'record_date',
  RECORD_ID: 'record_id',
  SOURCE: 'source',
  START_DATE: 'start_date',
  USER_ID: 'user_id',
} as const;

/** What a holding's, policy's or loan's card calls its fields. */
export const cardKeyConstant: Record<string, string> = {
  cost_value: 'Current Investment',
  current_value: 'Current Value',
  record_date: 'Last Updated',
  total_gains: 'Total Gains',
  unrealised_gain_loss: 'Unrealised Gains',
  units: 'Units Held',
  instrument_id: 'Folio Number',
  issuer_name: 'Issuer',
  instrument_start_date: 'First Investment',
  xirr: 'XIRR',
  maturity_amount: 'Maturity Amount',
  source: 'Source',
  emi_amount: 'EMI Amount',
  emi_frequency: 'EMI Frequency',
  interest_rate: 'Interest Rate',
  product_group: 'Product Group',
  start_date: 'Start Date',
  end_date: 'End Date',
  disbursed_amount: 'Loan Principal',
  cover_amount: 'Cover Amount',
  premium_amount: 'Premium Amount',
  premium_frequency: 'Premium Frequency',
  instrument_name: 'Policy Name',
  maturity_date: 'Maturity Date',
  product: 'Insurance Type',
  critical_illness: 'Critical Illness',
  accidental_coverage: 'Accidental Coverage',
  accidental_disability: 'Accidental Disablity',
  premium_completion_date: 'Premium Completion',
  premium_tenure: 'Premium Tenure',
  premium_till_maturity: 'Premium Till Maturity',
};
