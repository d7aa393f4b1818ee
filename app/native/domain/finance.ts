import dayjs from 'dayjs';
import {type DateLike, readDate} from './dates';
import {roundOffToTwo} from './utilities';

// Rates are fractions of a year, durations are years, amounts are rupees.

const STAMP_DUTY = 0.00005;

export const computeStampduty = (amount: number) => (amount * STAMP_DUTY).toFixed(2);

/** Whole years; 0 for a missing or unreadable date. */
export const calculateAge = (dateOfBirth: DateLike | null | undefined) =>
  dateOfBirth ? dayjs().diff(readDate(dateOfBirth), 'year') : 0;

export const computeFutureAmount = (amount: number, years: number, rate = 0) =>
  Math.floor(amount * (1 + rate) ** years);

/** What a monthly SIP is worth when its instalment rises every year. */
export const computeFutureAmountRecurring = (instalment: number, years: number, rate = 0, stepUp = 0.1) =>
  computeIncreasingRecurringAmount(instalment, years, rate, stepUp);

function computeIncreasingRecurringAmount(instalment: number, years: number, rate = 0, stepUp = 0.1) {
  const monthlyRate = rate / 12;
  const monthlyGrowth = 1 + monthlyRate;
  const yearlyGrowth = monthlyGrowth ** 12;
  // What a year of instalments is worth when the year is over: each is paid at the start of its month.
  const firstYear = rate ? (instalment * monthlyGrowth * (yearlyGrowth - 1)) / monthlyRate : instalment * 12;
  const yearly = (1 + stepUp) / yearlyGrowth;
  const yearCount = yearly === 1 ? years : (yearly ** years - 1) / (yearly - 1);
  return firstYear * yearlyGrowth ** (years - 1) * yearCount;
}

/** A tenth more. */
export const computeIncreasedAmount = (amount: number) => roundOffToTwo(amount + amount * 0.1);
