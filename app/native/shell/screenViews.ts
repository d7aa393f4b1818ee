import {setClarityScreenName} from '#/services/analytics/sessionRecording';
import {firebaseApp} from '#/services/remoteConfig';
import {getCurrentRouteName} from '#/state/navigationRef';

let lastRouteName = '';

/** The screen on which the app stood after it last moved; "" until then. */
export const getLastRouteName = () => lastRouteName;

/** After every move: tells the recording and analytics which screen is open now. */
export function noteScreenView() {
  const name = getCurrentRouteName();
  if (name !== lastRouteName) {
    setClarityScreenName(name);
    firebaseApp()?.analytics.logScreenView({screen_name: name, screen_class: name});
  }
  lastRouteName = name;
}
