import {useState} from 'react';
import {withLoader} from '#/components/overlay/useLoader';
import {instructionsOtpApi} from '#/features/payments/api';
import {OtpScreen} from '#/features/payments/components/OtpScreen';
import {useBackPress} from '#/platform/backPress';
import {getState, useAppSelector} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import type {CommunicationDetails} from '../orders/contacts';
import type {OrderOtpDetails} from '../orders/payloads';
import {messageOf} from '../orders/placement';

type Props = {
  side: 'invest' | 'withdraw';
  communicationDetails: CommunicationDetails;
  /** The OTP scope of a password that is sent to this contact. */
  scopeFor: (contact: string) => string;
  /** If this rejects, the message is shown under the digits. */
  onEntered: (details: OrderOtpDetails) => Promise<unknown>;
};

const PURPOSES = {
  invest: 'You will be receiving an OTP to confirm your investment.',
  withdraw: 'You will be receiving an OTP to confirm your withdrawal.',
};

export const InvestOtp = (step: Omit<Props, 'side'>) => <PasswordStep {...step} side="invest" />;
export const WithdrawOtp = (step: Omit<Props, 'side'>) => <PasswordStep {...step} side="withdraw" />;

/** Sends a one-time password for the order, and takes its digits. */
function PasswordStep({side, communicationDetails, scopeFor, onEntered}: Props) {
  const guard = useGuard({inBackground: true});
  const contact = useAppSelector(state => state.otp.emailOrPhoneForOtp);
  const [otp, setOtp] = useState('');
  const [error, setError] = useState('');
  const [sent, setSent] = useState<Omit<OrderOtpDetails, 'otp'>>();

  async function send() {
    const {otpChannel: otp_channel, emailOrPhoneForOtp: value} = getState().otp;
    if (!otp_channel || !value) return;
    const isCurrent = guard.begin();
    const otp_scope = scopeFor(value);
    setSent(undefined);
    const answer = await instructionsOtpApi({otp_channel, otp_scope, value}).catch(() => undefined);
    const txn_id = answer?.data?.txn_id;
    if (!isCurrent()) return;
    // Without an answer the password that was sent before still counts.
    setSent(txn_id ? {otp_channel, otp_scope, txn_id, contact_detail: value} : sent);
    if (!txn_id) setError('Failed to send otp');
  }

  const [goOn, isBusy] = useOnePress(async () => {
    if (!sent) return;
    setError('');
    await withLoader(onEntered({otp: Number(otp), ...sent})).catch(failure => setError(messageOf(failure)));
  });

  // Somebody who left now wouldn't learn whether the order was placed, and might place it again.
  useBackPress(() => isBusy);

  return (
    <OtpScreen
      showOtpChannel
      numberForOtp={communicationDetails.mobile}
      emailForOtp={communicationDetails.email}
      subTitleForChannel={PURPOSES[side]}
      titleForVerification="Enter OTP"
      subtitleForVerification={`We have sent an OTP to ${contact}`}
      emailOrPhone={contact}
      footerButtonLabel="Continue"
      eventContext={side}
      otp={otp}
      setOTP={setOtp}
      sendOtpCall={send}
      onContinue={goOn}
      isLoading={isBusy}
      isCTADisabled={!sent}
      error={error}
      clearErrors={() => setError('')}
    />
  );
}
