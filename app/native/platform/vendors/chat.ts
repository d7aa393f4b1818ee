import {Platform} from 'react-native';
import type {Chat} from './vendors';

const sdk = () => require('react-native-freshchat-sdk') as typeof import('react-native-freshchat-sdk');

let isOn = false;

let pushToken = '';
/** The token that the chat has for its present user. */
let passed = '';

/** Android alone: an iPhone's chat takes Apple's own token, and this is Firebase's. */
function passToken() {
  if (!isOn || Platform.OS !== 'android' || pushToken === passed) return;
  passed = pushToken;
  sdk().Freshchat.setPushRegistrationToken(pushToken);
}

export const chat: Chat = {
  start({appId, appKey, domain, themeName}) {
    isOn = appId !== '' && appKey !== '';
    if (!isOn) return;
    const {Freshchat, FreshchatConfig} = sdk();
    const config = new FreshchatConfig(appId, appKey);
    Object.assign(config, {domain, themeName, cameraCaptureEnabled: false});
    Freshchat.init(config);
    passToken();
  },
  setUser({firstName, externalId}, failed) {
    if (!isOn) return;
    const {Freshchat, FreshchatUser} = sdk();
    const user = new FreshchatUser();
    Object.assign(user, {firstName, externalId});
    Freshchat.setUser(user, failed);
    passToken();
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
    passed = '';
  },
  // It comes before the chat has started.
  passPushToken(token) {
    pushToken = token;
    passToken();
  },
  isChatMessage: data =>
    isOn
      ? new Promise(resolve => sdk().Freshchat.isFreshchatNotification(data, resolve))
      : Promise.resolve(false),
  showMessage(data) {
    if (isOn) sdk().Freshchat.handlePushNotification(data);
  },
};
