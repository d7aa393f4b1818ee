/*
 * Plays an endless drawing in which three dotted lines branch off one after the other above a box
 * that slides in. A single shared value, the frame number, runs from 0 to 627, and the opacity of
 * each line and the position of the box are worked out from it. The layers are separate drawings
 * laid over each other, so they must keep the same view box to line up. With reduced motion the
 * frame stands still at a point where everything is visible.
 */
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import {Circle, Path, Rect, Svg} from 'react-native-svg';
import {isMotionReduced} from '#/platform/reducedMotion';

/**
 * 627 frames in 20920 ms are about 30 a second, so a line's fade-in of 30 frames takes a second,
 * and the lines start about five seconds apart.
 */
const FRAMES = 627;
const CYCLE = 20920;
/** The frame that shows everything. */
const STILL = 400;

/** Each "what if" bends the line of wealth another way, one after the other. */
const futures = [
  {d: 'M250 88C340 84 420 70 516 18', color: '#13A277', from: 40},
  {d: 'M250 88C340 86 430 76 516 62', color: '#F58024', from: 190},
  {d: 'M250 88C340 92 430 98 516 106', color: '#BDB3CF', from: 340},
];

/**
 * Fades in over 30 frames from `from`, and out between 555 and 575 with the others. `from + 30`
 * must stay below 555, as the input range has to rise.
 */
function Future({d, color, from, frame}: (typeof futures)[number] & {frame: SharedValue<number>}) {
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(frame.value, [from, from + 30, 555, 575], [0, 1, 1, 0], 'clamp'),
  }));
  // The dot sits at the path's end: "516 18" gives x 516 and y 18. So a path must end with its end
  // point, parted by spaces.
  const [x, y] = d.split(' ').slice(-2).map(Number);
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style]}>
      <Svg width="100%" height="100%" viewBox="0 0 766 210" fill="none">
        <Path d={d} stroke={color} strokeWidth={5} strokeDasharray="2 11" strokeLinecap="round" />
        <Circle cx={x} cy={y} r={9} fill={color} />
      </Svg>
    </Animated.View>
  );
}

/** Invites into the conversation about other futures: a line that branches, and a box to ask in. */
export function WhatIfEntryAnimation() {
  const frame = useSharedValue(0);

  useEffect(() => {
    // Each round starts at 0 again. The jump from 627 isn't seen, because at both ends the lines
    // are transparent and the box is out of sight.
    frame.value = isMotionReduced()
      ? STILL
      : withRepeat(withTiming(FRAMES, {duration: CYCLE, easing: Easing.linear}), -1);
  }, [frame]);

  // The percentage is of the layer's full height: 50% is 105 of 210 units, which moves the box's
  // top from 134 to 239, below the frame.
  const box = useAnimatedStyle(() => ({
    transform: [{translateY: `${interpolate(frame.value, [0, 20, 555, 575], [50, 0, 0, 50], 'clamp')}%`}],
  }));

  return (
    <View style={styles.frame}>
      <Svg style={[StyleSheet.absoluteFill]} width="100%" height="100%" viewBox="0 0 766 210" fill="none">
        <Path d="M120 112C170 110 210 92 250 88" stroke="#343332" strokeWidth={5} strokeLinecap="round" />
        <Circle cx={250} cy={88} r={11} fill="#343332" stroke="white" strokeWidth={4} />
        <Path
          d="M610 24l6 16 16 6-16 6-6 16-6-16-16-6 16-6zM650 70l4 10 10 4-10 4-4 10-4-10-10-4 10-4z"
          fill="#F7A62C"
        />
      </Svg>
      {futures.map(future => (
        <Future key={future.color} {...future} frame={frame} />
      ))}
      <Animated.View style={[StyleSheet.absoluteFill, box]}>
        <Svg width="100%" height="100%" viewBox="0 0 766 210" fill="none">
          <Rect x={90} y={134} width={585} height={63} rx={12} fill="white" fillOpacity={0.9} />
          <Path
            d="M114 156a7 7 0 0 1 7-7h18a7 7 0 0 1 7 7v11a7 7 0 0 1-7 7h-12l-8 7v-7a7 7 0 0 1-5-7z"
            fill="#BDB3CF"
          />
          <Path
            d="M122 162h.01M130 162h.01M138 162h.01"
            stroke="white"
            strokeWidth={4}
            strokeLinecap="round"
          />
          <Path d="M166 165h170" stroke="#E4DFEC" strokeWidth={8} strokeLinecap="round" />
          <Path d="M620 150l34 15-34 16 5-16z" fill="#BDB3CF" />
        </Svg>
      </Animated.View>
    </View>
  );
}

/**
 * The ratio matches the view box, so the drawings fill the frame, and the hidden overflow conceals
 * the lowered box.
 */
const styles = StyleSheet.create({
  frame: {width: '100%', aspectRatio: 766 / 210, overflow: 'hidden'},
});
