import {openExternalLink} from '#/services/analytics/urls';
import {KovaStoreGetAsync} from '#/services/kovaStore';
import {setPushBadgeCount, type Tap} from '#/services/pushNotifications';
import {judgeLink} from './linkGate';
import {openAfterLogin} from './links';

/** A marketing message leads to a screen, through the login: the link waits until the home screen stands. */
export async function followPush({push_from, gcm_webUrl}: Tap, mayOpenLinks: boolean) {
  setPushBadgeCount(0);
  if (push_from !== 'moengage' || !mayOpenLinks || !gcm_webUrl) return;
  const record = await KovaStoreGetAsync();
  if (!record.is_logged_in) return;

  const link = String(gcm_webUrl);
  const {screen, outside} = judgeLink(link);
  if (outside) openExternalLink(outside);
  else if (screen && record.user) openAfterLogin(link, record);
  else if (screen) openExternalLink(link);
}
