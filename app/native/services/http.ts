import type {AxiosRequestConfig} from 'axios';
import {type ApiResponse, type HttpOptions, HttpRequest} from './client';

export {IS_PRODUCTION} from './config';

export type Query = Record<string, unknown> | '';
export type RequestSettings = AxiosRequestConfig & {
  /** A POST that the app answers itself, in production too. */
  isMockForced?: boolean;
};

/** Every call of the app: `new Http(BASE_URL.…, path, {service, version}).httpGet(path)`. Failures reject with `{data, status}`. */
export class Http extends HttpRequest {
  declare httpGet: <Data = unknown>(
    path: string,
    query?: Query,
    settings?: RequestSettings,
  ) => Promise<ApiResponse<Data>>;
  declare httpPost: <Data = unknown>(
    path: string,
    query?: Query,
    body?: object,
    settings?: RequestSettings,
  ) => Promise<ApiResponse<Data>>;
  declare httpPut: Http['httpPost'];
  declare httpPatch: Http['httpPost'];
  declare httpDelete: Http['httpPost'];
  declare putFileToS3: (url: string, content: {file?: string; type?: string}) => Promise<unknown>;
}

/** The same, but never answered with canned data in development builds. */
export class LiveHttp extends Http {}

export const createHttpClient = (host: string, path: string, options?: HttpOptions) =>
  new Http(host, path, options);
