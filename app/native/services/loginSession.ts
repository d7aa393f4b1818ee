/*
 * Supplies the constants and texts of the login, remembers how the user logged in, and reads
 * accounts, tokens and the profile. New tokens go through `storeTokenInMemory`, which compares
 * their lead with that of the token held so far, hands them to the authenticator and tells the
 * store if the person has changed. The account and profile readers change nothing: they filter the
 * list they are given or look into the current state.
 */
import {DEFAULT_USER_NAME} from '#/domain/accountConstants';
import {changePerson} from '#/state/person';
import {dispatch, getState} from '#/state/store';
import {
  type CheckedUser,
  getTokens,
  type SessionEntry,
  setTokens,
  type TokenAttributes,
} from './authenticator';

export const FIRST_INDEX = 0;
export const EMPTY_ARRAY_LENGTH = 0;
/** More accounts than this share a number. */
const USER_LIST_LENGTH = 1;
export const LOGIN_USER_KIND = 'user';
export const LOGIN_TOKEN_KIND = 'token';
export const AUTH_TYPE = {LOGIN: 'login', SIGNUP: 'signup'} as const;

// Steps of the route "auth_steps"
export const LOGIN_OTP = 'LOGIN_OTP';
export const LOGIN_PASSWORD = 'LOGIN_PASSWORD';
export const LOGIN_MULTI_USER_SELECTION = 'LOGIN_MULTI_USER_SELECTION';

export const PASSWORD_INPUT_ID = 'password_input';
export const CONFIRM_PASSWORD_INPUT_ID = 'confirm_password_input';
export const PASSWORD_MATCH_ERROR = 'Passwords do not match';
export const SET_PASSWORD_BUTTON_ID = 'set-password-btn';

export const LOGIN_COMPLIANCE = 'Financial products and services are provided by Kovantra and Halvern.';
export const SIGNUP_COMPLIANCE_BEGIN_TEXT = 'By continuing, you agree with the Terms of Use of Kovantra. Our';
export const SIGNUP_COMPLIANCE_END_TEXT = ' describes how data is handled at Kovantra.';

export const MOBILE_NUMBER_LENGTH = 10;

export const LoginWelcomeBackScreenTitle = 'Welcome back!';
export const LoginScreenHeading = 'Login to Kovantra';
export const SignupHompageTitle = 'Create an account';
export const SOMETHING_WENT_WRONG = 'Something went wrong!!';

export type LoginType = 'mobile-otp' | 'email-otp' | 'password' | 'google' | 'biometric' | 'no-lock';

/**
 * Kept in memory alone, so it is undefined until the first `setLoginType` after a start.
 */
let loginType: LoginType | undefined;

/** How the user logged in, for the events that follow. */
export const setLoginType = (type: LoginType) => {
  loginType = type;
};
export const getLoginType = () => loginType;

/**
 * Tests for digits only, not for `MOBILE_NUMBER_LENGTH`, so "9" passes while someone is still
 * typing; a space, a "+" or an empty text fails.
 */
export const detectMobileNumber = (text = '') => /^[0-9]+$/.test(text);

/** Keeps the session's tokens. If they are somebody else's, the store drops the data of the person before. */
export function storeTokenInMemory({access_token, refresh_token}: Partial<TokenAttributes>) {
  // Must run before `setTokens`, which replaces the token compared with here. Two tokens that name
  // no lead count as the same person, since undefined equals undefined.
  const isSamePerson = personOf(access_token) === personOf(getTokens().access_token);
  setTokens(access_token, refresh_token);
  if (!isSamePerson) dispatch(changePerson());
}

/** Reads the token without checking it, which the service does on every call. Throws when there is nothing to read. */
export function decodeLeadIdFromAccessToken(accessToken = ''): string {
  const payload = accessToken.split('.')[1];
  if (!payload) throw new Error('The access token has no payload.');
  // Tokens use the URL-safe base64 alphabet, which `atob` rejects, so "-" and "_" are turned back;
  // missing padding doesn't matter to it. It gives one character per byte, which garbles a name
  // like "Zoë" but leaves an ASCII `lid` intact. A malformed payload throws here.
  return JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))).lid;
}

/** The lead whom a token belongs to; undefined when it doesn't say. */
export function personOf(accessToken?: string) {
  try {
    // Covers a missing token as well: the default empty text has no payload, so the decoder throws
    // and the result is undefined.
    return decodeLeadIdFromAccessToken(accessToken);
  } catch {
    return undefined;
  }
}

export function getMultiUserData<Entry extends Pick<SessionEntry, 'kind'>>(
  entries: Entry[] | undefined,
  kind: typeof LOGIN_USER_KIND | typeof LOGIN_TOKEN_KIND,
): Entry[] {
  if (!Array.isArray(entries)) return [];
  const found = entries.filter(entry => entry.kind === kind);
  // Users count only if there is a choice between them: of one user and one token, "user" gives an
  // empty list and "token" gives the token.
  return kind === LOGIN_TOKEN_KIND || found.length > USER_LIST_LENGTH ? found : [];
}

/**
 * Looks at `type`, where `getMultiUserData` looks at `kind`: the two take entries of different
 * shapes.
 */
export const checkMultiUser = (users: Pick<CheckedUser, 'type'>[]) =>
  users.filter(({type}) => type === LOGIN_USER_KIND).length > USER_LIST_LENGTH;

export const hasUserName = () => {
  const name = getState().user.userDetailsResponse?.name;
  // A profile that still carries the default name counts as unnamed.
  return !!name && name !== DEFAULT_USER_NAME;
};

export const getPrimaryMemberId = () => getState().user.memberDetails?.id ?? '';

export const getPrimaryEmail = () => getState().user.emailContact?.communication_id ?? '';

export const getPrimaryMemberIdForRIA = () => {
  const members = getState().user.userDetailsResponse?.members;
  if (!Array.isArray(members)) return '';
  // The first member marked primary wins, otherwise the first in the list; an empty list gives "".
  return (members.find(({is_primary}) => is_primary) ?? members[0])?.id ?? '';
};
