import * as sentry from '@sentry/react-native';
import {crashReports} from './crashReports';

jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  reactNavigationIntegration: jest.fn(),
  reactNativeTracingIntegration: jest.fn(),
}));

test('a call is noted by its address, and not by what it asks', () => {
  crashReports.start({
    dsn: 'https://key@crashes.invalid/1',
    ignoreErrors: [],
    tracePropagationTargets: [],
    tracesSampleRate: 0.1,
  });
  const {beforeBreadcrumb, beforeSendSpan} = jest.mocked(sentry.init).mock.calls[0]?.[0] ?? {};
  const url = 'https://service.invalid/documents/v1/presign-url';
  const query = '?file_name=CAS_QRSPI5678K.pdf';
  const call = {method: 'GET', status_code: 200};
  expect(beforeBreadcrumb?.({category: 'xhr', data: {...call, url: url + query}})).toEqual({
    category: 'xhr',
    data: {...call, url},
  });
  expect(beforeBreadcrumb?.({category: 'touch', message: 'Home'})).toEqual({
    category: 'touch',
    message: 'Home',
  });
  const span = {span_id: '1', trace_id: '2', start_timestamp: 3};
  expect(
    beforeSendSpan?.({...span, data: {url: url + query, 'http.url': url + query, 'http.query': query}}),
  ).toEqual({...span, data: {url, 'http.url': url}});
});
