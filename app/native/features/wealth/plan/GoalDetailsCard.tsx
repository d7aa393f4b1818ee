import {View} from 'react-native';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {KvButton} from '#/components/primary/vantile/buttons/KvButton';
import {KvDividerHorizontal} from '#/components/primary/vantile/layout/KvDividerHorizontal';
import {SAmount} from '#/components/primary/vantile/SAmount';
import {KvSize16Weight520, KvSize20Weight600} from '#/components/primary/vantile/typography';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {GoalRow, goalStyles} from './GoalRow';
import {calendarYearsLeft, endYear, type GoalStatus, remainingDuration} from './goal';
import {useReplan} from './useReplan';

/** The cost of a goal, the money that will be there for it, and the time left. */
export function GoalDetailsCard({plan, status}: {plan: OfferingDetails; status: GoalStatus}) {
  const {navigateToGoalPlanner} = useReplan(plan, status);
  const goal = Number(status.total_future_goal_amount_on_goal_date ?? 0);
  const savings = Number(status.current_portfolio_future_value_on_goal_date ?? 0);
  return (
    <View testID="goal-details" style={goalStyles.card}>
      <View style={[atomicStyles.pa16, atomicStyles.gap12]}>
        <KvSize16Weight520>Goal Amount</KvSize16Weight520>
        <KvSize20Weight600>
          <SAmount isHumanizedAmount>{goal}</SAmount>
        </KvSize20Weight600>
      </View>
      <KvDividerHorizontal />
      {savings !== 0 && (
        <GoalRow name={`Existing savings by year ${endYear(status) ?? ''}`}>
          <SAmount isHumanizedAmount>{savings}</SAmount>
        </GoalRow>
      )}
      <GoalRow name="Remaining duration">{remainingDuration(status)}</GoalRow>
      {savings !== 0 && goal >= savings && (
        <GoalRow name="You need">
          <SAmount isHumanizedAmount>{goal - savings}</SAmount>
        </GoalRow>
      )}
      <KvButton
        variant="tertiary"
        testID="edit-goal"
        onPress={() => navigateToGoalPlanner(calendarYearsLeft(status))}
      >
        Replan
      </KvButton>
    </View>
  );
}
