import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {SliderIcon} from '#/components/icons/SliderIcon';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {
  STEP_SLIDER_DEMO_0,
  STEP_SLIDER_DEMO_5,
  STEP_SLIDER_DEMO_10,
  STEP_SLIDER_DEMO_15,
  STEP_SLIDER_DEMO_20,
} from '#/components/primary/vantile/constants';
import {KvColorSlider} from '#/components/primary/vantile/sliders/KvColorSlider';
import {KvStepSlider} from '#/components/primary/vantile/sliders/KvStepSlider';
import type {SliderValue} from '#/components/primary/vantile/sliders/SliderContainer';

const marks = [
  STEP_SLIDER_DEMO_0,
  STEP_SLIDER_DEMO_5,
  STEP_SLIDER_DEMO_10,
  STEP_SLIDER_DEMO_15,
  STEP_SLIDER_DEMO_20,
];

export function StepSliderDemo() {
  const [value, setValue] = useState<SliderValue>(1);
  return (
    <View>
      <KvStepSlider
        sliderValue={value}
        setSliderValue={setValue}
        minimumValue={0}
        maximumValue={25}
        step={1}
        trackMarks={marks}
        testID="step-slider"
      />
      <KvColorSlider
        sliderValue={value}
        setSliderValue={setValue}
        minimumValue={0}
        maximumValue={100}
        hideSliderValue
        trackStyle={styles.track}
        minimumTrackTintColor={baseColors.slider_gradient_1_color_start}
        maximumTrackTintColor={baseColors.slider_gradient_color_end}
        thumbComponent={() => <Thumb value={String(value)} />}
      />
    </View>
  );
}

function Thumb({value}: {value: string}) {
  const isBetween = value !== '0' && value !== '100';
  return (
    <View style={[styles.thumb, {left: {0: -15, 100: 15}[value] ?? -5}]}>
      {isBetween && <View style={styles.strip} />}
      <View style={styles.box}>
        <SliderIcon />
      </View>
      {isBetween && <View style={styles.strip} />}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {height: 44, borderRadius: 13},
  thumb: {flexDirection: 'row', alignItems: 'center'},
  strip: {width: 17, height: 6, left: -5, borderRightWidth: 2, borderRightColor: baseColors.bg},
  box: {
    width: 32,
    height: 32,
    borderRadius: 100,
    marginRight: 2,
    backgroundColor: baseColors.white,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
