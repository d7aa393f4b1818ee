import {calculateAge} from '#/domain/finance';
import type {PlanAnswers} from '#/features/planner/records';
import {SINGLE, SPOUSE} from './constants';

/** Yearly premiums of base plans (B) and super top-ups (S). The number is the cover in lakhs. */
type Premiums = {B5L: number; B10L: number; S45L: number; S40L: number};

/** By the age of the oldest member, then by the number of adults (A) and children (C). */
const PREMIUM_TABLE: Record<string, Record<string, Premiums>> = {
  '18-35': {
    '1A0C': {B5L: 4998, B10L: 6591, S45L: 1071, S40L: 828},
    '2A0C': {B5L: 7144, B10L: 9420, S45L: 1818, S40L: 1434},
    '1A1C': {B5L: 6398, B10L: 8437, S45L: 1608, S40L: 1267},
    '1A2C': {B5L: 9085, B10L: 11981, S45L: 2272, S40L: 1790},
    '1A3C': {B5L: 11629, B10L: 15335, S45L: 2935, S40L: 2313},
    '2A1C': {B5L: 9827, B10L: 12947, S45L: 2483, S40L: 1788},
    '2A2C': {B5L: 12512, B10L: 16472, S45L: 3146, S40L: 2266},
    '2A3C': {B5L: 15263, B10L: 20097, S45L: 3809, S40L: 2745},
  },
  '36-40': {
    '1A0C': {B5L: 5879, B10L: 7786, S45L: 1392, S40L: 1079},
    '2A0C': {B5L: 8396, B10L: 11118, S45L: 2387, S40L: 1882},
    '1A1C': {B5L: 7525, B10L: 9965, S45L: 1923, S40L: 1515},
    '1A2C': {B5L: 10685, B10L: 14151, S45L: 2567, S40L: 2023},
    '1A3C': {B5L: 13677, B10L: 18113, S45L: 3211, S40L: 2531},
    '2A1C': {B5L: 10677, B10L: 14116, S45L: 3031, S40L: 2184},
    '2A2C': {B5L: 12959, B10L: 17114, S45L: 3676, S40L: 2648},
    '2A3C': {B5L: 15808, B10L: 20878, S45L: 4319, S40L: 3110},
  },
  '41-45': {
    '1A0C': {B5L: 8759, B10L: 11599, S45L: 1580, S40L: 1222},
    '2A0C': {B5L: 12678, B10L: 16900, S45L: 2708, S40L: 2133},
    '1A1C': {B5L: 11211, B10L: 14848, S45L: 2181, S40L: 1718},
    '1A2C': {B5L: 15921, B10L: 21084, S45L: 2910, S40L: 2294},
    '1A3C': {B5L: 20377, B10L: 26988, S45L: 3641, S40L: 2870},
    '2A1C': {B5L: 15695, B10L: 20751, S45L: 3437, S40L: 2477},
    '2A2C': {B5L: 18271, B10L: 24301, S45L: 4168, S40L: 3002},
    '2A3C': {B5L: 22290, B10L: 29020, S45L: 4897, S40L: 3528},
  },
  '46-60': {
    '1A0C': {B5L: 13421, B10L: 17876, S45L: 5749, S40L: 4575},
    '2A0C': {B5L: 20814, B10L: 27752, S45L: 10290, S40L: 8107},
    '1A1C': {B5L: 17180, B10L: 22881, S45L: 7176, S40L: 5652},
    '1A2C': {B5L: 24394, B10L: 32491, S45L: 9481, S40L: 7469},
    '1A3C': {B5L: 31225, B10L: 41589, S45L: 11708, S40L: 9223},
    '2A1C': {B5L: 24152, B10L: 32146, S45L: 11927, S40L: 8987},
    '2A2C': {B5L: 27488, B10L: 36541, S45L: 13578, S40L: 10229},
    '2A3C': {B5L: 33537, B10L: 44580, S45L: 15878, S40L: 11986},
  },
  '61-65': {
    '1A0C': {B5L: 26650, B10L: 35668, S45L: 8846, S40L: 6974},
    '2A0C': {B5L: 41917, B10L: 56199, S45L: 15642, S40L: 12325},
    '1A1C': {B5L: 34113, B10L: 45655, S45L: 10292, S40L: 8109},
    '1A2C': {B5L: 47075, B10L: 63004, S45L: 12598, S40L: 9925},
    '1A3C': {B5L: 57432, B10L: 76864, S45L: 14824, S40L: 11678},
    '2A1C': {B5L: 45253, B10L: 60594, S45L: 17280, S40L: 12842},
    '2A2C': {B5L: 48591, B10L: 64989, S45L: 18930, S40L: 14086},
    '2A3C': {B5L: 59280, B10L: 79288, S45L: 21231, S40L: 15843},
  },
};

/** The yearly premium for a cover of 50 lakhs; undefined if the insurer has no price for this age or family. */
export function premiumCalculation(adults: number, children: number | undefined, age: number) {
  const band = Object.keys(PREMIUM_TABLE).find(ages => {
    const [from = 0, to = 0] = ages.split('-').map(Number);
    return age >= from && age <= to;
  });
  const premiums = PREMIUM_TABLE[band ?? '']?.[`${adults}A${children ?? 0}C`];
  return premiums && premiums.B10L + premiums.S40L;
}

/** The premium for a household. The spouse of a single person is ignored: it may come from an earlier survey. */
export function householdPremium(
  {maritalStatus, childCount, healthInsurance}: PlanAnswers = {},
  dateOfBirth?: string | null,
) {
  const insured = maritalStatus === SINGLE ? undefined : healthInsurance;
  const adults = insured?.whos_included?.includes(SPOUSE) ? 2 : 1;
  return premiumCalculation(adults, childCount, insured?.oldest_age || calculateAge(dateOfBirth));
}
