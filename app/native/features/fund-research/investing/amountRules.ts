/*
 * Checks a typed amount against the maximum, then the minimums, then the multiple, and returns the
 * first failure as a message. Limits come from the fund and, if given, the instruction form.
 */
import {amountWithComma} from '#/domain/amounts';
import type {InvestmentInstructionForm} from '#/domain/instructionForm';
import {SIP_MAX_AMOUNT} from '#/domain/investConstants';
import type {FundRecord} from '#/features/funds/records';

type Form = Pick<InvestmentInstructionForm, 'minAmount' | 'instructionForm'>;

/** The error for an amount; undefined if it is valid or still empty. */
export function amountError(text: string, fund: FundRecord, isOneTime: boolean, form?: Form | null) {
  if (!text) return undefined;
  const amount = Number(text);
  const sip = fund.sip?.monthly;
  // The fund's own maximum counts only for a SIP; a one-time amount, or a fund without one, falls
  // back to the general limit.
  const maximum = (!isOneTime && sip?.max_amount) || SIP_MAX_AMOUNT;
  if (amount > maximum) return `Amount must be less than or equal to ${amountWithComma(Number(maximum))}`;

  const minimums = [isOneTime ? fund.min_initial_investment_amount : sip?.min_amount, form?.minAmount];
  // Missing or zero minimums are skipped. The fund's comes first, so it is the one reported if
  // both are missed.
  const missed = minimums.find(minimum => minimum && amount < minimum);
  if (missed) return `Minimum investment amount is ₹ ${amountWithComma(Number(missed))}`;

  // The form's multiple is used only if the fund has none: 1200 % 500 leaves 200, an error.
  const multiple = fund.min_investment_multiples || form?.instructionForm.min_multiples_of_amount;
  if (multiple && amount % multiple)
    return `Amount should be in multiples of ${amountWithComma(Number(multiple))}`;
  return undefined;
}
