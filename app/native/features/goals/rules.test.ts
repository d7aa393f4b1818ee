import dayjs from 'dayjs';
import {yearsToCollege} from '#/features/planner/child/requests';
import {mapReturnRateAndStrategy} from '#/features/planner/goalDetails';
import type {PlanTrack} from '#/features/portfolio/wealth/wealthApi';
import {getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {fillFromPlan, setDateOfBirth} from './child/inputs';
import {getGlidePath, getTimeLineContent} from './child/phases';
import {getInputDetails} from './child/selectors';
import {dueIn, getSuggestMsg, judgeSavings, openingValues} from './wizard/rules';

test.each([
  ['financial_freedom', '', {}],
  ['financial_freedom', '99999', {error: 'Minimum goal amount ₹1,00,000'}],
  ['financial_freedom', '100000', {words: 'One lakh'}],
  ['financial_freedom', '150050', {error: 'Amount should be in multiples of 100'}],
  ['crorepati', '5000000', {error: 'Minimum goal amount ₹1,00,00,000'}],
  ['crorepati', '1000000000', {error: 'Maximum goal amount ₹99,99,99,999'}],
])('a %s goal of "%s"', (template, amount, verdict) => {
  expect(getSuggestMsg(template, amount)).toEqual(verdict);
});

test('savings can be left empty, but have a limit', () => {
  expect(judgeSavings('')).toEqual({});
  expect(judgeSavings('1000000000')).toEqual({error: 'Maximum amount ₹99,99,99,999'});
});

test.each([
  ['crorepati', {}, undefined, {amount: '10000000', name: '', existingSavings: '', duration: undefined}],
  [
    'crorepati',
    {amount: '20000000', duration: '7'},
    undefined,
    {amount: '20000000', name: 'Rohan', duration: 7},
  ],
  ['lifestyle_goals', {amount: 500, name: 'a car'}, undefined, {amount: '1000000', name: 'A car'}],
  ['lifestyle_goals', {amount: 1_234_567, duration: 0}, 'Car', {amount: '1235000', name: 'Car', duration: 1}],
  ['crorepati', {amount: 1_235_000, duration: 44}, 'Mine', {amount: '1235000', duration: 30}],
  [
    'crorepati',
    {amount: 'x', existingSavings: '-4', duration: 'y'},
    undefined,
    {amount: '10000000', existingSavings: '', duration: undefined},
  ],
])('the wizard for %s starts with the values from %j', (templateCode, params, replannedName, values) => {
  expect(openingValues(params, {templateCode, userName: 'Rohan', replannedName})).toMatchObject(values);
});

test('a plan keeps its strategy, and a new one gets the recommended one', () => {
  const list = [{code: 'growth', recommended: true}, {code: 'safe'}];
  const own = {code: 'custom', return_rate: 0.11};
  const chosen = [null, {code: 'safe'}, own, {code: 'gone'}].map(selectedAssetAllocation =>
    mapReturnRateAndStrategy({selectedAssetAllocation, assetAllocationStrategies: list}),
  );
  expect(chosen).toEqual([list[0], list[1], own, {code: 'gone'}]);
});

test('planning a child’s college again keeps its day, unless the date of birth is changed', () => {
  const status: Partial<PlanTrack> = {
    meta: {child_plan_v3: {name: 'Ishaan', dob: '2018-05-10'}},
    outflows: [{date: '2034-12-27'}] as PlanTrack['outflows'],
  };
  const day = () => getInputDetails(getState()).investmentEndDate;
  for (const today of ['2027-03-05', '2027-07-10']) {
    jest.useFakeTimers({now: new Date(`${today}T12:00:00+05:30`)});
    freshStore();
    fillFromPlan(status);
    expect([day(), yearsToCollege(day())]).toEqual(['2034-12-27', 8]);
    setDateOfBirth('2017-05-10', status);
    expect(day()).toBe(today === '2027-03-05' ? '2035-03-05' : '2034-07-10');
    setDateOfBirth('May 10, 2018', status);
    expect(day()).toBe('2034-12-27');
  }
  jest.useRealTimers();
});

test('a goal that is planned again for the same year keeps its day', () => {
  const day = `${new Date().getFullYear() + 14}-01-29`;
  const status: Partial<PlanTrack> = {outflows: [{date: day}] as PlanTrack['outflows']};
  expect([dueIn(14, status), dueIn(15, status), dueIn(14)]).toEqual([day, 15, 14]);
});

describe('the timeline of a child’s plan', () => {
  const goal_duration = [
    {max: 3, recommended: 'debt'},
    {min: 7, recommended: 'growth'},
    {min: 3, max: 7, recommended: 'balanced'},
  ];
  const meta = {
    glide_path_recommendation: {},
    strategy_recommendation: {long: {recommendation: {goal_duration}}},
  };
  const template = {code: 'brookling', name: 'Brookling', meta};
  const baskets_allocation = [30.1, 20.2, 19.7].map(allocation => ({asset_class_code: 'equity', allocation}));
  const growth = {code: 'growth_v1', glide_path: 'long', baskets_allocation};
  const stages = (riskProfile: string, years = 12) =>
    getTimeLineContent(getGlidePath(template, growth), {
      status: {
        meta: {child_plan_v3: {name: 'Mira'}},
        outflows: [{date: dayjs().add(years, 'year').format('YYYY-MM-DD')}],
      } as Partial<PlanTrack>,
      strategyCode: growth.code,
      strategies: [growth],
      riskProfile,
    });

  test('goes from the farthest phase to the nearest', () => {
    expect(stages('').map(({when, name, title}) => [when, name, title])).toEqual([
      ['Phase 1 Up to age 10', 'Focus on growth', '70% Equity'],
      ['Phase 2 Age 10-14', 'Balance growth and safety', '0% Equity'],
      ['Phase 3 Age 14-17', 'Secure goal', '0% Equity'],
    ]);
    expect(stages('')[2]?.text).toContain("Mira's college");
    expect(getGlidePath(template, {...growth, glide_path: 'other'})).toEqual([]);
  });

  test('gives no advice for a phase that is over', () => {
    const texts = [12, 7, 6, 2, 0].map(years => stages('HIGH', years)[0]?.text);
    expect(texts).toEqual([
      expect.stringMatching(/^With 12 years.*high equity/),
      expect.stringMatching(/^With 7 years/),
      undefined,
      undefined,
      undefined,
    ]);
    expect(stages('HIGH', 4)[1]?.text).toContain('As you come closer');
    expect(stages('HIGH', 2).map(({text}) => text)).toEqual([
      undefined,
      undefined,
      expect.stringContaining('less than 3 years'),
    ]);
  });

  test('contains the risk profile only if there is one', () => {
    expect(stages('')[0]?.text).not.toContain('risk profile');
    expect(stages('HIGH')[0]?.text).toContain('your high risk profile');
  });
});
