import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {Circle, Svg} from 'react-native-svg';
import {baseColors} from '../baseColors';

/** Marks what is going on right now: a dot that sends out rings. */
export const RippleAnimation = () => (
  <View style={styles.mark}>
    <RippleCircle delay={0} />
    <RippleCircle delay={1200} />
    <View>
      <Svg width={16} height={16} viewBox="0 0 16 16">
        <Circle cx={8} cy={8} r={3} fill={baseColors.white} />
      </Svg>
    </View>
  </View>
);

const RippleCircle = ({delay}: {delay: number}) => (
  <Animated.View style={[styles.circle, ripple, {animationDelay: delay}]} />
);

const ripple = {
  animationName: {
    from: {transform: [{scale: 1}], opacity: 1},
    to: {transform: [{scale: 2}], opacity: 0},
  },
  animationDuration: 2500,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

const styles = StyleSheet.create({
  mark: {width: 16, height: 16, alignItems: 'center', justifyContent: 'center'},
  circle: {
    position: 'absolute',
    width: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: baseColors.green_600,
  },
});
