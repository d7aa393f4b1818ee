/*
 * Counts a component's draws in a ref and reports each from an effect, with warnings for frequent
 * or widely spaced ones.
 */
import {useEffect, useRef} from 'react';

/**
 * The bounds belong to the milder mark: 100 ms is still green, 101 yellow, 501 red and 1001 the
 * alarm.
 */
const mark = (sinceLast: number) => {
  if (sinceLast > 1000) return '🚨';
  if (sinceLast > 500) return '🔴';
  return sinceLast > 100 ? '🟡' : '🟢';
};

/** For development: writes to the console how often, and how late, a component draws. */
export function useRenderCount(label = '') {
  'use no memo'; // It counts in a ref while drawing: a state would cause another drawing.
  const seen = useRef({renderCount: 0, firstRenderTime: 0, lastRenderTime: 0});

  // Without a dependency list the effect runs after every committed draw.
  useEffect(() => {
    const now = Date.now();
    const {renderCount, firstRenderTime, lastRenderTime} = seen.current;
    const count = renderCount + 1;
    const sinceFirst = renderCount ? now - firstRenderTime : 0;
    const sinceLast = renderCount ? now - lastRenderTime : 0;
    seen.current = {
      renderCount: count,
      firstRenderTime: renderCount ? firstRenderTime : now,
      lastRenderTime: now,
    };

    if (!renderCount) console.log(`🎨 [${label}] Render #${count} - 🚀 First paint at ${now}ms`);
    else {
      const last = sinceLast > 0 ? ` (⚡ +${sinceLast}ms from last render)` : '';
      console.log(
        `🔄 [${label}] Render #${count} ${mark(sinceLast)} - ⏱️ +${sinceFirst}ms from first paint${last}`,
      );
    }
    // The eleventh draw within five seconds is the first to warn; each further one warns again
    // until the five seconds are over.
    if (count > 10 && sinceFirst < 5000)
      console.warn(`⚠️ [${label}] High render frequency: ${count} renders in ${sinceFirst}ms`);
    if (sinceLast > 1000)
      console.warn(`🐌 [${label}] Slow render detected: ${sinceLast}ms since last render`);
  });

  // Copied while drawing, before this draw's effect has counted: the first draw returns a
  // `renderCount` of 0, the second 1. The function below reads the ref when called instead.
  return {
    ...seen.current,
    getTimeSinceFirstRender: () =>
      seen.current.firstRenderTime ? Date.now() - seen.current.firstRenderTime : 0,
  };
}
