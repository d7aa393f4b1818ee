import {useState} from 'react';
import {AMOUNT_TWENTY_FIVE_CRORE} from '#/domain/numbers';

type Errors = Record<string, {hasError: boolean; message: string}>;

/** Checks the amounts in an editor, each field separately. */
export function useInputErrors(initial: Errors = {}, tooMuch = 'Amount should be less than 25Cr') {
  const [errors, setErrors] = useState(initial);
  function check(key: string, text: string) {
    const hasError = Number(text) >= AMOUNT_TWENTY_FIVE_CRORE;
    setErrors(others => ({...others, [key]: {hasError, message: hasError ? tooMuch : ''}}));
  }
  return [errors, check] as const;
}
