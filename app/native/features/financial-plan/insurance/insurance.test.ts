import dayjs from 'dayjs';
import type {HealthInsurance} from '#/features/planner/records';
import {verdictOn} from './findings';
import {householdPremium, premiumCalculation} from './premiums';
import {NO_INSURANCE, stepBeside, surveyAnswersIn} from './survey';

const cover = (coverage: number, whos_covering: string[], whos_included: string[] = []): HealthInsurance => ({
  coverage,
  whos_covering,
  whos_included,
});

test.each([
  ['married', NO_INSURANCE, ['No active health cover', 'Zero protection', 'Family at risk']],
  ['single', cover(0, ['personal']), ['No active health cover', 'Zero protection']],
  ['single', cover(3_000_000, ['personal'], ['self']), []],
  ['single', cover(9_000_000, ['employer']), ['Only employer plan']],
  ['married', cover(3_000_000, ['employer', 'personal'], ['self', 'spouse']), []],
  ['married', cover(3_000_000, ['personal'], ['self', 'kids']), ['Family at risk']],
  [
    'married',
    cover(2_999_999, ['personal'], ['self', 'spouse']),
    [expect.stringMatching(/^Current health cover/), 'Family at risk'],
  ],
])('the gaps in the cover of somebody %s with %j', (maritalStatus, healthInsurance, gaps) => {
  const verdict = verdictOn({maritalStatus, healthInsurance});
  expect(verdict?.findings.filter(({isSuccess}) => !isSuccess).map(({title}) => title)).toEqual(gaps);
  expect(verdict?.isSufficient).toBe(!gaps.length);
});

test('an empty record doesn’t count as a survey', () => {
  expect(verdictOn(surveyAnswersIn({}))).toBeUndefined();
});

test('the premium depends on the age band, and there is none outside the bands', () => {
  expect([17, 18, 35, 36, 65, 66].map(age => premiumCalculation(1, 0, age))).toEqual([
    undefined,
    7419,
    7419,
    8865,
    42_642,
    undefined,
  ]);
});

test('a single person pays for one adult of their own age, whatever an earlier survey says', () => {
  const born = dayjs().subtract(30, 'year').format('YYYY-MM-DD');
  const healthInsurance = {...cover(1, ['employer'], ['self', 'spouse']), oldest_age: 50};
  expect(householdPremium({maritalStatus: 'married', childCount: 2, healthInsurance}, born)).toBe(46_770);
  expect(householdPremium({maritalStatus: 'single', healthInsurance}, born)).toBe(7419);
});

test('without insurance the survey goes from the second question to the end, and back', () => {
  const answers = surveyAnswersIn({maritalStatus: 'married', healthInsurance: NO_INSURANCE});
  expect(stepBeside('WHOS_COVERING_EXPENSE', 1, answers)).toBe('INSURANCE_SURVEY_RESULTS_LOADER');
  expect(stepBeside('INSURANCE_SURVEY_RESULTS_LOADER', -1, answers)).toBe('WHOS_COVERING_EXPENSE');
});
