import type {ReactNode} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import {atomicStyles} from '../atomicStyles';
import {baseColors} from '../baseColors';
import {KvSize16Weight460} from '../typography';
import {SliderContainer, type SliderValue, sliderNumber} from './SliderContainer';

type Props = {
  sliderValue: SliderValue;
  setSliderValue: (value: SliderValue) => void;
  minimumValue: number;
  maximumValue: number;
  step?: number;
  trackMarks?: number[];
  hideSliderValue?: boolean;
  isDisabled?: boolean;
  trackStyle?: StyleProp<ViewStyle>;
  minimumTrackTintColor?: string;
  maximumTrackTintColor?: string;
  /** Draws the thumb. */
  thumbComponent?: () => ReactNode;
  /** Nothing was chosen yet: the track is grey at its minimum. */
  isFirstRender?: boolean;
  testID?: string;
};

/** At either end the whole track has one colour. */
export function KvColorSlider({
  sliderValue,
  minimumValue,
  maximumValue,
  step = 1,
  hideSliderValue = false,
  isDisabled = false,
  minimumTrackTintColor,
  maximumTrackTintColor,
  thumbComponent,
  isFirstRender = false,
  ...slider
}: Props) {
  const value = sliderNumber(sliderValue);
  let [before, after] = [minimumTrackTintColor, maximumTrackTintColor];
  if (value === minimumValue) {
    before = isFirstRender ? baseColors.slider_gradient_2_color_start : maximumTrackTintColor;
    after = before;
  } else if (value === maximumValue) {
    after = minimumTrackTintColor;
  }
  return (
    <View style={[atomicStyles.pr12, atomicStyles.mt2]}>
      <View style={[atomicStyles.pl16, {paddingRight: hideSliderValue ? 12 : 45}]}>
        <SliderContainer
          {...slider}
          sliderValue={sliderValue}
          minimumValue={minimumValue}
          maximumValue={maximumValue}
          step={step}
          disabled={isDisabled}
          minimumTrackTintColor={before}
          maximumTrackTintColor={after}
          renderThumb={thumbComponent}
        />
      </View>
      {!hideSliderValue && (
        <View style={[atomicStyles.flexRow, atomicStyles.justifyContentEnd]}>
          <KvSize16Weight460 textAlign="right">{Math.ceil(value)}</KvSize16Weight460>
        </View>
      )}
    </View>
  );
}
