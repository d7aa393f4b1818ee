import {useEffect, useState} from 'react';
import {onKeyboardHide, onKeyboardShow} from '#/platform/keyboard';

export function useKeyboardHeight() {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    const stops = [onKeyboardShow(setHeight), onKeyboardHide(() => setHeight(0))];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);
  return height;
}
