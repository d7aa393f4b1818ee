import {useState} from 'react';
import {OTP_CHANNEL, OTP_SCOPE} from '#/domain/accountConstants';
import {RESEND_OTP_EXCEED_MESSAGE} from '#/domain/investConstants';
import {MAX_NOMINEE_OTP_COUNT} from '#/domain/numbers';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {paymentEvents} from '../events';
import {callNomineeInstructionsOtp} from '../otpSlice';
import {paymentActions} from '../paymentSlice';
import {OtpScreen} from './OtpScreen';

type Props = {intent: string; isNonResident: boolean; isBusy: boolean; onConfirm: (typed: string) => void};

/** The step on which an investment is confirmed by a one-time password. */
export function NomineeOtp({intent, isNonResident, isBusy, onConfirm}: Props) {
  const {errors, otpStatusErrorMessageCount, isAllPayModeAllowed, paymentType} = useAppSelector(
    state => state.payment,
  );
  const contact = useAppSelector(state => state.otp.emailOrPhoneForOtp);
  const phone = useAppSelector(
    ({otp, user}) => otp.otpCommunicatios.phone || user.mobileContact?.communication_id,
  );
  const email = useAppSelector(
    ({otp, user}) => otp.otpCommunicatios.email || user.emailContact?.communication_id,
  );
  const [otp, setOtp] = useState('');
  const isLocked = otpStatusErrorMessageCount > MAX_NOMINEE_OTP_COUNT;

  const clearErrors = () => dispatch(paymentActions.invalidateInstructionErrors());

  function send() {
    const {otpChannel, emailOrPhoneForOtp} = getState().otp;
    setOtp('');
    clearErrors();
    return dispatch(
      callNomineeInstructionsOtp({
        otp_scope: OTP_SCOPE.INVEST_OTP_WITH_NOMINEE,
        value: emailOrPhoneForOtp,
        otp_channel: otpChannel,
      }),
    );
  }

  return (
    <OtpScreen
      heading="Invest"
      showOtpChannel
      subTitleForChannel="You’ll be receiving an OTP to place the order"
      titleForVerification="OTP Verification"
      subtitleForVerification={`We have sent an OTP to ${contact}`}
      numberForOtp={phone}
      emailForOtp={email}
      emailOrPhone={contact}
      blockNumberOTP={isNonResident}
      defaultChannel={phone && !isNonResident && !isLocked ? OTP_CHANNEL.PHONE_NUMBER : null}
      otp={otp}
      setOTP={setOtp}
      error={isLocked ? RESEND_OTP_EXCEED_MESSAGE : errors.otpError}
      clearErrors={clearErrors}
      hideResend={isLocked}
      isCTADisabled={isLocked}
      isLoading={isBusy}
      isAllPayModeAllowed={isAllPayModeAllowed}
      paymentType={paymentType}
      eventContext={intent}
      sendOtpCall={send}
      onContinue={() => onConfirm(otp)}
      resendOtpEvents={() => paymentEvents.resendOtp(intent)}
    />
  );
}
