import {store} from '#/shell/store';
import {changePerson} from '#/state/person';
import {investmentSummaryApi} from '../api';
import {fetchUserDetails, type ReloadOptions} from '../user/loadUserData';

jest.mock('../api', () => ({
  investmentSummaryApi: jest.fn(),
  userMeJsonApi: async () => ({data: {user_offerings: [], offering_data: []}, status: 200}),
  getFeatureKeysApi: async () => ({data: {data: {attributes: {}}}, status: 200}),
}));

const ask = jest.mocked(investmentSummaryApi);
const answer = (version: number) => ({
  data: {data: {user: {version, lead_id: 'lead', financial: {investments: {}}}}},
  status: 200,
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[about: string, ReloadOptions, changedAt: number, tries: number[], told: number | undefined]>([
  [
    'with twelve tries, told at the last',
    {pollCount: 12},
    99,
    [5, 7, 9, 11, 15, 19, 25, 31, 39, 47, 57, 67],
    67,
  ],
  ['with two tries, told at the last', {pollCount: 2}, 99, [5, 7], 7],
  ['as soon as the version has changed', {pollCount: 12}, 3, [5, 7, 9], 9],
  ['with one try, told of a change only', {}, 99, [5], undefined],
  [
    'of a small import, every two seconds',
    {isMiniBulk: true},
    99,
    [5, 7, 9, 11, 13, 15, 17, 19, 21, 23],
    undefined,
  ],
  ['as often as the caller says', {pollCount: 3, isBulk: true}, 99, [5, 7, 9], undefined],
  [
    'of a large import, for no longer than twelve tries',
    {isBulk: true},
    99,
    [5, 7, 9, 11, 15, 19, 25, 31, 39, 47, 57, 67],
    67,
  ],
])('waits for a change %s', async (_, options, changedAt, tries, told) => {
  const begun = Date.now();
  const seconds = () => (Date.now() - begun) / 1000;
  const {version} = store.getState().uds;
  const asked: number[] = [];
  ask.mockImplementation(async () => {
    asked.push(seconds());
    // A question without an answer counts as one more try.
    if (asked.length === 1 && tries.length > 1) throw new Error('Network Error');
    return answer(asked.length >= changedAt ? version + 1 : version);
  });
  const cb = jest.fn(() => seconds());
  await fetchUserDetails(store.dispatch, 'lead', {...options, udsVersion: true, cb});
  await jest.advanceTimersByTimeAsync(300_000);
  expect(asked).toEqual(tries);
  expect(cb.mock.results.map(({value}) => value)).toEqual(told === undefined ? [] : [told]);
});

test.each([
  ['before the timers', 0, 0],
  ['between two tries', 6000, 3],
])('a reload ends with its person %s', async (_, after, calls) => {
  ask.mockReset().mockImplementation(async () => answer(store.getState().uds.version));
  const cb = jest.fn();
  const options = {udsAggregate: true, udsFinance: true, udsVersion: true, pollCount: 2, cb};
  await fetchUserDetails(store.dispatch, 'lead', options);
  await jest.advanceTimersByTimeAsync(after);
  store.dispatch(changePerson());
  await jest.advanceTimersByTimeAsync(300_000);
  expect(ask).toHaveBeenCalledTimes(calls);
  expect(cb).not.toHaveBeenCalled();
});

test('totals and holdings that don’t come are asked for again, until a newer load takes their place', async () => {
  const asked: string[] = [];
  const isDown = {AGGREGATED: true, DETAILED: false};
  ask.mockReset().mockImplementation(async ({queryType}) => {
    asked.push(queryType);
    if (isDown[queryType as keyof typeof isDown]) throw new Error('Network Error');
    return answer(7);
  });
  const reload = () => fetchUserDetails(store.dispatch, 'lead', {udsAggregate: true, udsFinance: true});
  await reload();
  await jest.advanceTimersByTimeAsync(4000);
  expect(asked).toEqual(['AGGREGATED', 'DETAILED', 'AGGREGATED']);
  await reload();
  isDown.AGGREGATED = false;
  await jest.advanceTimersByTimeAsync(300_000);
  expect(asked.slice(3)).toEqual(['AGGREGATED', 'DETAILED']);
  expect(store.getState().uds.investmentSummaryResponse?.version).toBe(7);
});

test('holdings that couldn’t be reached are asked for again, and what came beside them counts', async () => {
  const policy = {policy_id: 'life'};
  const financial = {investments: null, insurance: {insurance_policies: [policy]}};
  const partly = {data: {user: {version: 8, lead_id: 'lead', financial}}, errors: [{message: 'Down'}]};
  ask.mockReset().mockResolvedValueOnce({data: partly, status: 200}).mockResolvedValue(answer(8));
  const known = store.getState().uds.detailedInvestmentResponse;
  await fetchUserDetails(store.dispatch, 'lead', {udsFinance: true});
  await jest.advanceTimersByTimeAsync(1000);
  expect(store.getState().uds.insurancePolicies).toEqual([policy]);
  // A change of nominees would name no folio.
  expect(store.getState().uds.detailedInvestmentResponse).toBe(known);
  await jest.advanceTimersByTimeAsync(300_000);
  expect(ask).toHaveBeenCalledTimes(2);
});

test('totals and holdings of whoever had none at the login are asked for until they come, also after an order', async () => {
  store.dispatch(changePerson());
  const isDown = {data: {data: {user: null}, errors: [{message: 'Down'}]}, status: 200};
  ask.mockReset().mockResolvedValue(isDown as never);
  await fetchUserDetails(store.dispatch, 'lead', {all: true, isUserProfileExcluded: true});
  await jest.advanceTimersByTimeAsync(60_000);
  await fetchUserDetails(store.dispatch, 'lead', {udsAggregate: true, udsFinance: true});
  await jest.advanceTimersByTimeAsync(300_000);
  ask.mockResolvedValue(answer(9));
  await jest.advanceTimersByTimeAsync(60_000);
  const {investmentSummaryResponse: totals, detailedInvestmentResponse: holdings} = store.getState().uds;
  expect([totals?.version, holdings?.version]).toEqual([9, 9]);
});
