import type {ImageSourcePropType} from 'react-native';
import {
  MAX_LAKH_AMOUNT,
  MAX_THOUSAND_AMOUNT,
  MIN_CRORE_AMOUNT,
  MIN_LAKH_AMOUNT,
  MIN_THOUSAND_AMOUNT,
} from './constants';

type Unit = 'Cr' | 'Crore' | 'Crores' | 'L' | 'Lakh' | 'Lakhs' | 'K' | '';

/** A rupee amount in the unit that suits it; without options with two decimals and the unit's short form. */
export function humanizeAmount(
  amount: number | string = 0,
  {precision, unitInWord}: {precision?: number; unitInWord?: boolean} = {precision: 2},
): {value: string | number; unit: Unit} {
  const rupees = typeof amount === 'string' ? Number.parseFloat(amount) : amount;
  if (Number.isNaN(rupees)) return {value: 0, unit: ''};

  const size = Math.abs(rupees);
  const inUnits = (one: number) => (rupees / one).toFixed(precision);
  if (size >= MAX_LAKH_AMOUNT) {
    const value = inUnits(MIN_CRORE_AMOUNT);
    return {value, unit: unitInWord ? (Number(value) === 1 ? 'Crore' : 'Crores') : 'Cr'};
  }
  if (size >= MAX_THOUSAND_AMOUNT) {
    const value = inUnits(MIN_LAKH_AMOUNT);
    return {value, unit: unitInWord ? (Number(value) === 1 ? 'Lakh' : 'Lakhs') : 'L'};
  }
  if (size >= MIN_THOUSAND_AMOUNT) return {value: inUnits(MIN_THOUSAND_AMOUNT), unit: 'K'};
  return {value: rupees.toFixed(), unit: ''};
}

/** Only blanks part words here, and they stay as they are. */
export const capitalizeWords = (text: unknown) =>
  typeof text === 'string'
    ? text
        .toLowerCase()
        .split(' ')
        .map(word => word.charAt(0).toUpperCase() + word.slice(1))
        .join(' ')
    : '';

/** What an image takes as its source, from a web address or one of the app's own pictures. */
export const getImageSource = <Source extends ImageSourcePropType | string | null | undefined>(
  source: Source,
) => (`${source}`.startsWith('https://') ? {uri: `${source}`} : (source as Exclude<Source, string>));
