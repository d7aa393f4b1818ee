import {daysBetween} from './days';
import type {Flow} from './positions';

/** The yearly return in percent that makes the flows and the value of today even; null where there is none. */
export function xirr(flows: Flow[], value: number, today: string) {
  const all = [...flows, {day: today, amount: value}].filter(({amount}) => amount);
  const start = all.map(({day}) => day).sort()[0];
  if (!start || !all.some(({amount}) => amount > 0) || !all.some(({amount}) => amount < 0)) return null;
  if (daysBetween(start, today) < 1) return 0;
  const timed = all.map(({day, amount}) => ({amount, years: daysBetween(start, day) / 365}));
  const worth = (rate: number) =>
    timed.reduce((sum, {amount, years}) => sum + amount / (1 + rate) ** years, 0);

  // The worth falls as the rate rises, so halving the span always finds it.
  let [low, high] = [-0.99, 10];
  if (worth(low) < 0 || worth(high) > 0) return null;
  for (let step = 0; step < 40; step++) {
    const middle = (low + high) / 2;
    if (worth(middle) > 0) low = middle;
    else high = middle;
  }
  return Math.round(low * 1_000_000) / 10_000;
}
