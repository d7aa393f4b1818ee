import {useState} from 'react';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {modifyGoalPlanApi} from '#/features/planner/api';
import type {PlanCreationPayload} from '#/features/planner/goalDetails';
import type {callCreateGoalPlanApi} from '#/features/planner/goalSlice';
import {reloadPlan} from '#/features/planner/savePlan';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

type Create = typeof callCreateGoalPlanApi;
type Tell = ReturnType<typeof useToast>;
type FailedTry = {goal: string; plansBefore: string[]};
type Tries = {
  /** The codes of the plans that were made, by their goals. */
  made: Map<string, string>;
  /** The last that failed. If only its answer was lost, the plan is there. */
  failed?: FailedTry;
};

const readPlans = () => getState().user.meJsonResponse?.user_offerings ?? [];

/** Gives the plan that a failed try has made all the same. If its goal was changed since, so is the plan. */
async function findMade({goal, plansBefore}: FailedTry, payload: PlanCreationPayload) {
  const {template, title} = payload.offering;
  const plan = readPlans().find(
    one => one.template_code === template && one.title === title && !plansBefore.includes(one.code),
  );
  if (plan && goal !== JSON.stringify(payload)) await modifyGoalPlanApi(payload, plan.code);
  return plan?.code;
}

async function create(send: Create, tries: Tries, payload: PlanCreationPayload) {
  const plansBefore = readPlans().map(({code}) => code);
  const answer = await dispatch(send(payload));
  if (send.fulfilled.match(answer)) return answer.payload.data.offering;
  tries.failed = {goal: JSON.stringify(payload), plansBefore};
  // For home, if the investor leaves.
  reloadPlan();
  return undefined;
}

async function createOnce(send: Create, tries: Tries, payload: PlanCreationPayload, tell: Tell) {
  const isSamePerson = guardPerson();
  const goal = JSON.stringify(payload);
  if (!tries.made.has(goal)) {
    const isListKnown = !tries.failed || (await reloadPlan());
    if (!isSamePerson()) return undefined;
    if (!isListKnown) {
      tell({message: 'We couldn’t check whether your goal was saved. Please try again.'});
      return undefined;
    }
    const make = async () =>
      (tries.failed && (await findMade(tries.failed, payload))) ?? create(send, tries, payload);
    const code = await make().catch(() => undefined);
    if (!code || !isSamePerson()) return undefined;
    tries.made.set(goal, code);
    tries.failed = undefined;
  }
  return fetchUserDetails(dispatch, getState().user.leadID, {me: true}).then(
    () => tries.made.get(goal),
    () => undefined,
  );
}

/**
 * Returns a function that creates a plan. It resolves with the plan's code once the plan is in the investor's
 * list. If somebody comes back and presses again for the same goal, they get the same plan.
 */
export function useCreatePlan(send: Create) {
  const [tries] = useState((): Tries => ({made: new Map()}));
  const showToast = useToast();
  return (payload: PlanCreationPayload) => createOnce(send, tries, payload, showToast);
}
