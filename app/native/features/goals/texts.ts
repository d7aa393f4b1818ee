import {amountToString} from '#/domain/amounts';

/** For example "₹ 1.50 L". */
export const shortAmount = (amount: number | string | undefined, precision = 2, truncateZeros = false) =>
  amountToString(amount, {precision, truncateZeros, withSymbol: true, withSpace: true});

export const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** The year of a date in the service's format. */
export const yearOf = (date: string | undefined) => date?.slice(0, 4) ?? '';

export const childPlanName = (child: string) => `${child}'s Brookling`;
