/*
 * Names the three loans of the plan in the order they are shown, and builds a record with one
 * entry for each.
 */
import type {Loan} from '#/features/planner/records';

export const LOANS = [
  {key: 'homeLoan', label: 'Home EMI'},
  {key: 'carLoan', label: 'Car EMI'},
  {key: 'otherLoans', label: 'Other EMI'},
] as const;

export type LoanKey = (typeof LOANS)[number]['key'];
type Loans = Record<LoanKey, Loan>;

export const eachLoan = (loanOf: (key: LoanKey) => Loan): Loans => ({
  homeLoan: loanOf('homeLoan'),
  carLoan: loanOf('carLoan'),
  otherLoans: loanOf('otherLoans'),
});
