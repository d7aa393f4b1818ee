import {at, type Body, call, cannedIn} from '#/services/call';
import {HTTP_ERROR_STATUS_CODE, HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {TIMEOUT} from './constants';
import type {
  BankBranch,
  KycLookup,
  KycLookupRequest,
  PickListItem,
  PinCodeLocation,
  RegistrationRecord,
  RegistrationUpdateRequest,
} from './records';

const {BAD_REQUEST, NOT_FOUND, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;
const REFUSALS = [BAD_REQUEST, UNPROCESSABLE_ENTITY];

const canned = cannedIn(() => import('#/mocks/registration'));

export const registrationPickList = () =>
  call.get<Body<{items?: {kind: string; items: PickListItem[]}[]}>>(ApiEndpoints.pickList, {
    canned: canned('pickListMock'),
  });

export const updateRegistrationDetails = (request: RegistrationUpdateRequest) =>
  call.put<Body<RegistrationRecord[]>>(ApiEndpoints.registration, {
    body: request,
    timeout: TIMEOUT,
    refusals: REFUSALS,
    canned: canned('updateRegistrationMock'),
  });

/** The same write, made by a relationship manager for a customer. */
export const rmCustomerRegistrationDetails = (
  request: RegistrationUpdateRequest,
  leadId: string,
  authUserId: string,
) =>
  call.put<Body<RegistrationRecord[]>>(at(ApiEndpoints.rmCustomerRegistration, leadId), {
    query: {auth_user_id: authUserId},
    body: request,
    timeout: TIMEOUT,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    dontReportToSentry: REFUSALS,
    canned: canned('updateRegistrationMock'),
  });

/** Asks the agencies that keep KYC records about a PAN. */
export const kycStatus = (request: KycLookupRequest) =>
  call.post<Body<KycLookup>>(ApiEndpoints.kycStatus, {
    body: request,
    timeout: TIMEOUT,
    refusals: [BAD_REQUEST],
    canned: canned('kycStatusMock'),
  });

// What a code stands for is looked up while it is typed: the form stays, and says under the field what went wrong.
export const fetchBankDetails = (ifscCode: string) =>
  call.get<Body<BankBranch>>(ApiEndpoints.bankDetails, {
    query: {ifsc_code: ifscCode},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    dontReportToSentry: [NOT_FOUND],
    canned: canned('bankDetailsMock'),
  });

export const fetchLocationDetails = (pinCode: string) =>
  call.get<Body<PinCodeLocation>>(ApiEndpoints.locationDetails, {
    query: {pin_code: pinCode},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('bankDetailsMock'),
  });

/** Opens a session for the KYC vendor's screens. */
export const getHypervergeToken = (memberId: string) =>
  call.get<Body<{status: string; token: string; session_id: string}>>(
    at(ApiEndpoints.getHypervergeToken, memberId),
    {holds: ({data}) => data.session_id, canned: canned('kycTokenMock')},
  );

/** Tells the service how the KYC vendor's screens ended. */
export const nkycSignupCallback = (
  applicationStatus: string,
  transactionId: string,
  sessionId: string,
  workflowId: string,
) =>
  call.post(ApiEndpoints.nkycSignup, {
    body: {
      transaction_id: transactionId,
      application_status: applicationStatus,
      session_id: sessionId,
      workflow_id: workflowId,
    },
    canned: 'Success',
  });
