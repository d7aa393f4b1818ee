import {createContext, type ReactNode, useEffect, useState} from 'react';

/** Milliseconds that a sheet takes to slide away. */
export const LEAVING = 200;

/** True inside a sheet that is closed and still on its way out. */
export const IsLeaving = createContext(false);

/**
 * Keeps children that were removed on the screen, as they last were, until they have slid out of sight: unmounting them first
 * would hold up the movement.
 */
export function Lingering({children}: {children: ReactNode}) {
  const [kept, setKept] = useState({content: children, isLeaving: false, turn: 0});
  const {content, isLeaving, turn} = kept;
  // Children that come back before the old ones have gone are mounted anew all the same.
  if (children && (children !== content || isLeaving))
    setKept({content: children, isLeaving: false, turn: isLeaving ? turn + 1 : turn});
  if (!children && content && !isLeaving) setKept({...kept, isLeaving: true});

  useEffect(() => {
    if (!isLeaving) return;
    // The movement begins a frame or two later than this wait.
    const timer = setTimeout(() => setKept({content: null, isLeaving: false, turn}), LEAVING + 100);
    return () => clearTimeout(timer);
  }, [isLeaving, turn]);

  return (
    <IsLeaving key={turn} value={isLeaving}>
      {content}
    </IsLeaving>
  );
}
