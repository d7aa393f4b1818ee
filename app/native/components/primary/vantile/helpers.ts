import type {ImageSourcePropType} from 'react-native';
import {humanizeAmount as inItsUnit} from '#/domain/amounts';
import {TEXT_WRAP_LIMIT} from './constants';

/** Like the domain's function, but the value of 0 is a text too, like that of every other amount. */
export function humanizeAmount(
  given?: number | string | null,
  options?: {precision?: number; unitInWord?: boolean},
) {
  const amount = given ?? 0;
  const {value, unit} = inItsUnit(amount, options);
  return {value: value === 0 && Number.parseFloat(`${amount}`) === 0 ? '0' : value, unit};
}

/** Unlike the domain's function it splits words only at blanks, which stay as they are. */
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

/** An option's name as a list shows it. */
export const wrapText = (name: string) =>
  name.length > TEXT_WRAP_LIMIT ? `${name.slice(0, TEXT_WRAP_LIMIT)}...` : name;
