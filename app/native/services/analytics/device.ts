import {BIOMETRIC_MIN_PLATFORM_VERSION} from '#/domain/numbers';
import {hasNotch, modelId} from '#/platform/deviceInfo';
import {apiLevel, deviceOS} from '#/platform/os';
import {attribution} from '#/platform/vendors/attribution';
import {pushToken} from '#/platform/vendors/push';
import {isImpersonated} from '../impersonation';
import {commonTrackEventApp} from './events';
import {setAmplitudeUserProps} from './productAnalytics';

/** These tablets have no home button, and report no notch. */
const notchedModels = /^iPad(8|13),/;

export const isIphoneWithNotch = () => deviceOS() === 'ios' && (hasNotch() || notchedModels.test(modelId()));

/** What the device's owner calls the way to unlock it. */
export function authenticationTypeLabel() {
  if (deviceOS() === 'ios') return isIphoneWithNotch() ? 'Face ID' : 'Touch ID';
  return apiLevel() < BIOMETRIC_MIN_PLATFORM_VERSION ? 'fingerprint' : 'biometric';
}

/** The push token under which the service registers this device; empty while a manager impersonates. */
export async function getSyncDeviceToken(leadId?: string | null, appsFlyerId?: string | null) {
  const impersonated = isImpersonated();
  if (!leadId || !appsFlyerId) return '';
  const token = await pushToken();
  return impersonated ? '' : token;
}

/** Hands the attribution service's id of this device to `callback`, or the error and an empty id. */
export async function getAppsFlyerID(callback: (result: {error: unknown; appsFlyerUID: string}) => void) {
  let id: string;
  try {
    id = await attribution.deviceId();
  } catch (error) {
    commonTrackEventApp('Something Went Wrong Error', {
      error_message: 'Error while getting AppsFlyer UID',
      error_log: error,
    });
    callback({error, appsFlyerUID: ''});
    return;
  }
  setAmplitudeUserProps({apps_flyer_id: id});
  callback({error: '', appsFlyerUID: id});
}
