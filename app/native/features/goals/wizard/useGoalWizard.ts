import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import type {AllocationStrategy} from '#/domain/allocation';
import {INVEST_FLOWS} from '#/domain/investConstants';
import {MONTHS_IN_YEAR} from '#/domain/numbers';
import {planEvents} from '#/features/offerings/planEvents';
import {STEP_PLANNING} from '#/features/planner/goalConstants';
import {generatePayloadForPlanCreationAPI, goalPlanCalculator} from '#/features/planner/goalDetails';
import {
  callCreateGoalPlanApi,
  callModifyGoalPlanApi,
  getGoalSummaryDetails,
  goalActions,
} from '#/features/planner/goalSlice';
import {withHoldings} from '#/features/planner/planHoldings';
import {reloadPlan} from '#/features/planner/savePlan';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {mapInvestedAmountToCode} from '#/services/analytics/events';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import type {Replanned, Subject} from '../components/ForPlanning';
import {useCreatePlan} from '../hooks/useCreatePlan';
import {useExistingPortfolio} from '../hooks/useExistingPortfolio';
import type {GoalWizardParams} from '../params';
import {loadStrategies, planScreen, rateOf, usableStrategy} from '../planning';
import {dueIn, openingValues} from './rules';

const nameOf = ({status}: Replanned) => status.meta?.benefactor_name || status.offering?.name || '';

function open(params: GoalWizardParams, {template: {code: templateCode}, replanned}: Subject) {
  const {amount, existingSavings, name, duration} = openingValues(params, {
    templateCode,
    userName: getState().user.userDetailsResponse?.name,
    replannedName: replanned && nameOf(replanned),
  });
  dispatch(goalActions.invalidate());
  dispatch(goalActions.setGoalAmount(amount));
  dispatch(goalActions.setGoalExistingSavings(existingSavings));
  if (duration) dispatch(goalActions.setGoalDuration(duration));
  dispatch(goalActions.setGoalDetails(getOfferingDetails({offeringCode: templateCode}) ?? {}));
  dispatch(goalActions.setGoalPlannerLabels(templateCode));
  dispatch(goalActions.setGoalName(name));
}

const loadStrategy = ({template, replanned}: Subject) =>
  loadStrategies({
    template: template.code,
    offeringCode: replanned?.code,
    currentInvestorId: getState().user.currentInvestorId,
  }).then(usableStrategy);

function summaryRequest({template, replanned}: Subject, strategy: AllocationStrategy) {
  const {existingSavings, amount, duration, currentExistingPortfolioWealth} = getState().goal;
  const goal = goalPlanCalculator({
    offering_template: template.code,
    existingSavings,
    amount,
    onDate: dueIn(duration, replanned?.status),
    return_rate: rateOf(strategy),
    asset_allocation_code: strategy?.code,
  });
  return withHoldings(goal, currentExistingPortfolioWealth, rateOf(strategy) ?? 0);
}

function planRequest({template, replanned}: Subject, strategy: AllocationStrategy | undefined) {
  const {existingSavings, amount, duration, name, goalSummaryDetails} = getState().goal;
  const payload = generatePayloadForPlanCreationAPI(
    template.code,
    existingSavings,
    amount,
    dueIn(duration, replanned?.status),
    name?.trim() ?? '',
    goalSummaryDetails.monthly_investment ?? 0,
    strategy,
  );
  if (!replanned) return payload;
  // For an existing plan, the name already is the whole title.
  const title = nameOf(replanned);
  return {
    ...payload,
    plan: {...payload.plan, benefactor_name: title, plan_name: title},
    offering: {...payload.offering, title},
  };
}

/** Fills in the wizard's state at the start, and sends its two requests. */
export function useGoalWizard(params: GoalWizardParams, subject: Subject) {
  const {template, replanned} = subject;
  const navigation = useStackNavigation();
  const step = useAppSelector(({goal}) =>
    goal.goalDetails.code === template.code ? goal.currentStep : undefined,
  );
  const showToast = useToast();
  const loading = useRef<ReturnType<typeof loadStrategy>>(undefined);
  // Keep the strategy, so that the plan is created with the one that its summary was computed with.
  const [strategy, setStrategy] = useState<AllocationStrategy>();
  const createPlan = useCreatePlan(callCreateGoalPlanApi);

  useOnMount(() => {
    open(params, subject);
    loading.current = loadStrategy(subject);
    return () => void dispatch(goalActions.invalidate());
  });
  useExistingPortfolio(replanned?.code);

  const report = useEffectEvent((shown: string) => {
    const {goalDetailsEvents, goalSummaryPVEvents} = planEvents.onLoad;
    const sip = mapInvestedAmountToCode(getState().goal.goalSummaryDetails.monthly_investment);
    if (shown === STEP_PLANNING) goalDetailsEvents(template.code, template.name);
    else goalSummaryPVEvents(sip, template.code, template.name, !!replanned);
  });
  useEffect(() => {
    if (step) report(step);
  }, [step]);

  const [calculateTheRecommendedSipAmount, isCalculating] = useOnePress(async isCurrent => {
    const chosen = (await loading.current) ?? (await loadStrategy(subject));
    if (!isCurrent()) return;
    if (!chosen) return showToast({message: 'We couldn’t work out your SIP. Please try again.'});
    setStrategy(chosen);
    await dispatch(getGoalSummaryDetails(summaryRequest(subject, chosen)));
  });

  const [savePlan, isSaving] = useOnePress(async isCurrent => {
    const payload = planRequest(subject, strategy);
    if (replanned) {
      const answer = await dispatch(callModifyGoalPlanApi({payload, offeringCode: replanned.code}));
      // The plan may have been closed on another phone.
      if (!callModifyGoalPlanApi.fulfilled.match(answer)) reloadPlan();
      else if (isCurrent())
        navigation.popTo(
          'wealth_plan_screen',
          planScreen(replanned.code, {isReplan: true, showSuccessModal: true}),
        );
      return;
    }
    const {duration} = getState().goal;
    const offeringCode = await createPlan(payload);
    if (!offeringCode || !isCurrent()) return;
    navigation.navigate('select_product_account', {
      ...params,
      offeringCode,
      flow: INVEST_FLOWS.INVEST,
      from: INVEST_FLOWS.GOAL_CREATION,
      offeringTemplate: template.code,
      amount: payload.monthly_investment_amount,
      duration: duration * MONTHS_IN_YEAR,
      activate_goal: true,
      instructionType: 'recurring',
    });
  });

  return {
    step,
    rate: rateOf(strategy),
    calculateTheRecommendedSipAmount,
    savePlan,
    isBusy: isCalculating || isSaving,
  };
}
