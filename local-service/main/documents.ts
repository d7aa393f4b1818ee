import {type Context, Hono} from 'hono';
import {householdOf, instant, today} from '../household/household';
import {newId} from '../household/ids';
import type {Statement} from '../household/model';
import {ownContacts} from '../household/profile';
import {bring, processed} from '../household/statements';
import {isOneTimePassword} from '../people';
import {perVisitor, type Visit} from '../visitor';

/** The member for whom a statement was requested from the registrars, by the request's reference. */
const requests = perVisitor(() => new Map<string, string>());

/** The file names for which an upload address was given out, and the ids of statements that stay in processing for ever. */
const uploads = perVisitor(() => new Set<string>());
const stuck = perVisitor(() => new Set<string>());

const ownerOf = (c: Context<Visit>, {member_id, pan_number}: {member_id?: string; pan_number?: string}) =>
  householdOf(c).members.find(
    ({id, pan, status}) =>
      status === 'active' && pan && (id === member_id || pan === pan_number?.toUpperCase()),
  )?.id;

type Upload = {cas_type: string; file_name: string; password: string};

/** Only the NSDL statement is locked with the holder's PAN, so it needs a member who has that PAN. Others take any password. */
function faultIn({cas_type, file_name, password}: Upload, owner?: string) {
  if (password === 'wrong' || (cas_type === 'nsdl' && !owner)) return 'Incorrect password';
  return /damaged/i.test(file_name) ? 'This file is not a statement that we can read' : null;
}

const EMAIL = /^\S+@\S+\.\S+$/;

const statementRecord = ({kind: _, member: __, asked: ___, ...statement}: Statement) => ({
  ...statement,
  inserted_at: statement.updated_at,
  metrics: {},
});

const fault = (c: Context<Visit>, code: 400 | 429, message: string) =>
  c.json({error: {code, errors: [{message}]}}, code);

export const documents = new Hono<Visit>()
  .get('/v1/presign-url', c => {
    const file_name = `${newId()}-${c.req.query('file_name') ?? 'file'}`;
    uploads(c.var.visitor).add(file_name);
    const upload_url = new URL(`/cdn/uploads/${encodeURIComponent(file_name)}`, c.req.url).href;
    return c.json({presign_url: {file_name, upload_url}});
  })
  .get('/v1/account-statement/status', c => {
    const household = householdOf(c);
    const {email} = ownContacts(household);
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
        // The real service leaves out the time zone here, though its other times have one.
        updated_at: updated_at.replace('Z', ''),
      })),
    });
  })
  .post('/v1/account-statement/request', async c => {
    const {account_statement_request: asked = {}} = await c.req.json();
    const {cas_type, file_name, password} = asked;
    if (!['cams', 'nsdl'].includes(cas_type) || !password || !uploads(c.var.visitor).has(file_name))
      return fault(c, 400, 'Upload a statement and give its password');
    const owner = ownerOf(c, {pan_number: password});
    const statement: Statement = {
      ...processed(owner ?? householdOf(c).members[0]?.id ?? '', cas_type, instant(c)),
      status: 'pending',
      failure_reason: faultIn(asked, owner),
    };
    if (/slow/i.test(file_name)) stuck(c.var.visitor).add(statement.id);
    householdOf(c).statements.push(statement);
    return c.json({account_statement_request: statementRecord(statement)});
  })
  .get('/v1/account-statement/request/:id', c => {
    const household = householdOf(c);
    const statement = household.statements.find(({id}) => id === c.req.param('id'));
    if (!statement) return c.json({errors: [{message: 'Not found'}]}, 404);
    statement.asked++;
    if (statement.status === 'pending' && statement.asked > 1 && !stuck(c.var.visitor).has(statement.id)) {
      statement.status = statement.failure_reason ? 'failed' : 'processed';
      if (statement.status === 'processed') bring(household, statement.member, statement.kind, today(c));
    }
    return c.json({account_statement_request: statementRecord(statement)});
  })

  // Statements by mail
  .post('/v2/account-statement/cas-request', async c => {
    const {cas_request} = await c.req.json();
    const emails: string[] = cas_request?.emails ?? [];
    if (!emails.length || !emails.every(email => EMAIL.test(email)))
      return fault(c, 400, 'Enter a valid email');
    const now = instant(c);
    const details = emails.map(email => ({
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
    const member = ownerOf(c, data);
    if (!member) return fault(c, 400, 'No investor of your family has this PAN');
    if (!EMAIL.test(data.email) && !/^\d{10}$/.test(data.mobile_number))
      return fault(c, 400, 'Enter the contact of your folios');
    // The real service passes on the registrars' refusal with status 200.
    if (data.mobile_number?.endsWith('9999')) {
      const errors = [{message: 'No folios were found for this PAN and mobile number'}];
      return c.json({api_version: '3.0', data: {kind: 'CASRequestResponse', error: {code: 400, errors}}});
    }
    if (!householdOf(c).requestsLeft) return fault(c, 429, 'You can import again next month');
    const client_ref_no = newId();
    requests(c.var.visitor).set(client_ref_no, member);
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
    requests(c.var.visitor).delete(data.client_ref_no);
    household.requestsLeft = Math.max(0, household.requestsLeft - 1);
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
