import {useEffect, useState} from 'react';

const TICK = 10;

/** False until the screen has painted once. What takes long to draw waits for it, so that a press is answered at once. */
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
