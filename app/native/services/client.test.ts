import * as alert from '#/platform/alert';
import {sha256Base64} from '#/platform/hash';
import * as navigation from '#/state/navigationRef';
import {asPress} from '#/state/presses';
import {localService, until} from '#/testing/localService';
import * as auth from './authenticator';
import * as client from './client';
import {ApiEndpoints} from './endpoints';
import * as http from './http';
import * as impersonation from './impersonation';
import * as kovaStore from './kovaStore';
import {quietly} from './quietly';

const service = localService();

const errorHandler = jest.fn();
const navigationHandler = jest.fn();
const navigate = jest.fn();

beforeAll(() => {
  jest.spyOn(alert, 'alert');
  jest.spyOn(navigation.navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigation.navigationRef, 'navigate').mockImplementation(navigate);
  jest.spyOn(navigation.navigationRef, 'getRootState').mockImplementation(openScreen);
  client.setHttpGlobalOptions({errorHandler, navigationHandler});
});

let screen: string;
/** The app's navigation, as far as it tells of the open screen. */
const openScreen = () => {
  const home = {key: 'home-stack', index: 0, routes: [{key: screen, name: screen}]};
  return {index: 0, routes: [{key: 'root', name: 'root', state: home}]} as never;
};

const login = async (code_challenge?: string) => {
  const answer = await new auth.Authenticator().loginWithPasswordAndGetToken({
    username: 'family@example.com',
    password: 'Family@2026',
    code_challenge,
  });
  const {access_token, refresh_token} = answer.data?.[0]?.attributes ?? {};
  auth.setTokens(access_token, refresh_token);
};

/** Logs in as the app does: the device keeps a long-lived token. */
const exchange = async () => {
  await login(sha256Base64('verifier'));
  const answer = await new auth.Authenticator().getLongLivedToken({
    code_verifier: 'verifier',
    refresh_token: auth.getTokens().refresh_token ?? '',
  });
  const {long_lived_token} = answer.data?.[0]?.attributes ?? {};
  await kovaStore.KovaStore.update({long_lived_token, app_intro_shown: true});
};

beforeEach(async () => {
  jest.clearAllMocks();
  screen = 'payment';
  await login();
});

const probe = (options?: import('./client').HttpOptions) =>
  new http.Http(client.BASE_URL.KOVANTRA_API_URL, '', {service: '/probe', ...options});
type Probe = {lead: string; headers: Record<string, string>};

/** What was asked of the login service, in order. */
const grants = async () =>
  (await service.calls('/auth/v1/user/session')).map(
    ({body}) => (body as {data: {attributes: {grant_type: string}}}).data.attributes.grant_type,
  );

describe('an expired session', () => {
  it('is refreshed once for all calls that meet it, and each is sent again', async () => {
    await service.control('expire');
    // The last one is refused only after the others have their new tokens.
    await service.control('answers', {path: '/main/probe/c', delay: 150, status: 401});
    const answers = await Promise.all(['a', 'b', 'c'].map(path => probe().httpPost<Probe>(path)));
    expect(answers.map(({data}) => data.lead)).toEqual(['lead-1', 'lead-1', 'lead-1']);
    expect(await grants()).toEqual(['password', 'refresh_token']);
    expect(errorHandler).not.toHaveBeenCalled();
  });

  it('is renewed with the long-lived token when the refresh token is refused', async () => {
    await exchange();
    const {long_lived_token: old} = await kovaStore.KovaStoreGetAsync();
    await service.control('expire', {tokens: ['access_token', 'refresh_token']});
    await expect(probe().httpGet<Probe>('/a')).resolves.toMatchObject({data: {lead: 'lead-1'}});
    const {long_lived_token, app_intro_shown} = await kovaStore.KovaStoreGetAsync();
    expect(long_lived_token).toEqual(expect.any(String));
    expect(long_lived_token).not.toBe(old);
    expect(app_intro_shown).toBe(true);
  });

  it('leads to the login screen alone when every token is refused, and the next call tries again', async () => {
    // As in a relationship manager's visit.
    await kovaStore.KovaStore.update({long_lived_token: null});
    await service.control('expire', {tokens: ['access_token', 'refresh_token', 'long_lived_token']});
    const outcomes = await Promise.allSettled([probe().httpGet('/a'), probe().httpPost('/b')]);
    expect(outcomes.map(({status}) => status)).toEqual(['rejected', 'rejected']);
    expect(navigate).toHaveBeenCalledWith('root', {
      screen: 'authentication',
      params: {is_logged_in: true, auto_login: true, isSignup: false},
    });
    expect(navigationHandler).not.toHaveBeenCalled();
    expect(errorHandler).toHaveBeenCalledWith(
      expect.objectContaining({
        error: new Error('Auth API failed to refresh tokens, error code: 422'),
        apiUrl: `${service.address}/main/auth/v1/user/session`,
      }),
    );

    await login();
    await expect(probe().httpGet('/a')).resolves.toMatchObject({status: 200});
  });

  it('opens the error screen when the refresh itself gets no answer', async () => {
    await service.control('expire');
    await service.control('answers', {path: '/main/auth/v1/user/session', drop: true});
    await expect(probe().httpGet('/a')).rejects.toEqual({error: undefined});
    expect(navigate).not.toHaveBeenCalled();
    expect(navigationHandler).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['refresh_token', ['access_token']],
    ['long_lived_token', ['access_token', 'refresh_token']],
  ])('sends nothing once another login has overtaken its renewal: %s', async (grant, tokens) => {
    await exchange();
    await service.control('expire', {tokens});
    await service.control('answers', {path: '/main/auth/v1/user/session', delay: 300, times: 2});
    const order = probe().httpPost('/order');
    await until(async () => (await grants()).includes(grant));
    service.logIn('lead-4');
    const session = auth.getTokens();
    await expect(order).rejects.toBeDefined();
    expect(await service.calls('/probe/order')).toHaveLength(1);
    expect(auth.getTokens()).toBe(session);
  });

  it('isn’t renewed with the device’s token for a call without a session, as while the app is locked', async () => {
    await exchange();
    auth.setTokens();
    await expect(probe().httpGet('/a')).rejects.toMatchObject({status: 401});
    expect(auth.getTokens().access_token).toBeUndefined();
    expect(await grants()).not.toContain('long_lived_token');
  });

  it('is not refreshed again for a call that is refused with its new token', async () => {
    await service.control('answers', {path: '/main/probe/a', status: 401, times: 2});
    await expect(probe().httpGet('/a')).rejects.toMatchObject({status: 401});
    expect(await grants()).toEqual(['password', 'refresh_token']);
  });
});

describe('a lost answer', () => {
  it.each([
    ['is asked for again when the call only reads', 'get', 1, 2, 'fulfilled'],
    ['is asked for again only once', 'get', 2, 2, 'rejected'],
    ['never repeats a call that changes something', 'post', 1, 1, 'rejected'],
  ] as const)('%s', async (_, method, times, sent, outcome) => {
    await service.control('answers', {path: '/main/probe/order', drop: true, times});
    const call = method === 'get' ? probe().httpGet('/order') : probe().httpPost('/order');
    const [{status}] = await Promise.allSettled([call]);
    expect(status).toBe(outcome);
    expect(await service.calls('/probe/order')).toHaveLength(sent);
    expect(navigationHandler).toHaveBeenCalledTimes(outcome === 'rejected' ? 1 : 0);
  });

  it('is asked for again by each of the calls that lost the connection together', async () => {
    for (const path of ['a', 'b'])
      await service.control('answers', {path: `/main/probe/${path}`, drop: true});
    const answers = await Promise.all(['/a', '/b'].map(path => probe().httpGet<Probe>(path)));
    expect(answers.map(({data}) => data.lead)).toEqual(['lead-1', 'lead-1']);
  });

  it('isn’t asked for again after the time that the caller gave', async () => {
    await service.control('answers', {path: '/main/probe/slow', delay: 1500});
    await expect(probe({timeout: 1000}).httpGet('/slow')).rejects.toThrow('timeout');
    expect(await service.calls('/probe/slow')).toHaveLength(1);
  });
});

it.each([
  ['declared', 422, [422], 'Handled API Error', 0],
  ['not declared', 500, [422], 'Something Went Wrong Error', 1],
  ['with everything declared', 500, 'ALL', 'Handled API Error', 0],
] as const)(
  'a failure that is %s: status %i',
  async (_, status, handledErrorStatusCodes, errorName, opened) => {
    const body = {errors: [{message: 'No.'}]};
    await service.control('answers', {path: '/main/probe/a', status, body});
    const call = probe({handledErrorStatusCodes, dontReportToSentry: [422]}).httpPut('/a', {}, {amount: 1});
    await expect(call).rejects.toEqual({data: body, status});
    expect(errorHandler).toHaveBeenCalledTimes(1);
    expect(errorHandler).toHaveBeenCalledWith(
      expect.objectContaining({
        errorName,
        apiResponse: body,
        apiUrl: `${service.address}/main/probe/a`,
        dontReportToSentry: status === 422,
      }),
    );
    expect(navigationHandler).toHaveBeenCalledTimes(opened);
  },
);

describe('a failure that its caller doesn’t deal with', () => {
  const order = () => probe({movesMoney: true}).httpPost<Probe>('/order');
  const incomplete = async () => http.vetAnswer(await order(), () => false);
  const ask = () => probe().httpPost('/order');

  it.each([
    ['of an order that was refused', order, {status: 422}, false],
    ['of an order that broke off', order, {status: 502}, true],
    ['of an order that a gateway stopped waiting for', order, {status: 408}, true],
    ['of an order that the service has already', order, {status: 409}, true],
    ['of an order whose answer was lost', order, {drop: true}, true],
    ['of an order whose answer lacks what it must hold', incomplete, {status: 200, body: {}}, true],
    ['of any other call whose answer was lost', ask, {drop: true}, false],
  ] as const)('%s: %#', async (_, send, answer, isUnconfirmed) => {
    await service.control('answers', {path: '/main/probe/order', ...answer});
    await expect(send()).rejects.toBeDefined();
    // A production build says nothing else.
    expect(navigationHandler.mock.calls).toEqual([
      [isUnconfirmed ? {isUnconfirmed} : undefined, 'payment', false],
    ]);
  });

  it('isn’t called unconfirmed for an order that met an expired session: nothing was ordered', async () => {
    await service.control('expire');
    await service.control('answers', {path: '/main/auth/v1/user/session', drop: true});
    await expect(order()).rejects.toEqual({error: undefined});
    expect(navigationHandler.mock.calls).toEqual([[undefined, 'payment', false]]);
  });

  it('belongs to the screen on which the call was made, whatever is open when it fails', async () => {
    await service.control('answers', {path: '/main/probe/order', status: 500, delay: 50});
    const call = ask();
    screen = 'chat';
    await expect(call).rejects.toMatchObject({status: 500});
    expect(navigationHandler.mock.calls).toEqual([[undefined, 'payment', false]]);
  });

  const create = () => probe({createsAnew: true}).httpPost('/order');
  const reload = () => probe().httpPut('/order');
  it.each([
    ['that lost the connection', ask, {drop: true}, true],
    ['that was answered', ask, {status: 500}, false],
    ['that may have created a record', create, {drop: true}, false],
    ['that had ordered before', () => order().then(reload), {method: 'PUT', drop: true}, false],
  ] as const)(
    'leaves the screen open for another press after one %s: %#',
    async (_, send, answer, isLeft) => {
      await service.control('answers', {path: '/main/probe/order', ...answer});
      await expect(asPress<unknown>(send)).rejects.toBeDefined();
      expect(navigationHandler.mock.calls).toEqual([[undefined, 'payment', isLeft]]);
    },
  );

  it('opens no page for a quiet call, but is reported', async () => {
    await service.control('answers', {path: '/main/probe/order', status: 500});
    await expect(quietly(ask)).rejects.toMatchObject({status: 500});
    expect(navigationHandler).not.toHaveBeenCalled();
    expect(errorHandler).toHaveBeenCalledWith(expect.objectContaining({errorName: 'Handled API Error'}));
  });
});

it('the error report gets no request, which would contain the session’s token', async () => {
  await service.control('answers', {path: '/main/probe/a', status: 503, body: ''});
  await expect(probe().httpGet('/a')).rejects.toMatchObject({status: 503});
  expect(errorHandler.mock.calls[0][0].apiResponse).toEqual({status: 503});
});

describe('a relationship manager', () => {
  beforeEach(() => impersonation.setImpersonated(true));
  afterEach(() => impersonation.setImpersonated(false));

  it.each([
    ['put', '/registrations', true],
    ['patch', '/registrations', false],
    ['post', '/users/graph', true],
    ['post', '/investments', false],
    ['delete', '/holdings', false],
    ['get', '/users/profile', true],
    ['get', '/investments/send-email', false],
    ['get', '/exports/investment-history', true],
    ['get', '/exports/investment-history?mailed', false],
  ] as const)('%s %s: allowed %s', async (method, address, isAllowed) => {
    const [path = '', mailed] = address.split('?');
    const call = {
      get: () => probe().httpGet(path, mailed ? {email_me: false} : {}),
      put: () => probe().httpPut(path),
      post: () => probe().httpPost(path),
      patch: () => probe().httpPatch(path),
      delete: () => probe().httpDelete(path),
    }[method];
    const [{status}] = await Promise.allSettled([call()]);
    expect(status).toBe(isAllowed ? 'fulfilled' : 'rejected');
    expect(await service.calls(path)).toHaveLength(isAllowed ? 1 : 0);
    expect(alert.alert).toHaveBeenCalledTimes(isAllowed ? 0 : 1);
    if (!isAllowed) {
      expect(alert.alert).toHaveBeenCalledWith('Request blocked', `API not allowed - ${method}: ${path}`);
    }
    expect(errorHandler).not.toHaveBeenCalled();
    expect(navigationHandler).not.toHaveBeenCalled();
  });

  it('orders and pays nothing: the customer approves it first', async () => {
    const moving = Object.values(ApiEndpoints).filter(endpoint => 'movesMoney' in endpoint);
    const sent: string[] = [];
    for (const {path, ...endpoint} of moving) {
      const address = typeof path === 'function' ? path('id') : path;
      const request = () => new http.Http(client.BASE_URL.KOVANTRA_API_URL, address, endpoint);
      await Promise.allSettled([request().httpPost(address), request().httpPut(address)]);
      sent.push(...(await service.calls(address)).map(({method}) => `${method} ${address}`));
    }
    expect(sent).toEqual([]);
    expect(alert.alert).toHaveBeenCalledTimes(2 * moving.length);
  });
});

it.each([
  [{}, 'application/vnd.kovantra.v5.0+json'],
  [{api_version: '2.0'}, 'application/vnd.kovantra.v2.0+json'],
  [{alcUrl: true}, '*/*'],
])('asks for the kind of answer that the options name: %j', async (options, accept) => {
  const {data} = await probe(options).httpGet<Probe>('/a');
  expect(data.headers).toMatchObject({
    accept,
    'x-app-name': 'tarnis',
    'x-app-platform': 'android',
    'x-trace-id': expect.stringMatching(/^\d{13}$/),
    'auth-access-token': auth.getTokens().access_token,
  });
});

it('finds each host’s address', () => {
  const {KOVANTRA_API_URL, NUDGE_API_URL, BASTIONE_API_URL, ORRINDALE_DOMAIN} = client.BASE_URL;
  const prefix = (host: string, service?: string, version?: string) =>
    new client.HttpRequest(host).defaultApiPrefix(host, service, version);
  expect([
    prefix(KOVANTRA_API_URL),
    prefix(KOVANTRA_API_URL, '/oms', 'v5'),
    prefix(KOVANTRA_API_URL, '/portfolios'),
    prefix(NUDGE_API_URL, '/oms'),
    prefix(BASTIONE_API_URL),
    prefix(ORRINDALE_DOMAIN, '/oms'),
  ]).toEqual(['/instruments', '/oms/v5', '/portfolios', '/api', '/api/v1', '']);
});

describe('a canned answer', () => {
  const canned = {lead: 'canned'};
  const leadFrom = async (call: Promise<{data: unknown}>) => ((await call).data as Probe).lead;

  it('is served in development builds when asked for, whatever its status', async () => {
    class DevelopmentHttp extends http.Http {
      protected isLive = false;
    }
    const development = () => new DevelopmentHttp(client.BASE_URL.KOVANTRA_API_URL, '', {service: '/probe'});
    const load = async () => canned;
    const answer = await development().enableDevMock(load, 400, true).httpGet('/a');
    expect(answer).toEqual({data: canned, status: 400});
    expect(await leadFrom(development().enableDevMock(canned).httpGet('/a'))).toBe('lead-1');
    expect(await leadFrom(development().enableDevMock({}, 200, true).httpGet('/a'))).toBe('lead-1');
  });

  it('is served in production only for a forced POST', async () => {
    const call = () => probe().enableDevMock(canned, 200, true, true);
    expect(await leadFrom(call().httpPost('/a', {}, {}, {isMockForced: true}))).toBe('canned');
    expect(await leadFrom(call().httpPost('/a'))).toBe('lead-1');
    expect(await leadFrom(call().httpGet('/a', {}, {isMockForced: true}))).toBe('lead-1');
  });
});
