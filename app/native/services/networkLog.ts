import type {AxiosRequestConfig} from 'axios';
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
const SECRET = /token|otp|password|verifier|authorization/i;

const masked = (value: unknown) =>
  JSON.stringify(value, (key, field) => (SECRET.test(key) && typeof field !== 'object' ? '•••' : field), 2) ??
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
  {method = 'get', baseURL = '', url = '', params, data}: AxiosRequestConfig,
  answer?: {status: number; data: unknown},
) {
  if (IS_PRODUCTION) return;
  networkLog.unshift({
    at: Date.now(),
    method: method.toUpperCase(),
    url: baseURL + url,
    status: answer?.status,
    sent: masked({params, body: typeof data === 'string' ? parsed(data) : data}),
    got: masked(answer?.data),
  });
  networkLog.splice(KEPT);
}
