import dayjs from 'dayjs';
import {BROOKLING} from '#/domain/offeringConstants';
import {recommendedStrategyProjectionRate} from '#/features/planner/child/glidePath';
import {
  createGoalPlanApiHelper,
  generatePossibilityApiPayload,
  generateProjectionApiPayload,
  yearsToCollege,
} from '#/features/planner/child/requests';
import {preDefinedGoalContent} from '#/features/planner/content/childPlan';
import {RECOMMEDED_PLAN_BANDS, SPROUTEL_BAND_2023} from '#/features/planner/goalConstants';
import {goalDate} from '#/features/planner/goalDate';
import {goalPlanCalculator, mapReturnRateAndStrategy, type Strategies} from '#/features/planner/goalDetails';
import {
  callProjectionApi,
  getRecommendedSIPAmount,
  getRecommendedSIPForCustomGoalAmount,
  goalPlanActions,
} from '#/features/planner/goalPlansSlice';
import {withHoldings} from '#/features/planner/planHoldings';
import type {PossibilityRequest} from '#/features/planner/records';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import type {IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {loadStrategies, loadTrackStatus, rateOf} from '../planning';
import {setInput} from './inputs';
import {getBandFigures, getInputDetails, getSelectedBandType} from './selectors';

const heldWealth = () => getState().goalPlans.currentExistingPortfolioWealth;

/** The child's dates and savings, with this rate of return. */
function termsAt(rate: number) {
  const {existingSavingAmount, investmentStartDate, investmentEndDate} = getInputDetails(getState());
  return {
    current_portfolio: {amount: Number(existingSavingAmount)},
    kovantra_portfolio_return_rate: rate,
    investment_start_date: investmentStartDate,
    investment_end_date: investmentEndDate,
  };
}

/**
 * Computes the costs of the three suggested goals. Uses the strategy of the plan that is being changed, or
 * else the recommended one. Without its rate of return, nothing is computed.
 */
export async function priceBands(isCurrent: IsCurrent, offeringCode?: string) {
  dispatch(goalPlanActions.forgetFigures());
  const duration = yearsToCollege(getInputDetails(getState()).investmentEndDate);
  const strategies = await loadStrategies({template: BROOKLING, duration, offeringCode});
  const rate = rateOf(mapReturnRateAndStrategy(strategies));
  if (!rate || !isCurrent()) return;
  await Promise.all(
    preDefinedGoalContent.cardContent.map(({key}) =>
      dispatch(
        getRecommendedSIPAmount(
          withHoldings(generatePossibilityApiPayload(key, termsAt(rate)), heldWealth(), rate),
        ),
      ),
    ),
  );
}

/** Computes the cost for the amount that the parent entered. Resolves with whether that worked. */
export async function priceCustomGoal() {
  const {investmentEndDate, goalAmount, existingSavingAmount} = getInputDetails(getState());
  const {assetAllocationStrategies: strategies} = getState().assetAllocation;
  const rate = recommendedStrategyProjectionRate(strategies);
  const goal = goalPlanCalculator({
    offering_template: BROOKLING,
    existingSavings: existingSavingAmount,
    amount: goalAmount,
    onDate: investmentEndDate,
    return_rate: rate || undefined,
    asset_allocation_code: strategies.find(({recommended}) => recommended)?.code,
  });
  dispatch(goalPlanActions.setBandType(RECOMMEDED_PLAN_BANDS.COUSTOM_GOAL));
  const answer = await dispatch(getRecommendedSIPForCustomGoalAmount(withHoldings(goal, heldWealth(), rate)));
  return getRecommendedSIPForCustomGoalAmount.fulfilled.match(answer);
}

/** Resolves with whether the projection has loaded. */
async function project(request: PossibilityRequest) {
  const answer = await dispatch(
    callProjectionApi(withHoldings(request, heldWealth(), request.kovantra_portfolio_return_rate)),
  );
  return callProjectionApi.fulfilled.match(answer);
}

/** Loads the projection for the chosen goal's SIP. */
export async function projectBand(isCurrent: IsCurrent) {
  dispatch(goalPlanActions.forgetProjection());
  if (!getState().assetAllocation.assetAllocationStrategies.length)
    await loadStrategies({template: BROOKLING});
  const band = getSelectedBandType(getState());
  const rate = rateOf(mapReturnRateAndStrategy(getState().assetAllocation));
  if (!band || !rate || !isCurrent()) return false;
  const {education, extracurricularPursuits} = SPROUTEL_BAND_2023[band];
  return project(
    generateProjectionApiPayload({
      ...termsAt(rate),
      amount: Number(education) + Number(extracurricularPursuits),
      sip_recommended: getBandFigures(getState()).achievableWithSip,
    }),
  );
}

/** The request that creates a plan for the chosen goal, or changes an existing one. */
export function bandPlanRequest() {
  const state = getState();
  const band = getSelectedBandType(state);
  const inputs = getInputDetails(state);
  if (!band) return undefined;

  return createGoalPlanApiHelper(band, inputs, BROOKLING, state.assetAllocation, getBandFigures(state));
}

type Outlook = {status?: Partial<PlanTrack>; strategies: Strategies; isProjected: boolean};

/** What a plan would look like with the newly chosen goal. */
export async function loadReplanOutlook(isCurrent: IsCurrent, offeringCode: string): Promise<Outlook> {
  const [status, isProjected] = await Promise.all([loadTrackStatus(offeringCode), projectBand(isCurrent)]);
  return {status, isProjected, strategies: getState().assetAllocation};
}

/** What a plan looks like as it is stored, with its saved strategy. */
export async function loadPlanOutlook(isCurrent: IsCurrent, offeringCode: string): Promise<Outlook> {
  dispatch(goalPlanActions.forgetProjection());
  const status = await loadTrackStatus(offeringCode);
  const {investment_start_date, meta} = status ?? {};
  const due = goalDate(status ?? {});
  if (!investment_start_date || !due || !isCurrent())
    return {status, strategies: getState().assetAllocation, isProjected: false};

  const duration = dayjs(due).diff(dayjs(), 'year');
  const strategies = await loadStrategies({
    template: BROOKLING,
    duration: Math.max(1, duration),
    offeringCode,
  });
  const rate = rateOf(strategies.selectedAssetAllocation) ?? rateOf(mapReturnRateAndStrategy(strategies));
  if (!rate || !isCurrent()) return {status, strategies, isProjected: false};

  setInput('investmentEndDate', due);
  const isProjected = await project(
    generateProjectionApiPayload({
      kovantra_portfolio_return_rate: rate,
      investment_start_date,
      investment_end_date: due,
      amount: Number(meta?.child_plan_v3?.education) + Number(meta?.child_plan_v3?.extra_curricular_pursuits),
      sip_recommended: status?.planned_monthly_investment_amount,
      current_portfolio: {
        amount: Number(status?.financial_planner_request_meta?.current_portfolio?.[0]?.amount),
      },
    }),
  );
  return {status, strategies, isProjected};
}
