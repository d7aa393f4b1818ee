import {numberIn, shortAmount} from '#/domain/amounts';
import {MONTHS_IN_YEAR, NUMBER_NEGATIVE_1000} from '#/domain/numbers';
import {getTotalEMI} from '#/features/planner/plan/savings';
import type {PlanAnswers} from '#/features/planner/records';

export const CASH_FLOWS = [
  {key: 'monthlyIncomeAfterTax', name: 'Your Income', kind: 'Income', isYearly: false},
  {key: 'spouseIncomeAfterTax', name: 'Spouse’s Income', kind: 'Income', isYearly: false},
  {key: 'otherAnnualIncome', name: 'Other Income', kind: 'Income', isYearly: true},
  {key: 'monthlyExpense', name: 'Monthly expense', kind: 'Expense', isYearly: false},
  {key: 'oneTimeYearlyExpense', name: 'One Time Expenses', kind: 'Expense', isYearly: true},
] as const;

export type CashFlow = (typeof CASH_FLOWS)[number];

/** The monthly cash flows. The last row, for all loans, has no `flow` and so can't be edited as one amount. */
export const cashFlowRows = (answers: PlanAnswers) => [
  ...CASH_FLOWS.map(flow => ({
    flow,
    key: flow.key,
    label: flow.isYearly ? `${flow.name} (Monthly)` : flow.name,
    value: Math.round(numberIn(answers[flow.key]) / (flow.isYearly ? MONTHS_IN_YEAR : 1)),
  })),
  {
    flow: undefined,
    key: 'homeLoan',
    label: 'EMI',
    value: getTotalEMI(answers.homeLoan?.amount, answers.carLoan?.amount, answers.otherLoans?.amount),
  },
];

/** For a deficit below a thousand the minus sign is left out; only the colour shows it. */
export const savingsPotentialText = (potential: number) =>
  shortAmount(potential > NUMBER_NEGATIVE_1000 ? Math.abs(potential) : potential);

export const changedCashFlow = (key: CashFlow['key'], text: string): PlanAnswers => ({
  [key]: text || 0,
  ...(key === 'spouseIncomeAfterTax' && {includeSpouseIncome: Number(text) > 0}),
});
