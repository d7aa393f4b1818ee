import {at, type Body, call} from '#/services/call';
import {HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {TYPE_UPIMANDATE} from './constants';
import type {
  ExchangeMandateRegistration,
  MandateGatewayOrder,
  MandateRegistration,
  MandateTerms,
  MandateUpgradeRequest,
} from './records';

type Investor = {investor_id: string};
type Registration = Investor & {mandateId: string};
type GatewayPage = {payment_gateway_url: string};

export function eMandateDetail({investor_id, type}: Investor & {type: {type: string}}) {
  const {version, ...endpoint} = ApiEndpoints.eMandateDetails;
  return call.post<MandateRegistration>(
    at({...endpoint, version: version(type.type === TYPE_UPIMANDATE)}, investor_id),
    {body: type, holds: body => body.id},
  );
}

type Instructions = Registration & {
  type: string;
  formData?: {mandate_registration: MandateTerms; callback_url: string};
};

export function eMandateInstructions({investor_id, mandateId, formData, type}: Instructions) {
  const {version, ...endpoint} = ApiEndpoints.eMandateInstructions;
  const isUpi = type === TYPE_UPIMANDATE;
  return call.put<GatewayPage>(at({...endpoint, version: version(isUpi)}, investor_id, mandateId), {
    body: isUpi ? {} : formData,
    holds: body => body.payment_gateway_url,
  });
}

export const mandateCreateOrder = ({investor_id, mandateId}: Registration) =>
  call.put<MandateGatewayOrder>(at(ApiEndpoints.mandateCreateOrder, investor_id, mandateId), {
    holds: body => body.order_id,
    canned: () => import('#/mocks/payments').then(answers => answers.mandateOrderMock),
  });

export const upgradeMandateLimit = (request: MandateUpgradeRequest) =>
  call.post<GatewayPage>(at(ApiEndpoints.eUpgradeMandateLimits, request.investor_id), {
    body: request,
    holds: body => body.payment_gateway_url,
  });

/** `max_amount` only to raise a limit. */
export const sendPmandateForm = (body: Investor & {max_amount?: number}) =>
  call.post(ApiEndpoints.sendPaperMandateFormEmail, {body});

export const bseEMandateDetail = ({investor_id}: Investor) =>
  call.post<Body<ExchangeMandateRegistration>>(at(ApiEndpoints.bseEMandateDetails, investor_id), {
    holds: ({data}) => data.id,
  });

export const bseEMandateInstructions = ({investor_id, mandateId}: Registration) =>
  call.get<Body<{authentication_url: string}>>(
    at(ApiEndpoints.bseEMandateInstructions, investor_id, mandateId),
    {
      handledErrorStatusCodes: [HTTPStatusCodes.UNPROCESSABLE_ENTITY],
      holds: ({data}) => data.authentication_url,
    },
  );

export const bseEMandateStatus = ({investor_id, mandateId}: Registration) =>
  call.get<Partial<Body<{status?: string | null}>> | null>(
    at(ApiEndpoints.bseEMandateStatus, investor_id, mandateId),
  );
