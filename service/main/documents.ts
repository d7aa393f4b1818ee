/*
 * Brings holdings from outside into the household through account statements. One path takes a
 * requested statement, keeps it pending and imports its funds or stocks while the client polls for
 * it. The other works by reference: a request remembers the member under a new reference, and a
 * one-time password sent with that reference triggers the import. Both keep their state in maps
 * looked up by visitor, so the request has to come before the poll or the password. The mail route
 * and the upload address store nothing.
 */
import {type Context, Hono} from 'hono';
import {householdOf, instant, today} from '../household/household';
import {newId} from '../household/ids';
import {importFunds, importStocks} from '../household/outside';
import {isOneTimePassword} from '../people';
import {perVisitor, type Visit} from '../visitor';

/**
 * A statement starts as pending and moves once, to processed or failed. `failure_reason` is set at
 * creation, so a pending statement may already carry the reason it will fail with.
 */
type Statement = {
  id: string;
  status: 'pending' | 'processed' | 'failed';
  failure_reason: string | null;
  kind: 'cams' | 'nsdl';
  member: string;
  /** How often the app has asked after it. */
  asked: number;
  updated_at: string;
};

const statements = perVisitor(() => new Map<string, Statement>());
/** For whom a statement was asked at the registrars, by reference. */
const requests = perVisitor(() => new Map<string, string>());

/**
 * Picks the first member that matches by id or by PAN, else the household's first member, else an
 * empty string. The check on `pan` keeps a member without one from matching a request that has
 * none either, where both would be undefined.
 */
const memberFor = (c: Context<Visit>, {member_id, pan_number}: {member_id?: string; pan_number?: string}) => {
  const {members} = householdOf(c);
  return (
    (members.find(({id, pan}) => id === member_id || (pan && pan === pan_number)) ?? members[0])?.id ?? ''
  );
};

/**
 * Takes `kind`, `member` and `asked` out, as these serve the polling and the import and aren't
 * part of the answer.
 */
const shown = ({kind: _, member: __, asked: ___, ...statement}: Statement) => ({
  ...statement,
  inserted_at: statement.updated_at,
  metrics: {},
});

const badRequest = (message: string) => ({error: {code: 400, errors: [{message}]}});

export const documents = new Hono<Visit>()
  .get('/:version/presign-url', c => {
    const file_name = `${newId()}-${c.req.query('file_name') ?? 'file'}`;
    // The leading slash resolves against the request's own origin, and the encoding keeps
    // characters such as `/` or `?` in a file name from changing the path.
    const upload_url = new URL(`/cdn/uploads/${encodeURIComponent(file_name)}`, c.req.url).href;
    return c.json({presign_url: {file_name, upload_url}});
  })
  .get('/:version/account-statement/status', c => {
    const {contacts} = householdOf(c);
    const email = contacts.find(({contact_type}) => contact_type === 'email')?.communication_id ?? '';
    return c.json({
      auto_cas_generation: true,
      mfcentral_cas_attempts_left: 3,
      details: [...statements(c.var.visitor).values()].map(statement => ({
        id: statement.id,
        account_statement_request_id: statement.id,
        email,
        failure_reason: statement.failure_reason ?? '',
        status: statement.status,
        investor_ids: statement.status === 'processed' ? [statement.member] : [],
        updated_at: statement.updated_at,
      })),
    });
  })
  .post('/:version/account-statement/request', async c => {
    const {account_statement_request: asked} = await c.req.json();
    // The password does two jobs: the word "wrong" decides now that the statement will fail, and
    // other values are tried as a PAN to find the member. Any `cas_type` but "nsdl" counts as
    // "cams".
    const statement: Statement = {
      id: newId(),
      status: 'pending',
      failure_reason: asked.password === 'wrong' ? 'Incorrect password' : null,
      kind: asked.cas_type === 'nsdl' ? 'nsdl' : 'cams',
      member: memberFor(c, {pan_number: asked.password}),
      asked: 0,
      updated_at: instant(c),
    };
    statements(c.var.visitor).set(statement.id, statement);
    return c.json({account_statement_request: shown(statement)});
  })
  .get('/:version/account-statement/request/:id', c => {
    const statement = statements(c.var.visitor).get(c.req.param('id'));
    if (!statement) return c.json({errors: [{message: 'Not found'}]}, 404);
    // The first poll makes this 1 and still answers pending; the second makes it 2 and settles the
    // statement.
    statement.asked++;
    // The check for pending lets the import run once, however often the client keeps asking
    // afterwards.
    if (statement.status === 'pending' && statement.asked > 1) {
      statement.status = statement.failure_reason ? 'failed' : 'processed';
      const household = householdOf(c);
      if (statement.status === 'processed' && statement.kind === 'cams')
        importFunds(household, statement.member, today(c));
      else if (statement.status === 'processed')
        importStocks(household, statement.member, 'stock.data_aggregator.equity', today(c));
    }
    return c.json({account_statement_request: shown(statement)});
  })

  // Statements by mail
  .post('/v2/account-statement/cas-request', async c => {
    const {cas_request} = await c.req.json();
    const now = instant(c);
    // A body without emails gives an empty list of details rather than an error.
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
    if (!data.email && !data.mobile_number)
      return c.json(badRequest('Enter the contact of your folios'), 400);
    const client_ref_no = newId();
    // The password step receives just this reference, so the member has to be remembered here.
    requests(c.var.visitor).set(client_ref_no, memberFor(c, data));
    return c.json({
      api_version: '3.0',
      data: {...data, client_ref_no, kind: 'CASRequestResponse', otp_ref: newId(), req_id: '100200300'},
    });
  })
  .post('/v3/account-statement/cas-request/otp', async c => {
    const {data = {}} = await c.req.json();
    // An unknown reference and a wrong password get the same answer, and nothing is imported. A
    // member stored as an empty string, from a household without members, is turned down too.
    const member = requests(c.var.visitor).get(data.client_ref_no);
    if (!member || !isOneTimePassword(data.otp))
      return c.json(badRequest('Invalid OTP. Please try again.'), 400);
    importFunds(householdOf(c), member, today(c));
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
