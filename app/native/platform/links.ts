import {Linking} from 'react-native';
import {takeRestart} from './restarted';

let launchLink: Promise<string | null> | undefined;

/** The link that launched the app, the same as long as it runs. After a restart none: the next person didn't follow it. */
export const initialUrl = () => {
  launchLink ??= takeRestart().then(isRestarted => (isRestarted ? null : Linking.getInitialURL()));
  return launchLink;
};

/** Tells each link to the app that arrives while it runs. */
export function onUrl(listener: (url: string) => void) {
  const subscription = Linking.addEventListener('url', event => listener(event.url));
  return () => subscription.remove();
}

/** Opens an address with the app that it belongs to. The app's own links come back through `onUrl`. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

export const canOpenUrl = (url: string): Promise<boolean> => Linking.canOpenURL(url);
