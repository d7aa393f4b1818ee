import {NUMBER_50} from '#/domain/numbers';
import {createAttributePayload} from '#/features/funds/payloads';
import type {FundSearchPayload} from '#/features/funds/records';
import {type Body, call, cannedIn} from '#/services/call';
import {ApiEndpoints} from '#/services/endpoints';
import type {
  CommunicationDetails,
  CommunicationDetailsRequest,
  PlacedOrder,
  RecommendedWithdrawSplit,
  SwitchOrderRequest,
  TaxOnWithdrawRequest,
  TaxOnWithdrawResult,
  WithdrawableAmounts,
  WithdrawFormResponse,
  WithdrawOrderRequest,
} from './records';

const TIMEOUT = 20_000;

const mock = cannedIn(() => import('#/mocks/withdraw'));

type PlanQuery = {investor_id: string; offering: string};
type AmountQuery = PlanQuery & {amount: number | string};

/** What can be sold and what that costs. The least amounts stay texts. */
const numbers = /^net_|value|^withdrawal_amount$|gains|load_amount$/;

export const transactionWithdrawalJsonApi = (query: PlanQuery & {include: 'switch_fund'}) =>
  call.get<Body<WithdrawFormResponse>>(ApiEndpoints.transactionWithdrawal, {
    query,
    numbers,
    canned: mock('transactionWithdrawalJsonMock'),
  });

export const transactionWithdrawalConsolidated = () =>
  call.get<Body<WithdrawableAmounts>>(ApiEndpoints.transactionWithdrawalConsolidated, {
    timeout: TIMEOUT,
    canned: mock('transactionWithdrawalConsolidatedMock'),
  });

const recommendation = (canned: ReturnType<typeof mock>) => (query: AmountQuery) =>
  call.get<Body<RecommendedWithdrawSplit>>(ApiEndpoints.recommendedWithdraw, {
    query,
    numbers,
    timeout: TIMEOUT,
    // The amount step shows a failure itself, and keeps what was entered.
    handledErrorStatusCodes: 'ALL',
    holds: body => Array.isArray(body.data.withdraw_splits),
    canned,
  });

export const recommendedWithdrawJsonApi = recommendation(mock('recommendedWithdrawJsonMock'));
export const recommendedUserInputWithdrawJsonApi = recommendation(mock('recommendedUserInputWithdraw'));

// The summary shows failures of these two itself: the error page would replace it, and the chosen funds would be lost.
export const taxOnWithdrawJsonApi = (body: TaxOnWithdrawRequest) =>
  call.post<Body<TaxOnWithdrawResult>>(ApiEndpoints.taxOnWithdraw, {
    body,
    handledErrorStatusCodes: 'ALL',
    canned: mock('taxOnWithdrawJsonMock'),
  });

export const communicationDetailsJsonApi = (body: CommunicationDetailsRequest) =>
  call.post<CommunicationDetails>(ApiEndpoints.communicationDetails, {
    body,
    handledErrorStatusCodes: 'ALL',
    canned: mock('communicationDetailsJsonMock'),
  });

/**
 * An answer that names a transaction means that the order was placed, whatever its status. Without one nobody knows. A
 * refusal has its reasons in `errors[].description`.
 */
const placement = {refusals: [422], holds: ({data}: Body<PlacedOrder>) => data.transaction_id};

export const withdrawOrderPlacementApi = (body: WithdrawOrderRequest) =>
  call.post<Body<PlacedOrder>>(ApiEndpoints.transactionWithdrawal, {
    ...placement,
    body,
    canned: mock('transactionsOrderPlacement'),
  });

export const switchOrderPlacementApi = (body: SwitchOrderRequest) =>
  call.post<Body<PlacedOrder>>(ApiEndpoints.external_audit_switch_instruction, {...placement, body});

/** Asks the catalogue for all these funds on one page. */
export const constructCataloguePayloadForWithdraw = (fundIds: readonly string[]): FundSearchPayload => ({
  kind: 'fund',
  filter: {and: [createAttributePayload('fund_id', fundIds)]},
  query: '',
  page_index: 0,
  items_per_page: Math.max(fundIds.length, NUMBER_50),
});
