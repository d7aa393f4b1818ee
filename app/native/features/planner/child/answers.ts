import type {PlanBand} from '../goalConstants';
import type {
  GoalResult,
  GoalSummaryResult,
  PossibilityResult,
  ProjectionPoint,
  RecommendedBandDetails,
} from '../records';

export type BandAnswer = PossibilityResult;
/** A band's entry is empty until the service has answered for it. */
export type BandFigures = Record<PlanBand, Partial<RecommendedBandDetails>>;

/** An answer finds its band again by the first word of its goals' titles. */
export function transformGoalsDetails(
  goals: readonly GoalResult[],
  min_monthly_investment: BandAnswer['min_monthly_investment'],
): Record<string, BandAnswer> {
  const band = goals[0]?.title?.split(' ')[0];
  return band ? {[band]: {goals: [...goals], min_monthly_investment}} : {};
}

/** Fills the band's entry from its two goals, and puts the larger first: that one is college. */
export function sanitizePossibilityApiResponse(band: PlanBand, goals: GoalResult[], figures: BandFigures) {
  if (goals.length !== 2) return;
  const externalPortfolioamount = goals[0]?.total_external_portfolio_amount_on_goal_date;
  const [college, pursuits] = goals.sort((one, other) => other.total_goal_amount - one.total_goal_amount);
  const both = (field: keyof GoalResult) => goals.reduce((sum, goal) => sum + (Number(goal[field]) || 0), 0);
  figures[band] = {
    externalPortfolioamount,
    education: college?.total_future_goal_amount_on_goal_date,
    extracurricularPursuits: pursuits?.total_future_goal_amount_on_goal_date,
    achievableWithSip: both('monthly_investment'),
    totalRequiredAmount: both('total_future_goal_amount_on_goal_date'),
    totalPlannedInvestment: both('total_planned_investment_amount'),
    totalShortfallAmount: both('total_shortfall_amount'),
  };
}

export function sanitizeRecommendedPlanDetailsForCusotmGoal(
  band: PlanBand,
  summary: GoalSummaryResult,
  figures: BandFigures,
) {
  figures[band] = {
    education: summary.total_future_goal_amount_on_goal_date,
    achievableWithSip: summary.monthly_investment,
    totalRequiredAmount: summary.total_future_goal_amount_on_goal_date,
    externalPortfolioamount: summary.total_external_portfolio_amount_on_goal_date,
    totalPlannedInvestment: summary.total_planned_investment_amount,
    totalShortfallAmount: summary.total_shortfall_amount,
  };
}

/** The first point of each year, up to the year of the end date. */
export function removeDuplicateAndExtraDates(points: readonly ProjectionPoint[], endDate: string) {
  const years = new Map<string, ProjectionPoint>();
  for (const point of points) {
    const year = point.date.slice(0, 4);
    if (year <= endDate.slice(0, 4) && !years.has(year)) years.set(year, point);
  }
  return [...years.values()];
}
