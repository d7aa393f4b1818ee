import {useEffect, useRef} from 'react';

/** Delays an action. A later one within the time replaces it, and unmounting the component cancels it. */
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
