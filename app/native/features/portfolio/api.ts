/*
 * Makes the portfolio's requests: users and their members, agreements, wealth, action items, leads
 * and payments. Each function hands an endpoint to `call`, with options that tell which status
 * codes its caller deals with, how long to wait and which canned answer belongs to it. Some
 * answers are reworked before they are passed on: the wealth is parsed and levelled, missing
 * mandate fields become null, and a saved plan that the service doesn't return is filled in from
 * the request.
 */
import {TIMEOUT_15_SEC} from '#/domain/accountConstants';
import {buildNumber, deviceId} from '#/platform/deviceInfo';
import {deviceOS} from '#/platform/os';
import {at, type Body, call, cannedIn} from '#/services/call';
import {type ApiResponse, HTTP_ERROR_STATUS_CODE, HTTPStatusCodes, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {asQuietAsNow} from '#/services/quietly';
import {firebaseApp} from '#/services/remoteConfig';
import {holdsList, holdsRecord} from '#/services/requestThunk';
import type {PaymentDetails} from './paymentRecords';
import type {
  ActionItem,
  FeatureKeys,
  FinancialData,
  MemberDetails,
  MeRecord,
  PlanVideo,
  ProductAccountDetails,
  UserDataEntry,
  UserDetails,
} from './user/userRecords';
import type {QueryType} from './wealth/aggregationKeys';
import {levelCategories} from './wealth/classCodes';
import type {GraphAnswer} from './wealth/udsRecords';

/** The web pages that an action item may lead to. */
export const ALLOWED_ACTION_ITEM_PATHS = [
  'advisory-agreement',
  'signature-upload',
  'pricing-payment-page',
  'complete-registration',
];

const CLONE_TIMEOUT = 30_000;

/**
 * The import sits in a function, so the mocks are not loaded together with this module.
 */
const canned = cannedIn(() => import('#/mocks/user'));

export const userMeJsonApi = () =>
  call.get<MeRecord>(ApiEndpoints.meJson, {query: {include: 'offering_data'}, canned: canned('meJsonMock')});

/**
 * `preferences` lies beside `data` in this body, not within it.
 */
export const userDetailsApi = () => {
  // 404 means that nobody has this login yet: the caller then makes a new user.
  return call.get<Body<UserDetails> & Pick<UserDetails, 'preferences'>>(ApiEndpoints.userDetails, {
    handledErrorStatusCodes: [HTTPStatusCodes.NOT_FOUND],
    canned: canned('userDetailsMock'),
  });
};

/**
 * `at` encodes the id as a single segment of the path: `../users` becomes `..%2Fusers`, and can't
 * lead the call to another endpoint.
 */
export const memberDetailsApi = (memberId: string) =>
  call.get<Body<MemberDetails>>(at(ApiEndpoints.memberDetails, memberId), {
    canned: canned('memberDetailsMock'),
  });

export const memberResponseApi = (memberId: string) =>
  // Only fills in contacts: the screens work without them.
  call.get<Body<MemberDetails>>(at(ApiEndpoints.memberIdResponse, memberId), {
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('investmentSummaryMock'),
  });

export const investmentAccountDetailsApi = (productAccountId: string) =>
  call.get<Body<ProductAccountDetails>>(at(ApiEndpoints.investmentAccountDetails, productAccountId), {
    canned: canned('investmentAccountDetailsMock'),
  });

type CredentialCheck = {
  api_version: string;
  data: {kind: string; email?: string; mobile_number?: string};
};

export const checkUserHasCredentials = (body: CredentialCheck) => {
  // That nobody has this login is an expected outcome of the question, so 404 is named as a
  // refusal.
  const unknownUser = [HTTPStatusCodes.NOT_FOUND];
  return call.post<Body<{id?: string; attributes?: {has_credential?: boolean}}[]>>(ApiEndpoints.userCheck, {
    body,
    refusals: unknownUser,
    canned: canned('userPasswordCheckMock'),
  });
};

export type UserUpdate = {
  api_version: string;
  method: string;
  lang: string;
  data: {kind: string; [field: string]: unknown}[];
};

export const updateUserDetailsApi = (body: UserUpdate) => {
  const refusals = [
    HTTPStatusCodes.UNPROCESSABLE_ENTITY,
    HTTPStatusCodes.INTERNAL_SERVER_ERROR,
    HTTPStatusCodes.BAD_REQUEST,
  ];
  return call.put<Body<unknown>>(ApiEndpoints.updateUserDetails, {
    body,
    timeout: TIMEOUT_15_SEC,
    refusals,
    canned: canned('userDetailsMock'),
  });
};

export type MemberClone = {
  id: string;
  fee_mode: string;
  /** The investor's consent to move their scheduled SIPs. */
  sip_migration_otp?: Record<'otp_channel' | 'otp_contact' | 'otp' | 'otp_txn_id', string | null | undefined>;
};

/**
 * Sends only the `fee_mode`. A `sip_migration_otp` in the argument is dropped here, so a move that
 * needs the investor's consent has to go through `cloneMemberDetailsApiV2`.
 */
export const cloneMemberDetailsApi = ({id, fee_mode}: MemberClone) =>
  call.patch<Body<MemberDetails>>(at(ApiEndpoints.cloneMember, id), {
    body: {data: {fee_mode}},
    timeout: CLONE_TIMEOUT,
    canned: canned('memberDetailsMock'),
  });

/**
 * The one-time password is in the body only when there is one; otherwise `data` holds just the
 * `fee_mode`. A 422 is left to the caller, who can then tell why the member can't be moved, for
 * example because of a wrong password.
 */
export const cloneMemberDetailsApiV2 = ({id, fee_mode, sip_migration_otp}: MemberClone) =>
  call.patch<Body<MemberDetails>>(at(ApiEndpoints.cloneMemberV2, id), {
    body: {data: {fee_mode, ...(sip_migration_otp && {sip_migration_otp})}},
    timeout: CLONE_TIMEOUT,
    handledErrorStatusCodes: [HTTPStatusCodes.UNPROCESSABLE_ENTITY],
    canned: canned('memberDetailsMock'),
  });

export type AdvisoryAgreement = {member_id: string; signed_at?: string | null; status: string; url?: string};

export const advisoryAgreementDetailsApi = ({id}: {id: string}) =>
  call.get<Body<AdvisoryAgreement[]>>(at(ApiEndpoints.advisoryAgreement, id), {
    canned: canned('advisoryAgreementMock'),
  });

/**
 * Has the same answer type as `advisoryAgreementDetailsApi`, so a caller can treat both results
 * alike.
 */
export const advisoryAgreementStatusApi = ({id}: {id: string}) =>
  call.post<Body<AdvisoryAgreement[]>>(at(ApiEndpoints.advisoryAgreementRefresh, id), {
    canned: canned('advisoryAgreementMock'),
  });

export const getFeatureKeysApi = () => {
  return call.get<Body<FeatureKeys>>(ApiEndpoints.featureKeys, {
    handledErrorStatusCodes: [HTTPStatusCodes.NOT_FOUND],
  });
};

export const generalLabelResponseApi = () => {
  // Only captions: the screens work without them.
  return call.get(ApiEndpoints.generalLabel, {
    query: {context: 'ferrule/initialize'},
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('investmentSummaryMock'),
  });
};

export type GraphRequest = {query: string; queryType: QueryType};

/** In characters: a portfolio of some hundred holdings. */
const LONG_ANSWER = 500_000;

/**
 * A text of exactly 500,000 characters is still short. An answer that is parsed already is an
 * object and never long, whatever its size.
 */
const isLong = (body: unknown): body is string => typeof body === 'string' && body.length > LONG_ANSWER;

/**
 * Takes the place of the client's own parsing, so that a long text reaches `investmentSummaryApi`
 * as it came. Text that isn't JSON is returned unchanged too, as an exception here would hide the
 * answer itself.
 */
function parseUnlessLong(body: unknown) {
  try {
    return typeof body === 'string' && !isLong(body) ? JSON.parse(body) : body;
  } catch {
    return body;
  }
}

/**
 * A timer is needed: a promise that is resolved at once would go on before the event loop gets to
 * anything else, such as a touch.
 */
const nextTurn = () => new Promise(resolve => setTimeout(resolve));

/**
 * Resolves with the same shape for short and long answers. A short one is parsed when it arrives;
 * a long one is still a string here and is parsed between two pauses. The caller sees only the
 * difference in time.
 */
export async function investmentSummaryApi(request: GraphRequest): Promise<ApiResponse<GraphAnswer>> {
  const {data, status} = await call.post<GraphAnswer>(ApiEndpoints.investmentSummary, {
    body: request,
    request: {transformResponse: parseUnlessLong},
    canned: canned('investmentSummaryMock'),
  });
  if (!isLong(data)) {
    // Works on the object in place, as its result isn't used. Both branches have to call it before
    // the data leaves.
    levelCategories(data);
    return {data, status};
  }
  // Receiving, parsing and drawing megabytes take a turn of the event loop each: in a single one they would hold up the screen.
  await nextTurn();
  const parsed: GraphAnswer = JSON.parse(data);
  levelCategories(parsed);
  await nextTurn();
  return {data: parsed, status};
}

/**
 * The body may be null, and `data` or `actions` may be missing, so a caller has to allow for each.
 * Every error status is the caller's to deal with.
 */
export const userActionItemsApi = (body: object) =>
  call.post<Partial<Body<{kind: string; actions?: ActionItem[] | null}>> | null>(
    ApiEndpoints.userActionItems,
    {
      body,
      holds: holdsRecord,
      handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
      canned: canned('userActionItemsMock'),
    },
  );

type DeviceToken = {token?: string; appsFlyerId?: string};

export const syncDeviceTokenApi = async ({token, appsFlyerId}: DeviceToken) => {
  // Has to come before the first `await`: it notes how quiet the call is at this moment, and the
  // request goes out only after the device and app ids have been awaited.
  const send = asQuietAsNow();
  const platform = deviceOS();
  // Without a Firebase app `app_instance_id` is undefined, and JSON leaves it out. On a platform
  // named `ios` the attribution id `12-34` becomes `ios:12-34`; without an id the field is an
  // empty text, not a lone prefix.
  const attributes = {
    platform,
    token,
    token_type: 'fcm',
    device_id: await deviceId(),
    version: buildNumber(),
    app_instance_id: await firebaseApp()?.analytics.appInstanceId(),
    appsflyer_id: appsFlyerId ? `${platform}:${appsFlyerId}` : '',
  };
  const refusals = [HTTPStatusCodes.INTERNAL_SERVER_ERROR, HTTPStatusCodes.UNPROCESSABLE_ENTITY];
  return send(() =>
    call.patch(ApiEndpoints.tokenSync, {body: {data: [{kind: 'device', attributes}]}, refusals}),
  );
};

export type UserSyncDetails = {lead_id?: string; auth_id?: string};

export const userSyncApi = (body: object) =>
  call.patch<Body<{kind: string; attributes: UserSyncDetails}>>(ApiEndpoints.userLead, {
    body,
    canned: canned('userSyncDetailsMock'),
  });

/**
 * `data` is the body as it is sent; `leadId` goes into the path only.
 */
type UserWrite = {data: {user: Record<string, unknown>}; leadId: string};

/** Returns the answer's body, unlike the other functions here. */
export const updateUserPropertiesApi = async ({data, leadId}: UserWrite) => {
  const answer = await call.put<Body<UserDataEntry[]>>(at(ApiEndpoints.userDraft, leadId), {
    body: data,
    holds: holdsList,
  });
  return answer.data;
};

/** Resolves with the stored plan. An answer without one says no more than that the plan was taken as it was sent. */
export const updateFinancialPlanPropertiesApi = async ({data, leadId}: UserWrite) => {
  const answer = await call.put<FinancialData | null>(at(ApiEndpoints.userFinancialData, leadId), {
    body: data,
    handledErrorStatusCodes: [HTTPStatusCodes.UNPROCESSABLE_ENTITY],
  });
  // `form_data` tells whether the service returned a plan. For an answer whose `data` is null, the
  // status and the rest are kept, and `data` becomes the plan from the request.
  return answer.data?.form_data ? answer : {...answer, data: data.user.financial_data as FinancialData};
};

export const financialPlanVideoGenerateAPI = (body: object) =>
  call.post<Body<{videos_list?: PlanVideo[]}>>(ApiEndpoints.financialVideoGenerate, {
    body,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('investmentSummaryMock'),
  });

type AdviserLead = {
  name?: string | null;
  email?: string | null;
  phone?: string | null;
  portfolio_size?: string | number | null;
  age?: string | number | null;
};

export const riaLeadCaptureApi = ({name, email, phone, portfolio_size, age}: AdviserLead) => {
  // Naming the fields keeps anything else that the lead object may carry out of the request.
  const fields = Object.entries({name, email, phone, portfolio_size, age});
  // Compares with each empty value, as a test for truthiness would also drop a `portfolio_size` of
  // 0.
  const given = fields.filter(([, value]) => value !== undefined && value !== null && value !== '');
  return call.post(ApiEndpoints.riaLeadCapture, {body: Object.fromEntries(given)});
};

export const rmCustomerLinkApi = (body: object) =>
  call.post<Body<{link: string}>>(ApiEndpoints.rmCustomerLink, {body, canned: canned('rmCustomerLinkMock')});

export const chargebeeURLApi = (body: object) =>
  call.post<Body<{attributes: {url: string}}>>(ApiEndpoints.getChargeBeeURL, {body});

const cannedPayment = cannedIn(() => import('#/mocks/payments'));

/**
 * Paying now asks by transaction and any other question by investor; the union makes the matching
 * id mandatory.
 */
type PaymentDetailsQuestion =
  {isPayNow: true; transactionId: string} | {isPayNow?: false; currentInvestorId: string; amount?: number};

/** Null means that there is no mandate, or none to register. The service may leave these fields out instead. */
function completeMandate(answer: Body<PaymentDetails>) {
  const mandate = answer.data?.mandate_details;
  // The mandate's own fields come last and win over the nulls: `{mandate_status: 'failed'}` gains
  // two nulls and keeps its status. Assigning to the same object is what makes the change visible
  // in the answer that the caller gets.
  if (mandate) Object.assign(mandate, {mandate_max_amount: null, registrable_mandates: null, ...mandate});
  return true;
}

/**
 * The caller's options come first, so they can't replace the query, `holds` or the canned answer.
 * An amount of 0 is left out like a missing one. `completeMandate` is passed as `holds` to fill in
 * the answer on its way, and it accepts all answers.
 */
export const getPaymentGatewayDetailsForSip = (asked: PaymentDetailsQuestion, options?: HttpOptions) =>
  call.get<Body<PaymentDetails>>(ApiEndpoints.paymentsDetails, {
    ...options,
    query: asked.isPayNow
      ? {transaction_id: asked.transactionId}
      : {investor_id: asked.currentInvestorId, ...(!!asked.amount && {amount: asked.amount})},
    holds: completeMandate,
    canned: cannedPayment('paymentDetailsMock'),
  });
