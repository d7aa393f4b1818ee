import {openUrl} from '#/platform/links';
import {WEB_DOMAIN} from '#/services/config';
import {KovaStoreGetAsync} from '#/services/kovaStore';
import {setPushBadgeCount, type Tap} from '#/services/pushNotifications';
import {openAfterLogin} from './links';

const isOwn = (link: string) => link.startsWith('kovantra://') || link.startsWith(`${WEB_DOMAIN}/`);

/** A marketing message leads to a screen, through the login: the link waits until the home screen stands. */
export async function followPush({push_from, gcm_webUrl}: Tap, mayOpenLinks: boolean) {
  setPushBadgeCount(0);
  if (push_from !== 'moengage' || !mayOpenLinks || !gcm_webUrl) return;
  const {is_logged_in, user} = await KovaStoreGetAsync();
  if (!is_logged_in) return;

  const link = String(gcm_webUrl);
  if (!isOwn(link) || !user) return openUrl(link);
  openAfterLogin(link, is_logged_in);
}
