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

/** Fields that open an account, or name one at a bank. */
export const isSecret = (name: string) =>
  /token|otp|password|verifier|authorization|account_number|payer_address/i.test(name);

/** Blots out PANs, found by their form: the service puts them into many fields, its messages and a statement's file name. */
export const withoutPan = (text: string | undefined, blot: string) =>
  text?.replace(/(^|[^a-z\d])[a-z]{5}\d{4}[a-z](?![a-z\d])/gi, (_, before) => before + blot);

/** Blots out UPI ids, found by their form too: unlike an e-mail address they have no dot after the "@". */
export const withoutUpiId = (text: string | undefined, blot: string) =>
  text?.replace(/[\w.-]{1,100}@[a-z]+\b(?![.-]\w)/gi, blot);

/** The address of a call, without its query. */
export const addressOf = ({baseURL, url}: AxiosRequestConfig) => axios.getUri({baseURL, url});

const MASK = '•••';

const mask = (key: string, field: unknown) => (isSecret(key) && typeof field !== 'object' ? MASK : field);
const masked = (value: unknown) => withoutUpiId(withoutPan(JSON.stringify(value, mask, 2), MASK), MASK) ?? '';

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
    got: masked(typeof answer?.data === 'string' ? parsed(answer.data) : answer?.data),
  });
  networkLog.splice(KEPT);
}
