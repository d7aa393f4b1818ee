import {type ReactNode, useRef, useState} from 'react';
import {type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {baseColors} from '../baseColors';
import {useArrowKeys} from './useArrowKeys';

const THUMB = 24;
/** How far from the thumb's middle a finger still takes hold of it. */
const REACH = 22;

export type SliderProps = {
  minimumValue?: number;
  maximumValue?: number;
  step?: number;
  value: number;
  onValueChange: (value: number) => void;
  trackMarks?: number[];
  renderMark?: (index: number) => ReactNode;
  disabled?: boolean;
  minimumTrackTintColor?: string;
  maximumTrackTintColor?: string;
  trackStyle?: StyleProp<ViewStyle>;
  thumbStyle?: StyleProp<ViewStyle>;
  renderThumb?: () => ReactNode;
  /** A press on the track moves the thumb there. */
  trackClickable?: boolean;
  testID?: string;
  'aria-label'?: string;
  /** What is printed beside it. iOS would otherwise read a percentage of the way. */
  'aria-valuetext'?: string;
};

/** A track with one thumb, moved by finger, mouse, arrow keys or a screen reader. */
export function Slider({
  minimumValue = 0,
  maximumValue = 1,
  step = 0,
  value,
  onValueChange,
  trackMarks = [],
  renderMark,
  disabled = false,
  minimumTrackTintColor = baseColors.blue_600,
  maximumTrackTintColor = baseColors.gray_100,
  trackStyle,
  thumbStyle,
  renderThumb,
  trackClickable = true,
  testID,
  'aria-label': label = 'Value',
  'aria-valuetext': text = String(value),
}: SliderProps) {
  const [width, setWidth] = useState(0);
  const hold = useRef<{x: number; at: number}>(undefined);
  const range = maximumValue - minimumValue;
  const way = Math.max(width - THUMB, 0);

  const share = (amount: number) =>
    range > 0 ? Math.min(Math.max((amount - minimumValue) / range, 0), 1) : 0;
  const place = (amount: number) => THUMB / 2 + share(amount) * way;

  function set(next: number) {
    const steps = step > 0 ? Math.round((next - minimumValue) / step) * step : next - minimumValue;
    const kept = Math.min(Math.max(minimumValue + steps, minimumValue), maximumValue);
    // Steps such as 0.1 add up to 0.30000000000000004.
    const exact = Number(kept.toFixed(10));
    if (exact !== value) onValueChange(exact);
  }

  const moveTo = (x: number) => way > 0 && set(minimumValue + ((x - THUMB / 2) / way) * range);
  const nudge = (direction: number) => !disabled && set(value + direction * (step || range / 100));

  function grasp({nativeEvent: {locationX, pageX}}: GestureResponderEvent) {
    const at = place(value);
    const isOnThumb = Math.abs(locationX - at) <= REACH;
    hold.current = isOnThumb || trackClickable ? {x: pageX, at: isOnThumb ? at : locationX} : undefined;
    if (!isOnThumb && trackClickable) moveTo(locationX);
    // Keeps Android's scrolling page from taking the finger over.
    return !!hold.current;
  }

  const keys = useArrowKeys(nudge);
  const middle = place(value);
  return (
    <View
      {...keys}
      accessible
      // iOS lets nobody adjust a "slider".
      accessibilityRole="adjustable"
      aria-label={label}
      aria-disabled={disabled}
      aria-valuemin={minimumValue}
      aria-valuemax={maximumValue}
      aria-valuenow={value}
      aria-valuetext={text}
      accessibilityActions={[{name: 'increment'}, {name: 'decrement'}]}
      onAccessibilityAction={event => nudge(event.nativeEvent.actionName === 'increment' ? 1 : -1)}
      tabIndex={disabled ? -1 : 0}
      testID={testID}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
      onStartShouldSetResponder={() => !disabled}
      onResponderGrant={grasp}
      onResponderMove={({nativeEvent}) => {
        if (hold.current) moveTo(hold.current.at + nativeEvent.pageX - hold.current.x);
      }}
      // The page doesn't scroll away under a finger that moves the thumb.
      onResponderTerminationRequest={() => !hold.current}
      style={styles.slider}
    >
      <View style={[styles.track, styles.untouchable, {backgroundColor: maximumTrackTintColor}, trackStyle]}>
        <View
          style={[
            styles.filled,
            {backgroundColor: minimumTrackTintColor, transform: [{translateX: middle - width}]},
          ]}
        />
      </View>
      {renderMark &&
        trackMarks.map((mark, index) => (
          <View key={mark} style={[styles.mark, styles.untouchable, {left: place(mark)}]}>
            {renderMark(index)}
          </View>
        ))}
      <View style={[styles.thumb, styles.untouchable, {transform: [{translateX: middle - THUMB / 2}]}]}>
        {renderThumb ? renderThumb() : <View style={[styles.knob, thumbStyle]} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  slider: {
    height: 44,
    justifyContent: 'center',
    userSelect: 'none',
    // Sideways moves are the slider's, the others scroll the page; phones don't know the property.
    ...({touchAction: 'pan-y'} as ViewStyle),
  },
  // Phones measure a touch from the child that it hit, and it has to be from the slider.
  untouchable: {pointerEvents: 'none'},
  track: {position: 'absolute', left: 0, right: 0, height: 4, borderRadius: 2, overflow: 'hidden'},
  filled: {height: '100%'},
  mark: {position: 'absolute', marginLeft: -1.5},
  thumb: {position: 'absolute', left: 0, width: THUMB, alignItems: 'center', justifyContent: 'center'},
  knob: {width: THUMB, height: THUMB, borderRadius: THUMB / 2},
});
