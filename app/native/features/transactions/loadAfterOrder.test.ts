import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {loadTransactionsAnew} from './loadAfterOrder';
import {getTransactions} from './transactionsSlice';

const mockPolls: Promise<{end: string}>[] = [];
jest.mock('#/services/poll', () => {
  const actual: typeof import('#/services/poll') = jest.requireActual('#/services/poll');
  const poll: typeof actual.poll = (ask, {every, ...options}) => {
    const gap = (attempt: number) => (typeof every === 'number' ? every : every(attempt)) / 5000;
    const running = actual.poll(ask, {...options, every: gap});
    mockPolls.push(running);
    return running;
  };
  return {...actual, poll};
});

const service = localService();

const path = '/main/advisory/v5/transactions';
const before = {data: {transactions: []}};
const asked = async () => (await service.calls(path)).length;
const list = () => getState().transactions.allTransactions;

/** Waits for all questions, also those that the first ones lead to, and tells how each series ended. */
async function allEnds() {
  const ends: string[] = [];
  for (const running of mockPolls) ends.push((await running).end);
  return ends;
}

// The next test counts its own questions.
afterEach(async () => {
  await allEnds();
  mockPolls.length = 0;
});

test.each([
  ['comes, however long the connection is down', {status: 500, times: 40}, 40 + 1 + 5],
  ['comes, also if the service is busy at first', {status: 429, times: 2}, 2 + 1 + 5],
  ['holds the order, which the service lists late', {body: before, times: 4}, 1 + 5],
  ['is refused', {status: 403, times: 40}, 1],
])('after an order the list is asked for until it %s', async (_, answer, questions) => {
  service.logIn('lead-1');
  await service.setAnswer({path, ...answer});
  await loadTransactionsAnew();
  await allEnds();
  const isRefused = questions === 1;
  expect([await asked(), !!list()?.transactions.length]).toEqual([questions, !isRefused]);
  expect(await service.calls('/action-items')).toHaveLength(isRefused ? 0 : 5);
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
  expect(await allEnds()).toEqual(['stopped', 'settled', 'exhausted']);
  expect(await asked()).toBe(3 + 5);
});
