import {StyleSheet, Text, View} from 'react-native';
import {currencyFormatter} from '#/domain/amounts';
import {baseColors} from './baseColors';

type Props = {
  index: number;
  isLast: boolean;
  stepWidth: number;
  gapBetweenSteps: number;
  shortStepHeight: number;
  longStepHeight: number;
  shortStepColor: string;
  longStepColor: string;
  step: number;
  min: number;
};

/** One tick of a ruler; each tenth is long and says its amount. */
export function RulerPickerItem({
  index,
  isLast,
  stepWidth,
  gapBetweenSteps,
  shortStepHeight,
  longStepHeight,
  shortStepColor,
  longStepColor,
  step,
  min,
}: Props) {
  const isLong = index % 10 === 0;
  return (
    <View
      style={[
        styles.tick,
        {width: stepWidth, marginRight: isLast ? 0 : gapBetweenSteps, marginTop: shortStepHeight},
      ]}
    >
      <View
        style={
          isLong
            ? {height: longStepHeight, backgroundColor: longStepColor}
            : {height: shortStepHeight, marginTop: shortStepHeight, backgroundColor: shortStepColor}
        }
      />
      {isLong && (
        <View
          style={[
            styles.label,
            {height: longStepHeight, transform: [{translateX: -stepWidth / 2}, {translateY: -70}]},
          ]}
        >
          <Text style={styles.amount}>₹ {currencyFormatter(min + index * step)}</Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tick: {height: '100%', justifyContent: 'center'},
  label: {width: 80, left: -12, marginBottom: -40, justifyContent: 'center'},
  amount: {fontSize: 12, fontWeight: '400', color: baseColors.black},
});
