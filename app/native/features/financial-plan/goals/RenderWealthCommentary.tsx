import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {
  KvSize14Weight440,
  KvSize14Weight520,
  TypographyColors,
} from '#/components/primary/vantile/typography';
import {coverOf} from '#/features/planner/plan/goalCover';
import type {GoalResult} from '#/features/planner/records';
import {GoalStatusHighlighter} from './GoalStatusHighlighter';

/** The status of the goal as it is saved. */
export const RenderWealthCommentary = ({goal}: {goal: GoalResult}) => (
  <View style={[a.flexRowVerticalCenter, a.flexWrap, a.gap8]}>
    <GoalStatusHighlighter goalnumber={coverOf(goal)} goalEndDate={goal.investment_end_date} />
    <KvSize14Weight440 color={TypographyColors.weak}>
      Current wealth and SIP covers <KvSize14Weight520>{Math.round(coverOf(goal))}%</KvSize14Weight520>
    </KvSize14Weight440>
  </View>
);
