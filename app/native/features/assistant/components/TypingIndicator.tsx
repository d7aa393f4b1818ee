import {useEffect, useState} from 'react';
import {Animated, Easing, StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {nativeDriver} from '#/platform/nativeDriver';
import {isMotionReduced} from '#/platform/reducedMotion';

const DOTS = [0, 1, 2];
const STEPS = 2 * DOTS.length;

/** The dots appear one after another, and disappear in the same order. */
export function TypingIndicator() {
  const [step] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return step.setValue(DOTS.length);
    const round = {
      toValue: STEPS,
      duration: STEPS * 300,
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    };
    const loop = Animated.loop(Animated.timing(step, round));
    loop.start();
    return () => loop.stop();
  }, [step]);

  const opacityOf = (dot: number) =>
    step.interpolate({
      inputRange: [dot, dot + 1, dot + DOTS.length, dot + DOTS.length + 1],
      outputRange: [0, 1, 1, 0],
      extrapolate: 'clamp',
    });
  return (
    <View role="progressbar" aria-label="Typing" style={styles.dots}>
      {DOTS.map(dot => (
        <Animated.View key={dot} style={[styles.dot, {opacity: opacityOf(dot)}]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: {height: 20, flexDirection: 'row', alignItems: 'center', gap: 3},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: baseColors.orange_600},
});
