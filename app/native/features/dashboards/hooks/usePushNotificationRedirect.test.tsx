/*
 * Tests the hook that opens the link or the tapped notification that launched the app. The
 * platform modules are mocked, while the real store keeps the flag that says the launch was dealt
 * with. `visit` mounts the hook anew and returns its result with that flag, so calling it twice
 * shows whether a later mount tries again.
 */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {canOpenUrl, initialUrl, openUrl} from '#/platform/links';
import {deviceOS} from '#/platform/os';
import {launchNotification} from '#/platform/vendors/push';
import {store} from '#/shell/store';
import {setInitRedirected} from '#/state/appStateSlice';
import {usePushNotificationRedirect} from './usePushNotificationRedirect';

jest.mock('#/platform/links', () => ({initialUrl: jest.fn(), canOpenUrl: jest.fn(), openUrl: jest.fn()}));
jest.mock('#/platform/vendors/push', () => ({launchNotification: jest.fn()}));
jest.mock('#/platform/os', () => ({...jest.requireActual('#/platform/os'), deviceOS: jest.fn()}));

const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>;
const visit = async () => {
  // The asynchronous `act` lets the hook's promises settle before the result is read.
  const {result} = await act(async () => renderHook(usePushNotificationRedirect, {wrapper}));
  return {isPending: result.current, isDone: store.getState().appState.hasInitRedirected};
};

const LINK = 'kovantra://go/invest_path';
const TAPPED = 'kovantra://go/notifications';
/**
 * Android's payload holds the link in this field; the iOS case below nests it in `app_extra`.
 */
const android = {gcm_webUrl: TAPPED};

beforeEach(() => {
  // This also removes the mocks' implementations, so `canOpenUrl` has to get its own again below.
  jest.resetAllMocks();
  // The store outlives each test, and a flag left true would keep the next one from opening
  // anything.
  store.dispatch(setInitRedirected(false));
  jest.mocked(canOpenUrl).mockImplementation(async url => url.startsWith('kovantra:'));
});

test.each([
  ['neither', 'android', null, null, []],
  ['a link', 'android', LINK, null, [LINK]],
  ['a link that nothing opens', 'android', 'other://x', null, []],
  ['a tapped notification', 'android', null, {data: android, userInteraction: true}, [TAPPED]],
  ['one that was only delivered', 'android', null, {data: android, userInteraction: false}, []],
  ['the other phone’s notification', 'ios', null, {data: android, userInteraction: true}, []],
  [
    'a tapped notification on iOS',
    'ios',
    null,
    {data: {app_extra: {moe_deeplink: TAPPED}}, userInteraction: true},
    [TAPPED],
  ],
] as const)('launched by %s', async (_, os, link, notification, opened) => {
  jest.mocked(deviceOS).mockReturnValue(os);
  jest.mocked(initialUrl).mockResolvedValue(link);
  jest.mocked(launchNotification).mockResolvedValue(notification);
  expect(await visit()).toEqual({isPending: false, isDone: true});
  expect(jest.mocked(openUrl).mock.calls).toEqual(opened.map(url => [url]));
  await visit();
  // Still one call after two visits: once the flag is set, the launch link isn't even asked for.
  expect(initialUrl).toHaveBeenCalledTimes(1);
});

test('a link that couldn’t be opened is tried again at the next visit', async () => {
  jest.mocked(initialUrl).mockResolvedValue(LINK);
  jest.mocked(launchNotification).mockRejectedValue(new Error('no push service'));
  // Only the first attempt fails; the next call falls back to the plain mock and counts as opened.
  jest.mocked(openUrl).mockRejectedValueOnce(new Error('busy'));
  // After the failure home is no longer held up, but the flag stays false, which is what allows
  // the second attempt.
  expect(await visit()).toEqual({isPending: false, isDone: false});
  expect(await visit()).toEqual({isPending: false, isDone: true});
  expect(openUrl).toHaveBeenCalledTimes(2);
});
