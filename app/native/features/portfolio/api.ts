import {TIMEOUT_15_SEC} from '#/domain/accountConstants';
import {buildNumber, deviceId} from '#/platform/deviceInfo';
import {deviceOS} from '#/platform/os';
import {BASE_URL, HTTP_ERROR_STATUS_CODE, HTTPStatusCodes, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
import {firebaseApp} from '#/services/remoteConfig';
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
import type {GraphAnswer} from './wealth/udsRecords';

type Body<Data> = {data: Data};

/** The web pages that an action item may lead to. */
export const ALLOWED_ACTION_ITEM_PATHS = [
  'advisory-agreement',
  'signature-upload',
  'pricing-payment-page',
  'complete-registration',
];

const CLONE_TIMEOUT = 30_000;

const client = ({service, version}: {service: string; version?: string}, options?: HttpOptions) =>
  new Http(BASE_URL.KOVANTRA_API_URL, '', {service, version, ...options});

const canned = (name: keyof typeof import('#/mocks/user')) => () =>
  import('#/mocks/user').then(answers => answers[name]);

export const userMeJsonApi = () => {
  const {meJson} = ApiEndpoints;
  return client(meJson)
    .enableDevMock(canned('meJsonMock'))
    .httpGet<MeRecord>(meJson.path, {include: 'offering_data'});
};

export const userDetailsApi = () => {
  const {userDetails} = ApiEndpoints;
  // Nobody has this login yet: whoever asked makes a new user.
  return client(userDetails, {handledErrorStatusCodes: [HTTPStatusCodes.NOT_FOUND]})
    .enableDevMock(canned('userDetailsMock'))
    .httpGet<Body<UserDetails>>(userDetails.path);
};

export const memberDetailsApi = (memberId: string) => {
  const {memberDetails} = ApiEndpoints;
  return client(memberDetails)
    .enableDevMock(canned('memberDetailsMock'))
    .httpGet<Body<MemberDetails>>(memberDetails.path(memberId));
};

export const memberResponseApi = (memberId: string) => {
  const {memberIdResponse} = ApiEndpoints;
  return client(memberIdResponse)
    .enableDevMock(canned('investmentSummaryMock'))
    .httpGet<Body<MemberDetails>>(memberIdResponse.path(memberId));
};

export const investmentAccountDetailsApi = (productAccountId: string) => {
  const {investmentAccountDetails} = ApiEndpoints;
  return client(investmentAccountDetails)
    .enableDevMock(canned('investmentAccountDetailsMock'))
    .httpGet<Body<ProductAccountDetails>>(investmentAccountDetails.path(productAccountId));
};

export type CredentialCheck = {
  api_version: string;
  data: {kind: string; email?: string; mobile_number?: string};
};

export const checkUserHasCredentials = (body: CredentialCheck) => {
  const {userCheck} = ApiEndpoints;
  const unknownUser = [HTTPStatusCodes.NOT_FOUND];
  return client(userCheck, {handledErrorStatusCodes: unknownUser, dontReportToSentry: unknownUser})
    .enableDevMock(canned('userPasswordCheckMock'))
    .httpPost<Body<{attributes?: {has_credential?: boolean}}[]>>(userCheck.path, {}, body);
};

export type UserUpdate = {
  api_version: string;
  method: string;
  lang: string;
  data: {kind: string; [field: string]: unknown}[];
};

export const updateUserDetailsApi = (body: UserUpdate) => {
  const {updateUserDetails} = ApiEndpoints;
  const refusals = [
    HTTPStatusCodes.UNPROCESSABLE_ENTITY,
    HTTPStatusCodes.INTERNAL_SERVER_ERROR,
    HTTPStatusCodes.BAD_REQUEST,
  ];
  return client(updateUserDetails, {
    timeout: TIMEOUT_15_SEC,
    handledErrorStatusCodes: refusals,
    dontReportToSentry: refusals,
  })
    .enableDevMock(canned('userDetailsMock'))
    .httpPut<Body<unknown>>(updateUserDetails.path, {}, body);
};

export type MemberClone = {id: string; fee_mode: string; sip_migration_otp?: string};

export const cloneMemberDetailsApi = ({id, fee_mode}: MemberClone) => {
  const {cloneMember} = ApiEndpoints;
  return client(cloneMember, {timeout: CLONE_TIMEOUT})
    .enableDevMock(canned('memberDetailsMock'))
    .httpPatch<Body<MemberDetails>>(cloneMember.path(id), {}, {data: {fee_mode}});
};

export const cloneMemberDetailsApiV2 = ({id, fee_mode, sip_migration_otp}: MemberClone) => {
  const {cloneMemberV2} = ApiEndpoints;
  return client(cloneMemberV2, {
    timeout: CLONE_TIMEOUT,
    handledErrorStatusCodes: [HTTPStatusCodes.UNPROCESSABLE_ENTITY],
  })
    .enableDevMock(canned('memberDetailsMock'))
    .httpPatch<Body<MemberDetails>>(
      cloneMemberV2.path(id),
      {},
      {data: {fee_mode, ...(sip_migration_otp && {sip_migration_otp})}},
    );
};

export type AdvisoryAgreement = {member_id: string; signed_at?: string | null; status: string; url?: string};

export const advisoryAgreementDetailsApi = ({id}: {id: string}) => {
  const {advisoryAgreement} = ApiEndpoints;
  return client(advisoryAgreement)
    .enableDevMock(canned('advisoryAgreementMock'))
    .httpGet<Body<AdvisoryAgreement[]>>(advisoryAgreement.path(id));
};

export const advisoryAgreementStatusApi = ({id}: {id: string}) => {
  const {advisoryAgreementRefresh} = ApiEndpoints;
  return client(advisoryAgreementRefresh)
    .enableDevMock(canned('advisoryAgreementMock'))
    .httpPost<Body<AdvisoryAgreement[]>>(advisoryAgreementRefresh.path(id), {}, {});
};

export const getFeatureKeysApi = () => {
  const {featureKeys} = ApiEndpoints;
  return client(featureKeys, {handledErrorStatusCodes: [HTTPStatusCodes.NOT_FOUND]}).httpGet<
    Body<FeatureKeys>
  >(featureKeys.path);
};

export const generalLabelResponseApi = () => {
  const {generalLabel} = ApiEndpoints;
  // Captions: without them the screens go on.
  return client(generalLabel, {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL})
    .enableDevMock(canned('investmentSummaryMock'))
    .httpGet(generalLabel.path, {context: 'ferrule/initialize'});
};

export type GraphRequest = {query: string; queryType: QueryType};

export const investmentSummaryApi = (request: GraphRequest) => {
  const {investmentSummary} = ApiEndpoints;
  return client(investmentSummary)
    .enableDevMock(canned('investmentSummaryMock'))
    .httpPost<GraphAnswer>(investmentSummary.path, {}, request);
};

export const userActionItemsApi = (body: object) => {
  const {userActionItems} = ApiEndpoints;
  return client(userActionItems, {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL})
    .enableDevMock(canned('userActionItemsMock'))
    .httpPost<Partial<Body<{kind: string; actions?: ActionItem[] | null}>> | null>(
      userActionItems.path,
      {},
      body,
    );
};

export type DeviceToken = {token?: string; appsFlyerId?: string};

export const syncDeviceTokenApi = async ({token, appsFlyerId}: DeviceToken) => {
  const {tokenSync} = ApiEndpoints;
  const platform = deviceOS();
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
  return client(tokenSync, {handledErrorStatusCodes: refusals, dontReportToSentry: refusals}).httpPatch(
    tokenSync.path,
    {},
    {data: [{kind: 'device', attributes}]},
  );
};

export type UserSyncDetails = {lead_id?: string; auth_id?: string};

export const userSyncApi = (body: object) => {
  const {userLead} = ApiEndpoints;
  return client(userLead)
    .enableDevMock(canned('userSyncDetailsMock'))
    .httpPatch<Body<{kind: string; attributes: UserSyncDetails}>>(userLead.path, {}, body);
};

type UserWrite = {data: {user: Record<string, unknown>}; leadId: string};

/** Gives the answer's body, unlike the others. */
export const updateUserPropertiesApi = async ({data, leadId}: UserWrite) => {
  const {userDraft} = ApiEndpoints;
  const answer = await client(userDraft).httpPut<Body<UserDataEntry[]>>(userDraft.path(leadId), {}, data);
  return answer.data;
};

export const updateFinancialPlanPropertiesApi = ({data, leadId}: UserWrite) => {
  const {userFinancialData} = ApiEndpoints;
  return client(userFinancialData, {
    handledErrorStatusCodes: [HTTPStatusCodes.UNPROCESSABLE_ENTITY],
  }).httpPut<FinancialData>(userFinancialData.path(leadId), {}, data);
};

export const financialPlanVideoGenerateAPI = (body: object) => {
  const {financialVideoGenerate} = ApiEndpoints;
  return client(financialVideoGenerate, {handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL})
    .enableDevMock(canned('investmentSummaryMock'))
    .httpPost<Body<{videos_list?: PlanVideo[]}>>(financialVideoGenerate.path, {}, body);
};

export type AdviserLead = {
  name?: string | null;
  email?: string | null;
  phone?: string | null;
  portfolio_size?: string | number | null;
  age?: string | number | null;
};

export const riaLeadCaptureApi = ({name, email, phone, portfolio_size, age}: AdviserLead) => {
  const {riaLeadCapture} = ApiEndpoints;
  const fields = Object.entries({name, email, phone, portfolio_size, age});
  const given = fields.filter(([, value]) => value !== undefined && value !== null && value !== '');
  return client(riaLeadCapture).httpPost(riaLeadCapture.path, {}, Object.fromEntries(given));
};

export const rmCustomerLinkApi = (body: object) => {
  const {rmCustomerLink} = ApiEndpoints;
  return client(rmCustomerLink)
    .enableDevMock(canned('rmCustomerLinkMock'))
    .httpPost<Body<{link: string}>>(rmCustomerLink.path, {}, body);
};

export const chargebeeURLApi = (body: object) => {
  const {getChargeBeeURL} = ApiEndpoints;
  return client(getChargeBeeURL).httpPost<Body<{attributes: {url: string}}>>(getChargeBeeURL.path, {}, body);
};
