import dayjs, {type Dayjs} from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';

dayjs.extend(localizedFormat);

// Dates are read and written in the phone's own time zone; a date without a time is that calendar day anywhere.

export const DD_MMM_YYYY = 'DD MMM, YYYY';
export const DD_MMMM_YYYY = 'DD MMMM, YYYY';
export const WIRE_FORMAT = 'YYYY-MM-DD';
/** How date pickers show and return a date. */
export const PICKER_FORMAT = 'MMM DD, YYYY';

const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];
export const MONTH_NAMES_CHART = MONTHS.map(month => month.toUpperCase());

/** The farthest day that date pickers offer. */
export const DAYS_IN_100_YEARS = 36_525;

export type DateLike = Date | Dayjs | string | number;
type Missing = null | undefined | '';

const PICKER_TEXT = new RegExp(`^(${MONTHS.join('|')}) (\\d{1,2}), (\\d{4})$`);

/** Phones differ in the texts that they read as dates, so the picker's own is read here. */
export function readDate(value: DateLike): Dayjs {
  const [, month, day, year] = (typeof value === 'string' && PICKER_TEXT.exec(value)) || [];
  return month ? dayjs(new Date(Number(year), MONTHS.indexOf(month), Number(day))) : dayjs(value);
}

/** Nothing for a missing or unreadable date. */
export function formatDate(date: DateLike | Missing, format = 'DD/MM/YYYY'): string | undefined {
  if (!date) return undefined;
  const read = readDate(date);
  return read.isValid() ? read.format(format) : undefined;
}

/** From the date picker to the service. */
export const getFormattedDate = (text: string | Missing) => formatDate(text, WIRE_FORMAT) ?? '';

/** From the service to the date picker. */
export const formateDateForDatePicker = (text: string | Missing) => formatDate(text, PICKER_FORMAT) ?? '';

/** 2024 Jan 05 */
export function formatDateToMonthDay(text: string | Missing): string | undefined {
  const [, year, month, day] = /^(\d{4})-(\d\d)-(\d\d)/.exec(text ?? '') ?? [];
  return year && `${year} ${MONTHS[Number(month) - 1]} ${day}`;
}

/** 5 JAN, 2024 */
export function formatDateString(date: DateLike | Missing): string {
  const read = date ? readDate(date) : undefined;
  return read?.isValid() ? `${read.date()} ${MONTH_NAMES_CHART[read.month()]}, ${read.year()}` : '';
}

/** The day is kept, or the last one of a shorter month taken. */
export const subtractOneMonth = (text: string) =>
  formatDate(readDate(text).subtract(1, 'month'), WIRE_FORMAT) ?? '';

/** Moves the date itself: hand in a fresh one. */
export function addDaysToDate(date: Date, days: number): Date {
  date.setDate(date.getDate() + days);
  return date;
}

/** Moves the date itself as well as returning the new one: hand in a fresh one. */
export function addYearsToDate(date: Date, years: number): Date {
  date.setFullYear(date.getFullYear() + years);
  return new Date(date);
}

export const getNextYearDate = (date: Date) => addYearsToDate(date, 1);

/** Whole months. */
export function calculateMonthDiff(start: DateLike | Missing, end?: DateLike | Missing): number {
  if (!start) return 0;
  const from = readDate(start);
  const to = end ? readDate(end) : dayjs();
  const months =
    12 * (to.year() - from.year()) + to.month() - from.month() - (to.date() < from.date() ? 1 : 0);
  return months || 0;
}

/** Whole days from the second date to the first. */
export const getDateDiff = (date: Dayjs, earlier: Dayjs) => date.diff(earlier, 'day');

/** Which of a form's two pickers is open. */
type OpenPicker = {startDate?: boolean; maturityDate?: boolean};
type Term = {startDate?: DateLike | Missing; maturityDate?: DateLike | Missing};

const daysFrom = (date: DateLike, days: number) => readDate(date).add(days, 'day').toDate();

/** The limits of the pickers for a deposit's two dates; undefined leaves them to the picker. */
export const dateUtils = {
  getMaxDate(picker: OpenPicker, {startDate, maturityDate}: Term): Date | undefined {
    if (picker.maturityDate && startDate) return daysFrom(startDate, DAYS_IN_100_YEARS);
    if (picker.startDate && maturityDate) return daysFrom(maturityDate, -1);
    return undefined;
  },
  getMinDate: (picker: OpenPicker, {startDate}: Term): Date | undefined =>
    picker.maturityDate && startDate ? daysFrom(startDate, 1) : undefined,
  getSelectedDate(picker: OpenPicker, {startDate, maturityDate}: Term): Date {
    if (picker.startDate && startDate) return daysFrom(startDate, 0);
    if (picker.maturityDate && maturityDate) return daysFrom(maturityDate, 0);
    if (picker.maturityDate && startDate) return daysFrom(startDate, 1);
    return new Date();
  },
};
