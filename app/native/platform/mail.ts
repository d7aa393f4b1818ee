import {startActivityAsync} from 'expo-intent-launcher';
import {Linking, Platform} from 'react-native';
import {alert} from './alert';
import type {Mail} from './mailAddress';
import {mailAddress} from './mailAddress';

/** Opens a new message. A phone without a mail app says so, or the request would seem to be sent. */
export const composeMail = (mail: Mail): Promise<void> =>
  Linking.openURL(mailAddress(mail)).then(
    () => {},
    () => alert('No email app found on this device', `Please write to ${mail.to} from another one.`),
  );

/** With this flag the mail app opens as it was left, and the launch is answered at once. */
const FLAG_ACTIVITY_NEW_TASK = 0x10000000;

const launchMailApp = () =>
  startActivityAsync('android.intent.action.MAIN', {
    category: 'android.intent.category.APP_EMAIL',
    flags: FLAG_ACTIVITY_NEW_TASK,
  });

/** Opens the mail app's inbox; false without a mail app. */
export const openInbox = (): Promise<boolean> =>
  (Platform.OS === 'ios' ? Linking.openURL('message:') : launchMailApp()).then(
    () => true,
    () => false,
  );
