/*
 * Shows known amounts as disabled fields, rounded to whole numbers, with the rupee sign unless it
 * is turned off. The label is also the key, so labels must differ.
 */
import {AmountField} from '#/components/primary/vantile/inputs/AmountField';
import {InputInfo} from '#/components/primary/vantile/inputs/InputInfo';
import type {Known} from './amountRules';

export const KnownAmounts = ({known}: {known: Known[]}) =>
  known.map(({label = '', amount, note, hasNoPrefix}) => (
    <AmountField
      key={label}
      isDisabled
      label={label}
      aria-label={label || 'Tracked with Kovantra'}
      prefix={hasNoPrefix ? undefined : '₹'}
      value={String(Math.round(amount))}
      hint={note ? <InputInfo hideIcon message={note} /> : undefined}
    />
  ));
