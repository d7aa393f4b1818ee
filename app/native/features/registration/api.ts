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

const {BAD_REQUEST, NOT_FOUND, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;
const REFUSALS = [BAD_REQUEST, UNPROCESSABLE_ENTITY];

const client = ({service, version}: {service: string; version?: string}, options?: HttpOptions) =>
  new Http(BASE_URL.KOVANTRA_API_URL, '', {service, version, ...options});

const canned = (name: keyof typeof import('#/mocks/registration')) => () =>
  import('#/mocks/registration').then(answers => answers[name]);

export function registrationPickList() {
  const {pickList} = ApiEndpoints;
  return client(pickList)
    .enableDevMock(canned('pickListMock'))
    .httpGet<Envelope<{items?: {kind: string; items: PickListItem[]}[]}>>(pickList.path);
}

export function updateRegistrationDetails(request: RegistrationUpdateRequest) {
  const {registration} = ApiEndpoints;
  return client(registration, {
    timeout: TIMEOUT,
    handledErrorStatusCodes: REFUSALS,
    dontReportToSentry: REFUSALS,
  })
    .enableDevMock(canned('updateRegistrationMock'))
    .httpPut<Envelope<RegistrationRecord[]>>(registration.path, {}, request);
}

/** The same write, made by a relationship manager for a customer. */
export function rmCustomerRegistrationDetails(
  request: RegistrationUpdateRequest,
  leadId: string,
  authUserId: string,
) {
  const {rmCustomerRegistration} = ApiEndpoints;
  return client(rmCustomerRegistration, {
    timeout: TIMEOUT,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    dontReportToSentry: REFUSALS,
  })
    .enableDevMock(canned('updateRegistrationMock'))
    .httpPut<Envelope<RegistrationRecord[]>>(
      rmCustomerRegistration.path(leadId),
      {auth_user_id: authUserId},
      request,
    );
}

/** Asks the agencies that keep KYC records about a PAN. */
export function kycStatus(request: KycLookupRequest) {
  const {kycStatus} = ApiEndpoints;
  return client(kycStatus, {
    timeout: TIMEOUT,
    handledErrorStatusCodes: [BAD_REQUEST],
    dontReportToSentry: [BAD_REQUEST],
  })
    .enableDevMock(canned('kycStatusMock'))
    .httpPost<Envelope<KycLookup>>(kycStatus.path, {}, request);
}

export function fetchBankDetails(ifscCode: string) {
  const {bankDetails} = ApiEndpoints;
  return client(bankDetails, {
    handledErrorStatusCodes: [NOT_FOUND],
    dontReportToSentry: [NOT_FOUND],
  })
    .enableDevMock(canned('bankDetailsMock'))
    .httpGet<Envelope<BankBranch>>(bankDetails.path, {ifsc_code: ifscCode});
}

export function fetchLocationDetails(pinCode: string) {
  const {locationDetails} = ApiEndpoints;
  return client(locationDetails, {handledErrorStatusCodes: [NOT_FOUND]})
    .enableDevMock(canned('bankDetailsMock'))
    .httpGet<Envelope<PinCodeLocation>>(locationDetails.path, {pin_code: pinCode});
}

/** Opens a session for the KYC vendor's screens. */
export function getHypervergeToken(memberId: string) {
  const {getHypervergeToken} = ApiEndpoints;
  return client(getHypervergeToken)
    .enableDevMock(canned('kycTokenMock'))
    .httpGet<Envelope<{status: string; token: string; session_id: string}>>(
      getHypervergeToken.path(memberId),
    );
}

/** Tells the service how the KYC vendor's screens ended. */
export function nkycSignupCallback(
  applicationStatus: string,
  transactionId: string,
  sessionId: string,
  workflowId: string,
) {
  const {nkycSignup} = ApiEndpoints;
  return client(nkycSignup).enableDevMock('Success').httpPost(
    nkycSignup.path,
    {},
    {
      transaction_id: transactionId,
      application_status: applicationStatus,
      session_id: sessionId,
      workflow_id: workflowId,
    },
  );
}
