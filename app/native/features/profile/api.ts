import {BASE_URL, HTTPStatusCodes, type HttpOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {Http} from '#/services/http';

const client = ({service, version}: {service: string; version?: string}, options?: HttpOptions) =>
  new Http(BASE_URL.KOVANTRA_API_URL, '', {service, version, ...options});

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
export function profileSendOtpApi(request: ProfileOtpRequest) {
  const {sendOtp} = ApiEndpoints;
  const refusals = [HTTPStatusCodes.UNPROCESSABLE_ENTITY];
  return client(sendOtp, {handledErrorStatusCodes: refusals, dontReportToSentry: refusals})
    .enableDevMock(() => import('#/mocks/notifications').then(answers => answers.SendOtpMock))
    .httpPost<{
      data?: {otp?: {txn_id?: string}};
    }>(sendOtp.path, {}, request);
}
