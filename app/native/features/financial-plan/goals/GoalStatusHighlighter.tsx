import {View} from 'react-native';
import {atomicStyles as a} from '#/components/primary/vantile/atomicStyles';
import {KvSize10Weight520, TypographyColors} from '#/components/primary/vantile/typography';
import {goalStatus} from './rules';

type Props = {
  /** How much of the goal is covered, in percent. */
  goalnumber: number;
  goalEndDate?: string;
  color?: string;
};

export function GoalStatusHighlighter({goalnumber, goalEndDate = '', color = TypographyColors.white}: Props) {
  const {isGood, label} = goalStatus(goalnumber, goalEndDate);
  return (
    <View
      style={[
        a.br20,
        a.px8,
        a.py5,
        isGood ? [a.borderGreen500, a.bgDarkGreen] : [a.borderRed500, a.bgDarkRed],
      ]}
    >
      <KvSize10Weight520 color={color} truncate={1}>
        {label}
      </KvSize10Weight520>
    </View>
  );
}
