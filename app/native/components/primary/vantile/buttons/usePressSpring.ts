import {useState} from 'react';
import {Animated} from 'react-native';
import {nativeDriver} from '#/platform/nativeDriver';

/** Shrinks what is pressed: `scale` goes into its transform, the handlers to the pressable area. */
export function usePressSpring(pressed = 0.85) {
  const [scale] = useState(() => new Animated.Value(1));
  const springTo = (toValue: number) =>
    Animated.spring(scale, {toValue, useNativeDriver: nativeDriver}).start();
  return {scale, onPressIn: () => springTo(pressed), onPressOut: () => springTo(1)};
}
