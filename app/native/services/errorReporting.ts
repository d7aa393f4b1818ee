export const ErrorTypes = {
  jsError: 'JS Error',
  nativeError: 'Native Error',
  apiError: 'API Error',
  handledApiError: 'Handled API Error',
} as const;

export type ErrorReport = {
  error: Error & {code?: string; response?: {status?: number}};
  apiResponse?: unknown;
  errorType?: (typeof ErrorTypes)[keyof typeof ErrorTypes];
  apiUrl?: string;
  extraParams?: Record<string, unknown>;
  errorName?: string;
  currentRouteName?: string;
  dontReportToSentry?: boolean;
};

export const handleError = (_report: ErrorReport) => {};

export const initSentry = () => {};
