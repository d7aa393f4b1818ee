import dayjs from 'dayjs';
import {
  addDaysToDate,
  addYearsToDate,
  calculateMonthDiff,
  DD_MMM_YYYY,
  dateUtils,
  formatDate,
  formatDateString,
  formatDateToMonthDay,
  formateDateForDatePicker,
  getDateDiff,
  getFormattedDate,
  getNextYearDate,
  subtractOneMonth,
} from './dates';

afterEach(() => jest.useRealTimers());

test('a date is written from all that screens hold', () => {
  const day = new Date(2024, 0, 5, 9, 30);
  for (const date of [day, dayjs(day), String(day), day.toISOString(), '2024-01-05', 'Jan 05, 2024']) {
    expect(formatDate(date)).toBe('05/01/2024');
    expect(formatDateString(date)).toBe('5 JAN, 2024');
  }
  expect([DD_MMM_YYYY, 'll'].map(format => formatDate(day, format))).toEqual(['05 Jan, 2024', 'Jan 5, 2024']);
});

test('nothing is written for a missing or unreadable date', () => {
  for (const date of [undefined, null, '', 'soon']) {
    expect([formatDate(date), formatDateToMonthDay(date)]).toEqual([undefined, undefined]);
    expect([formatDateString(date), getFormattedDate(date), formateDateForDatePicker(date)]).toEqual([
      '',
      '',
      '',
    ]);
  }
});

test("the service's dates and the date picker's are the same day", () => {
  for (const [wire, picker, factsheet] of [
    ['2024-01-05', 'Jan 05, 2024', '2024 Jan 05'],
    ['1996-02-29', 'Feb 29, 1996', '1996 Feb 29'],
    ['2031-12-31', 'Dec 31, 2031', '2031 Dec 31'],
  ] as const) {
    expect(getFormattedDate(picker)).toBe(wire);
    expect(formateDateForDatePicker(wire)).toBe(picker);
    expect(formatDateToMonthDay(wire)).toBe(factsheet);
  }
});

test('a month earlier ends with the shorter month', () => {
  expect(['2024-03-31', '2023-03-29', '2024-01-15', 'soon'].map(subtractOneMonth)).toEqual([
    '2024-02-29',
    '2023-02-28',
    '2023-12-15',
    '',
  ]);
});

test('dates are moved in place', () => {
  const leapDay = new Date(2024, 1, 29, 8);
  const nextYear = getNextYearDate(leapDay);
  expect(nextYear).toEqual(new Date(2025, 2, 1, 8));
  expect(leapDay).toEqual(nextYear);
  expect(nextYear).not.toBe(leapDay);
  expect(addYearsToDate(new Date(2024, 1, 29), 4)).toEqual(new Date(2028, 1, 29));
  expect(addDaysToDate(leapDay, -1)).toBe(leapDay);
  expect(leapDay).toEqual(new Date(2025, 1, 28, 8));
});

test('months and days between dates', () => {
  expect(calculateMonthDiff('2024-01-31', '2024-02-29')).toBe(0);
  expect(calculateMonthDiff('2024-01-15', '2024-02-15')).toBe(1);
  expect(calculateMonthDiff('2023-11-15', new Date(2024, 1, 14, 23, 59))).toBe(2);
  expect([calculateMonthDiff(undefined), calculateMonthDiff('soon')]).toEqual([0, 0]);
  jest.useFakeTimers({now: new Date(2024, 2, 1)});
  expect(calculateMonthDiff('2023-03-01')).toBe(12);

  const noon = dayjs('2024-01-05T12:00:00');
  expect(getDateDiff(noon, dayjs('2024-01-02'))).toBe(3);
  expect(getDateDiff(dayjs('2024-01-02'), noon)).toBe(-3);
});

test("a deposit's pickers keep its two dates in order", () => {
  const now = new Date(2024, 5, 15, 10);
  jest.useFakeTimers({now});
  const start = {startDate: true};
  const maturity = {maturityDate: true};
  const term = {startDate: '2024-01-10', maturityDate: new Date(2024, 2, 1)};
  const {getMaxDate, getMinDate, getSelectedDate} = dateUtils;

  expect(getMaxDate(maturity, term)).toEqual(new Date(2124, 0, 11));
  expect(getMaxDate(start, term)).toEqual(new Date(2024, 1, 29));
  expect(getMinDate(maturity, term)).toEqual(new Date(2024, 0, 11));
  expect([getMinDate(start, term), getMaxDate(start, {}), getMaxDate(maturity, {})]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);

  expect(getSelectedDate(start, term)).toEqual(new Date(2024, 0, 10));
  expect(getSelectedDate(maturity, term)).toEqual(term.maturityDate);
  expect(getSelectedDate(maturity, {startDate: '2024-01-10'})).toEqual(new Date(2024, 0, 11));
  expect(getSelectedDate(start, {maturityDate: '2024-03-01'})).toEqual(now);
  expect(term.maturityDate).toEqual(new Date(2024, 2, 1));
});
