import type {AxiosRequestConfig} from 'axios';
import {putFile} from '#/platform/fileTransfer';
import {type AnswerTest, passes} from './answerTest';
import {type ApiResponse, type Failure, type HttpOptions, HttpRequest, type Query} from './client';
import {IS_PRODUCTION} from './config';
import {dropEmptyRows} from './emptyRows';

export type RequestSettings = AxiosRequestConfig & {
  /** For a POST whose answer the app has worked out itself: production builds use that answer too. */
  isMockForced?: boolean;
};

const MOCK_DELAY = 400;

const isFilled = (answer: unknown) =>
  typeof answer === 'string' || (typeof answer === 'object' && answer !== null)
    ? Object.keys(answer).length > 0
    : false;

/** For each answer, the function that reports its call as failed. */
const reporters = new WeakMap<object, (failure: Failure) => void>();

/**
 * An answer that fails its test counts as a failed call. It has no status, like a lost one: the service may have done the
 * work.
 */
export function vetAnswer<Answer extends {data: unknown}>(
  answer: Answer,
  holds?: AnswerTest<Answer['data']>,
) {
  if (!holds || passes(answer.data, holds)) return answer;
  const failure = new Error('The answer is incomplete.');
  reporters.get(answer)?.(failure as Failure);
  throw failure;
}

/**
 * The client below `call`, for the few that need more of it.
 * A failure is reported, then rejects with the `{data, status}` of the answer, or with the failure itself when none came.
 */
export class Http extends HttpRequest {
  /** If true, nothing but a POST with `isMockForced` is answered with canned data. */
  protected isLive = IS_PRODUCTION;

  httpGet<Data = unknown>(path: string, query?: Query, settings?: RequestSettings) {
    return this.send<Data>(path, {...settings, method: 'get', params: this.withAppInfo(query)});
  }

  httpPost<Data = unknown>(path: string, query?: Query, body: object = {}, settings?: RequestSettings) {
    return this.send<Data>(path, {
      ...settings,
      method: 'post',
      params: this.withAppInfo(query),
      data: body,
    });
  }

  httpPut<Data = unknown>(path: string, query?: Query, body: object = {}, settings?: RequestSettings) {
    return this.send<Data>(path, {
      ...settings,
      method: 'put',
      params: this.makeQueryParams(query),
      data: body,
    });
  }

  httpPatch<Data = unknown>(path: string, query?: Query, body: object = {}, settings?: RequestSettings) {
    return this.send<Data>(path, {
      ...settings,
      method: 'patch',
      params: this.withAppInfo(query),
      data: body,
    });
  }

  httpDelete<Data = unknown>(path: string, query?: Query, data: object = {}, settings?: RequestSettings) {
    return this.send<Data>(path, {...settings, method: 'delete', params: this.makeQueryParams(query), data});
  }

  /** Sends a file of the device to an address that needs no session. Resolves with whatever the device's transfer gives. */
  putFileToS3(url: string, {file = '', type}: {file?: string; type?: string}) {
    return putFile(url, file, type || 'application/pdf');
  }

  private withAppInfo(query?: Query) {
    const {addAppInfoInRequest, apiVersionNo} = this.options;
    return this.makeQueryParams(query, addAppInfoInRequest, apiVersionNo);
  }

  private async send<Data>(path: string, settings: RequestSettings): Promise<ApiResponse<Data>> {
    const isForced = settings.method === 'post' && settings.isMockForced;
    if (this.isMockDevEnabled && (!this.isLive || isForced)) {
      const data = typeof this.mockData === 'function' ? await this.mockData() : this.mockData;
      if (isFilled(data)) return this.mockResponse(data as Data);
    }
    try {
      const {timeout} = this.options;
      const answer = this.processResponse<Data>(await this.client.request({...settings, url: path, timeout}));
      dropEmptyRows(answer.data);
      reporters.set(answer, failure => this.handleErrorsAndLogging(failure, path));
      return answer;
    } catch (failure) {
      const {response} = failure as Failure;
      this.handleErrorsAndLogging(failure as Failure, path);
      throw response ? this.processResponse(response) : failure;
    }
  }

  private mockResponse<Data>(data: Data) {
    return new Promise<ApiResponse<Data>>(resolve => {
      setTimeout(() => resolve({data, status: this.mockStatus}), MOCK_DELAY);
    });
  }
}

/** For calls that development builds must not answer with canned data either. */
export class LiveHttp extends Http {
  protected isLive = true;
}

export const createHttpClient = (host: string, path: string, options?: HttpOptions) =>
  new Http(host, path, options);
