import {useEffect, useState} from 'react';
import {onKeyboardHide, onKeyboardShow} from '#/platform/keyboard';

/** Whether the keyboard is up, and how much of the screen it takes: in a browser that may be nothing. */
export function useKeyboard() {
  const [height, setHeight] = useState<number>();
  useEffect(() => {
    const stops = [onKeyboardShow(setHeight), onKeyboardHide(() => setHeight(undefined))];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return {isShown: height !== undefined, height: height ?? 0};
}
