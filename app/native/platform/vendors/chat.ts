import type {Chat} from './vendors';

const sdk = () => require('react-native-freshchat-sdk') as typeof import('react-native-freshchat-sdk');

let isOn = false;

export const chat: Chat = {
  start({appId, appKey, domain, themeName}) {
    isOn = appId !== '' && appKey !== '';
    if (!isOn) return;
    const {Freshchat, FreshchatConfig} = sdk();
    const config = new FreshchatConfig(appId, appKey);
    Object.assign(config, {domain, themeName, cameraCaptureEnabled: false});
    Freshchat.init(config);
  },
  setUser({firstName, externalId}, failed) {
    if (!isOn) return;
    const {Freshchat, FreshchatUser} = sdk();
    const user = new FreshchatUser();
    Object.assign(user, {firstName, externalId});
    Freshchat.setUser(user, failed);
  },
  identify(externalId, failed) {
    if (isOn) sdk().Freshchat.identifyUser(externalId, null, failed);
  },
  setUserProperties(properties, failed) {
    if (isOn) sdk().Freshchat.setUserProperties(properties, failed);
  },
  showFaqs() {
    if (isOn) sdk().Freshchat.showFAQs();
  },
  showConversations() {
    if (isOn) sdk().Freshchat.showConversations();
  },
  resetUser() {
    if (isOn) sdk().Freshchat.resetUser();
  },
  passPushToken(token) {
    if (isOn) sdk().Freshchat.setPushRegistrationToken(token);
  },
  isChatMessage: data =>
    isOn
      ? new Promise(resolve => sdk().Freshchat.isFreshchatNotification(data, resolve))
      : Promise.resolve(false),
  showMessage(data) {
    if (isOn) sdk().Freshchat.handlePushNotification(data);
  },
};
