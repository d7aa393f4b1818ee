/*
 * Checks how a plan is saved, reloaded and computed, with the real store and client code talking
 * to a local service whose answers a test can delay, drop or replace. Most tests read the stored
 * plan, save one or more changes, and compare the store with what was there before. Others
 * dispatch requests for the plan's figures, or call the functions that build the video's data and
 * pick declared amounts to clear. The order of calls matters: a prepared answer has to be in place
 * before the request that is to get it.
 */
import {
  getProductGroupsSyncHistoryToDeleteL0Data,
  mapProductGroupToSurveykeyNames,
} from '#/features/financial-plan/summary/tracking';
import {constructEnrichPayload} from '#/features/financial-plan/summary/videoPayload';
import {updateFinancialPlanPropertiesApi} from '#/features/portfolio/api';
import {setHttpGlobalOptions} from '#/services/client';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {
  financialPlanActions,
  getRecommendedSIPAmount,
  getRecommendedSIPAmountPlayGround,
} from './financialVideoPlansSlice';
import {getStoredPlan} from './plan/answers';
import {getPossibilityPayloadAndUpdatedFormData} from './plan/request';
import {reloadPlan, savePlan, savePlanWithoutGoal} from './savePlan';

const service = localService();
const PLAN = {method: 'PUT', path: '/main/advisory/v3/users/lead-10'};
const PLANS = '/main/advisory/v3/users/offerings';
const PLANNING = {method: 'POST', path: '/main/advisory/public/v1/possibility/new'};

const plan = () => getStoredPlan(getState());
/**
 * The fixed `newId` lets a test send the same goal twice and expect it to be there once.
 */
const goaVacation = {title: 'Goa Vacation', customGoalAmount: 200_000, goalEndDate: 2099, newId: 1234};
/** As another phone does it: this one doesn't learn of it. */
const saveElsewhere = (change: object) =>
  updateFinancialPlanPropertiesApi({
    data: {user: {financial_data: {...plan(), ...change}}},
    leadId: 'lead-10',
  });
const titles = () => plan()?.api_payload?.goals?.map(({title}) => title);
/**
 * Builds a request from the stored plan with another monthly expense, without saving it.
 */
const request = (monthlyExpense = '120000') =>
  getPossibilityPayloadAndUpdatedFormData({newFormData: {monthlyExpense}}).api_payload;

beforeEach(() => service.enter('lead-10'));

describe('saving', () => {
  test('changes made at once all stay, and a later one keeps the investor’s own goal until it is closed', async () => {
    const before = titles() ?? [];
    // Three saves start from the same plan. Each has to build on the result of the one before, or
    // the last would wipe out the goal or an answer of the others.
    await Promise.all([
      savePlan({otherFilters: {isCustomGoalFlow: true, customGoalDetails: goaVacation}}),
      savePlan({newFormData: {monthlyExpense: '90000'}}),
      savePlan({newFormData: {bankSavings: '1000'}}),
    ]);
    // `monthlySIP` is in none of the three changes, so it has to come through from the stored
    // answers.
    expect(plan()?.form_data).toMatchObject({
      monthlyExpense: '90000',
      bankSavings: '1000',
      monthlySIP: '5000',
    });
    expect(titles()).toEqual([...before, 'Goa Vacation']);
    // Only declared holdings may be in the stored request. A missing portfolio would fail as well,
    // since undefined doesn't equal an empty list.
    expect(
      plan()?.api_payload?.current_portfolio?.filter(({type}) => !type.startsWith('NON_TRACKED')),
    ).toEqual([]);

    // Custom goals are put behind the key goals, so the last one is the goal just added.
    await savePlanWithoutGoal(plan()?.api_payload?.goals?.at(-1)?.id ?? 0);
    expect(titles()).toEqual(before);
  });

  test('a change made on another phone stays, and nothing is saved while that can’t be known', async () => {
    const form_data = {...plan()?.form_data, monthlyExpense: '90000'};
    await saveElsewhere({form_data});
    // The current plan can't be known in two ways: the service fails, or it answers without any
    // plan. Both have to stop the save.
    for (const answer of [{status: 500}, {body: {offering_data: []}}]) {
      await service.enter('lead-10');
      await service.setAnswer({path: PLANS, ...answer});
      expect(await savePlan({newFormData: {bankSavings: '1000'}})).toBe(false);
    }
    // The one call is that of `saveElsewhere`; the two failed attempts sent nothing.
    expect(await service.calls(PLAN.path)).toHaveLength(1);
    expect(await savePlan({newFormData: {bankSavings: '1000'}})).toBe(true);
    // The expense from the other phone and the savings from this one are both there.
    expect(plan()?.form_data).toEqual({...form_data, bankSavings: '1000'});
  });

  test('a goal whose answer was lost is there, and isn’t added a second time', async () => {
    const before = titles() ?? [];
    // The answer to the save is lost, so `savePlan` reports false although the goal turns up in
    // the plan. False therefore doesn't prove that nothing was stored.
    await service.setAnswer({...PLAN, drop: true});
    const add = () => savePlan({otherFilters: {isCustomGoalFlow: true, customGoalDetails: goaVacation}});
    expect(await add()).toBe(false);
    expect(titles()).toEqual([...before, 'Goa Vacation']);
    // The repeated save carries the same `newId`, which replaces the goal instead of adding
    // another.
    expect(await add()).toBe(true);
    expect(titles()).toEqual([...before, 'Goa Vacation']);
  });

  test('a goal is changed and closed, also if the service keeps its id as a text', async () => {
    const before = titles() ?? [];
    const add = () => savePlan({otherFilters: {isCustomGoalFlow: true, customGoalDetails: goaVacation}});
    // Stores the same goals with ids such as "1234" instead of 1234. Goals are matched by strict
    // comparison, so without the conversion on reading, the next save would add a second goal and
    // the removal would find none.
    const keepAsTexts = () => {
      const {api_payload} = plan() ?? {};
      const goals = api_payload?.goals?.map(goal => ({...goal, id: `${goal.id}`}));
      return saveElsewhere({api_payload: {...api_payload, goals}});
    };
    await add();
    await keepAsTexts();
    await add();
    expect(titles()).toEqual([...before, 'Goa Vacation']);
    // The save before has written numbers again, so the ids are turned into texts once more before
    // the removal.
    await keepAsTexts();
    await savePlanWithoutGoal(goaVacation.newId);
    expect(titles()).toEqual(before);
  });

  test('a goal whose id isn’t a number keeps it', async () => {
    const [goal] = getPossibilityPayloadAndUpdatedFormData({
      otherFilters: {isOnlyCustomGoals: true, isCustomGoalFlow: true, customGoalDetails: goaVacation},
    }).api_payload.goals.slice(-1);
    // "goa" can't be read as a number, so the conversion has to fall back to the id as it is
    // rather than to NaN.
    await saveElsewhere({api_payload: {...plan()?.api_payload, goals: [{...goal, id: 'goa'}]}});
    await savePlan({newFormData: {bankSavings: '1000'}});
    expect(plan()?.api_payload?.goals?.at(-1)).toMatchObject({title: 'Goa Vacation', id: 'goa'});
  });

  test('a slow reload brings no plan back that a save has replaced', async () => {
    // The record as it was before the save. If the delayed reload were still applied, it would
    // bring the old expense back.
    const body = getState().user.meJsonResponse;
    await service.setAnswer({path: PLANS, body, delay: 200});
    await Promise.all([reloadPlan(), savePlan({newFormData: {monthlyExpense: '90000'}})]);
    expect(plan()?.form_data?.monthlyExpense).toBe('90000');
  });

  test('a draft is one until its next save, and never replaces a finished plan', async () => {
    const newFormData = {retirement: {key: '62', label: '62'}, monthlyExpense: '1000'};
    const before = plan();
    // This lead has a finished plan already, so the draft is refused and the plan stays untouched.
    expect(await savePlan({isDraft: true, newFormData})).toBe(false);
    expect(plan()).toEqual(before);

    await service.enter('lead-4');
    const flags = [];
    // The saves run one after another because each flag depends on the plan before it. The first
    // finished save ends the draft with an explicit false; the next one no longer carries the
    // flag.
    for (const isDraft of [true, true, false, false]) {
      await savePlan({isDraft, newFormData});
      flags.push(plan()?.draft_fp);
    }
    expect(flags).toEqual([true, true, false, undefined]);
  });

  test('a refused save is no success, and the plan stays', async () => {
    const before = plan();
    // Unlike a lost answer, a refusal is certain, so the store must not take over the change.
    await service.setAnswer({...PLAN, status: 422, body: {}});
    expect(await savePlan({newFormData: {monthlyExpense: '1'}})).toBe(false);
    expect(plan()).toEqual(before);
  });

  // Neither answer contains a plan, so the store can only be filled from what was sent.
  test.each([[{}], [{data: [{schema_version: '1', type: 'user_properties', data: {}}]}]])(
    'a plan that was taken with the answer %j is stored as it was sent',
    async body => {
      // Takes the expense out so that the whole form can be compared: one answer changes and the
      // others stay.
      const {monthlyExpense: _, ...others} = plan()?.form_data ?? {};
      await service.setAnswer({...PLAN, body});
      expect(await savePlan({newFormData: {monthlyExpense: '1'}})).toBe(true);
      expect(plan()?.form_data).toEqual({...others, monthlyExpense: '1'});
    },
  );

  test('a quiet save is still quiet when its turn comes', async () => {
    const openServerError = jest.fn();
    setHttpGlobalOptions({navigationHandler: openServerError});
    // Both saves fail, but only the loud one may open the error screen. The quiet one waits behind
    // it, so its quietness has to be kept from the call until it runs.
    await service.setAnswer({...PLAN, status: 500, times: 2});
    expect(await Promise.all([savePlan(), quietly(() => savePlan())])).toEqual([false, false]);
    expect(openServerError).toHaveBeenCalledTimes(1);
  });

  test('the service refuses a plan that can’t be computed', async () => {
    // No answer is prepared here; the refusal is the local service's own response to a blank
    // retirement age.
    expect(await savePlan({newFormData: {retirement: {key: '', label: ''}}})).toBe(false);
  });
});

describe('the plan’s figures', () => {
  const figures = () => getState().financialVideoPlans;

  test('a late answer doesn’t replace that of newer inputs, and a failure leaves the placeholder', async () => {
    const needing = (amount: number) => ({data: {min_monthly_investment: {amount}, goals: []}});
    await service.setAnswer({...PLANNING, body: needing(7), delay: 200, times: 1});
    const first = dispatch(getRecommendedSIPAmountPlayGround(request()));
    // Waits until the first request has arrived, so that it takes the slow answer of 7 and the
    // next one gets the 0.
    await until(async () => (await service.calls('possibility/new')).length);
    await service.setAnswer({...PLANNING, body: needing(0), times: 1});
    await Promise.all([first, dispatch(getRecommendedSIPAmountPlayGround(request('0')))]);
    // The 7 arrives last but belongs to older inputs, so 0 has to remain.
    expect(figures()).toMatchObject({retirementPlayGroundSIP: 0, isSkeletonLoading: false});

    // Without the goals that were asked about, 0 doesn't mean that they are met.
    for (const failure of [{status: 500}, {body: {data: {min_monthly_investment: {amount: 0}}}}]) {
      await service.setAnswer({...PLANNING, ...failure, times: 1});
      await dispatch(getRecommendedSIPAmountPlayGround(request()));
      // Loading had ended before the loop, so true shows that the failed request brought the
      // placeholder back.
      expect(figures().isSkeletonLoading).toBe(true);
    }
  });

  test('the answer for a capped SIP is kept beside the plan’s own', async () => {
    await dispatch(getRecommendedSIPAmount(request()));
    // Taken before the second request, to compare with later. An expense of 0 asks for a different
    // plan, so overwritten figures would show.
    const {requiredSIP, goalDetails} = figures();
    dispatch(financialPlanActions.setIsRequiredSIPGreaterThanMaxMonthlySavings(true));
    await dispatch(getRecommendedSIPAmount(request('0')));
    expect(requiredSIP).toBeGreaterThan(0);
    expect(figures()).toMatchObject({requiredSIP, goalDetails});
    expect(figures().reqSipGreaterThanMaxMonthlySavingsGoalDetails).toHaveLength(3);
  });
});

test('the video tells each child’s own goal, and isn’t made when a goal is missing', () => {
  const goal = (title: string, needed: number, shortfall: number) => ({
    title,
    total_future_goal_amount_on_goal_date: needed,
    total_shortfall_amount_on_goal_date: shortfall,
  });
  // One child's name begins with the other's, so matching titles by the bare start of the name
  // could pick the wrong goal.
  const goals = [
    goal('Your retirement at 60', 1000, 5),
    goal("Anushka's college", 200, 50),
    goal("Anu's college", 400, 0),
  ];
  const answers = {
    ...plan()?.form_data,
    kidOneDetails: {olderKidName: 'Anushka', olderKidAge: 9},
    kidTwoDetails: {youngerKidName: 'Anu', youngerKidAge: 5},
  };
  // The first child's goal of 200 lacks 50, so 150 of 200 gives 75%. Retirement lacks 5 of 1000
  // and still counts as fully funded. The SIP of 1500 appears in the link as 2000.
  expect(constructEnrichPayload(answers, 1500, goals, [])).toMatchObject({
    Start_Now_App: expect.stringContaining('amount=2000&'),
    Total_expenses: 140_000,
    Annual_Income: 4_440_000,
    Maxmonthly_savings_total: 185_000,
    kid1_funded_perc: '75%',
    kid2_needed: 400,
    retirement_goal_100: true,
    retire_funded_max_perc: '0%',
    retirement_shortfall_min: undefined,
    sip_possible: true,
  });
  // Key "3" means that the children are in college already, so their fields are blank. The last
  // list now holds the goals too, and retirement is funded with 1000 less 5, which is 995.
  expect(constructEnrichPayload({...answers, kidsCount: {key: '3'}}, 0, goals, goals)).toMatchObject({
    kid1_name: '',
    kid1_funded_perc: 0,
    kids_education_current_needed: '',
    retire_funded_max: 995,
  });
  // Without the second child's goal there is no payload at all, rather than one with gaps.
  expect(constructEnrichPayload(answers, 1500, goals.slice(0, 2), [])).toBeUndefined();
});

test('a declared amount is cleared only when its kind has been tracked since', async () => {
  const groupsSince = (day: string) => getProductGroupsSyncHistoryToDeleteL0Data(getState(), day);
  // The same day gives nothing until the 50000 is declared, so a tracked kind alone isn't enough.
  expect(groupsSince('2000-01-01')).toEqual([]);
  await savePlan({newFormData: {externalMutualFund: '50000'}});
  expect(mapProductGroupToSurveykeyNames(groupsSince('2000-01-01'))).toEqual({externalMutualFund: '0'});
  // The funds held here get a new value every day, those held elsewhere were last read before that.
  const threeDaysAgo = new Date(Date.now() - 3 * 86_400_000).toISOString().slice(0, 10);
  // A recent day, one in the future and an empty one each give no groups, so the declared amount
  // would stay.
  expect([threeDaysAgo, '2999-01-01', ''].flatMap(groupsSince)).toEqual([]);
});
