// Amounts are rupees, rates are yearly fractions, dates are texts like "2040-01-01".

/** Whole rupees as digits, "" when unanswered; some editors store a number. */
export type Answer = string | number;

export type Option = {key: string; label: string; sublabel?: string; subLabel?: string};
export type OlderKid = {olderKidName: string; olderKidAge: Answer};
export type YoungerKid = {youngerKidName: string; youngerKidAge: Answer};
/** A monthly instalment; `maturity` is in the date picker's form, or empty. */
export type Loan = {amount: Answer; maturity: string};

export type HealthInsurance = {
  oldest_age?: number;
  whos_covering: string[];
  whos_included: string[];
  coverage?: number;
};

/** The questionnaire's answers. */
export type Answers = {
  isAllDataUpdated: boolean;
  member: {name: string; dob: string};
  /** Key and label both hold the age. */
  retirement: Option;
  /** Key "3": the children are in college already. */
  kidsCount: Partial<Option>;
  kidOneDetails?: OlderKid;
  kidTwoDetails?: YoungerKid;
  college: Partial<Option>;
  monthlyIncomeAfterTax: Answer;
  includeSpouseIncome: boolean;
  spouseIncomeAfterTax: Answer;
  otherAnnualIncome: Answer;
  monthlyExpense: Answer;
  oneTimeYearlyExpense: Answer;
  homeLoan: Loan;
  carLoan: Loan;
  otherLoans: Loan;
  /** What goes into SIPs elsewhere. */
  monthlySIP: Answer;
  externalMutualFund: Answer;
  externalStock: Answer;
  externalOtherProvidentFunds: Answer;
  externalRealEstate: Answer;
  externalFixedDeposits: Answer;
  bankSavings: Answer;
  includeRealEstate: Option;
  currentStep: number;
  totalSteps: number;
  /** The goal of the investor's own that is being edited. */
  customGoalDetail: OpenedGoal;
  totalIncome: number;
  totalExpense: number;
  totalPortfolio: number;
  addMoreInvestmentsClicked: boolean;
  addMoreIncomeClicked: boolean;
  addMoreExpenseClicked: boolean;
  maritalStatus: string;
  childCount: number;
  healthInsurance: HealthInsurance;
};

export type OpenedGoal = {
  id?: number;
  title: string;
  goal: {amount: Answer};
  investment_end_date?: string;
  total_future_goal_amount_on_goal_date?: number;
  total_shortfall_amount_on_goal_date?: number;
};

/** The answers as they are stored with the plan; an older plan may lack any of them. */
export type PlanAnswers = Partial<Answers> & {
  planRetireUntil?: number | null;
  /** In percent of today's expenses. */
  expenseAfterRetire?: number | null;
};

/** `financial_data` of the user's record. */
export type StoredPlan = {
  form_data?: PlanAnswers | null;
  api_payload?: Partial<PossibilityRequest> | null;
  video_link?: string | null;
  video_status?: string | null;
  last_updated?: string | null;
  /** The plan was made in the what-if chat. */
  draft_fp?: boolean;
};

export type PortfolioEntry = {
  type: string;
  amount: number;
  return_rate: number;
  /** Not to be spent before this day. */
  locked_till?: string | null;
  on_date?: null;
};

/** What is invested every month. */
export type Inflow = {
  amount: number;
  start_date: string;
  end_date: string;
  return_rate: number;
  annual_increment_rate: number;
  locked_till: string | null;
};

export type RequestGoal = {
  id?: number;
  title: string;
  priority: string;
  outflow: {first_date: string; per_year: string | number; inflation_rate: number; total_years: string};
  goal: {amount: Answer; on_date: null; inflation_rate: number};
  future_annual_contribution: string;
  investment_end_date?: string;
  kovantra_portfolio_return_rate?: number;
  goal_type?: string;
};

/** What the planning service is asked: what is there, what comes in, and what is to be paid when. */
export type PossibilityRequest = {
  current_portfolio: PortfolioEntry[];
  goals: RequestGoal[];
  monthly_inflows: Inflow[];
  kovantra_portfolio: never[];
  investment_start_date: string;
  annual_investment_increment_rate: number;
  kovantra_portfolio_return_rate: number;
  sip_stepper: number;
  sip_stepper_start?: null;
  compute_min_sip: boolean;
  currency: {appreciation_rate: number; type: string; exchange_rate: number};
  save_logs?: boolean;
  min_sip_end_date?: string;
};

export type GoalSummaryResult = {
  /** 0 when the goal is met already. */
  monthly_investment: number;
  total_future_goal_amount: number;
  total_future_goal_amount_on_goal_date: number;
  /** What the existing wealth will have grown to. */
  total_external_portfolio_amount_on_goal_date: number;
  total_planned_investment_amount: number;
  total_shortfall_amount: number;
  investment_end_date: string;
};

export type GoalResult = GoalSummaryResult & {
  id?: number;
  title: string;
  total_goal_amount: number;
  total_shortfall_amount_on_goal_date: number;
  outflows?: {date: string}[];
};

export type PossibilityResult = {
  /** The SIP that is needed on top of the inflows; 0 when every goal is met. */
  min_monthly_investment: {amount: number};
  goals: GoalResult[];
};

export type ProjectionPoint<Day = string> = {
  date: Day;
  wealth_before: number;
  wealth_after?: number;
  shortfall?: number;
};

/** The figures of one band of a child's plan; amounts are those of the goal's day. */
export type RecommendedBandDetails = {
  education: number;
  /** A goal of the investor's own has none. */
  extracurricularPursuits?: number;
  achievableWithSip: number;
  totalRequiredAmount: number;
  totalPlannedInvestment: number;
  totalShortfallAmount: number;
  externalPortfolioamount: number;
};

/** A stretch of years before the goal, open on a side without a bound, and its strategy. */
export type GlidePhase = {min?: number | null; max?: number | null; recommended: string};
