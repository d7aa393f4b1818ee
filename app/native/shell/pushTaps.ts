import {openExternalLink} from '#/services/analytics/urls';
import {KovaStoreGetAsync} from '#/services/kovaStore';
import {setPushBadgeCount, type Tap} from '#/services/pushNotifications';
import {judgeLink} from './linkGate';
import {openAfterLogin} from './links';

/** A marketing message leads to a screen, through the login: the link waits until the home screen stands. */
export async function followPush({push_from, gcm_webUrl}: Tap, mayOpenLinks: boolean) {
  setPushBadgeCount(0);
  if (push_from !== 'moengage' || !mayOpenLinks || !gcm_webUrl) return;
  const {is_logged_in, user} = await KovaStoreGetAsync();
  if (!is_logged_in) return;

  const link = String(gcm_webUrl);
  const {screen, outside} = judgeLink(link);
  if (outside) openExternalLink(outside);
  else if (screen && user) openAfterLogin(link, is_logged_in);
  else if (screen) openExternalLink(link);
}
