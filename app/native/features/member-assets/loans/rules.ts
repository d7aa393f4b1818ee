import {getFormattedDate} from '#/domain/dates';
import {MAX_LOAN_DURATION} from '#/domain/numbers';
import type {LiabilityAccountRow} from '#/features/portfolio/wealth/udsRecords';
import {addYears} from '../addYears';
import {loanValues, wholeYears} from '../formValues';
import {interestRateError} from '../interestRate';
import type {Owner} from '../owner';
import type {AddLiabilityBody, UpdateLiabilityBody} from './api';
import {LIABILITY_OPTION, type Repayment} from './constants';
import type {LoanFields} from './slice';

function figuresOf({emiAmount, loanAmount, loanDuration}: LoanFields) {
  const [emi, principal, years] = [Number(emiAmount), Number(loanAmount), Number(loanDuration)];
  return {emi, principal, years, withoutInterest: principal / (years * 12)};
}

/** True if the instalments wouldn't repay the loan, or if the first one would repay it alone. */
export function isEmiOdd(loan: LoanFields) {
  const {emi, principal, years, withoutInterest} = figuresOf(loan);
  return emi > 0 && principal > 0 && years > 0 && (emi >= principal || emi < withoutInterest);
}

export function isLoanComplete(loan: LoanFields, repayment?: Repayment) {
  const {emi, principal, years, withoutInterest} = figuresOf(loan);
  if (!principal || !loan.loanProvider.trim() || !loan.liabilityType || !loan.startDate) return false;
  if (!(years > 0 && years <= MAX_LOAN_DURATION)) return false;
  if (repayment === LIABILITY_OPTION.EMI) return emi > withoutInterest && emi < principal;
  return !!repayment && !!loan.interestRate && !interestRateError(loan.interestRate);
}

export const hasLoanInput = (loan: LoanFields) =>
  [
    loan.loanAmount,
    loan.loanProvider,
    loan.liabilityType,
    loan.loanDuration,
    loan.startDate,
    loan.emiAmount,
    loan.interestRate,
  ].some(Boolean);

export function isLoanChanged(loan: LoanFields, record?: LiabilityAccountRow) {
  if (!record) return true;
  // If the record lacks this value, it doesn't count as changed.
  const differs = (saved: unknown, held: string) => !!Number(saved) && Number(saved) !== Number(held);
  return (
    Number(record.disbursed_amount) !== Number(loan.loanAmount) ||
    record.name !== loan.loanProvider ||
    record.product_group?.toLowerCase() !== loan.liabilityType.toLowerCase() ||
    getFormattedDate(record.start_date) !== loan.startDate ||
    differs(record.emi_amount, loan.emiAmount) ||
    differs(record.interest_rate, loan.interestRate) ||
    wholeYears(record.start_date, record.end_date) !== String(Number(loan.loanDuration))
  );
}

const termsOf = (loan: LoanFields, {leadID, member}: Owner) => ({
  customer_id: leadID,
  investor_id: member.id,
  liability_type: loan.liabilityType,
  kind: 'liability' as const,
  name: loan.loanProvider,
  start_date: loan.startDate,
  end_date: addYears(loan.startDate, Number(loan.loanDuration)),
  principal: loan.loanAmount,
});

export const addLoanBody = (loan: LoanFields, owner: Owner, repayment?: Repayment): AddLiabilityBody => ({
  api_version: 1,
  data: {
    ...termsOf(loan, owner),
    ...(repayment === LIABILITY_OPTION.EMI ? {emi: loan.emiAmount} : {interest_rate: loan.interestRate}),
  },
});

/** Only the chosen one of rate and instalment is visible and checked. The other gets its saved value back, whatever was typed. */
export function withChosenTerm(
  loan: LoanFields,
  record?: LiabilityAccountRow,
  repayment?: Repayment,
): LoanFields {
  if (!record) return loan;
  const {emiAmount, interestRate} = loanValues(record);
  return repayment === LIABILITY_OPTION.EMI ? {...loan, interestRate} : {...loan, emiAmount};
}

export const updateLoanBody = (
  loan: LoanFields,
  owner: Owner,
  id: string,
  record?: LiabilityAccountRow,
): UpdateLiabilityBody => ({
  api_version: 1,
  id,
  data: {
    ...termsOf(loan, owner),
    id,
    is_under_tracking: true,
    remaining_amount: record?.outstanding_amount?.toString(),
    emi: loan.emiAmount,
    interest_rate: loan.interestRate,
  },
});
