import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {isMotionReduced} from '#/platform/reducedMotion';
import {baseColors} from '../baseColors';

const colors = [
  baseColors.orange_600,
  baseColors.green_600,
  baseColors.blue_600,
  baseColors.slider_gradient_color_end,
  baseColors.gradient_1_color_end_1,
  baseColors.pink,
];

/** A number between 0 and 1 for each piece and each of its traits, the same at each showing. */
const chance = (piece: number, trait: number) =>
  Math.abs(Math.sin(piece * 12.9898 + trait * 78.233) * 43758.5453) % 1;

const pieces = Array.from({length: 48}, (_, piece) => {
  const of = (trait: number) => chance(piece + 1, trait);
  const timing = {
    animationDuration: 1600 + of(1) * 1200,
    animationDelay: of(2) * 500,
    animationFillMode: 'both',
  } as const;
  const width = 6 + of(3) * 5;
  return {
    // As high as the whole layer, so that the way down is a share of it.
    fall: {
      ...timing,
      left: `${of(4) * 100}%`,
      animationName: {
        from: {transform: [{translateX: 0}, {translateY: '-5%'}]},
        to: {transform: [{translateX: (of(5) - 0.5) * 160}, {translateY: '105%'}]},
      },
      animationTimingFunction: 'ease-in',
    },
    turn: {
      ...timing,
      width,
      height: of(6) > 0.5 ? width : width * 0.45,
      borderRadius: of(6) > 0.8 ? width : 1,
      backgroundColor: colors[piece % colors.length],
      animationName: {
        from: {transform: [{rotate: '0deg'}]},
        to: {transform: [{rotate: `${Math.round(360 + of(7) * 720)}deg`}]},
      },
      animationTimingFunction: 'linear',
    },
  } as const;
});

/** Rains once over all that stands beside it. */
export const ConfettiAnimation = () =>
  isMotionReduced() ? null : (
    <View aria-hidden style={styles.layer}>
      {pieces.map(({fall, turn}, place) => (
        <Animated.View key={place} style={[styles.way, fall]}>
          <Animated.View style={turn} />
        </Animated.View>
      ))}
    </View>
  );

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFill, zIndex: 100, overflow: 'hidden', pointerEvents: 'none'},
  way: {position: 'absolute', top: 0, bottom: 0},
});
