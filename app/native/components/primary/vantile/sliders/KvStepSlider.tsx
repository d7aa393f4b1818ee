import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {useTextScale} from '#/platform/column';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {SLIDER_DECIMAL_ROUNDING} from '../constants';
import {KvSize16Weight460} from '../typography';
import {pageStyles, SliderContainer, type SliderValue, sliderNumber} from './SliderContainer';

type Props = {
  sliderValue: SliderValue;
  setSliderValue: (value: SliderValue) => void;
  minimumValue: number;
  maximumValue: number;
  step?: number;
  trackMarks?: number[];
  hideSliderValue?: boolean;
  /** Two decimals instead of the next whole number. */
  isDecimal?: boolean;
  suffix?: string;
  isDisabled?: boolean;
  containerMargin?: StyleProp<ViewStyle>;
  borderColor?: StyleProp<ViewStyle>;
  testID?: string;
  /** What a screen reader calls the slider. */
  label?: string;
};

export function KvStepSlider({
  sliderValue,
  setSliderValue,
  hideSliderValue = false,
  isDecimal = false,
  suffix = '',
  isDisabled = false,
  containerMargin = atomicStyles.pl16,
  borderColor = atomicStyles.bgWhite,
  label,
  ...slider
}: Props) {
  const printed = (value: number) =>
    (isDecimal ? Math.round(value * SLIDER_DECIMAL_ROUNDING) / SLIDER_DECIMAL_ROUNDING : Math.ceil(value)) +
    suffix;
  const {minimumValue, maximumValue} = slider;
  // With room for every value, so that the track stays as long as it is while the thumb moves.
  const lengths = [printed(minimumValue).length, printed(maximumValue).length + (isDecimal ? 2 : 0)];
  const width = (Math.max(...lengths) * 10 + 6) * useTextScale();
  return (
    <View
      style={[atomicStyles.flexRow, atomicStyles.bgWhite, atomicStyles.br13, atomicStyles.pr12, borderColor]}
    >
      <View style={[atomicStyles.flexOne, containerMargin, {paddingRight: hideSliderValue ? 2 : 36 + width}]}>
        <SliderContainer
          {...slider}
          aria-label={label}
          aria-valuetext={printed(sliderNumber(sliderValue))}
          sliderValue={sliderValue}
          setSliderValue={setSliderValue}
          disabled={isDisabled}
          minimumTrackTintColor={baseColors.blue_600}
          maximumTrackTintColor={baseColors.gray_100}
          thumbStyle={pageStyles.thumbCircleStyle}
          trackClickable={false}
        />
      </View>
      {!hideSliderValue && (
        <View style={[styles.value, {width}]}>
          <KvSize16Weight460 textAlign="right">{printed(sliderNumber(sliderValue))}</KvSize16Weight460>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  value: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 12,
    justifyContent: 'center',
    alignItems: 'flex-end',
    // The browser needn't lay out the page for it; phones don't know the property.
    ...({contain: 'size layout'} as ViewStyle),
  },
});
