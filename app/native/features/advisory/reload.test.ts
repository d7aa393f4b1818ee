/*
 * Checks that `reloadAfterMove` resolves with true although the transactions were set to answer
 * with 500, as only the profile decides its result, and that the transactions still reach the
 * store afterwards.
 */
import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {reloadAfterMove} from './reload';

// Keeps the real poll service but shortens the interval to 20 ms. `every` stands after the spread
// so that it overrides the caller's value.
jest.mock('#/services/poll', () => {
  const actual: typeof import('#/services/poll') = jest.requireActual('#/services/poll');
  const poll: typeof actual.poll = (ask, options) => actual.poll(ask, {...options, every: 20});
  return {...actual, poll};
});

const service = localService();

test('the SIPs of a member who was moved are asked for until they come, as they have that member’s new id', async () => {
  await service.enter('lead-1');
  await service.setAnswer({path: '/main/advisory/v5/transactions', status: 500});
  expect(await reloadAfterMove()).toBe(true);
  await until(() => getState().transactions.allTransactions);
});
