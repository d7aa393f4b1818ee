/*
 * Runs an `Authenticator` against a local service through whole logins: sign-up, a choice between
 * accounts, token exchange and a new password. Requests that succeed are judged mainly by the lead
 * id inside the access token, which shows whose session was opened. The last tests look at the
 * request body itself and at an answer that never comes.
 */
import {sha256Base64} from '#/platform/hash';
import {localService} from '#/testing/localService';
import {Authenticator, type LoginField, type SessionEntry, setTokens} from './authenticator';
import {decodeLeadIdFromAccessToken, getMultiUserData} from './loginSession';

const service = localService();
let authenticator: Authenticator;
// Constructed in a hook rather than at import: an instance copies the application id into its
// headers at that moment, so the id must be set by then.
beforeAll(() => {
  authenticator = new Authenticator();
});

/**
 * The service sees this hash at login and the text 'verifier' itself at the later exchange.
 */
const challenge = {code_challenge: sha256Base64('verifier'), code_challenge_method: 's256'};

/**
 * Requests a one-time password and returns a function that tries one, so a test can make several
 * attempts on the same transaction.
 */
const enter = async (field: LoginField, emailOrMobile: string, isSignup = false, user_id?: string) => {
  const {data} = await authenticator.sendOTP(field, emailOrMobile, isSignup);
  const request = {txn_id: data?.attributes.txn_id, emailOrMobile, user_id, ...challenge};
  return (otp: number) => authenticator.verifyOtp(field, {...request, otp});
};

const leadIn = (answer: {data?: SessionEntry[]}) =>
  decodeLeadIdFromAccessToken(answer.data?.[0]?.attributes.access_token);

it('signs an unknown number up, which is known from then on', async () => {
  const number = '9812345678';
  expect(await authenticator.userCheck('mobile_number', number)).toMatchObject({error: {status: 404}});
  const confirm = await enter('mobile_number', number, true);
  // A wrong password doesn't use up the transaction: the same `confirm` succeeds with the right
  // one below.
  const wrong = await confirm(111111);
  expect(wrong.error?.errors?.[0]?.message).toContain('Incorrect OTP');
  const lead = leadIn(await confirm(123456));
  expect(await authenticator.userCheck('mobile_number', number)).toEqual({
    data: [{id: `user-${lead}`, type: 'user', attributes: {has_credential: false}}],
  });
  // With the lead's id the second login opens the existing account instead of making another.
  const again = await enter('mobile_number', number, false, lead);
  expect(leadIn(await again(123456))).toBe(lead);
});

it('lets a number with two accounts choose one, once its one-time password was right', async () => {
  const mobile = '9000000006';
  const sent = await authenticator.sendOTP('mobile_number', mobile);
  const txn_id = sent.data?.attributes.txn_id;
  const choose = (user_id: string) =>
    authenticator.getTokenForMobileNumber({txn_id, mobile_number: mobile, user_id, ...challenge});
  // The transaction exists, but its password hasn't been verified yet, so no account can be
  // chosen.
  expect(await choose('lead-6b')).not.toHaveProperty('data');

  const request = {txn_id, emailOrMobile: mobile, otp: 123456, ...challenge};
  const {data} = await authenticator.verifyOtp('mobile_number', request, true);
  expect(getMultiUserData(data, 'user').map(({attributes}) => attributes.id)).toEqual(['lead-6a', 'lead-6b']);
  // The choice goes on with the same transaction, which the first entry repeats.
  expect(data?.[0]?.txn_id).toBe(txn_id);
  expect(leadIn(await choose('lead-6b'))).toBe('lead-6b');
  // A verified transaction opens only the accounts on its own number, and this one isn't among
  // them.
  expect(await choose('lead-1')).not.toHaveProperty('data');
});

it('offers the accounts of a number though a row between them is empty', async () => {
  const accounts = ['lead-6a', 'lead-6b'].map(id => ({kind: 'user', attributes: {id}}));
  // The first row is empty on purpose: the answer test in `session` reads entry 0, so the answer
  // would be discarded if empty rows weren't removed beforehand.
  const body = {data: [null, accounts[0], null, accounts[1]]};
  await service.setAnswer({path: '/main/auth/v1/user/session', body});
  const answer = await authenticator.verifyOtp(
    'mobile_number',
    {otp: 123456, emailOrMobile: '9000000006'},
    true,
  );
  expect(getMultiUserData(answer.data, 'user')).toEqual(accounts);
});

it('exchanges a login’s refresh token only for the one who began the login', async () => {
  const login = await (await enter('email', 'family@example.com'))(123456);
  const {refresh_token = ''} = login.data?.[0]?.attributes ?? {};
  const exchange = (code_verifier: string) => authenticator.getLongLivedToken({code_verifier, refresh_token});
  // The failed attempt leaves the refresh token usable, as the next exchange shows.
  expect(await exchange('another')).not.toHaveProperty('data');
  const {long_lived_token} = (await exchange('verifier')).data?.[0]?.attributes ?? {};
  expect(leadIn(await authenticator.refreshAllTokens({long_lived_token}))).toBe('lead-1');
});

it('prefers the refresh token in memory to the one that it is given', async () => {
  const login = await (await enter('email', 'family@example.com'))(123456);
  const {access_token, refresh_token} = login.data?.[0]?.attributes ?? {};
  setTokens(access_token, refresh_token);
  // 'old' is no valid token, so success proves that the one in memory was sent.
  expect(leadIn(await authenticator.refreshSessionToken('old'))).toBe('lead-1');
  // Clears the memory, so that 'old' itself goes out and is refused with 422. It also keeps these
  // tokens from reaching later tests, because they belong to the module and not to the instance.
  setTokens();
  expect((await authenticator.refreshSessionToken('old')).error?.code).toBe(422);
});

it('sets a forgotten password anew', async () => {
  const email = 'family@example.com';
  const login = (password: string) =>
    authenticator.loginWithPasswordAndGetToken({username: email, password, ...challenge});
  const {data} = await authenticator.sendForgotPasswordOTP(email);
  const verified = await authenticator.verifyForgotPasswordOTP(email, 123456, data?.otp.txn_id ?? '');
  const token = verified.data?.token.token ?? '';
  // A confirmation that differs is refused without spending the reset token, which the next line
  // uses again.
  expect(await authenticator.updatePassword('New@2027', 'Other@2027', token)).not.toHaveProperty('data');
  expect(await authenticator.updatePassword('New@2027', 'New@2027', token)).toHaveProperty('data');
  expect((await login('Family@2026')).error?.errors?.[0]?.message).toEqual(expect.any(String));
  expect(leadIn(await login('New@2027'))).toBe('lead-1');
});

// The last column lists what a login adds to the common attributes: nothing for an email, number
// and user for a single account, the number alone when there may be several.
it.each([
  ['email', false, {}],
  ['mobile_number', false, {mobile_number: 'contact', user_id: 'lead-1'}],
  ['mobile_number', true, {mobile_number: 'contact'}],
] as const)(
  'names the user as the kind of login asks: %s, several accounts %s',
  async (field, isMultiUser, named) => {
    const request = {txn_id: 'txn', otp: 123456, emailOrMobile: 'contact', user_id: 'lead-1', ...challenge};
    // The answer doesn't matter here; the test reads the recorded request.
    await authenticator.verifyOtp(field, request, isMultiUser);
    const [call] = await service.calls('/auth/v1/user/session');
    expect(call?.body).toEqual({
      api_version: '1.0',
      context: 'verify otp',
      data: {
        kind: 'session',
        attributes: {txn_id: 'txn', grant_type: 'otp', otp: 123456, ...challenge, ...named},
      },
    });
  },
);

it('resolves with the failure itself when no answer comes', async () => {
  await service.control('answers', {path: '/main/auth/v2/user/check', drop: true});
  const answer = await authenticator.userCheck('email', 'family@example.com');
  expect(answer.message).toEqual(expect.any(String));
  // Neither field is set, which is how callers tell a missing answer from a refusal, where `error`
  // is filled.
  expect(answer.data ?? answer.error).toBeUndefined();
});
