import {daysBetween} from './days';
import type {Flow} from './positions';

/** The yearly return, in percent, that leads from the money paid in and out to today's value; null if there is none. */
export function xirr(flows: Flow[], value: number, today: string) {
  const days = new Map([[today, value]]);
  for (const {day, amount} of flows) days.set(day, (days.get(day) ?? 0) + amount);
  const all = [...days].filter(([, amount]) => amount);
  const start = all.map(([day]) => day).sort()[0];
  if (!start || !all.some(([, amount]) => amount > 0) || !all.some(([, amount]) => amount < 0)) return null;
  // Below 90 days a yearly rate would mislead, so the gain so far is returned instead.
  if (daysBetween(start, today) < 90) {
    const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
    const paid = sum(all.flatMap(([, amount]) => (amount < 0 ? -amount : [])));
    return Math.round((sum(all.map(([, amount]) => amount)) / paid) * 1_000_000) / 10_000;
  }
  const timed = all.map(([day, amount]) => ({amount, years: daysBetween(start, day) / 365}));
  const worth = (rate: number) => {
    let [sum, slope] = [0, 0];
    for (const {amount, years} of timed) {
      const now = amount / (1 + rate) ** years;
      sum += now;
      slope -= (now * years) / (1 + rate);
    }
    return {sum, slope};
  };

  // Newton's method. If a step leads out of [low, high], the interval is halved instead.
  let [low, high] = [-0.99, 10];
  if (worth(low).sum < 0 || worth(high).sum > 0) return null;
  let rate = 0.1;
  for (let step = 0; step < 60; step++) {
    const {sum, slope} = worth(rate);
    if (sum > 0) low = rate;
    else high = rate;
    const tangent = rate - sum / slope;
    const next = tangent > low && tangent < high ? tangent : (low + high) / 2;
    if (Math.abs(next - rate) < 1e-9) break;
    rate = next;
  }
  return Math.round(rate * 1_000_000) / 10_000;
}
