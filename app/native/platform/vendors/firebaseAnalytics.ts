import {hasFirebase} from './firebase';
import type {FirebaseAnalytics} from './vendors';

const sdk = () =>
  require('@react-native-firebase/analytics') as typeof import('@react-native-firebase/analytics');

export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent(name, params) {
    if (hasFirebase()) sdk().logEvent(sdk().getAnalytics(), name, params);
  },
  logScreenView(screen) {
    if (hasFirebase()) sdk().logEvent(sdk().getAnalytics(), 'screen_view', screen);
  },
  setUserId(id) {
    if (hasFirebase()) sdk().setUserId(sdk().getAnalytics(), id);
  },
  setUserProperty(name, value) {
    if (hasFirebase()) sdk().setUserProperties(sdk().getAnalytics(), {[name]: value});
  },
  async measureConversion(contact) {
    if (!hasFirebase()) return;
    const analytics = sdk().getAnalytics();
    if ('email' in contact)
      await sdk().initiateOnDeviceConversionMeasurementWithEmailAddress(analytics, contact.email);
    else await sdk().initiateOnDeviceConversionMeasurementWithPhoneNumber(analytics, contact.phone);
  },
  appInstanceId: async () => (hasFirebase() ? sdk().getAppInstanceId(sdk().getAnalytics()) : null),
};
