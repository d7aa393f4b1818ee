import dayjs from 'dayjs';
import {formatDate} from '#/domain/dates';
import {HOUR_TIME_24, SECONDS_PER_MINUTE, SECONDS_TIME_60} from '#/domain/numbers';

/** How long ago something was, in a word; after a day its date. Nothing for what isn't a time. */
export function getRelativeTime(created_at: string) {
  const seconds = dayjs().diff(dayjs(created_at), 'second');
  const hours = Math.floor(seconds / SECONDS_PER_MINUTE);
  if (hours > HOUR_TIME_24) return formatDate(created_at, 'DD MMM');
  if (seconds < 1) return 'Just now';
  if (seconds < SECONDS_TIME_60) return `${seconds} sec`;
  if (seconds < SECONDS_PER_MINUTE) return `${Math.floor(seconds / SECONDS_TIME_60)} min`;
  return Number.isNaN(hours) ? undefined : `${hours} hr`;
}
