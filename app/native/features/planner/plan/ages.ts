import dayjs from 'dayjs';
import {numberIn} from '#/domain/amounts';
import {getFormattedDate} from '#/domain/dates';
import {firstMember} from '#/domain/members';
import {NUMBER_70} from '#/domain/numbers';
import {isMinor} from '#/domain/utilities';
import {AppConfig, TEST_API_HOST} from '#/services/config';
import type {RootState} from '#/state/store';
import {AUTOMATION_HARD_CODED_FP_CREATION_DATE, CURRENT_YEAR, DATE_FORMAT_YYYY_MM_DD} from '../constants';
import type {Answer, PlanAnswers} from '../records';
import {getStoredAnswers} from './answers';

type Day = string | null | undefined;

const IS_PRODUCTION_END_POINTS = !AppConfig.KOVANTRA_API_URL.includes(TEST_API_HOST);

/** The day as the phone's own calendar has it. */
export const getLocaleFormattedDate = (date: Date) => dayjs(date).format(DATE_FORMAT_YYYY_MM_DD);

const yearOf = (day: Day) => Number.parseInt(day ?? '', 10) || undefined;

/** The age that is reached this year; nothing without a date of birth. */
export function getCurrentAge(dateOfBirth: Day) {
  const year = yearOf(dateOfBirth);
  return year && CURRENT_YEAR - year;
}
export const calculateCurrentAge = getCurrentAge;

export const getYearsToRetirement = (currentAge: Answer, retirementAge: Answer) =>
  numberIn(retirementAge) - numberIn(currentAge);

export const isDobMinor = (dateOfBirth: Day, isDisplayFormat = true) =>
  isMinor(isDisplayFormat ? getFormattedDate(dateOfBirth) : dateOfBirth, DATE_FORMAT_YYYY_MM_DD);

export const getSanitizedAge = (text: string) => text.replace(/\W/g, '');

/** What a field of whole years holds after this text is typed over `before`. */
export function typedYears(text: string, before: string) {
  const typed = text.trim();
  if (typed !== '' && typed !== '0' && !Number.parseInt(typed, 10)) return before;
  return getSanitizedAge(typed).replace(/\D/g, '');
}

export const retirementAgeError = (age: string, currentAge: number) =>
  age && (Number(age) <= currentAge || Number(age) > NUMBER_70)
    ? `Retire age must be between ${currentAge + 1} and ${NUMBER_70}`
    : '';

/** Without a date of birth or a retirement age there is no year, and the date is empty: such a plan can't be computed. */
type Retirement = {retirementYear?: number; retirementDate: string};

/** Moves with the calendar, so that an automated test finds the same time until retirement on every day. */
export function calculateAutomationRetirementDate(dateOfBirth: string, retirementAge: number): Retirement {
  const shifted = dayjs(dateOfBirth).add(dayjs().diff(AUTOMATION_HARD_CODED_FP_CREATION_DATE, 'day'), 'day');
  const retirement = shifted.add(retirementAge, 'year');
  return {retirementYear: retirement.year(), retirementDate: retirement.format(DATE_FORMAT_YYYY_MM_DD)};
}

/** When retirement begins, by these answers or else by the stored ones. */
export function getRetirementYearAndDate(state: RootState, answers: PlanAnswers = {}): Retirement {
  const {retirement} = (Object.keys(answers).length ? answers : getStoredAnswers(state)) ?? {};
  const dateOfBirth = firstMember(state)?.date_of_birth;
  const birthYear = yearOf(dateOfBirth);
  const age = numberIn(retirement?.key);
  if (!dateOfBirth || !birthYear || !age) return {retirementDate: ''};
  if (!IS_PRODUCTION_END_POINTS) return calculateAutomationRetirementDate(dateOfBirth, age);
  return {retirementYear: birthYear + age, retirementDate: `${birthYear + age}-01-01`};
}

/** Investing ends in the December before a goal. */
export const getGoalEndYear = (investmentEndDate: string) =>
  investmentEndDate === getLocaleFormattedDate(new Date())
    ? investmentEndDate.slice(0, 4)
    : (yearOf(investmentEndDate) ?? CURRENT_YEAR - 1) + 1;
