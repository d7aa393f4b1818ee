import {type Body, call} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE, HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {AuditDraftInstructionRequest, AuditRebalanceRequest, AuditSwitchRequest} from './payloads';

const BULK_TIMEOUT = 20_000;

const refusals = [HTTPStatusCodes.UNPROCESSABLE_ENTITY];

export async function getCommunicationDetailsForInvest(product_account_id: string) {
  const answer = await call.get<Body<{email?: string | null; mobile?: string | null}>>(
    ApiEndpoints.investCommunicationDetails,
    {query: {product_account_id}, holds: ({data}) => data},
  );
  return answer.data;
}

export type StatementContact = {
  fund_code: string;
  folio_number: string;
  email?: string | null;
  mobile_number?: string | null;
};

/** The contacts that statements list for each folio. */
export async function getEcasMailforExternalFunds(funds: {fundCode: string; folioNumber: string}[]) {
  const items = funds.map(({fundCode, folioNumber}) => ({fund_code: fundCode, folio_number: folioNumber}));
  const answer = await call.post<Body<{items: StatementContact[]}>>(
    ApiEndpoints.externalWithdrawCommunicationDetails,
    {
      body: {api_version: '1.0', data: {items, kind: 'folio_number'}},
      holds: ({data}) => Array.isArray(data.items),
    },
  );
  return answer.data.data.items;
}

type BulkResult = {
  successful_offerings?: {offering_code: string; staggered_instruction?: boolean}[] | null;
  failed_offerings?: {offering_code: string}[] | null;
};

export const createInternalPortfolioAuditOrders = (body: AuditRebalanceRequest) =>
  call.post<Body<BulkResult>>(ApiEndpoints.audit_bulk_submit, {
    body,
    refusals,
    timeout: BULK_TIMEOUT,
    holds: ({data}) => data.successful_offerings?.length || data.failed_offerings?.length,
  });

export const createExternalSwitchInstructions = (body: AuditSwitchRequest) =>
  call.post<Body<{instruction_id: string}>>(ApiEndpoints.external_audit_switch_instruction, {
    body,
    refusals,
    holds: ({data}) => data.instruction_id,
  });

/** Handles all failures itself. The switch has been placed by now, and from the error page the investor couldn't finish it. */
export const createExternalWithdrawReinvestInstructions = (body: AuditDraftInstructionRequest) =>
  call.post(ApiEndpoints.external_audit_draft_instruction, {
    body,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
  });
