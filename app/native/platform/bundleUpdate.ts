import * as Updates from 'expo-updates';
import {OTA_UPDATE_TIMEOUT} from '#/domain/numbers';
import {keptIsRead} from './alert';
import {storage} from './storage';

type BundleUpdate = {
  /** Where the new bundle's signed manifest lies. */
  downloadUrl: string;
  bundleNumber: number | string;
  /** Goes over to the new bundle at once, not at the next start. */
  force?: boolean;
  /** Without the key that this build checks signatures with, nothing is fetched. */
  signingKey: string;
};

/** Where the last bundle that was installed came from. */
const INSTALLED_FROM = 'bundleAddress';

/** The system keeps this address, and from the next start on runs only a bundle that came from it. */
const pointAt = (updateUrl: string | null) =>
  Updates.setUpdateURLAndRequestHeadersOverride(updateUrl ? {updateUrl, requestHeaders: {}} : null);

/**
 * After an update from the store the last bundle doesn't fit the app any more, and the kept address hides the built-in one from
 * the system. It then runs that only as an emergency, which can't restart into a newer bundle. So forget the address: the next
 * start is a usual one again.
 */
async function endEmergency() {
  if (!Updates.isEnabled || !Updates.isEmergencyLaunch) return;
  pointAt(null);
  await storage.remove(INSTALLED_FROM);
}
const isEnded = endEmergency().catch(() => {});

async function download(address: string) {
  await isEnded;
  const last = await storage.get(INSTALLED_FROM);
  let isNew = false;
  try {
    pointAt(address);
    ({isNew} = await Updates.fetchUpdateAsync());
  } finally {
    if (!isNew) pointAt(last);
  }
  if (isNew) await storage.set(INSTALLED_FROM, address);
  return isNew;
}

/** Fetches and installs a bundle. The system discards one whose signature doesn't fit. False when nothing was installed. */
export async function updateBundle({downloadUrl, force, signingKey}: BundleUpdate): Promise<boolean> {
  if (!signingKey || !Updates.isEnabled) return false;
  try {
    const begin = Date.now();
    const isNew = await download(downloadUrl);
    // Nobody waits longer than that. The investor may be paying by then, so the bundle serves from the next start on.
    const isAwaited = Date.now() - begin < OTA_UPDATE_TIMEOUT;
    if (isNew && force && isAwaited) {
      await keptIsRead();
      await Updates.reloadAsync();
    }
    return isNew;
  } catch {
    return false;
  }
}
