import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {callTransactionWithdrawJson, withdrawActions} from '../slice';
import {chosenLines, navigateToFundSplitScreen, totalOf} from './split';
import {
  checkTaxOptimisation,
  costsOf,
  isLTCGPresentAndBoundaryCondition,
  isWorthAdvising,
  opportunityCostForm,
} from './taxCheck';

test.each([
  [2_500, 10_000, true],
  [2_499, 10_000, false],
  [99, 200, false],
  [10_000, 10_000, false],
])('a long-term value of %d is compared with %d: %s', (longTerm, amount, expected) => {
  expect(isLTCGPresentAndBoundaryCondition(longTerm, amount)).toBe(expected);
});

test.each([
  [500, 1_00_000, true],
  [499.99, 1_00_000, false],
  [2_500, 10_00_000, true],
  [2_499, 10_00_000, false],
])('saving %d on %d is worth advising: %s', (saving, amount, expected) => {
  expect(isWorthAdvising(saving, amount)).toBe(expected);
});

test.each([
  [3_100, 30_000, 'ala_carte', 'full'],
  [2_000, 30_000, 'elss', 'small'],
  [300, 4_000, 'elss', 'small'],
  [100, 4_000, 'elss', undefined],
  [3_100, 30_000, 'liquid', undefined],
])('the loss of %d out of %d in %s shows as: %s', (amount, wealth, template, form) => {
  expect(opportunityCostForm(amount, wealth, template)).toBe(form);
});

describe('with the service', () => {
  const service = localService();
  const path = '/main/oms/v6/transactions/recommend-withdraw';
  const check = (amount: number) => checkTaxOptimisation(amount, () => true);
  const sold = () => totalOf(chosenLines(getState()));
  let all = 0;

  beforeEach(async () => {
    await service.enter('lead-1');
    const investor_id = 'member-anita';
    dispatch(withdrawActions.setChosenAccount({id: 'account', member_id: investor_id}));
    dispatch(withdrawActions.setSelectedOffering({code: 'ala_carte'}));
    const {data} = await dispatch(
      callTransactionWithdrawJson({investor_id, offering: 'ala_carte', include: 'switch_fund'}),
    ).unwrap();
    all = data.total_current_investments_value;
  });

  test('the split is that of the last amount, whatever was advised before', async () => {
    for (const [amount, kind] of [
      [all, 'notOptimised'],
      [5_000, 'optimised'],
      [all, 'notOptimised'],
    ] as const) {
      const verdict = await check(amount);
      expect(verdict?.kind).toBe(kind);
      if (verdict) navigateToFundSplitScreen(amount, verdict);
      expect(Math.abs(sold() - amount)).toBeLessThan(1);
    }
  });

  test.each([0, 1])('there is no verdict when a request fails after %d good ones', async good => {
    if (good) await service.setAnswer({path, delay: 1, times: good});
    await service.setAnswer({path, status: 500, body: {}});
    expect(await check(all)).toBeUndefined();
    expect(await service.calls('/recommend-withdraw')).toHaveLength(good + 1);
    expect(getState().withdrawMf.taxModalShown).toBe(false);
  });

  test('an earlier answer doesn’t stand in for an empty one', async () => {
    await check(5_000);
    await service.setAnswer({path, status: 200, body: {data: {}}});
    expect(await check(6_000)).toBeUndefined();
  });

  test('a recommendation that names no taxes costs none', async () => {
    await service.setAnswer({path, status: 200, body: {data: {withdraw_splits: []}}});
    expect(await check(5_000)).toMatchObject({kind: 'optimised'});
    expect(costsOf(getState().withdrawMf.recommendedWithdrawJson).total).toBe(0);
  });

  test('an exit load is worth avoiding also where no taxes are named', async () => {
    const body = {data: {withdraw_splits: [{expected_exit_load_amount: 9_00_000}]}};
    await service.setAnswer({path, delay: 1, times: 1});
    await service.setAnswer({path, status: 200, body});
    expect(await check(all)).toMatchObject({kind: 'notOptimised'});
  });
});
