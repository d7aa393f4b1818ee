import {recorded} from '../recorder';
import type {FirebaseAnalytics} from './vendors';

export const firebaseAnalytics = recorded<FirebaseAnalytics>('firebaseAnalytics', {
  measureConversion: async () => {},
  appInstanceId: async () => 'browser',
});
