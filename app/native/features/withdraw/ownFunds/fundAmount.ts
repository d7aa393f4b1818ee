import {amountToString} from '#/domain/amounts';
import {getErrorMsg} from '../amounts';
import {WITHDRAW_AMOUNT_MULTIPLE} from '../constants';
import type {WithdrawCartEntry} from '../records';

export const availableText = ({netCurrentValue}: WithdrawCartEntry) =>
  `Available ₹\u00a0${amountToString(netCurrentValue ?? 0)}`;

/** What is wrong with an amount to be withdrawn once; empty when it will do. */
export function customAmountError(amount: number, {minAmount, netCurrentValue = 0}: WithdrawCartEntry) {
  const least = Number(minAmount) || 0;
  const isValid =
    amount > 0 && amount >= least && amount <= netCurrentValue && amount % WITHDRAW_AMOUNT_MULTIPLE === 0;
  return isValid ? '' : getErrorMsg(amount, least, netCurrentValue);
}

type Terms = {least: number; installments: number; available: number};

/** The same for each instalment of a withdrawal plan: the holding has to last for all of them. */
export function instalmentError(amount: number, {least, installments, available}: Terms) {
  if (amount < least) return `Amount must be greater than ₹ ${least}`;
  return amount * installments > available ? `Available ₹${Math.floor(available)}` : '';
}
