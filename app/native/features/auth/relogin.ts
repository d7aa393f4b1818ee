import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {fetchUserDetails, home} from '#/features/portfolio/user/loadUserData';
import {biometricSensor, confirmIdentity, type Sensor} from '#/platform/biometrics';
import {deviceOS} from '#/platform/os';
import {logAppsFlyerEvent} from '#/services/analytics/attribution';
import {logFirebaseEvent} from '#/services/analytics/events';
import {trackMoEngageEvent} from '#/services/analytics/marketing';
import {Authenticator, getTokens} from '#/services/authenticator';
import {KovaStore, type UserDataRecord} from '#/services/kovaStore';
import {
  decodeLeadIdFromAccessToken,
  type LoginType,
  setLoginType,
  storeTokenInMemory,
} from '#/services/loginSession';
import {dispatch} from '#/state/store';
import {leaveNothingBelow, type Navigation, navigateToHome, navigateToIntro} from './afterLogin';
import {isRefusal} from './answers';
import {authEvents} from './events';
import {logins} from './logins';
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

/**
 * Leads a user who is still logged in back to the home tabs; with the app lock on, only its owner. Once it is no longer
 * wanted, or another login has begun, it stores nothing, goes nowhere and logs nobody out.
 */
export async function returnToSession(
  navigation: Navigation,
  isWanted: () => boolean,
  isAutomatic = false,
): Promise<void> {
  let isLatest = logins.begin();
  const isCurrent = () => isLatest() && isWanted();

  const isLocked = !isAutomatic && (await isLockOn());
  if (!isCurrent()) return;
  if (isLocked && getTokens().access_token) {
    endSession();
    // Nobody is logged in any more, which ended the earlier attempt.
    isLatest = logins.begin();
  }
  const entry = isLocked ? await askOwner().catch(() => 'refused' as const) : 'no-lock';
  if (!isCurrent()) return;
  if (entry === 'refused') return askAgain(navigation, () => returnToSession(navigation, isWanted));
  // The phone has lost its own lock, and can't tell its owner any more: the one-time password can.
  if (entry === 'no-sensor') return logout();

  try {
    setLoginType(entry);
    const tokens = await renewTokens();
    if (!isCurrent()) return;
    if (!tokens) return logout();

    KovaStore.update({long_lived_token: tokens.long_lived_token}).catch(() => {});
    storeTokenInMemory(tokens);
    // Storing the tokens has changed the person, which ended the earlier attempt: this one is for the new person.
    isLatest = logins.begin();
    endManagerVisit();
    const leadId = decodeLeadIdFromAccessToken(tokens.access_token);
    const cb = () => {
      if (!isCurrent()) return;
      logLogin(entry);
      navigateToHome(navigation);
    };
    await fetchUserDetails(dispatch, leadId, {all: true, home: true, cb});
  } catch {
    // The error page's button leads back here.
    if (isCurrent()) navigation.reset({index: 0, routes: [{name: 'server_error'}]});
  }
}

/** Also if the device can't read it, as the app may then be somebody's who locked it. */
const isLockOn = () =>
  readRecord().then(
    ({is_biometric_enabled}) => !!is_biometric_enabled,
    () => true,
  );

/**
 * A locked app has no session: links wait for its owner, late answers are dropped, and no screen lies below the login. Called
 * while the login is in front.
 */
function endSession() {
  leaveNothingBelow();
  storeTokenInMemory({});
  endManagerVisit();
}

async function askOwner() {
  const sensor = await biometricSensor();
  if (!sensor) return 'no-sensor';
  return (await confirmIdentity(...PROMPTS[sensor])) ? 'biometric' : 'refused';
}

/** Somebody who can't pass the lock goes back to the intro, and from there to a login by code. */
function askAgain(navigation: Navigation, tryAgain: () => void) {
  const leave = () => navigateToIntro(navigation);
  KvAlert({
    title: 'Authentication Required',
    message: 'Authenticate yourself to securely access your Kovantra account.',
    acceptText: 'Try Again',
    handleAccept: tryAgain,
    options: {cancelable: true, onDismiss: leave},
    // An iPhone has no back key.
    ...(deviceOS() === 'ios' && {rejectText: 'Cancel', rejectStyle: 'cancel', handleReject: leave}),
  });
}

/** Undefined when the session is over; rejects when the service didn't say. */
async function renewTokens() {
  const {long_lived_token} = await readRecord();
  if (!long_lived_token) return undefined;
  const asked = new Authenticator().refreshAllTokens({long_lived_token});
  home.loadScreen();
  const answer = await asked;
  const tokens = answer.data?.[0]?.attributes;
  // Only a refusal ends the session: logging out empties what this device alone holds.
  if (!tokens && !isRefusal(answer)) throw answer;
  return tokens;
}

function logLogin(type: LoginType) {
  const mode = {mode_of_login: type};
  authEvents.login.onLoad('Logged In', mode);
  logAppsFlyerEvent('Logged In', mode);
  // Marketing counts returning users by a second event.
  trackMoEngageEvent('Logged In', mode);
  logFirebaseEvent('logged_in', mode);
}
