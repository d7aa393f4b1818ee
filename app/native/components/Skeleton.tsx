/*
 * Draws a plain block that pulses until it is unmounted.
 */
import {useEffect, useState} from 'react';
import {Animated, type DimensionValue} from 'react-native';
import {nativeDriver} from '#/platform/nativeDriver';
import {baseColors} from './primary/vantile/baseColors';

type Props = {height: number; width?: DimensionValue; radius?: number; color?: string};

/** Holds the place of a line or a block that is still being loaded. */
export function Skeleton({height, width = '100%', radius = 6, color = baseColors.gray_100}: Props) {
  // Created once by the initialiser, so a new render doesn't restart the fade.
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) =>
      Animated.timing(opacity, {toValue, duration: 700, useNativeDriver: nativeDriver});
    // One pulse takes 1.4 seconds: 700 ms down to 0.45 and 700 ms back to 1. Ending at the
    // starting opacity keeps the loop free of a jump.
    const pulse = Animated.loop(Animated.sequence([fade(0.45), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return (
    <Animated.View
      aria-hidden
      style={{height, width, borderRadius: radius, opacity, backgroundColor: color}}
    />
  );
}
