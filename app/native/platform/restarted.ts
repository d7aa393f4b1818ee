import {storage} from './storage';

const RESTARTED = 'restarted';

/** Tells the next run that it isn't the phone that started it. */
export const noteRestart = () => storage.set(RESTARTED, 'true').catch(() => {});

/** Whether the app has restarted itself; tells it once. */
export async function takeRestart() {
  const isRestarted = await storage.get(RESTARTED).catch(() => null);
  if (isRestarted) await storage.remove(RESTARTED).catch(() => {});
  return isRestarted !== null;
}
