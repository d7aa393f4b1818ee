import {Easing, type EasingFunction} from 'react-native';
import {useEased} from '#/components/primary/vantile/useEased';
import {isMotionReduced} from '#/platform/reducedMotion';

const EASE_IN_OUT = Easing.inOut(Easing.ease);

/** Runs once from 0 to 1, starting when its component is shown. */
export function useProgress(duration = 2000, easing: EasingFunction = EASE_IN_OUT, delay = 0) {
  const [progress = 1] = useEased([1], {from: [0], duration, easing, delay, isStill: isMotionReduced()});
  return progress;
}
