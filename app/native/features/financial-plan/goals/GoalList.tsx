import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {ChevronDown} from '#/components/icons/ChevronDown';
import {ChevronUp} from '#/components/icons/ChevronUp';
import {LineScale} from '#/components/icons/LineScale';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {KvPressable} from '#/components/primary/vantile/buttons/KvPressable';
import {
  KvSize14Weight440,
  KvSize15Weight520,
  KvSize16Weight520,
  KvSize18Weight600,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {amountToString} from '#/domain/amounts';
import {CHILD_EDUCATION, CUSTOM} from '#/features/planner/constants';
import {getGoalEndYear} from '#/features/planner/plan/ages';
import {coverOf} from '#/features/planner/plan/goalCover';
import {
  categorizeAndSortGoals,
  getGoalType,
  getKeyGoalsAndCustomGoalsMaxThreeGoals,
} from '#/features/planner/plan/goalKinds';
import type {GoalResult} from '#/features/planner/records';
import {GoalStatusHighlighter} from './GoalStatusHighlighter';
import {GoalsCard, goalStyles} from './GoalsCard';
import {getGoalLogo} from './getGoalLogo';
import {shownName} from './rules';
import {SuccessCard} from './SuccessCard';

type Props = {
  goals: GoalResult[];
  areAllCovered: boolean;
  onAdd: () => void;
  onOpen: (goal: GoalResult) => void;
};

const {white, white700} = TypographyColors;

export function GoalList({goals, areAllCovered, onAdd, onOpen}: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const firstThree = getKeyGoalsAndCustomGoalsMaxThreeGoals(goals);
  const listed = isExpanded ? categorizeAndSortGoals(goals) : firstThree;
  return (
    <View>
      <View style={[goalStyles.row, a.pl8]}>
        <View accessible role="heading" style={[a.flexRow, a.alignItemsBaseline, a.gap8]}>
          <KvSize18Weight600 color={white}>Your Goals</KvSize18Weight600>
          {goals.length !== 1 && (
            <KvSize14Weight440 color={white700}>{`(${listed.length} of ${goals.length})`}</KvSize14Weight440>
          )}
        </View>
        <KvPressable
          role="button"
          testID="button-add-custom-goals"
          hitSlop={4}
          style={goalStyles.pill}
          onPress={onAdd}
        >
          <KvSize15Weight520 color={white}>Add +</KvSize15Weight520>
        </KvPressable>
      </View>
      {areAllCovered && <SuccessCard />}
      {listed.map((goal, place) => (
        <View key={`${goal.id ?? `temp-${place}`}-${goal.title}-${place}`}>
          <LineScale style={styles.connector} />
          <KvPressable role="button" onPress={() => onOpen(goal)}>
            <Goal goal={goal} place={place} />
          </KvPressable>
        </View>
      ))}
      {goals.length > firstThree.length && (
        <KvPressable
          role="button"
          aria-expanded={isExpanded}
          testID="list-goals-button"
          style={[a.flexRowVerticalCenter, a.alignSelfCenter, a.gap8, a.pa14, a.mt4, a.mbn16]}
          onPress={() => setExpanded(!isExpanded)}
        >
          <KvSize15Weight520 color={white}>
            {isExpanded ? 'Collapse view' : 'View all goals'}
          </KvSize15Weight520>
          {isExpanded ? <ChevronUp fill={white} /> : <ChevronDown fill={white} />}
        </KvPressable>
      )}
    </View>
  );
}

function Goal({goal, place}: {goal: GoalResult; place: number}) {
  const {title, investment_end_date: endDate, total_future_goal_amount_on_goal_date: amount} = goal;
  const id = {
    retirement: 'edit-retirement',
    [CHILD_EDUCATION]: `edit-child-education-${place + 1}`,
    [CUSTOM]: 'custom-goal',
  }[getGoalType(title)];
  return (
    <GoalsCard
      testID={`base-card-primary-${id}`}
      header={
        <>
          <View style={[a.flexRowVerticalCenter, a.gap8]}>
            <View style={styles.logo}>{getGoalLogo(title)}</View>
            <KvSize15Weight520 color={white700}>{getGoalEndYear(endDate)}</KvSize15Weight520>
          </View>
          <GoalStatusHighlighter goalnumber={coverOf(goal)} goalEndDate={endDate} />
        </>
      }
      footer={
        <>
          <KvSize16Weight520 isParagraph color={white}>
            {shownName(title)}
          </KvSize16Weight520>
          <View style={a.flexShrinkZero}>
            <KvSize18Weight600 color={white}>{amountToString(amount, {withSpace: true})}</KvSize18Weight600>
          </View>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  connector: {marginLeft: 19, opacity: 0.35},
  logo: {
    width: 26,
    height: 26,
    borderRadius: 13,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: baseColors.white,
  },
});
