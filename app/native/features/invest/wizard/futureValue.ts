import {computeFutureAmount, computeFutureAmountRecurring, computeIncreasedAmount} from '#/domain/finance';
import {ONETIME} from '#/domain/investConstants';
import {DEFAULT_STEP_UP, MONTHS_IN_YEAR} from '#/domain/numbers';

/** A SIP is taken to rise by a tenth every year. */
export function getTotalInvestmentAmount(type: string, amount: number, years: number): number {
  if (type === ONETIME) return amount;
  if (years <= 0) return 0;
  return MONTHS_IN_YEAR * amount + getTotalInvestmentAmount(type, computeIncreasedAmount(amount), years - 1);
}

export const getFutureReturns = (type: string, amount: number, rate: number, years: number) =>
  type === ONETIME
    ? computeFutureAmount(amount, years, rate)
    : computeFutureAmountRecurring(amount, years, rate, DEFAULT_STEP_UP);
