import {useState} from 'react';
import {OTP_FIELDS} from '#/domain/accountConstants';
import {isNumberOnly} from '#/domain/validators';

/** The code that a person types in. Once it is whole, it is verified by itself. */
export function useOtpEntry(verify: (otp: string) => void) {
  const [otp, setOtp] = useState('');
  const [sendError, setSendError] = useState('');
  const [verifyError, setVerifyError] = useState('');

  function change(typed: string) {
    const isValid = typed === '' || isNumberOnly(typed);
    setOtp(typed);
    setVerifyError(isValid ? '' : 'Enter a valid number');
    if (isValid && typed.length === OTP_FIELDS && !sendError) verify(typed);
  }

  /** For a new code. */
  function clear() {
    setOtp('');
    setSendError('');
    setVerifyError('');
  }

  return {otp, sendError, error: sendError || verifyError, change, clear, setSendError, setVerifyError};
}
