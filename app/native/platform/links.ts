import {Linking} from 'react-native';
import {deliver, type LinkListener, onOwnLink} from './ownLinks';
import {takeRestart} from './restarted';

let launchLink: Promise<string | null> | undefined;
let launchedBy: string | null = null;

/**
 * The link that launched the app, the same as long as it runs. Null after the app has restarted itself: the next person
 * didn't follow the link.
 */
export const initialUrl = () => {
  launchLink ??= takeRestart().then(async isRestarted => {
    if (!isRestarted) launchedBy = await Linking.getInitialURL();
    return launchedBy;
  });
  return launchLink;
};

/** Tells each link to the app that arrives while it runs. */
export function onUrl(listener: LinkListener) {
  const subscription = Linking.addEventListener('url', event => listener(event.url));
  const stop = onOwnLink(listener);
  return () => {
    subscription.remove();
    stop();
  };
}

/** A web address that launched the app is its own too: handed back to iOS, it would open in the browser. */
const isOwn = (url: string) => url.startsWith('kovantra://') || url === launchedBy;

/** Opens an address with the app that it belongs to. The app's own links come back through `onUrl`. */
export const openUrl = async (url: string): Promise<void> => {
  // Own links don't go through the system: it may deliver them before anybody listens, or offer them, tokens and all, to
  // another app.
  if (isOwn(url)) deliver(url);
  else await Linking.openURL(url);
};

export const canOpenUrl = async (url: string): Promise<boolean> => isOwn(url) || Linking.canOpenURL(url);
