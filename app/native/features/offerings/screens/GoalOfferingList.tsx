import type {ScreenProps} from '#/state/routes';
import {NewPlanChoice} from '../components/NewPlanChoice';

export const GoalOfferingList = ({route}: ScreenProps<'offering_list_goal'>) => (
  <NewPlanChoice title="Choose a goal to invest in" list="newGoalsList" params={route.params} />
);
