import {useState} from 'react';
import {OTP_CHANNEL, OTP_SCOPE} from '#/domain/accountConstants';
import {OtpScreen} from '#/features/payments/components/OtpScreen';
import {callNomineeInstructionsOtp} from '#/features/payments/otpSlice';
import {isNri} from '#/features/payments/rules';
import type {Member} from '#/features/portfolio/user/userRecords';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {advisoryEvents} from '../events';

const CONTEXT = 'sip migration';

type Props = {member: Member; onConfirm: (otp: string) => void; clearErrors: () => void};

/** Asks for the one-time password that allows the investor's SIPs to move to direct funds. */
export function SipMigrationOtp({member, onConfirm, clearErrors}: Props) {
  const dispatch = useAppDispatch();
  const [otp, setOtp] = useState('');
  const {errorsMessageV2, isCTADisabled} = useAppSelector(state => state.ria);
  const mobile = useAppSelector(state => state.user.mobileContact?.communication_id);
  const email = useAppSelector(state => state.user.emailContact?.communication_id);
  // Decided only once, so that the screen keeps naming the contact that got the password.
  const [isAbroad] = useState(() =>
    isNri(getState().user.productAccountDetailsResponse[member.product_accounts?.[0]?.id ?? '']),
  );
  const contact = (isAbroad ? email : mobile) ?? '';
  const channel = contact && (isAbroad ? OTP_CHANNEL.EMAIL : OTP_CHANNEL.PHONE_NUMBER);

  function sendVerificationOtp() {
    setOtp('');
    if (contact)
      return dispatch(
        callNomineeInstructionsOtp({
          otp_scope: OTP_SCOPE.SIP_MIGRATION,
          value: contact,
          otp_channel: channel,
        }),
      );
  }

  return (
    <OtpScreen
      numberForOtp={mobile}
      emailForOtp={email}
      defaultChannel={channel}
      titleForVerification="Update SIPs to direct funds"
      subtitleForVerification={`To switch your scheduled SIPs to direct funds,\nplease confirm by entering the OTP sent to ${contact}`}
      eventContext={CONTEXT}
      otp={otp}
      setOTP={setOtp}
      error={
        contact
          ? errorsMessageV2[0]
          : `Add ${isAbroad ? 'an email address' : 'a mobile number'} to your profile to get the OTP.`
      }
      hideResend={isCTADisabled || !contact}
      isCTADisabled={isCTADisabled}
      sendOtpCall={sendVerificationOtp}
      resendOtpEvents={() => advisoryEvents.onLoad.resendOtpEvents(CONTEXT, channel)}
      clearErrors={clearErrors}
      onContinue={() => onConfirm(otp)}
    />
  );
}
