// Growth strategies: how a plan's money is split over asset classes and, below them, over baskets of funds.

export type BasketAllocation = {
  basket_code?: string;
  basket_name?: string;
  name?: string;
  asset_class_code: string;
  sub_asset_class_code?: string;
  /** Percent of the strategy. */
  allocation?: number;
  count?: number;
  version?: number;
};

type AssetClassAllocation = {asset_class_code: string; allocation: number | string};

/** A strategy of the service's list, the one saved for a plan, or the investor's own. */
export type AllocationStrategy = {
  code: string;
  name?: string;
  description?: string;
  offering_template_code?: string;
  baskets_allocation?: BasketAllocation[] | null;
  /** The investor's own percentages. */
  asset_allocation?: AssetClassAllocation[] | null;
  /** Yearly growth in the past, as a fraction. */
  return_rate?: number | string | null;
  projected_return_rate?: number | null;
  recommended?: boolean;
  glide_path?: string;
  strategy_adopted_date?: string | null;
  meta?: {
    order?: number;
    enabled_for_growth_strategy?: boolean;
    volatility?: string;
    short?: string;
    blurb?: string;
    /** The address of a drawing. */
    growth_volatility_image?: string;
  } | null;
};

export type AssetClassShare = {name?: string; allocation: number; color?: string; assetClassCode: string};

// Steps of the wizard in which a strategy is chosen
export const BRIEF_ASSET_ALLOCATION = 'BRIEF_ASSET_ALLOCATION';
export const SELECT_GROWTH_STRATEGY = 'SELECT_GROWTH_STRATEGY';
export const CUSTOM_ALLOCATION = 'CUSTOM_ALLOCATION';
export type AllocationStep =
  typeof BRIEF_ASSET_ALLOCATION | typeof SELECT_GROWTH_STRATEGY | typeof CUSTOM_ALLOCATION;

/** Names a template's feature, the `flow` and `source` of the strategy wizard, and the key of the investor's own percentages. */
export const ASSET_ALLOCATION = 'asset_allocation';
export const BASKETS_ALLOCATION = 'baskets_allocation';

// Strategies; each "_v1" is shown like its namesake
export const AGGRESSIVE = 'aggressive';
export const GROWTH = 'growth';
export const BALANCED = 'balanced';
export const SAFE = 'safe';
export const MINIMUM = 'debt';
export const GROWTH_V1 = 'growth_v1';
export const BALANCED_V1 = 'balanced_v1';
export const SAFE_V1 = 'safe_v1';
export const MINIMUM_V1 = 'debt_v1';
export const CUSTOM = 'custom';

// Asset classes
export const EQUITY = 'equity';
export const DEBT = 'debt';
export const PRECIOUS_METALS = 'precious_metals';

const BASKET_NAMES: Record<string, string | undefined> = {
  [EQUITY]: 'Equity',
  [DEBT]: 'Debt',
  international_equity: 'International Equity',
  [PRECIOUS_METALS]: 'Precious Metals',
  others: 'Others',
};

export const AssetClassColors: Record<string, string | undefined> = {
  [EQUITY]: '#0EB364',
  [DEBT]: '#0492FF',
  international_equity: '#EF5D98',
  [PRECIOUS_METALS]: '#FDCF33',
  others: '#D3E4FF',
};

// What a plan's introduction calls its strategy
export const GROWTH_STRATEGY = 'Growth Strategy';
export const MINIMUM_RISk_ALLOCATION = 'Minimum Risk Allocation';
export const LIQUIDITY_FIRST_ALLOCATION = 'Liquidity First Allocation';
export const CASH_MANAGEMENT_ALLOCATION = 'Cash Management Allocation';
export const TAX_ADVANTAGE_ALLOCATION = 'Tax Advantage Allocation';

const shareOf = (assetClassCode: string, allocation: number): AssetClassShare => ({
  name: BASKET_NAMES[assetClassCode],
  allocation,
  color: AssetClassColors[assetClassCode],
  assetClassCode,
});

/** One unrounded share for each asset class, in the order in which the classes first occur. */
export function groupByAssetClass(baskets?: readonly BasketAllocation[] | null): AssetClassShare[] {
  const sums = new Map<string, number>();
  for (const {asset_class_code, allocation} of baskets ?? [])
    sums.set(asset_class_code, (sums.get(asset_class_code) ?? 0) + Number(allocation ?? 0));
  return [...sums].map(([code, sum]) => shareOf(code, sum));
}

export const getCustomAllocationData = (entries?: readonly AssetClassAllocation[] | null) =>
  (entries ?? []).map(({asset_class_code, allocation}) => shareOf(asset_class_code, Number(allocation)));
