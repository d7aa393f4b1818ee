import {useEffect, useState} from 'react';

const TICK = 10;

/** False until the tab has painted once: the dashboard's figures come after the answer to the press. */
export const useFirstPaint = () => useTimePassed(TICK);

/** Whether so many milliseconds have passed since the component came. */
export function useTimePassed(milliseconds: number) {
  const [isPast, setIsPast] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsPast(true), milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds]);
  return isPast;
}
