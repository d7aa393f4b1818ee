import {raiseLoader} from '#/components/overlay/useLoader';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {googleSignIn} from '#/platform/vendors/googleSignIn';
import {logAppsFlyerEvent} from '#/services/analytics/attribution';
import {Authenticator} from '#/services/authenticator';
import {HTTPStatusCodes} from '#/services/client';
import {
  AUTH_TYPE,
  getLoginType,
  getMultiUserData,
  LOGIN_TOKEN_KIND,
  SOMETHING_WENT_WRONG,
} from '#/services/loginSession';
import {reasonOf} from '#/services/requestThunk';
import type {Navigation} from './afterLogin';
import {authEvents} from './events';
import {logins} from './logins';
import {challengeOf, type PKCECodeChallenge} from './pkce';
import {type AuthType, finishLogin, signInOrUp} from './signIn';

/** Lets the person choose an account of the phone, and logs in or signs up with it. */
export async function signInWithGoogle(navigation: Navigation, pair?: PKCECodeChallenge) {
  const account = await chooseAccount();
  if (!account) return;
  const isCurrent = logins.begin();
  const lowerLoader = raiseLoader();
  try {
    const [authType, answer] = await Promise.all([
      checkAccount(account.email),
      new Authenticator().loginWithGoogle({access_token: account.accessToken, ...challengeOf(pair)}),
    ]);
    if (!isCurrent()) return lowerLoader();
    if (!answer.data) {
      lowerLoader();
      KvAlert({title: '', message: reasonOf({data: answer})});
      return;
    }
    authEvents.loginWithGoogle.onClick('Google Login', {type: authType});
    const [entry] = getMultiUserData(answer.data, LOGIN_TOKEN_KIND);
    if (!entry) throw new Error('The answer holds no tokens.');
    const finish = () => {
      logAppsFlyerEvent('Logged In', {mode_of_login: getLoginType()});
      lowerLoader();
      return finishLogin(navigation, authType);
    };
    const login = {type: 'google', tokens: entry.attributes, pair, navigation, finish} as const;
    await signInOrUp(login, authType === AUTH_TYPE.SIGNUP);
  } catch {
    lowerLoader();
    KvAlert({title: 'Something went wrong'});
  }
}

async function chooseAccount() {
  try {
    return await googleSignIn.signIn();
  } catch (error) {
    const failure = googleSignIn.failureOf(error);
    if (failure === 'in progress') KvAlert({title: 'Login is already in progress. Please wait.'});
    if (failure === 'other') KvAlert({title: 'Unable to login at this moment. Please try again.'});
  }
}

/** Whether the account is known. Undefined when the service didn't say: a sign-up could then replace an existing account. */
async function checkAccount(email: string): Promise<AuthType | undefined> {
  const {data, error} = await new Authenticator().userCheck('email', email);
  const isUnknown = error?.status === HTTPStatusCodes.NOT_FOUND;
  if (!data && !isUnknown) {
    KvAlert({title: SOMETHING_WENT_WRONG});
    return;
  }
  const authType = data ? AUTH_TYPE.LOGIN : AUTH_TYPE.SIGNUP;
  authEvents.authenticationScreen.onClick('Google Login Click', {auth_type: authType});
  return authType;
}
