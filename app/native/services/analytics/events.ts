import {firebaseAnalytics} from '#/platform/vendors/firebaseAnalytics';
import {isImpersonated} from '../impersonation';
import {trackMoEngageEvent} from './marketing';
import {logAmplitudeEvent} from './productAnalytics';

type Properties = Record<string, unknown>;

/** Product analytics and marketing automation: where most events of a phone go. */
export const commonTrackEventApp = (eventName: string, properties: Properties = {}) => {
  logAmplitudeEvent(eventName, properties);
  trackMoEngageEvent(eventName, properties);
};

/** Product analytics alone. */
export const commonTrackEvent = (eventName: string, properties?: Properties) =>
  logAmplitudeEvent(eventName, properties);

export const commonTrackEventWeb = commonTrackEvent;

let reachesFirebase: boolean | undefined;

/** Decided at the first event: if somebody impersonates then, nothing is ever sent. Later impersonations change nothing. */
export const logFirebaseEvent = (eventName: string, params: Properties = {}) => {
  reachesFirebase ??= !isImpersonated();
  if (reachesFirebase) firebaseAnalytics.logEvent(eventName, params);
};

/** The record without its null and unset values; anything but a record as it is. */
export const filterNullUndefinedKeys = <Value>(value: Value): Value =>
  typeof value === 'object' && value !== null
    ? (Object.fromEntries(
        Object.entries(value).filter(([, held]) => held !== null && held !== undefined),
      ) as Value)
    : value;

/** Events carry the bucket of an amount, never the amount: the first bound that it doesn't exceed. */
const bucketOf = (bounds: number[]) => (amount: unknown) => {
  if (typeof amount !== 'number') return -1;
  const code = bounds.findIndex(bound => amount <= bound);
  return code === -1 ? bounds.length : code;
};

export const mapSipAmountToSipCode = bucketOf([0, 1000, 5000, 10000, 20000, 50000]);
export const mapInvestedAmountToCode = bucketOf([300, 50000, 100000, 500000, 1000000, 2500000]);

const send = (eventName: string, properties?: Properties) =>
  commonTrackEventApp(eventName, filterNullUndefinedKeys(properties));

/** Events of start-up, one-time passwords and diagnostics. */
export const commonEvents = {
  appOpen: {onLoad: send},
  otp: {onLoad: send, onClick: send},
  actionItem: {onClick: send},
};
