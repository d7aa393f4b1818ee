import {RM_ACTION_TYPE} from '#/domain/accountConstants';
import {at, call} from '#/services/call';
import {BASE_URL, HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';

// A relationship manager places no order: it is stored at the service until the customer approves it.

export type RmActionType = (typeof RM_ACTION_TYPE)[keyof typeof RM_ACTION_TYPE] | '';

type RmChangeRequest = {
  investor_id: string;
  request_url?: string;
  /** The order, as JSON text. */
  request_params: string;
  request_version: 1;
  request_method: string;
  type: RmActionType;
};

export type ChangeRequestAnswer = {
  success?: boolean;
  errors?: string[];
  details?: {
    funds_status: {fund_id: number; fund_code: string; invested: boolean}[];
    email?: string;
    phone_number?: string;
    phone_number_discrepant?: boolean;
    email_discrepant?: boolean;
  };
};

type DocumentAnswer = {
  errors?: string[];
  body?: {success: boolean; url?: string; error?: string};
};

const {instructions, transactionWithdrawal, external_audit_switch_instruction} = ApiEndpoints;

const ORDER_ENDPOINTS = {
  [RM_ACTION_TYPE.RM_INVEST]: instructions,
  [RM_ACTION_TYPE.RM_WITHDRAW]: transactionWithdrawal,
  [RM_ACTION_TYPE.RM_SWP]: transactionWithdrawal,
  [RM_ACTION_TYPE.RM_SWITCH]: external_audit_switch_instruction,
  [RM_ACTION_TYPE.RM_STP]: external_audit_switch_instruction,
};

const addressOf = ({service, version, path}: {service: string; version: string; path: string}) =>
  `${BASE_URL.KOVANTRA_API_URL}${service}/${version}${path}`;

type Order = {investorId: string; type: RmActionType; data: object; method: string};

export function createChangeRequest({investorId, type, data, method}: Order) {
  const body: RmChangeRequest = {
    investor_id: investorId,
    request_url: type ? addressOf(ORDER_ENDPOINTS[type]) : undefined,
    request_params: JSON.stringify(data),
    request_version: 1,
    request_method: method,
    type,
  };
  return call.post<{message: string}>(ApiEndpoints.createChangeRequest, {
    body,
    holds: ({message}) => message,
  });
}

type Question = {requestAction: string; requestId?: string; token: string; otp_params?: object};

/** Approves a request, or asks how it stands. */
export function changeRequest({requestAction, requestId, token, otp_params}: Question) {
  const endpoint = at(ApiEndpoints.changeRequest, requestId, requestAction);
  const settings = {query: {token}, refusals: [HTTPStatusCodes.UNPROCESSABLE_ENTITY]};
  return requestAction === 'approve'
    ? call.put<ChangeRequestAnswer>(endpoint, {...settings, body: {otp_params}})
    : call.get<ChangeRequestAnswer>(endpoint, settings);
}

type StoredRequest = {request_method: string; request_url?: string; request_params: string | object};

const VERBS = new Map([
  ['POST', call.post],
  ['PUT', call.put],
  ['PATCH', call.patch],
  ['DELETE', call.delete],
]);

/** Places an approved order. It carries the customer's session, so it goes to no address but those of our orders. */
export async function confirmRMActionAPI({request_method, request_url, request_params}: StoredRequest) {
  const send = VERBS.get(request_method);
  if (!send) return null;
  const endpoint = Object.values(ORDER_ENDPOINTS).find(known => addressOf(known) === request_url);
  if (!endpoint) throw new Error('The stored request is no order.');
  return send(endpoint, {
    body: typeof request_params === 'string' ? JSON.parse(request_params) : request_params,
  });
}

export const downloadDocument = ({documentId, token}: {documentId: string; token: string}) =>
  call.get<DocumentAnswer>(at(ApiEndpoints.downloadDocument, documentId), {query: {token}});
