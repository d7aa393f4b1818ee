import dayjs from 'dayjs';
import {PRINCIPAL_PROTECTION} from '#/domain/offeringConstants';
import {
  adviceParams,
  calendarYearsLeft,
  endYear,
  footerParams,
  type GoalStatus,
  hasEnded,
  remainingDuration,
  shortfallSip,
} from './goal';

beforeEach(() => jest.useFakeTimers({now: new Date(2026, 11, 17, 15)}));
afterEach(() => jest.useRealTimers());

const inDays = (days: number) =>
  ({outflows: [{date: dayjs().add(days, 'day').format('YYYY-MM-DD')}]}) as GoalStatus;
const ending = (investment_end_date: string) => ({investment_end_date});
const dueOn = (date: string) => ({outflows: [{date}]}) as GoalStatus;
const plan = {offeringCode: 'home_1', offeringTemplate: 'lifestyle_goals'};

test('the remaining time is counted in months of average length', () => {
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

test('changing a plan starts with the years that are left, at most thirty', () => {
  const goals = ['2028-02-18', '2027-01-05', '2070-01-01'].map(ending);
  expect(goals.map(calendarYearsLeft)).toEqual([2, 1, 30]);
  expect(calendarYearsLeft({})).toBeUndefined();
});

test('a goal in January isn’t named by the year in which investing for it ends', () => {
  const goal = {...dueOn('2030-01-29'), ...ending('2029-12-29')};
  expect([endYear(goal), calendarYearsLeft(goal)]).toEqual(['2030', 4]);
});

test.each<[string, GoalStatus, boolean]>([
  ['years ahead', {...dueOn('2040-10-01'), ...ending('2040-09-01')}, false],
  ['later this year', ending('2026-12-31'), false],
  ['in less than a month', {...dueOn('2027-01-10'), ...ending('2026-12-10')}, true],
  ['today', {...dueOn('2026-12-17'), ...ending('2026-11-17')}, true],
  ['years ago', {...dueOn('2024-03-01'), ...ending('2024-02-01')}, true],
  ['last year, without its day', ending('2025-12-31'), true],
  ['on no known day', {}, false],
])('a goal that falls due %s asks for a SIP only while there is time', (_, goal, isOver) => {
  const status = {...goal, on_track_score: 0.1};
  expect(hasEnded(status)).toBe(isOver);
  expect(footerParams(plan, status, 6_100_000).amount).toBe(isOver ? undefined : 6_100_000);
});

test('no SIP is suggested before the current ones are known, or if they are enough', () => {
  const status = {recommended_monthly_investment_amount: 12_000};
  expect([0, 5000, 12_000, 15_000, undefined].map(running => shortfallSip(status, running))).toEqual([
    12_000,
    7000,
    undefined,
    undefined,
    undefined,
  ]);
});

test('the button suggests an amount only for a goal that is off track', () => {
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

test('advice covers the full months until the goal', () => {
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
