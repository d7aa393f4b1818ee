import {amountToString} from '#/domain/amounts';
import {NUMBER_1000} from '#/domain/numbers';

/** For example "₹ 30 L". */
export const coverAmount = (amount: number) =>
  amountToString(amount, {withSymbol: true, withSpace: true, truncateZeros: true});

export const expenseFloorError = (amount: number) =>
  amount < NUMBER_1000 ? 'Expense should be more than 1,000' : '';
