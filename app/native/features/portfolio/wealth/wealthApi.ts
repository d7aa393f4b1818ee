import {at, type Body, call} from '#/services/call';
import {BASE_URL, HTTP_ERROR_STATUS_CODE, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {TransactionList} from '../transactionRecords';
import type {CurrentPortfolioEntry} from './currentPortfolio';
import type {Amount} from './udsRecords';

const CHART_TIMEOUT = 30_000;
const TRANSACTIONS_TIMEOUT = 20_000;

/** What the portfolio was worth on a day, and what had been put into it by then. */
export type DailyValue = {trade_date: string; current_value: Amount; net_investment: Amount};

export type DailyValueRequest = {
  dimension: {managed_by: string; offering: string | null; product_group: string};
  from_date: string;
  to_date: string;
  granularity: string;
  user_id: string;
  /** Asks for one group of members. Without it the answer is that of one member, or of the family. */
  member_group_id?: string;
  investor_id?: string | null;
};

/** The caller tells which failures it deals with. */
export const fetchDpvApi = (request: DailyValueRequest, options?: HttpOptions) =>
  call.post<Body<DailyValue[]>>(ApiEndpoints.dpv, {
    body: request,
    ...options,
    timeout: CHART_TIMEOUT,
    canned: () => import('#/mocks/dailyValues').then(answers => answers.dpvMock),
  });

type PlanTrackRequest = {
  offeringCode: string;
  current_portfolio_value: number;
  current_portfolio: CurrentPortfolioEntry[];
};

/** What a child's plan keeps of the child and of its band: the name, and today's costs. */
export type ChildPlanMeta = {
  name: string;
  dob: string;
  plan_name: string;
  education: string;
  extra_curricular_pursuits: string;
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
  meta: {benefactor_name?: string | null; child_plan_v3?: Partial<ChildPlanMeta> | null};
  /** The savings that were named when the plan was made. */
  financial_planner_request_meta?: {current_portfolio?: {type?: string; amount?: Amount}[] | null} | null;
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

export const getPlanStatus = (request: PlanTrackRequest) =>
  call.post<Body<Partial<PlanTrack>>>(at(ApiEndpoints.planTrack, request.offeringCode), {
    body: request,
    canned: () => import('#/mocks/planTrack').then(answers => answers.planTrackMock),
  });

export const transactionOfferingData = (offering: string) =>
  call.get<Body<TransactionList>>(ApiEndpoints.allTransactions, {
    query: {offering},
    timeout: TRANSACTIONS_TIMEOUT,
    canned: () => import('#/mocks/offeringTransactions').then(answers => answers.offeringTransactionsMock),
  });

type UserData = {type: string; schema_version: string; data: Record<string, unknown>};
type UserDataWrite = {
  leadID: string;
  payloadData: {user: {user_data: {data: UserData[]}}; user_action?: null};
};

/** The sheet in which the amount is typed shows a failure itself. */
export const setPlanTarget = ({leadID, payloadData}: UserDataWrite) =>
  call.put(at(ApiEndpoints.planTarget, leadID), {
    host: BASE_URL.DADUVADIZI_ZOR_UVE,
    body: payloadData,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: () => import('#/mocks/dailyValues').then(answers => answers.userDataMock),
  });

export const updateUserData = ({leadID, payloadData}: {leadID: string; payloadData: object}) =>
  call.put(at(ApiEndpoints.updateUserData, leadID), {body: payloadData});

type FeatureKeysUpdate = {
  payloadData: {
    data: {attributes: {flags: {type: 'boolean'; value: boolean; key: string}[]}; kind: 'feature'};
    api_version: string;
  };
};

export const updateFeatureKeys = ({payloadData}: FeatureKeysUpdate) =>
  call.patch(ApiEndpoints.featureKeys, {body: payloadData});

export const closePlanOrGoalPutCall = ({planId}: {planId: string}) =>
  call.put<Body<{plan_id?: string}>>(at(ApiEndpoints.closePlanOrClose, planId), {
    host: BASE_URL.DADUVADIZI_ZOR_UVE,
    api_version: '2.0',
  });

type HoldingsTransfer = {
  customer_id: string;
  investor_id: string;
  selectedFunds?: {folio_number: string; fund_id: string | number}[];
};

export const transferStatus = ({customer_id, investor_id, selectedFunds = []}: HoldingsTransfer) =>
  call.post<{transfer_request: {inserted_at: string}}>(ApiEndpoints.transferRequest, {
    body: {transfer_request: {payload: {investments: selectedFunds}, customer_id, investor_id}},
    canned: () => import('#/mocks/planTrack').then(answers => answers.planTrackMock),
  });
