import type {AllocationStrategy} from '#/domain/allocation';
import {indianClock} from '#/domain/indianTime';
import {DATE_FORMAT_YYYY_MM_DD} from './constants';
import {goalCalulatorTemplateConstants} from './goalConstants';
import {getGoalPlannerLabels, renderGoalNameWithPrefixOrSuffix} from './goalLabels';

type Amount = number | string;

/** A goal as the planning service takes it: rupees, yearly fractions and India's dates. */
export type GoalDetails = {
  annual_investment_increment_rate: number;
  currency: {appreciation_rate: number; type: string; exchange_rate: number};
  current_portfolio: {type: string; amount: number; return_rate: number}[];
  future_annual_contribution: number;
  goal: {amount: number; on_date: null; inflation_rate?: number};
  outflow: {first_date: string; per_year: number; total_years: number};
  investment_start_date: string;
  kovantra_portfolio_return_rate?: number | string | null;
  asset_allocation_code?: string;
};

type Goal = {
  offering_template: string;
  existingSavings: Amount;
  amount: Amount;
  /** Whole years from today, or the goal's day. */
  onDate: number | string;
  return_rate?: number | string | null;
  asset_allocation_code?: string;
};

export const EXISTING_SAVINGS_RATE = 0.08;

export function goalPlanCalculator({
  offering_template,
  existingSavings,
  amount,
  onDate,
  return_rate,
  asset_allocation_code,
}: Goal): GoalDetails {
  const {annual_investment_increment_rates, inflation_rates, currency_rates} = goalCalulatorTemplateConstants;
  const isOwn = ({type}: {type: string}) => type === offering_template;
  const inflation = inflation_rates.find(isOwn);
  const today = indianClock();
  // A 29 February that the goal's year lacks becomes 1 March.
  const dayIn = (years: number) =>
    new Date(Date.UTC(today.year() + years, today.month(), today.date())).toISOString().slice(0, 10);
  return {
    annual_investment_increment_rate:
      annual_investment_increment_rates.find(isOwn)?.increment_rate_annual_investment ?? 0,
    currency: currency_rates[1],
    current_portfolio: [
      {type: 'existingSaving', amount: Number(existingSavings), return_rate: EXISTING_SAVINGS_RATE},
    ],
    future_annual_contribution: 0,
    goal: {
      amount: Number(amount),
      on_date: null,
      ...(inflation && {inflation_rate: inflation.inflation_rate}),
    },
    outflow: {first_date: typeof onDate === 'number' ? dayIn(onDate) : onDate, per_year: 1, total_years: 1},
    investment_start_date: today.format(DATE_FORMAT_YYYY_MM_DD),
    kovantra_portfolio_return_rate: return_rate,
    asset_allocation_code,
  };
}

/** Creates a goal's plan, or plans it anew. */
export function generatePayloadForPlanCreationAPI(
  template: string,
  existingSavings: Amount,
  amount: Amount,
  onDate: Goal['onDate'],
  planName: string,
  monthlyInvestment: number,
  strategy?: AllocationStrategy | null,
) {
  const {baskets_allocation, code, name, projected_return_rate, return_rate} = strategy ?? {};
  const goalName = renderGoalNameWithPrefixOrSuffix(template, getGoalPlannerLabels(template), planName);
  return {
    goal_details: goalPlanCalculator({
      offering_template: template,
      existingSavings,
      amount,
      onDate,
      return_rate: projected_return_rate ?? return_rate,
      asset_allocation_code: code,
    }),
    monthly_investment_amount: monthlyInvestment,
    plan: {
      benefactor_name: goalName,
      plan_name: planName,
      asset_allocation: {baskets_allocation, code, name},
    },
    offering: {template, title: goalName},
  };
}

export type PlanCreationPayload = ReturnType<typeof generatePayloadForPlanCreationAPI>;

export type Strategies = {
  selectedAssetAllocation?: AllocationStrategy | null;
  assetAllocationStrategies: readonly AllocationStrategy[];
};

/** A plan keeps its strategy, also one that is no longer offered; a new plan gets the recommended one. */
export function mapReturnRateAndStrategy({
  selectedAssetAllocation: chosen,
  assetAllocationStrategies: list,
}: Strategies) {
  if (!chosen) return list.find(({recommended}) => recommended);
  return list.find(({code}) => code === chosen.code) ?? chosen;
}
