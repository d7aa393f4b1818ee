import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

const ADULT_AGE = 18;

/** False for a missing or unreadable date. */
export const isMinor = (dateOfBirth: string | null | undefined, format = 'DD/MM/YYYY') =>
  dayjs().isBefore(dayjs(dateOfBirth, format).add(ADULT_AGE, 'year'));

// Halves go up, as they read on paper: 1.005 gives 1.01, -1.005 gives -1.

/** Moves the decimal point in the number's text, where no digit is lost. */
function shift(number: number, places: number): number {
  const [digits, exponent = 0] = String(number).split('e');
  return Number(`${digits}e${Number(exponent) + places}`);
}

export const roundOffByPrecision = (number: number, precision: number) =>
  shift(Math.round(shift(number, precision)), -precision) + 0;
export const roundOffToTwo = (number: number) => roundOffByPrecision(number, 2);
export const roundOffNumber = (number: number) => Math.round(number) + 0;

/** 0 when there is no whole. */
export const getPercentage = (part: number | string, whole: number | string, precision: number) =>
  Number(whole) ? roundOffByPrecision((Number(part) / Number(whole)) * 100, precision) : 0;

/** Up from .45 on, else down. */
export function roundOffDecimal(value: number | string): number {
  const number = Number(value);
  return shift(number, 2) % 100 >= 45 ? Math.ceil(number) : Math.floor(number);
}

const capitalize = (word: string) => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase();

export const toTitleCase = (text: string) => text.replace(/\w\S*/g, capitalize);

export const transformTextInSentenceCase = (text: string) => capitalize(text);

// Between small and capital letters, and between letters and digits
const WORD_ENDS = /[a-z](?=[A-Z])|[A-Za-z](?=\d)|\d(?=[A-Za-z])/g;
const PUNCTUATION = /[\s!-/:-@[-`{-~\u00a0-\u00bf\u2000-\u206f]+/;
const ACCENTS = /[\u0300-\u036f]/g;

/** Names and codes as screens show them: "ala_carte" gives "Ala Carte". */
export const capitalizeWords = (text?: string | null): string =>
  (text ?? '')
    .normalize('NFD')
    .replace(ACCENTS, '')
    .replace(/['’]/g, '')
    .replace(WORD_ENDS, '$& ')
    .split(PUNCTUATION)
    .filter(Boolean)
    .map(capitalize)
    .join(' ')
    .normalize();

/** Codes as words: "in_progress" gives "In Progress". Several words without an underscore stay as they are. */
export function changeUndescoreToWord<Text extends string | null | undefined>(text: Text): Text | string {
  if (!text || (!text.includes('_') && /\s/.test(text))) return text;
  return text
    .split(/[_\s]+/)
    .filter(Boolean)
    .map(capitalize)
    .join(' ');
}

/** A name as part of a test id. */
export function changeSpaceToHyphen<Text extends string | null | undefined>(text: Text): Text | string {
  return text ? text.trim().replace(/\s+/g, '-').toLowerCase() : text;
}

/** The first item comes last: "B, C and A". */
export function joinWords([first, ...others]: readonly string[]): string {
  if (!first) return '';
  return others.length ? `${others.join(', ')} and ${first}` : first;
}

export const pluralizeWord = (word: string, count?: number) => (Number(count) <= 1 ? word : `${word}s`);

/** Whether two pieces of plain data say the same, though they were built apart. */
export const isSameData = (one: unknown, other: unknown) =>
  one === other || JSON.stringify(one) === JSON.stringify(other);
