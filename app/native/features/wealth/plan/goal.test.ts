import dayjs from 'dayjs';
import {PRINCIPAL_PROTECTION} from '#/domain/offeringConstants';
import {
  adviceParams,
  calendarYearsLeft,
  footerParams,
  type GoalStatus,
  hasEnded,
  remainingDuration,
  shortfallSip,
  yearsLeft,
} from './goal';

beforeEach(() => jest.useFakeTimers({now: new Date(2026, 11, 17, 15)}));
afterEach(() => jest.useRealTimers());

const inDays = (days: number) =>
  ({outflows: [{date: dayjs().add(days, 'day').format('YYYY-MM-DD')}]}) as GoalStatus;
const ending = (investment_end_date: string) => ({investment_end_date});
const plan = {offeringCode: 'home_1', offeringTemplate: 'lifestyle_goals'};

test('the remaining duration counts average months', () => {
  const days = [-400, 0, 30, 31, 365, 366, 400, 4480];
  expect(days.map(inDays).map(remainingDuration)).toEqual([
    '0',
    '0',
    '0',
    '1 month',
    '11 months',
    '1 yr',
    '1 yr, 1 month',
    '12 yrs, 3 months',
  ]);
  expect(remainingDuration({})).toBe('0');
});

test('a replan begins with the years that are left, thirty at most', () => {
  const goals = ['2028-02-18', '2027-01-05', '2070-01-01'].map(ending);
  expect(goals.map(yearsLeft)).toEqual([2, 1, 30]);
  expect(goals.map(calendarYearsLeft)).toEqual([2, 1, 30]);
  expect([yearsLeft({}), calendarYearsLeft({})]).toEqual([undefined, undefined]);
});

test('a goal has ended only once its year is over', () => {
  expect([ending('2025-12-31'), ending('2026-01-01'), {}].map(hasEnded)).toEqual([true, false, false]);
});

test('no SIP is advised before the running ones are known, nor when they are enough', () => {
  const status = {recommended_monthly_investment_amount: 12_000};
  expect([0, 5000, 12_000, 15_000, undefined].map(running => shortfallSip(status, running))).toEqual([
    12_000,
    7000,
    undefined,
    undefined,
    undefined,
  ]);
});

test('the footer proposes an amount only for a goal that is off track', () => {
  const plain = {flow: 'invest', recommended: 1, ...plan};
  expect(footerParams(plan, undefined, undefined)).toEqual(plain);
  expect(footerParams(plan, {on_track_score: 0.85}, 7000)).toEqual(plain);
  const offTrack = {...plain, from: 'fix_off_track'};
  expect(footerParams(plan, {on_track_score: 0.84}, 7000)).toEqual({
    ...offTrack,
    amount: 7000,
    instructionType: 'recurring',
  });
  expect(footerParams(plan, {id: 'without a score'}, undefined)).toEqual(offTrack);
  expect(
    footerParams({...plan, offeringCode: PRINCIPAL_PROTECTION}, {on_track_score: 0}, 7000),
  ).toMatchObject({
    amount: 7000,
    instructionType: 'onetime',
    investSkipRecommendationScreen: true,
  });
});

test('advice runs for the whole months until the goal', () => {
  const status = ending('2040-10-01');
  expect(adviceParams(plan, 'SIP', status, 7000)).toMatchObject({
    amount: 7000,
    instructionType: 'recurring',
    duration: 165,
  });
  expect(adviceParams(plan, 'OTI', status, 7000)).toMatchObject({
    amount: 100_000,
    instructionType: 'onetime',
  });
});
