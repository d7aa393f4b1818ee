import {deliver, onOwnLink} from './ownLinks';
import {ownOrigin} from './page';
import {record} from './recorder';

/** The link that launched the app, the same as long as it runs. The page's own address is never one. */
export const initialUrl = async (): Promise<string | null> =>
  typeof window === 'undefined' ? null : new URLSearchParams(window.location.search).get('link');

/** Tells each link to the app that arrives while it runs. */
export const onUrl = onOwnLink;

const webDomain = process.env.EXPO_PUBLIC_WEB_DOMAIN || `${ownOrigin}/site`;
const isOwn = (url: string) => url.startsWith('kovantra://') || url.startsWith(`${webDomain}/go/`);

/** Opens an address with the app that it belongs to. The app's own links come back through `onUrl`. */
export const openUrl = async (url: string): Promise<void> => {
  record('links', 'open', url);
  if (isOwn(url)) deliver(url);
  else if (/^https?:/.test(url)) window.open(url, '_blank', 'noopener');
  // Another program takes these; the page stays.
  else if (/^(tel|mailto|sms):/.test(url)) window.location.assign(url);
};

export const canOpenUrl = async (url: string): Promise<boolean> =>
  isOwn(url) || /^(https?|tel|mailto|sms):/.test(url);
