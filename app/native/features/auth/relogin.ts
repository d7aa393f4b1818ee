import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {logAppsFlyerEvent} from '#/features/engagement/analytics/attribution';
import {logFirebaseEvent} from '#/features/engagement/analytics/events';
import {trackMoEngageEvent} from '#/features/engagement/analytics/marketing';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {biometricSensor, confirmIdentity, type Sensor} from '#/platform/biometrics';
import {Authenticator} from '#/services/authenticator';
import {KovaStore, type UserDataRecord} from '#/services/kovaStore';
import {
  decodeLeadIdFromAccessToken,
  type LoginType,
  setLoginType,
  storeTokenInMemory,
} from '#/services/loginSession';
import {dispatch} from '#/state/store';
import {type Navigation, navigateToHome} from './afterLogin';
import {isRefusal} from './answers';
import {authEvents} from './events';
import {logout} from './logout';
import {endManagerVisit} from './signIn';

/** What the phone asks for, and the way out that it offers beside its sensor. */
const PROMPTS: Record<Exclude<Sensor, ''>, [message: string, fallback: string]> = {
  fingerprint: ['Use Fingerprint', 'Enter passcode'],
  face: ['Use iPhone Passcode', 'Enter passcode'],
  generic: ['Use Device password', 'Enter password'],
};

/** Rejects when the device can't read it: an empty record would open a locked app, and log its user out. */
const readRecord = () =>
  KovaStore.get((error, text) => {
    if (error) throw error;
    return JSON.parse(text || '{}');
  }) as Promise<UserDataRecord>;

/** Leads a user who is still logged in back to the home tabs; with the app lock on, only its owner. */
export async function returnToSession(navigation: Navigation, isAutomatic = false): Promise<void> {
  try {
    const {is_biometric_enabled} = await readRecord();
    if (!is_biometric_enabled || isAutomatic) return relogin(navigation, 'no-lock');
    const sensor = await biometricSensor();
    // The phone has lost its own lock, and can't tell its owner any more: the one-time password can.
    if (!sensor) return logout();
    if (await confirmIdentity(...PROMPTS[sensor])) return relogin(navigation, 'biometric');
  } catch {
    // Asked again below.
  }
  KvAlert({
    title: 'Authentication Required',
    message: 'Authenticate yourself to securely access your Kovantra account.',
    acceptText: 'Try Again',
    handleAccept: () => returnToSession(navigation),
  });
}

async function relogin(navigation: Navigation, type: LoginType): Promise<void> {
  try {
    setLoginType(type);
    const {long_lived_token} = await readRecord();
    if (!long_lived_token) return logout();
    const answer = await new Authenticator().refreshAllTokens({long_lived_token});
    const tokens = answer.data?.[0]?.attributes;
    // Only a refusal ends the session: logging out empties what this device alone holds.
    if (!tokens && isRefusal(answer)) return logout();
    if (!tokens) throw answer;

    KovaStore.update({long_lived_token: tokens.long_lived_token}).catch(() => {});
    storeTokenInMemory(tokens);
    endManagerVisit();
    const leadId = decodeLeadIdFromAccessToken(tokens.access_token);
    const cb = () => {
      logLogin(type);
      navigateToHome(navigation);
    };
    await fetchUserDetails(dispatch, leadId, {all: true, cb});
    await fetchUserActionItems(dispatch, leadId);
  } catch {
    // Its button leads back here.
    navigation.reset({index: 0, routes: [{name: 'server_error'}]});
  }
}

function logLogin(type: LoginType) {
  const mode = {mode_of_login: type};
  authEvents.login.onLoad('Logged In', mode);
  logAppsFlyerEvent('Logged In', mode);
  // Marketing counts returning users by a second event.
  trackMoEngageEvent('Logged In', mode);
  logFirebaseEvent('logged_in', mode);
}
