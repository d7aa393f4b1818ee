import {useEffect, useEffectEvent, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {deviceOS} from '#/platform/os';
import {baseColors} from '../baseColors';
import {Slider, type SliderProps} from './Slider';

/** A number, or the list with one number that a moved thumb reports. */
export type SliderValue = number | number[];

export const sliderNumber = (value: SliderValue) => (Array.isArray(value) ? (value[0] ?? 0) : value || 0);

type SliderContainerProps = {
  sliderValue: SliderValue;
  /** Gets every change, and the value as it is when the slider is first shown. */
  setSliderValue: (value: SliderValue) => void;
  trackMarks?: number[];
} & Omit<SliderProps, 'value' | 'onValueChange' | 'renderMark'>;

export function SliderContainer({
  sliderValue,
  setSliderValue,
  trackMarks = [],
  ...slider
}: SliderContainerProps) {
  const [given, setGiven] = useState(sliderValue);
  const [value, setValue] = useState(sliderValue);
  // A list made anew with the same number is no change.
  if (String(sliderValue) !== String(given)) {
    setGiven(sliderValue);
    setValue(sliderValue);
  }
  const report = useEffectEvent(() => setSliderValue(value));
  const amount = sliderNumber(value);
  useEffect(() => {
    report();
  }, [amount]);

  const hasMarks = !Array.isArray(value) || value.length === 1;
  return (
    <Slider
      {...slider}
      value={amount}
      onValueChange={next => setValue([next])}
      trackMarks={trackMarks}
      renderMark={
        hasMarks
          ? index => (
              <View
                style={(trackMarks[index] ?? 0) > amount ? pageStyles.activeMark : pageStyles.inactiveMark}
              />
            )
          : undefined
      }
    />
  );
}

export const pageStyles = StyleSheet.create({
  thumbCircleStyle: {
    backgroundColor: baseColors.white,
    borderWidth: 1,
    borderColor: baseColors.white,
    shadowColor: baseColors.black,
    shadowOffset: {width: 0, height: 1},
    shadowOpacity: 0.22,
    shadowRadius: 2.22,
    elevation: 3,
    marginLeft: deviceOS() === 'ios' ? undefined : -2,
  },
  // For marks that the thumb hasn't reached
  activeMark: {width: 3, height: 4, backgroundColor: baseColors.gray_400},
  inactiveMark: {width: 3, height: 4, backgroundColor: baseColors.blue_600},
});
