import {useIsFocused} from '@react-navigation/native';
import {type ReactNode, useEffect, useState} from 'react';
import {Animated, StyleSheet} from 'react-native';
import {nativeDriver} from '#/platform/nativeDriver';
import {isMotionReduced} from '#/platform/reducedMotion';
import {atomicStyles} from '../atomicStyles';

/** Moves aside and back whenever its screen comes into focus: a hint that it can be swiped. */
export function Nudge({children, behind}: {children: ReactNode; behind?: ReactNode}) {
  const isFocused = useIsFocused();
  const [translateX] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isFocused || isMotionReduced()) return;
    const move = (toValue: number, duration: number) =>
      Animated.timing(translateX, {toValue, duration, useNativeDriver: nativeDriver});
    Animated.sequence([move(-65, 800), move(0, 500)]).start();
  }, [isFocused, translateX]);
  // At rest it would shine through at the card's round corners.
  const opacity = translateX.interpolate({inputRange: [-1, 0], outputRange: [1, 0], extrapolate: 'clamp'});
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, {opacity}]}>{behind}</Animated.View>
      <Animated.View style={[atomicStyles.fullWidth, {transform: [{translateX}]}]}>{children}</Animated.View>
    </>
  );
}
