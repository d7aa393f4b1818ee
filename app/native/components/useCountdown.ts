import {useEffect, useState} from 'react';
import {TIMER_INTERVAL} from '#/domain/numbers';

/** Seconds that run down to 0, and the way to set them anew. */
export function useCountdown(from: number) {
  const [seconds, setSeconds] = useState(from);
  const isRunning = seconds > 0;
  useEffect(() => {
    if (!isRunning) return;
    let counted = Date.now();
    const timer = setInterval(() => {
      // Timers rest while the investor is in another app. At least one, in case the clock was put back.
      const passed = Math.max(1, Math.floor((Date.now() - counted) / TIMER_INTERVAL));
      counted += passed * TIMER_INTERVAL;
      setSeconds(left => Math.max(0, left - passed));
    }, TIMER_INTERVAL);
    return () => clearInterval(timer);
  }, [isRunning]);
  return [seconds, setSeconds] as const;
}
