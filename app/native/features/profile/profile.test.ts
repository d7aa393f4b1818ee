import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import type {NftRecord, NftState} from './changeRequests/records';
import {getObjection} from './changeRequests/states';
import {hintOf, shownContact} from './login/wording';
import {resetAction, setUserPassword, updateUserPassword} from './passwordSlice';
import {getTrustMarkers} from './referralSlice';

const service = localService();

test('a password is set, and changed only by somebody who knows it', async () => {
  service.logIn('lead-4');
  const twice = (password: string) => ({password, confirmPassword: password});
  await dispatch(setUserPassword(twice('First@12345'))).unwrap();

  await dispatch(updateUserPassword({...twice('Second@12345'), currentPassword: 'guessed'}));
  expect(getState().password).toEqual({
    isLoading: false,
    error: 'Current password is incorrect',
    errorStatus: 403,
  });
  dispatch(resetAction());
  expect(getState().password).toMatchObject({error: '', errorStatus: 403});

  await dispatch(updateUserPassword({...twice('Second@12345'), currentPassword: 'First@12345'}));
  expect(getState().password).toEqual({isLoading: false, error: '', errorStatus: 200});
});

test('the trust figures outlive a failed call, but not an empty list', async () => {
  const path = '/main/public_data/trust_marker/records';
  service.logIn('lead-4');
  await dispatch(getTrustMarkers());
  await service.setAnswer({path, status: 200, body: {}});
  await dispatch(getTrustMarkers());
  expect(getState().referral).toMatchObject({isTrustMarkerLoading: false, trustMarkers: {AUM: 18_500}});
  await service.setAnswer({path, status: 200, body: {list: []}});
  await dispatch(getTrustMarkers());
  expect(getState().referral.trustMarkers).toBeUndefined();
});

test.each([
  [{region_code: '91', verified_at: '2024-01-01'}, '9811111111', /^An OTP/],
  [{region_code: '91'}, 'Verify', /^An OTP/],
  [{region_code: '44'}, '9811111111', /^International/],
])('the number %j is shown as %s', (more, shown, hint) => {
  const saved = {contact_type: 'mobile_number', communication_id: '9811111111', ...more};
  expect(shownContact(saved, true)).toBe(shown);
  expect(hintOf(true, saved)).toMatch(hint);
});

test.each<[NftState[], RegExp]>([
  [['approved', 'rejected'], /rejected/],
  [['rejected', 'expired'], /^$/],
  [['partially_approved'], /some folios/],
  [['rejected', 'approved'], /^$/],
])('after the requests %j, in whichever order they are listed, the newest counts', (states, note) => {
  const requests = states.map(
    (nft_state, day): NftRecord => ({
      id: `${day}`,
      nft_type: 'email',
      nft_state,
      created_at: `2024-01-0${day + 1}T09:00:00Z`,
    }),
  );
  for (const list of [requests, [...requests].reverse()])
    expect(getObjection('email', list) ?? '').toMatch(note);
  expect(getObjection('phone', requests)).toBeUndefined();
});
