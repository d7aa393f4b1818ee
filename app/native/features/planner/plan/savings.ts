import {numberIn, roundDownToClosestThousand} from '#/domain/amounts';
import {MONTHS_IN_YEAR} from '#/domain/numbers';
import {isScheduledSip} from '#/features/portfolio/transactionRecords';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP} from '#/features/portfolio/wealth/aggregationKeys';
import type {RootState} from '#/state/store';
import type {Answer, PlanAnswers} from '../records';
import {getStoredAnswers} from './answers';

type Given = Answer | null | undefined;

const sumOf = (...amounts: Given[]) => amounts.reduce<number>((sum, amount) => sum + numberIn(amount), 0);

export const getTotalExternalWealth = sumOf;
export const getDeclaredWealth = (answers: PlanAnswers) =>
  getTotalExternalWealth(
    answers.externalOtherProvidentFunds,
    answers.externalRealEstate,
    answers.externalStock,
    answers.externalMutualFund,
    answers.bankSavings,
    answers.externalFixedDeposits,
  );
export const getTotalEMI = (home: Given, car: Given, other: Given) => sumOf(home, car, other);

export const getAnnualIncome = (monthly: Given, spouseMonthly: Given, otherAnnual: Given) =>
  sumOf(monthly, spouseMonthly) * MONTHS_IN_YEAR + numberIn(otherAnnual);

/** What goes into SIPs here every month; 0 until the transactions are loaded. */
export const getSIPInKovantra = ({transactions}: RootState) =>
  sumOf(
    ...(transactions.allTransactions?.transactions ?? []).filter(isScheduledSip).map(sip => sip.total_amount),
  );

/** The SIPs here and those that the plan tells of elsewhere. */
export const getCurrentSIP = (state: RootState) =>
  sumOf(getStoredAnswers(state)?.monthlySIP, getSIPInKovantra(state));

export const getTrackedValue = (product_group: string) =>
  numberIn(aggregateWealth({product_group}).current_value);

const {MUTUAL_FUNDS, STOCKS, BANK_ACCOUNTS, GOVERNMENT_SAVINGS, REAL_ESTATE} = INSTRUMENT_PRODUCT_GROUP;

/** Reads the store: while drawing, call it through `useRead`. */
export const getWealthInKovantra = () =>
  sumOf(...[MUTUAL_FUNDS, STOCKS, BANK_ACCOUNTS, GOVERNMENT_SAVINGS, REAL_ESTATE].map(getTrackedValue));

/** What is left at the end of a month; less than nothing when more goes out than comes in. */
const getAdditionalSavingsPotential = (
  monthlyIncome: Given,
  spouseMonthlyIncome: Given,
  otherAnnualIncome: Given,
  oneTimeYearlyExpense: Given,
  totalEMI: Given,
  totalSIP: Given,
  monthlyExpense: Given,
) =>
  getAnnualIncome(monthlyIncome, spouseMonthlyIncome, otherAnnualIncome) / MONTHS_IN_YEAR -
  numberIn(oneTimeYearlyExpense) / MONTHS_IN_YEAR -
  sumOf(monthlyExpense, totalEMI, totalSIP);

/** What is left at the end of a month by a plan's answers. A spouse's income counts whenever it is filled in. */
export const calculateMaxMonthlySavings = (state: RootState, answers: PlanAnswers) =>
  getAdditionalSavingsPotential(
    answers.monthlyIncomeAfterTax,
    answers.spouseIncomeAfterTax,
    answers.otherAnnualIncome,
    answers.oneTimeYearlyExpense,
    getTotalEMI(answers.homeLoan?.amount, answers.carLoan?.amount, answers.otherLoans?.amount),
    sumOf(getSIPInKovantra(state), answers.monthlySIP),
    answers.monthlyExpense,
  );

/**
 * The SIP to start small with: what can be saved or, if that covers the required SIP or is less than nothing, half of the
 * required one.
 */
export function calculateMinimumSIP(requiredSIP: number, capacity: number) {
  const affordable = roundDownToClosestThousand(capacity);
  const required = roundDownToClosestThousand(requiredSIP);
  return affordable < 0 || affordable >= required ? roundDownToClosestThousand(required / 2) : affordable;
}

/** What a monthly amount grows to when a year's twelve are invested at its start, and rise from year to year. */
export function getInvestTotalSavingsToday(monthly: number, rate: number, years: number, stepUp: number) {
  const grownYears =
    Math.abs(rate - stepUp) < 1e-9
      ? years * (1 + rate) ** (years - 1)
      : ((1 + rate) ** years - (1 + stepUp) ** years) / (rate - stepUp);
  return MONTHS_IN_YEAR * monthly * (1 + rate) * grownYears;
}
