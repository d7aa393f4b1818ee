import {StyleSheet, Text, View} from 'react-native';
import {currencyFormatter} from '#/domain/amounts';
import {baseColors} from '../baseColors';
import {textStyles} from '../typography';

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

/** One tick, hanging from the ruler's middle. Each tenth is long and says its amount. */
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
  const beside = {width: stepWidth, marginRight: isLast ? 0 : gapBetweenSteps};
  if (index % 10 !== 0) {
    return (
      <View
        style={[
          beside,
          {height: shortStepHeight, marginTop: shortStepHeight, backgroundColor: shortStepColor},
        ]}
      />
    );
  }
  return (
    <View style={[beside, {marginTop: shortStepHeight - longStepHeight / 2}]}>
      <View style={{height: longStepHeight, backgroundColor: longStepColor}} />
      <View
        style={[styles.label, {height: longStepHeight, top: longStepHeight - 70, left: -12 - stepWidth / 2}]}
      >
        {/* The ruler's steps don't grow with larger letters. */}
        <Text allowFontScaling={false} style={styles.amount}>
          ₹ {currencyFormatter(min + index * step)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  label: {position: 'absolute', width: 80, justifyContent: 'center'},
  amount: {
    fontFamily: textStyles.KvSize12Weight400.fontFamily,
    fontSize: 12,
    fontWeight: '400',
    color: baseColors.black,
  },
});
