import {at, type Body, call} from '#/services/call';
import type {HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {holdsLists} from '#/services/requestThunk';
import type {GoalDetails, PlanCreationPayload} from './goalDetails';
import type {GoalSummaryResult, PossibilityRequest, PossibilityResult, ProjectionPoint} from './records';

// An answer without its figures is a failure: read as 0, it would tell the investor that the goal is met.
const areFigures = (...values: unknown[]) => values.every(Number.isFinite);
const numbers = /^id$|amount|investment$|^wealth|^shortfall$/;

export const getFinancialPlanningDetails = (payload: PossibilityRequest, options?: HttpOptions) =>
  call.post<Body<PossibilityResult>>(ApiEndpoints.possibility, {
    ...options,
    body: payload,
    numbers,
    // Only a plan without goals is answered without them.
    holds: body =>
      (payload.goals.length || holdsLists('goals')(body)) &&
      areFigures(
        body.data.min_monthly_investment.amount,
        ...body.data.goals.map(goal => goal.total_future_goal_amount_on_goal_date),
      ),
  });

export const getProjectionDetails = (payload: PossibilityRequest) =>
  call.post<Body<ProjectionPoint[]>>(ApiEndpoints.projection, {
    body: payload,
    numbers,
    holds: ({data}) => data.every(({date, wealth_before}) => areFigures(Date.parse(date), wealth_before)),
  });

export const getGoalSummary = (payload: GoalDetails) =>
  call.post<Body<GoalSummaryResult>>(ApiEndpoints.summaryDetails, {
    body: payload,
    numbers,
    holds: ({data}) => areFigures(data.monthly_investment, data.total_shortfall_amount),
    canned: () => import('#/mocks/goalSummary').then(answers => answers.goalSummary),
  });
export const getGoalSummaryForCustomGoalAmount = getGoalSummary;

/** `offering` is the plan's code. */
type Planned = Body<{offering: string}>;

export const createGoalPlanApi = (payload: PlanCreationPayload) =>
  call.post<Planned>(ApiEndpoints.createGoalPlan, {body: payload, holds: ({data}) => data.offering});

export const modifyGoalPlanApi = (payload: PlanCreationPayload, offeringCode: string) =>
  call.put<Planned>(at(ApiEndpoints.modifyGoalPlan, offeringCode), {
    body: payload,
    holds: ({data}) => data.offering,
  });

export type Replan = {payload: PlanCreationPayload; offeringCode: string};
