export type PushData = Record<string, unknown>;

export type PushMessage = {
  data: PushData;
  /** The person tapped the notification. */
  userInteraction: boolean;
  /** It arrived while the app was on the screen. */
  foreground: boolean;
  /** Tells the system that the message is dealt with; call it once. */
  finish: () => void;
};

export type PushHandlers = {onToken: (token: string) => void; onMessage: (message: PushMessage) => void};

export type PushChannel = {
  id: string;
  name: string;
  description: string;
  /** 1 (hidden) to 5 (urgent). */
  importance: 1 | 2 | 3 | 4 | 5;
  vibrate: boolean;
};

export type LocalNotification = {
  id: string;
  title: string;
  body: string;
  subtitle?: string;
  /** Comes back as the message's `data` when the notification is tapped. */
  data: PushData;
  channelId?: string;
  color?: string;
  /** Address of a picture. */
  image?: string;
};

export type LaunchNotification = {data: PushData; userInteraction: boolean};
