import {USER_PROPERTIES} from '#/domain/accountConstants';
import {getUserPropertiesTargets} from '#/features/offerings/plans';
import {reloadPlan, saveOnLatest} from '#/features/planner/savePlan';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {callSetPlanTarget, closePlanOrGoal, wealthActions} from '#/features/portfolio/wealth/wealthSlice';
import {reasonOf} from '#/services/requestThunk';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

/**
 * Saves a plan's target. Resolves with the reason if that failed, or else with undefined. All plans' targets
 * are saved together.
 */
export async function updateTargetAmount(offering: string, amount: number) {
  let refusal = reasonOf(undefined);
  const isSaved = await saveOnLatest(async () => {
    const others = getUserPropertiesTargets(getState()).filter(target => target.offering !== offering);
    const record = {
      type: USER_PROPERTIES,
      schema_version: '1',
      data: {targets: [...others, {offering, amount}]},
    };
    const {leadID} = getState().user;
    const answer = await dispatch(
      callSetPlanTarget({leadID, payloadData: {user: {user_data: {data: [record]}}, user_action: null}}),
    );
    refusal = reasonOf(answer.payload);
    return callSetPlanTarget.fulfilled.match(answer);
  });
  if (!isSaved) return refusal;
  await reloadPlan();
}

/** Resolves with true once the plan is closed. */
export async function closePlan(planId: string) {
  const isCurrent = guardPerson();
  const {leadID} = getState().user;
  const answer = await dispatch(closePlanOrGoal({planId}));
  if (!isCurrent()) return false;
  const isClosed = closePlanOrGoal.fulfilled.match(answer);
  if (isClosed) fetchUserActionItems(dispatch, leadID);
  // The old list would still offer the plan, so try twice. After a failure too: it may be closed all the same.
  const isLoaded = await reloadPlan();
  if (!isLoaded && isCurrent()) await reloadPlan();
  dispatch(wealthActions.setLoading(false));
  return isClosed;
}
