import {FUND_TYPES} from '#/domain/offeringConstants';

// Amounts and years of a goal
export const MINIMUM_GOAL_AMOUNT = 100_000;
export const ONE_CRORE = 10_000_000;
export const DEFAULT_GOAL_AMOUNT_FOR_LIFESTYLE_GOALS = 1_000_000;
export const MAXIMUM_GOAL_AMOUNT = 999_999_999;
export const ROUND_OF_TO_THOUSANDS = 1000;
/** A smaller recommended SIP is raised to this. */
export const MINIMUM_INVESTMENT_AMOUNT = 1000;
export const MAX_TENURE_FOR_GOALS = 30;
export const trackMarksValue = [5, 10, 15, 20, 25, 30, 35, 40];
/** The child's age at which its goal falls due. */
export const SPROUTEL_MATURITY_AGE = 17;

const goalTemplates = [
  'default',
  FUND_TYPES.OVERSEAS_EDUCATION,
  FUND_TYPES.INDIAN_EDUCATION,
  FUND_TYPES.BROOKLING,
  FUND_TYPES.FINANCIAL_FREEDOM,
  FUND_TYPES.CROREPATI,
  FUND_TYPES.LIFESTYLE_GOALS,
  FUND_TYPES.CHILD_CROREPATI,
];

export const goalCalulatorTemplateConstants = {
  inflation_rates: goalTemplates.map(type => ({type, inflation_rate: 0})),
  annual_investment_increment_rates: goalTemplates.map(type => ({
    type,
    increment_rate_annual_investment: 0.1,
  })),
  currency_rates: [
    {appreciation_rate: 0.03, type: 'USD', exchange_rate: 82},
    {appreciation_rate: 0, type: 'INR', exchange_rate: 1},
  ] as const,
};

// The child's plan
export const RECOMMEDED_PLAN_BANDS = {
  BAND_ONE: 'bandOne',
  BAND_TWO: 'bandTwo',
  BAND_THREE: 'bandThree',
  /** An amount of the investor's own. */
  COUSTOM_GOAL: 'customGoal',
} as const;
export type PlanBand = (typeof RECOMMEDED_PLAN_BANDS)[keyof typeof RECOMMEDED_PLAN_BANDS];
export type RecommendedBand = Exclude<PlanBand, 'customGoal'>;

export const SCHOLLAR_EXPENSE_TYPE = {
  EDUCATION: 'education',
  EXTRA_CURRICULAR_PURSUITS: 'extracurricularPursuits',
} as const;
export type ScholarExpense = (typeof SCHOLLAR_EXPENSE_TYPE)[keyof typeof SCHOLLAR_EXPENSE_TYPE];

/** Today's costs in rupees. A stored plan's band is found again by its education amount. */
export const SPROUTEL_BAND_2023: Record<PlanBand, Record<ScholarExpense, string>> = {
  bandOne: {education: '2500000', extracurricularPursuits: '500000'},
  bandTwo: {education: '9000000', extracurricularPursuits: '750000'},
  bandThree: {education: '18000000', extracurricularPursuits: '1000000'},
  customGoal: {education: '2500000', extracurricularPursuits: '500000'},
};

/** The bands' names. They are stored with a plan as its name, so they can't be reworded. */
export const ScholarType = {QUILLAN: 'Quillan', MARIGO: 'Marigo', VORELAN: 'Vorelan'} as const;

export const FormType = {
  CHILD_DETAILS: 'childDetails',
  EXISTING_INVESTMENT: 'existingInvestment',
  CUSTOM_GOAL_AMOUNT: 'customGoalAmount',
} as const;

export const INPUT_FIELDS_BROOKLING = {
  NAME: 'name',
  DOB: 'dob',
  IS_EXISTING_SAVING_EXISTS: 'isExistingSavingExists',
  EXISTING_SAVING: 'existingSavingAmount',
} as const;

// The goal planner's steps and fields
export const STEP_PLANNING = 'step_planning';
export const STEP_SUMMARY = 'step_summary';
export const UPDATE_GOAL_AMOUNT = 'update_goal_amount';
export const UPDATE_GOAL_EXISTING_AMOUNT = 'update_goal_existing_amount';
export const AMOUNT_INPUT = 'AMOUNT_INPUT';
export const EXISTING_SAVING = 'EXISTING_SAVING';

// Routes
export const GOAL_PLANNER = 'goal_planner';
export const PLAN_DETAILS = 'plan_details';
export const GOAL_PLAN_SUMMARY = 'goal_plan_summary';
export const GOAL_PLAN_GLIDE_PATH = 'goal_plan_glide_path';

/** A highlight whose title holds this shows its value as a gain. */
export const HISTORICAL_GROWTH = 'Historical Growth';
/** The width of a timeline's line. */
export const POINT_FIVE = 0.5;
export const BAR_DATA_KEYS = ['color', 'name', 'percentage'];
