import {LogBox, StatusBar} from 'react-native';
import {deviceOS} from '#/platform/os';
import {keepSplash} from '#/platform/splash';
import {initializeAppsFlyer} from '#/services/analytics/attribution';
import {initializeMoEngage, registerMoEngageiOSPush} from '#/services/analytics/marketing';
import {initializeAmplitudeSDK} from '#/services/analytics/productAnalytics';
import {initializeClaritySDK} from '#/services/analytics/sessionRecording';
import {Authenticator} from '#/services/authenticator';
import {BASE_URL} from '#/services/client';
import {AppConfig} from '#/services/config';
import {initSentry} from '#/services/errorReporting';
import {KovaStoreGetAsync} from '#/services/kovaStore';
import {initNotificationService} from '#/services/pushNotifications';
import {fetchFirebaseRemoteConfig} from '#/services/remoteConfig';
import {AppIntro, AppWrapper} from './firstScreens';
import {askAhead} from './startUp';

/** Before anything is drawn, and without waiting for any of it. */
export function startServices() {
  keepSplash();
  // A message may have woken the app, and is shown without a screen.
  initNotificationService();
  if (deviceOS() === 'ios') StatusBar.setBarStyle('dark-content');
  LogBox.ignoreAllLogs();
  initSentry();
  initializeAmplitudeSDK();
  initializeAppsFlyer();
  initializeClaritySDK();
  initializeMoEngage();
  registerMoEngageiOSPush();
  fetchFirebaseRemoteConfig();
  new Authenticator().initializeAuthenticator(BASE_URL.KOVANTRA_API_URL, AppConfig.AUTH_APPLICATION_ID);
  askAhead();
  loadFirstScreen();
}

/** Loads the first screen's code while the loader is drawn and the service is asked. */
async function loadFirstScreen() {
  const {app_intro_shown} = await KovaStoreGetAsync();
  (app_intro_shown ? AppWrapper : AppIntro).warm();
}
