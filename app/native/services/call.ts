import type {AnswerTest} from './answerTest';
import {BASE_URL, type Canned, type HttpOptions, type Query} from './client';
import {Http, type RequestSettings, vetAnswer} from './http';
import {readNumbers} from './numberFields';

/** Most of the service's answers are wrapped like this. */
export type Body<Data> = {data: Data};

type Endpoint<Path = string> = {
  path: Path;
  service?: string;
  version?: string;
  movesMoney?: boolean;
  createsAnew?: boolean;
};

type Settings<Data> = HttpOptions & {
  query?: Query;
  body?: object;
  host?: string;
  canned?: Canned;
  /** Error statuses that the caller handles itself: they open no error page, and crash reporting isn't told. */
  refusals?: readonly number[];
  /** Names of the answer's fields that are read as numbers, though the service may write them as texts. */
  numbers?: RegExp;
  /** The answer's test. A call sent by `createAnswerThunk` needs none here: the thunk has its own. */
  holds?: AnswerTest<Data>;
  /** Settings for the HTTP client itself: `signal`, `responseType`, `isMockForced`. */
  request?: RequestSettings;
};

const verb =
  (send: 'httpGet' | 'httpPost' | 'httpPut' | 'httpPatch' | 'httpDelete') =>
  async <Data = unknown>({path, service, version, ...endpoint}: Endpoint, settings: Settings<Data> = {}) => {
    const {
      host = BASE_URL.KOVANTRA_API_URL,
      query,
      body,
      canned,
      refusals,
      numbers,
      holds,
      request,
      ...options
    } = settings;
    const quiet = {handledErrorStatusCodes: refusals, dontReportToSentry: refusals};
    // Reading from the same address moves no money, and creates nothing.
    const effects = send === 'httpGet' ? {} : endpoint;
    const http = new Http(host, path, {service, version, ...effects, ...quiet, ...options});
    if (canned) http.enableDevMock(canned);
    const answer = await (send === 'httpGet'
      ? http.httpGet<Data>(path, query, request)
      : http[send]<Data>(path, query, body, request));
    if (numbers) readNumbers(answer.data, numbers);
    return vetAnswer(answer, holds);
  };

/**
 * A call of the service: `call.get<Body<Bank>>(ApiEndpoints.bankDetails, {query, refusals, canned})`. A failure that
 * is neither a refusal nor among `handledErrorStatusCodes` opens "server_error", unless the call was made `quietly`; every
 * failure rejects.
 */
export const call = {
  get: verb('httpGet'),
  post: verb('httpPost'),
  put: verb('httpPut'),
  patch: verb('httpPatch'),
  delete: verb('httpDelete'),
};

/** An endpoint with its ids: `call.get(at(ApiEndpoints.memberDetails, memberId))`. */
export const at = <Ids extends unknown[]>(
  endpoint: Endpoint<(...ids: Ids) => string>,
  ...ids: Ids
): Endpoint => ({
  ...endpoint,
  path: endpoint.path(...ids),
});

/** Canned answers by name, loaded only when one is played: `cannedIn(() => import('#/mocks/user'))`. */
export const cannedIn =
  <Answers>(load: () => Promise<Answers>) =>
  (name: keyof Answers) =>
  () =>
    load().then(answers => answers[name]);
