import type {ComponentProps, ReactNode} from 'react';
import {InputInfo} from './InputInfo';
import {KvInputBox} from './KvInputBox';

type Props = Omit<ComponentProps<typeof KvInputBox>, 'isError' | 'suggestMsg' | 'formatInputWithCommas'> & {
  /** Marks the field, and stands under it in place of the hint. */
  error?: string | null;
  hint?: ReactNode;
};

/** For `readDigits`: "12.5" and "12a" are 12, where otherwise they empty the field. */
export const leadingDigits = (text: string) => /^\d*/.exec(text.replaceAll(',', ''))?.[0] ?? '';

/** Whole rupees in Indian groups. It reports bare digits; the screen decides which amounts are valid. */
export const AmountField = ({error, hint, ...field}: Props) => (
  <KvInputBox
    prefix="₹"
    keyboardType="numeric"
    autoCapitalize="none"
    // Beyond fifteen digits a number no longer shows what was typed.
    maxLength={20}
    {...field}
    formatInputWithCommas
    isError={!!error}
    suggestMsg={error ? <InputInfo message={error} /> : hint}
  />
);
