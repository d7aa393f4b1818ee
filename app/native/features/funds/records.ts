export type AttributeCondition = {
  type: 'attribute';
  name: string;
  operator: 'eq' | 'gt';
  /** A fund that matches any of them meets the condition. */
  values: readonly (string | number | boolean)[];
  inverse: boolean;
};

export type SortKey = {attribute: string; order: 'asc' | 'desc'};

export type FundSearchPayload = {
  kind: 'fund';
  filter: {and: readonly AttributeCondition[]};
  query: string;
  page_index?: number;
  items_per_page?: number;
  includes?: readonly string[];
  sort_by?: readonly SortKey[];
};

export type FundSearchAnswer = {
  data?: {
    items?: FundRecord[];
    /** Despite its name the number of funds found. */
    total_pages?: number;
    next?: {page_index?: number};
  };
};

type Figure = number | null;

type Terms = {
  dates?: string;
  days_of_month?: (number | string)[];
  min_amount?: number;
  max_amount?: number;
  minimum_installments?: number;
  multiplier?: number;
};
type TermsByFrequency = Partial<Record<string, Terms>>;

export type SectorHolding = {sector_code: number; sector_name: string; percentage: number; value: number};

/** A fund as the search finds it; a search that names its `includes` brings only those fields. */
export type FundRecord = Partial<{
  fund_id: string;
  fund_uuid: string;
  fund_slug: string;
  code: string;
  isin_code: string;
  ostra_fund_scheme_id: number;
  ostra_fund_scheme: {fund_scheme_id?: number; fund_scheme_code?: string};
  name: string;
  amc_code: string;
  amc_name: string;
  amc_slug: string;
  amc_icon: string;
  amc_logo: string;
  asset_class: string;
  asset_class_code: string;
  sub_asset_class: string;
  sub_asset_class_code: string;
  is_dividend: boolean;
  risk_level: string | null;
  nav: Figure;
  nav_date: string;
  return_1day: Figure;
  return_3month: Figure;
  return_6month: Figure;
  return_1year: Figure;
  return_3year: Figure;
  return_5year: Figure;
  return_10year: Figure;
  return_since_launch: Figure;
  expense_ratio: Figure;
  /** Crores of rupees. */
  aum: Figure;
  inception_date: string | null;
  lock_in_period_days: Figure;
  index: {short_name?: string};
  min_initial_investment_amount: number;
  min_subsequent_investment_amount: number;
  min_investment_multiples: number;
  sip: TermsByFrequency;
  stp: TermsByFrequency;
  swp: TermsByFrequency;
  is_investable: boolean;
  is_investment_allowed: boolean;
  is_one_time_investment_allowed: boolean;
  is_sip_allowed: boolean;
  is_stp_allowed: boolean;
  is_swp_allowed: boolean;
  is_switch_in_allowed: boolean;
  is_switch_out_allowed: boolean;
  fulfillment_providers: string[];
  fund_recommendation_rating: Figure;
  kv_recommendation: boolean;
  fund_score: Partial<Record<string, number>>;
  composition: Record<string, Figure>;
  sectorwise_holding: SectorHolding[];
  sid_url: string;
  sia_url: string;
  portfolio_disclosure_url: string;
  kim_url: string;
  factsheet_url: string;
}>;

export type ListedFund = {_source: FundRecord};

export type NavPoint = {nav: number; nav_date: string};

/** By score from "1" to "5", then by what was scored. */
export type AdvisoryOpinions = Partial<Record<string, Partial<Record<string, {para?: string}>>>>;

export type Opinion = {
  asset_class_code: string;
  sub_asset_class_code: string;
  kovantra_opinion_with_growth?: string;
  kovantra_opinion_without_growth?: string;
};

export type CategoryOpinion = {fund_recommendation_rating?: number; badge: string; opinion?: Opinion[]};

export type FundHouse = {
  amc_code: string;
  amc_icon?: string | null;
  short_desc?: string;
  amc_email?: string;
  amc_phone?: string;
};

export type Feature = {feature_name: string; icon?: string; deep_link: string; sub_features?: Feature[]};

/** Any one of them names a fund. */
export type FundKey = {
  fundId?: string;
  fundSlug?: string;
  /** The scheme's id, as orders and holdings carry it. */
  fundCode?: string | number;
  fundUUID?: string;
};
