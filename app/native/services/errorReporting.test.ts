import {events} from '#/platform/recorder';
import {bindStore} from '#/state/store';
import {dataScrubber, type ErrorReport, ErrorTypes, handleError} from './errorReporting';

const uuid = '0b0e0f3c-9b1f-4d7e-8a52-0f6f5a9d1c11';

beforeEach(() => {
  events.length = 0;
  bindStore({getState: () => ({user: {leadID: 'lead-1'}})} as never);
});

const report = (facts: Partial<ErrorReport>) => {
  handleError({error: new Error('Broken'), ...facts});
  const sent = (service: string) => events.find(event => event.service === service)?.args;
  const [name, properties] = sent('productAnalytics') ?? [];
  return {crash: sent('crashReports')?.[0], name, properties};
};

it('tells both services of a failed call, with ids and personal fields blotted out', () => {
  const apiUrl = `https://service/main/user-accounts/v1/members/${uuid}`;
  const apiResponse = {
    errors: [
      {
        email: 'a@b.in',
        mobile_number: '9000000001',
        communication_id: 'a@b.in',
        message: 'ABCPM1234K is taken.',
      },
    ],
  };
  const config = {headers: {Authorization: 'Bearer secret'}};
  const error = Object.assign(new Error('Refused'), {response: {status: 500}, config});
  const errorType = ErrorTypes.apiError;
  const {crash, name, properties} = report({error, errorType, apiUrl, apiResponse, errorName: 'Failed'});
  const errorId = (properties as {event_id: string}).event_id;
  expect(errorId).toMatch(/^[0-9a-f]{32}$/);
  expect(name).toBe('Failed');
  expect(properties).toMatchObject({
    api_url: apiUrl,
    api_pattern: 'https://service/main/user-accounts/v1/members/:id',
    api_response:
      '{"errors":[{"email":"[FILTERED]","mobile_number":"[FILTERED]","communication_id":"[FILTERED]","message":"[FILTERED] is taken."}]}',
    current_screen: 'home_loader',
  });
  expect(crash).toMatchObject({
    userId: 'lead-1',
    tags: {error_id: errorId, status: '500', api: apiUrl},
    fingerprint: ['500', apiUrl],
  });
  expect(crash).toHaveProperty('error.name', 'https://service/main/user-accounts/v1/members/:id');
  expect(crash).toHaveProperty('error.stack', error.stack);
  expect(crash).not.toHaveProperty('error.config');
  expect(apiResponse.errors[0]?.email).toBe('a@b.in');
});

it('files an error of the app under its message', () => {
  const {crash, name, properties} = report({errorType: ErrorTypes.jsError, extraParams: {tpin: 1234}});
  expect(name).toBe('Broken');
  expect(properties).not.toHaveProperty('api_response');
  expect(crash).toMatchObject({
    tags: {status: 'NOT_API_ERROR', api: null},
    extra: {tpin: '[FILTERED]', current_screen: 'home_loader'},
    fingerprint: ['Broken'],
  });
});

it('reports no cancelled call, and keeps from crash reporting what the caller wants', () => {
  const error = Object.assign(new Error('canceled'), {code: 'ERR_CANCELED'});
  expect(report({error, errorType: ErrorTypes.handledApiError}).name).toBeUndefined();
  const {crash, name} = report({dontReportToSentry: true});
  expect([crash, name]).toEqual([undefined, 'Broken']);
});

it('scrubs lists and circles, and replaces a record as a whole', () => {
  const data = {members: [{first_name: 'Asha', age: 40}, {portfolio_detail: {value: 5}}], self: {}};
  data.self = data;
  expect(dataScrubber(data).members).toEqual([
    {first_name: '[FILTERED]', age: 40},
    {portfolio_detail: '[FILTERED]'},
  ]);
  expect(dataScrubber({age: 40, name: 'Asha'}, 'age')).toEqual({age: '[FILTERED]', name: 'Asha'});
});
