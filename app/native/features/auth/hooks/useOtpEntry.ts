import {useRef, useState} from 'react';
import {OTP_FIELDS} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';
import type {IsCurrent} from '#/state/guard';
import {useOnePress} from '#/state/useGuard';

type Sent = {txnId?: string; failure?: string};
type Verify = (otp: string, txnId: string, isCurrent: IsCurrent) => Promise<void>;

const isWhole = (otp: string) => otp.length === OTP_FIELDS && isNumberOnly(otp);

/** A one-time password: it is sent, typed in and, once it is whole, verified by itself. */
export function useOtpEntry(send: () => Promise<Sent>, verify: Verify) {
  const [otp, setOtp] = useState('');
  const latest = useRef('');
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

  // Whoever types fast waits until the service has told which password it sent, and may correct themselves meanwhile.
  const [confirm, isVerifying] = useOnePress(async isCurrent => {
    const txnId = await transaction;
    let verified = '';
    // Another one may be typed while the first is being verified.
    while (txnId && isCurrent() && isWhole(latest.current) && latest.current !== verified) {
      verified = latest.current;
      setVerifyError('');
      await verify(verified, txnId, isCurrent);
    }
  });

  function change(typed: string) {
    latest.current = typed;
    setOtp(typed);
    setVerifyError(typed === '' || isNumberOnly(typed) ? '' : 'Enter a valid number');
    if (isWhole(typed) && !sendError) confirm();
  }

  function resendCode() {
    change('');
    setSendError('');
    sendCode();
  }

  const error = sendError || verifyError;
  return {otp, error, sendError, isVerifying, change, confirm, sendCode, resendCode, setVerifyError};
}
