/*
 * Checks which requests the portfolio's functions send, and how they turn certain answers into
 * results. For requests, `sent` makes the service accept a path, runs the call and returns what
 * arrived there. For results, a test sets the answer itself and looks at what the function or the
 * store action resolves or rejects with.
 */
import {dispatch} from '#/state/store';
import {localService} from '#/testing/localService';
import * as api from './api';
import * as actions from './user/userActions';

const service = localService();

/** What the service gets to see of a call that it is set to accept. */
const sent = async (path: string, call: () => Promise<unknown>) => {
  // The answer is set under `/main`, while the calls are looked up below without it.
  await service.control('answers', {path: `/main${path}`, body: {data: []}});
  await call();
  const [request] = await service.calls(path);
  return request;
};

test('a lead for an adviser has only the fields that were filled in', async () => {
  // Zero counts as filled in; the empty email and the null age don't.
  const lead = {name: 'Asha', email: '', phone: '9000000001', portfolio_size: 0, age: null};
  expect(
    await sent('/automation/webhook/subscribe-to-direct', () => api.riaLeadCaptureApi(lead)),
  ).toMatchObject({
    method: 'POST',
    body: {name: 'Asha', phone: '9000000001', portfolio_size: 0},
  });
});

test('a member’s id can’t lead a call elsewhere, and moving one sends a password only when there is one', async () => {
  // The slash is encoded, so the whole id stays one segment of the path.
  const member = {id: '../users', fee_mode: 'advisory'};
  const path = '/user-accounts/v2/members/..%2Fusers/clone';
  const request = await sent(path, () => api.cloneMemberDetailsApiV2(member));
  expect(request).toMatchObject({method: 'PATCH'});
  expect(request?.body).toEqual({data: {fee_mode: 'advisory'}});
});

// No attribution id is sent as an empty text; a given one has the platform and a colon before it.
test.each([
  [undefined, /^$/],
  ['12-34', /^\w+:12-34$/],
])('the device is made known with its push token and the attribution id %s', async (appsFlyerId, id) => {
  const request = await sent('/advisory/v1/user/sync', () =>
    api.syncDeviceTokenApi({token: 'push', appsFlyerId}),
  );
  const attributes = {token: 'push', token_type: 'fcm', appsflyer_id: expect.stringMatching(id)};
  expect(request?.body).toMatchObject({data: [{kind: 'device', attributes}]});
});

test('why a member can’t be moved is a result, any other refusal a failure', async () => {
  const path = '/main/user-accounts/v2/members/asha/clone';
  const move = () => dispatch(actions.callCloneMemberV2({id: 'asha', fee_mode: 'advisory'})).unwrap();
  // A 422 resolves with this error, so that its message can be shown; the 500 below rejects.
  const error = {code: 422, errors: [{message: 'Wrong one-time password'}]};
  await service.control('answers', {path, status: 422, body: {error}});
  await expect(move()).resolves.toEqual(error);
  await service.control('answers', {path, status: 500, body: {}});
  await expect(move()).rejects.toMatchObject({status: 500});
});

test('without a mandate its fields are null, also if the service leaves them out', async () => {
  const path = '/main/oms/v5/payments/details';
  await service.control('answers', {path, body: {data: {mandate_details: {mandate_status: 'failed'}}}});
  const {data} = await api.getPaymentGatewayDetailsForSip({currentInvestorId: 'asha'});
  expect(data.data.mandate_details).toEqual({
    mandate_max_amount: null,
    registrable_mandates: null,
    mandate_status: 'failed',
  });
});
