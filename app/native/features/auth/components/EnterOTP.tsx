import {useRef, useState} from 'react';
import {raiseLoader} from '#/components/overlay/useLoader';
import {OtpVerification} from '#/features/registration/components/OtpVerification';
import {dismissKeyboard} from '#/platform/keyboard';
import {registrationEvents} from '#/services/analytics/registrationEvents';
import {Authenticator} from '#/services/authenticator';
import {
  getMultiUserData,
  LOGIN_TOKEN_KIND,
  LOGIN_USER_KIND,
  LoginScreenHeading,
  SOMETHING_WENT_WRONG,
} from '#/services/loginSession';
import type {IsCurrent} from '#/state/guard';
import {useAppSelector} from '#/state/store';
import type {Navigation} from '../afterLogin';
import {type Account, failureText, isServerFailure} from '../answers';
import {useOtpEntry} from '../hooks/useOtpEntry';
import {challengeOf, usePkcePair} from '../pkce';
import {signInOrUp} from '../signIn';
import {SentOn} from './SentOn';

type Props = {
  isSignup?: boolean;
  navigation: Navigation;
  loginNextSteps: (hide: () => void) => Promise<void>;
  multiUserStateUpdate: (accounts: Account[], txnId: string) => void;
  eventAttributes: Record<string, string>;
};

/** Sends a one-time password as it opens, and logs in with the one that is typed. */
export function EnterOTP({
  isSignup = false,
  navigation,
  loginNextSteps,
  multiUserStateUpdate,
  eventAttributes,
}: Props) {
  const lowerLoader = useRef(() => {});
  const {emailOrPhoneInput = '', isMobileLogin, hasMultiUser, userId} = useAppSelector(state => state.auth);
  const pair = usePkcePair();
  const [isOtpSent, setIsOtpSent] = useState(false);
  const code = useOtpEntry(sendOtpAPIRequest, verify);
  const field = isMobileLogin ? 'mobile_number' : 'email';

  async function sendOtpAPIRequest() {
    const answer = await new Authenticator().sendOTP(field, emailOrPhoneInput, isSignup);
    return answer.data ? {txnId: answer.data.attributes.txn_id} : {failure: failureText(answer)};
  }

  function sendFirst() {
    if (!emailOrPhoneInput) return;
    setIsOtpSent(true);
    code.sendCode();
  }

  function showBusy() {
    dismissKeyboard();
    lowerLoader.current = raiseLoader();
  }

  function hideBusy() {
    lowerLoader.current();
  }

  function verify(typed: string, txn_id: string, isCurrent: IsCurrent): Promise<void> {
    return logIn(typed, txn_id, isCurrent).catch(() => {
      hideBusy();
      code.setVerifyError(SOMETHING_WENT_WRONG);
    });
  }

  async function logIn(typed: string, txn_id: string, isCurrent: IsCurrent) {
    if (!hasMultiUser) showBusy();
    const request = {
      txn_id,
      otp: Number(typed),
      ...challengeOf(pair),
      emailOrMobile: emailOrPhoneInput,
      ...(isMobileLogin && {otp_type: 'sms'}),
      ...(!hasMultiUser && {user_id: userId}),
    };
    const answer = await new Authenticator().verifyOtp(field, request, hasMultiUser);
    if (!isCurrent()) return hideBusy();
    if (!answer.data) {
      hideBusy();
      const message = isServerFailure(answer) ? SOMETHING_WENT_WRONG : failureText(answer);
      if (message.includes('Incorrect OTP')) registrationEvents.enterOtp.onLoad('Incorrect OTP Entered');
      return code.setVerifyError(message);
    }
    const [entry] = getMultiUserData(answer.data, LOGIN_TOKEN_KIND);
    if (!entry) {
      hideBusy();
      // A single account is offered too: an empty list would lead nowhere.
      const accounts = answer.data.filter(({kind}) => kind === LOGIN_USER_KIND) as unknown as Account[];
      return multiUserStateUpdate(accounts, answer.data[0]?.txn_id ?? '');
    }
    if (hasMultiUser) showBusy();
    await signInOrUp(
      {
        type: isMobileLogin ? 'mobile-otp' : 'email-otp',
        tokens: entry.attributes,
        pair,
        navigation,
        finish: () => loginNextSteps(hideBusy),
      },
      isSignup,
    );
  }

  return (
    <OtpVerification
      heading={isSignup ? undefined : LoginScreenHeading}
      title="Enter OTP"
      subTitle={<SentOn contact={isMobileLogin ? `+91 ${emailOrPhoneInput}` : emailOrPhoneInput} />}
      buttonLabel="Confirm"
      otp={code.otp}
      error={code.error}
      setOTP={code.change}
      sendOtpCall={sendFirst}
      resendOtpCall={code.resendCode}
      onContinue={() => code.confirm()}
      isOtpSent={isOtpSent}
      isLoading={code.isVerifying}
      disableResendOTPBtn={code.sendError !== ''}
      eventAttributes={eventAttributes}
      shouldReadOtpFromSms
    />
  );
}
