import {offerControls} from '../page';
import {device, record} from '../recorder';
import type {LaunchNotification, LocalNotification, PushChannel, PushData, PushHandlers} from './pushTypes';

let handlers: PushHandlers | undefined;

/** Receives tokens, messages and taps. Called again, the new handlers take the place of the old ones. */
export function configurePush(next: PushHandlers) {
  handlers = next;
  pushToken().then(token => handlers?.onToken(token));
}

/** Android only: notifications need a channel that exists. */
export const createChannel = async (_channel: PushChannel): Promise<void> => {};

export async function showNotification(notification: LocalNotification): Promise<void> {
  record('push', 'show', notification);
}

/** The number on the app's icon (iOS). */
export const setBadge = (count: number) => record('push', 'setBadge', count);

/** The notification whose tap launched the app; only the first call gets it. */
export async function launchNotification(): Promise<LaunchNotification | null> {
  const notification = device.launchNotification;
  device.launchNotification = null;
  return notification;
}

/** "" without a push service. */
export const pushToken = async (): Promise<string> => 'browser-push-token';

const listeners = new Set<(token: string) => void>();
export function onPushToken(listener: (token: string) => void): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

offerControls({
  /** Delivers a push message; `{userInteraction: true}` makes it a tap. */
  push: (data: PushData, {userInteraction = false, foreground = true} = {}) =>
    new Promise<void>(finish =>
      handlers ? handlers.onMessage({data, userInteraction, foreground, finish}) : finish(),
    ),
  pushToken: (token: string) => {
    for (const listener of listeners) listener(token);
  },
});
