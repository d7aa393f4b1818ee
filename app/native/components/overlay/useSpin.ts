import {useEffect, useState} from 'react';
import {Animated, Easing} from 'react-native';

/** Turns a view round and round. */
export function useSpin() {
  const [turn] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const spin = Animated.loop(
      Animated.timing(turn, {toValue: 1, duration: 900, easing: Easing.linear, useNativeDriver: true}),
    );
    spin.start();
    return () => spin.stop();
  }, [turn]);
  return {transform: [{rotate: turn.interpolate({inputRange: [0, 1], outputRange: ['0deg', '360deg']})}]};
}
