import {dispatch, getState} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {localService} from '#/testing/localService';
import {WITHDRAW_BY_KEYS} from '../constants';
import type {WithdrawFilters} from '../records';
import {callTransactionWithdrawJson, withdrawActions} from '../slice';
import {cartEntryOf, linesOf} from './holdings';
import {applyFilter, choosing, setDefaultFundFilters} from './moves';

const service = localService();

const wizard = () => getState().withdrawMf;
const loaded = () => [
  wizard().selectedOffering?.code,
  wizard().fundFilters.plan?.selectedFilter?.code,
  wizard().withdrawFundsList?.[0]?.offering,
];

async function openList(offering: string) {
  await service.enter('lead-folios');
  const {user, uds} = getState();
  freshStore({user, uds} as never);
  dispatch(withdrawActions.setChosenAccount({id: 'account-member-kavya', member_id: 'member-kavya'}));
  await dispatch(
    callTransactionWithdrawJson({investor_id: 'member-kavya', offering, include: 'switch_fund'}),
  );
  setDefaultFundFilters(false);
}

function withPlan(code: string) {
  const filters = wizard().fundFilters as WithdrawFilters;
  const [option] = filters.plan.filterOptions.filter(({key}) => key === code);
  if (!option) throw new Error(`No plan ${code}`);
  return {...filters, plan: choosing(filters.plan, option)};
}

test('holdings whose figures are written as texts are sold alike, and nothing of those without long-term units', async () => {
  await openList('ala_carte');
  const lines = () =>
    linesOf(
      (wizard().withdrawFundsList ?? []).map(holding => ({
        ...cartEntryOf(holding),
        withdraw_by: WITHDRAW_BY_KEYS.LONG_TERM,
      })),
    );
  const sold = lines();
  const data = wizard().transactionWithdrawJsonResponse;
  const asText = (name: string, value: unknown) =>
    typeof value === 'number' && !/id$/.test(name) ? `${value}` : value;
  const body = JSON.parse(JSON.stringify({data}, asText));
  await service.setAnswer({path: '/main/oms/v5/transactions/withdraw', body});
  await dispatch(
    callTransactionWithdrawJson({
      investor_id: 'member-kavya',
      offering: 'ala_carte',
      include: 'switch_fund',
    }),
  );
  expect(lines()).toEqual(sold);
  expect(sold.length).toBeLessThan(data?.investments.length ?? 0);
});

test('without a chosen plan, the list is of the one whose holdings were loaded', async () => {
  await openList('debt');
  expect(loaded()).toEqual(['debt', 'debt', 'debt']);
});

test('the plan changes together with its holdings, or not at all', async () => {
  await openList('ala_carte');
  await service.setAnswer({path: '/main/oms/v5/transactions/withdraw', status: 500, body: {}, times: 1});
  await applyFilter(withPlan('debt'));
  expect(loaded()).toEqual(['ala_carte', 'ala_carte', 'ala_carte']);

  await applyFilter(withPlan('debt'));
  expect(loaded()).toEqual(['debt', 'debt', 'debt']);
});

test('a plan whose answer comes after the next choice doesn’t replace that one', async () => {
  await openList('elss');
  await service.setAnswer({path: '/main/oms/v5/transactions/withdraw', delay: 300});
  await Promise.all([applyFilter(withPlan('debt')), applyFilter(withPlan('ala_carte'))]);
  expect(loaded()).toEqual(['ala_carte', 'ala_carte', 'ala_carte']);
});

test('after a change of plan no way leads back to the split that was recommended for the other', async () => {
  await openList('ala_carte');
  const steps = [
    'SELECT_PLAN',
    'WITHDRAW_AMOUNT',
    'WITHDRAW_FUND_SPLIT',
    'WITHDRAW_CUSTOMISE',
    'SEARCH_FUND',
  ] as const;
  dispatch(withdrawActions.setWithdrawFlow('RECOMMENDED'));
  for (const step of steps) dispatch(withdrawActions.setStep(step));

  await applyFilter(withPlan('ala_carte'));
  expect(wizard().steps).toEqual(['SELECT_INVESTOR', ...steps]);

  await applyFilter(withPlan('debt'));
  expect(wizard()).toMatchObject({
    steps: ['SELECT_INVESTOR', 'SELECT_PLAN', 'SEARCH_FUND'],
    withdrawalFlow: 'DIY',
  });
});

test("an earlier run's filters can't bring its plan into this one", async () => {
  await openList('debt');
  dispatch(withdrawActions.invalidate());
  dispatch(withdrawActions.setSelectedOffering({code: 'ala_carte'}));
  dispatch(withdrawActions.setFilterApplied(true));
  setDefaultFundFilters(false);
  expect(wizard().fundFilters.plan?.selectedFilter?.code).toBe('ala_carte');
});
