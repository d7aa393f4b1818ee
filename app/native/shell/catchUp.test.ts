import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {catchUpWithDay, catchUpWithOrder} from './catchUp';

jest.mock('#/services/poll', () => {
  const actual: typeof import('#/services/poll') = jest.requireActual('#/services/poll');
  const poll: typeof actual.poll = (ask, options) => actual.poll(ask, {...options, every: 0});
  return {...actual, poll};
});

const service = localService();

const ACCOUNT = 'account-member-anita';
const accounts = () => getState().user.productAccountDetailsResponse;

test('on a new day the app learns what was changed elsewhere, and keeps each account until the new record is there', async () => {
  await service.enter('lead-1');
  await until(() => Object.keys(accounts()).length === 3);
  const profile = {...getState().user.userDetailsResponse, name: 'Ro Mehta'};
  const account = {...accounts()[ACCOUNT], nominees: [{name: 'Ila', status: 'approved'}]};
  const plansAsked = await service.calls('/users/offerings');
  await service.setAnswer({path: '/main/user-accounts/v1/users/profile', body: {data: profile}});
  await service.setAnswer({
    path: `/main/user-accounts/v1/product-accounts/${ACCOUNT}`,
    body: {data: account},
    delay: 500,
  });

  const caughtUp = catchUpWithDay();
  await until(() => getState().user.userDetailsResponse?.name === 'Ro Mehta');
  expect(Object.keys(accounts())).toHaveLength(3);
  // This flag covers an open payment.
  expect(getState().user.isLoading).toBe(false);
  expect(accounts()[ACCOUNT]?.nominees).not.toEqual(account.nominees);
  expect(await caughtUp).toBe(true);
  expect(accounts()[ACCOUNT]?.nominees).toEqual(account.nominees);
  expect(await service.calls('/users/offerings')).toHaveLength(plansAsked.length + 1);
});

test('after an order without an answer home’s plans come too, even if the connection was down for longer than they are asked for', async () => {
  await service.enter('lead-1');
  const before = await service.calls('/users/offerings');
  await service.setAnswer({path: '/main/advisory/v3/users/offerings', status: 500, times: 12});
  await service.setAnswer({path: '/main/advisory/v5/transactions', status: 500, times: 30});
  await catchUpWithOrder();
  expect(getState().transactions.allTransactions).not.toBeNull();
  expect(await service.calls('/users/offerings')).toHaveLength(before.length + 13);
});
