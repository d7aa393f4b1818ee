import {generatePayloadForPlanCreationAPI, goalPlanCalculator, mapReturnRateAndStrategy} from './goalDetails';
import {getGoalPlannerLabels, renderGoalNameWithPrefixOrSuffix} from './goalLabels';
import {AssetAllocationReturnRates, currentAssumptions, updateReturnRates} from './liveRates';

afterEach(() => jest.useRealTimers());

const goal = {offering_template: 'crorepati', existingSavings: '', amount: '10000000', onDate: 5};
const asSent = (body: object) => JSON.parse(JSON.stringify(body));

test.each([
  ['a leap day', '2024-02-29T06:00:00Z', '2024-02-29', '2029-03-01'],
  ['New Year in India alone', '2025-12-31T19:00:00Z', '2026-01-01', '2031-01-01'],
])('a goal begun on %s has India’s dates', (_day, now, start, due) => {
  jest.useFakeTimers({now: new Date(now)});
  expect(goalPlanCalculator(goal)).toMatchObject({investment_start_date: start, outflow: {first_date: due}});
});

test('a plan is created with numbers, its name and the strategy’s projected return', () => {
  const strategy = {code: 'growth', name: 'Active growth', projected_return_rate: 0.11, return_rate: 0.1};
  const payload = generatePayloadForPlanCreationAPI('brookling', '', '3000000', 9, 'Mira', 12_000, strategy);
  expect(payload).toMatchObject({
    goal_details: {
      annual_investment_increment_rate: 0.1,
      currency: {type: 'INR'},
      current_portfolio: [{amount: 0, return_rate: 0.08}],
      goal: {amount: 3_000_000, inflation_rate: 0},
      kovantra_portfolio_return_rate: 0.11,
      asset_allocation_code: 'growth',
    },
    plan: {benefactor_name: "Mira's Brookling", plan_name: 'Mira'},
    offering: {template: 'brookling', title: "Mira's Brookling"},
  });
});

test('without a known template or a strategy, no rate is made up', () => {
  const {goal_details, plan} = asSent(generatePayloadForPlanCreationAPI('equity', 0, 1, 1, 'Mira', 1000));
  expect(goal_details.annual_investment_increment_rate).toBe(0);
  expect(goal_details.goal).toEqual({amount: 1, on_date: null});
  expect(goal_details).not.toHaveProperty('kovantra_portfolio_return_rate');
  expect(plan.asset_allocation).toEqual({});
});

test.each([
  ['financial_freedom', 'Asha', "For Asha's Retirement Plan"],
  ['lifestyle_goals', 'a car', 'My plan for a car'],
])('the name of a %s goal', (template, name, expected) => {
  expect(renderGoalNameWithPrefixOrSuffix(template, getGoalPlannerLabels(template), name, true)).toBe(
    expected,
  );
});

const safe = {code: 'safe', return_rate: 0.08};
const growth = {code: 'growth', recommended: true};

test.each([
  ['nothing is chosen', null, [safe, growth], growth],
  ['the list has the chosen one', {code: 'safe'}, [safe, growth], safe],
  ['there is no list', {code: 'custom'}, [], {code: 'custom'}],
  ['the list lacks it', {code: 'custom'}, [safe, growth], {code: 'custom'}],
])('the strategy when %s', (_case, selectedAssetAllocation, assetAllocationStrategies, expected) => {
  expect(mapReturnRateAndStrategy({selectedAssetAllocation, assetAllocationStrategies})).toEqual(expected);
});

test.each([
  ['0.112', [0.112, 0.112], '11.20'],
  [0, [0.097, 0.098], '9.80'],
  ['soon', [0.097, 0.098], '9.80'],
  [undefined, [0.097, 0.098], '9.80'],
])('a projected return of %p', (projected, rates, shown) => {
  updateReturnRates(projected);
  expect(Object.values(AssetAllocationReturnRates)).toEqual(rates);
  expect(currentAssumptions()[2]?.amount).toBe(shown);
});
