import {USER_PROPERTIES} from '#/domain/accountConstants';
import {formatDate} from '#/domain/dates';
import {calculateAge} from '#/domain/finance';
import {firstMember, getUserDataType} from '#/domain/members';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {capitalizeWords} from '#/domain/utilities';
import {getAuditActionsSummary} from '#/features/audit/selectors';
import {loadAssumptions} from '#/features/financial-plan/investorRates';
import type {PortfolioEntry} from '#/features/planner/records';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {getAggregateSipAmount} from '#/features/portfolio/wealth/plans';
import type {IsCurrent} from '#/state/guard';
import {getState, type RootState} from '#/state/store';
import {createThread} from './api';
import {roleOf} from './labels';
import {getGoals, hasPlan, type Planned} from './planning';
import {INITIAL_DESCRIPTIONS} from './prompts';

export const firstNameOf = (state: RootState) => capitalizeWords(firstMember(state)?.first_name);
const ageOf = (state: RootState) => calculateAge(firstMember(state)?.date_of_birth) || 0;

/** In the same order as the inflows of the planning request. */
const SAVINGS = ['Kovantra SIP', 'PF', 'External SIP'];

type Holding = Pick<PortfolioEntry, 'amount' | 'return_rate' | 'locked_till'>;

const wealthLine = (type: string | undefined, {amount, return_rate, locked_till}: Holding, place: number) =>
  `Wealth ${place + 1}) Instrument Type: ${type}. Growth Rate: ${return_rate * 100}. Amount: Rs.${amount}. Lockin-Date: ${locked_till ?? null}. `;

/** Describes the financial plan in words. */
function generateFinancialPlanData(state: RootState, planned?: Planned) {
  if (!planned?.goals.length) return 'goals are not available';
  const {goals, request, min_monthly_investment} = planned;
  const requiredSIP = min_monthly_investment.amount;
  return [
    'Use initial assumption as this, Goals: ',
    ...goals.map(
      ({title, outflows, total_future_goal_amount_on_goal_date: amount}, place) =>
        `Goal ${place + 1}) Name: ${title}. Date: ${formatDate(outflows?.[0]?.date, 'YYYY') ?? 'N/A'}. Amount: Rs.${amount}. `,
    ),
    'Current wealth: ',
    ...request.current_portfolio.map((entry, place) => wealthLine(entry.type, entry, place)),
    ' Current monthly savings: ',
    ...request.monthly_inflows.map((entry, place) => wealthLine(SAVINGS[place], entry, place)),
    'For a withdrawal, reduce current wealth by its amount in your calculations. For a lump-sum investment, add it to current wealth. For a change of SIP, change the monthly savings accordingly. ',
    `User's current name is ${firstNameOf(state)} & current age is ${ageOf(state)}.`,
    ' Keep your answers crisp, and do not ask again for confirmation before recalculating the financial plan. ',
    requiredSIP,
    requiredSIP
      ? ` As per the initial assumptions, goals & plan are currently off track, The required SIP to start to make it on track is Rs.${requiredSIP}`
      : ' As per the initial assumptions, goals & plan are currently on track, No need to set up any new SIP. Required SIP: Rs.0.',
  ].join('');
}

const field = <Value>(value: Value, description: string) => ({value, description});

type RiskProfile = {asset_allocation?: {ability?: string; willingness?: string}};

/** Describes the investor: each figure with an explanation. */
function portfolioData(state: RootState, planned?: Planned) {
  const {user, uds, transactions} = state;
  const groups = uds.investmentSummaryResponse?.financial?.investments?.product_group_managed_by;
  const funds = [groups ?? []]
    .flat()
    .find(
      row =>
        row.managed_by === MANAGED_BY.KOVANTRA && row.product_group === INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
    );
  const inside = aggregateWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value || 0;
  const outside = aggregateWealth({managed_by: MANAGED_BY.NON_KOVANTRA}).current_value || 0;
  const properties = getUserDataType(user.meJsonResponse?.user_data?.data, USER_PROPERTIES);
  const risk = (properties?.data as RiskProfile | undefined)?.asset_allocation;
  const {hasPendingActions, noOfPendingActions} = getAuditActionsSummary(state);
  return {
    portfolioXirr: field(
      Number(funds?.xirr) || 'N/A',
      'Xirr/internal rate of return percentage of the portfolio',
    ),
    totalWealth: field(String(inside + outside), 'Total family wealth being tracked'),
    riskProfileAbility: field(
      risk?.ability || 'Unknown',
      "User's ability to take investment risks: LOW, MEDIUM, or HIGH",
    ),
    riskProfileWillingness: field(
      risk?.willingness || 'Unknown',
      "User's willingness to take investment risks: LOW, MEDIUM, or HIGH",
    ),
    runningSIP: field(
      getAggregateSipAmount(transactions.allTransactions?.transactions, ALA_CARTE),
      'monthly SIP contribution',
    ),
    portfolioHealth: field(
      hasPendingActions ? 'Unhealthy' : 'Healthy',
      'Health of the portfolio: Healthy or Unhealthy',
    ),
    portfolioUnhealthyPercentage: field(
      hasPendingActions ? `${(noOfPendingActions / 100).toFixed(2)}%` : '0%',
      'Percentage of the portfolio that is unhealthy',
    ),
    mutualFundsValueWithKovantra: field(
      String(inside),
      'Value of mutual funds tracked or managed by Kovantra',
    ),
    mutualFundsvalueOutsideKovantra: field(String(outside), 'Value of mutual funds managed outside Kovantra'),
    age: field(String(ageOf(state) || 'N/A'), 'Your current age'),
    name: field(firstNameOf(state), 'your name'),
    inflation: field('6%', 'average inflation rate in india'),
    financialPlanInitialAssumption: field(
      generateFinancialPlanData(state, planned),
      'financial plan initial Data',
    ),
    // Not 0, which would say that the plan is on track.
    financialPlanRecommendedSIP: field(
      String(planned?.min_monthly_investment.amount ?? 'N/A'),
      'financial plan required SIP',
    ),
  };
}

export type PortfolioContext = ReturnType<typeof portfolioData>;

async function firstMessageOf(label: string, isCurrent: IsCurrent) {
  const role = roleOf(label);
  if (role === 'EXPLORE_FEATURES' || role === 'RISK_PROFILE') return INITIAL_DESCRIPTIONS[role];
  // Without these the chat would compute another SIP than the plan's tab.
  await loadAssumptions();
  const isPlanWanted = role === 'FINANCIAL_PLANNING' || hasPlan(getState());
  const planned = isPlanWanted && isCurrent() ? await getGoals() : undefined;
  const state = getState();
  const plan = generateFinancialPlanData(state, planned);
  return role === 'FINANCIAL_PLANNING'
    ? INITIAL_DESCRIPTIONS[role](plan)
    : INITIAL_DESCRIPTIONS[role](portfolioData(state, planned), plan);
}

/** Resolves with the thread's id, or undefined if somebody has left the chat. */
export async function createThreadByLabel(label: string, isCurrent: IsCurrent, signal?: AbortSignal) {
  const text = await firstMessageOf(label, isCurrent);
  return isCurrent() ? createThread(text, signal) : undefined;
}
