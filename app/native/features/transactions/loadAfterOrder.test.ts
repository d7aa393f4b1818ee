import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {loadTransactionsAnew} from './loadAfterOrder';
import {getTransactions} from './transactionsSlice';

jest.mock('#/services/poll', () => {
  const actual: typeof import('#/services/poll') = jest.requireActual('#/services/poll');
  const poll: typeof actual.poll = (ask, options) => actual.poll(ask, {...options, every: 1});
  return {...actual, poll};
});

const service = localService();

const path = '/main/advisory/v5/transactions';
const asked = async () => (await service.calls(path)).length;
const list = () => getState().transactions.allTransactions;

test.each([
  ['comes, however long the connection is down', 500, 40, 41],
  ['comes, also if the service is busy at first', 429, 2, 3],
  ['is refused', 403, 40, 1],
])('after an order the list is asked for until it %s', async (_, status, times, questions) => {
  service.logIn('lead-1');
  await service.setAnswer({path, status, times});
  await loadTransactionsAnew();
  expect([await asked(), !!list()]).toEqual([questions, status !== 403]);
});

test('the list is asked for again if a screen’s own question has overtaken the answer, and failed', async () => {
  service.logIn('lead-1');
  await service.setAnswer({path, delay: 100});
  await service.setAnswer({path, status: 500, delay: 200});
  const loaded = loadTransactionsAnew();
  await dispatch(getTransactions({}));
  await loaded;
  expect(list()).not.toBeNull();
});

test('a screen’s own question keeps its answer, even if a repetition falls due before it comes', async () => {
  service.logIn('lead-1');
  await service.setAnswer({path, status: 500});
  await service.setAnswer({path, delay: 200});
  await service.setAnswer({path, status: 500, delay: 300});
  const loaded = loadTransactionsAnew();
  await dispatch(getTransactions({}));
  expect(list()).not.toBeNull();
  await loaded;
});

test('a second order takes over the questions of the first', async () => {
  service.logIn('lead-1');
  await service.setAnswer({path, status: 500, times: 2});
  const ends = await Promise.all([loadTransactionsAnew(), loadTransactionsAnew()]);
  expect(ends.map(({end}) => end)).toEqual(['stopped', 'settled']);
  expect(await asked()).toBe(3);
});
