import {USER_PROPERTIES_KEY} from '#/domain/accountConstants';
import {callMeJson, updateFinancialPlanProperties} from '#/features/portfolio/user/userActions';
import {asQuietAsNow, quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {POSSIBILITY_HELPER_CASES} from './constants';
import {getStoredPlan} from './plan/answers';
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

async function store(plan: StoredPlan, send: typeof quietly) {
  const isSamePerson = guardPerson();
  const value = {...(getStoredPlan(getState())?.draft_fp && {draft_fp: false}), ...plan};
  const result = await send(() =>
    dispatch(updateFinancialPlanProperties({property: USER_PROPERTIES_KEY.financialData, value})),
  );
  return updateFinancialPlanProperties.fulfilled.match(result) && isSamePerson();
}

let lastTurn: Promise<unknown> = Promise.resolve();

function inTurn(work: () => Promise<boolean>) {
  const isSamePerson = guardPerson();
  const turn = lastTurn.then(() => isSamePerson() && work()).catch(() => false);
  lastTurn = turn;
  return turn;
}

/** Each save replaces the whole plan, so it is built only when the one before has ended. */
function saveInTurn(build: (stored: StoredPlan) => StoredPlan) {
  const send = asQuietAsNow();
  return inTurn(() => store(build(getStoredPlan(getState()) ?? {}), send));
}

/**
 * Loads the plan in turn with the saves: an answer that came after a save would bring the old plan back. If the load fails,
 * the save stands all the same, so no error page opens.
 */
export const reloadPlan = () =>
  inTurn(async () => callMeJson.fulfilled.match(await quietly(() => dispatch(callMeJson()))));

/**
 * Rebuilds the request from the stored answers and the changed ones, and saves both. Resolves with whether the service took
 * them.
 */
export const savePlan = ({newFormData, otherFilters, clearsLastUpdated, isDraft}: PlanChange = {}) =>
  saveInTurn(stored => ({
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
  }));

/** Closes a goal of the investor's own; all else stays as it is stored. */
export const savePlanWithoutGoal = (id: number) =>
  saveInTurn(({draft_fp, api_payload, ...stored}) => ({
    ...stored,
    api_payload: {...api_payload, goals: (api_payload?.goals ?? []).filter(goal => goal.id !== id)},
  }));
