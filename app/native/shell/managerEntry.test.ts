import axios from 'axios';
import {startService} from '../../../local-service/forTests';

jest.mock('#/platform/alert', () => ({alert: jest.fn()}));

const OFFERINGS = '/main/advisory/v3/users/offerings';
const OWNER = {access_token: 'owner', refresh_token: 'owner-refresh'};
const home = {index: 0, routes: [{name: 'root', params: {screen: 'home'}}]};

let service: Awaited<ReturnType<typeof startService>>;
let app: Awaited<ReturnType<typeof load>>;
const navigation = {navigate: jest.fn(), reset: jest.fn()};

async function load() {
  const {store} = await import('#/shell/store');
  const {Authenticator, getTokens, setTokens} = await import('#/services/authenticator');
  const {BASE_URL} = await import('#/services/client');
  new Authenticator().initializeAuthenticator(BASE_URL.KOVANTRA_API_URL, 'app-id');
  return {
    ...(await import('./managerEntry')),
    ...(await import('#/services/impersonation')),
    ...(await import('#/services/kovaStore')),
    store,
    getTokens,
    setTokens,
  };
}

async function managerLink(mobile: string) {
  const answer = await fetch(`${service.address}/service/manager-link?mobile=${mobile}`);
  return Object.fromEntries(new URL(await answer.text()).searchParams);
}

/** What a link that leads nowhere must leave as it is. */
const session = async () => {
  const {long_lived_token} = await app.KovaStoreGetAsync();
  return {tokens: app.getTokens(), long_lived_token, isImpersonated: app.isImpersonated()};
};
const ownSession = {tokens: OWNER, long_lived_token: 'owner-for-long', isImpersonated: false};

beforeAll(async () => {
  axios.defaults.adapter = 'fetch';
  service = await startService();
  process.env.EXPO_PUBLIC_KOVANTRA_API_URL = `${service.address}/main`;
  app = await load();
});
afterAll(() => service.stop());

beforeEach(async () => {
  jest.clearAllMocks();
  await service.control('reset');
  app.setTokens(OWNER.access_token, OWNER.refresh_token);
  app.setImpersonated(false);
  await app.KovaStore.update({long_lived_token: ownSession.long_lived_token});
});

test('a manager sees the customer’s home, and the device forgets its owner', async () => {
  const link = await managerLink('9000000001');
  expect(await app.enterAsManager({...link, advisory_enabled: 'false'}, navigation)).toBe('entered');
  expect(navigation.reset).toHaveBeenCalledWith(home);
  expect(app.store.getState().user.userDetailsResponse?.name).toBe('Rohan Mehta');
  expect(await session()).toMatchObject({
    tokens: {access_token: link.access_token},
    long_lived_token: null,
    isImpersonated: true,
  });
  expect(app.isAdvisoryEnabled()).toBe(true);
  expect(await app.KovaStoreGetAsync()).toMatchObject({app_intro_shown: true});

  await app.enterAsManager(
    await managerLink('9000000004').then(({advisory_enabled: _, ...rest}) => rest),
    navigation,
  );
  expect(app.isAdvisoryEnabled()).toBe(false);
});

test('a link that the service doesn’t take changes nothing', async () => {
  const claims = btoa(JSON.stringify({lid: 'lead-1'}));
  for (const access_token of [undefined, 'rubbish', `a.${claims}.b`, `a.${claims}.b\n`])
    expect(await app.enterAsManager({access_token}, navigation)).toBe('refused');
  expect(await session()).toEqual(ownSession);
  expect(navigation.reset).not.toHaveBeenCalled();
});

test('the session comes back when the customer’s data can’t be loaded', async () => {
  await service.control('answers', {path: OFFERINGS, status: 500});
  expect(await app.enterAsManager(await managerLink('9000000001'), navigation)).toBe('failed');
  expect(await session()).toEqual(ownSession);
  expect(navigation.reset).not.toHaveBeenCalled();
});
