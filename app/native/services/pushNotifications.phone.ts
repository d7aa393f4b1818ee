/*
 * Checks on both phone systems how push messages and tokens reach the support chat, with the
 * Firebase and Freshchat SDKs mocked. It starts the notification service, then calls the handlers
 * registered with Firebase by hand, as the system would. The single test runs in one sequence, and
 * later expectations build on the tokens passed before.
 */
import {getToken, onTokenRefresh, setBackgroundMessageHandler} from '@react-native-firebase/messaging';
import {Platform} from 'react-native';
import {Freshchat} from 'react-native-freshchat-sdk';
import {freshChatApp} from './analytics/chat';
import {initNotificationService} from './pushNotifications';

jest.mock('#/platform/vendors/firebase', () => ({hasFirebase: () => true}));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getToken: jest.fn(async () => 'first'),
  onMessage() {},
  onTokenRefresh: jest.fn(),
  setBackgroundMessageHandler: jest.fn(),
}));
jest.mock('react-native-freshchat-sdk', () => ({
  FreshchatConfig: class {},
  FreshchatUser: class {},
  Freshchat: {
    init: jest.fn(),
    setUser() {},
    identifyUser() {},
    resetUser() {},
    setPushRegistrationToken: jest.fn(),
    isFreshchatNotification: jest.fn((data: {source?: string}, tell: (is: boolean) => void) =>
      tell(mockIsOn() && data.source === 'freshchat_user'),
    ),
    handlePushNotification: jest.fn(),
  },
}));
// The chat code finds a logged-in lead here without a real store.
jest.mock('#/state/store', () => ({getState: () => ({user: {leadID: 'lead-1'}})}));
// The rest of the configuration stays real; only the chat's two settings are filled in.
jest.mock('./config', () => {
  const config = jest.requireActual('./config');
  return {...config, AppConfig: {...config.AppConfig, FRESHCHAT_APP_ID: 'id', FRESHCHAT_APP_KEY: 'key'}};
});

const sdk = jest.mocked(Freshchat);
/**
 * Jest lets a mock factory use an outer variable only if its name begins with "mock". The mocked
 * SDK recognises a reply only after `init`, so on Android the reply is shown only if the chat was
 * started before it was asked.
 */
const mockIsOn = () => sdk.init.mock.calls.length > 0;
const isAndroid = Platform.OS === 'android';
const passed = () => sdk.setPushRegistrationToken.mock.calls.flat();

test('a reply from support is shown, also if it has woken the app, and whoever logs in hears of theirs', async () => {
  await initNotificationService();
  expect(getToken).toHaveBeenCalled();
  const reply = {source: 'freshchat_user'};
  // The handler is the second argument of the registration, after the messaging instance.
  await jest.mocked(setBackgroundMessageHandler).mock.lastCall?.[1]({data: reply} as never);
  expect(sdk.handlePushNotification.mock.calls).toEqual(isAndroid ? [[reply]] : []);

  // The chat takes Android's token alone, also from somebody who isn't logged in.
  expect(passed()).toEqual(isAndroid ? ['first'] : []);
  freshChatApp.initFreshChat();
  freshChatApp.clearFreshChatUser();
  freshChatApp.initFreshChat();
  // The second "first" comes from starting the chat again after the user was cleared: the token is
  // handed over anew, without a refresh.
  expect(passed()).toEqual(isAndroid ? ['first', 'first'] : []);
  jest.mocked(onTokenRefresh).mock.lastCall?.[1]('second');
  expect(passed()).toEqual(isAndroid ? ['first', 'first', 'second'] : []);
});
