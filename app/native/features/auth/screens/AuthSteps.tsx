import {useState} from 'react';
import {AUTH_TYPE, LOGIN_MULTI_USER_SELECTION, LOGIN_OTP, LOGIN_PASSWORD} from '#/services/loginSession';
import {getParams} from '#/state/navigationRef';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import type {Account} from '../answers';
import {EnterOTP} from '../components/EnterOTP';
import {LoginWithPassword} from '../components/LoginWithPassword';
import {MultiUserLogin} from '../components/MultiUserLogin';
import {finishLogin} from '../signIn';

/** The first screen after the login is drawn under the loader. */
const HIDE_DELAY = 700;

/** What follows the mobile number or e-mail address: a one-time password, a password, or a choice of accounts. */
export function AuthSteps(props: ScreenProps<'auth_steps'>) {
  const {navigation} = props;
  const {screen = LOGIN_OTP, isSignup} = getParams(props);
  const {emailOrPhoneInput = '', isMobileLogin} = useAppSelector(state => state.auth);
  const [{userList, verifyOtpTxnId}, setAccounts] = useState({userList: [] as Account[], verifyOtpTxnId: ''});

  function multiUserStateUpdate(accounts: Account[], txnId: string) {
    setAccounts({userList: accounts, verifyOtpTxnId: txnId});
    navigation.setParams({screen: LOGIN_MULTI_USER_SELECTION});
  }

  function loginNextSteps(hide: () => void) {
    setTimeout(hide, HIDE_DELAY);
    return finishLogin(navigation, isSignup ? AUTH_TYPE.SIGNUP : AUTH_TYPE.LOGIN);
  }

  if (screen === LOGIN_PASSWORD)
    return <LoginWithPassword emailOrPhone={emailOrPhoneInput} loginNextSteps={loginNextSteps} />;
  if (screen === LOGIN_MULTI_USER_SELECTION)
    return (
      <MultiUserLogin
        userList={userList}
        mobile={emailOrPhoneInput}
        verifyOtpTxnId={verifyOtpTxnId}
        loginNextSteps={loginNextSteps}
      />
    );
  return (
    <EnterOTP
      isSignup={!!isSignup}
      navigation={navigation}
      loginNextSteps={loginNextSteps}
      multiUserStateUpdate={multiUserStateUpdate}
      eventAttributes={{
        otp_context: isSignup ? AUTH_TYPE.SIGNUP : AUTH_TYPE.LOGIN,
        otp_channel: isMobileLogin ? 'mobile' : 'email',
      }}
    />
  );
}
