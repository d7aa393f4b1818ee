/*
 * Logs users in and renews their sessions by posting JSON to the authentication service. Each call
 * builds its body and goes through `post`, those on the session address by way of `session`;
 * `httpPost` turns even a failed request into a resolved value, so callers must check `data`
 * instead of catching. A login runs from `sendOTP` over its `txn_id` to `verifyOtp`, or starts
 * from a password or a Google token. Host and application id are shared by all instances, and the
 * session tokens by the whole module.
 */
import {DEFAULT_USER_NAME} from '#/domain/accountConstants';
import {type AnswerTest, passes} from './answerTest';
import {AppConfig} from './config';
import {dropEmptyRows} from './emptyRows';
import {logCall} from './networkLog';

/** What the user typed in to log in, and the field that carries it. */
export type LoginField = 'mobile_number' | 'email';

export const API = {
  user_check: '/auth/v2/user/check',
  send_otp: '/auth/v1/user/session/otp/send',
  session: '/auth/v1/user/session',
  forgot_password_send_otp: '/auth/v1/otp/send',
  forgot_password_verify_otp: '/auth/v1/otp/verify',
  update_password: '/auth/v1/user/password',
} as const;

/** The service's answer, or the failure itself when none came: that has neither `data` nor `error`. */
export type AuthAnswer<Data> = {
  data?: Data;
  error?: {status?: number; code?: number; message?: string; errors?: {message?: string}[]};
  /**
   * Filled from the caught error when the request failed.
   */
  message?: string;
};

export type TokenAttributes = {access_token: string; refresh_token: string; long_lived_token?: string};

/** Tokens are of kind "token"; several accounts on one number come as entries of kind "user" instead. */
export type SessionEntry = {kind: string; txn_id?: string; attributes: TokenAttributes & {id?: string}};

export type CheckedUser = {id: string; type?: string; attributes: {has_credential?: boolean}};

/** Binds a login to the later exchange of its refresh token. */
export type Challenge = {code_challenge?: string; code_challenge_method?: string};

type VerifyOtpRequest = Challenge & {
  txn_id?: string;
  otp: number | string;
  otp_type?: string;
  emailOrMobile: string;
  user_id?: string;
};

/**
 * Holds what `setTokens` was last given; the methods of `Authenticator` read it but don't store
 * the tokens they receive.
 */
let tokens: Partial<TokenAttributes> = {};

/** Session tokens live as long as the process and are never written to the device. */
export const setTokens = (access_token?: string, refresh_token?: string) => {
  // Both are replaced together: a call without arguments clears them, and one with an access token
  // alone drops the refresh token.
  tokens = {access_token, refresh_token};
};

/**
 * Ask anew at each use: `setTokens` puts a new object in place, so one kept from earlier goes
 * stale.
 */
export const getTokens = () => tokens;

/** Resolves whatever the status is; callers look for `data`. */
export const httpPost = async <Data>(
  url: string,
  body: object,
  headers: Record<string, string>,
): Promise<AuthAnswer<Data>> => {
  try {
    const answer = await fetch(url, {method: 'POST', headers, body: JSON.stringify(body)});
    // A body that isn't JSON throws here and ends in the catch like a broken connection, whatever
    // its status was.
    const data = await answer.json();
    logCall({method: 'post', url, data: body}, {status: answer.status, data});
    return data;
  } catch (failure) {
    // An `Error` fits the answer type because it has a `message` and every field is optional.
    return failure as Error;
  }
};

/** Speaks to the authentication service, which takes none of the headers of other calls. */
export class Authenticator {
  static host = '';
  static applicationId = '';

  /** Called at the start, before any call: every later instance uses these values. */
  initializeAuthenticator(host: string, applicationId: string) {
    // The host is read at each call, so even existing instances follow it; the application id
    // isn't.
    Authenticator.host = host;
    Authenticator.applicationId = applicationId;
  }

  /**
   * Built once per instance, with the application id of that moment. An instance made before
   * `initializeAuthenticator` keeps the empty id.
   */
  headers = this.getHeaders();

  getHeaders() {
    return {
      'Content-Type': 'application/json',
      'application-id': Authenticator.applicationId,
      'X-App-Platform': AppConfig.PLATFORM_TYPE,
      'X-App-Name': 'tarnis',
    };
  }

  /**
   * The kind of login becomes the key: an email gives {kind: 'user', email: input}. An empty list
   * of users fails the test and comes back as {}, with neither `data` nor `error`.
   */
  userCheck(field: LoginField, input: string) {
    return this.post<CheckedUser[]>(
      API.user_check,
      {
        api_version: '2.0',
        data: {kind: 'user', [field]: input},
      },
      users => users[0]?.attributes,
    );
  }

  sendOTP(field: LoginField, input: string, isSignup?: boolean) {
    // Only a sign-up carries a name; spreading a false or unset `isSignup` adds nothing. The
    // `txn_id` in the answer has to be handed to `verifyOtp`.
    const attributes = {scope: 'login', [field]: input, ...(isSignup && {name: DEFAULT_USER_NAME})};
    return this.post<{attributes: {txn_id: string}}>(
      API.send_otp,
      {
        api_version: '1.0',
        context: 'send OTP',
        data: {attributes, kind: 'otp'},
      },
      otp => otp.attributes.txn_id,
    );
  }

  /**
   * An email login sends neither address nor `user_id`, just the transaction and its password. For
   * a number `isMultiUser` holds back the `user_id`, even if given, and the answer may then list
   * accounts, from which `getTokenForMobileNumber` opens one.
   */
  verifyOtp(field: LoginField, request: VerifyOtpRequest, isMultiUser?: boolean) {
    const {txn_id, otp, code_challenge, code_challenge_method, otp_type, emailOrMobile, user_id} = request;
    const isMobile = field === 'mobile_number';
    return this.session('verify otp', {
      txn_id,
      grant_type: 'otp',
      otp,
      code_challenge,
      code_challenge_method,
      ...(otp_type && {otp_type}),
      ...(isMobile && {mobile_number: emailOrMobile}),
      ...(isMobile && !isMultiUser && user_id && {user_id}),
    });
  }

  /** Logs in to one of several accounts on a number. */
  getTokenForMobileNumber(request: Challenge & {txn_id?: string; mobile_number: string; user_id: string}) {
    // `txn_id` must be that of a password already accepted by `verifyOtp`; before that the service
    // gives no tokens.
    const {txn_id, mobile_number, user_id, code_challenge, code_challenge_method} = request;
    return this.session('login_transaction_token', {
      txn_id,
      grant_type: 'login_transaction_token',
      mobile_number,
      user_id,
      code_challenge,
      code_challenge_method,
    });
  }

  /**
   * `code_verifier` is the text whose hash went out as `code_challenge` at login; with a different
   * one the exchange fails.
   */
  getLongLivedToken({code_verifier, refresh_token}: {code_verifier?: string; refresh_token: string}) {
    return this.session('get long live token', {code_verifier, grant_type: 'exchange_token', refresh_token});
  }

  refreshAllTokens({long_lived_token}: {long_lived_token?: string | null}) {
    return this.session('get new tokens using long_lived_token', {
      grant_type: 'long_lived_token',
      long_lived_token,
    });
  }

  loginWithPasswordAndGetToken(request: Challenge & {password: string; username: string}) {
    const {password, username, code_challenge, code_challenge_method} = request;
    return this.session('login with password', {
      grant_type: 'password',
      password,
      username,
      code_challenge,
      code_challenge_method,
    });
  }

  /**
   * First of three steps: the `txn_id` from here goes to `verifyForgotPasswordOTP`, whose token
   * then lets `updatePassword` set the password.
   */
  sendForgotPasswordOTP(email: string) {
    return this.post<{otp: {txn_id: string}}>(
      API.forgot_password_send_otp,
      {
        api_version: '1.0',
        context: 'forgot password send OTP',
        http_method: 'otp.send.post',
        lang: 'en',
        data: {
          user: {communication_id: email, communication_type: 'email', kind: 'user'},
          otp: {kind: 'otp', scope: 'forgot_password'},
        },
      },
      ({otp}) => otp.txn_id,
    );
  }

  /**
   * `access_token` is the one Google issued, not a token of this service's session.
   */
  loginWithGoogle({access_token, code_challenge_method, code_challenge}: Challenge & {access_token: string}) {
    return this.session('login with google', {
      grant_type: 'oauth2',
      oauth_provider: 'google',
      access_token,
      code_challenge_method,
      code_challenge,
    });
  }

  verifyForgotPasswordOTP(email: string, otp: number | string, txn_id: string) {
    return this.post<{token: {token: string}}>(
      API.forgot_password_verify_otp,
      {
        api_version: '1.0',
        context: 'forgot password verify OTP',
        http_method: 'otp.verify.post',
        lang: 'en',
        data: {
          user: {kind: 'user', communication_id: email, communication_type: 'email'},
          otp: {kind: 'otp', scope: 'forgot_password', txn_id, otp},
        },
      },
      ({token}) => token.token,
    );
  }

  /**
   * No answer test is given, so any `data` is returned as it came. The comparison of the two
   * passwords is left to the service.
   */
  updatePassword(password: string, password_confirmation: string, reset_token: string) {
    return this.post<object>(API.update_password, {
      grant_type: 'reset_token',
      reset_token,
      password,
      password_confirmation,
    });
  }

  /**
   * The token in memory wins, as it may be newer than the caller's; `||` makes an empty one fall
   * back to the argument too.
   */
  refreshSessionToken(refreshToken?: string) {
    return this.session('refresh session token', {
      grant_type: 'refresh_token',
      refresh_token: getTokens().refresh_token || refreshToken,
    });
  }

  /**
   * The test asks only that the first entry has attributes, so a list of accounts passes as well
   * as a pair of tokens.
   */
  private session(context: string, attributes: object) {
    return this.post<SessionEntry[]>(
      API.session,
      {
        api_version: '1.0',
        context,
        data: {kind: 'session', attributes},
      },
      entries => entries[0]?.attributes,
    );
  }

  /** An answer that fails the `holds` test counts as no answer. */
  private async post<Data>(path: string, body: object, holds?: AnswerTest<Data>): Promise<AuthAnswer<Data>> {
    // A body of JSON null would break the next steps, so it becomes an empty answer.
    const answer = (await httpPost<Data>(Authenticator.host + path, body, this.headers)) ?? {};
    // Changes the answer in place and must come before the test, which looks at the first row.
    dropEmptyRows(answer);
    // Answers without `data`, such as refusals and caught errors, skip the test and keep their
    // details. One with `data: []` from `session` fails it and becomes {}.
    return answer.data && holds && !passes(answer.data, holds) ? {} : answer;
  }
}
