import {Linking, Platform} from 'react-native';
import type {Mail} from './mailAddress';
import {mailAddress} from './mailAddress';

/** Opens a new message; false without a mail app. */
export const composeMail = (mail: Mail): Promise<boolean> =>
  Linking.openURL(mailAddress(mail)).then(
    () => true,
    () => false,
  );

/** Opens the mail app where its messages are; false without one. Android's opens with an empty new message. */
export const openInbox = (): Promise<boolean> =>
  Linking.openURL(Platform.OS === 'ios' ? 'message:' : 'mailto:').then(
    () => true,
    () => false,
  );
