import {Hono} from 'hono';
import {ApiEndpoints} from '#/services/endpoints';
import {api} from '../api';
import {finishedPlan} from '../household/financialPlan';
import {issue} from '../session';
import {type Visit, visit} from '../visitor';

const app = new Hono<Visit>().use(visit).route('/', api);

/** The status of "GET /path", as the family unless a token is given. */
async function statusOf(call: string, body?: object, token = issue('access_token', 'lead-1')) {
  const [method, path] = call.split(' ');
  const headers = {
    Cookie: 'visitor=one',
    Authorization: `Bearer ${token}`,
    'Content-Type': 'application/json',
  };
  return (await app.request(`/main${path}`, {method, headers, body: body && JSON.stringify(body)})).status;
}

beforeAll(() => jest.spyOn(console, 'warn').mockImplementation(() => {}));

test.each<[string, object?]>([
  ['GET /oms/v5/transactions/withdraw?offering=ala_carte&investor_id=ID'],
  ['GET /oms/v6/transactions/recommend-withdraw?offering=ala_carte&amount=5000&investor_id=ID'],
  ['GET /oms/v5/payments/details?investor_id=ID'],
  ['GET /advisory/v5.1/transactions/new?offering=ala_carte&investor_id=ID'],
  ['POST /oms/v6/transactions/tax-on-withdraw', {investor_id: 'ID'}],
])('%s is for one of the caller’s members, and for nobody else', async (...[call, body]) => {
  const naming = (id: string) =>
    statusOf(call.replace('ID', id), body && JSON.parse(JSON.stringify(body).replace('ID', id)));
  expect(await naming('member-rohan')).toBe(200);
  for (const id of ['', 'undefined', 'account-member-rohan', 'member-vikram'])
    expect([id, await naming(id)]).toEqual([id, 422]);
});

test.each<[string, string, object?]>([
  [
    'POST /oms/v1/investors/ID/pg/mandate-registrations/e-mandate-upgrade',
    'member-rohan',
    {max_amount: 500_000, callback_url: 'http://localhost/pg/mandate_registration/confirmation'},
  ],
  ['GET /oms/v5/exports/investors/ID/investments/send-email?as_on_date=2024-03-31', 'member-rohan'],
  [
    'PUT /advisory/v3/users/ID',
    'lead-1',
    {user: {financial_data: {...finishedPlan('2026-01-01', 1987), investor_id: 'not read'}}},
  ],
  ['GET /notifications/v1/leads/ID/inbox/messages', 'lead-1'],
  ['GET /advisory/v2/asset-allocations/ala_carte?investor_uuid=ID', 'lead-1'],
  ['GET /documents/v1/account-statement/status?customer_id=ID', 'lead-1'],
  ['GET /user-accounts/v1/registration/profile?customer_id=ID', 'lead-1-member-rohan'],
])('%s takes %s, but not somebody else’s id', async (...[call, own, body]) => {
  const naming = (id: string) =>
    statusOf(call.replace('ID', id), body && JSON.parse(JSON.stringify(body).replace('ID', id)));
  const other = own.replace('rohan', 'vikram').replace('lead-1', 'lead-4');
  expect([await naming(own), await naming(other)]).toEqual([200, 422]);
});

test('an unknown transaction is refused, and a call in a wrong version is not answered', async () => {
  expect(await statusOf('GET /oms/v5/payments/details?transaction_id=none&investor_id=member-rohan')).toBe(
    422,
  );
  expect(await statusOf('GET /oms/v8/transactions/withdraw/consolidated')).toBe(200);
  for (const call of [
    'GET /oms/undefined/transactions/withdraw/consolidated',
    'GET /oms/v5/transactions/withdraw/consolidated',
    'POST /oms/v511/payments/initiate',
    'POST /oms/v1/investors/member-rohan/pg/mandate-registrations',
  ])
    expect([call, await statusOf(call)]).toEqual([call, 501]);
});

/** Endpoints in the app's table that the app never calls at the address given there. */
const UNCALLED = [
  'govtSchemeListPath',
  'searchFunds',
  'portfolio_feedback',
  'initiateIntentPayments',
  'confirmPayments',
  'portfolio_liquid_by_amc',
  'sipAdvisoryDetails',
];

test('all addresses in the app’s table are answered, and only logins and catalogues without a token', async () => {
  const unknown = [];
  const open = new Set();
  for (const [name, endpoint] of Object.entries(ApiEndpoints)) {
    if (!('service' in endpoint) || UNCALLED.includes(name)) continue;
    const {service, path} = endpoint;
    const version = 'version' in endpoint ? endpoint.version : name === 'initiatePayments' ? 'v5.1' : '';
    const address = [
      service,
      typeof version === 'function' ? version(true) : version,
      typeof path === 'function' ? path('id', 'id') : path,
    ];
    const at = address.join('/').replace(/\/+/g, '/');
    const verbs = ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'];
    const statuses = await Promise.all(verbs.map(verb => statusOf(`${verb} ${at}`, undefined, '')));
    if (statuses.every(status => status === 501)) unknown.push(name);
    if (statuses.some(status => status !== 501 && status !== 401)) open.add(at.split('/', 3).join('/'));
  }
  expect(unknown).toEqual([]);
  expect(
    [...open].filter(at => !/^\/(instruments|public_data|advisory\/public|auth)/.test(String(at))),
  ).toEqual([]);
});

test('visitors who only fetch files don’t push out others', async () => {
  await statusOf('GET /advisory/v3/users/offerings');
  for (let count = 0; count < 300; count++) await app.request(count % 2 ? '/favicon.ico' : '/cdn/none');
  const calls = await app.request('/service/calls', {headers: {Cookie: 'visitor=one'}});
  expect(await calls.json()).not.toEqual([]);
});
