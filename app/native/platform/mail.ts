import {isAvailableAsync} from 'expo-mail-composer';
import {Linking, Platform} from 'react-native';
import type {Mail} from './mailAddress';
import {mailAddress} from './mailAddress';

/** Opens a new message; false without a mail app. */
export const composeMail = (mail: Mail): Promise<boolean> =>
  Linking.openURL(mailAddress(mail)).then(
    () => true,
    () => false,
  );

/** Opens the mail app where its messages are; false without one. */
export async function openInbox(): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  if (Platform.OS === 'ios') await Linking.openURL('message:');
  else await Linking.sendIntent('android.intent.action.MAIN');
  return true;
}
