import {AB_TEST_FINANCIAL_SUMMARY} from '#/features/planner/constants';
import {financialPlanActions, getRecommendedSIPAmount} from '#/features/planner/financialVideoPlansSlice';
import {getStoredAnswers, getStoredPlan} from '#/features/planner/plan/answers';
import {getPossibilityPayloadAndUpdatedFormData, type RequestOptions} from '#/features/planner/plan/request';
import type {GoalResult} from '#/features/planner/records';
import {reloadPlan, savePlan} from '#/features/planner/savePlan';
import {generateFinancialPlanVideo} from '#/features/portfolio/user/userActions';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {quietly} from '#/services/quietly';
import {createAttempts, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {financialPlanEvents} from '../events';
import type {DelayedDispatch} from '../hooks/useDelayedDispatch';
import {loadAssumptions} from '../investorRates';
import {canHaveVideos, getAdvice, isPlanMet, planStatus} from './figures';
import {
  getProductGroupsSyncHistoryToDeleteL0Data,
  HOLDING_FIELDS,
  mapProductGroupToSurveykeyNames,
} from './tracking';
import {constructEnrichPayload} from './videoPayload';

/** The figures in the store are only valid while this is "ready". */
export type FiguresStatus = 'loading' | 'ready' | 'failed';

type Summary = {
  setStatus: (status: FiguresStatus) => void;
  celebrate: () => void;
  dispatchLater: DelayedDispatch;
};

const {setIsRequiredSIPGreaterThanMaxMonthlySavings: setShortfall, setIsReadyToGeneratePayloadForVideo} =
  financialPlanActions;

/** The goals, as computed by the planning service; empty if that failed. */
async function askPlanner(otherFilters?: RequestOptions) {
  const {api_payload} = getPossibilityPayloadAndUpdatedFormData({otherFilters});
  const result = await dispatch(getRecommendedSIPAmount(api_payload));
  return getRecommendedSIPAmount.fulfilled.match(result) ? result.payload.response.data.data.goals : [];
}

/** Don't compute without the current SIPs: the plan would ask for them a second time. */
function canCompute() {
  const state = getState();
  const {allTransactions, isTransactionsAPIfailed} = state.transactions;
  const areSipsKnown = !!allTransactions || !isTransactionsAPIfailed;
  return areSipsKnown && Object.keys(getStoredAnswers(state) ?? {}).length > 0;
}

function logDashboard() {
  const state = getState();
  const {requiredSIP, maxMonthlySavings} = getAdvice(state);
  const answers: Record<string, unknown> = getStoredAnswers(state) ?? {};
  financialPlanEvents.onLoad.financialPlanDashboard({
    financial_plan_goal_count: state.financialVideoPlans.goalDetails.length,
    financial_plan_goal_status: planStatus(requiredSIP),
    financial_plan_untracked_wealth_in_kv: Object.values(HOLDING_FIELDS).some(field => !!answers[field]),
    s1_rec: requiredSIP,
    financial_plan_video_available: !!getStoredPlan(state)?.video_link,
    financial_plan_sip_possible: maxMonthlySavings > requiredSIP,
    financial_plan_additional_saving_potential: maxMonthlySavings > 0,
  });
}

/** Keeps the summary's figures up to date, and then requests the plan's video. */
export function createPlanRefresh({setStatus, celebrate, dispatchLater}: Summary) {
  const attempts = createAttempts();
  let assumptions: Promise<unknown> | undefined;

  async function getOfferingDetailsAndHitPossibilityAPI({skipsUserReload = false, skipsRates = true} = {}) {
    const isCurrent = attempts.begin();
    setStatus('loading');
    setAmplitudeUserProps({[AB_TEST_FINANCIAL_SUMMARY]: true});
    if (!skipsUserReload) reloadPlan();
    if (!skipsRates || !assumptions) assumptions = loadAssumptions();
    await assumptions;
    if (!isCurrent()) return;
    if (!canCompute()) return setStatus('failed');

    dispatch(setShortfall(false));
    const goals = await askPlanner();
    if (!isCurrent()) return;
    // Every plan has a retirement goal. Without any goals, the answer would look as if everything were covered.
    if (!goals.length) return setStatus('failed');
    setStatus('ready');
    logDashboard();
    await prepareVideo(goals, isCurrent);
  }

  async function prepareVideo(goals: GoalResult[], isCurrent: IsCurrent) {
    const {requiredSIP, maxMonthlySavings} = getAdvice(getState());
    // If the required SIP can't be afforded, the video also shows how far the highest possible SIP would go.
    let cappedGoals: GoalResult[] = [];
    if (requiredSIP > 0 && requiredSIP > maxMonthlySavings && !getStoredPlan(getState())?.video_status) {
      dispatch(setShortfall(true));
      if (maxMonthlySavings > 0) cappedGoals = await askPlanner({savingsPotential: maxMonthlySavings});
      if (!isCurrent()) return;
    }
    dispatch(setIsReadyToGeneratePayloadForVideo(false));

    const state = getState();
    if (state.user.hasGeneratedVideoInCurrentFlowSession || !canHaveVideos(state)) return;
    if (isPlanMet(state)) celebrate();
    if (requiredSIP >= maxMonthlySavings && !cappedGoals.length) return;
    const answers = getStoredAnswers(state) ?? {};
    const payload = constructEnrichPayload(answers, requiredSIP, goals, cappedGoals);
    if (!payload) return;
    financialPlanEvents.onLoad.financialPlanVideoGenerated({
      financial_plan_goal_status: planStatus(requiredSIP),
    });
    dispatchLater(send => send(generateFinancialPlanVideo(payload)));
  }

  return {getOfferingDetailsAndHitPossibilityAPI, cancel: attempts.cancel};
}

/** Amounts that were entered by hand and are tracked by now would count twice, so save the plan without them. */
export async function hasSyncHappenedRecently() {
  const change = () => {
    const state = getState();
    const groups = getProductGroupsSyncHistoryToDeleteL0Data(state, getStoredPlan(state)?.last_updated);
    if (!groups.length) return undefined;
    return {
      newFormData: mapProductGroupToSurveykeyNames(groups),
      otherFilters: {isOnlyExternalSIP: false, isOnlyExternalWealth: false},
      clearsLastUpdated: true,
    };
  };
  return !!change() && quietly(() => savePlan(change));
}
