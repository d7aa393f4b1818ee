/*
 * Starts the product analytics client and sends it events, the user's id and properties.
 * Impersonation is read once, when the client starts, so a later change doesn't move events to the
 * other project.
 */
import {buildNumber, versionName} from '#/platform/deviceInfo';
import {productAnalytics} from '#/platform/vendors/productAnalytics';
import {AppConfig} from '../config';
import {isImpersonated} from '../impersonation';

type Properties = Record<string, unknown>;

/** A relationship manager's visit is counted in a project of its own. */
export const initializeAmplitudeSDK = () =>
  productAnalytics.start(
    isImpersonated() ? AppConfig.IMPERSONATE_AMPLITUDE_API_KEY : AppConfig.AMPLITUDE_API_KEY,
  );

export const logAmplitudeEvent = (eventName: string, properties?: Properties) =>
  productAnalytics.track(eventName, {...properties});

export const setAmplitudeUserProps = (properties: Properties = {}) => {
  // An empty record makes no call, so `setAmplitudeUserId` without properties sets the id alone.
  if (Object.keys(properties).length) productAnalytics.identify(properties);
};

export const setAmplitudeUserId = (userId: string, properties?: Properties) => {
  productAnalytics.setUserId(userId);
  setAmplitudeUserProps(properties);
};

/**
 * Read once, when the module loads, and the same for the whole run.
 */
const appVersionParams = {
  app_bundle_version: AppConfig.BUNDLE_VERSION,
  app_build_number: buildNumber(),
  app_version: versionName(),
};

export const setAppVersionUserProps = () => setAmplitudeUserProps(appVersionParams);
