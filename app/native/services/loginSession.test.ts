/*
 * Checks how login input, account lists, tokens and the stored profile are read. The first cases
 * pass plain values in; the profile cases bind a minimal store first, because those readers take
 * no argument and look into the global state.
 */
import {bindStore} from '#/state/store';
import {
  checkMultiUser,
  decodeLeadIdFromAccessToken,
  detectMobileNumber,
  getMultiUserData,
  getPrimaryMemberIdForRIA,
  hasUserName,
} from './loginSession';

/**
 * The readers under test only call `getState`, so the store needs no `dispatch`; `as never` lets
 * the partial object pass the type check.
 */
const withProfile = (userDetailsResponse: object | null) =>
  bindStore({getState: () => ({user: {userDetailsResponse}})} as never);

it.each([
  ['9812345678', true],
  ['9', true],
  ['', false],
  [undefined, false],
  ['98123 45678', false],
  ['+919812345678', false],
  ['98a', false],
  ['9@8.com', false],
])('%j is a mobile number: %s', (text, expected) => {
  expect(detectMobileNumber(text)).toBe(expected);
});

it('tells several accounts from one', () => {
  const user = {kind: 'user'};
  const token = {kind: 'token'};
  // One user is no choice to offer, so the list comes back empty, while a single token is
  // returned.
  expect(getMultiUserData([user, token], 'user')).toEqual([]);
  expect(getMultiUserData([user, token, user], 'user')).toEqual([user, user]);
  expect(getMultiUserData([user, token], 'token')).toEqual([token]);
  expect(getMultiUserData(undefined, 'token')).toEqual([]);
  expect(checkMultiUser([{type: 'user'}, {type: 'user'}])).toBe(true);
  expect(checkMultiUser([{type: 'user'}, {}])).toBe(false);
});

it('reads the lead id out of a token, whatever letters the rest holds', () => {
  // The bytes of this name encode to both "_" (in "Wm_D") and "-" (in "vz8-"), the two characters
  // `atob` refuses unless they are swapped first.
  const payload = Buffer.from(JSON.stringify({name: 'Zoë ÿ?>', lid: 'lead-1'})).toString('base64url');
  expect(decodeLeadIdFromAccessToken(`x.${payload}.y`)).toBe('lead-1');
  expect(() => decodeLeadIdFromAccessToken('')).toThrow();
  expect(() => decodeLeadIdFromAccessToken('x.y.z')).toThrow();
});

it.each([
  [null, false, ''],
  [{name: 'User', members: []}, false, ''],
  [{name: 'Asha', members: [{id: 'a'}, {id: 'b', is_primary: true}]}, true, 'b'],
  [{name: 'Asha', members: [{id: 'a'}, {id: 'b'}]}, true, 'a'],
])('reads the name and the primary member of %j', (profile, isNamed, member) => {
  withProfile(profile);
  expect(hasUserName()).toBe(isNamed);
  expect(getPrimaryMemberIdForRIA()).toBe(member);
});
