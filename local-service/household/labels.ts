import {funds} from './funds';

const GROUPS = {
  MUTUAL_FUNDS: 'Mutual Funds',
  STOCKS: 'Stocks',
  BANK_ACCOUNTS: 'Bank Deposits',
  REAL_ESTATE: 'Real Estate',
  GOVERNMENT_SAVINGS: 'Government Schemes',
  RETIREMENT_SAVINGS: 'Retirement Savings',
  PENSION_FUNDS: 'Pension Funds',
  PERSONAL_ASSETS: 'Personal Assets',
  PMS: 'PMS',
  BONDS_AND_DEBENTURES: 'Bonds & Debentures',
  US_STOCKS: 'US Stocks',
  REAL_ESTATE_FUNDS: 'Real Estate Funds',
  BULLION: 'Bullion',
  DERIVATIVES: 'Derivatives',
  ALTERNATE_FUNDS: 'Alternate Funds',
  LIFE_INSURANCE: 'Life Insurance',
  PF_LINKED_INSURANCE: 'PF Linked Insurance',
  HEALTH_INSURANCE: 'Health Insurance',
  AUTO_INSURANCE: 'Auto Insurance',
  PROPERTY_INSURANCE: 'Property Insurance',
  GENERAL_INSURANCE: 'General Insurance',
  HOME_LOAN: 'Home Loan',
  CAR_LOAN: 'Car Loan',
  PERSONAL_LOAN: 'Personal Loan',
  BUSINESS_LOAN: 'Business Loan',
  CONSUMER_LOAN: 'Consumer Loan',
  EDUCATION_LOAN: 'Education Loan',
  AUTO_LOAN: 'Auto Loan',
  CREDIT_CARD: 'Credit Card',
};

const SCHEMES = {
  EPF: 'Employee Provident Fund',
  PPF: 'Public Provident Fund',
  GENERAL_PROVIDENT_FUND: 'General Provident Fund',
  NSC: 'National Saving Certificate',
  SUKANYA_SAMRIDHI_YOJNA: 'Sukanya Samridhi Yojna',
  SENIOR_CITIZEN_SAVING_SCHEME: 'Senior Citizen Saving Scheme',
  NPS_TIER_1: 'NPS Tier 1',
  NPS_TIER_2: 'NPS Tier 2',
};

const PRODUCTS = {
  ...GROUPS,
  ...SCHEMES,
  BANK_FIXED_DEPOSIT: 'Fixed Deposit',
  EQUITY_FUND: 'Equity Fund',
  DEBT_MUTUAL_FUND: 'Debt Fund',
  PRECIOUS_METAL_DERIVATIVES: 'Gold Fund',
  SAVINGS_AC: 'Savings Account',
  TERM_INSURANCE: 'Term Insurance',
  WHOLE_LIFE_INSURANCE: 'Whole Life Insurance',
  UNIT_LINKED_INSURANCE_PLANS: 'Unit Linked Insurance Plan',
  ENDOWMENT_PLANS: 'Endowment Plan',
  MONEYBACK_POLICY: 'Money Back Policy',
  RETIREMENT_PLANS: 'Retirement Plan',
  CHILD_INSURANCE_PLANS: 'Child Insurance Plan',
};

const CLASSES = {
  EQUITY: 'Equity',
  DEBT: 'Debt',
  HYBRID: 'Hybrid',
  PRECIOUS_METALS: 'Precious Metals',
  INTERNATIONAL_EQUITY: 'International Equity',
  SOLUTION_ORIENTED: 'Solution Oriented',
  REAL_ESTATE: 'Real Estate',
  OTHER: 'Other',
};

const SUB_CLASSES = {
  ...Object.fromEntries(funds.map(({subAssetClass, category}) => [subAssetClass, category])),
  ...GROUPS,
  ...SCHEMES,
  FIXED_DEPOSIT: 'Fixed Deposit',
  SAVINGS_AC: 'Savings Account',
};

const list = (kind: string, labels: Record<string, string>) => ({
  kind,
  items: Object.entries(labels).map(([code, label]) => ({code, label})),
});

/** The names that the app shows for the codes in holdings. */
export const labels = [
  list('product_group', GROUPS),
  list('product', PRODUCTS),
  list('kv_asset_class', CLASSES),
  list('kv_sub_asset_class', SUB_CLASSES),
];
