import {imageAssets} from '#/components/imageAssets';
import {
  AGGRESSIVE,
  type AllocationStrategy,
  BALANCED,
  BALANCED_V1,
  CUSTOM,
  GROWTH,
  GROWTH_V1,
  getCustomAllocationData,
  groupByAssetClass,
  MINIMUM,
  MINIMUM_V1,
  SAFE,
  SAFE_V1,
} from '#/domain/allocation';
import {CUSTOM_ALLOCATION_MAX_SUM} from '#/domain/numbers';
import {
  getCustomAllocation,
  isCustomAllocation,
  STRATEGY_NAME_DESCRIPTIONS,
} from '#/features/offerings/strategies/allocation';
import type {AllocationToSave} from '#/features/offerings/strategies/assetAllocationApi';

const PICTURES: Record<string, keyof typeof imageAssets | undefined> = {
  [AGGRESSIVE]: 'equityGrowthStrategy',
  [GROWTH]: 'activeGrowthStrategy',
  [GROWTH_V1]: 'activeGrowthStrategy',
  [BALANCED]: 'balancedGrowthStrategy',
  [BALANCED_V1]: 'balancedGrowthStrategy',
  [SAFE]: 'safeGrowthStrategy',
  [SAFE_V1]: 'safeGrowthStrategy',
  [MINIMUM]: 'mimimumRiskStrategy',
  [MINIMUM_V1]: 'mimimumRiskStrategy',
  [CUSTOM]: 'customGrowthStrategy',
};

export function getStrategyIllustrations(code?: string | null) {
  const picture = PICTURES[code || BALANCED];
  return picture && imageAssets[picture];
}

/** What a strategy gives each asset class. */
export const targetRows = (strategy?: AllocationStrategy | null) =>
  isCustomAllocation(strategy) && strategy?.asset_allocation?.length
    ? getCustomAllocationData(strategy.asset_allocation)
    : groupByAssetClass(strategy?.baskets_allocation);

/** A strategy's yearly growth in the past, in percent with two decimals. */
export const growthOf = (strategy?: AllocationStrategy | null) =>
  ((Number(strategy?.return_rate) || 0) * 100).toFixed(2);

/** Percentages by asset class. */
type Percentages = Record<string, number>;

export function isWhole(percentages: Percentages) {
  const values = Object.values(percentages);
  return (
    values.every(value => value >= 0) &&
    values.reduce((sum, value) => sum + value, 0) === CUSTOM_ALLOCATION_MAX_SUM
  );
}

export const customStrategy = (percentages: Percentages): AllocationStrategy => ({
  code: CUSTOM,
  ...STRATEGY_NAME_DESCRIPTIONS[CUSTOM],
  recommended: false,
  asset_allocation: Object.entries(percentages).map(([asset_class_code, allocation]) => ({
    asset_class_code,
    allocation,
  })),
});

/** The service may give the investor's own strategy back as baskets alone. */
export const withOwnPercentages = (strategy: AllocationStrategy) =>
  isCustomAllocation(strategy) && !strategy.asset_allocation
    ? customStrategy(getCustomAllocation(strategy))
    : strategy;

export function allocationToSave(strategy: AllocationStrategy): AllocationToSave {
  const {code, baskets_allocation, asset_allocation} = withOwnPercentages(strategy);
  return code === CUSTOM
    ? {code, asset_allocation: {custom_allocation: asset_allocation, code}}
    : {code, baskets_allocation};
}
