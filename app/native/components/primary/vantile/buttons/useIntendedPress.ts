import {useLayoutEffect, useRef} from 'react';
import {tellButtonTouch} from './buttonTouch';

/** Milliseconds in which a second tap is still meant for what lay there before. */
const DOUBLE_TAP = 800;

// By the clock that runs on when the time of day is set back.
const now = () => performance.now();

let uncoveredAt = 0;
let last: {button?: object; pressedAt: number} = {pressedAt: 0};

/** Tells that the loader no longer covers the screen. */
export const noteUncovered = () => {
  uncoveredAt = now();
};

/**
 * Whoever taps twice hasn't seen the button that the first tap brought: a finger that touches a button too soon presses nothing.
 * Mice and keys send no touch, and press at once.
 */
export function useIntendedPress(press: () => void) {
  const shownAt = useRef(0);
  const isTooSoon = useRef(false);
  useLayoutEffect(() => {
    shownAt.current = now();
  }, []);
  return {
    onTouchStart() {
      // Another button may have closed a sheet or a screen that lay over this one.
      const changedAt = last.button === shownAt ? 0 : last.pressedAt;
      isTooSoon.current = now() - Math.max(shownAt.current, uncoveredAt, changedAt) < DOUBLE_TAP;
      tellButtonTouch();
    },
    onPress() {
      if (!isTooSoon.current) {
        last = {button: shownAt, pressedAt: now()};
        press();
      }
      isTooSoon.current = false;
    },
  };
}
