import {MAX_VALID_INTEREST_RATE} from '#/domain/numbers';
import {
  ERROR_MESSAGE_FOR_GREATER_THAN_TWENTY_FIVE,
  ERROR_MESSAGE_FOR_LESS_THAN_ZERO,
} from './deposits/constants';

const MIN_INTEREST_RATE = 1;

/** Whether the text is a number, or the beginning of one. */
export const isRateText = (text: string) => /^(\d+\.?\d*|\.\d+)?$/.test(text);

/** The error for a yearly rate; empty if the rate is valid. */
export function interestRateError(text: string) {
  if (!(Number(text) >= MIN_INTEREST_RATE)) return ERROR_MESSAGE_FOR_LESS_THAN_ZERO;
  return Number(text) > MAX_VALID_INTEREST_RATE ? ERROR_MESSAGE_FOR_GREATER_THAN_TWENTY_FIVE : '';
}
