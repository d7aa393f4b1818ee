import axios, {
  AxiosError,
  AxiosHeaders,
  type AxiosInstance,
  type AxiosResponse,
  CanceledError,
  type InternalAxiosRequestConfig,
} from 'axios';
import {alert} from '#/platform/alert';
import {userAgent, versionName} from '#/platform/deviceInfo';
import {deviceOS} from '#/platform/os';
import {sendOnce} from '#/platform/sendOnce';
import {getHomeStack, getNavigationRef} from '#/state/navigationRef';
import {pressesOn} from '#/state/presses';
import {commonEvents} from './analytics/events';
import {API, type AuthAnswer, Authenticator, getTokens, type SessionEntry} from './authenticator';
import {AppConfig, IS_PRODUCTION} from './config';
import {INSTRUMENTS} from './endpoints';
import {type ErrorReport, ErrorTypes} from './errorReporting';
import {isImpersonated} from './impersonation';
import {KovaStore, KovaStoreGetAsync} from './kovaStore';
import {personOf, storeTokenInMemory} from './loginSession';
import {addressOf, logCall} from './networkLog';
import {isQuiet} from './quietly';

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

/** After these an order may stand: a gateway stopped waiting for the answer, or the service already has the same order. */
const UNCLEAR: readonly number[] = [408, 409];

/** Whether the service refused the call, and so did nothing. */
export const isRefusal = (status = 0) =>
  status >= 400 && status < HTTPStatusCodes.INTERNAL_SERVER_ERROR && !UNCLEAR.includes(status);

export type HttpOptions = {
  service?: string;
  version?: string;
  /** In milliseconds; without it a call waits as long as the device lets it. */
  timeout?: number;
  /** Statuses that the caller deals with itself; any other failure opens "server_error". */
  handledErrorStatusCodes?: readonly number[] | typeof HTTP_ERROR_STATUS_CODE.ALL;
  dontReportToSentry?: readonly number[];
  /** The call orders or pays. If its answer is lost, the error page doesn't say "try again". */
  movesMoney?: boolean;
  /** Each call makes a record of its own. If its answer is lost, the form isn't left open for another press. */
  createsAnew?: boolean;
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

/** An empty string means no query. */
export type Query = Record<string, unknown> | '';

type AppInfo = {app_source?: string; app_version?: string; app_bundle_version?: number};

type ErrorPage = {
  path?: string;
  err?: string;
  response?: string;
  isProdEnv?: boolean;
  isUnconfirmed?: boolean;
};

/**
 * `sender` is the key of the screen that was open when the call was made. `canPressAgain` says that the call came from a press,
 * got no answer, and does no harm if it is sent again.
 */
type NavigationHandler = (
  page: ErrorPage | undefined,
  sender: string | undefined,
  canPressAgain: boolean,
) => void;

let errorHandler: ((report: ErrorReport) => void) | undefined;
let navigationHandler: NavigationHandler | undefined;
let appInfo: AppInfo = {};

/** Sets what all calls share: how failures are reported and shown, and the app's details. Values not given stay as they are. */
export function setHttpGlobalOptions(options: {
  errorHandler?: typeof errorHandler;
  navigationHandler?: NavigationHandler;
  appInfo?: AppInfo;
}) {
  errorHandler = options.errorHandler ?? errorHandler;
  navigationHandler = options.navigationHandler ?? navigationHandler;
  appInfo = options.appInfo ?? appInfo;
}

/** What a relationship manager may send while acting for a customer. A path fits when it contains one of these. */
const ALLOWED_WHILE_IMPERSONATED = [
  ['post', '/investment-plans/funds-split'],
  ['post', '/transactions/tax-on-withdraw'],
  ['post', '/search'],
  ['post', '/dpv'],
  ['post', '/plans/new'],
  ['post', '/investments/funds-status'],
  ['post', '/users/graph'],
  ['post', '/user/check'],
  ['post', '/public/v1/possibility/new'],
  ['post', 'offerings/track'],
  ['post', '/mutual-funds/search'],
  ['post', '/action-items'],
  ['post', '/change_request'],
  ['post', '/nfts'],
  ['put', '/registrations'],
  ['post', '/investment_journey'],
  ['post', '/openai/v1/threads'],
] as const;

/** These send something to the customer although they only read. */
const BLOCKED_READS = [
  '/exports/generate-tax-statement',
  '/exports/generate-realized-capital-gains-report',
  '/investments/send-email',
];

function isBlockedWhileImpersonated({method = 'get', url = '', params}: InternalAxiosRequestConfig) {
  if (method === 'get') {
    const isMailed = url.includes('/exports/investment-history') && 'email_me' in (params ?? {});
    return isMailed || BLOCKED_READS.some(path => url.includes(path));
  }
  return !ALLOWED_WHILE_IMPERSONATED.some(([allowed, path]) => allowed === method && url.includes(path));
}

/** A failed call: what the HTTP client reports, or why there is no session any more. */
export type Failure = Partial<AxiosError<{errors?: unknown}>> & {
  error?: AuthAnswer<unknown>['error'];
  /** The login screen was opened because the session has ended: no error page may cover it. */
  isLoginOpen?: boolean;
};

/** The app itself stopped waiting. */
const GIVEN_UP: unknown[] = [AxiosError.ECONNABORTED, AxiosError.ETIMEDOUT, AxiosError.ERR_CANCELED];

/** All calls that meet an expired token wait for the same refresh. */
let refreshing: Promise<unknown> | undefined;
let agent: ReturnType<typeof userAgent> | undefined;

/** One call to the service; `Http` adds the verbs. */
export class HttpRequest {
  readonly service: string;
  readonly apiVersion: string;
  protected client: AxiosInstance;
  protected mockData: Canned = {};
  protected mockStatus = 200;
  protected isMockDevEnabled = false;
  private noAuthHeader = false;
  /** Whether this call was sent again after a lost connection, which happens once at most. Each call counts for itself. */
  private isRepeated = false;
  private readonly isQuiet = isQuiet();
  private readonly sender = getHomeStack()?.open;
  private readonly presses = pressesOn(this.sender);

  constructor(
    readonly baseURL: string,
    readonly key = '',
    readonly options: HttpOptions = {},
  ) {
    this.service = options.service ?? '';
    this.apiVersion = options.version ?? '';
    this.client = axios.create({
      baseURL: baseURL + this.defaultApiPrefix(baseURL, this.service, this.apiVersion),
    });
    this.interceptors();
    if (options.movesMoney || options.createsAnew) for (const press of this.presses) press.isSpent = true;
  }

  defaultApiPrefix(host: string, service = '', version = '') {
    switch (host) {
      case AppConfig.NUDGE_API_URL:
      case AppConfig.VINCULO_API_URL:
        return '/api';
      case AppConfig.BASTIONE_API_URL:
        return '/api/v1';
      case AppConfig.KOVANTRA_API_URL:
        return service ? [service, version].filter(Boolean).join('/') : INSTRUMENTS;
      default:
        return '';
    }
  }

  /** Replaces the prefix that follows from host, service and version. */
  addPrefix(prefix: string) {
    this.client.defaults.baseURL = this.baseURL + prefix;
    return this;
  }

  /** The answer that development builds give instead of calling the service, if the call or a developer switches it on. */
  enableDevMock(mockData: Canned, mockStatus = 200, enable = false, force = false) {
    this.mockData = mockData;
    this.mockStatus = mockStatus;
    this.isMockDevEnabled = enable || force;
    return this;
  }

  /** Sends the call without the session's token and without an Accept header. */
  noAuth() {
    this.noAuthHeader = true;
    return this;
  }

  async getHeaders() {
    const {api_version = '5.0', content_type = 'application/json'} = this.options;
    const {alcUrl, noVersionHeader, noAcceptHeader, movesMoney, createsAnew} = this.options;
    const {access_token} = getTokens();
    // A phone without a working web view has no user agent text: the call is sent without it.
    agent ??= userAgent().catch(() => null);
    const headers = new AxiosHeaders({
      'Content-Type': content_type,
      'X-App-Platform': deviceOS(),
      'X-App-Version': versionName(),
      'X-App-Bundle-Version': AppConfig.BUNDLE_VERSION,
      'X-App-Name': 'tarnis',
      'application-id': AppConfig.AUTH_APPLICATION_ID,
      'User-Agent': await agent,
      // What a press sends unmarked may create something too, and the press deals with a lost answer.
      ...((movesMoney || createsAnew || this.presses.length > 0) && sendOnce),
    });
    if (this.noAuthHeader) return headers;
    if (!noVersionHeader && !noAcceptHeader) {
      headers.set('Accept', alcUrl ? '*/*' : `application/vnd.kovantra.v${api_version}+json`);
    }
    return access_token ? withToken(headers, access_token) : headers;
  }

  getStatusCode(failure: Failure): number {
    return failure.request?.status || failure.response?.status || 0;
  }

  interceptors() {
    this.client.interceptors.request.use(async request => {
      request.headers = await this.getHeaders();
      request.headers.set('X-Trace-ID', String(Date.now()));
      if (isImpersonated() && isBlockedWhileImpersonated(request)) {
        alert('Request blocked', `API not allowed - ${request.method}: ${request.url}`);
        throw new CanceledError();
      }
      return request;
    });
    this.client.interceptors.response.use(
      answer => {
        logCall(answer.config, answer);
        return answer;
      },
      (failure: AxiosError) => {
        if (failure.config) logCall(failure.config, failure.response);
        return this.recover(failure);
      },
    );
  }

  /** A second chance for a call whose connection broke or whose session has expired. */
  private async recover(failure: AxiosError): Promise<AxiosResponse> {
    const {config, response, code} = failure;
    const isLost = !response && !GIVEN_UP.includes(code);
    // Only reading is safe to repeat: an order whose answer was lost may have been carried out.
    if (isLost && config?.method === 'get' && !this.isRepeated) {
      this.isRepeated = true;
      return this.client.request(config);
    }
    if (!config || response?.status !== HTTPStatusCodes.UNAUTHORIZED) throw failure;
    const sentToken = String(config.headers.get('auth-access-token') ?? '');
    // The call was sent without a session, so there is none to renew. Renewing with the device's token would open a locked app.
    if (!sentToken) throw failure;
    if (sentToken === getTokens().access_token) {
      refreshing ??= HttpRequest.refreshSession().finally(() => {
        refreshing = undefined;
      });
      await refreshing;
    }
    // Somebody else has logged in meanwhile: don't send the first person's call with their token.
    if (personOf(sentToken) !== personOf(getTokens().access_token)) throw new CanceledError();
    return axios.request({...config, headers: withToken(config.headers, getTokens().access_token)});
  }

  makeQueryParams(query: Query = {}, addAppInfo?: boolean, version?: number): Record<string, unknown> {
    return {...(query || {}), ...(addAppInfo && {...appInfo, ...(version && {version})})};
  }

  /**
   * Whether an order may have been carried out: it wasn't refused, and its answer was lost, incomplete or a server error. An
   * expired session means no.
   */
  private isUnconfirmed(failure: Failure) {
    return !!this.options.movesMoney && !('error' in failure) && !isRefusal(this.getStatusCode(failure));
  }

  /**
   * Reports a failed call, and opens "server_error" unless the caller handles the failure itself or the call was made
   * `quietly`.
   */
  handleErrorsAndLogging(failure: Failure, path: string) {
    if (axios.isCancel(failure)) return;
    const {handledErrorStatusCodes = [], dontReportToSentry = []} = this.options;
    const {config, response, message, isLoginOpen} = failure;
    const status = this.getStatusCode(failure);
    const isHandled =
      this.isQuiet ||
      handledErrorStatusCodes === HTTP_ERROR_STATUS_CODE.ALL ||
      handledErrorStatusCodes.includes(status);
    errorHandler?.({
      error: failure as ErrorReport['error'],
      // Not the whole answer: it contains the request, and with it the session's token.
      apiResponse: response?.data || (response && {status: response.status}),
      errorType: isHandled ? ErrorTypes.handledApiError : ErrorTypes.apiError,
      apiUrl: config ? addressOf(config) : path,
      errorName: isHandled ? 'Handled API Error' : 'Something Went Wrong Error',
      dontReportToSentry: dontReportToSentry.includes(status),
    });
    if (isHandled || isLoginOpen) return;
    const unconfirmed = this.isUnconfirmed(failure) ? {isUnconfirmed: true} : undefined;
    const page = IS_PRODUCTION
      ? unconfirmed
      : {
          path: addressOf({baseURL: this.client.defaults.baseURL, url: path}),
          err: message,
          response: JSON.stringify(response?.data?.errors),
          isProdEnv: false,
          ...unconfirmed,
        };
    const isLost = !!config && !response;
    const canPressAgain = isLost && this.presses.length > 0 && !this.presses.some(({isSpent}) => isSpent);
    navigationHandler?.(page, this.sender, canPressAgain);
  }

  processResponse<Data>({data, status}: AxiosResponse<Data>): ApiResponse<Data> {
    return {data, status};
  }

  /** Gets new tokens, for instance after a contact of the user has changed. */
  static async refreshSession(): Promise<{success: AuthAnswer<SessionEntry[]>}> {
    const authenticator = new Authenticator();
    const session = getTokens();
    const answer = await authenticator.refreshSessionToken();
    // If somebody else has logged in meanwhile, leave their session alone.
    if (getTokens() !== session) return {success: answer};
    const {access_token, refresh_token} = answer.data?.[0]?.attributes ?? {};
    if (access_token && refresh_token) {
      storeTokenInMemory({access_token, refresh_token});
      return {success: answer};
    }
    if (answer.data || answer.error?.code !== HTTPStatusCodes.UNPROCESSABLE_ENTITY)
      throw {error: answer.error};

    const log = (debug_key: string, debug_value: string) =>
      commonEvents.actionItem.onClick('Debug Log', {debug_key, debug_value});
    log('Auth API failed to refresh access token', 'refresh_token');
    // The device's token belongs to its owner: a relationship manager's session is never renewed with it.
    const {long_lived_token} = isImpersonated() ? {long_lived_token: null} : await KovaStoreGetAsync();
    const renewed = await authenticator.refreshAllTokens({long_lived_token});
    if (getTokens() !== session) return {success: answer};
    const attributes = renewed.data?.[0]?.attributes;
    if (attributes) {
      // If the device can't store the new token, the running app still uses it.
      KovaStore.update({long_lived_token: attributes.long_lived_token}).catch(() => {});
      storeTokenInMemory(attributes);
      return {success: answer};
    }

    const isLoginOpen = !!renewed.error;
    if (isLoginOpen) {
      getNavigationRef()?.navigate('root', {
        screen: 'authentication',
        // Only the device's owner is logged in again automatically: a manager's session may have come from anybody's link.
        params: {is_logged_in: true, auto_login: !isImpersonated(), isSignup: false},
      });
    }
    log('Auth API failed to refresh all tokens', 'long_lived_token');
    errorHandler?.({
      error: new Error(`Auth API failed to refresh tokens, error code: ${answer.error.code}`),
      errorType: ErrorTypes.apiError,
      apiUrl: Authenticator.host + API.session,
      apiResponse: answer,
    });
    throw {error: answer.error, isLoginOpen} satisfies Failure;
  }
}

const withToken = (headers: AxiosHeaders, token = '') =>
  headers.concat({Authorization: `Bearer ${token}`, 'auth-access-token': token});
