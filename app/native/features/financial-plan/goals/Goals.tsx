import {CUSTOM} from '#/features/planner/constants';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {formActions} from '#/features/planner/formSlice';
import {isMissed} from '#/features/planner/plan/goalCover';
import {getGoalType} from '#/features/planner/plan/goalKinds';
import {constructCustomGoals} from '#/features/planner/plan/requestGoals';
import type {GoalResult} from '#/features/planner/records';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {financialPlanEvents} from '../events';
import {GoalList} from './GoalList';
import {kindOfCustomGoal} from './rules';
import type {Opening} from './useGoalSheet';

type Props = {
  /** 0 if a higher SIP wouldn't help. */
  requiredSIPAmount: number;
  /** True if the page already shows its own success card, so the list mustn't show a second one. */
  showOnlyFpSuccessCard: boolean;
  openSheet: (opening: Opening) => void;
};

/** The plan's goals. */
export function Goals({requiredSIPAmount, showOnlyFpSuccessCard, openSheet}: Props) {
  const goals = useAppSelector(state => state.financialVideoPlans.goalDetails);

  function add() {
    dispatch(financialPlanActions.setAddCustomGoalOption(true));
    financialPlanEvents.onClick.financialPlanAddFPGoalClick({cta_location: 'In Page'});
  }

  function edit(goal: GoalResult) {
    const type = getGoalType(goal.title);
    financialPlanEvents.onClick.exploreGoalClick({financial_plan_goal: type});
    if (type !== CUSTOM) return openSheet({kind: type, title: goal.title});
    const stored = constructCustomGoals(getState()).find(({id}) => id === goal.id);
    if (!stored) return;
    dispatch(formActions.setCustomGoalDetails(stored));
    openSheet({kind: kindOfCustomGoal(goal.title), title: goal.title});
  }

  const areAllCovered = goals.length > 0 && requiredSIPAmount === 0 && !goals.some(isMissed);
  return (
    <GoalList
      goals={goals}
      areAllCovered={areAllCovered && !showOnlyFpSuccessCard}
      onAdd={add}
      onOpen={edit}
    />
  );
}
