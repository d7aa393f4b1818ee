import {cacheDirectory, downloadAsync} from 'expo-file-system/legacy';
import * as Notifications from 'expo-notifications';
import {AppState, Platform} from 'react-native';
import {askForNotifications} from '../permissions';
import {hasFirebase} from './firebase';
import type {LaunchNotification, LocalNotification, PushChannel, PushData, PushHandlers} from './pushTypes';

const sdk = () =>
  require('@react-native-firebase/messaging') as typeof import('@react-native-firebase/messaging');

let handlers: PushHandlers | undefined;

const deliver = (data: PushData = {}, userInteraction = false) =>
  new Promise<void>(finish => {
    const foreground = AppState.currentState === 'active';
    if (handlers) handlers.onMessage({data, userInteraction, foreground, finish});
    else finish();
  });

/** On iOS the fields of a remote message lie in its trigger; those of all others in its content. */
const dataOf = ({notification: {request}}: Notifications.NotificationResponse): PushData =>
  (request.trigger as Notifications.PushNotificationTrigger | null)?.payload ?? request.content.data ?? {};

/** Receives tokens, messages and taps. Called again, the new handlers take the place of the old ones. */
export function configurePush(next: PushHandlers) {
  const isFirst = !handlers;
  handlers = next;
  if (isFirst) listen();
  // Android's permission is asked for by the app's first screen.
  if (Platform.OS === 'ios') askForNotifications({badge: true}).catch(() => {});
  pushToken().then(
    token => token && handlers?.onToken(token),
    () => {},
  );
}

function listen() {
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
  Notifications.addNotificationResponseReceivedListener(response => {
    deliver(dataOf(response), true);
  });
  if (!hasFirebase()) return;
  onPushToken(token => handlers?.onToken(token));
  const {getMessaging, onMessage, setBackgroundMessageHandler} = sdk();
  // The package takes the message's id out of the data. On iOS it is put back, as it tells that the system has shown the message.
  const receive = ({data, messageId}: {data?: PushData; messageId?: string}) =>
    deliver(Platform.OS === 'ios' && messageId ? {...data, 'gcm.message_id': messageId} : data);
  onMessage(getMessaging(), receive);
  setBackgroundMessageHandler(getMessaging(), receive);
}

/** The package numbers importance differently from Android. */
function importanceOf(level: PushChannel['importance']) {
  const {MIN, LOW, DEFAULT, HIGH, MAX} = Notifications.AndroidImportance;
  return {1: MIN, 2: LOW, 3: DEFAULT, 4: HIGH, 5: MAX}[level];
}

/** Android only: notifications need a channel that exists. */
export async function createChannel({id, importance, vibrate, ...channel}: PushChannel): Promise<void> {
  if (Platform.OS === 'android')
    await Notifications.setNotificationChannelAsync(id, {
      ...channel,
      importance: importanceOf(importance),
      enableVibrate: vibrate,
      sound: 'default',
    });
}

/** iOS shows only pictures that lie on the phone, so they are downloaded. Our own notifications on Android have none. */
async function fetchPicture(url?: string) {
  if (!url || Platform.OS !== 'ios') return;
  try {
    // The address comes from outside. Only its file ending is used, by which iOS tells the kind of picture.
    const [ending = ''] = /\.\w+$/.exec(new URL(url).pathname) ?? [];
    const {uri} = await downloadAsync(url, `${cacheDirectory}push-${Date.now()}${ending}`);
    return [{identifier: 'picture', url: uri, type: null}];
  } catch {}
}

export async function showNotification(notification: LocalNotification): Promise<void> {
  const {id, channelId, image, ...content} = notification;
  await Notifications.scheduleNotificationAsync({
    identifier: id,
    content: {...content, attachments: await fetchPicture(image), sound: 'default'},
    trigger: channelId ? {channelId} : null,
  });
}

/** The number on the app's icon (iOS). */
export function setBadge(count: number) {
  if (Platform.OS === 'ios') Notifications.setBadgeCountAsync(count);
}

/** The notification whose tap launched the app; only the first call gets it. */
export async function launchNotification(): Promise<LaunchNotification | null> {
  const response = Notifications.getLastNotificationResponse();
  if (!response) return null;
  Notifications.clearLastNotificationResponse();
  return {data: dataOf(response), userInteraction: true};
}

/** "" without a push service. */
export const pushToken = async (): Promise<string> =>
  hasFirebase() ? sdk().getToken(sdk().getMessaging()) : '';

export const onPushToken = (listener: (token: string) => void): (() => void) =>
  hasFirebase() ? sdk().onTokenRefresh(sdk().getMessaging(), listener) : () => {};
