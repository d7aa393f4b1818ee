import {useEffect, useState} from 'react';
import {TIMER_INTERVAL} from '#/domain/numbers';

/** Seconds that run down to 0, and the way to set them anew. */
export function useCountdown(from: number) {
  const [seconds, setSeconds] = useState(from);
  const isRunning = seconds > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSeconds(left => Math.max(0, left - 1)), TIMER_INTERVAL);
    return () => clearInterval(timer);
  }, [isRunning]);
  return [seconds, setSeconds] as const;
}
