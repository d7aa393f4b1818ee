import {useLayoutEffect, useRef} from 'react';

/** A handler that stays the same and calls the newest one: what only passes it on needn't be drawn again. */
export function useSteady<Args extends unknown[]>(handler?: (...args: Args) => void) {
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return (...args: Args) => newest.current?.(...args);
}
