import {Linking} from 'react-native';
import {deliver, type LinkListener, onOwnLink} from './ownLinks';
import {takeRestart} from './restarted';

let launchLink: Promise<string | null> | undefined;
let launchedBy: string | null = null;

/** The link that launched the app, the same as long as it runs. After a restart none: the next person didn't follow it. */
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
  // Not by way of the system: it may bring the link back before anybody listens, or offer it, tokens and all, to another app.
  if (isOwn(url)) deliver(url);
  else await Linking.openURL(url);
};

export const canOpenUrl = async (url: string): Promise<boolean> => isOwn(url) || Linking.canOpenURL(url);
