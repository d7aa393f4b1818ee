import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {callUpdateFeatureKeys} from '#/features/portfolio/wealth/wealthSlice';
import {CREATE_USER_PAYLOAD} from '#/features/registration/constants';
import {callUpdateRegistrationDetails} from '#/features/registration/slice';
import {commonEvents, logFirebaseEvent} from '#/services/analytics/events';
import {initializeAmplitudeSDK, setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {getTokens, type TokenAttributes} from '#/services/authenticator';
import {HTTPStatusCodes} from '#/services/client';
import {PROJECT_GENESIS_RC_KEY} from '#/services/experiments';
import {isImpersonated, setAdvisoryEnabled, setImpersonated} from '#/services/impersonation';
import {KovaStore, KovaStoreGetAsync} from '#/services/kovaStore';
import {
  AUTH_TYPE,
  decodeLeadIdFromAccessToken,
  getLoginType,
  getPrimaryEmail,
  type LoginType,
  personOf,
  setLoginType,
  storeTokenInMemory,
} from '#/services/loginSession';
import {pause} from '#/services/poll';
import {firebaseApp, getRCValue} from '#/services/remoteConfig';
import {guardPerson} from '#/state/guard';
import {dispatch} from '#/state/store';
import {
  checkNameOnLogin,
  handlePostLeadNavigation,
  leaveNothingBelow,
  type Navigation,
  navigateToHome,
} from './afterLogin';
import {claimDevice} from './device';
import {authEvents} from './events';
import {logins} from './logins';
import type {PKCECodeChallenge} from './pkce';
import {storeLongLivedToken, trackUser} from './tokens';

type Login = {
  type: LoginType;
  tokens: TokenAttributes;
  /** The one that the login was sent with. */
  pair?: PKCECodeChallenge;
  navigation: Navigation;
  /** Runs as soon as the user's data is there, and opens the next screen. */
  finish: () => Promise<void>;
};

export type AuthType = (typeof AUTH_TYPE)[keyof typeof AUTH_TYPE];

/** Somebody who logs in during a manager's visit acts for themselves. */
export function endManagerVisit() {
  if (!isImpersonated()) return;
  setImpersonated(false);
  setAdvisoryEnabled(false);
  initializeAmplitudeSDK();
}

/** How long to wait for the token of later starts, in milliseconds. */
const PATIENCE = 1000;

/** Keeps the tokens, and reads whose they are. Throws when they don't say. */
async function beginSession({type, tokens, pair, navigation, finish}: Login) {
  let isExchangeFailed = false;
  const leadId = decodeLeadIdFromAccessToken(tokens.access_token);
  setLoginType(type);
  storeTokenInMemory(tokens);
  const isCurrent = logins.begin();
  endManagerVisit();
  const claimed = claimDevice(leadId);
  const noteFailure = () => {
    isExchangeFailed = true;
  };
  const exchange = storeLongLivedToken(tokens.refresh_token, pair, noteFailure, isCurrent);
  async function cb() {
    // The app lock is offered only with that token, which may come later than the user's data: wait for it a moment.
    await Promise.race([exchange, pause(PATIENCE)]);
    if (!isCurrent()) return;
    await finish();
    // Only now, as the home tabs had nothing to show before.
    if (isExchangeFailed) navigateToHome(navigation);
  }
  // The outside services must take leave of the person before, before they are told of this one.
  await claimed;
  return {leadId, cb, isCurrent};
}

/** Logs in to an account that is known to exist. Rejects when the user's data can't be loaded. */
export async function signIn(login: Login) {
  const {leadId, cb} = await beginSession(login);
  await fetchUserDetails(dispatch, leadId, {all: true, home: true, cb});
}

const DEBUG_KEYS = {
  otp: {
    signup: 'EnterOTP - mobile-otp',
    unknown: 'EnterOTP - callUserDetails - failed',
    known: 'EnterOTP - callFetchUserDetails - success',
    load: 'EnterOTP - callFetchUserDetails',
  },
  google: {
    signup: 'ContinueWithGoogle - signup',
    unknown: 'ContinueWithGoogle - callUserDetails failed',
    known: 'ContinueWithGoogle - callUserDetails success',
    load: 'ContinueWithGoogle - callFetchUserDetails',
  },
};

const logDebug = (debug_key: string, debug_value: unknown) =>
  commonEvents.actionItem.onClick('Debug Log', {debug_key, debug_value});

/** Logs in, or signs up: a person without a profile gets one. Rejects when the user's data can't be loaded. */
export async function signInOrUp(login: Login, isSignup: boolean) {
  const keys = DEBUG_KEYS[login.type === 'google' ? 'google' : 'otp'];
  // A sign-up that comes again after a failed load may have made its profile the first time.
  const isRepeat = personOf(login.tokens.access_token) === personOf(getTokens().access_token);
  const {leadId, cb, isCurrent} = await beginSession(login);
  trackUser(leadId);
  if (isSignup) setAmplitudeUserProps({[PROJECT_GENESIS_RC_KEY]: getRCValue(PROJECT_GENESIS_RC_KEY)});
  if (keys === DEBUG_KEYS.otp) logDebug('EnterOTP - getLoginType()', login.type);

  const isKnown = (!isSignup || isRepeat) && (await loadProfile());
  if (!isCurrent()) return;
  if (isSignup) logDebug(keys.signup, true);
  else logDebug(isKnown ? keys.known : keys.unknown, false);
  logDebug(keys.load, !isKnown);
  if (!isKnown) await createUser();
  if (!isCurrent()) return;
  await fetchUserDetails(dispatch, leadId, {all: true, home: true, isUserProfileExcluded: isKnown, cb});
}

/** A new user is in the programme from the start. */
async function createUser() {
  const isSamePerson = guardPerson();
  await dispatch(callUpdateRegistrationDetails(CREATE_USER_PAYLOAD)).unwrap();
  if (!isSamePerson()) return;
  const flags = ['genesis_web', 'project_genesis'].map(key => ({type: 'boolean' as const, value: true, key}));
  await dispatch(
    callUpdateFeatureKeys({payloadData: {data: {attributes: {flags}, kind: 'feature'}, api_version: '1.0'}}),
  );
}

/** Whether there is a profile. Any failure but "not found" says nothing about that: a new one would replace the investor's. */
async function loadProfile() {
  const answer = await dispatch(callUserDetails());
  if (callUserDetails.fulfilled.match(answer)) return true;
  if (answer.payload?.status === HTTPStatusCodes.NOT_FOUND) return false;
  throw answer.payload;
}

/** The last step of every login: notes it on the device and in the events, and opens the first screen after it. */
export async function finishLogin(navigation: Navigation, authType?: AuthType) {
  const {is_biometric_enabled, long_lived_token} = await KovaStoreGetAsync();
  // A device that can't write asks for a login at its next start.
  KovaStore.update({is_logged_in: true}).catch(() => {});

  const email = getPrimaryEmail();
  if (email)
    firebaseApp()
      ?.analytics.measureConversion({email})
      .catch(() => {});
  const mode = {mode_of_login: getLoginType()};
  authEvents.login.onLoad('Logged In', mode);
  logFirebaseEvent('logged_in', mode);

  if (authType === AUTH_TYPE.SIGNUP) {
    authEvents.leadCreated.onSuccess('Frontend Lead');
    await handlePostLeadNavigation(navigation);
  } else if (authType === AUTH_TYPE.LOGIN && is_biometric_enabled === undefined && long_lived_token) {
    navigation.navigate('enable_biometrics');
    leaveNothingBelow();
  } else checkNameOnLogin(navigation);
}
