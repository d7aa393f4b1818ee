import {appState} from '#/platform/appState';
import {deviceOS} from '#/platform/os';
import {randomId} from '#/platform/randomId';
import {crashReports} from '#/platform/vendors/crashReports';
import {getCurrentRouteName} from '#/state/navigationRef';
import {getState} from '#/state/store';
import {logAmplitudeEvent} from './analytics/productAnalytics';
import {AppConfig, DISABLE_SENTRY_RELEASE, SENTRY_TRACE_DOMAINS} from './config';
import {isImpersonated} from './impersonation';
import {isSecret, withoutPan, withoutUpiId} from './networkLog';

export const ErrorTypes = {
  jsError: 'JS Error',
  nativeError: 'Native Error',
  apiError: 'API Error',
  handledApiError: 'Handled API Error',
} as const;

type ErrorType = (typeof ErrorTypes)[keyof typeof ErrorTypes];

export type ErrorReport = {
  error: Error & {code?: string; response?: {status?: number}};
  /** The body of the service's answer. */
  apiResponse?: unknown;
  errorType?: ErrorType;
  apiUrl?: string;
  extraParams?: Record<string, unknown>;
  /** What the report is filed under; without it, the error's message. */
  errorName?: string;
  currentRouteName?: string;
  /** Only keeps it from crash reporting: product analytics is told all the same. */
  dontReportToSentry?: boolean;
};

/** A report with everything that both services are told. */
type Facts = Pick<ErrorReport, 'error' | 'errorType' | 'apiUrl' | 'extraParams'> & {
  errorId: string;
  errorName: string;
  isApiError: boolean;
  currentScreen: string;
};

/** Fields that say something about a person, or open something of theirs. */
const SCRUB_KEYS = [
  'name',
  'notifications',
  'profile_image_url',
  'email',
  'password',
  'access_token',
  'address_proof_identifier',
  'pan_number',
  'account_number',
  'aadhaar_number',
  'tpin',
  'first_name',
  'last_name',
  'line_1',
  'file',
  'date_of_birth',
  'relation_type',
  'investor_documents_attributes',
  'guardian_name',
  'nominee_address',
  'relationship',
  'portfolio_detail',
  'relations_attributes',
  'salutation',
];
const FILTERED = '[FILTERED]';

/** Ids in an address: long words and UUIDs. */
const LEAD_ID_REGEX = /\b\w{21,}\b|\w+-\w+-\w+-\w+-\w+/g;

const patternOf = (address?: string) => address?.replace(LEAD_ID_REGEX, ':id');

/** Blots out the fields of these names, in the data itself. */
export function dataScrubber<Data>(data: Data, keys: string | string[] = SCRUB_KEYS): Data {
  const names = new Set([keys].flat());
  const met = new Set<unknown>();
  const walk = (value: unknown) => {
    if (typeof value !== 'object' || value === null || met.has(value)) return;
    met.add(value);
    for (const [name, field] of Object.entries(value)) {
      if (names.has(name) && !Array.isArray(value)) Object.assign(value, {[name]: FILTERED});
      else walk(field);
    }
  };
  walk(data);
  return data;
}

/** The HTTP client's errors contain the request, and with it the session's token: only name, message and stack are reported. */
const withoutRequest = (error: Error, name = error.name) =>
  error instanceof Error ? Object.assign(new Error(error.message), {name, stack: error.stack}) : error;

function logSentryError({leadId = '', ...facts}: Facts & {leadId?: string}) {
  const {error, errorId, errorName, errorType, isApiError, apiUrl, extraParams, currentScreen} = facts;
  const status = isApiError ? String(error.response?.status ?? 'unknown') : 'NOT_API_ERROR';
  crashReports.report({
    error: withoutRequest(error, (isApiError && patternOf(apiUrl)) || undefined),
    userId: leadId,
    tags: {
      error_id: errorId,
      error_name: errorName,
      error_type: errorType ?? null,
      status,
      api: apiUrl ?? null,
      app_bundle_version: AppConfig.BUNDLE_VERSION,
      is_impersonated: isImpersonated(),
    },
    extra: {...extraParams, current_screen: currentScreen, app_state: appState()},
    fingerprint: isApiError ? [status, apiUrl ?? ''] : [error.message || '{{default}}'],
  });
}

/** Fields in which the service's answers hold a person's contact details. */
const CONTACT_KEYS = ['mobile_number', 'communication_id'];

const scrub = (name: string, field: unknown) =>
  SCRUB_KEYS.includes(name) || CONTACT_KEYS.includes(name) || isSecret(name) ? FILTERED : field;

function logAmplitudeError({apiResponse, ...facts}: Facts & Pick<ErrorReport, 'apiResponse'>) {
  const {error, errorId, errorName, errorType, isApiError, apiUrl, extraParams, currentScreen} = facts;
  logAmplitudeEvent(errorName, {
    error_type: errorType,
    current_screen: currentScreen,
    error_message: error.message,
    error_log: error.stack,
    event_id: errorId,
    extra_params: extraParams ?? {},
    app_state: appState(),
    ...(isApiError && {
      api_url: apiUrl,
      api_response: withoutUpiId(withoutPan(JSON.stringify(apiResponse, scrub), FILTERED), FILTERED),
      api_pattern: patternOf(apiUrl),
    }),
  });
}

/** Every error report goes through here. */
export function handleError(report: ErrorReport) {
  const {error, errorType, apiUrl, apiResponse, extraParams, dontReportToSentry} = report;
  const isApiError = errorType === ErrorTypes.apiError || errorType === ErrorTypes.handledApiError;
  const isCancelled = isApiError && error.code === 'ERR_CANCELED';
  if (isCancelled || DISABLE_SENTRY_RELEASE === 'true') return;
  const facts: Facts = {
    error,
    errorId: randomId().replaceAll('-', ''),
    errorName: report.errorName ?? error.message,
    errorType,
    isApiError,
    apiUrl,
    extraParams: dataScrubber(extraParams),
    currentScreen: report.currentRouteName ?? getCurrentRouteName(),
  };
  if (!dontReportToSentry) logSentryError({...facts, leadId: getState().user.leadID});
  logAmplitudeError({...facts, apiResponse});
}

export function initSentry() {
  const {hostURL, [deviceOS()]: project} = AppConfig.sentry;
  crashReports.start({
    dsn: project.key && `https://${project.key}@${hostURL}/${project.projectID}`,
    ignoreErrors: ['Object captured as exception', 'Auth API failed to refresh tokens'],
    tracePropagationTargets: ['localhost', ...SENTRY_TRACE_DOMAINS],
    tracesSampleRate: 0.1,
  });
}
