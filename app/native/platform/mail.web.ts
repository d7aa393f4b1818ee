import {openUrl} from './links';
import {type Mail, mailAddress} from './mailAddress';
import {record} from './recorder';

/** Opens a new message. */
export const composeMail = (mail: Mail): Promise<void> => openUrl(mailAddress(mail));

/** Opens the mail app's inbox; false without a mail app. */
export async function openInbox(): Promise<boolean> {
  record('mail', 'openInbox');
  return false;
}
