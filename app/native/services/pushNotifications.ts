import {deviceOS} from '#/platform/os';
import {chat} from '#/platform/vendors/chat';
import {configurePush, createChannel, setBadge, showNotification} from '#/platform/vendors/push';
import type {PushChannel, PushData, PushMessage} from '#/platform/vendors/pushTypes';
import {freshChatApp} from './analytics/chat';
import {sendPushTokenToMoEngage} from './analytics/marketing';

/** What a tap hands on: the payload's fields, and the message as it was delivered. */
export type Tap = PushData & Partial<PushMessage>;
type TapHandler = (tap: Tap) => void;

const ACCENT = '#F58024';

const channel: PushChannel = {
  id: 'Default',
  name: 'Default',
  description: 'Receive kovantra notifications',
  importance: 4,
  vibrate: true,
};

export const setPushBadgeCount = (count = 0) => {
  if (deviceOS() === 'ios') setBadge(count);
};

const text = (...values: unknown[]) => {
  const first = values.find(value => value);
  return first === undefined ? undefined : String(first);
};

/** Shows a message that came as bare data, unless the system has already shown it. */
async function displayNotificationFromCustomData({data}: Pick<PushMessage, 'data'>) {
  const notification = {
    id: text(data.notificationId) ?? String(Date.now()),
    title: text(data.gcm_title) ?? '',
    body: text(data.body, data.gcm_alert) ?? '',
    data,
  };
  if (deviceOS() === 'ios') {
    const {image} = (data.expandableDetails ?? {}) as {image?: string};
    if (!('gcm.message_id' in data)) await showNotification({...notification, image});
    return;
  }
  if (notification.title)
    await showNotification({
      ...notification,
      body: text(data.big_text) ?? notification.body,
      subtitle: text(data.subText, data.gcm_alert),
      channelId: text(data.moe_channel_id) ?? channel.id,
      color: text(data.color) ?? ACCENT,
      image: text(data.mi_image_url),
    });
}

async function receive(message: PushMessage, onTap?: TapHandler) {
  try {
    if (await freshChatApp.isChatMessage(message.data)) {
      if (deviceOS() === 'android') chat.showMessage(message.data);
      return;
    }
    setPushBadgeCount(0);
    if (message.userInteraction) onTap?.({...message.data, ...message});
    else await displayNotificationFromCustomData(message);
  } finally {
    // The system may put the app to sleep from here on.
    message.finish();
  }
}

/** Shows messages from the very start, also those that woke the app. Taps are handled once `onTap` is given. */
export async function initNotificationService(onTap?: TapHandler) {
  // Android drops what is posted on a channel that isn't there yet.
  const prepared = createChannel(channel).catch(() => {});
  configurePush({
    onToken: token => {
      chat.passPushToken(token);
      sendPushTokenToMoEngage(token);
    },
    onMessage: message => prepared.then(() => receive(message, onTap)),
  });
  await prepared;
}
