import {call} from '#/services/call';
import {HTTPStatusCodes} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';

const {BAD_REQUEST, FORBIDDEN, UNPROCESSABLE_ENTITY} = HTTPStatusCodes;

export type ProfileOtpRequest = {
  api_version: string;
  data: {
    otp: {kind: string; scope: string};
    user: {communication_id: string; communication_type: string; kind: string; country_code?: string};
  };
  lang: string;
  method: string;
};

/** Sends a one-time password to a contact that the user wants to add. */
export const profileSendOtpApi = (body: ProfileOtpRequest) =>
  call.post<{data?: {otp?: {txn_id?: string}}}>(ApiEndpoints.sendOtp, {
    body,
    refusals: [UNPROCESSABLE_ENTITY],
    canned: () => import('#/mocks/notifications').then(answers => answers.SendOtpMock),
  });

/** `AUM`, the assets under management, is in crores of rupees. */
export type TrustMarkers = Partial<Record<'AUM' | 'customers' | 'cities', number | string>>;

export const getTrustMarkers = () =>
  call.get<{list: TrustMarkers[]}>(ApiEndpoints.getTrustMarkers, {holds: ({list}) => Array.isArray(list)});

type PasswordRequest = {
  api_version: '2.0';
  data: {kind: 'user'; password: string; password_confirmation: string; current_password?: string};
};

export const setPassword = (body: PasswordRequest) => call.put(ApiEndpoints.setPassword, {body});

export const verifyAndUpdatePassword = (body: PasswordRequest) =>
  call.put(ApiEndpoints.changePassword, {body, refusals: [BAD_REQUEST, FORBIDDEN, UNPROCESSABLE_ENTITY]});
