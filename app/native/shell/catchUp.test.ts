import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {catchUpWithDay} from './catchUp';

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
