import {StyleSheet, type ViewStyle} from 'react-native';

// The page's own animation goes on while the script is busy.
const {spin} = StyleSheet.create({
  spin: {
    animationKeyframes: {from: {transform: 'rotate(0deg)'}, to: {transform: 'rotate(360deg)'}},
    animationDuration: '900ms',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
});

/** Turns a view round and round. */
export const useSpin = () => spin;
