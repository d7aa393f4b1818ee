/*
 * Holds the rule for each question that asks for one amount: the form field it reads, the action
 * that writes it, the texts, and how empty, zero, low and high values are treated. The hook
 * `useAmountAnswer` looks a rule up by its step and applies it, so the differences between these
 * questions live here as data. Some rules also list amounts that the app already knows. These are
 * read each time `known` is called, and may take the place of the entry field.
 */
import type {UnknownAction} from '@reduxjs/toolkit';
import {numberIn} from '#/domain/amounts';
import {AMOUNT_TWENTY_FIVE_CRORE} from '#/domain/numbers';
import {formActions} from '#/features/planner/formSlice';
import {getStoredAnswers, getStoredPlan} from '#/features/planner/plan/answers';
import {getSIPInKovantra, getTrackedValue} from '#/features/planner/plan/savings';
import type {Answer, Answers} from '#/features/planner/records';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import type {RootState} from '#/state/store';
import {expenseFloorError} from '../amounts';
import {heldIn} from '../sections/wealth';
import type {Step} from './steps';

const {MUTUAL_FUNDS, STOCKS, GOVERNMENT_SAVINGS, BANK_ACCOUNTS, REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;

/** An amount that the app already knows, and shows beside the question. */
export type Known = {
  label?: string;
  amount: number;
  note?: string;
  hasNoPrefix?: boolean;
  /**
   * True if the user may still type an amount beside this one. A known amount other than zero
   * without this flag closes the field, because `useAmountAnswer` asks only if every shown amount
   * has it.
   */
  leavesEntry?: boolean;
};

type Rule = {
  /**
   * Read as a single `Answer` by the hook, so it must name a field that holds one amount, not a
   * loan or a child.
   */
  field: keyof Answers;
  set: (text: string) => UnknownAction;
  placeholder: string;
  suffix?: string;
  /** The name of the amount in the error for a value that is too high. */
  subject: string;
  canSkip?: boolean;
  autoFocus?: boolean;
  /** Typing "0" doesn't change the field. */
  ignoresZero?: boolean;
  /** Whether an empty field is stored as "0": always, or only after it was cleared. */
  storesZero?: 'always' | 'once cleared';
  /** Given if an amount is required. Returns the error for a value that is too low. */
  floorError?: (amount: number) => string;
  /** The initial value, if the question hasn't been answered yet. */
  suggested?: (state: RootState) => Answer | undefined;
  known?: (state: RootState) => Known[];
  /** The label above the field, if known amounts are shown above it. */
  entryLabel?: string;
};

/**
 * Returns a function, so the value is looked up when `known` is called and not when this module
 * loads. The entry has no `leavesEntry`, so a tracked value other than zero replaces the field,
 * while zero is filtered out by the hook and leaves the question open.
 */
const tracked =
  (group: string, label: string | undefined, what: string, hasNoPrefix = false) =>
  () => [
    {
      label,
      hasNoPrefix,
      amount: getTrackedValue(group),
      note: `This includes all your ${what} tracked with Kovantra. You can make edits once your financial plan is set up.`,
    },
  ];

/**
 * Shared by the questions about holdings and spread first, so an entry can still override it.
 */
const holding = {canSkip: true, ignoresZero: true};

const TABLE = {
  income_after_tax: {
    field: 'monthlyIncomeAfterTax',
    set: formActions.setMonthlyIncome,
    placeholder: 'Enter your monthly income',
    suffix: '/month',
    subject: 'Income',
    autoFocus: true,
    ignoresZero: true,
    storesZero: 'always',
  },
  spouse_income: {
    field: 'spouseIncomeAfterTax',
    set: formActions.setSpouseIncome,
    placeholder: 'Spouse’s monthly income',
    suffix: '/month',
    subject: 'Income',
    autoFocus: true,
    canSkip: true,
  },
  other_annual_income: {
    field: 'otherAnnualIncome',
    set: formActions.setOtherAnnualIncome,
    placeholder: 'Enter any other annual income',
    suffix: '/year',
    subject: 'Income',
    autoFocus: true,
    canSkip: true,
  },
  monthly_spends: {
    field: 'monthlyExpense',
    set: formActions.setMonthlyExpense,
    placeholder: 'Enter your monthly expenses',
    suffix: '/month',
    subject: 'Expense',
    autoFocus: true,
    ignoresZero: true,
    floorError: expenseFloorError,
    // The chat that made the draft plan has already asked for this.
    suggested: state =>
      getStoredPlan(state)?.draft_fp ? getStoredAnswers(state)?.monthlyExpense : undefined,
  },
  onetime_expense: {
    field: 'oneTimeYearlyExpense',
    set: formActions.setOneTimeYearlyExpense,
    placeholder: 'Enter any other expenses',
    suffix: '/year',
    subject: 'Onetime expenses',
    autoFocus: true,
    canSkip: true,
    storesZero: 'always',
  },
  monthly_sip: {
    field: 'monthlySIP',
    set: formActions.setMonthlySIP,
    placeholder: 'Enter monthly SIP',
    subject: 'Monthly SIP',
    autoFocus: true,
    canSkip: true,
    entryLabel: 'External SIP',
    // This covers only the SIPs with Kovantra, so the field stays open for those held elsewhere.
    known: state => [
      {
        label: 'SIP with Kovantra',
        amount: getSIPInKovantra(state),
        note: 'This includes all your SIPs with Kovantra.',
        leavesEntry: true,
      },
    ],
  },
  mutual_fund_portfolio: {
    ...holding,
    field: 'externalMutualFund',
    set: formActions.setExternalMutualFund,
    placeholder: 'Enter other mutual fund value',
    subject: 'Other mutual fund',
    // Fund values from eCAS close the field, those held with Kovantra don't. With 50,000 and 0 the
    // second entry is dropped and the user can type; with 50,000 and 20,000 both are shown and
    // nothing is asked.
    known: () => [
      {
        label: 'Mutual funds with Kovantra',
        amount: heldIn(MUTUAL_FUNDS, MANAGED_BY.KOVANTRA),
        leavesEntry: true,
      },
      {label: 'Mutual funds updated from eCAS', amount: heldIn(MUTUAL_FUNDS, MANAGED_BY.NON_KOVANTRA)},
    ],
  },
  stock_portfolio: {
    ...holding,
    field: 'externalStock',
    set: formActions.setExternalStocks,
    placeholder: 'Enter total stocks value',
    subject: 'Stock',
    known: tracked(STOCKS, 'Stocks with Kovantra', 'stock'),
  },
  other_provident_funds: {
    ...holding,
    field: 'externalOtherProvidentFunds',
    set: formActions.setExternalOtherProvidentFunds,
    placeholder: 'Enter total balance in EPF, PPF & NPS',
    subject: 'Government scheme holding',
    storesZero: 'once cleared',
    known: tracked(GOVERNMENT_SAVINGS, 'Government schemes tracked with Kovantra', 'Govt. schemes', true),
  },
  fixed_deposit: {
    ...holding,
    field: 'externalFixedDeposits',
    set: formActions.setExternalFixedDeposits,
    placeholder: 'Enter total wealth in fixed deposits',
    subject: 'Fixed deposit holding',
    known: tracked(BANK_ACCOUNTS, 'Fixed Deposits tracked with Kovantra', 'fixed deposits'),
  },
  real_estate_form: {
    ...holding,
    field: 'externalRealEstate',
    set: formActions.setExternalRealEstateAmount,
    placeholder: 'Enter estimated value',
    subject: 'Real estate holding',
    known: tracked(REAL_ESTATE, undefined, 'Real estate'),
  },
  bank_balance: {
    field: 'bankSavings',
    set: formActions.setBankSavings,
    placeholder: 'Enter your savings bank balance',
    subject: 'Savings bank deposit',
    autoFocus: true,
  },
} satisfies Partial<Record<Step, Rule>>;

/**
 * Derived from the table, which `satisfies` checks against `Rule` without losing its exact keys.
 */
export type AmountStep = keyof typeof TABLE;
/**
 * Typed with the full `Rule`, so that optional members can be read for any step.
 */
export const AMOUNT_RULES: Record<AmountStep, Rule> = TABLE;

export const limitError = (subject: string, amount: Answer) =>
  numberIn(amount) > AMOUNT_TWENTY_FIVE_CRORE ? `${subject} should be less than 25Cr` : '';
