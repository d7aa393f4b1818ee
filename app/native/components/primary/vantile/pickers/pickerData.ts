const suffixes = [' th', ' st', ' nd', ' rd'];

/** "1 st", "2 nd", "11 th": the entries of a wheel of days. */
export function ordinalize(day: number | string) {
  const rest = Number(day) % 100;
  return `${day}${suffixes[(rest - 20) % 10] ?? suffixes[rest] ?? suffixes[0]}`;
}

/** The numbers from the first to the last; with 0 and 0 the given values. */
export function generateARangeOfNumbers(
  first: number | string,
  last: number | string,
  values: (number | string)[] = [],
) {
  const [start, end] = [Number(first), Number(last)];
  if (start === 0 && end === 0) return values.map(ordinalize);
  return Array.from({length: end - start + 1}, (_, step) => ordinalize(start + step));
}

/** The day of the month, whatever the name says. */
export const getDateFromDDMMYYYY = (date: Date) => String(date.getDate());

export type DateSpinnerProps = {
  date: Date;
  minDate: Date;
  maxDate: Date;
  /** A date was set: by the wheels as they turn, or by the button of Android's dialog. */
  onChange: (date: Date) => void;
  /** Android's dialog was left without a date. */
  onCancel: () => void;
  is24Hour?: boolean;
  isDisabled?: boolean;
  testID?: string;
};

export const withinRange = (date: Date, first: Date, last: Date) =>
  new Date(Math.min(Math.max(date.getTime(), first.getTime()), last.getTime()));
