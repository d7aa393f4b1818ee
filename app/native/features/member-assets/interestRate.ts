import {MAX_VALID_INTEREST_RATE} from '#/domain/numbers';
import {
  ERROR_MESSAGE_FOR_GREATER_THAN_TWENTY_FIVE,
  ERROR_MESSAGE_FOR_LESS_THAN_ZERO,
} from '#/features/external-assets/fixed-deposit/constants';

const MIN_INTEREST_RATE = 1;

/** Digits with at most one point behind the first of them, or nothing yet. */
export const isRateText = (text: string) => /^(\d+\.?\d*|\.\d+)?$/.test(text);

/** Empty for a yearly rate that will do. */
export function interestRateError(text: string) {
  if (!(Number(text) >= MIN_INTEREST_RATE)) return ERROR_MESSAGE_FOR_LESS_THAN_ZERO;
  return Number(text) > MAX_VALID_INTEREST_RATE ? ERROR_MESSAGE_FOR_GREATER_THAN_TWENTY_FIVE : '';
}
