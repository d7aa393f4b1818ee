import {type Context, Hono} from 'hono';
import {householdOf, instant, today} from '../household/household';
import {newId} from '../household/ids';
import type {Statement} from '../household/model';
import {registeredContacts} from '../household/profile';
import {bring, processed} from '../household/statements';
import {isOneTimePassword} from '../people';
import {perVisitor, type Visit} from '../visitor';

/** For whom a statement was asked at the registrars, by reference. */
const requests = perVisitor(() => new Map<string, string>());

const memberFor = (c: Context<Visit>, {member_id, pan_number}: {member_id?: string; pan_number?: string}) => {
  const {members} = householdOf(c);
  const named = members.find(({id, pan}) => id === member_id || (pan && pan === pan_number?.toUpperCase()));
  return (named ?? members[0])?.id ?? '';
};

const shown = ({kind: _, member: __, asked: ___, ...statement}: Statement) => ({
  ...statement,
  inserted_at: statement.updated_at,
  metrics: {},
});

const fault = (c: Context<Visit>, code: 400 | 429, message: string) =>
  c.json({error: {code, errors: [{message}]}}, code);

export const documents = new Hono<Visit>()
  .get('/v1/presign-url', c => {
    const file_name = `${newId()}-${c.req.query('file_name') ?? 'file'}`;
    const upload_url = new URL(`/cdn/uploads/${encodeURIComponent(file_name)}`, c.req.url).href;
    return c.json({presign_url: {file_name, upload_url}});
  })
  .get('/v1/account-statement/status', c => {
    const household = householdOf(c);
    const {email} = registeredContacts(household).own;
    return c.json({
      auto_cas_generation: true,
      mfcentral_cas_attempts_left: household.requestsLeft,
      details: household.statements.map(({id, failure_reason, status, member, updated_at}) => ({
        id,
        account_statement_request_id: id,
        email,
        failure_reason: failure_reason ?? '',
        status,
        investor_ids: status === 'processed' ? [member] : [],
        // Without a zone, as the service's other times have one.
        updated_at: updated_at.replace('Z', ''),
      })),
    });
  })
  .post('/v1/account-statement/request', async c => {
    const {account_statement_request: asked} = await c.req.json();
    const statement: Statement = {
      ...processed(
        memberFor(c, {pan_number: asked.password}),
        asked.cas_type === 'nsdl' ? 'nsdl' : 'cams',
        instant(c),
      ),
      status: 'pending',
      failure_reason: asked.password === 'wrong' ? 'Incorrect password' : null,
    };
    householdOf(c).statements.push(statement);
    return c.json({account_statement_request: shown(statement)});
  })
  .get('/v1/account-statement/request/:id', c => {
    const household = householdOf(c);
    const statement = household.statements.find(({id}) => id === c.req.param('id'));
    if (!statement) return c.json({errors: [{message: 'Not found'}]}, 404);
    statement.asked++;
    if (statement.status === 'pending' && statement.asked > 1) {
      statement.status = statement.failure_reason ? 'failed' : 'processed';
      if (statement.status === 'processed') bring(household, statement.member, statement.kind, today(c));
    }
    return c.json({account_statement_request: shown(statement)});
  })

  // Statements by mail
  .post('/v2/account-statement/cas-request', async c => {
    const {cas_request} = await c.req.json();
    const now = instant(c);
    const details = (cas_request?.emails ?? []).map((email: string) => ({
      email,
      id: newId(),
      status: 'pending',
      updated_at: now,
    }));
    const request = {
      details,
      id: newId(),
      is_automated: false,
      status: 'requested',
      inserted_at: now,
      updated_at: now,
    };
    return c.json({cas_request: request});
  })

  // Statements from the registrars themselves
  .post('/v3/account-statement/cas-request', async c => {
    const {data = {}} = await c.req.json();
    if (!data.email && !data.mobile_number) return fault(c, 400, 'Enter the contact of your folios');
    if (!householdOf(c).requestsLeft) return fault(c, 429, 'You can import again next month');
    const client_ref_no = newId();
    requests(c.var.visitor).set(client_ref_no, memberFor(c, data));
    return c.json({
      api_version: '3.0',
      data: {...data, client_ref_no, kind: 'CASRequestResponse', otp_ref: newId(), req_id: '100200300'},
    });
  })
  .post('/v3/account-statement/cas-request/otp', async c => {
    const {data = {}} = await c.req.json();
    const member = requests(c.var.visitor).get(data.client_ref_no);
    if (!member || !isOneTimePassword(data.otp)) return fault(c, 400, 'Invalid OTP. Please try again.');
    const household = householdOf(c);
    household.requestsLeft--;
    household.statements.push(processed(member, 'cams', instant(c)));
    bring(household, member, 'cams', today(c));
    return c.json({
      api_version: '3.0',
      data: {
        client_ref_no: data.client_ref_no,
        req_id: '100200300',
        kind: 'CASRequestOTPStatus',
        status: 'otp_submitted',
      },
    });
  });
