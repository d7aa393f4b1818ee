import dayjs from 'dayjs';
import {GENERATE_CAS_TIME_PAD, TOTAL_HOURS} from '#/domain/numbers';

/** Reads a time from the document service: it is in UTC, though that is mostly left out. */
export const readUtc = (time: string) => dayjs(/T.*(Z|[+-]\d\d:?\d\d)$/.test(time) ? time : `${time}Z`);

/** The button for requesting another statement by e-mail, which is possible once a day. */
export function requestAgainButton(requestedAt?: string) {
  const hoursLeft = TOTAL_HOURS - (requestedAt ? dayjs().diff(readUtc(requestedAt), 'hour') : 0);
  const hours = String(hoursLeft).padStart(GENERATE_CAS_TIME_PAD, '0');
  return hoursLeft > 0
    ? {label: `Request CAS Again in ${hours} Hrs`, disabled: true}
    : {label: 'Request CAS Again', disabled: false};
}

/** Tells how many of the month's five imports from MF Central are left. */
export function attemptsLine(attemptsLeft?: string) {
  if (!attemptsLeft) return '';
  if (Number(attemptsLeft) > 0)
    return `You can import your mutual funds ${attemptsLeft} more times this month.`;
  const nextMonth = dayjs().add(1, 'month').startOf('month').format('DD, MMM YYYY');
  return `You have already imported your mutual funds 5 times this month. Next request available on: ${nextMonth}`;
}
