import type {Attribution, CampaignLink} from './vendors';

const sdk = () => (require('react-native-appsflyer') as typeof import('react-native-appsflyer')).default;

let isOn = false;
const off = () => Promise.reject(new Error('Attribution is off'));

export const attribution: Attribution = {
  start({devKey, appId, authorisationWait, onDeepLink}) {
    isOn = devKey !== '';
    if (!isOn) return;
    sdk().onDeepLink(result => onDeepLink(result as CampaignLink));
    sdk().initSdk(
      {
        devKey,
        appId,
        isDebug: false,
        onInstallConversionDataListener: true,
        onDeepLinkListener: true,
        timeToWaitForATTUserAuthorization: authorisationWait,
      },
      () => {},
      () => {},
    );
  },
  logEvent(name, values) {
    if (isOn)
      sdk().logEvent(
        name,
        values,
        () => {},
        () => {},
      );
  },
  setCustomerId(id) {
    if (isOn) sdk().setCustomerUserId(id);
  },
  setAdditionalData(data) {
    if (isOn) sdk().setAdditionalData(data);
  },
  setInviteLinkId(id, done) {
    if (isOn) sdk().setAppInviteOneLinkID(id, done);
  },
  inviteLink: params =>
    isOn
      ? new Promise((resolve, reject) =>
          sdk().generateInviteLink(params, link => resolve(String(link)), reject),
        )
      : off(),
  deviceId: () =>
    isOn
      ? new Promise((resolve, reject) =>
          sdk().getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id))),
        )
      : off(),
};
