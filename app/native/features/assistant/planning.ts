import {getStoredPlan} from '#/features/planner/plan/answers';
import {getPossibilityPayloadAndUpdatedFormData} from '#/features/planner/plan/request';
import type {PossibilityRequest, PossibilityResult} from '#/features/planner/records';
import {createPlanningThunk} from '#/features/planner/sliceParts';
import {getRecommendedSIPAmountForWhatIf} from '#/features/planner/whatIfSlice';
import {HTTP_ERROR_STATUS_CODE} from '#/services/client';
import {dispatch, type RootState} from '#/state/store';
import type {FinancialPlanToolArguments, ToolCall, ToolOutput} from './records';

/** A planning request with its own answer: the store holds whichever came last, or 0. */
export type Planned = PossibilityResult & {request: PossibilityRequest};

export const hasPlan = (state: RootState) => Object.keys(getStoredPlan(state) ?? {}).length > 0;

/** The what-if request without the error screen, which would end the conversation: the chat deals with a failure itself. */
const askQuietly = createPlanningThunk(getRecommendedSIPAmountForWhatIf.typePrefix, {
  handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
});

/** Undefined when the planning has failed. */
async function plan(request: PossibilityRequest): Promise<Planned | undefined> {
  const result = await dispatch(askQuietly(request));
  if (askQuietly.fulfilled.match(result)) return {...result.payload.response.data.data, request};
}

export const getGoals = async () => plan(getPossibilityPayloadAndUpdatedFormData().api_payload);

const calculateWhatIfOutcome = (aiData: FinancialPlanToolArguments) =>
  plan(getPossibilityPayloadAndUpdatedFormData({type: 'ai', otherFilters: {aiData}}).api_payload);

/** The app has one tool. It throws when it can't read its arguments or gets no answer. */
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
