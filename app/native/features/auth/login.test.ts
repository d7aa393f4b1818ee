import {events} from '#/platform/recorder';
import {personOf} from '#/services/loginSession';
import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';

const mockRestart = jest.fn();
const mockAlert = jest.fn();
const mockSensor = jest.fn(async () => 'generic');
const mockConfirm = jest.fn(async () => true);
jest.mock('#/platform/restart', () => ({restartApp: () => mockRestart()}));
jest.mock('#/platform/alert', () => ({
  alert: (...shown: unknown[]) => mockAlert(...shown),
  alertOverRestart: async (title: string) => mockAlert(title),
}));
jest.mock('#/platform/biometrics', () => ({biometricSensor: mockSensor, confirmIdentity: mockConfirm}));

const PROFILE = '/main/user-accounts/v1/users/profile';
const REGISTRATIONS = '/main/user-accounts/v1/registrations';
const FEATURE = '/main/configurations/v1/user/feature';
const OFFERINGS = '/main/advisory/v3/users/offerings';
const SESSION = '/main/auth/v1/user/session';

const service = localService();
let app: Awaited<ReturnType<typeof load>>;
const navigation = {navigate: jest.fn(), reset: jest.fn()};

async function load() {
  const {Authenticator, getTokens, setTokens} = await import('#/services/authenticator');
  const {KovaStore, KovaStoreGetAsync} = await import('#/services/kovaStore');
  const {SessionStore} = await import('#/services/sessionStore');
  return {
    ...(await import('./signIn')),
    ...(await import('./relogin')),
    ...(await import('./pkce')),
    ...(await import('./googleLogin')),
    ...(await import('#/platform/vendors/googleSignIn')),
    Authenticator,
    authenticator: new Authenticator(),
    getTokens,
    KovaStore,
    record: KovaStoreGetAsync,
    /** A new process finds only what the device kept. */
    startAgain() {
      SessionStore.clear();
      setTokens();
    },
  };
}

beforeAll(async () => {
  app = await load();
});

beforeEach(async () => {
  jest.clearAllMocks();
  app.startAgain();
  await new Promise(done => app.KovaStore.set('', done));
});

/** From the one-time password to the first screen. */
async function login(mobile: string, isSignup = false, hasVerifier = true) {
  const {authenticator} = app;
  const sent = await authenticator.sendOTP('mobile_number', mobile, isSignup);
  const pair = new app.PKCECodeChallenge({randomSalt: 'device'});
  const answer = await authenticator.verifyOtp('mobile_number', {
    txn_id: sent.data?.attributes.txn_id,
    otp: 123456,
    emailOrMobile: mobile,
    ...app.challengeOf(pair),
  });
  const tokens = answer.data?.[0]?.attributes;
  if (!tokens) throw new Error('No tokens');
  const finish = () => app.finishLogin(navigation as never, isSignup ? 'signup' : 'login');
  await app.signInOrUp(
    {
      type: 'mobile-otp',
      tokens,
      pair: hasVerifier ? pair : undefined,
      navigation: navigation as never,
      finish,
    },
    isSignup,
  );
  await until(() => navigation.navigate.mock.calls.length + navigation.reset.mock.calls.length);
}

const HOME = {index: 0, routes: [{name: 'root', params: {screen: 'home'}}]};

test('a login keeps what the device remembers, and offers the app lock once', async () => {
  // The same person's id in another form.
  const remembered = {first_launch: true, watchlistedFund: [{code: 'a'}], user: {lead_id: 'LEAD1'}};
  await app.KovaStore.update(remembered);
  await login('9000000001');
  expect(navigation.navigate.mock.calls).toEqual([['enable_biometrics']]);
  expect(await app.record()).toEqual({
    ...remembered,
    is_logged_in: true,
    long_lived_token: expect.any(String),
  });
  expect(await service.calls('/registrations')).toEqual([]);

  await app.KovaStore.update({is_biometric_enabled: false});
  navigation.navigate.mockClear();
  await login('9000000001');
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(navigation.reset.mock.calls).toEqual([[HOME]]);
});

test('without a token for later starts the login stands, and ends on the home tabs', async () => {
  await login('9000000001', false, false);
  await until(() => navigation.reset.mock.calls.length);
  expect(navigation.reset).toHaveBeenLastCalledWith(HOME);
  expect(await app.record()).toEqual({is_logged_in: true, user: {lead_id: 'lead-1'}});
});

test('somebody who logs in finds nothing of a person who never logged out', async () => {
  await login('9000000001');
  await until(async () => (await app.record()).long_lived_token);
  await app.KovaStore.update({watchlistedFund: [{code: 'a'}]});
  events.length = 0;
  await login('9000000004', false, false);
  await until(() => navigation.reset.mock.calls.length);
  expect(await app.record()).toMatchObject({
    is_logged_in: true,
    user: {lead_id: 'lead-4'},
    long_lived_token: null,
    watchlistedFund: [],
  });
  // Later the farewell would log out the next person.
  const marketing = events.filter(({service}) => service === 'marketing');
  expect(marketing.slice(0, 2)).toMatchObject([{call: 'logout'}, {call: 'setUserId', args: ['lead-4']}]);
  // The service's switches name everybody whom they are on for.
  expect(JSON.stringify({...getState(), nocoDb: undefined})).not.toMatch(/lead-1|Rohan/);
});

test('only an unknown person becomes a new user', async () => {
  await service.control('answers', {path: PROFILE, status: 500});
  await expect(login('9000000001')).rejects.toMatchObject({status: 500});
  expect(await service.calls('/registrations')).toEqual([]);
  expect(navigation.navigate).not.toHaveBeenCalled();
  expect(await app.record()).not.toHaveProperty('is_logged_in');

  await login('9876543210', true);
  expect(navigation.navigate.mock.calls).toEqual([['complete_registration']]);
  expect(await service.calls('/registrations')).toHaveLength(1);
});

test('a new user is made before anything of theirs is read', async () => {
  await service.setAnswer({path: REGISTRATIONS, status: 422});
  await expect(login('9876543210', true)).rejects.toMatchObject({status: 422});
  expect(await service.calls('/users/')).toEqual([]);

  // Without its switches the user is there all the same.
  await service.setAnswer({path: FEATURE, method: 'PATCH', status: 500});
  await login('9876543211', true);
  const steps = [REGISTRATIONS, FEATURE, OFFERINGS];
  const calls = (await service.calls('')).filter(({path}) => steps.includes(path)).slice(1, 4);
  expect(calls).toMatchObject([
    {path: REGISTRATIONS, body: {context: 'Create new account'}},
    {path: FEATURE, body: {data: {attributes: {flags: [{key: 'genesis_web'}, {key: 'project_genesis'}]}}}},
    {path: OFFERINGS},
  ]);
});

test('a sign-up whose load failed does not create its account again', async () => {
  await service.setAnswer({path: OFFERINGS, status: 500});
  await expect(login('9876543210', true)).rejects.toMatchObject({status: 500});
  await login('9876543210', true);
  expect(navigation.navigate.mock.calls).toEqual([['complete_registration']]);
  expect(await service.calls('/registrations')).toHaveLength(1);
});

describe('a late answer', () => {
  /** The next such request is answered only at `release`, by the service or with the answer given there. */
  function hold(method: 'getLongLivedToken' | 'refreshAllTokens') {
    const {prototype} = app.Authenticator;
    const ask = prototype[method];
    let asked: ReturnType<typeof ask> | undefined;
    let give = (_answer: object) => {};
    jest.spyOn(prototype, method).mockImplementationOnce(request => {
      asked = ask.call(app.authenticator, request as never);
      return new Promise(resolve => {
        give = resolve;
      });
    });
    return {
      isAsked: () => until(() => asked),
      async release(answer?: object) {
        give(answer ?? (await asked) ?? {});
      },
    };
  }

  async function beginRelogin(isWanted = () => true) {
    await login('9000000001');
    await until(async () => (await app.record()).long_lived_token);
    app.startAgain();
    const held = hold('refreshAllTokens');
    const ended = app.returnToSession(navigation as never, isWanted);
    await held.isAsked();
    return {...held, ended};
  }

  async function beginExchange() {
    const held = hold('getLongLivedToken');
    await service.setAnswer({path: OFFERINGS, status: 500});
    await expect(login('9000000001')).rejects.toBeDefined();
    return {...held, ended: undefined};
  }

  const standing = async () => ({token: app.getTokens().access_token, record: await app.record()});

  async function expectNoChange(
    late: Awaited<ReturnType<typeof beginRelogin | typeof beginExchange>>,
    answer?: object,
  ) {
    const before = await standing();
    jest.clearAllMocks();
    await late.release(answer);
    await late.ended;
    await new Promise(resolve => setTimeout(resolve));
    expect(await standing()).toEqual(before);
    for (const mock of [navigation.reset, navigation.navigate, mockRestart])
      expect(mock).not.toHaveBeenCalled();
  }

  test.each([
    ['the tokens of a re-login', beginRelogin, undefined],
    ['the refusal of a re-login', beginRelogin, {error: {code: 422}}],
    ['the failure of a re-login', beginRelogin, {error: {code: 500}}],
    ['the token of an exchange', beginExchange, undefined],
  ])('leaves the next person alone: %s', async (_, begin, answer) => {
    const late = await begin();
    jest.clearAllMocks();
    await login('9000000004');
    await until(async () => personOf((await app.record()).long_lived_token ?? '') === 'lead-4');
    await expectNoChange(late, answer);
  });

  test('doesn’t log in somebody who has left the re-login', async () => {
    let isWanted = true;
    const late = await beginRelogin(() => isWanted);
    isWanted = false;
    await expectNoChange(late);
  });
});

describe('coming back', () => {
  const lock = (is_biometric_enabled: boolean) => app.KovaStore.update({is_biometric_enabled});
  beforeEach(async () => {
    await login('9000000001');
    await until(async () => (await app.record()).long_lived_token);
    await app.KovaStore.update({watchlistedFund: [{code: 'a'}]});
  });
  const comeBack = async (isAutomatic?: boolean, isRunning?: boolean) => {
    jest.clearAllMocks();
    if (!isRunning) app.startAgain();
    await app.returnToSession(navigation as never, () => true, isAutomatic);
  };

  test.each([
    ['no lock', false, false, 0],
    ['a lock', true, false, 1],
    ['a lock, in the middle of a session', true, true, 0],
  ])('with %s', async (_, isLocked, isAutomatic, prompts) => {
    await lock(isLocked);
    const before = (await app.record()).long_lived_token;
    await comeBack(isAutomatic);
    expect(mockConfirm).toHaveBeenCalledTimes(prompts);
    await until(() => navigation.reset.mock.calls.length);
    expect(navigation.reset.mock.calls).toEqual([[HOME]]);
    expect(app.getTokens().access_token).toEqual(expect.any(String));
    expect((await app.record()).long_lived_token).not.toBe(before);
  });

  test.each([
    ['at a start', false],
    ['in the running app', true],
  ])('somebody who does not pass the lock %s has no session', async (_, isRunning) => {
    await lock(true);
    mockConfirm.mockResolvedValueOnce(false);
    await comeBack(false, isRunning);
    expect(app.getTokens().access_token).toBeUndefined();
    const [title, , [again]] = mockAlert.mock.calls[0];
    expect([title, again.text]).toEqual(['Authentication Required', 'Try Again']);
    again.onPress();
    await until(() => navigation.reset.mock.calls.length);
  });

  test('a phone that lost its own lock asks for a full login', async () => {
    await lock(true);
    mockSensor.mockResolvedValueOnce('');
    await comeBack();
    await until(() => mockRestart.mock.calls.length);
    expect(app.getTokens().access_token).toBeUndefined();
    expect(await app.record()).toMatchObject({is_logged_in: false, is_biometric_enabled: true});
  });

  test.each([
    ['the service fails', {path: SESSION, status: 500, body: {error: {code: 500}}}],
    ['the service is down', {path: SESSION, status: 503, body: {error: {status: 503}}}],
    ['the service is too busy', {path: SESSION, status: 429, body: {error: {code: 429}}}],
    ['the answer is lost', {path: SESSION, drop: true}],
    ['the data does not load', {path: PROFILE, status: 500}],
  ])('nobody is logged out because %s', async (_, answer) => {
    await service.control('answers', answer);
    await comeBack();
    expect(mockRestart).not.toHaveBeenCalled();
    expect(await app.record()).toMatchObject({is_logged_in: true, watchlistedFund: [{code: 'a'}]});
    expect(navigation.reset.mock.calls).toEqual([[{index: 0, routes: [{name: 'server_error'}]}]]);
    await comeBack();
    expect(navigation.reset.mock.calls).toEqual([[HOME]]);
  });

  test('a refused session ends, and leaves nothing of the person but a payment that is under way', async () => {
    const upiRequests = {'transaction-1': {upiPollUrl: '/1', upiPayer: 'rohan@konkan', upiRequestedAt: 1}};
    await app.KovaStore.update({upiRequests});
    await service.control('expire', {tokens: ['long_lived_token']});
    await lock(false);
    await comeBack();
    await until(() => mockRestart.mock.calls.length);
    expect(mockAlert.mock.calls).toEqual([['Session expired. Please login.']]);
    app.startAgain();
    expect(await app.record()).toEqual({
      is_logged_in: false,
      user: null,
      mw_user: null,
      app_intro_shown: false,
      project_genesis: null,
      moveToKovantraData: {},
      watchlistedFund: [],
      upiRequests,
      is_biometric_enabled: false,
    });
  });
});

test.each([
  ['family@example.com', undefined, 0, 'enable_biometrics'],
  ['fresh@example.com', undefined, 1, 'complete_registration'],
  ['family@example.com', 500, 0, undefined],
])('with the Google account %s, whose check answers %s', async (email, status, users, screen) => {
  jest.spyOn(app.googleSignIn, 'signIn').mockResolvedValue({email, accessToken: email});
  if (status) await service.control('answers', {path: '/main/auth/v2/user/check', status, body: {error: {}}});
  await app.signInWithGoogle(navigation as never, new app.PKCECodeChallenge({randomSalt: 'device'}));
  await until(() => navigation.navigate.mock.calls.length + navigation.reset.mock.calls.length);
  expect(navigation.navigate.mock.calls[0]?.[0]).toBe(screen);
  expect(await service.calls('/registrations')).toHaveLength(users);
  expect(getState().loader.isLoaderVisible).toBe(false);
});

test('somebody who logs in during a manager’s visit acts for themselves', async () => {
  const visit = await import('#/services/impersonation');
  visit.setImpersonated(true);
  visit.setAdvisoryEnabled(true);
  await login('9000000004');
  expect([visit.isImpersonated(), visit.isAdvisoryEnabled()]).toEqual([false, false]);
});
