import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {localService} from '#/testing/localService';
import {getFinancialPlanningDetails} from '../api';
import {POSSIBILITY_HELPER_CASES as CASES, COLLEGE_OPTIONS, CURRENT_YEAR} from '../constants';
import {updateReturnRates} from '../liveRates';
import type {PlanAnswers, RequestGoal} from '../records';
import {childIn} from './children';
import {
  generatePossibilityPayload,
  getPossibilityPayloadAndUpdatedFormData,
  type RequestOptions,
} from './request';
import {getGoalObj} from './requestGoals';
import {removeRealEstateWealth} from './requestWealth';

const service = localService();

const ANSWERS: PlanAnswers = {
  retirement: {key: '60', label: '60'},
  monthlyExpense: '40000',
  oneTimeYearlyExpense: '60000',
};
const TWO_KIDS: PlanAnswers = {
  kidsCount: {key: '2'},
  kidOneDetails: {olderKidName: 'Mira', olderKidAge: '17'},
  kidTwoDetails: {youngerKidName: 'Dev', youngerKidAge: 5},
  college: COLLEGE_OPTIONS[1],
};

function store(
  goals: RequestGoal[] = [],
  date_of_birth: string | null = '1990-05-10',
  form_data: PlanAnswers = ANSWERS,
) {
  freshStore({
    user: {
      userDetailsResponse: {id: '1', lead_id: 'lead', members: [{id: 'member', date_of_birth}]},
      meJsonResponse: {financial_data: {form_data, api_payload: {goals}}},
    },
  });
}

const build = (newFormData: PlanAnswers = {}, otherFilters: RequestOptions = {}, type = '') =>
  getPossibilityPayloadAndUpdatedFormData({type, newFormData, otherFilters}).api_payload;

afterEach(() => updateReturnRates());

describe('goals', () => {
  test('retirement is planned to 100 at today’s expenses, unless the answers say otherwise', () => {
    store();
    expect(build().goals).toMatchObject([{goal: {amount: 540_000}, outflow: {total_years: '40'}}]);
    expect(build({planRetireUntil: 85, expenseAfterRetire: 75}).goals).toEqual([
      {
        title: 'Your retirement at 60',
        priority: 'Low',
        outflow: {first_date: '2050-01-01', per_year: '1', inflation_rate: 0.05, total_years: '25'},
        goal: {amount: 405_000, on_date: null, inflation_rate: 0.05},
        future_annual_contribution: '0',
        investment_end_date: '2049-12-01',
        kovantra_portfolio_return_rate: 0.098,
        goal_type: 'RETIREMENT',
      },
    ]);
  });

  test('each child’s college falls due at 17, under an id of its own that it keeps', () => {
    store();
    const [, mira, dev] = build(TWO_KIDS).goals;
    expect(mira).toMatchObject({
      title: "Mira's Premier college in India",
      goal: {amount: 10_000_000, inflation_rate: 0.05},
      outflow: {first_date: `${CURRENT_YEAR}-01-01`},
      investment_end_date: `${CURRENT_YEAR - 1}-12-01`,
    });
    expect(dev).toMatchObject({
      outflow: {first_date: `${CURRENT_YEAR + 12}-01-01`},
      goal_type: 'YOUNGER_KID_EDUCATION',
    });
    expect(dev?.id).not.toBe(mira?.id);
    store([getGoalObj(" dev's premier college in india", 1, 2040, 77)]);
    expect(build(TWO_KIDS).goals.map(({id}) => id)).toEqual([undefined, expect.any(Number), 77]);
    expect(build({...TWO_KIDS, kidsCount: {key: '3'}}).goals).toHaveLength(1);
  });

  test.each([
    ['an edit keeps its id and comes last', {title: ' car', id: 1, isEditFlow: true}, [2, 1]],
    ['a renamed goal gets a new id', {title: 'Bike', id: 1, isEditFlow: true}, [2, 'new']],
    [
      'a goal renamed after another doesn’t take its id',
      {title: 'College fund', id: 1, isEditFlow: true},
      [2, 'new'],
    ],
    ['nor does a new namesake', {title: 'Car'}, [1, 2, 'new']],
  ])('%s', (_, details, ids) => {
    store([
      getGoalObj('Car', 1, 2030, 1),
      getGoalObj('College fund', 1, 2031, 2),
      getGoalObj('My college', 1, 2032, 3),
    ]);
    const customGoalDetails = {...details, customGoalAmount: '500000', goalEndDate: 2035};
    const {goals} = build({}, {isCustomGoalFlow: true, isOnlyCustomGoals: true, customGoalDetails});
    expect(goals.map(({id = 0}) => (id > 3 ? 'new' : id))).toEqual(ids);
    expect(goals.at(-1)?.goal).toEqual({amount: 500_000, on_date: null, inflation_rate: 0});
  });
});

describe('a plan that was made for Mira of 7 and Dev of 5', () => {
  const mira = {kidOneDetails: {olderKidName: 'Mira', olderKidAge: '7'}};
  const answers = {...ANSWERS, ...TWO_KIDS, ...mira};
  const titled = (name: string) => `${name}'s Premier college in India`;
  const years = (change?: PlanAnswers) =>
    build(change)
      .goals.slice(1)
      .map(({outflow}) => Number.parseInt(outflow.first_date, 10) - CURRENT_YEAR);

  test.each([
    ['today', 0, [10, 12]],
    ['last year', 1, [9, 11]],
    ['eleven years ago', 11, [-1, 1]],
  ])('%s keeps the years of their college, until an age is told anew', (_, age, left) => {
    const [older, younger] = [CURRENT_YEAR - age + 10, CURRENT_YEAR - age + 12];
    store(
      [
        getGoalObj(titled('Mira'), 1, older, 1, false, 'OLDER_KID_EDUCATION'),
        getGoalObj(titled('Dev'), 1, younger, 2, false, 'YOUNGER_KID_EDUCATION'),
      ],
      '1990-05-10',
      answers,
    );
    expect(years()).toEqual(left);
    expect(years({monthlyExpense: '1', college: COLLEGE_OPTIONS[0]})).toEqual(left);
    expect(years(structuredClone(mira))).toEqual([10, left[1]]);
    expect(childIn(getState(), answers, 'kidTwoDetails')).toMatchObject({name: 'Dev', age: 5 + age});
  });
});

describe('wealth and inflows', () => {
  test('what is tracked comes first, at the live rate, and only what is declared is saved', async () => {
    await service.enter('lead-1');
    updateReturnRates(0.12);
    const answers = {...ANSWERS, bankSavings: '0.4', externalStock: '0.5', externalRealEstate: '900'};
    const {current_portfolio, monthly_inflows, min_sip_end_date} = build(answers, {savingsPotential: 20_000});
    expect(current_portfolio[0]).toMatchObject({
      type: 'MUTUAL_FUNDS',
      amount: Math.round(aggregateWealth({product_group: 'MUTUAL_FUNDS'}).current_value),
      return_rate: 0.12,
    });
    expect(monthly_inflows.map(inflow => inflow.return_rate)).toEqual([0.12, 0.07, 0.097, 0.1]);

    const saved = build(answers, {
      isOnlyExternalWealth: true,
      isOnlyExternalSIP: true,
      savingsPotential: 20_000,
    });
    expect(saved.current_portfolio).toMatchObject([
      {type: 'NON_TRACKED_STOCKS', amount: 1, locked_till: null},
      {type: 'NON_TRACKED_REAL_ESTATE', amount: 900, locked_till: min_sip_end_date},
    ]);
    expect(saved.monthly_inflows.map(({amount}) => amount)).toEqual([3600, 0]);
  });

  test('only what can’t be sold at will is locked until retirement', async () => {
    await service.enter('lead-9');
    const {current_portfolio, min_sip_end_date} = build(ANSWERS);
    const locked = current_portfolio.filter(({locked_till}) => locked_till === min_sip_end_date);
    expect(locked.map(({type}) => type)).toEqual([
      'GOVERNMENT_SAVINGS',
      'REAL_ESTATE',
      'PMS',
      'BONDS_AND_DEBENTURES',
    ]);
  });

  test.each([
    [150_000, [50_000, 100_000, 70_000]],
    [9_000_000, [0, 0, 70_000]],
  ])(
    'a withdrawal of %d takes first from what earns least, and nothing that is locked',
    (withdrawalAmount, left) => {
      store();
      const held = {
        externalFixedDeposits: '100000',
        bankSavings: '200000',
        externalOtherProvidentFunds: '70000',
      };
      const {current_portfolio} = build(held, {withdrawalAmount}, CASES.WHAT_IF_TYPE_WITHDRAWAL);
      expect(current_portfolio.map(({amount}) => amount)).toEqual(left);
    },
  );

  test('a property is dropped although its value has paise', () => {
    store();
    const request = build({externalRealEstate: '900', bankSavings: '900'});
    expect(removeRealEstateWealth(request, 899.6).current_portfolio).toMatchObject([{return_rate: 0.02}]);
  });

  test('the assistant’s figures replace the plan’s', () => {
    store([getGoalObj('Car', 1, 2030, 1)]);
    const aiData = {
      current_wealth: [{amount: 10.5, growth_rate: 8, instrument_type: 'GOLD', lockin_date: 'never'}],
      goals: [{goal_name: 'Early retirement', amount: 9, date: 2040}],
      current_monthly_savings: [
        {amount: 3600, growth_rate: 7, lockin_date: '2040-01-01'},
        {amount: 3600, growth_rate: 8},
      ],
    };
    expect(build({bankSavings: '5'}, {aiData}, 'ai')).toMatchObject({
      current_portfolio: [{amount: 11, return_rate: 0.08, type: 'GOLD', locked_till: null}],
      goals: [{priority: 'Low', goal: {inflation_rate: 0}}],
      monthly_inflows: [{annual_increment_rate: 0, locked_till: '2040-01-01'}, {annual_increment_rate: 0.09}],
    });
  });
});

test('without a plan, the assistant’s figures last until the latest of its goals', () => {
  freshStore();
  const goals = [2041, 2040].map(date => ({goal_name: 'Home', amount: 9, date}));
  const aiData = {goals, current_monthly_savings: [{amount: 1000, growth_rate: 8}]};
  expect(
    getPossibilityPayloadAndUpdatedFormData({type: 'ai', otherFilters: {aiData}}).api_payload,
  ).toMatchObject({min_sip_end_date: '2041-01-01', monthly_inflows: [{end_date: '2041-01-01'}]});
});

test('only a plan made in the chat starts from the template', () => {
  store();
  const expense = (type: string) =>
    getPossibilityPayloadAndUpdatedFormData({type, otherFilters: {useTemplateForFormData: true}}).form_data
      .monthlyExpense;
  expect([expense(''), expense(CASES.CONTEXTUAL_FP_CREATION)]).toEqual(['40000', '']);
});

describe('the service', () => {
  test('asks a SIP for a plan with a goal due this year', async () => {
    await service.enter('lead-4');
    expect(getState().user.userDetailsResponse?.members?.[0]?.date_of_birth).toBeTruthy();
    const {data} = await getFinancialPlanningDetails(build({...ANSWERS, ...TWO_KIDS}));
    expect(data.data.min_monthly_investment.amount).toBeGreaterThan(0);
    expect(data.data.goals).toHaveLength(3);
  });

  test('refuses what it can’t compute, and such a request holds no NaN', async () => {
    store([], null);
    const undated = generatePossibilityPayload({...ANSWERS, monthlySIP: 'many', kidsCount: {key: '1'}});
    const numbers: number[] = [];
    const text = JSON.stringify(undated, (_, value) => {
      if (typeof value === 'number') numbers.push(value);
      return value;
    });
    expect(numbers.every(Number.isFinite)).toBe(true);
    expect(text).not.toMatch(/NaN|undefined|Invalid/);

    store();
    service.logIn('lead-4');
    const sound = build();
    const withGoal = (change: object) => ({...sound, goals: [{...getGoalObj('Car', 1, 2040), ...change}]});
    for (const request of [
      undated,
      {} as never,
      withGoal({goal: {amount: Number.NaN}}),
      withGoal({outflow: {first_date: '2040-13-01'}}),
    ])
      await expect(getFinancialPlanningDetails(request)).rejects.toMatchObject({status: 422});
  });
});
