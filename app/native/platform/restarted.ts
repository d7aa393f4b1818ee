import {storage} from './storage';

const RESTARTED = 'restarted';

/** Notes for the next run that the app has restarted itself. */
export const noteRestart = () => storage.set(RESTARTED, 'true').catch(() => {});

/** Whether the app has restarted itself. Only the first call after the restart gives true. */
export async function takeRestart() {
  const isRestarted = await storage.get(RESTARTED).catch(() => null);
  if (isRestarted) await storage.remove(RESTARTED).catch(() => {});
  return isRestarted !== null;
}
