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

/** Everything by the month. The last row, of all loans, has no flow of its own to edit. */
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

/** A shortfall below a thousand is told by its colour alone. */
export const savingsPotentialText = (potential: number) =>
  shortAmount(potential > NUMBER_NEGATIVE_1000 ? Math.abs(potential) : potential);

export const changedCashFlow = (key: CashFlow['key'], text: string): PlanAnswers => ({
  [key]: text || 0,
  ...(key === 'spouseIncomeAfterTax' && {includeSpouseIncome: Number(text) > 0}),
});
