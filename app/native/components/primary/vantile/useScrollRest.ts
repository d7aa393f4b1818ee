import {useEffect, useRef} from 'react';

/** A list that hasn't moved for so long has come to rest. */
const REST = 120;

/** To be called with each new offset of a list; `onRest` gets the one where it stays. */
export function useScrollRest(onRest: (offset: number) => void) {
  const wait = useRef<ReturnType<typeof setTimeout>>(undefined);
  const isGone = useRef(false);
  // What the owner has chosen while the list came to rest counts.
  const latest = useRef(onRest);
  useEffect(() => {
    latest.current = onRest;
  });
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      clearTimeout(wait.current);
    };
  }, []);
  return (offset: number) => {
    clearTimeout(wait.current);
    // In the browser a list that is taken away while it moves still reports, and says that it stands at its top.
    if (!isGone.current) wait.current = setTimeout(() => latest.current(offset), REST);
  };
}
