import {useEffect, useState} from 'react';
import {Animated, Easing, StyleSheet, View} from 'react-native';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {nativeDriver} from '#/platform/nativeDriver';
import {isMotionReduced} from '#/platform/reducedMotion';

/** When each dot is darkest, as a fraction of one round. */
const PEAKS = [0.25, 0.45, 0.65];

export function TypingAnimation() {
  const [round] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced()) return;
    const loop = Animated.loop(
      Animated.timing(round, {
        toValue: 1,
        duration: 1200,
        easing: Easing.linear,
        useNativeDriver: nativeDriver,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [round]);

  const opacityAt = (peak: number) =>
    round.interpolate({
      inputRange: [peak - 0.25, peak, peak + 0.25],
      outputRange: [0.3, 1, 0.3],
      extrapolate: 'clamp',
    });
  return (
    <View testID="typing-animation" role="progressbar" aria-label="Typing" style={styles.dots}>
      {PEAKS.map(peak => (
        <Animated.View key={peak} style={[styles.dot, {opacity: opacityAt(peak)}]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: {width: 30, height: 25, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  dot: {width: 7, height: 7, borderRadius: 4, backgroundColor: baseColors.gray_600},
});
