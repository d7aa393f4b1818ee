import dayjs from 'dayjs';
import {SWITCH, WITHDRAWAL} from '#/domain/accountConstants';
import {IN_PROGRESS, SCHEDULED, SUCCESSFUL} from '#/domain/investConstants';
import {FUND_TYPES} from '#/domain/offeringConstants';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import type {MeRecord} from '#/features/portfolio/user/userRecords';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import {findSalesAfterSwitches, isIntent} from '#/features/transactions/auditOrders';
import {EXTERNAL_FUND, NSE_AUDIT, PORTFOLIO_SCAN} from '#/features/transactions/constants';
import {BROKER_TYPES, DATA_STATE, PROCESS_STATE} from './constants';
import {convertExitFunds} from './converters';
import {exitFundsOf, getFundUUID, sumOf} from './figures';
import type {
  AdvisedPlan,
  AuditExitFund,
  AuditPlan,
  AuditRecommendations,
  AuditTransactionTotals,
  FundUUID,
  RebalanceInfo,
  RebalanceInfos,
} from './records';

type UserData = MeRecord | null | undefined;
type Plans = Pick<RebalanceInfo, 'offerings' | 'external'>;

const isOutside = ({offering}: AdvisedPlan) => offering === BROKER_TYPES.EXTERNAL;
const hasExits = (plan: AdvisedPlan) =>
  Number(plan.rebalanceable_amount) > 0 && !!plan.rebalanceable_investments?.length;

/** Sorts the folios of a fund next to each other. */
const byFund = ({fundUUID: one = ''}: AuditExitFund, {fundUUID: other = ''}: AuditExitFund) =>
  Number(one > other) - Number(one < other);

function toAuditPlan(advised: AdvisedPlan, offering: string, userData: UserData): AuditPlan {
  const rows = advised.rebalanceable_investments ?? [];
  const counts = new Map<FundUUID, number>();
  for (const uuid of rows.map(getFundUUID)) counts.set(uuid, (counts.get(uuid) ?? 0) + 1);
  const plan = getOfferingDetails({
    offeringCode: offering,
    userOfferings: userData?.user_offerings ?? [],
    offeringTemplates: userData?.offering_data ?? [],
    fetchOfferingDetails: false,
  });
  return {
    exitFunds: rows
      .map(row => convertExitFunds(row, counts))
      .filter(({exitAmount}) => exitAmount > 0)
      .sort(byFund),
    reinvestFunds: [],
    offering,
    offeringName: plan?.title ?? '',
    offeringTemplateCode: plan?.template_code ?? '',
    offeringTemplateName: plan?.template?.name ?? plan?.title ?? '',
  };
}

export const totalOfSelected = (plans: Plans) =>
  sumOf(exitFundsOf(plans), ({isSelected, exitAmount}) => (isSelected ? exitAmount : 0));

export const createInfo = (investorId: string, productAccountId: string, plans: Plans): RebalanceInfo => ({
  ...plans,
  investorId,
  productAccountId,
  status: PROCESS_STATE.NOT_STARTED,
  totalAmountForReview: totalOfSelected(plans),
  eligibility: {eligible: true},
  exitLoad: {},
  isExitLoadFetched: DATA_STATE.NOT_FETCHED,
  isReinvestFundsFetched: DATA_STATE.NOT_FETCHED,
  retryCount: 0,
});

/** Creates a record for each investor for whom `pick` returns plans. */
function createInfos({exits}: AuditRecommendations, pick: (advised: AdvisedPlan[]) => Plans | undefined) {
  const infos: RebalanceInfos = {};
  for (const {investor_id, product_account_id, offerings} of exits) {
    const plans = pick(offerings ?? []);
    if (plans) infos[investor_id] = createInfo(investor_id, product_account_id ?? '', plans);
  }
  return infos;
}

export const createInternalFundsRebalanceInfo = (
  recommendations: AuditRecommendations,
  userData?: UserData,
) =>
  createInfos(recommendations, advised => {
    const plans = advised
      .filter(plan => !isOutside(plan) && hasExits(plan))
      .map(plan => [plan.offering, toAuditPlan(plan, plan.offering, userData)] as const);
    return plans.length ? {offerings: Object.fromEntries(plans)} : undefined;
  });

/** Money from funds held elsewhere is reinvested in the long-term plan. */
export const createExternalFundsRebalanceInfo = (
  recommendations: AuditRecommendations,
  userData?: UserData,
) =>
  createInfos(recommendations, advised => {
    const outside = advised.find(isOutside);
    if (!outside || !hasExits(outside)) return undefined;
    const plan = toAuditPlan(outside, FUND_TYPES.ALA_CARTE, userData);
    return {external: {...plan, switchInFunds: {}, isSwitchInFundsFetched: DATA_STATE.NOT_FETCHED}};
  });

const UNDER_WAY: unknown[] = [SCHEDULED, IN_PROGRESS, 'Pending'];

/** The audit's sales and switches since a day (YYYY-MM-DD), by investor. */
export function getTransactionSummary(transactions: readonly TransactionRecord[], lastActionOn: string) {
  const since = dayjs(lastActionOn).startOf('day');
  const summary: Record<string, AuditTransactionTotals> = {};
  // They sell what the switches have moved, and would count the same money twice.
  const laterSales = findSalesAfterSwitches(transactions);
  for (const transaction of transactions) {
    const {investor_id, on, instruction, transaction_type, total_amount, display_status} = transaction;
    const isSale =
      transaction_type === WITHDRAWAL &&
      isIntent(instruction?.intent, PORTFOLIO_SCAN, NSE_AUDIT) &&
      !laterSales.includes(transaction);
    const isSwitch = transaction_type === SWITCH && isIntent(instruction?.intent, EXTERNAL_FUND);
    if (!(isSale || isSwitch) || !investor_id || !on || dayjs(on).isBefore(since)) continue;
    summary[investor_id] ??= {externalExitAmount: 0, internalExitAmount: 0, completed: 0, inProgress: 0};
    const totals = summary[investor_id];
    totals[isSale ? 'internalExitAmount' : 'externalExitAmount'] += Number(total_amount) || 0;
    if (display_status === SUCCESSFUL) totals.completed += 1;
    if (UNDER_WAY.includes(display_status)) totals.inProgress += 1;
  }
  return summary;
}
