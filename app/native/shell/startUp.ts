import {updateBundle} from '#/platform/bundleUpdate';
import {buildNumber} from '#/platform/deviceInfo';
import {isOnline} from '#/platform/network';
import {deviceOS} from '#/platform/os';
import {AppConfig, UPDATE_SIGNING_KEY} from '#/services/config';
import {ErrorTypes, handleError} from '#/services/errorReporting';
import type {UserDataRecord} from '#/services/kovaStore';
import {isIgnoredLink, isRMLink} from '#/state/linkTexts';
import {checkAppExpiry, type Expiry} from './api';

const startCheck = () =>
  checkAppExpiry({
    bundle_version: AppConfig.BUNDLE_VERSION,
    version: buildNumber(),
    platform: deviceOS(),
  });

type Check = {answer?: Expiry};

let asked: Promise<Check | undefined> | undefined;

/** Sends the check ahead, while the first screen is still being drawn. */
export const askAhead = () => {
  asked = ask();
};

/** What the service says about this build; nothing when it can't be asked. */
export async function askForExpiry(): Promise<Expiry | undefined> {
  const ahead = asked;
  asked = undefined;
  // If the first check didn't get through, ask again: the phone may be connected by now.
  return ((await ahead) ?? (await ask()))?.answer;
}

/** Sends nothing while the phone knows that it isn't connected. */
async function ask(): Promise<Check | undefined> {
  if ((await isOnline().catch(() => false)) === false) return;
  let answer: ReturnType<typeof startCheck>;
  try {
    answer = startCheck();
  } catch (error) {
    handleError({error: error as Error, errorType: ErrorTypes.jsError});
    return {};
  }
  return answer.then(
    ({data}) => ({answer: data?.success ? data : undefined}),
    () => ({}),
  );
}

/** Where the app begins; the first rule that holds decides. */
export function findStart(
  {version_expired, bundle_expired, is_force_expired, update_description}: Expiry,
  {app_intro_shown}: UserDataRecord,
  launchLink: string | null,
) {
  if (version_expired || (bundle_expired && (is_force_expired || update_description))) return 'update';
  if (!app_intro_shown) return 'intro';
  // The app ignores a link with "skip_home=true", and would stay on the loader.
  return launchLink && isRMLink(launchLink) && !isIgnoredLink(launchLink) ? 'manager' : 'login';
}

/** Fetches the newer bundle. With `force` a good one restarts the app; else it serves from the next start on. */
export function installBundle({bundle_url, bundle_version}: Expiry, force?: boolean) {
  if (!bundle_url || !bundle_version) return;
  updateBundle({
    downloadUrl: bundle_url,
    bundleNumber: bundle_version,
    force,
    signingKey: UPDATE_SIGNING_KEY,
  });
}
