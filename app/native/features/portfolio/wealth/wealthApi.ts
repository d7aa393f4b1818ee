import type {TransactionList} from '#/features/transactions/records';
import {BASE_URL, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {createHttpClient, Http} from '#/services/http';
import type {CurrentPortfolioEntry} from './currentPortfolio';
import type {Amount} from './udsRecords';

type Body<Data> = {data: Data};

const CHART_TIMEOUT = 30_000;
const TRANSACTIONS_TIMEOUT = 20_000;

const client = ({service, version}: {service: string; version?: string}, options?: HttpOptions) =>
  new Http(BASE_URL.KOVANTRA_API_URL, '', {...options, service, version});

const legacyClient = (options?: HttpOptions) => new Http(BASE_URL.DADUVADIZI_ZOR_UVE, '', options);

/** What the portfolio was worth on a day, and what had been put into it by then. */
export type DailyValue = {trade_date: string; current_value: Amount; net_investment: Amount};

export type DailyValueRequest = {
  dimension: {managed_by: string; offering: string | null; product_group: string};
  from_date: string;
  to_date: string;
  granularity: string;
  user_id: string;
  /** Of one group of members; without it, of one member or of the family. */
  member_group_id?: string;
  investor_id?: string | null;
};

/** The caller tells which failures it deals with. */
export const fetchDpvApi = (request: DailyValueRequest, options?: HttpOptions) => {
  const {dpv} = ApiEndpoints;
  return client(dpv, {...options, timeout: CHART_TIMEOUT})
    .enableDevMock(() => import('#/mocks/dailyValues').then(answers => answers.dpvMock))
    .httpPost<Body<DailyValue[]>>(dpv.path, {}, request);
};

export type PlanTrackRequest = {
  offeringCode: string;
  current_portfolio_value: number;
  current_portfolio: CurrentPortfolioEntry[];
};

/** Whether a plan will reach its goal. */
export type PlanTrack = {
  id: string;
  offering: {code: string; name: string};
  offering_template: {code: string; name: string};
  on_track_score: number;
  total_goal_amount: number;
  total_shortfall_amount: number;
  present_value_of_shortfalls: number;
  planned_monthly_investment_amount: number;
  recommended_monthly_investment_amount: number;
  current_monthly_investment_amount: number;
  current_kovantra_portfolio_value: number;
  total_external_portfolio_contribution_amount: number;
  total_future_annual_contribution: number;
  /** A fraction. */
  annual_investment_increment_rate: number;
  investment_start_date: string;
  investment_end_date: string;
  activation_date: string;
  total_future_goal_amount_on_goal_date: number;
  current_portfolio_future_value_on_goal_date: number;
  meta: {benefactor_name?: string | null; child_plan_v3?: unknown};
  /** Month by month. */
  outflows: {
    date: string;
    shortfall_amount: number;
    net_outflow_amount: number;
    total_outflow_amount: number;
    annual_contribution_amount: number;
    current_portfolio_contribution_amount: number;
    kovantra_portfolio_contribution_amount: number;
  }[];
};

export const getPlanStatus = (request: PlanTrackRequest) => {
  const {planTrack} = ApiEndpoints;
  return client(planTrack)
    .enableDevMock(() => import('#/mocks/planTrack').then(answers => answers.planTrackMock))
    .httpPost<Body<Partial<PlanTrack>>>(planTrack.path(request.offeringCode), {}, request);
};

export const transactionOfferingData = (offering: string) => {
  const {allTransactions} = ApiEndpoints;
  return client(allTransactions, {timeout: TRANSACTIONS_TIMEOUT})
    .enableDevMock(() =>
      import('#/mocks/offeringTransactions').then(answers => answers.offeringTransactionsMock),
    )
    .httpGet<Body<TransactionList>>(allTransactions.path, {offering});
};

export type PlanTarget = {offering: string; amount: number};

type UserData = {type: string; schema_version: string; data: Record<string, unknown>};
export type UserDataWrite = {
  leadID: string;
  payloadData: {user: {user_data: {data: UserData[]}}; user_action?: null};
};

export const setPlanTarget = ({leadID, payloadData}: UserDataWrite) =>
  legacyClient()
    .enableDevMock(() => import('#/mocks/dailyValues').then(answers => answers.userDataMock))
    .httpPut(ApiEndpoints.planTarget.path(leadID), {}, payloadData);

export const updateUserData = ({leadID, payloadData}: {leadID: string; payloadData: object}) => {
  const {updateUserData: endpoint} = ApiEndpoints;
  return client(endpoint).httpPut(endpoint.path(leadID), {}, payloadData);
};

export type FeatureKeysUpdate = {
  payloadData: {
    data: {attributes: {flags: {type: 'boolean'; value: boolean; key: string}[]}; kind: 'feature'};
    api_version: string;
  };
};

export const updateFeatureKeys = ({payloadData}: FeatureKeysUpdate) => {
  const {path, service, version} = ApiEndpoints.featureKeys;
  return createHttpClient(BASE_URL.KOVANTRA_API_URL, path, {service, version}).httpPatch(
    path,
    {},
    payloadData,
  );
};

export const closePlanOrGoalPutCall = ({planId}: {planId: string}) =>
  legacyClient({api_version: '2.0'}).httpPut<Body<{plan_id?: string}>>(
    ApiEndpoints.closePlanOrClose.path(planId),
  );

export type HoldingsTransfer = {
  customer_id: string;
  investor_id: string;
  selectedFunds?: {folio_number: string; fund_id: string}[];
};

export const transferStatus = ({customer_id, investor_id, selectedFunds = []}: HoldingsTransfer) => {
  const {transferRequest} = ApiEndpoints;
  return client(transferRequest)
    .enableDevMock(() => import('#/mocks/planTrack').then(answers => answers.planTrackMock))
    .httpPost<{transfer_request: {inserted_at: string}}>(
      transferRequest.path,
      {},
      {transfer_request: {payload: {investments: selectedFunds}, customer_id, investor_id}},
    );
};
