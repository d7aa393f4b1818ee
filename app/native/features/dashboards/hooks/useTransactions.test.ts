import {loadTransactionsAnew} from '#/features/transactions/loadAfterOrder';
import {getTransactions, transactionActions} from '#/features/transactions/transactionsSlice';
import {dispatch, getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {loadTransactions} from './useTransactions';

jest.mock('#/services/poll', () => {
  const actual: typeof import('#/services/poll') = jest.requireActual('#/services/poll');
  const poll: typeof actual.poll = (ask, options) => actual.poll(ask, {...options, every: 20});
  return {...actual, poll};
});

const service = localService();

const path = '/main/advisory/v5/transactions';
const asked = async () => (await service.calls(path)).length;
const list = () => getState().transactions.allTransactions;

test('home has the transactions even if the page that was asking for them fails, and asks for them once', async () => {
  service.logIn('lead-1');
  await service.setAnswer({path, status: 500, delay: 100});
  const ofPage = dispatch(getTransactions({}));
  loadTransactions();
  await ofPage;
  await until(list);
  expect(await asked()).toBe(2);
});

test('the list that opens over home doesn’t end the questions after an order', async () => {
  service.logIn('lead-1');
  await loadTransactionsAnew();
  dispatch(transactionActions.initialize());
  loadTransactions();
  await until(async () => (await service.calls('/action-items')).length === 5);
});

test('on a slow line home and the questions after an order don’t overtake each other’s answers', async () => {
  service.logIn('lead-1');
  await service.setAnswer({path, status: 500, times: 2});
  await service.setAnswer({path, delay: 100, times: 20});
  loadTransactionsAnew();
  loadTransactions();
  await until(list);
  expect(await asked()).toBeLessThan(5);
});
