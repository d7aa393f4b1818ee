/*
 * Runs the portfolio's calls and the login against a local service, and checks what becomes of
 * answers that come with status 200 but lack what was asked for. The tests set an answer for a
 * path, make the call, and then look at its result, at the store or at whether the error page was
 * asked for. `kept` takes a snapshot of the stored answers before a call, so that a later
 * comparison shows whether a bad answer replaced them.
 */
import {fetchExitRecommendations} from '#/features/audit/thunks';
import {Authenticator} from '#/services/authenticator';
import {at} from '#/services/call';
import {setHttpGlobalOptions} from '#/services/client';
import {ApiEndpoints} from '#/services/endpoints';
import {dispatch, getState} from '#/state/store';
import {localService} from '#/testing/localService';
import {
  callInvestmentAccountDetails,
  callMeJson,
  callMemberDetails,
  callUserDetails,
} from './user/userActions';
import type {Member} from './user/userRecords';
import {AGGREGATED, DETAILED} from './wealth/aggregationKeys';
import {callInvestmentSummary, hasCome} from './wealth/udsSlice';

const service = localService({share: true});
const openServerError = jest.fn();

beforeAll(async () => {
  // The mock takes the place of the navigation to an error page, so its calls tell whether a
  // failure was shown to the user.
  setHttpGlobalOptions({navigationHandler: openServerError});
  await service.enter('lead-1');
});
// Without this, the counts of `openServerError` would include the calls of the tests before.
beforeEach(() => openServerError.mockClear());

/**
 * Leaves out a service or version that is absent, so that the join adds no stray slash: `/x`, `v1`
 * and `/y` give `/main/x/v1/y`.
 */
const address = ({service, version, path}: ReturnType<typeof at>) =>
  `/main${[service, version].filter(Boolean).join('/')}${path}`;

const kept = () => {
  const {user, uds} = getState();
  return [user.userDetailsResponse, user.meJsonResponse, uds.investmentSummaryResponse];
};

test.each([
  [address(ApiEndpoints.userDetails), {}, () => dispatch(callUserDetails())],
  [address(ApiEndpoints.userDetails), {data: []}, () => dispatch(callUserDetails())],
  [address(ApiEndpoints.meJson), {}, () => dispatch(callMeJson())],
  [address(at(ApiEndpoints.memberDetails, 'm')), {}, () => dispatch(callMemberDetails('m'))],
  [
    address(at(ApiEndpoints.investmentAccountDetails, 'a')),
    {},
    () => dispatch(callInvestmentAccountDetails('a')),
  ],
  [address(ApiEndpoints.portfolio_recommendation), {data: []}, () => dispatch(fetchExitRecommendations({}))],
])('%s answered with %j is a failed call, and what was known stays', async (path, body, ask) => {
  const before = kept();
  // The status is a success, so only the body can make the call fail.
  await service.setAnswer({path, status: 200, body});
  expect((await ask()).payload).toEqual(new Error('The answer is incomplete.'));
  expect(openServerError).toHaveBeenCalledTimes(1);
  expect(kept()).toEqual(before);
});

test('a caller who deals with all failures deals with an incomplete answer too', async () => {
  await service.setAnswer({path: address(ApiEndpoints.portfolio_recommendation), status: 200, body: {}});
  // With `ALL` the failure is left to the caller: it ends up in the state as `ERROR`, and no error
  // page is asked for.
  await dispatch(fetchExitRecommendations({options: {handledErrorStatusCodes: 'ALL'}}));
  expect(getState().portfolioAudit.isExitRecommendationsFetched).toBe('ERROR');
  expect(openServerError).not.toHaveBeenCalled();
});

test.each([
  ['/main/auth/v2/user/check', {}, () => new Authenticator().userCheck('mobile_number', '9000000001')],
  [
    '/main/auth/v1/user/session/otp/send',
    [],
    () => new Authenticator().sendOTP('mobile_number', '9000000001'),
  ],
])('the login takes %s with the data %j for no answer', async (path, data, ask) => {
  // Either empty value must make the login resolve with an empty object, not reject.
  await service.setAnswer({path, status: 200, body: {data}});
  expect(await ask()).toEqual({});
});

/**
 * The `lead_id` is that of the user who entered in `beforeAll`. The case of somebody else's
 * finances puts `lead-5` over it, which works because it comes after the spread.
 */
const user = {lead_id: 'lead-1', version: 9};

test.each([
  [
    'a grouping that failed',
    {data: {user: {...user, financial: {investments: {product_groups: null}}}}, errors: [{}]},
  ],
  ['no finances', {data: {user: {...user, financial: null}}}],
  ['somebody else’s finances', {data: {user: {...user, lead_id: 'lead-5', financial: {investments: {}}}}}],
])('a wealth with %s leaves the last good figures', async (_, body) => {
  const before = kept();
  await service.setAnswer({path: address(ApiEndpoints.investmentSummary), status: 200, body});
  const result = await dispatch(callInvestmentSummary({query: '', queryType: AGGREGATED}));
  // The payload still carries the whole answer; it is the store that doesn't take it over.
  expect(result.payload).toEqual({status: 200, data: body});
  expect(kept()).toEqual(before);
});

test.each([
  ['nobody’s if a relative has a PAN', 'XXXXXX234K', undefined],
  ['the first member’s if no relative has one', null, 'first'],
])('an outside fund that names no member is %s', async (_, masked_pan, member_id) => {
  const members = [{id: 'first'}, {id: 'relative', masked_pan}] as Member[];
  // Puts the members into the store without a request. The summary call below finds them there
  // when it looks for the owner of a fund.
  dispatch(callUserDetails.fulfilled({data: {id: 'user', lead_id: 'lead-1', members}}, ''));
  const fund = {instrument_id: 'outside', product_group: 'MUTUAL_FUNDS', current_value: '100'};
  const investments = {instrument_account_holdings: [fund]};
  const body = {data: {user: {...user, financial: {investments, liabilities: [], insurances: []}}}};
  await service.setAnswer({path: address(ApiEndpoints.investmentSummary), status: 200, body});
  await dispatch(callInvestmentSummary({query: '', queryType: DETAILED}));
  expect(getState().uds.investmentList).toEqual([{...fund, member_id}]);
});

test.each([
  ['is removed', [], 0],
  ['can’t be reached', [{}], 1],
])('if the last holding %s, the list of null holds that many: %j', async (_, errors, count) => {
  const came: boolean[] = [];
  const path = address(ApiEndpoints.investmentSummary);
  // The first round stores one holding, the second answers null. Null without an error means that
  // nothing is left, so the count is 0; null with an error says nothing of the holdings, so the
  // one that is known stays.
  for (const [rows, faults] of [
    [[{instrument_id: 'last'}], []],
    [null, errors],
  ]) {
    const data = {user: {...user, financial: {investments: {instrument_account_holdings: rows}}}};
    await service.setAnswer({path, status: 200, body: {data, errors: faults}});
    came.push(hasCome(await dispatch(callInvestmentSummary({query: '', queryType: DETAILED}))));
  }
  const {investmentList, detailedInvestmentResponse: record} = getState().uds;
  expect(investmentList).toHaveLength(count);
  expect(record?.financial?.investments?.instrument_account_holdings).toHaveLength(count);
  // The first answer has come in both cases. The second counts as come only if the list was
  // emptied: a count of 0 expects true, a count of 1 false.
  expect(came).toEqual([true, !count]);
});
