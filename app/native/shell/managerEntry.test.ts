import {getTokens, setTokens} from '#/services/authenticator';
import {isAdvisoryEnabled, isImpersonated, setImpersonated} from '#/services/impersonation';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {personOf} from '#/services/loginSession';
import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {issue} from '../../../local-service/session';
import {enterAsManager} from './managerEntry';

jest.mock('#/platform/alert', () => ({alert: jest.fn()}));

const OFFERINGS = '/main/advisory/v3/users/offerings';
const OWNER = {access_token: 'owner', refresh_token: 'owner-refresh'};
const home = {index: 0, routes: [{name: 'root', params: {screen: 'home'}}]};

const service = localService();
const navigation = {navigate: jest.fn(), reset: jest.fn()};

async function managerLink(mobile: string) {
  const answer = await fetch(`${service.address}/service/manager-link?mobile=${mobile}`);
  return Object.fromEntries(new URL(await answer.text()).searchParams);
}

/** What a link that leads nowhere must leave as it is. */
const session = async () => {
  const {long_lived_token} = await KovaStoreGetAsync();
  return {tokens: getTokens(), long_lived_token, isImpersonated: isImpersonated()};
};
const ownSession = {tokens: OWNER, long_lived_token: 'owner-for-long', isImpersonated: false};

beforeEach(async () => {
  jest.clearAllMocks();
  setTokens(OWNER.access_token, OWNER.refresh_token);
  setImpersonated(false);
  await KovaStore.update({long_lived_token: ownSession.long_lived_token});
});

test('a manager sees the customer’s home, and the device forgets its owner', async () => {
  const link = await managerLink('9000000001');
  expect(await enterAsManager({...link, advisory_enabled: 'false'}, navigation)).toBe('entered');
  expect(navigation.reset).toHaveBeenCalledWith(home);
  expect(getState().user.userDetailsResponse?.name).toBe('Rohan Mehta');
  expect(await session()).toMatchObject({
    tokens: {access_token: link.access_token},
    long_lived_token: null,
    isImpersonated: true,
  });
  expect(isAdvisoryEnabled()).toBe(true);
  expect(await KovaStoreGetAsync()).toMatchObject({app_intro_shown: true});

  await enterAsManager(
    await managerLink('9000000004').then(({advisory_enabled: _, ...rest}) => rest),
    navigation,
  );
  expect(isAdvisoryEnabled()).toBe(false);
});

test('a link that the service doesn’t take changes nothing', async () => {
  const claims = btoa(JSON.stringify({lid: 'lead-1'}));
  for (const access_token of [undefined, 'rubbish', `a.${claims}.b`, `a.${claims}.b\n`])
    expect(await enterAsManager({access_token}, navigation)).toBe('refused');
  expect(await session()).toEqual(ownSession);
  expect(navigation.reset).not.toHaveBeenCalled();
});

test('the session comes back when the customer’s data can’t be loaded', async () => {
  await service.control('answers', {path: OFFERINGS, status: 500});
  expect(await enterAsManager(await managerLink('9000000001'), navigation)).toBe('failed');
  expect(await session()).toEqual(ownSession);
  expect(navigation.reset).not.toHaveBeenCalled();
});

test('a link whose token runs out on the way doesn’t get the device’s, which would open a locked app', async () => {
  setTokens();
  await KovaStore.update({long_lived_token: issue('long_lived_token', 'lead-1')});
  await service.setAnswer({path: OFFERINGS, status: 401});
  const link = {...(await managerLink('9000000004')), refresh_token: 'x'};
  expect(await enterAsManager(link, navigation)).toBe('failed');
  expect(JSON.stringify(await service.calls('/user/session'))).not.toContain('"long_lived_token":"');
  expect(personOf(getTokens().access_token)).toBeUndefined();
});

test('who logs in while the customer’s data is on its way stays, and no home opens for the link', async () => {
  await service.setAnswer({path: '/main/portfolios/users/graph', delay: 300});
  const entry = enterAsManager(await managerLink('9000000004'), navigation);
  await until(async () => (await service.calls('/users/graph')).length);
  service.logIn('lead-1');
  expect(await entry).toBe('failed');
  expect([personOf(getTokens().access_token), navigation.reset.mock.calls]).toEqual(['lead-1', []]);
});
