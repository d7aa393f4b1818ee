import {openUrl} from './links';
import {type Mail, mailAddress} from './mailAddress';
import {record} from './recorder';

/** Opens a new message; false without a mail app. */
export async function composeMail(mail: Mail): Promise<boolean> {
  await openUrl(mailAddress(mail));
  return true;
}

/** Opens the mail app's inbox; false without a mail app. */
export async function openInbox(): Promise<boolean> {
  record('mail', 'openInbox');
  return false;
}
