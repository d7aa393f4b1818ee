import {CHILD_EDUCATION, POSSIBILITY_HELPER_CASES} from '#/features/planner/constants';
import {
  financialPlanActions,
  getRecommendedSIPAmountChildPlayGround,
} from '#/features/planner/financialVideoPlansSlice';
import {createChildFormData, getStoredAnswers} from '#/features/planner/plan/answers';
import {getPossibilityPayloadAndUpdatedFormData} from '#/features/planner/plan/request';
import {type CustomGoalDetails, constructCustomGoals} from '#/features/planner/plan/requestGoals';
import type {PlanChange} from '#/features/planner/savePlan';
import {userActions} from '#/features/portfolio/user/userSlice';
import {dispatch, getState} from '#/state/store';
import {financialPlanEvents} from '../events';
import {useSavePlan} from '../hooks/useSavePlan';
import {type Child, placeOf} from './rules';

/** Undefined if the stored plan has no place for the child. */
function answersOf({name, age, collegeKey = ''}: Child, isNew = false) {
  const place = placeOf(getStoredAnswers(getState()) ?? {}, name, isNew);
  if (!place) return undefined;
  const {college, ...child} = createChildFormData(
    getState(),
    place.nameKey,
    name,
    age ?? 0,
    collegeKey,
    place.isNew,
  );
  return {...(age !== undefined && child), ...(college && {college})};
}

export function handleRefreshRequiredSIP(child: Child) {
  const {api_payload} = getPossibilityPayloadAndUpdatedFormData({
    type: POSSIBILITY_HELPER_CASES.PLAYGROUNDS,
    newFormData: answersOf(child),
  });
  return dispatch(getRecommendedSIPAmountChildPlayGround(api_payload));
}

/** A press that is repeated after a lost answer finds the goal under its new id. */
const isStored = ({id, newId}: CustomGoalDetails) =>
  constructCustomGoals(getState()).some(goal => goal.id === id || goal.id === newId);

/** Saves the changes from the goals' sheets. If saving fails, an alert says so, and the sheet stays open. */
export function useGoalChanges(onSaved: () => void) {
  const {save, closeGoal} = useSavePlan();

  /** `change` returns undefined if the goal is no longer in the plan. */
  async function saveGoal(change: () => PlanChange | undefined) {
    const isSaved = await save(change);
    if (isSaved) onSaved();
    // It was closed on another phone, so compute the goals behind the sheet anew.
    else if (!change()) dispatch(userActions.setFinancialDataUpdated(true));
    return isSaved;
  }

  return {
    async saveCustomGoal(customGoalDetails: CustomGoalDetails) {
      const {isEditFlow} = customGoalDetails;
      const otherFilters = {isCustomGoalFlow: true, customGoalDetails};
      const isSaved = await saveGoal(() =>
        isEditFlow && !isStored(customGoalDetails) ? undefined : {otherFilters},
      );
      if (isSaved && !isEditFlow) dispatch(financialPlanActions.setIsGoalCreated(true));
    },
    async closeCustomGoal(id?: number) {
      financialPlanEvents.onClick.financialPlanDeleteGoalConfirm();
      if (!(await closeGoal(id ?? 0))) return;
      dispatch(financialPlanActions.setIsGoalDeleted(true));
      onSaved();
    },
    async saveChild(child: Child, isNew: boolean) {
      financialPlanEvents.onClick.playgroundPlanSave({financial_plan_goal: CHILD_EDUCATION});
      await saveGoal(() => {
        const newFormData = answersOf(child, isNew);
        return newFormData && {newFormData};
      });
    },
  };
}
