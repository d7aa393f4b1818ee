import {isSameData} from '#/domain/utilities';
import {crashReports} from '#/platform/vendors/crashReports';
import {firebaseAnalytics} from '#/platform/vendors/firebaseAnalytics';
import {remoteValues} from '#/platform/vendors/remoteValues';
import {remoteValuesFetched} from '#/state/appStateSlice';
import {dispatch, useAppSelector} from '#/state/store';
import {isImpersonated} from './impersonation';

/** Null while a relationship manager acts for the customer: what they do isn't counted as the customer's. */
export const firebaseApp = () =>
  isImpersonated()
    ? null
    : {crashlytics: crashReports, analytics: firebaseAnalytics, remoteConfig: remoteValues};

// Taken at the start, before a relationship manager can act for the customer: managers then see the customer's variants.
const firebase = firebaseApp();

const TWELVE_HOURS = 43_200_000;

/** Runs once, at the start. Until it is done, and when it fails, the values fetched last are used. */
export const fetchFirebaseRemoteConfig = async () => {
  try {
    await firebase?.remoteConfig.setDefaults({awesome_new_feature: 'disabled'});
    await firebase?.remoteConfig.setInterval(TWELVE_HOURS);
    await firebase?.remoteConfig.fetchAndActivate();
    dispatch(remoteValuesFetched());
  } catch {}
};

/** A key that nobody has set gives "", false, 0 or, as JSON, undefined. */
export function getRemoteValue(key: string, type: 'string'): string | undefined;
export function getRemoteValue(key: string, type: 'boolean'): boolean | undefined;
export function getRemoteValue(key: string, type: 'number'): number | undefined;
export function getRemoteValue(key: string, type?: 'json'): unknown;
export function getRemoteValue(key: string, type = 'json') {
  const values = firebase?.remoteConfig;
  if (type === 'string') return values?.text(key);
  if (type === 'boolean') return values?.boolean(key);
  if (type === 'number') return values?.number(key);
  try {
    return JSON.parse(values?.text(key) ?? '');
  } catch {
    return undefined;
  }
}

/** `getRemoteValue` for components: it follows the values that arrive after the start. */
export function useRemoteValue(key: string, type: 'string'): string | undefined;
export function useRemoteValue(key: string, type: 'boolean'): boolean | undefined;
export function useRemoteValue(key: string, type: 'number'): number | undefined;
export function useRemoteValue(key: string, type?: 'json'): unknown;
export function useRemoteValue(key: string, type = 'json') {
  return useAppSelector(() => getRemoteValue(key, type as 'json'), isSameData);
}

export const getRCValue = (key: string) => getRemoteValue(key, 'string') ?? '';
