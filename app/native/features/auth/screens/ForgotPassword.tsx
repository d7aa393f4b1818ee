import {useState} from 'react';
import {OtpVerification} from '#/features/registration/components/OtpVerification';
import {Authenticator} from '#/services/authenticator';
import {useAppSelector} from '#/state/store';
import {failureText} from '../answers';
import {ConfirmEmail} from '../components/ConfirmEmail';
import {CreateNewPassword} from '../components/CreateNewPassword';
import {SentOn} from '../components/SentOn';
import {useOtpEntry} from '../hooks/useOtpEntry';

const FORGOT_CONFIRM_EMAIL = 'FORGOT_CONFIRM_EMAIL';
const FORGOT_PASSWORD_OTP = 'FORGOT_PASSWORD_OTP';
const CREATE_NEW_PASSWORD = 'CREATE_NEW_PASSWORD';

const HEADING = 'Forgot Password';

/** Sets a new password for somebody who owns the e-mail address: the address, its one-time password, the new password. */
export function ForgotPassword() {
  const {emailOrPhoneInput: email = ''} = useAppSelector(state => state.auth);
  const [step, setStep] = useState(FORGOT_CONFIRM_EMAIL);
  const [resetPasswordToken, setResetPasswordToken] = useState('');
  const code = useOtpEntry(send, verify);

  async function send() {
    const answer = await new Authenticator().sendForgotPasswordOTP(email);
    return answer.data ? {txnId: answer.data.otp.txn_id} : {failure: failureText(answer)};
  }

  async function verify(typed: string, sendOtpTxnID: string): Promise<void> {
    const answer = await new Authenticator().verifyForgotPasswordOTP(email, typed, sendOtpTxnID);
    if (!answer.data) return code.setVerifyError(failureText(answer));
    setResetPasswordToken(answer.data.token.token);
    setStep(CREATE_NEW_PASSWORD);
  }

  if (step === FORGOT_CONFIRM_EMAIL)
    return <ConfirmEmail heading={HEADING} email={email} onConfirm={() => setStep(FORGOT_PASSWORD_OTP)} />;
  if (step === CREATE_NEW_PASSWORD)
    return (
      <CreateNewPassword
        heading="Create a new password"
        screenTitle={HEADING}
        resetPasswordToken={resetPasswordToken}
      />
    );
  return (
    <OtpVerification
      heading={HEADING}
      title="Enter OTP"
      subTitle={<SentOn contact={email} />}
      buttonLabel="Confirm & Continue"
      eventAttributes={{source: 'forgot password'}}
      otp={code.otp}
      error={code.error}
      setOTP={code.change}
      sendOtpCall={() => {
        if (email) code.sendCode();
      }}
      resendOtpCall={code.resendCode}
      onContinue={() => code.confirm()}
      isLoading={code.isVerifying}
    />
  );
}
