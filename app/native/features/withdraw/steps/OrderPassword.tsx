import {useState} from 'react';
import {WITHDRAW, WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {RESEND_OTP_EXCEED_MESSAGE} from '#/domain/investConstants';
import {MAX_OTP_COUNT} from '#/domain/numbers';
import {OtpScreen} from '#/features/payments/components/OtpScreen';
import {callInstructionsOtp} from '#/features/payments/otpSlice';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {planProperties, withdrawEvents} from '../events';
import {otpScopeOf} from '../wizard/order';
import type {StepProps} from '../wizard/stepProps';

/** The one-time password that confirms the order. Leaving the step drops what was typed. */
export function OrderPassword({title, onContinue, isPlacing}: StepProps) {
  const dispatch = useAppDispatch();
  const {intent, otpDetails, isNriUser, selectedOffering, otpStatusErrorMessageCount} = useAppSelector(
    state => state.withdrawMf,
  );
  const {otpChannel, emailOrPhoneForOtp} = useAppSelector(state => state.otp);
  const [otp, setOtp] = useState('');
  const [error, setError] = useState('');
  const isLockedOut = otpStatusErrorMessageCount > MAX_OTP_COUNT;
  const order = intent === WITHDRAW_INTENT_TYPE.WITHDRAW ? 'withdrawal' : title;

  function sendVerificationOtp() {
    const {otpChannel: otp_channel, emailOrPhoneForOtp: value} = getState().otp;
    return dispatch(callInstructionsOtp({otp_scope: otpScopeOf(intent), value, otp_channel}));
  }

  const resendOtpEvents = () =>
    withdrawEvents.onLoad.verifyOtpPV({
      transact_intent: WITHDRAW,
      otp_context: WITHDRAW,
      otp_type: otpChannel,
      ...planProperties(selectedOffering),
    });

  return (
    <OtpScreen
      heading={title}
      showOtpChannel
      numberForOtp={otpDetails?.phone_number}
      emailForOtp={otpDetails?.email}
      recommendedChannel={otpDetails?.recommendedChannel}
      blockNumberOTP={isNriUser}
      subTitleForChannel={`You will be receiving an OTP to confirm your ${order}`}
      titleForVerification="Verification required"
      subtitleForVerification={`We have sent an OTP to ${emailOrPhoneForOtp}`}
      eventContext={WITHDRAW}
      emailOrPhone={emailOrPhoneForOtp}
      otp={otp}
      setOTP={setOtp}
      error={error || (isLockedOut ? RESEND_OTP_EXCEED_MESSAGE : '')}
      clearErrors={() => setError('')}
      sendOtpCall={sendVerificationOtp}
      resendOtpEvents={resendOtpEvents}
      hideResend={isLockedOut}
      isCTADisabled={isLockedOut}
      isLoading={isPlacing}
      onContinue={() => onContinue(otp, {onRefused: setError})}
    />
  );
}
