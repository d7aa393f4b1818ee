/*
 * Follows customers from the regular plan to the paid direct plan and back, through requests to
 * the app. customer keeps one visitor's cookie and one login, so payment, choice of plan and
 * cloning act on the same state. The order matters: a clone is refused until the subscription is
 * paid, and then, for a member with SIPs, until the one-time password fits.
 */
import {Hono} from 'hono';
import {api} from '../api';
import {issue} from '../session';
import {type Visit, visit} from '../visitor';

const app = new Hono<Visit>().use(visit).route('/', api);

async function customer(lead: string) {
  // The first answer sets the visitor cookie; only its name=value part before the first semicolon
  // is sent back.
  const Cookie = (await app.request('/service/calls')).headers.get('Set-Cookie')?.split(';')[0] ?? '';
  const headers = {
    Cookie,
    Authorization: `Bearer ${issue('access_token', lead)}`,
    'Content-Type': 'application/json',
  };
  const send = (method: string, path: string, body?: object) =>
    app.request(path, {method, headers, body: body && JSON.stringify(body)});
  const ask = async (method: string, path: string, body?: object) =>
    (await send(method, `/main${path}`, body)).json();
  const profile = async () => (await ask('GET', '/user-accounts/v1/users/profile')).data;
  return {
    ask,
    profile,
    pay: () => send('GET', `/invest/subscription/paid?lead=${lead}&next=http://localhost/`),
    /** The new member, or the message that refused it. */
    async clone(member: string, sip_migration_otp?: object) {
      const body = {data: {fee_mode: 'advisory', sip_migration_otp}};
      const {data, error} = await ask('PATCH', `/user-accounts/v2/members/${member}/clone`, body);
      // A refusal carries no data, so the text of its first error is returned and tests can match
      // it like a result.
      return data ?? error.errors[0].message;
    },
    async choose(fee_mode: string) {
      await ask('PUT', '/user-accounts/v1/registrations', {data: [{kind: 'user', subscription: {fee_mode}}]});
      return (await profile()).subscription;
    },
  };
}

test('a member can move to direct funds once, after paying, and with the password that was sent for the SIPs', async () => {
  const rohan = await customer('lead-1');
  const strategy = async (member: string) =>
    (await rohan.ask('GET', `/advisory/v2/asset-allocations/ala_carte?investor_uuid=${member}`)).data;
  const chosen = await strategy('member-rohan');

  expect(await rohan.clone('member-rohan')).toMatch('not been paid');
  // Choosing the plan does not replace payment: the subscription stays at distribution.
  expect(await rohan.choose('advisory')).toMatchObject({fee_mode: 'distribution', service_region: 'Digital'});
  await rohan.pay();
  expect(await rohan.clone('member-rohan')).toMatch('with an OTP');

  const sent = await rohan.ask('POST', '/oms/v5/instructions/otp', {
    otp_scope: 'sip_migration',
    value: '9000000001',
    otp_channel: 'phone_number',
  });
  const password = {otp: '123456', otp_contact: '9000000001', otp_txn_id: (sent.data ?? sent).txn_id};
  // Each round replaces one part of a right password, so both the digits and the transaction id
  // are checked.
  for (const wrong of [{otp: '111111'}, {otp_txn_id: 'never-sent'}])
    expect(await rohan.clone('member-rohan', {...password, ...wrong})).toMatch('Invalid OTP');

  const direct = await rohan.clone('member-rohan', password);
  expect(direct).toMatchObject({fee_mode: 'advisory', product_accounts: [{provider_name: 'bse'}]});
  expect(chosen.code).toBeDefined();
  // The clone must take over the strategy; the line before makes sure there is one, as two missing
  // ones would be equal too.
  expect(await strategy(direct.id)).toEqual(chosen);
  for (const again of ['member-rohan', direct.id])
    expect(await rohan.clone(again, password)).toMatch('moved already');
  // His son is a minor without SIPs.
  expect(await rohan.clone('member-ishaan')).toMatchObject({guardian_id: direct.id});

  // Cloning moves a member, not the subscription, which changes when the plan is chosen after
  // payment.
  expect((await rohan.profile()).subscription.fee_mode).toBe('distribution');
  expect(await rohan.choose('advisory')).toMatchObject({
    service_region: 'Digital RIA',
    end_at: expect.any(String),
    fee_mode_switched_at: expect.any(String),
  });
});

test('the subscriber can go back to the regular plan, which closes her direct account until she pays again', async () => {
  const priya = await customer('lead-10');
  const {subscription, created_at} = await priya.profile();
  const now = new Date().toISOString();
  const dates = [created_at, subscription.start_at, now, subscription.end_at];
  // ISO dates in the same form sort as text, so an unchanged order after sorting proves created ≤
  // start ≤ now ≤ end.
  expect(dates.toSorted()).toEqual(dates);

  expect(await priya.choose('distribution')).toMatchObject({fee_mode: 'distribution', start_at: null});
  const {members} = await priya.profile();
  const her = members.find(({is_primary}: {is_primary: boolean}) => is_primary);
  expect(her).toMatchObject({fee_mode: 'distribution', product_accounts: [{provider_name: 'rta'}]});
  // After going back, the earlier payment no longer counts; once she pays anew, the next hurdle is
  // the password for her SIPs.
  expect(await priya.clone(her.id)).toMatch('not been paid');
  await priya.pay();
  expect(await priya.clone(her.id)).toMatch('with an OTP');
});
