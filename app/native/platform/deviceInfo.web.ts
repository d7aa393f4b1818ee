import {randomId} from './randomId';

export const buildNumber = () => '1000';
export const versionName = () => '10.0.0';

/** The maker's name for the model, such as "iPad8,1". */
export const modelId = () => 'browser';

let id: string | null = null;

/** Stays the same for the installation and asks for no permission. */
export const deviceId = async () => {
  id ??= globalThis.localStorage?.getItem('device_id') ?? randomId();
  globalThis.localStorage?.setItem('device_id', id);
  return id;
};

/** The text for the User-Agent header; null where the app can't set it. */
export const userAgent = async (): Promise<string | null> => null;

/** Whether the screen has a notch: its status bar is then taller than the classic 20 points. */
export const hasNotch = () => false;
