import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  type AllocationStrategy,
  BALANCED,
  BALANCED_V1,
  type BasketAllocation,
  EQUITY,
  GROWTH,
  GROWTH_V1,
  groupByAssetClass,
  MINIMUM,
  MINIMUM_V1,
  SAFE,
  SAFE_V1,
} from '#/domain/allocation';
import {type DateLike, readDate} from '#/domain/dates';
import {SPROUTEL_MATURITY_AGE} from '../goalConstants';
import type {GlidePhase, ProjectionPoint} from '../records';

// A glide path moves a child's plan from equity to debt as college comes near.

export const WITHDRAW = 'withdraw';
const COLLEGE_YEARS = 3;

const versions = new Map([
  [GROWTH, GROWTH_V1],
  [BALANCED, BALANCED_V1],
  [SAFE, SAFE_V1],
  [MINIMUM, MINIMUM_V1],
]);

const mapAllocationNameToVersion = (name: string) => versions.get(name);

export const strategyCodeOf = ({recommended}: GlidePhase) =>
  mapAllocationNameToVersion(recommended) ?? recommended;

const colors = new Map<string, string>([
  [SAFE_V1, baseColors.lavender],
  [MINIMUM_V1, baseColors.american_green],
  [WITHDRAW, baseColors.pantone],
]);

export const getColorForRecommendation = (key: string) => colors.get(key) ?? baseColors.picton_blue;

const convertDateFormatToTimeStamp = (points: readonly ProjectionPoint[]): ProjectionPoint<number>[] =>
  points.map(point => ({...point, date: Date.parse(point.date)}));

/** Yearly points by the strategy of their phase, and then the years of college. Neighbours share a point. */
export function partitionDataByGlidepath(
  points: readonly ProjectionPoint[],
  glidePath?: readonly GlidePhase[] | null,
): Record<string, ProjectionPoint<number>[]> {
  const data = convertDateFormatToTimeStamp(points);
  const last = data.at(-1);
  if (!glidePath?.length || !last) return {data};
  const before = (years: number) => Math.max(0, data.length - years);
  const phases = [...glidePath]
    .sort((one, other) => (one.min ?? 0) - (other.min ?? 0))
    .map(phase => [
      strategyCodeOf(phase),
      data.slice(before((phase.max ?? data.length) + 1), before(phase.min ?? 0)),
    ]);
  const end = new Date(last.date);
  end.setUTCFullYear(end.getUTCFullYear() + COLLEGE_YEARS);
  const spending = (date: number, wealth_before: number) => ({
    date,
    wealth_before,
    shortfall: 0,
    wealth_after: 0,
  });
  return {
    ...Object.fromEntries(phases),
    [WITHDRAW]: [spending(last.date, last.wealth_before), spending(end.getTime(), 0)],
  };
}

/** The share of equity, in percent. */
export const calculateAllocation = (baskets?: readonly BasketAllocation[] | null) =>
  groupByAssetClass(baskets).find(({assetClassCode}) => assetClassCode === EQUITY)?.allocation ?? 0;

export const calculateEquityAllocation = (
  strategies: readonly AllocationStrategy[],
  glidePath: readonly GlidePhase[],
) =>
  glidePath.map(strategyCodeOf).map(code => {
    const baskets = strategies.find(strategy => strategy.code === code)?.baskets_allocation;
    return {[code]: {equity: baskets ? calculateAllocation(baskets) : null}};
  });

export const recommendedStrategyProjectionRate = (strategies?: readonly AllocationStrategy[] | null) =>
  strategies?.find(({recommended}) => recommended)?.projected_return_rate || 0;

export function getAgeForRecommendation(min?: number | null, max?: number | null) {
  const until = SPROUTEL_MATURITY_AGE - (min ?? 0);
  if (typeof max === 'number') return `Age ${SPROUTEL_MATURITY_AGE - max}-${until}`;
  return typeof min === 'number' ? `Up to age ${until}` : undefined;
}

/** Between the calendar's months, whatever the days. */
export function getMonthDifference(from: DateLike, to: DateLike) {
  const [start, end] = [readDate(from), readDate(to)];
  return (end.year() - start.year()) * 12 + end.month() - start.month();
}

export function getGraphDescriptionText(code: string | undefined, start?: string, end?: string) {
  if (!start || !end) return '';
  const phases = (count: number) =>
    `Experience ${count} distinct investment phases from ${start}-${end}, and withdrawals from ${end}`;
  switch (code) {
    case BALANCED_V1:
      return `Balance growth & safety initially, then shift to a conservative approach. ${phases(3)}.`;
    case GROWTH_V1:
      return `Prioritize growth initially, then shift to a balanced approach for safety. ${phases(3)}.`;
    case SAFE_V1:
      return `Start with a conservative equity allocation, then move on to securing your goal amount. ${phases(2)}`;
    default:
      return `Your investment phase is from ${start}-${end}, and your withdrawal phase is from ${end} onwards`;
  }
}

const STEP_DOWN =
  'As you come closer to your goal, build a more conservative portfolio by gradually reducing the equity exposure of your new investments';

/** One text for each phase of the path that begins with this strategy. */
export function getEquityDescriptionForRecommendation(
  code: string | undefined,
  years: number,
  childName: string,
  riskProfile?: string | null,
) {
  const college = `With less than 3 years left for ${childName}'s college, protect your portfolio from volatility and inflation by investing in safe debt funds.`;
  const priority = `With ${Math.floor(years)} years to your goal, the priority is`;
  const risk = riskProfile?.toLowerCase();
  const neutral = `${priority} to balance portfolio growth, keeping safety in mind`;
  const bold = `${priority} portfolio growth. We recommend a high equity allocation, aligning with your ${risk} risk profile.`;
  const careful = `${priority} portfolio growth. But considering your ${risk} risk profile, we recommend a slightly conservative equity allocation`;
  switch (code) {
    case GROWTH_V1:
      return [risk ? bold : neutral, STEP_DOWN, college];
    case BALANCED_V1:
      return [risk ? `${careful}.` : neutral, `${STEP_DOWN}.`, college];
    case SAFE_V1:
      return [risk ? careful : neutral, college];
    case MINIMUM_V1:
      return [college];
    default:
      return [];
  }
}
