import dayjs, {type Dayjs} from 'dayjs';
import utc from 'dayjs/plugin/utc';
import {type DateLike, readDate} from './dates';

dayjs.extend(utc);

/** India has one zone and no summer time, so a fixed offset serves on every phone. */
const OFFSET_MS = 330 * 60_000;

/** The service's dates without a time: that day in India, wherever the phone is. */
const PLAIN_DATE = /^\d{4}-\d\d-\d\d$/;

/** India's wall clock at that moment, for reading, formatting and counting on. `fromIndianClock` leads back. */
export const indianClock = (moment: DateLike = Date.now()) =>
  typeof moment === 'string' && PLAIN_DATE.test(moment)
    ? dayjs.utc(moment)
    : dayjs.utc(readDate(moment).valueOf() + OFFSET_MS);

export const fromIndianClock = (clock: Dayjs) => new Date(clock.valueOf() - OFFSET_MS);

/** The moment at which that day begins in India. */
export const startOfIndianDay = (moment?: DateLike) => fromIndianClock(indianClock(moment).startOf('day'));

/** Nothing for a missing or unreadable date. */
export function formatInIndia(moment: DateLike | null | undefined, format: string) {
  const clock = moment ? indianClock(moment) : undefined;
  return clock?.isValid() ? clock.format(format) : undefined;
}
