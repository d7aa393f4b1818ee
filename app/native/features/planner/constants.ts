// The financial plan's figures and keys. Amounts are rupees, rates are yearly fractions.

// Returns, by where the money is
export const KOVANTRA_MF_ROI = 0.097;
export const KOVANTRA_PORTFOLIO_RETURN_RATE = 0.098;
export const OUTSIDE_KOVANTRA_ROI = 0.097;
export const STOCKS_ROI = 0.097;
export const PMS_ROI = 0.097;
export const FD_ROI = 0.045;
export const SAVINGS_ROI = 0.02;
export const PROVIDENT_FUNDS_ROI = 0.08;
export const REAL_ESTATE = 0.05;
export const BONDS_DEBENTURES_ROI = 0.071;
export const GOVERNMENT_SCHEMES_ROI = 0.07;
/** How today's expenses grow until retirement; goals have a rate of their own. */
export const INFLATION_RATE = 0.06;
export const SIP_STEP_UP = 0.09;

// The plan's video
export const VIDEO_PENDING = 'pending';
export const VIDEO_APPROVED = 'approved';
/** Milliseconds before the video is asked for. */
export const DEBOUNCE_DELAY = 1000;

// What events say of a plan: the first of each pair when it needs no further SIP
export const PLAN_FULLY_MET = 'fully met';
export const PLAN_NOT_MET = 'not met';
export const ON_TRACK = 'on_track';
export const OFF_TRACK = 'off_track';
export const AB_TEST_FINANCIAL_SUMMARY = 'financial_plan_created';

export const IS_WHAT_IF_CONTEXTUAL_ENABLED = 'is_what_if_contextual_enabled';

export const riskStatusTypes = {
  atMajorRisk: 'At major risk 😑',
  atSlightRisk: 'At slight risk',
  noImpact: 'No impact',
} as const;
/** The order of goals' groups. */
export const customOrder: string[] = Object.values(riskStatusTypes);

// Retirement
export const DEFAULT_RETIRE_AGE = 55;
export const PLAN_RETIRE_UNTIL = [75, 80, 85, 90, 95, 100];
export const DEFAULT_PLAN_RETIRE_UNTIL = 100;
/** Expenses after retirement, in percent of today's. */
export const TRACK_EXPENSES = [50, 75, 100];
export const DEFAULT_EXPENSE_AFTER_RETIRE = 100;
export const EXPENSE_HINTS = {
  value50: 'For a frugal life that covers your basic needs',
  value75: 'For a comfortable life covering your needs and some luxuries',
  value100: 'For an extravagant lifestyle',
};

// College: the label that is stored with the answers, the goal's amount, and the words of its title
export const REPUTED_COLLEGE_LABEL = '30L (Reputed college in India)';
export const REPUTED_COLLEGE_AMOUNT = 3_000_000;
export const REPUTED_COLLEGE_IN_INDIA = 'Reputed college in India';
export const PREMIER_COLLEGE_LABEL = '1 Cr (Premier college in India)';
export const PREMIER_COLLEGE_AMOUNT = 10_000_000;
export const PREMIER_COLLEGE_IN_INDIA = 'Premier college in India';
export const PREMIUM_COLLEGE_LABEL = '2 Cr (Premier college Abroad)';
export const PREMIUM_COLLEGE_AMOUNT = 20_000_000;
export const PREMIUM_COLLEGE_ABROAD = 'Premium college Abroad';

export const COLLEGE_OPTIONS = [
  {key: '1', label: REPUTED_COLLEGE_LABEL, sublabel: ''},
  {key: '2', label: PREMIER_COLLEGE_LABEL, sublabel: ''},
  {key: '3', label: PREMIUM_COLLEGE_LABEL, sublabel: ''},
];

export const TYPES_OF_KEY_GOALS = {
  RETIREMENT: 'RETIREMENT',
  OLDER_KID_EDUCATION: 'OLDER_KID_EDUCATION',
  YOUNGER_KID_EDUCATION: 'YOUNGER_KID_EDUCATION',
} as const;

// A goal's kind is told by one of these words in its title
export const RETIREMENT = 'Retirement';
export const COLLEGE = 'College';
export const CHILD_EDUCATION = 'child-education';
export const CUSTOM = 'custom';

// Goals of the investor's own
export const CREATE_NEW_GOAL = '+ New';
export const CUSTOM_GOALS = ['Emergency', 'Home', 'Vacation', CREATE_NEW_GOAL];
export const CUSTOM_GOAL_OPTIONS = [
  {key: 'Emergency', label: 'Emergency'},
  {key: CHILD_EDUCATION, label: "Kid's college education"},
  {key: 'Home', label: 'Home'},
  {key: 'Vacation', label: 'Vacation'},
  {key: CREATE_NEW_GOAL, label: 'Other goals'},
];
export const MIN_CUSTOM_GOAL_AMOUNT = 100_000;
/** An amount must stay below this. */
export const MAX_HOLDING_VALUE = 1_000_000_000;

/** The occasions on which a plan is computed. */
export const POSSIBILITY_HELPER_CASES = {
  PLAYGROUNDS: 'PLAYGROUNDS',
  CUSTOM: 'CUSTOM',
  ADD_CUSTOM_GOALS: 'ADD_CUSTOM_GOALS',
  WHAT_IF_TYPE_RETIRE_EARLY: 'WHAT_IF_TYPE_RETIRE_EARLY',
  WHAT_IF_TYPE_REMOVE_REAL_ESTATE: 'WHAT_IF_TYPE_REMOVE_REAL_ESTATE',
  WHAT_IF_TYPE_WITHDRAWAL: 'WHAT_IF_TYPE_WITHDRAWAL',
  CONTEXTUAL_FP_CREATION: 'CONTEXTUAL_FP_CREATION',
} as const;

/** Wealth that the investor has declared, and the app doesn't track. */
export const NON_TRACKED_INSTRUMENT_PRODUCT_GROUP = {
  NON_TRACKED_BANK_SAVINGS_ACCOUNTS: 'NON_TRACKED_BANK_SAVINGS_ACCOUNTS',
  NON_TRACKED_BANK_ACCOUNTS: 'NON_TRACKED_BANK_ACCOUNTS',
  NON_TRACKED_STOCKS: 'NON_TRACKED_STOCKS',
  NON_TRACKED_MUTUAL_FUNDS: 'NON_TRACKED_MUTUAL_FUNDS',
  NON_TRACKED_GOVERNMENT_SAVINGS: 'NON_TRACKED_GOVERNMENT_SAVINGS',
  NON_TRACKED_REAL_ESTATE: 'NON_TRACKED_REAL_ESTATE',
} as const;

/** Taken once, so that a plan doesn't shift under the investor at New Year. */
export const CURRENT_YEAR = new Date().getFullYear();
export const DATE_FORMAT_YYYY_MM_DD = 'YYYY-MM-DD';
/** Against the service's test host, retirement is shifted by the days since this one. */
export const AUTOMATION_HARD_CODED_FP_CREATION_DATE = '2024-01-01';
