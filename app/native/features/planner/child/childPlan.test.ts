import dayjs from 'dayjs';
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {goalPlanCalculator} from '../goalDetails';
import {callProjectionApi, getRecommendedSIPAmount, goalPlanActions} from '../goalPlansSlice';
import {getGoalSummaryDetails, goalActions} from '../goalSlice';
import {withHoldings} from '../planHoldings';
import type {GoalResult} from '../records';
import {removeDuplicateAndExtraDates} from './answers';
import {getAgeForRecommendation, partitionDataByGlidepath} from './glidePath';
import {
  createGoalPlanApiHelper,
  generatePossibilityApiPayload,
  generateProjectionApiPayload,
  getCurrentPlanName,
} from './requests';

const service = localService();
beforeEach(async () => {
  service.logIn('lead-4');
  await service.control('clock', {now: '2026-03-10T06:00:00Z'});
});

const POSSIBILITY = '/main/advisory/public/v1/possibility/new';

const terms = (rate: number, years = 12, savings = 0) => ({
  current_portfolio: {amount: savings},
  kovantra_portfolio_return_rate: rate,
  investment_start_date: '2026-03-10',
  investment_end_date: `${2026 + years}-03-10`,
});

/** Each instalment is paid at the start of its month, and rises by a tenth every year. */
function grown(sip: number, rate: number, years: number) {
  let wealth = 0;
  for (let month = 0; month < years * 12; month++)
    wealth += sip * 1.1 ** Math.floor(month / 12) * (1 + rate) ** (years - month / 12);
  return wealth;
}

describe('a band', () => {
  test.each([
    [0.098, 12, 300_000],
    [0.1, 17, 0],
    [0.058, 1, 0],
  ])('at %d over %d years is reached by its SIP, and so projected', async (rate, years, savings) => {
    await dispatch(
      getRecommendedSIPAmount(generatePossibilityApiPayload('bandTwo', terms(rate, years, savings))),
    );
    const {bandOne, bandTwo} = getState().goalPlans.planRecommendedDetails;
    const {achievableWithSip: sip = 0, totalRequiredAmount: cost = 0} = bandTwo;
    const wealthAt = (monthly: number) => grown(monthly, rate, years) + savings * 1.08 ** years;
    expect(bandOne).toEqual({});
    expect(cost).toBeCloseTo(9_750_000 * 1.05 ** years, -1);
    expect(wealthAt(sip)).toBeGreaterThanOrEqual(cost);
    // Each of its two goals is rounded up to a hundred.
    expect(wealthAt(sip - 200)).toBeLessThan(cost);

    dispatch(goalPlanActions.setInputDetails({key: 'investmentEndDate', value: `${2026 + years}-03-10`}));
    await dispatch(
      callProjectionApi(
        generateProjectionApiPayload({...terms(rate, years, savings), amount: 1, sip_recommended: sip}),
      ),
    );
    const points = getState().goalPlans.projectionDetails;
    expect(points).toHaveLength(years + 1);
    expect(points.at(-1)?.wealth_before).toBeCloseTo(wealthAt(sip), -1);
  });

  const goal = (title: string, amount: number): Partial<GoalResult> => ({
    title,
    total_goal_amount: amount,
    total_future_goal_amount_on_goal_date: amount * 2,
    monthly_investment: amount / 10,
  });
  const answered = async (goals: object[]) => {
    await service.setAnswer({path: POSSIBILITY, body: {data: {goals, min_monthly_investment: {amount: 1}}}});
    await dispatch(getRecommendedSIPAmount(generatePossibilityApiPayload('bandThree', terms(0.1))));
    return getState().goalPlans.planRecommendedDetails.bandThree;
  };

  test('takes the larger goal for college, whichever comes first', async () => {
    expect(
      await answered([goal('bandThree Extracurricular', 100), goal('bandThree Education', 900)]),
    ).toMatchObject({
      education: 1800,
      extracurricularPursuits: 200,
      totalRequiredAmount: 2000,
      achievableWithSip: 100,
    });
  });

  test.each([
    ['no goals', []],
    ['three goals', [1, 2, 3].map(amount => goal('bandThree Education', amount))],
    [
      'goals without a SIP',
      [1, 2].map(amount => ({...goal('bandThree Education', amount), monthly_investment: null})),
    ],
  ])('gets no figures from an answer with %s', async (_, goals) => {
    expect(await answered(goals)).toEqual({});
    expect(getState().goalPlans.isLoading).toBe(false);
  });
});

test('both slices are emptied together, and what was asked before is then dropped', async () => {
  const goal = goalPlanCalculator({
    offering_template: 'crorepati',
    existingSavings: '',
    amount: 1e7,
    onDate: 9,
  });
  dispatch(goalPlanActions.setInputDetails({key: 'name', value: 'Mira'}));
  const answers = [
    dispatch(getGoalSummaryDetails(goal)),
    dispatch(getRecommendedSIPAmount(generatePossibilityApiPayload('bandOne', terms(0.1)))),
  ];
  dispatch(goalActions.invalidate());
  expect((await Promise.all(answers)).map(({meta}) => meta.requestStatus)).toEqual([
    'fulfilled',
    'fulfilled',
  ]);
  const {goal: wizard, goalPlans} = getState();
  expect([wizard.currentStep, goalPlans.name, goalPlans.planRecommendedDetails.bandOne]).toEqual([
    'step_planning',
    undefined,
    {},
  ]);
});

test('a replan gives the funds held here the strategy’s rate, and leaves the others theirs', () => {
  const held = [
    {type: 'stocks', amount: 5, return_rate: 0.102},
    {type: 'kovantra_mf', amount: 7, return_rate: 0},
  ];
  const request = withHoldings(
    generatePossibilityApiPayload('bandOne', terms(0.09, 5, Number.NaN)),
    held,
    0.09,
  );
  expect(request.current_portfolio.map(({amount, return_rate}) => [amount, return_rate])).toEqual([
    [0, 0.08],
    [5, 0.102],
    [7, 0.09],
  ]);
});

test('a plan is created for the child’s day, with the band’s name and today’s costs', () => {
  const born = dayjs().subtract(7, 'year').add(1, 'month');
  const strategy = {code: 'growth_v1', recommended: true, projected_return_rate: 0.098, glide_path: 'long'};
  const request = createGoalPlanApiHelper(
    'bandTwo',
    {
      name: 'Mira',
      dob: born.format('MMM DD, YYYY'),
      existingSavingAmount: '',
      investmentEndDate: '2038-01-29',
    },
    'brookling',
    {assetAllocationStrategies: [strategy]},
    {totalRequiredAmount: 16_000_000, achievableWithSip: 41_000},
  );
  expect(request).toMatchObject({
    goal_details: {
      goal: {amount: 16_000_000, inflation_rate: 0},
      outflow: {first_date: '2038-01-29'},
      asset_allocation_code: 'growth_v1',
    },
    monthly_investment_amount: 41_000,
    offering: {template: 'brookling', title: "Mira's Brookling"},
    meta: {
      glide_path: 'long',
      child_plan_v3: {
        dob: born.format('YYYY-MM-DD'),
        plan_name: 'Marigo',
        education: '9000000',
        extra_curricular_pursuits: '750000',
      },
    },
  });
  expect(['9000000', '2500000'].map(amount => getCurrentPlanName(amount))).toEqual(['Marigo', undefined]);
});

describe('the glide path', () => {
  const PATH = [
    {min: 7, max: null, recommended: 'growth'},
    {min: null, max: 3, recommended: 'debt_v1'},
    {min: 3, max: 7, recommended: 'balanced'},
  ];
  const yearly = (count: number) =>
    Array.from({length: count}, (_, place) => ({date: `${2026 + place}-03-10`, wealth_before: place}));

  test.each([
    [13, {debt_v1: [9, 12], balanced_v1: [5, 9], growth_v1: [0, 5], withdraw: [12, 0]}],
    [11, {debt_v1: [7, 10], balanced_v1: [3, 7], growth_v1: [0, 3], withdraw: [10, 0]}],
    [6, {debt_v1: [2, 5], balanced_v1: [0, 2], growth_v1: [undefined, undefined], withdraw: [5, 0]}],
  ])('shares %d points among its phases, and ends three years later', (count, ranges) => {
    const series = partitionDataByGlidepath(yearly(count), PATH);
    const ends = Object.entries(series).map(([key, points]) => [
      key,
      [points[0]?.wealth_before, points.at(-1)?.wealth_before],
    ]);
    expect(ends).toEqual(Object.entries(ranges));
    expect(series.withdraw?.[1]?.date).toBe(Date.UTC(2026 + count + 2, 2, 10));
  });

  test('names its phases by the child’s age', () => {
    expect([...PATH, {min: null, max: null}].map(({min, max}) => getAgeForRecommendation(min, max))).toEqual([
      'Up to age 10',
      'Age 14-17',
      'Age 10-14',
      undefined,
    ]);
  });

  test('is drawn from each year’s first point, up to the goal’s year', () => {
    const points = ['2034-01-01', '2034-06-01', '2035-12-01', '2036-01-01'].map(date => ({
      date,
      wealth_before: 1,
    }));
    expect(removeDuplicateAndExtraDates(points, '2035-03-10')).toEqual([points[0], points[2]]);
    expect(removeDuplicateAndExtraDates(points, '')).toEqual([]);
  });
});
