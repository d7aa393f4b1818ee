import {useNavigation} from '@react-navigation/native';
import {planEvents} from '#/features/offerings/planEvents';
import {GOAL_PLANNER, PLAN_DETAILS} from '#/features/planner/goalConstants';
import {calculateTheExistingSaving} from '#/features/planner/planHoldings';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import type {GoalStatus} from './goal';

/** Opens the planner to change a goal. A child's plan and other goals have different planners. */
export function useReplan({code, template_code, template}: OfferingDetails, status: GoalStatus) {
  const navigation = useNavigation();
  const params = {templateCode: template_code, offeringCode: code, isReplan: true};
  const tell = () => planEvents.onClick.editGoalEvents(template_code, template?.name);
  return {
    navigateToGoalPlanner(duration: number | undefined) {
      tell();
      navigation.navigate(GOAL_PLANNER, {
        ...params,
        amount: status.total_goal_amount,
        existingSavings: calculateTheExistingSaving(status),
        duration,
      });
    },
    navigateToChildDetails() {
      tell();
      navigation.navigate(PLAN_DETAILS, params);
    },
  };
}
