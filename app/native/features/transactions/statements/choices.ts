import dayjs from 'dayjs';
import {DD_MMMM_YYYY} from '#/domain/dates';
import {FROM_BEGINNING, type StatementInputs} from './api';

export type Option = {
  /** Goes into the request. */
  key: string;
  /** What the field shows once it is chosen, and the sheet unless there is a `title`. */
  dropdownLabel: string;
  title?: string;
  subtitle?: string;
  disabled?: boolean;
};

/** From the last year down to the first. With `marksGaps`, years that the list lacks can't be chosen. */
export function getYears(years: number[], marksGaps = false) {
  const [first, last] = [years[0], years.at(-1)];
  if (first === undefined || last === undefined) return [];
  return Array.from({length: last - first + 1}, (_, back) => ({
    year: last - back,
    disabled: marksGaps && !years.includes(last - back),
  }));
}

export const getFinancialYearsOptions = (years: number[], marksGaps = false): Option[] =>
  getYears(years, marksGaps).map(({year, disabled}) => ({
    key: String(year),
    dropdownLabel: `${year} - ${year + 1}`,
    title: `FY ${year} - ${year + 1}`,
    subtitle: disabled ? 'No investments available in the year' : `01 April, ${year} - 31 March, ${year + 1}`,
    disabled,
  }));

export const TRANSACTION_TYPES_OPTIONS: Option[] = [
  {key: 'all', dropdownLabel: 'All Transactions'},
  {key: 'INVEST', dropdownLabel: 'Invest'},
  {key: 'WITHDRAW', dropdownLabel: 'Withdraw'},
  {key: 'SWITCH', dropdownLabel: 'Switch'},
];

const LAST_WEEK_STATEMENTS = 7;
const LAST_MONTH_STATEMETNS = 30;
const LAST_SIX_MONTHS_STATEMENTS = 6;
const LAST_YEAR_STATEMENTS = 1;

const BEGINNING = 'beginning';
export const CUSTOM = 'custom';

const RANGES = [
  {key: 'week', title: 'Last 7 Days', length: LAST_WEEK_STATEMENTS, unit: 'day'},
  {key: 'month', title: 'Last 30 Days', length: LAST_MONTH_STATEMETNS, unit: 'day'},
  {key: 'six_months', title: 'Last 6 months', length: LAST_SIX_MONTHS_STATEMENTS, unit: 'month'},
  {key: 'year', title: 'Last 1 year', length: LAST_YEAR_STATEMENTS, unit: 'year'},
] as const;

/** Counted back from the day on which they are shown. */
export const dateRangeOptions = (today: Date): Option[] => [
  ...RANGES.map(({key, title, length, unit}) => ({
    key,
    dropdownLabel: title,
    subtitle: `${dayjs(today).subtract(length, unit).format(DD_MMMM_YYYY)} - Today`,
  })),
  {key: BEGINNING, dropdownLabel: 'From beginning', subtitle: 'Get from beginning of investments'},
  {key: CUSTOM, dropdownLabel: 'Custom Date Range', subtitle: 'You can pick a custom date'},
];

export type HistoryChoices = {
  transaction_type?: Option;
  offering?: Option;
  date_range?: Option;
  /** Kept while another range is chosen. */
  fromDate?: Date;
  toDate?: Date;
};

const REQUEST_DATE = 'MMM DD, YYYY';

const between = (start: Date, end: Date): StatementInputs => ({
  start_date: dayjs(start).format(REQUEST_DATE),
  end_date: dayjs(end).format(REQUEST_DATE),
  last_months: 0,
});

/** The chosen period; undefined until it is complete. */
function periodOf({date_range, fromDate, toDate}: HistoryChoices, today: Date): StatementInputs | undefined {
  if (date_range?.key === BEGINNING) return {last_months: FROM_BEGINNING};
  if (date_range?.key === CUSTOM) return fromDate && toDate && between(fromDate, toDate);
  const range = RANGES.find(({key}) => key === date_range?.key);
  return range && between(dayjs(today).subtract(range.length, range.unit).toDate(), today);
}

/** What the history's e-mail is asked for with, once everything is chosen. */
export function historyInputs(choices: HistoryChoices, today: Date): StatementInputs | undefined {
  const {transaction_type, offering} = choices;
  const period = periodOf(choices, today);
  if (!transaction_type || !offering || !period) return undefined;
  return {transaction_type: transaction_type.key, offering: offering.key, ...period, email_me: 1};
}
