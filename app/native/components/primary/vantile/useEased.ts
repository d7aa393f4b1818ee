import {useEffect, useRef, useState} from 'react';
import {Easing, type EasingFunction} from 'react-native';

type Options = {
  /** The numbers from which they start when they are first shown. */
  from: readonly number[];
  delay?: number;
  duration?: number;
  easing?: EasingFunction;
  /** The numbers jump instead of moving. */
  isStill?: boolean;
};

const EASE_OUT = Easing.out(Easing.ease);

/** Moves numbers to their targets little by little, so that what is drawn from them grows instead of jumping. */
export function useEased(
  targets: readonly number[],
  {from, delay = 0, duration = 500, easing = EASE_OUT, isStill = false}: Options,
) {
  const [shown, setShown] = useState(from);
  const last = useRef(from);
  const move = useRef({delay, duration, easing});
  const goal = targets.join();

  useEffect(() => {
    if (isStill) return;
    const {delay, duration, easing} = move.current;
    const start = last.current;
    const end = goal.split(',').map(Number);
    let frame = 0;
    let begin = 0;
    function step(now: number) {
      if (!begin) begin = now;
      const way = Math.min((now - begin) / duration, 1);
      last.current = end.map((value, place) => {
        const before = start[place] ?? 0;
        return way === 1 ? value : before + (value - before) * easing(way);
      });
      setShown(last.current);
      if (way < 1) frame = requestAnimationFrame(step);
    }
    const wait = setTimeout(() => {
      frame = requestAnimationFrame(step);
    }, delay);
    return () => {
      clearTimeout(wait);
      cancelAnimationFrame(frame);
    };
  }, [goal, isStill]);

  return isStill ? targets : shown;
}
