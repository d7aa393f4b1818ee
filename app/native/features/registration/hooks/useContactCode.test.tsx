import {act, renderHook} from '@testing-library/react';
import {Provider} from 'react-redux';
import {checkUserHasCredentials, updateUserDetailsApi, userDetailsApi} from '#/features/portfolio/api';
import {profileSendOtpApi} from '#/features/profile/api';
import {HttpRequest} from '#/services/client';
import {changePerson} from '#/state/person';
import {dispatch} from '#/state/store';
import {freshStore} from '#/testing/freshStore';
import {useContactCode} from './useContactCode';

jest.mock('#/features/portfolio/api');
jest.mock('#/features/profile/api');

/** The code is typed before the service has told whose the contact is. */
async function typeFastCode(owners: string[], isLeft = false) {
  const store = freshStore({user: {leadID: 'own'}});
  let tell = () => {};
  jest.mocked(profileSendOtpApi).mockResolvedValue({status: 200, data: {data: {otp: {txn_id: 'txn'}}}});
  jest.mocked(updateUserDetailsApi).mockReset().mockRejectedValue({status: 422});
  jest.mocked(checkUserHasCredentials).mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        const data = owners.map(id => ({id}));
        tell = () => (owners.length ? resolve({status: 200, data: {data}}) : reject({status: 404}));
      }),
  );
  const contact = {id: '9000000001', isMobile: true};
  const {result} = renderHook(() => useContactCode(contact, {onRefused: () => {}, asksToLink: true}), {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => void result.current.send());
  await act(async () => result.current.change('123456'));
  expect(updateUserDetailsApi).not.toHaveBeenCalled();
  if (isLeft) act(() => result.current.leave());
  await act(async () => tell());
  return result;
}

const verifications = () => jest.mocked(updateUserDetailsApi).mock.calls.length;

test('a fast code waits until the question about the other account is answered', async () => {
  const agreed = await typeFastCode(['other']);
  expect([agreed.current.isLinkOpen, verifications()]).toEqual([true, 0]);
  await act(async () => agreed.current.settleLink(true));
  expect([agreed.current.isLinkOpen, verifications()]).toEqual([false, 1]);

  const declined = await typeFastCode(['other']);
  await act(async () => declined.current.settleLink(false));
  expect([declined.current.isLinkOpen, verifications()]).toEqual([false, 0]);
  await act(async () => void declined.current.verify());
  expect(verifications()).toBe(1);
});

test.each([[[]], [['relative', 'own']]])('the accounts %j of a contact raise no question', async owners => {
  const {current} = await typeFastCode(owners);
  expect([current.isLinkOpen, verifications()]).toEqual([false, 1]);
});

test.each([
  ['didn’t answer', {error: {code: 500}}, true],
  ['is over, and the login open', {isLoginOpen: true}, false],
])(
  'a contact that was taken counts although the session %s: %j is %s',
  async (_case, failure, isVerified) => {
    jest.spyOn(HttpRequest, 'refreshSession').mockRejectedValue(failure);
    const {current} = await typeFastCode([]);
    jest.mocked(updateUserDetailsApi).mockResolvedValue({status: 200, data: {data: {}}});
    expect(await act(() => current.verify())).toBe(isVerified);
  },
);

test.each([
  ['was taken isn’t sent', '2026-12-01T10:00:00Z', 0],
  ['never arrived is sent', null, 1],
])('a code without an answer that %s again', async (_case, verified_at, sentAgain) => {
  jest.spyOn(HttpRequest, 'refreshSession').mockResolvedValue({success: {error: {code: 0}}});
  const result = await typeFastCode([]);
  jest.mocked(updateUserDetailsApi).mockRejectedValueOnce({});
  expect(await act(() => result.current.verify())).toBe(false);
  const [is_primary, contact_type, communication_id] = [true, 'mobile_number', '9000000001'];
  const data = {
    id: 'user',
    lead_id: 'own',
    contacts: [{is_primary, contact_type, communication_id, verified_at}],
  };
  jest.mocked(userDetailsApi).mockResolvedValue({status: 200, data: {data}});
  jest
    .mocked(updateUserDetailsApi)
    .mockClear()
    .mockResolvedValue({status: 200, data: {data: {}}});
  expect(await act(() => result.current.verify())).toBe(true);
  expect(verifications()).toBe(sentAgain);
});

test('a code that is answered after the app was locked opens no new session', async () => {
  const renew = jest.spyOn(HttpRequest, 'refreshSession').mockClear();
  const {current} = await typeFastCode([]);
  jest.mocked(updateUserDetailsApi).mockImplementation(async () => {
    dispatch(changePerson());
    return {status: 200, data: {data: {}}};
  });
  expect(await act(() => current.verify())).toBe(false);
  expect(renew).not.toHaveBeenCalled();
});

test('a code counts no more once the investor has left it', async () => {
  const {current} = await typeFastCode([], true);
  expect([current.isLinkOpen, verifications()]).toEqual([false, 0]);
});
