import {useState} from 'react';
import {canOpenUrl, initialUrl, openUrl} from '#/platform/links';
import {deviceOS} from '#/platform/os';
import {launchNotification} from '#/platform/vendors/push';
import {setInitRedirected} from '#/state/appStateSlice';
import {useOnMount} from '#/state/hooks';
import {getState, useAppDispatch} from '#/state/store';

/** Opens the link that launched the app, once per start. Returns whether it is still doing so. */
export function usePushNotificationRedirect() {
  const dispatch = useAppDispatch();
  const [isPending, setIsPending] = useState(() => !getState().appState.hasInitRedirected);

  async function redirectToDeepLink(link: string) {
    try {
      await openIfKnown(link);
      // From now on the app handles links itself, beginning with this one.
      dispatch(setInitRedirected(true));
    } catch {
      // Tried again when the tab is opened the next time.
    }
    setIsPending(false);
  }

  useOnMount(() => {
    if (getState().appState.hasInitRedirected) return;
    launchNotificationLink().then(
      link => {
        if (link) redirectToDeepLink(link);
      },
      () => {},
    );
    initialUrl().then(
      link => redirectToDeepLink(link ?? ''),
      () => redirectToDeepLink(''),
    );
  });
  return isPending;
}

async function openIfKnown(link: string) {
  if (link && (await canOpenUrl(link))) await openUrl(link);
}

/** The link of the notification whose tap launched the app. */
async function launchNotificationLink() {
  const {data, userInteraction} = (await launchNotification()) ?? {};
  if (!data || !userInteraction) return '';
  const link =
    deviceOS() === 'ios'
      ? (data.app_extra as {moe_deeplink?: unknown} | null)?.moe_deeplink
      : data.gcm_webUrl;
  return typeof link === 'string' ? link : '';
}
