import {USER_PROPERTIES_KEY} from '#/domain/accountConstants';
import {callMeJson, updateFinancialPlanProperties} from '#/features/portfolio/user/userActions';
import {isRefusal} from '#/services/client';
import {asQuietAsNow, quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {POSSIBILITY_HELPER_CASES} from './constants';
import {getStoredPlan, isFinished} from './plan/answers';
import {getPossibilityPayloadAndUpdatedFormData, type RequestOptions} from './plan/request';
import type {PlanAnswers, StoredPlan} from './records';

/** The message for a save that returns false. */
export const PLAN_NOT_SAVED = 'Something went wrong';

export type PlanChange = {
  /** The answers that change; all others stay. */
  newFormData?: PlanAnswers;
  /**
   * Options of the request. They override the rule that a saved request holds only what the investor declared, and nothing
   * that is tracked.
   */
  otherFilters?: RequestOptions;
  /** Set when a declared holding has changed, or is tracked from now on. */
  clearsLastUpdated?: boolean;
  /** Set for the chat's first plan, whose few answers are laid over blank ones. Any later save makes a full plan of it. */
  isDraft?: boolean;
};

const loadPlan = async () => callMeJson.fulfilled.match(await quietly(() => dispatch(callMeJson())));

async function store(plan: StoredPlan, send: typeof quietly) {
  const isSamePerson = guardPerson();
  const value = {...(getStoredPlan(getState())?.draft_fp && {draft_fp: false}), ...plan};
  const result = await send(() =>
    dispatch(updateFinancialPlanProperties({property: USER_PROPERTIES_KEY.financialData, value})),
  );
  if (!isSamePerson()) return false;
  if (updateFinancialPlanProperties.fulfilled.match(result)) return true;
  // Without a refusal the change may stand, and must not look as if it had to be made again.
  if (!isRefusal(result.payload?.status)) await loadPlan();
  return false;
}

let lastTurn: Promise<unknown> = Promise.resolve();

function inTurn(work: () => Promise<boolean>) {
  const isSamePerson = guardPerson();
  const turn = lastTurn.then(() => isSamePerson() && work()).catch(() => false);
  lastTurn = turn;
  return turn;
}

/**
 * For a save that replaces a whole record of the user's, which may have been changed on another phone: loads the records when
 * the save before has ended, and then runs `save`, which builds on them. If they can't be loaded, nothing is saved.
 */
export function saveOnLatest(save: () => Promise<boolean>) {
  const isSamePerson = guardPerson();
  return inTurn(async () => (await loadPlan()) && isSamePerson() && save());
}

function saveInTurn(build: (stored: StoredPlan) => StoredPlan | undefined) {
  const send = asQuietAsNow();
  const known = getStoredPlan(getState());
  return saveOnLatest(async () => {
    const stored = getStoredPlan(getState());
    // An answer that lacks the plan must not reduce it to this one change.
    if (known && !stored) return false;
    const plan = build(stored ?? {});
    return !!plan && store(plan, send);
  });
}

/**
 * Loads the plan in turn with the saves: an answer that came after a save would bring the old plan back. If the load fails,
 * the save stands all the same, so no error page opens.
 */
export const reloadPlan = () => inTurn(loadPlan);

/**
 * Rebuilds the request from the stored answers and the changed ones, and saves both. Resolves with whether the service took
 * them. A change that depends on the stored plan is a function, called once that has been loaded; without a change nothing is
 * saved. A draft never replaces a finished plan.
 */
export const savePlan = (change: PlanChange | (() => PlanChange | undefined) = {}) =>
  saveInTurn(stored => {
    const wanted = typeof change === 'function' ? change() : change;
    if (!wanted || (wanted.isDraft && isFinished(stored))) return undefined;
    const {newFormData, otherFilters, clearsLastUpdated, isDraft} = wanted;
    return {
      ...getPossibilityPayloadAndUpdatedFormData({
        type: isDraft ? POSSIBILITY_HELPER_CASES.CONTEXTUAL_FP_CREATION : '',
        newFormData,
        otherFilters: {
          isOnlyExternalSIP: true,
          isOnlyExternalWealth: true,
          ...(isDraft && {isOnlyKeyGoals: true, useTemplateForFormData: true}),
          ...otherFilters,
        },
      }),
      // The old video is about the plan before.
      video_link: '',
      video_status: '',
      last_updated: clearsLastUpdated ? '' : (stored.last_updated ?? ''),
      ...(isDraft && {draft_fp: true}),
    };
  });

/** Closes a goal of the investor's own; all else stays as it is stored. */
export const savePlanWithoutGoal = (id: number) =>
  saveInTurn(({draft_fp, api_payload, ...stored}) => ({
    ...stored,
    api_payload: {
      ...api_payload,
      goals: (api_payload?.goals ?? []).filter(goal => String(goal.id) !== String(id)),
    },
  }));
