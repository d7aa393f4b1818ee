import {useEffect, useRef} from 'react';

/** Runs only the last of the actions that follow each other within the time, and none once its component is gone. */
export function useDelay(milliseconds: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    run(action: () => void) {
      clearTimeout(timer.current);
      timer.current = setTimeout(action, milliseconds);
    },
    cancel: () => clearTimeout(timer.current),
  };
}
