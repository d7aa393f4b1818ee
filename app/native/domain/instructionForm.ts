import {RECURRING} from './investConstants';

export type FundClass = {name?: string; code?: string};

/** A fund as the invest service sends it. One from the catalogue names its classes by a text alone. */
export type FundSchemeRecord = {
  id: number;
  code: string;
  name: string;
  logo_url?: string | null;
  amc_logo_url?: string | null;
  asset_class?: FundClass | string;
  sub_asset_class?: FundClass | string;
  first_investment_amount?: number;
  additional_investment_amount?: number;
  investment_in_multiples_of?: number;
  min_sip_amount?: number;
  sip_min_amount?: number;
  sip_max_amount?: number;
  /** The same limit, as most of the service's records spell it. */
  max_sip_amount?: number;
  /** Only funds from the catalogue have it. */
  purchase?: unknown;
};

/** A fund with the rupees that go into it. */
export type FundEntry = FundSchemeRecord & {
  amount: number;
  min_investment?: number;
  /** The SIP that is being updated doesn't buy it yet. */
  sipHealthNewFund?: boolean;
};

/** One fund of a running instruction; its amount is a decimal text. */
export type UserOrder = {
  fund_scheme_id: number;
  amount: string | number;
  folio_number?: string | null;
  fund_scheme: FundSchemeRecord;
};

export type SplitLine = {
  fund_scheme: FundSchemeRecord;
  fund_split: {onetime?: number; recurring?: number; new_fund?: boolean; min_investment?: number};
};
export type SplitPeriod = {start_date: string; end_date: string; funds_split: SplitLine[]};
export type FundsSplitAnswer = {
  data: {offering: string; other_funds: FundSchemeRecord[]; funds_splits: SplitPeriod[]}[];
};

export type FirstInstalmentDefaults = {
  start_date?: string;
  default_next_investment_date?: string;
  minimum_next_investment_date?: string;
  duration?: number;
};

export type AccountPaymentDetails = {
  bank_name?: string;
  immediate_payment_date?: string;
  mandate_limit?: number | null;
  mandate_max_amount?: number | null;
  mandate_status?: string | null;
};

/** What the service tells of a new instruction, or of a running one. Dates are instants in UTC. */
export type InstructionAnswer = {
  min_recurring_amount?: number;
  min_one_time_amount?: number;
  min_multiples_of_amount?: number;
  min_recurring_date?: string;
  min_one_time_date?: string;
  default_recurring_months?: number;

  immediate_investment_date?: string;
  sip_recommended_amount?: number;
  oti_recommended_amount?: number;
  suggested_sip_amounts?: {recommended: number; step_up: number; step_down: number};
  can_schedule_instructions?: boolean;
  can_schedule_one_time?: boolean;
  can_use_net_banking?: boolean;
  immediate_payment_options?: string[];
  payment_details?: AccountPaymentDetails;
  first_sip_installment_via_pg_defaults?: FirstInstalmentDefaults;
  first_sip_installment_via_mandate_defaults?: FirstInstalmentDefaults;

  instruction_type?: string;
  /** Null for a one-time instruction. */
  frequency_factor?: number | null;
  form_type?: string;
  offering?: string;
  amount?: number | string;
  min_onetime_date?: string;
  last_transaction_date?: string;
  sip_renewal_date?: string;
  user_orders?: UserOrder[];
  new_funds?: (Partial<SplitLine> & {type?: string})[];
  other_funds?: FundSchemeRecord[];
};

/** The service's answer together with the values of the flow. */
export type InstructionRecord = InstructionAnswer & {
  fund_type?: string;
  offering_template?: string;
  payment_type?: string;
  suggestedAmount?: number;
  minAmount?: number;
  annualIncrementRate?: number;
  updateRecommendation?: boolean;
};

export type LaterSplit = {funds: FundEntry[]; start_date: string; end_date: string};

/** One investment while the investor prepares it. */
export type InvestmentInstructionForm = {
  /** The record that it was built from. */
  instructionForm: InstructionRecord;
  /** "recurring" or "onetime". */
  instructionType: string;
  /** Rupees; 0 until there is one. */
  amount: number;
  /** "automatic" or "IMMEDIATE". */
  paymentType: string;
  /** The plan's code. */
  fundType: string;
  /** "one_click" invests the recommendation, "more_options" the investor's own selection. */
  formType: string;
  /** Months of a SIP. */
  duration?: number;
  date?: string;
  /** The day in India, as its first moment, for which the service has told its earliest dates. */
  loadedOn: string;
  /** As last chosen, also while the type is one time: `stepUpRateOf` gives the rate that counts. */
  annualIncrementRate: number;
  /** What is invested in. */
  funds: FundEntry[];
  customFundSelection: FundEntry[];
  recommendedFundSplit: FundEntry[];
  recommendedFundSplits: LaterSplit[];
  customFundSplit?: SplitPeriod;
  customFundSplits: LaterSplit[];
  suggestedAmount?: number;
  minAmount?: number;
  payment_details?: AccountPaymentDetails;
  /** The funds of a running SIP are planned anew. */
  updateRecommendation: boolean;
};

/** A SIP steps up once a year, so one of fewer months never does. */
const INVEST_DURATION = 12;

export const canStepUp = ({
  instructionType,
  duration = 0,
}: Pick<InvestmentInstructionForm, 'instructionType' | 'duration'>) =>
  instructionType === RECURRING && duration > INVEST_DURATION;

export const stepUpRateOf = (form: InvestmentInstructionForm) =>
  canStepUp(form) ? form.annualIncrementRate : 0;

/** Rupees by fund id. */
export const buildFundSplit = ({funds}: InvestmentInstructionForm): Record<number, number> =>
  Object.fromEntries(funds.map(({id, amount}) => [id, amount]));
