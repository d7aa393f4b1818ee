import {type Body, call, cannedIn} from '#/services/call';
import {BASE_URL, HTTP_ERROR_STATUS_CODE, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';
import type {
  BrokerLogin,
  CasAnswer,
  MailAnswer,
  MailRequest,
  SavedStockProfile,
  StatementAnswer,
  StatementFile,
  StatementList,
  StatementRequest,
  StockProfile,
  UploadAddress,
} from './records';

const canned = cannedIn(() => import('#/mocks/outsideAssets'));

// Statements

export const getAccountStatementStatus = (query: {customer_id: string}) =>
  call.get<StatementList>(ApiEndpoints.accountStatementStatus, {query, canned: canned('externalAccount')});

export const addCASEmailAccount = (body: MailRequest) =>
  call.post<MailAnswer>(ApiEndpoints.addCASEmail, {body, canned: canned('AddCASEmailRespose')});

export const getPresignedUrl = (query: {file_name: string}) =>
  call.get<UploadAddress>(ApiEndpoints.presignedUrl, {query, canned: canned('presignedUrlResponse')});

/** Resolves with the storage's answer, even if that is a failure. */
export const uploadCASFile = ({presignedUrl, fileData}: {presignedUrl: string; fileData: StatementFile}) =>
  new Http(presignedUrl).noAuth().putFileToS3(presignedUrl, fileData);

export const accountStatementRequest = (body: StatementRequest) =>
  call.post<StatementAnswer>(ApiEndpoints.accountStatusRequest, {
    body,
    canned: canned('uploadCASAccountStatusRequest'),
  });

export function getCASStatementStatus(id: string) {
  const requests = ApiEndpoints.accountStatusRequest;
  return call.get<StatementAnswer>(
    {...requests, path: `${requests.path}/${encodeURIComponent(id)}`},
    {canned: canned('uploadCASAccountStatusRequest')},
  );
}

/** Removes the funds that statements brought for a member, or with `type` the stocks. */
export const clearCASAccount = (query: {customer_id: string; member_id: string; type?: 'nsdl'}) =>
  call.delete(ApiEndpoints.clearCASAccount, {query, canned: canned('clearCASAccountResponse')});

// MF Central

export const casRequest = (body: object, options?: HttpOptions) =>
  call.post<CasAnswer>(ApiEndpoints.casRequest, {body, ...options, canned: canned('casRequestMockResponse')});

export const casRequestOtp = (body: object, options?: HttpOptions) =>
  call.post<CasAnswer>(ApiEndpoints.casRequestOtp, {body, ...options, canned: canned('casOtpMockResponse')});

// The broker

export const getStockProfileStatus = (query: {product: string; customer_id: string}) =>
  // Stocks can be added without it.
  call.get<Body<{profiles?: SavedStockProfile[]}>>(ApiEndpoints.stockProfileStatus, {
    query,
    handledErrorStatusCodes: HTTP_ERROR_STATUS_CODE.ALL,
    canned: canned('profileAccount'),
  });

export const createStockProfileStatus = (body: Body<{profile: StockProfile}>) =>
  call.put<Body<{profile?: SavedStockProfile}>>(ApiEndpoints.stockProfileStatus, {
    body,
    canned: canned('profileAccount'),
  });

export const unlinkZerodhaStockStatus = (query: {
  customer_id: string;
  investor_id: string;
  providerId: number;
}) => call.delete(ApiEndpoints.zerodhaStockStatus, {query, canned: canned('profileAccount')});

/** The broker's service expects these values unescaped. */
export const createZerodhaAuthURL = ({customer_id, redirect_url, profile_id}: BrokerLogin) =>
  `${BASE_URL.BASTIONE_API_URL}${ApiEndpoints.createZerodhaAuth.path}?customer_id=${customer_id}&redirect_url=${redirect_url}&profile_id=${profile_id}`;
