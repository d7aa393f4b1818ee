import {useLayoutEffect, useRef} from 'react';
import type {GestureResponderEvent} from 'react-native';
import {tellButtonTouch} from './buttonTouch';

/** Milliseconds in which a second tap is still meant for what lay there before. */
const DOUBLE_TAP = 800;
/** How far apart its two taps lie at most. */
const ONE_PLACE = 40;

// By the clock that runs on when the time of day is set back.
const now = () => performance.now();

let uncoveredAt = 0;
let finger = {x: 0, y: 0};
let last: {button?: object; pressedAt: number; x: number; y: number} = {...finger, pressedAt: 0};

/** Tells that the loader no longer covers the screen. */
export const noteUncovered = () => {
  uncoveredAt = now();
};

/** Tells where a finger touches. */
export function noteFinger({nativeEvent}: GestureResponderEvent) {
  const touch = nativeEvent.changedTouches[0];
  finger = {x: touch?.pageX ?? 0, y: touch?.pageY ?? 0};
}

/** Tells that a sheet has opened, and returns what tells that it has closed, as by a press on one of its rows. */
export function noteOpened() {
  const before = finger;
  return () => {
    // The back key may have closed it untouched.
    if (finger !== before) last = {pressedAt: now(), ...finger};
  };
}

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
    onTouchStart(event: GestureResponderEvent) {
      noteFinger(event);
      // Something else was pressed here: it has closed a sheet or a screen that lay over this button.
      const isOther = last.button !== shownAt && Math.hypot(finger.x - last.x, finger.y - last.y) < ONE_PLACE;
      const changedAt = Math.max(shownAt.current, uncoveredAt, isOther ? last.pressedAt : 0);
      isTooSoon.current = now() - changedAt < DOUBLE_TAP;
      tellButtonTouch();
    },
    onPress() {
      if (!isTooSoon.current) {
        last = {button: shownAt, pressedAt: now(), ...finger};
        press();
      }
      isTooSoon.current = false;
    },
  };
}
