import {type AllocationStrategy, type BasketAllocation, CUSTOM, groupByAssetClass} from '#/domain/allocation';

/** One month of what an amount would have become: under a strategy, and with inflation alone. */
export type BenchmarkPoint = {
  /** From 1 to 12. */
  month: number;
  year: number;
  current_value: number;
  benchmark_inflation: number;
  /** The years of the window that the point belongs to. */
  duration: number;
};

/** By the window's years; `date` is the month's first instant in UTC. */
export type BenchmarkSeries = Record<number, (BenchmarkPoint & {date: number})[]>;

export const STRATEGY_NAME_DESCRIPTIONS = {
  [CUSTOM]: {
    name: 'Custom Allocation',
    description: 'Tracking the asset allocation set by you.',
    meta: {short: 'Allocation built by you', blurb: 'This is the asset allocation built by you.'},
  },
};

export const CURRENT_VS_TARGET_COPY =
  'Based on your current asset allocation, we recommend the below target allocation';
export const WHAT_IS_LEVELLING = 'What is Levelling?';
export const LEVELLING_EXPLAINATION =
  'Drastically move your current asset allocation with every new investment towards your target asset allocation.';
export const LEVELLING_BENEFITS = [
  'Cost Efficiency',
  'Continuous Portfolio Alignment',
  'Reduction in Market Timing Risks',
  'Leveraging Compounding',
];
export const LEVELLING_ENABLED = 'Levelling enabled';
export const LEVLLING_NOT_ENABLED = 'Levelling not enabled';

export const isCustomAllocation = (strategy?: {code?: string} | null) => strategy?.code === CUSTOM;

/** Whole percentages by asset class: the investor's own, or else the sums of the baskets. */
export function getCustomAllocation(strategy?: Partial<AllocationStrategy> | null): Record<string, number> {
  const shares = strategy?.asset_allocation?.length
    ? strategy.asset_allocation.map(({asset_class_code, allocation}) => ({
        assetClassCode: asset_class_code,
        allocation: Number(allocation),
      }))
    : groupByAssetClass(strategy?.baskets_allocation);
  return Object.fromEntries(shares.map(share => [share.assetClassCode, Math.round(share.allocation)]));
}

/** What a request for a fund split says of a strategy; nothing of one without baskets. */
export const assetAllocationForFundsSplit = (
  code: string | null | undefined,
  baskets: BasketAllocation[] | null | undefined,
): {code?: string; baskets_allocation: BasketAllocation[]} | null =>
  baskets?.length ? {...(code ? {code} : {}), baskets_allocation: baskets} : null;

/** The strategy with a rate of return: its own, or that of its namesake in the list. */
export function getReturnRate<Strategy extends AllocationStrategy>(
  strategy: Strategy,
  strategies: readonly AllocationStrategy[],
): Strategy & Pick<AllocationStrategy, 'return_rate'> {
  if (strategy.return_rate !== undefined && strategy.return_rate !== null) return strategy;
  return {...strategy, return_rate: strategies.find(({code}) => code === strategy.code)?.return_rate};
}

export function benchmarkDataFormatter(series?: readonly BenchmarkPoint[] | null): BenchmarkSeries {
  // Whole numbers as keys keep themselves in rising order.
  const windows: BenchmarkSeries = {};
  for (const point of series ?? []) {
    windows[point.duration] ??= [];
    windows[point.duration]?.push({...point, date: Date.UTC(point.year, point.month - 1)});
  }
  return windows;
}

type Row = {assetClassCode?: string};

/** One row for each asset class, in which the overlay's fields win. */
export function getCurrentVsTargetMapping<Base extends Row, Overlay extends Row>(
  base: readonly Base[],
  overlay: readonly Overlay[],
) {
  const keyOf = (row: Row) => row.assetClassCode?.toLowerCase();
  const rows = new Map<string | undefined, Row>(base.map(row => [keyOf(row), row]));
  for (const row of overlay) rows.set(keyOf(row), {...rows.get(keyOf(row)), ...row});
  return [...rows.values()] as Partial<Base & Overlay>[];
}
