import {getRecommendedSIPAmountForWhatIf} from '#/features/goals/what-if/whatIfSlice';
import {getStoredPlan} from '#/features/planner/plan/answers';
import {getPossibilityPayloadAndUpdatedFormData} from '#/features/planner/plan/request';
import type {PossibilityRequest, PossibilityResult} from '#/features/planner/records';
import {createPlanningThunk} from '#/features/planner/sliceParts';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {dispatch, type RootState} from '#/state/store';
import type {FinancialPlanToolArguments, ToolCall, ToolOutput} from './records';

/** The answer together with its request. The store can't be used here: it holds the last answer to any request. */
export type Planned = PossibilityResult & {request: PossibilityRequest};

export const hasPlan = (state: RootState) => Object.keys(getStoredPlan(state) ?? {}).length > 0;

/** Like the what-if request, but the chat handles failures itself, as the error page would end the conversation. */
const askQuietly = createPlanningThunk(getRecommendedSIPAmountForWhatIf.typePrefix, {
  handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
});

/** Resolves with undefined if planning fails. */
async function plan(request: PossibilityRequest): Promise<Planned | undefined> {
  const result = await dispatch(askQuietly(request));
  if (askQuietly.fulfilled.match(result)) return {...result.payload.response.data.data, request};
}

export const getGoals = async () => plan(getPossibilityPayloadAndUpdatedFormData().api_payload);

const calculateWhatIfOutcome = (aiData: FinancialPlanToolArguments) =>
  plan(getPossibilityPayloadAndUpdatedFormData({type: 'ai', otherFilters: {aiData}}).api_payload);

/** Runs the app's only tool. Throws if the arguments can't be read, or if planning fails. */
export async function answerToolCall({id, function: tool}: ToolCall): Promise<ToolOutput> {
  if (tool?.name !== 'get_financial_plan') return null;
  const planned = await calculateWhatIfOutcome(JSON.parse(tool.arguments));
  if (!planned) throw new Error('The plan could not be worked out.');
  const {amount} = planned.min_monthly_investment;
  return {
    tool_call_id: id,
    output: amount
      ? `Your goals & plan are still off track. The required SIP to start to make it on track is Rs.${amount}.`
      : 'Your goals & plan are on track. No need to set up any new SIP. Required SIP: Rs.0.',
  };
}
