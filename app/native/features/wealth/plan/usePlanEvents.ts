import {useEffect} from 'react';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {planEvents} from '#/features/offerings/planEvents';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {plotlineApp} from '#/services/analytics/widgets';
import {useOnFocus, useOnMount} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {WealthScreenEvents} from '../events';
import {trackLabel} from './goal';
import type {PlanWealth} from './usePlanWealth';

/** Reports the plan's screen to analytics and surveys. */
export function usePlanEvents({plan, status, isGoalOffering}: PlanWealth, isCreated: boolean) {
  useOnMount(() => {
    plotlineApp()?.trackPage(engagementTriggers.WEALTH_PLAN_SCREEN);
    if (isCreated && plan) planEvents.onLoad.planCreatedPVEvents(plan.template_code, plan.template?.name);
  });

  const plan_name = plan?.template?.name;
  const goal_status = status && trackLabel(status);
  const isKnown = !!plan && (!isGoalOffering || !!status);
  useEffect(() => {
    if (isKnown) WealthScreenEvents.onLoad.wealthLoadWithProps('Plan View PV', {goal_status, plan_name});
  }, [isKnown, goal_status, plan_name]);

  useOnFocus(() => settleSurvey);
}

/** Asks investors who turned back before investing for the reason. */
function settleSurvey() {
  const visited = getState().eventSurvey;
  if (visited.isUserVisitedPaymentPage) dispatch(eventSurveyActions.invalidate());
  else if (visited.isUserVisitedRecommendedPage || visited.isUserVisitedCompleteInvestmentSummary)
    dispatch(eventSurveyActions.setEventSurvey(true));
}
