import {useState} from 'react';

/** A new password, typed twice. */
export function useSetPasswordForm() {
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  const [isPasswordValid, setValid] = useState(false);
  const isMatch = password === confirmPassword;
  return {
    password,
    confirmPassword,
    isMatch,
    isFormValid: isMatch && isPasswordValid,
    onPasswordChange(text: string, isValid: boolean) {
      setPassword(text);
      setValid(isValid);
    },
    onConfirmPasswordChange: setConfirmPassword,
  };
}
