import {useState} from 'react';
import type {PlanCreationPayload} from '#/features/planner/goalDetails';
import type {callCreateGoalPlanApi} from '#/features/planner/goalSlice';
import {reloadPlan} from '#/features/planner/savePlan';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

type Create = typeof callCreateGoalPlanApi;

async function createOnce(create: Create, made: Map<string, string>, payload: PlanCreationPayload) {
  const isSamePerson = guardPerson();
  const goal = JSON.stringify(payload);
  if (!made.has(goal)) {
    const answer = await dispatch(create(payload));
    if (!isSamePerson()) return undefined;
    if (!create.fulfilled.match(answer)) {
      // If only the answer was lost, the plan is there, and must not be made again.
      reloadPlan();
      return undefined;
    }
    made.set(goal, answer.payload.data.offering);
  }
  return fetchUserDetails(dispatch, getState().user.leadID, {me: true}).then(
    () => made.get(goal),
    () => undefined,
  );
}

/**
 * Returns a function that creates a plan. It resolves with the plan's code once the plan is in the investor's
 * list. If somebody comes back and presses again for the same goal, they get the same plan.
 */
export function useCreatePlan(create: Create) {
  const [made] = useState(() => new Map<string, string>());
  return (payload: PlanCreationPayload) => createOnce(create, made, payload);
}
