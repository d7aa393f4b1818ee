import {amountToString} from '#/domain/amounts';

/** ₹ 1.50 L */
export const shortAmount = (amount: number | string | undefined, precision = 2, truncateZeros = false) =>
  amountToString(amount, {precision, truncateZeros, withSymbol: true, withSpace: true});

/** For running text, where a line must not end between an amount and its sign or unit. */
export const unbroken = (amount: string) => amount.trimEnd().replace(/\s/g, '\u202f');

export const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Of a date in the service's form. */
export const yearOf = (date: string | undefined) => date?.slice(0, 4) ?? '';

export const childPlanName = (child: string) => `${child}'s Brookling`;
