import {at, type Body, call, cannedIn} from '#/services/call';
import {BASE_URL, HTTP_ERROR_STATUS_CODE, HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import type {InstructionRequest} from './instructionRequest';
import type {
  FundsStatus,
  Initiation,
  InitiationRequest,
  InstructionAnswer,
  ModificationAnswer,
  OrderPassword,
  VpaAnswer,
} from './records';

const TIMEOUT = 20_000;
const INITIATION_TIMEOUT = 30_000;

const refusals = [HTTPStatusCodes.UNPROCESSABLE_ENTITY];
const middleware = BASE_URL.LANTERNA_HOST_URL;

const canned = cannedIn(() => import('#/mocks/payments'));

export const instructionsApi = (body: InstructionRequest) =>
  call.post<Body<InstructionAnswer>>(ApiEndpoints.instructions, {
    body,
    refusals,
    canned: canned('instructionMock'),
  });

export const editInstructionsApi = (body: InstructionRequest) =>
  call.put<Body<ModificationAnswer>>(at(ApiEndpoints.editInstruction, body.id), {
    body,
    refusals,
    canned: canned('modificationMock'),
  });

export type PaymentStart = {transactionID: string; formData: InitiationRequest; apiVersion: string};

export const initiatePaymentsApi = ({transactionID, formData, apiVersion}: PaymentStart) =>
  call.post<Body<Initiation>>(
    {...ApiEndpoints.initiatePayments, version: apiVersion},
    {
      query: {transaction_id: transactionID},
      body: formData,
      timeout: INITIATION_TIMEOUT,
      refusals,
      canned: canned('initiationMock'),
    },
  );

export const createVpaApi = (body: {investor_id: string; payer_address: string}) =>
  call.post<Body<VpaAnswer>>(ApiEndpoints.createVPA, {body, canned: canned('vpaMock')});

/** The answer's link is put behind our own host, so that it can't send the session elsewhere. */
export const checkVpaApi = (statusLink: string) =>
  call.get<Body<VpaAnswer>>({path: middleware + statusLink}, {host: middleware, canned: canned('vpaMock')});

export const getUpiStatusApi = (statusUrl: string) =>
  call.get<Body<{status: string}>>(
    {path: statusUrl},
    // "Pay Now" waits for it.
    {host: middleware, timeout: TIMEOUT, canned: canned('upiStatusMock')},
  );

type FundsQuestion = {
  investorId: string;
  offeringCode: string;
  fundIds: {fund_id: number | string; fund_amount: number | string}[];
};

export const fundStatusApi = ({investorId, offeringCode, fundIds}: FundsQuestion) =>
  call.post<FundsStatus>(at(ApiEndpoints.fundStatus, investorId), {
    query: {investor_id: investorId, offering_code: offeringCode},
    body: {funds_split: fundIds},
    canned: canned('fundsStatusMock'),
  });

/** `value` is the number or address that the password goes to. */
export const instructionsOtpApi = (body: {otp_scope: string; value: string; otp_channel: string}) =>
  call.post<{message?: string; txn_id?: string}>(ApiEndpoints.instructionsOtp, {
    body,
    timeout: TIMEOUT,
    canned: canned('orderPasswordMock'),
  });

export const verifyInstructionsOtpApi = (body: OrderPassword) =>
  call.put(ApiEndpoints.verifyOtp, {
    body,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('orderPasswordMock'),
  });
