import {getSelectedAssetAllocation} from '#/features/offerings/strategies/assetAllocationSlice';
import {KOVANTRA_PORTFOLIO_RETURN_RATE} from '#/features/planner/constants';
import {formActions} from '#/features/planner/formSlice';
import {getStoredPlan} from '#/features/planner/plan/answers';
import type {PossibilityRequest} from '#/features/planner/records';
import {savePlan} from '#/features/planner/savePlan';
import {assetAllocationStrategiesMock} from '#/mocks/advisory';
import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {localService, until} from '#/testing/localService';
import {answersToSave} from '../questionnaire/steps';
import {adviceFor, getMaxMonthlySavings} from './figures';
import {createPlanRefresh, type FiguresStatus, hasSyncHappenedRecently} from './planRefresh';

const PLANNER = '/main/advisory/public/v1/possibility/new';
const TRANSACTIONS = '/main/advisory/v5/transactions';

test.each([
  [5000, 3000, {minimumSIP: 3000, amountToInvest: 5000, isSuccessCardVisible: false}],
  [5000, 4500, {minimumSIP: 3000}],
  [5000, -2000, {minimumSIP: 3000}],
  [4500, 4000, {minimumSIP: 0}],
  [1500, 200, {minimumSIP: 0, isSuccessCardVisible: false}],
  [800, 9000, {minimumSIP: 0, hasMoneyToSpare: false, amountToInvest: 800}],
  [0, 400, {isSuccessCardVisible: true, hasMoneyToSpare: false, amountToInvest: 0}],
  [0, 600, {isSuccessCardVisible: false, hasMoneyToSpare: false}],
  [0, 1500, {isSuccessCardVisible: false, hasMoneyToSpare: true, amountToInvest: 2000}],
])('the advice for somebody who needs a SIP of %d and can save %d', (required, savings, advice) => {
  expect(adviceFor(required, savings, 0)).toMatchObject(advice);
});

describe('with the planning service', () => {
  const service = localService();
  beforeEach(() => service.enter('lead-10'));

  const goals = [
    'Your retirement at 60',
    "Anika's Reputed college in India",
    "Kabir's Reputed college in India",
  ].map(title => ({
    title,
    total_future_goal_amount_on_goal_date: 1e7,
    total_shortfall_amount_on_goal_date: 0,
  }));
  const needs = (amount: number, more?: object) =>
    service.setAnswer({path: PLANNER, body: {data: {min_monthly_investment: {amount}, goals}}, ...more});
  const requests = async () => (await service.calls(PLANNER)).map(({body}) => body as PossibilityRequest);

  function summary() {
    const seen = {status: 'loading' as FiguresStatus, isCelebrated: false, videos: [] as unknown[]};
    const {getOfferingDetailsAndHitPossibilityAPI} = createPlanRefresh({
      setStatus: status => Object.assign(seen, {status}),
      celebrate: () => Object.assign(seen, {isCelebrated: true}),
      dispatchLater: action => void seen.videos.push(action(dispatch)),
    });
    return {
      seen,
      refresh: () => getOfferingDetailsAndHitPossibilityAPI({skipsUserReload: true, skipsRates: false}),
    };
  }

  test('a plan that needs nothing more is celebrated and gets its video once, but not with an own goal', async () => {
    const {seen, refresh} = summary();
    await needs(0, {times: 3});
    await refresh();
    expect(seen).toMatchObject({status: 'ready', isCelebrated: true});
    await Promise.all(seen.videos);
    await refresh();
    const customGoalDetails = {title: 'Goa Vacation', customGoalAmount: 200_000, goalEndDate: 2099};
    expect(await savePlan({otherFilters: {isCustomGoalFlow: true, customGoalDetails}})).toBe(true);
    await refresh();
    expect(seen.videos).toHaveLength(1);
  });

  test('if a SIP can’t be afforded, the highest possible one is computed too, without changing any figure', async () => {
    const {seen, refresh} = summary();
    await needs(900_000);
    await refresh();
    await Promise.all(seen.videos);
    const [plain, capped] = (await requests()).map(({monthly_inflows}) =>
      monthly_inflows.map(({amount}) => amount),
    );
    // The current SIPs are counted, although nothing had loaded them before.
    expect(plain?.[0]).toBeGreaterThan(0);
    expect(capped).toEqual([...(plain ?? []), getMaxMonthlySavings(getState())]);
    expect([getState().financialVideoPlans.requiredSIP, seen.videos.length]).toEqual([900_000, 1]);

    await needs(7000);
    await refresh();
    expect(getState().financialVideoPlans.requiredSIP).toBe(7000);
  });

  test('after a failure no earlier figures are shown, and a late answer is ignored', async () => {
    const {seen, refresh} = summary();
    await needs(0, {delay: 300});
    const late = refresh();
    await until(async () => (await requests()).length);
    await service.setAnswer({path: PLANNER, status: 500});
    await Promise.all([late, refresh()]);
    expect(seen).toEqual({status: 'failed', isCelebrated: false, videos: []});
  });

  test('a goal’s strategy in the store doesn’t change the plan’s returns', async () => {
    const [aggressive] = assetAllocationStrategiesMock.data;
    await service.setAnswer({path: '/main/advisory/v2/asset-allocations/goal', body: {data: aggressive}});
    await dispatch(getSelectedAssetAllocation({offeringTemplate: 'goal', currentInvestorId: 'lead-10'}));
    expect(getState().assetAllocation.selectedAssetAllocation?.projected_return_rate).toBe(0.12);
    const {seen, refresh} = summary();
    await needs(7000);
    await refresh();
    await Promise.all(seen.videos);
    expect((await requests())[0]?.kovantra_portfolio_return_rate).toBe(KOVANTRA_PORTFOLIO_RETURN_RATE);
  });

  test('nothing is computed until the current SIPs are known', async () => {
    const {seen, refresh} = summary();
    await service.setAnswer({path: TRANSACTIONS, status: 500});
    await refresh();
    expect([seen.status, await requests()]).toEqual(['failed', []]);
    await refresh();
    await Promise.all(seen.videos);
    expect(seen.status).toBe('ready');
  });

  test('planning again without children removes them from the saved answers', async () => {
    expect(getStoredPlan(getState())?.form_data).toHaveProperty('kidTwoDetails');
    dispatch(formActions.setRetirement({key: '60', label: '60'}));
    for (const [key, kept] of [
      ['1', ['kidOneDetails']],
      ['0', []],
    ] as const) {
      dispatch(formActions.setkidsCount({key}));
      dispatch(formActions.setKidsDetails({olderKidName: 'Ira', olderKidAge: '7'}));
      expect(await savePlan({newFormData: answersToSave(getState().form)})).toBe(true);
      const stored = Object.keys(getStoredPlan(getState())?.form_data ?? {});
      expect(stored.filter(answer => /^kid\w+Details$/.test(answer))).toEqual(kept);
    }
  });

  test('only amounts that were entered by hand, and tracked since the last save, are removed from the plan', async () => {
    const {uds, user} = getState();
    const tracked = (product_group: string, record_date: string) => ({
      product_group,
      record_date,
      managed_by: 'NON_KOVANTRA',
    });
    const product_group_managed_by = [tracked('STOCKS', '2999-01-01'), tracked('REAL_ESTATE', '2001-01-01')];
    expect(await hasSyncHappenedRecently()).toBe(false);
    freshStore({
      user,
      uds: {
        ...uds,
        investmentSummaryResponse: {
          version: 1,
          lead_id: 'lead-10',
          financial: {investments: {product_group_managed_by}},
        },
      },
    });
    expect(await hasSyncHappenedRecently()).toBe(true);
    expect(getStoredPlan(getState())?.form_data).toMatchObject({
      externalStock: '0',
      externalRealEstate: '6000000',
    });
    expect(await hasSyncHappenedRecently()).toBe(false);
  });
});
