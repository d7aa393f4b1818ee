import {thinSpace} from './offeringConstants';

const CRORE = 10_000_000;
const LAKH = 100_000;
const THOUSAND = 1000;

// From these amounts on, rounding to two decimals gives one of the next unit.
const FIRST_CRORE = 9_999_995;
const FIRST_LAKH = 99_995;

type HumanizeOptions = {precision?: number; unitInWord?: boolean};

/** An amount in the unit that people say it in. An options record replaces the defaults as a whole. */
export function humanizeAmount(
  amount: number | string | null = 0,
  {precision, unitInWord}: HumanizeOptions = {precision: 2},
): {value: string | number; unit: string} {
  const rupees = readAmount(amount);
  const size = Math.abs(rupees);
  const inUnit = (unit: number, short: string, word?: string) => {
    const value = (rupees / unit).toFixed(precision);
    if (!unitInWord || !word) return {value, unit: short};
    return {value, unit: Number(value) === 1 ? word : `${word}s`};
  };

  if (size >= FIRST_CRORE) return inUnit(CRORE, 'Cr', 'Crore');
  if (size >= FIRST_LAKH) return inUnit(LAKH, 'L', 'Lakh');
  if (size >= THOUSAND) return inUnit(THOUSAND, 'K');
  if (!rupees) return {value: 0, unit: ''};
  return {value: size < 0.5 ? '0' : rupees.toFixed(0), unit: ''};
}

type AmountOptions = HumanizeOptions & {
  truncateZeros?: boolean;
  withSign?: boolean;
  withSpace?: boolean;
  withSymbol?: boolean;
};

/** The short form of an amount: ₹ 1.50 L. */
export function amountToString(
  amount: number | string | null | undefined,
  {precision = 2, truncateZeros, unitInWord, withSign, withSpace, withSymbol}: AmountOptions = {},
): string {
  const {value, unit} = humanizeAmount(amount, {precision, unitInWord});
  const symbol = withSymbol ? '₹' : '';
  const space = unitInWord || withSpace ? thinSpace : '';
  const sign = withSign && readAmount(amount) >= 0 ? '+' : '';
  return symbol + space + sign + (truncateZeros ? truncateTrailingZeros(value) : value) + space + unit;
}

const truncateTrailingZeros = (value: number | string) => String(value).replace(/\.00?$/, '');

/** The full form of an amount: ₹ 12,34,567. A text without a precision stays as it is. */
export function amountWithComma(
  amount: number | string | null | undefined,
  {withSymbol, withSpace, precision}: {withSymbol?: boolean; withSpace?: boolean; precision?: number} = {},
): string {
  const isRounded = Number.isInteger(precision);
  const prefix = (withSymbol ? '₹' : '') + (withSpace ? ' ' : '');
  if (typeof amount === 'string' && !isRounded) return prefix + amount;
  const rupees = readAmount(amount);
  return prefix + inIndianGroups(isRounded ? Number(rupees.toFixed(precision)) : rupees);
}

/**
 * A number in Indian groups, with its sign. What is no number comes back as it is. An options record replaces the defaults as
 * a whole.
 */
export function currencyFormatter(
  value: number | string | null = 0,
  options: {precision?: number; truncateTrailingZeros?: boolean; withSign?: boolean} = {
    precision: 2,
    truncateTrailingZeros: true,
  },
): string {
  const number = Number(value);
  if (Number.isNaN(number)) {
    return options.truncateTrailingZeros ? truncateTrailingZeros(value ?? '') : String(value);
  }
  const text = inIndianGroups(number, options.precision);
  return options.withSign && number > 0 && text !== '0' ? `+${text}` : text;
}

/** Written out, as phones' own formatters differ in speed and in how they round halves. */
function inIndianGroups(number: number, precision = 3): string {
  const [whole = '', fraction] = roundedText(Math.abs(number), precision).split('.');
  const head = whole.slice(0, -3).replace(/\B(?=(\d\d)+$)/g, ',');
  const text = (head && `${head},`) + whole.slice(-3) + (fraction ? `.${fraction}` : '');
  return number < 0 && text !== '0' ? `-${text}` : text;
}

/** The digits of a number of 0 or more with no decimals beyond the precision; halves go up, as they read on paper. */
function roundedText(number: number, precision: number): string {
  if (number === Infinity) return '∞';
  const text = String(number);
  const point = text.indexOf('.');
  if (text.includes('e')) return BigInt(Math.round(number)).toString();
  if (point < 0 || text.length - point - 1 <= precision) return text;
  return String(Math.round(Number(`${text}e${precision}`)) / 10 ** precision);
}

const readAmount = (amount: number | string | null | undefined) =>
  (typeof amount === 'string' ? Number.parseFloat(amount) : amount) || 0;

// The first word is that of 0: none.
const ONES = ' one two three four five six seven eight nine';
const TEENS = 'ten eleven twelve thirteen fourteen fifteen sixteen seventeen eighteen nineteen';
const SMALL_NUMBERS = `${ONES} ${TEENS}`.split(' ');
const TENS = '  twenty thirty forty fifty sixty seventy eighty ninety'.split(' ');
const LARGEST_IN_WORDS = 999_999_999;

const belowHundred = (number: number) =>
  number < 20
    ? SMALL_NUMBERS[number]
    : [TENS[Math.floor(number / 10)], SMALL_NUMBERS[number % 10]].filter(Boolean).join(' ');

function toWords(number: number, plural = ''): string {
  const group = (size: number, count: number, name: string, ending = '') => {
    const digits = Math.floor(number / size) % count;
    return digits ? `${belowHundred(digits)} ${name}${digits > 1 ? ending : ''}` : '';
  };
  const groups = [
    group(CRORE, 100, 'crore', plural),
    group(LAKH, 100, 'lakh', plural),
    group(THOUSAND, 100, 'thousand'),
    group(100, 10, 'hundred'),
  ].filter(Boolean);
  const rest = belowHundred(number % 100);
  if (rest) groups.push(groups.length ? `and ${rest}` : rest);
  return groups.join(' ');
}

/** The whole rupees of an amount in words, null for what is no amount. */
export function inWordsNumber(amount: number | string | null | undefined): string | null {
  const isAmount = typeof amount === 'number' || /^\s*\d+(\.\d*)?\s*$/.test(amount ?? '');
  const rupees = isAmount ? Math.trunc(Number(amount)) : -1;
  if (rupees > LARGEST_IN_WORDS) return 'overflow';
  return rupees >= 0 ? toWords(rupees) : null;
}

/** Like `inWordsNumber`, with lakhs and crores, and empty for all but plain digits. */
export const inWords = (amount: number | string | null | undefined): string =>
  /^\d{1,9}$/.test(String(amount)) ? toWords(Number(amount), 's') : '';

/** 21st */
export const ordinalize = (number: number | string | null | undefined) => getNumberWithOrdinal(number);

export function getNumberWithOrdinal(number: number | string | null | undefined, withSpace = false): string {
  if (!Number(number)) return '';
  const rest = Number(number) % 100;
  const isTeen = rest > 10 && rest < 14;
  const suffix = (!isTeen && ['th', 'st', 'nd', 'rd'][rest % 10]) || 'th';
  return `${number}${withSpace ? ' ' : ''}${suffix}`;
}

/** The number in a formatted amount. Its unit doesn't count: callers want the sign. */
export const deHumanizeAmount = (amount: number | string) =>
  typeof amount === 'number' ? amount : Number(amount.replace(/[^\d.-]/g, ''));

/** The whole number that was typed with commas; "NaN" when there is none. */
export function removeCommasFromNumber<Text extends string | null | undefined>(text: Text): Text | string {
  if (!text) return text;
  const [digits] = /^\s*[+-]?\d+/.exec(text.replaceAll(',', '')) ?? [];
  return digits ? BigInt(digits).toString() : 'NaN';
}

/** The empty text counts as a number. */
export const isNumeric = (value: unknown) => !Number.isNaN(Number(value));

// Adding 0 makes an ordinary zero of a negative one.
export const roundDownToClosestHundred = (amount: number) => Math.trunc(amount / 100) * 100 + 0;
/** To the nearest thousand, whatever the name says. */
export const roundDownToClosestThousand = (amount: number) => Math.round(amount / 1000) * 1000 + 0;

/** Up, whatever the name says. */
export const roundToNearestHundred = (amount: number) => Math.ceil(amount / 100) * 100;

/** ₹ 1.50 L */
export const shortAmount = (amount: number | string | null | undefined) =>
  amountToString(amount, {withSymbol: true, withSpace: true});

/** ₹ 1,50,000 */
export const fullAmount = (amount: number | string | null | undefined) =>
  amountWithComma(amount, {withSymbol: true, withSpace: true, precision: 0});

/** For use within a sentence: keeps a line from breaking inside the amount. */
export const unbroken = (amount: string) => amount.trimEnd().replace(/\s/g, '\u202f');

/** What is missing or unreadable counts as 0. */
export function numberIn(value: unknown) {
  const number = Number(value);
  return Number.isFinite(number) ? number : 0;
}
