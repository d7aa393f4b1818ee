import axios, {type AxiosRequestConfig} from 'axios';
import {IS_PRODUCTION} from './config';

export type LoggedCall = {
  at: number;
  method: string;
  url: string;
  status?: number;
  sent: string;
  got: string;
};

const KEPT = 100;

/** Fields that open an account. */
export const isSecret = (name: string) => /token|otp|password|verifier|authorization/i.test(name);

/** Where a call goes, without what it asks. */
export const addressOf = ({baseURL, url}: AxiosRequestConfig) => axios.getUri({baseURL, url});

const masked = (value: unknown) =>
  JSON.stringify(value, (key, field) => (isSecret(key) && typeof field !== 'object' ? '•••' : field), 2) ??
  '';

/** What isn't JSON can't be masked, so it isn't shown. */
const parsed = (text: string) => {
  try {
    return JSON.parse(text);
  } catch {
    return '…';
  }
};

/** The last calls, newest first. Production builds keep none. */
export const networkLog: LoggedCall[] = [];

export function logCall(
  {method = 'get', params, data, ...config}: AxiosRequestConfig,
  answer?: {status: number; data: unknown},
) {
  if (IS_PRODUCTION) return;
  networkLog.unshift({
    at: Date.now(),
    method: method.toUpperCase(),
    url: addressOf(config),
    status: answer?.status,
    sent: masked({params, body: typeof data === 'string' ? parsed(data) : data}),
    got: masked(answer?.data),
  });
  networkLog.splice(KEPT);
}
