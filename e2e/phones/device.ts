// Stands for what the phone itself would answer. All of the app's code, and most packages' scripts, run unchanged.
import {runInThisContext} from 'node:vm';

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: require('./systemNetwork'),
}));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
jest.mock('react-native-teleport', () => require('react-native-teleport/jest'));
jest.mock('react-native-webview', () => require('./systemWebView'));
jest.mock('@shayrn/react-native-android-phone-number-hint', () => ({
  showPhoneNumberHint: () => Promise.reject(new Error('Dismissed')),
}));
jest.mock('react-native-razorpay', () => ({open: jest.fn()}));
jest.mock('react-native-share', () => ({__esModule: true, default: {open: jest.fn()}}));
jest.mock('react-native-play-install-referrer', () => ({
  PlayInstallReferrer: {getInstallReferrerInfo: (tell: (info: null) => void) => tell(null)},
}));
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {configure() {}},
  statusCodes: {},
}));
jest.mock('expo-notifications', () => {
  const allowed = async () => ({granted: true, status: 'granted'});
  return {
    ...jest.requireActual('expo-notifications/build/NotificationChannelManager.types'),
    ...jest.requireActual('expo-notifications/build/NotificationPermissions.types'),
    getPermissionsAsync: jest.fn(allowed),
    requestPermissionsAsync: allowed,
    setNotificationHandler() {},
    addNotificationResponseReceivedListener: jest.fn(),
    getLastNotificationResponse: jest.fn(() => null),
    clearLastNotificationResponse() {},
    setNotificationChannelAsync: jest.fn(async () => {}),
    setBadgeCountAsync: async () => {},
  };
});
jest.mock('expo-crypto', () => {
  const {randomUUID, randomFillSync} = require('node:crypto');
  return {randomUUID, getRandomValues: randomFillSync};
});
jest.mock('expo-secure-store', () => require('./systemSecrets'));
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: {statusBarHeight: 44, getWebViewUserAgentAsync: async () => 'Phone'},
}));
jest.mock('expo-tracking-transparency', () => ({
  requestTrackingPermissionsAsync: async () => ({granted: false}),
}));
jest.mock('expo/fetch', () => ({
  fetch: (url: string, request: RequestInit) => globalThis.fetch(url, request),
}));
jest.mock('expo-intent-launcher', () => ({startActivityAsync: jest.fn(async () => ({resultCode: 0}))}));
jest.mock('expo-application', () => ({
  nativeBuildVersion: '1',
  nativeApplicationVersion: '1.0.0',
  getAndroidId: () => 'phone',
  getIosIdForVendorAsync: async () => 'phone',
}));
jest.mock('expo-local-authentication', () => ({
  SecurityLevel: {NONE: 0},
  getEnrolledLevelAsync: async () => 0,
}));

// Node's own network functions replace those of React Native.
const network: object = runInThisContext('({fetch, Request, Response, Headers, ReadableStream})');
for (const [name, value] of Object.entries(network))
  Object.defineProperty(globalThis, name, {value, writable: true, configurable: true});
