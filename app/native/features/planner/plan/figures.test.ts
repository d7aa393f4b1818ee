import {freshStore} from '#/testing/freshStore';
import {CURRENT_YEAR, riskStatusTypes} from '../constants';
import {formActions} from '../formSlice';
import type {PlanAnswers} from '../records';
import {
  calculateAutomationRetirementDate,
  getCurrentAge,
  getGoalEndYear,
  getRetirementYearAndDate,
  isDobMinor,
} from './ages';
import {createChildFormData} from './answers';
import {
  calcualteGoalCoversAndRiskStatus,
  getPercentageGoalCover,
  getPercentageGoalCoverForWithdrawal,
  getPercentageGoalCoverWithoutRealEstate,
  retreiveGoalRisk,
} from './goalCover';
import {categorizeAndSortGoals, extractFirstNameAndLastName} from './goalKinds';
import {calculateMaxMonthlySavings, calculateMinimumSIP, getInvestTotalSavingsToday} from './savings';

const {noImpact, atSlightRisk, atMajorRisk} = riskStatusTypes;

const stateOf = (date_of_birth: string | null, form_data?: PlanAnswers) =>
  freshStore({
    user: {
      userDetailsResponse: {id: '1', lead_id: 'lead', members: [{id: 'member', date_of_birth}]},
      meJsonResponse: {financial_data: {form_data}},
    },
  }).getState();

afterEach(() => jest.useRealTimers());

describe('savings', () => {
  test.each([
    [20_000, 50_000, 10_000],
    [20_000, 7400, 7000],
    [20_000, 499, 0],
    [20_000, 500, 1000],
    [20_000, -400, 0],
    [20_000, -3000, 10_000],
    [1500, 2500, 1000],
  ])('who needs %d and can save %d starts small with %d', (required, capacity, start) => {
    expect(calculateMinimumSIP(required, capacity)).toBe(start);
  });

  test('the capacity counts every income, and only the SIPs that are scheduled', () => {
    const sip = {
      transaction_type: 'Investment',
      instruction_type: 'Every Month',
      display_status: 'Scheduled',
    };
    const transactions = [
      {...sip, id: '1', total_amount: '5000.0'},
      {...sip, id: '2', total_amount: 700, display_status: 'Cancelled'},
      {...sip, id: '3', total_amount: 900, instruction_type: 'One Time'},
    ];
    const state = freshStore({transactions: {allTransactions: {transactions}}}).getState();
    const answers = {
      monthlyIncomeAfterTax: '100000',
      includeSpouseIncome: false,
      spouseIncomeAfterTax: 50_000,
      otherAnnualIncome: '120000',
      monthlyExpense: ' 40000 ',
      oneTimeYearlyExpense: '60000',
      homeLoan: {amount: '30000', maturity: ''},
      carLoan: {amount: '', maturity: ''},
      monthlySIP: '2000',
    };
    expect(calculateMaxMonthlySavings(state, answers)).toBe(78_000);
    expect(calculateMaxMonthlySavings(state, {})).toBe(-5000);
  });

  test.each([
    [0.098, 0.09, 25],
    [0.09, 0.09, 25],
    [0, 0.09, 10],
    [0.1, 0, 10],
    [0, 0, 10],
    [0.098, 0.09, 0],
  ])('at a return of %d and a step-up of %d, %d years grow as month by month', (rate, stepUp, years) => {
    let wealth = 0;
    for (let year = 0; year < years; year++) {
      wealth += 12 * 10_000 * (1 + stepUp) ** year;
      for (let month = 0; month < 12; month++) wealth *= (1 + rate) ** (1 / 12);
    }
    expect(getInvestTotalSavingsToday(10_000, rate, years, stepUp)).toBeCloseTo(wealth, 2);
  });
});

describe('covers', () => {
  const goal = (title: string, cover: number) => ({
    title,
    total_future_goal_amount_on_goal_date: 1000,
    total_shortfall_amount_on_goal_date: 1000 - cover * 10,
  });

  test('are written as each screen wants them, and never as NaN', () => {
    expect(getPercentageGoalCover(1_000_000, 250_000)).toBe('75.00');
    expect(getPercentageGoalCover(1_000_000, 1_500_000)).toBe('50.00');
    expect(getPercentageGoalCover(0, 0)).toBe('0.00');
    const goals = [goal('Car', 10), goal('Your retirement at 60', 85.5)];
    expect(getPercentageGoalCoverWithoutRealEstate(goals)).toBe('85.5%');
    expect(getPercentageGoalCoverForWithdrawal(goals)).toEqual([
      '10% of Car',
      '86% of Your retirement at 60',
    ]);
  });

  test.each([
    ['86%', '86%', noImpact],
    ['86%', '67%', atSlightRisk],
    ['86%', '66%', atMajorRisk],
    ['50%', '60%', atSlightRisk],
    ['%', '60%', ''],
  ])('from %s to %s is "%s"', (before, after, status) => {
    expect(retreiveGoalRisk(before, after)).toBe(status);
  });

  test('a scenario groups its goals by risk, each compared with itself', () => {
    const before = [goal('Second Home', 20), goal('Home', 90), goal('Car', 100)];
    const after = [goal('Second Home', 15), goal('Home', 40), goal('Car', 99)];
    const change = (goalTitle: string, goalCoveredBefore: string, goalCoveredAfter: string) => ({
      goalTitle,
      goalCoveredBefore,
      goalCoveredAfter,
    });
    expect(calcualteGoalCoversAndRiskStatus(after, before)).toEqual([
      {[atSlightRisk]: [change('Second Home', '20%', '15%'), change('Car', '100%', '99%')]},
      {[atMajorRisk]: [change('Home', '90%', '40%')]},
    ]);
  });
});

test('key goals come first, and within each kind the earliest', () => {
  const goals = [
    {title: 'Car', investment_end_date: '2029-12-01'},
    {title: 'Your retirement at 60', investment_end_date: '2049-12-01'},
    {title: 'College fund', investment_end_date: '2027-12-01'},
    {title: "Mira's Reputed college in India", investment_end_date: '2035-12-01'},
  ];
  expect(categorizeAndSortGoals(goals).map(goal => goals.indexOf(goal))).toEqual([3, 1, 2, 0]);
});

test.each([
  ['Europe Vacation', 'Europe', 'Vacation'],
  ["Mira's first Home", "Mira's first", 'Home'],
  ['Car  ', '', 'Car'],
  ['', '', undefined],
])('the title "%s" splits into a name and a kind', (title, remainingWords, lastWord) => {
  expect(extractFirstNameAndLastName(title)).toEqual({remainingWords, lastWord});
});

describe('dates', () => {
  const at = (key: string) => ({retirement: {key, label: key}});

  test('retirement begins with the year of that birthday, by the given answers or else the stored ones', () => {
    const state = stateOf('1990-05-10', at('55'));
    expect(getRetirementYearAndDate(state, at('60'))).toEqual({
      retirementYear: 2050,
      retirementDate: '2050-01-01',
    });
    expect(getRetirementYearAndDate(state).retirementYear).toBe(2045);
    expect(getCurrentAge('1990-05-10')).toBe(CURRENT_YEAR - 1990);
  });

  test('without a birth date there is no age and no retirement', () => {
    expect(getRetirementYearAndDate(stateOf(null), at('60'))).toEqual({retirementDate: ''});
    expect([getCurrentAge(null), getCurrentAge('')]).toEqual([undefined, undefined]);
  });

  test('follow the day', () => {
    jest.useFakeTimers({now: new Date(2026, 2, 9, 12)});
    expect(isDobMinor('Mar 10, 2008')).toBe(true);
    expect([getGoalEndYear('2049-12-01'), getGoalEndYear('2026-03-09')]).toEqual([2050, '2026']);
    jest.setSystemTime(new Date(2026, 2, 10, 12));
    expect(isDobMinor('2008-03-10', false)).toBe(false);
    jest.setSystemTime(new Date(2024, 0, 11, 12));
    expect(calculateAutomationRetirementDate('1990-12-25', 60).retirementDate).toBe('2051-01-04');
  });
});

describe('the answers', () => {
  const older = {olderKidName: 'Mira', olderKidAge: '7'};
  const younger = {youngerKidName: 'Dev', youngerKidAge: '3'};

  test('take two children only from who has two, and end with the bank balance', () => {
    const {dispatch, getState} = freshStore();
    dispatch(formActions.setKidsDetails([older, younger]));
    expect(getState().form.kidOneDetails).toBeUndefined();
    dispatch(formActions.setkidsCount({key: '2'}));
    dispatch(formActions.setKidsDetails([older, younger]));
    dispatch(formActions.setKidsDetails({...older, olderKidAge: 8}));
    dispatch(formActions.setExternalRealEstateAmount('100'));
    expect(getState().form).toMatchObject({
      kidOneDetails: {olderKidAge: 8},
      kidTwoDetails: younger,
      isAllDataUpdated: false,
    });
    dispatch(formActions.setBankSavings(''));
    expect(getState().form.isAllDataUpdated).toBe(true);
    dispatch(formActions.invalidateStore());
    expect(getState().form).not.toHaveProperty('kidTwoDetails');
  });

  test.each([
    ['0', '1'],
    ['1', '2'],
    ['3', '1'],
  ])('with the children’s key %s, one more child makes it %s', (key, next) => {
    const patch = createChildFormData(
      stateOf(null, {kidsCount: {key}}),
      'youngerKidName',
      'Dev',
      '3',
      '2',
      true,
    );
    expect(patch).toMatchObject({kidTwoDetails: younger, college: {key: '2'}, kidsCount: {key: next}});
  });
});
