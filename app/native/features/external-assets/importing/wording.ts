import dayjs from 'dayjs';
import {GENERATE_CAS_TIME_PAD, TOTAL_HOURS} from '#/domain/numbers';

/** The document service writes UTC, mostly without saying so. */
export const readUtc = (time: string) => dayjs(/T.*(Z|[+-]\d\d:?\d\d)$/.test(time) ? time : `${time}Z`);

/** A statement can be asked for by mail once a day. */
export function requestAgainButton(requestedAt?: string) {
  const hoursLeft = TOTAL_HOURS - (requestedAt ? dayjs().diff(readUtc(requestedAt), 'hour') : 0);
  const hours = String(hoursLeft).padStart(GENERATE_CAS_TIME_PAD, '0');
  return hoursLeft > 0
    ? {label: `Request CAS Again in ${hours} Hrs`, disabled: true}
    : {label: 'Request CAS Again', disabled: false};
}

/** MF Central can be asked five times a month. */
export function attemptsLine(attemptsLeft?: string) {
  if (!attemptsLeft) return '';
  if (Number(attemptsLeft) > 0)
    return `You can import your mutual funds ${attemptsLeft} more times this month.`;
  const nextMonth = dayjs().add(1, 'month').startOf('month').format('DD, MMM YYYY');
  return `You have already imported your mutual funds 5 times this month. Next request available on: ${nextMonth}`;
}
