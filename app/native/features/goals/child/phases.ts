import type {AllocationStrategy} from '#/domain/allocation';
import {
  calculateEquityAllocation,
  getAgeForRecommendation,
  getColorForRecommendation,
  getEquityDescriptionForRecommendation,
  getMonthDifference,
  strategyCodeOf,
} from '#/features/planner/child/glidePath';
import {GLIDE_PATH_STRATEGY_NAME} from '#/features/planner/content/childPlan';
import type {GlidePhase} from '#/features/planner/records';
import type {OfferingTemplate} from '#/features/portfolio/user/userRecords';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';

type Recommendations = Record<string, {recommendation?: {goal_duration?: GlidePhase[]}} | undefined>;

/** The phases of the template for this strategy, beginning with the one farthest from the goal. Empty if it has none. */
export function getGlidePath(
  template: OfferingTemplate | undefined,
  strategy: AllocationStrategy | undefined,
) {
  const {glide_path_recommendation: own, strategy_recommendation: general} = template?.meta ?? {};
  if (!general || !strategy?.glide_path) return [];
  const paths = (Object.keys(own ?? {}).length ? own : general) as Recommendations;
  const phases = paths[strategy.glide_path]?.recommendation?.goal_duration ?? [];
  return [...phases].sort((one, other) => (other.min ?? 0) - (one.min ?? 0));
}

export type Stage = {
  color: string;
  when: string;
  name?: string;
  title: string;
  /** Undefined for a phase that is over. */
  text?: string;
};

type Plan = {
  status: Partial<PlanTrack>;
  strategyCode?: string;
  strategies: readonly AllocationStrategy[];
  riskProfile?: string | null;
};

/** The text for each phase of the timeline. */
export function getTimeLineContent(
  glidePath: readonly GlidePhase[],
  {status, strategyCode, strategies, riskProfile}: Plan,
): Stage[] {
  const today = new Date();
  const years = Math.max(0, getMonthDifference(today, status.outflows?.[0]?.date ?? today) / 12);
  const child = status.meta?.child_plan_v3?.name ?? '';
  const texts = getEquityDescriptionForRecommendation(strategyCode, years, child, riskProfile);
  // The texts say what to do in the current phase, so find out which one that is.
  const running = glidePath.findIndex(({min}) => years >= (min ?? 0));
  const shares = calculateEquityAllocation(strategies, glidePath);
  return glidePath.map((phase, place) => {
    const code = strategyCodeOf(phase);
    // Shares with decimals may add up to slightly more than the true sum, so round before `ceil`.
    const equity = Math.ceil(Number((shares[place]?.[code]?.equity ?? 0).toFixed(6)));
    return {
      color: getColorForRecommendation(code),
      when: `Phase ${place + 1} ${getAgeForRecommendation(phase.min, phase.max) ?? ''}`.trimEnd(),
      name: GLIDE_PATH_STRATEGY_NAME[code],
      title: `${equity}% Equity`,
      text: place < running ? undefined : texts[place],
    };
  });
}
