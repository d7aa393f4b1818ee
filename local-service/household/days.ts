// Days are texts like "2026-03-31", in Indian time.

const DAY = 86_400_000;
const INDIA = 5.5 * 3_600_000;

export const dayOf = (moment: Date) => new Date(moment.getTime() + INDIA).toISOString().slice(0, 10);
export const addDays = (day: string, count: number) =>
  new Date(Date.parse(day) + count * DAY).toISOString().slice(0, 10);

/** Cached: a chart of a large portfolio converts the same few days a million times. */
const numbers = new Map<string, number>();
function numberOf(day: string) {
  if (!numbers.has(day)) numbers.set(day, Date.parse(day) / DAY);
  return numbers.get(day) as number;
}

export const daysBetween = (from: string, to: string) => numberOf(to) - numberOf(from);

/** The same day of a later month, or its last day where the month is shorter. */
export function addMonths(day: string, count: number) {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  const last = new Date(Date.UTC(year, month + count, 0));
  last.setUTCDate(Math.min(date, last.getUTCDate()));
  return last.toISOString().slice(0, 10);
}

const monthOf = (day: string) => 12 * Number(day.slice(0, 4)) + Number(day.slice(5, 7));
/** Counts the change of months and ignores the date: from 31 January to 1 February is one month. */
export const monthsApart = (from: string, to: string) => monthOf(to) - monthOf(from);

/** The instant at which a day begins in India. */
export const startOf = (day: string) => `${new Date(Date.parse(day) - INDIA).toISOString().slice(0, 19)}Z`;
