/*
 * Runs `enterAsManager` against the local service, and checks both its answer and what becomes of
 * the running session. `session` gathers the tokens, the device token and the impersonation flag,
 * so that one comparison shows whether a link left anything behind. The alert is a mock that
 * `press` answers, and an opened home shows as a call of `navigation.reset`.
 */
import {alert} from '#/platform/alert';
import {getTokens, setTokens} from '#/services/authenticator';
import {isAdvisoryEnabled, isImpersonated, setImpersonated} from '#/services/impersonation';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {personOf} from '#/services/loginSession';
import {getState} from '#/state/store';
import {localService, until} from '#/testing/localService';
import {issue} from '../../../local-service/session';
import {enterAsManager} from './managerEntry';

jest.mock('#/platform/alert', () => ({alert: jest.fn()}));
const asked = jest.mocked(alert);
/** Answers the question that the device's owner is asked. */
const press = (label: string) =>
  asked.mockImplementation((_title, _message, buttons) =>
    buttons?.find(({text}) => text === label)?.onPress?.(),
  );

const OFFERINGS = '/main/advisory/v3/users/offerings';
const OWNER = {access_token: 'owner', refresh_token: 'owner-refresh'};
const home = {index: 0, routes: [{name: 'root', params: {screen: 'home'}}]};

const service = localService();
const navigation = {navigate: jest.fn(), reset: jest.fn()};

/**
 * The service makes the link, so its token is one that the service takes. The parameters come back
 * as texts, as a real link gives them.
 */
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

// Clearing the mocks forgets their calls but not their behaviour, so "Yes" is set again after a
// test that pressed "No".
beforeEach(async () => {
  jest.clearAllMocks();
  press('Yes');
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
  // The link said `false`, but as a text, and any text that isn't empty counts as true. The next
  // link leaves the parameter out, which gives false.
  expect(isAdvisoryEnabled()).toBe(true);
  expect(await KovaStoreGetAsync()).toMatchObject({app_intro_shown: true});

  await enterAsManager(
    await managerLink('9000000004').then(({advisory_enabled: _, ...rest}) => rest),
    navigation,
  );
  expect(isAdvisoryEnabled()).toBe(false);
  // The owner was asked, and nobody about the next customer.
  expect(asked).toHaveBeenCalledTimes(1);
});

// Without a device token the login is known only by its access token, and `mayEndSession` must ask
// about that one as well.
test.each([
  ['with', 'owner-for-long'],
  ['without', null],
])('an owner %s a device token can say no, and hears whose login the link would end', async (_who, token) => {
  await KovaStore.update({long_lived_token: token});
  await service.enter('lead-1');
  const before = {...(await session()), name: getState().user.userDetailsResponse?.name};
  press('No');
  expect(await enterAsManager(await managerLink('9000000004'), navigation)).toBe('declined');
  expect({...(await session()), name: getState().user.userDetailsResponse?.name}).toEqual(before);
  expect(asked.mock.calls[0]?.[1]).toContain('You are logged in as Rohan Mehta.');
  expect(navigation.reset).not.toHaveBeenCalled();
});

// The last two tokens hold claims that name `lead-1` between made-up ends, so naming a person
// isn't enough. The owner isn't asked either, because the token is checked before the question.
test('a link that the service doesn’t take changes nothing', async () => {
  const claims = btoa(JSON.stringify({lid: 'lead-1'}));
  for (const access_token of [undefined, 'rubbish', `a.${claims}.b`, `a.${claims}.b\n`])
    expect(await enterAsManager({access_token}, navigation)).toBe('refused');
  expect(await session()).toEqual(ownSession);
  expect([navigation.reset.mock.calls, asked.mock.calls]).toEqual([[], []]);
});

// The details fail after the manager's session was taken, so the `catch` has to put the saved one
// back. The device token is still there because only `open` clears it.
test('the session comes back when the customer’s data can’t be loaded', async () => {
  await service.control('answers', {path: OFFERINGS, status: 500});
  expect(await enterAsManager(await managerLink('9000000001'), navigation)).toBe('failed');
  expect(await session()).toEqual(ownSession);
  expect(navigation.reset).not.toHaveBeenCalled();
});

// A device token without an access token is what a locked app has. The 401 makes the customer's
// token look expired, and renewing it with the device's token would log the owner in.
test('a link whose token runs out on the way doesn’t get the device’s, which would open a locked app', async () => {
  setTokens();
  await KovaStore.update({long_lived_token: issue('long_lived_token', 'lead-1')});
  await service.setAnswer({path: OFFERINGS, status: 401});
  const link = {...(await managerLink('9000000004')), refresh_token: 'x'};
  expect(await enterAsManager(link, navigation)).toBe('failed');
  expect(JSON.stringify(await service.calls('/user/session'))).not.toContain('"long_lived_token":"');
  // The session saved before the link had no access token, so restoring it leaves nobody logged
  // in.
  expect(personOf(getTokens().access_token)).toBeUndefined();
});

// The two cases take different ways: after data that comes, `isOvertaken` keeps home from opening;
// after an error, it keeps the `catch` from putting the old session over the new login.
test.each([
  ['comes', {path: '/main/portfolios/users/graph', delay: 1000}],
  ['can’t be loaded', {path: OFFERINGS, delay: 1000, status: 500}],
])('a person who logs in before the customer’s data %s stays, and no home opens', async (_case, late) => {
  await service.setAnswer(late);
  const entry = enterAsManager(await managerLink('9000000004'), navigation);
  // Waits until the service has received the slow request, so that the login surely falls between
  // the request and its answer, which is held back for a second.
  await until(async () => (await service.calls(late.path)).length);
  service.logIn('lead-1');
  expect(await entry).toBe('failed');
  expect([personOf(getTokens().access_token), navigation.reset.mock.calls]).toEqual(['lead-1', []]);
});
