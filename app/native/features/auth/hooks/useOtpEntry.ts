import {useState} from 'react';
import {OTP_FIELDS} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';

type Sent = {txnId?: string; failure?: string};

/** A one-time password: it is sent, typed in and, once it is whole, verified by itself. */
export function useOtpEntry(send: () => Promise<Sent>, verify: (otp: string, txnId: string) => void) {
  const [otp, setOtp] = useState('');
  const [transaction, setTransaction] = useState<Promise<string | undefined>>();
  const [sendError, setSendError] = useState('');
  const [verifyError, setVerifyError] = useState('');

  const sendCode = () =>
    setTransaction(
      send().then(({txnId, failure = ''}) => {
        setSendError(failure);
        return txnId;
      }),
    );

  function resendCode() {
    setOtp('');
    setSendError('');
    setVerifyError('');
    sendCode();
  }

  /** Fast fingers wait until the service has told which password it sent. */
  async function confirm(typed = otp) {
    const txnId = await transaction;
    if (txnId) verify(typed, txnId);
  }

  function change(typed: string) {
    const isValid = typed === '' || isNumberOnly(typed);
    setOtp(typed);
    setVerifyError(isValid ? '' : 'Enter a valid number');
    if (isValid && typed.length === OTP_FIELDS && !sendError) confirm(typed);
  }

  const error = sendError || verifyError;
  return {otp, error, sendError, change, confirm, sendCode, resendCode, setVerifyError};
}
