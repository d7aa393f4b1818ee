import {AppConfig} from './config';
import type {ErrorReport} from './errorReporting';

/** The hosts that calls go to. */
export const BASE_URL = {
  LANTERNA_HOST_URL: AppConfig.LANTERNA_HOST_URL,
  ORRINDALE_DOMAIN: AppConfig.ORRINDALE_DOMAIN,
  ORRINDALE_API: AppConfig.ORRINDALE_API,
  BASTIONE_API_URL: AppConfig.BASTIONE_API_URL,
  KOVANTRA_API_URL: AppConfig.KOVANTRA_API_URL,
  NUDGE_API_URL: AppConfig.NUDGE_API_URL,
  VINCULO_API_URL: AppConfig.VINCULO_API_URL,
  DADUVADIZI_ZOR_UVE: AppConfig.DADUVADIZI_ZOR_UVE,
};

/** Given as `handledErrorStatusCodes`: the caller deals with every failure itself. */
export const HTTP_ERROR_STATUS_CODE = {ALL: 'ALL'} as const;

export const HTTPStatusCodes = {
  SUCCESS: 200,
  CREATED: 201,
  NO_CONTENT: 204,
  BAD_REQUEST: 400,
  NOT_FOUND: 404,
  UNAUTHORIZED: 401,
  INTERNAL_SERVER_ERROR: 500,
  UNPROCESSABLE_ENTITY: 422,
  TOO_MANY_REQUEST: 429,
  FORBIDDEN: 403,
  GATEWAY_ERROR: 502,
} as const;

export type HttpOptions = {
  service?: string;
  version?: string;
  /** In milliseconds; without it a call waits as long as the device lets it. */
  timeout?: number;
  /** Statuses that the caller deals with itself; any other failure opens "server_error". */
  handledErrorStatusCodes?: readonly number[] | typeof HTTP_ERROR_STATUS_CODE.ALL;
  dontReportToSentry?: readonly number[];
  addAppInfoInRequest?: boolean;
  apiVersionNo?: number;
  api_version?: string;
  content_type?: string;
  alcUrl?: boolean;
  noVersionHeader?: boolean;
  noAcceptHeader?: boolean;
};

export type ApiResponse<Data> = {data: Data; status: number};

/** A canned answer, or what loads it: `() => import('#/mocks/user').then(m => m.user)`. */
export type Canned = object | string | null | (() => Promise<unknown>);

export type GlobalOptions = {
  errorHandler?: (report: ErrorReport) => void;
  navigationHandler?: (params?: object) => void;
  appInfo?: {app_source?: string; app_version?: string; app_bundle_version?: number};
};

export const setHttpGlobalOptions = (_options: GlobalOptions) => {};

/** One call to the service; `Http` adds the verbs. */
export class HttpRequest {
  constructor(
    readonly baseURL: string,
    readonly key = '',
    readonly options: HttpOptions = {},
  ) {}

  enableDevMock(_mockData: Canned, _mockStatus = 200, _enable = false, _force = false) {
    return this;
  }

  noAuth() {
    return this;
  }

  addPrefix(_prefix: string) {
    return this;
  }

  /** Gets new tokens, for instance after a contact of the user has changed. */
  static async refreshSession(): Promise<{success: unknown}> {
    throw {error: undefined};
  }
}
