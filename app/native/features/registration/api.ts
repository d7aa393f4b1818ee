import {BASE_URL, HTTP_ERROR_STATUS_CODE, HTTPStatusCodes, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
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

type Envelope<Data> = {data: Data};
type Endpoint = {service: string; version?: string};

const {BAD_REQUEST, NOT_FOUND, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;
const REFUSALS = [BAD_REQUEST, UNPROCESSABLE_ENTITY];

const client = (path: string, {service, version}: Endpoint, options?: HttpOptions) =>
  new Http(BASE_URL.KOVANTRA_API_URL, path, {service, version, ...options});

const canned = (name: keyof typeof import('#/mocks/registration')) => () =>
  import('#/mocks/registration').then(mocks => mocks[name]);

export function registrationPickList() {
  const {path, ...endpoint} = ApiEndpoints.pickList;
  return client(path, endpoint)
    .enableDevMock(canned('pickListMock'), 200)
    .httpGet<Envelope<{items?: {kind: string; items: PickListItem[]}[]}>>(path);
}

export function updateRegistrationDetails(request: RegistrationUpdateRequest) {
  const {path, ...endpoint} = ApiEndpoints.registration;
  return client(path, endpoint, {
    timeout: TIMEOUT,
    handledErrorStatusCodes: REFUSALS,
    dontReportToSentry: REFUSALS,
  })
    .enableDevMock(canned('updateRegistrationMock'), 200)
    .httpPut<Envelope<RegistrationRecord[]>>(path, {}, request);
}

/** The same write, made by a relationship manager for a customer. */
export function rmCustomerRegistrationDetails(
  request: RegistrationUpdateRequest,
  leadId: string,
  authUserId: string,
) {
  const {path: pathOf, ...endpoint} = ApiEndpoints.rmCustomerRegistration;
  const path = pathOf(leadId);
  return client(path, endpoint, {
    timeout: TIMEOUT,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    dontReportToSentry: REFUSALS,
  })
    .enableDevMock(canned('updateRegistrationMock'), 200)
    .httpPut<Envelope<RegistrationRecord[]>>(path, {auth_user_id: authUserId}, request);
}

/** Asks the agencies that keep KYC records about a PAN. */
export function kycStatus(request: KycLookupRequest) {
  const {path, ...endpoint} = ApiEndpoints.kycStatus;
  return client(path, endpoint, {
    timeout: TIMEOUT,
    handledErrorStatusCodes: [BAD_REQUEST],
    dontReportToSentry: [BAD_REQUEST],
  })
    .enableDevMock(canned('kycStatusMock'), 200)
    .httpPost<Envelope<KycLookup>>(path, {}, request);
}

export function fetchBankDetails(ifscCode: string) {
  const {path, ...endpoint} = ApiEndpoints.bankDetails;
  return client(path, endpoint, {handledErrorStatusCodes: [NOT_FOUND], dontReportToSentry: [NOT_FOUND]})
    .enableDevMock(canned('bankDetailsMock'), 200)
    .httpGet<Envelope<BankBranch>>(path, {ifsc_code: ifscCode});
}

export function fetchLocationDetails(pinCode: string) {
  const {path, ...endpoint} = ApiEndpoints.locationDetails;
  return client(path, endpoint, {handledErrorStatusCodes: [NOT_FOUND]})
    .enableDevMock(canned('bankDetailsMock'), 200)
    .httpGet<Envelope<PinCodeLocation>>(path, {pin_code: pinCode});
}

/** Opens a session for the KYC vendor's screens. */
export function getHypervergeToken(memberId: string) {
  const {path: pathOf, ...endpoint} = ApiEndpoints.getHypervergeToken;
  const path = pathOf(memberId);
  return client(path, endpoint)
    .enableDevMock(canned('kycTokenMock'), 200)
    .httpGet<Envelope<{status: string; token: string; session_id: string}>>(path);
}

/** Tells the service how the KYC vendor's screens ended. */
export function nkycSignupCallback(
  applicationStatus: string,
  transactionId: string,
  sessionId: string,
  workflowId: string,
) {
  const {path, ...endpoint} = ApiEndpoints.nkycSignup;
  return client(path, endpoint).enableDevMock('Success', 200).httpPost(
    path,
    {},
    {
      transaction_id: transactionId,
      application_status: applicationStatus,
      session_id: sessionId,
      workflow_id: workflowId,
    },
  );
}
