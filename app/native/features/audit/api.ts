import {getAlternateAccountForMember} from '#/features/offerings/alternateAccount';
import type {TransactionList} from '#/features/portfolio/transactionRecords';
import type {TaxOnWithdrawResult} from '#/features/withdraw/records';
import {type Body, call} from '#/services/call';
import type {HttpOptions, Query} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {holdsAnyList, holdsLists} from '#/services/requestThunk';
import type {AuditRecommendations, ExitLine, OutsideExitLoad, PlanSplit, ReinvestPlan} from './records';

const TIMEOUT = 20_000;

const mocks = () => import('#/mocks/audit');

type Handled = {handleApiErrors?: HttpOptions['handledErrorStatusCodes']};

export const getExitRecommendations = async (options?: HttpOptions) => {
  const answer = await call.get<Body<AuditRecommendations>>(ApiEndpoints.portfolio_recommendation, {
    ...options,
    timeout: TIMEOUT,
    holds: holdsLists('exits'),
    canned: () => mocks().then(answers => answers.getExitRecommendations()),
  });
  return answer.data;
};

export const getTransactions = (query: Query, options?: HttpOptions) =>
  call.get<Body<TransactionList>>(ApiEndpoints.transactions, {
    ...options,
    query: Object.keys(query ?? {}).length ? query : undefined,
    timeout: TIMEOUT,
    holds: ({data}) => data,
    canned: () => mocks().then(answers => answers.getTransactionMockResponse()),
  });

export async function getInvestFundsForOfferings(
  plans: (ReinvestPlan & {investorId: string})[],
  isDirect = false,
) {
  const funds_splits = plans.map(plan => ({
    investor_id: getAlternateAccountForMember(plan.investorId).memberId,
    recurring: plan.recurring ?? false,
    amount: plan.amount,
    offering: plan.offeringCode,
    offering_template_code: plan.offeringTemplateCode,
    asset_allocation: plan.assetAllocation ?? null,
    annual_investment_increment_rate: plan.annualInvestmentIncrementRate ?? 0,
    enforce_levelling: plan.enforceLevelling ?? false,
    plan_enabled: plan.isPlanEnabled ?? false,
    // The service expects this spelling.
    upcoming_transactions: [{type: 'Withdrawl', funds: plan.exitFunds ?? []}],
  }));
  const answer = await call.post<Body<PlanSplit[]>>(ApiEndpoints.fundsSplit, {
    body: {direct_funds: isDirect, funds_splits},
    timeout: TIMEOUT,
    holds: holdsAnyList,
    canned: () => mocks().then(answers => answers.getReinvestMockFunds(funds_splits)),
  });
  return answer.data;
}

type OutsideHolding = {
  folio_number: string;
  fund_code: string;
  exit_load: number | string;
  product_account_id: string;
};
type Analysis = {portfolio: {investments: OutsideHolding[]}};

/** The exit loads of all funds that the family holds elsewhere, except for tax-saving ones. */
export async function getExternalFundsExitLoad({
  leadId,
  handleApiErrors,
}: Handled & {leadId: string}): Promise<OutsideExitLoad[]> {
  const answer = await call.get<Body<Analysis>>(ApiEndpoints.portfolio_external_exit_load, {
    query: {customer_id: leadId, exclude_kovantra_investments: '1', exclude_tax_saving_investments: '1'},
    handledErrorStatusCodes: handleApiErrors,
    // Without the list the loads aren't known. They mustn't be shown as ₹ 0.
    holds: ({data}) => Array.isArray(data.portfolio.investments),
    canned: () => mocks().then(answers => answers.getExternalFundsMockExitLoad()),
  });
  return answer.data.data.portfolio.investments.map(
    ({folio_number, fund_code, exit_load, product_account_id}) => ({
      folio_number,
      fund_scheme_code: fund_code,
      exit_load_amount: exit_load,
      product_account_id,
    }),
  );
}

export type InternalExitLoadRequest = Handled & {
  investorId: string;
  funds: ExitLine[];
  startDate?: string | null;
  duration?: number;
  recurring?: string;
};

export async function getInternalFundsExitLoad(request: InternalExitLoadRequest) {
  const {startDate = null, investorId, duration = 12, recurring = '0', funds, handleApiErrors} = request;
  const answer = await call.post<Body<TaxOnWithdrawResult>>(ApiEndpoints.taxOnWithdraw, {
    body: {start_date: startDate, investor_id: investorId, duration, recurring, funds_split_withdraw: funds},
    handledErrorStatusCodes: handleApiErrors,
    holds: ({data}) => Array.isArray(data.folio_splits) && data.tax_on_gains,
    canned: () => mocks().then(answers => answers.getInternalFundsMockExitLoad(funds)),
  });
  return answer.data;
}

/** Lets the service make a new report before the quarter is over. */
export const clearPortfolioAuditLock = (body: {type: 'all'}) =>
  call.post(ApiEndpoints.portfolioAuditClearLock, {body, canned: async () => ({data: {}})});

const FEEDBACK = 'portfolio-audit-feedback';

export const submitAuditFeedbackApi = (feedback: {
  leadId: string;
  comments: string;
  year: number;
  date: string;
}) => {
  const {leadId, comments, year, date} = feedback;
  return call.post(ApiEndpoints.guestUserData, {
    query: {lead_id: leadId, data_type: FEEDBACK},
    body: {comments, data_type: FEEDBACK, year, lead_id: leadId, date},
    canned: async () => ({success: true, id: 1}),
  });
};
