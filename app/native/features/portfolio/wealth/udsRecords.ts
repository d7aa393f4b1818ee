import type {Maybe} from '#/domain/maybe';

/** Amounts, gains, rates and units come as texts, four decimals as a rule. */
export type Amount = Maybe<string | number>;

type Text = Maybe<string>;

export type Liquidity = {liquid_value: string; non_liquid_value: string};
export type LiquidityV2 = {liquid: string; semi_liquid: string; locked_in: string};

/** The figures of all holdings that share the keys of a grouping; a row has only its grouping's keys and figures. */
export type WealthRow = {
  member_id?: Text;
  member_group_id?: Text;
  /** A plan's code, "outside_kovantra" for what is held outside of plans. */
  offering?: Text;
  product_group?: Text;
  managed_by?: Text;
  asset_class?: Text;
  sub_asset_class?: Text;
  instrument_id?: Text;
  instrument_name?: Text;
  issuer_id?: Text;
  issuer_name?: Text;
  record_date?: Text;
  absolute_returns?: Amount;
  cost_value?: Amount;
  current_value?: Amount;
  realised_absolute_returns?: Amount;
  realised_cost_value?: Amount;
  realised_gain_loss?: Amount;
  realised_total_value?: Amount;
  total_absolute_returns?: Amount;
  total_cost_value?: Amount;
  total_gain_loss?: Amount;
  unrealised_gain_loss?: Amount;
  xirr?: Amount;
  /** Only the whole family's row tells how soon it can be cashed. */
  liquidity?: Maybe<Liquidity>;
  liquidity_v2?: Maybe<LiquidityV2>;
};

export type InsuranceRow = {
  member_id?: Text;
  product_group?: Text;
  product?: Text;
  source?: Text;
  record_date?: Text;
  annual_premium?: Amount;
  cover_amount?: Amount;
  members_insured?: Amount;
  units?: Amount;
};

export type LiabilityRow = {
  member_id?: Text;
  product_group?: Text;
  product?: Text;
  source?: Text;
  record_date?: Text;
  disbursed_amount?: Amount;
  monthly_emi_amount?: Amount;
  outstanding_amount?: Amount;
};

/** Rows by the name of their grouping, in the order in which the service lists them. */
export type Groupings<Row> = {[grouping: string]: Maybe<Row[]>};

/** The groupings of holdings, and the whole family's figures. */
export type Investments = {
  [grouping: string]: Maybe<WealthRow[] | WealthRow>;
  user?: Maybe<WealthRow>;
  members?: Maybe<WealthRow[]>;
  product_groups?: Maybe<WealthRow[]>;
};

type GraphUser = {version: number; lead_id: string; user_id?: Text; name?: Text};

export type InvestmentSummary = GraphUser & {
  financial?: Maybe<{
    investments?: Maybe<Investments>;
    insurance?: Maybe<Groupings<InsuranceRow>>;
    liabilities?: Maybe<Groupings<LiabilityRow>>;
  }>;
};

type HoldingAnnotations = {
  __typename?: string;
  interest_rate?: Amount;
  maturity_date?: Text;
  maturity_amount?: Amount;
  compounding_period?: Text;
  asset_allocation?: Maybe<{asset_class_name: string; cost_value: Amount; current_value: Amount}[]>;
  fund_id?: Maybe<string | number>;
};

export type HoldingRow = {
  annotations?: Maybe<HoldingAnnotations>;
  asset_class?: Text;
  cost_value?: Amount;
  current_value?: Amount;
  instrument_account_number?: Text;
  instrument_id?: Text;
  instrument_name?: Text;
  instrument_start_date?: Text;
  investment?: Amount;
  issuer_id?: Text;
  issuer_name?: Text;
  long_term_holding_amount?: Amount;
  managed_by?: Text;
  /** Empty for holdings of nobody in the family. */
  member_id?: Text;
  member_group_id?: Text;
  net_investment?: Amount;
  offering?: Text;
  product?: Text;
  product_account_id?: Text;
  product_group?: Text;
  realised_gain_loss?: Amount;
  unit_current_value?: Amount;
  record_date?: Text;
  sebi_asset_class?: Text;
  short_term_holding_amount?: Amount;
  source?: Text;
  source_id?: Text;
  sub_asset_class?: Text;
  units?: Amount;
  unrealised_gain_loss?: Amount;
  xirr?: Amount;
  total_gain_loss?: Amount;
};

type InsuranceAnnotations = {
  __typename?: string;
  premium_completion_date?: Text;
  premium_tenure?: Amount;
  premium_till_maturity?: Amount;
  recommended_coverage?: Amount;
  recommended_riders?: Maybe<{is_covered: boolean; rider: string}[]>;
};

export type InsurancePolicyRow = {
  annotations?: Maybe<InsuranceAnnotations>;
  aggregate_type?: Text;
  cover_amount?: Amount;
  instrument_account_number?: Text;
  instrument_id?: Text;
  instrument_name?: Text;
  insured_members?: unknown;
  insurer_name?: Text;
  managed_by?: Text;
  maturity_date?: Text;
  member_id?: Text;
  policy_id?: Text;
  premium_amount?: Amount;
  premium_frequency?: Text;
  premium_payment_date?: Text;
  product?: Text;
  product_account_id?: Text;
  product_group?: Text;
  record_date?: Text;
  source?: Text;
  start_date?: Text;
  user_id?: Text;
};

export type LiabilityAccountRow = {
  disbursed_amount?: Amount;
  emi_amount?: Amount;
  emi_frequency?: Text;
  end_date?: Text;
  interest_rate?: Amount;
  managed_by?: Text;
  member_id?: Text;
  name?: Text;
  outstanding_amount?: Amount;
  product?: Text;
  product_group?: Text;
  record_date?: Text;
  record_id?: Text;
  source?: Text;
  start_date?: Text;
  user_id?: Text;
};

export type DetailedFinances = GraphUser & {
  financial?: Maybe<{
    insurance?: Maybe<{insurance_policies?: Maybe<InsurancePolicyRow[]>}>;
    investments?: Maybe<{instrument_account_holdings?: Maybe<HoldingRow[]>}>;
    liabilities?: Maybe<{liability_accounts?: Maybe<LiabilityAccountRow[]>}>;
  }>;
};

/** A graph may answer in part: then it tells what failed beside what it has. */
export type GraphAnswer = {
  data?: Maybe<{user?: Maybe<InvestmentSummary | DetailedFinances | GraphUser>}>;
  errors?: Maybe<{message?: string}[]>;
};
