import {randomId} from './randomId';
import {storage} from './storage';

export const buildNumber = () => '1000';
export const versionName = () => '10.0.0';

/** The maker's name for the model, such as "iPad8,1". */
export const modelId = () => 'browser';

const KEY = 'device_id';

async function findId() {
  const known = await storage.get(KEY);
  if (known) return known;
  const id = randomId();
  await storage.set(KEY, id);
  return id;
}

let id: Promise<string> | undefined;

/** Stays the same for the installation and asks for no permission. */
export const deviceId = (): Promise<string> => {
  id ??= findId();
  return id;
};

/** The text for the User-Agent header; null where the app can't set it. */
export const userAgent = async (): Promise<string | null> => null;

/** Whether the screen has a notch: its status bar is then taller than the classic 20 points. */
export const hasNotch = () => false;
