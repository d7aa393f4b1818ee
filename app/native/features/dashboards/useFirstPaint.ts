import {useEffect, useState} from 'react';

const TICK = 10;

/** False until the tab has painted once: the dashboard's figures come after the answer to the press. */
export function useFirstPaint() {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsPainted(true), TICK);
    return () => clearTimeout(timer);
  }, []);
  return isPainted;
}
