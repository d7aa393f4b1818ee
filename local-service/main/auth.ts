import {createHash, randomUUID} from 'node:crypto';
import {type Context, Hono} from 'hono';
import type {ContentfulStatusCode} from 'hono/utils/http-status';
import {householdFor} from '../household/household';
import {isOneTimePassword, type Person, signUp} from '../people';
import {claimsOf, issue, leadOf, TOKEN_KINDS, type TokenKind} from '../session';
import {now, perVisitor, type Visit} from '../visitor';

type Contact = {field: 'mobile' | 'email'; value: string};

/** A one-time password that was sent, and what it may be used for. */
type Transaction = Contact & {scope: string; isSignup?: boolean; isVerified?: boolean; sentAt?: string};

type Fields = Record<string, string | undefined>;

const transactions = perVisitor(() => new Map<string, Transaction>());

const send = (c: Context<Visit>, transaction: Transaction) => {
  const txn_id = randomUUID();
  transactions(c.var.visitor).set(txn_id, transaction);
  return txn_id;
};

export const sent = (c: Context<Visit>, txn_id = '') => transactions(c.var.visitor).get(txn_id);

const refuse = (c: Context<Visit>, status: ContentfulStatusCode, message: string) =>
  c.json({error: {status, code: status, message, errors: [{message}]}}, status);

function find(c: Context<Visit>, {field, value}: Contact): Person | undefined {
  const {people} = c.var.visitor;
  const sharing = people.find(({emails}) => emails?.includes(value));
  if (!sharing) return people.find(person => person[field] === value);
  // Several accounts share this mobile number, and each has its own e-mail address: find only the account of this one.
  return {...sharing, email: value, leads: sharing.leads.filter((_, at) => sharing.emails?.[at] === value)};
}

/** A request sends either a mobile number or an e-mail address. */
const contactIn = ({mobile_number, email = ''}: Fields): Contact =>
  mobile_number ? {field: 'mobile', value: mobile_number} : {field: 'email', value: email};

const tokens = (c: Context<Visit>, lead: string, kinds: readonly TokenKind[], challenge?: string) =>
  c.json({
    data: [
      {
        kind: 'token',
        attributes: Object.fromEntries(kinds.map(kind => [kind, issue(kind, lead, challenge)])),
      },
    ],
  });

const LOGIN: readonly TokenKind[] = ['access_token', 'refresh_token'];
const EXPIRED = 'Session expired. Please login.';

/** For each type of grant: checks what the request must contain, and answers with tokens. */
const grants: Record<string, (c: Context<Visit>, fields: Fields) => Response> = {
  otp(c, {txn_id, otp, user_id, code_challenge}) {
    const transaction = sent(c, txn_id);
    if (transaction?.scope !== 'login') return refuse(c, 422, EXPIRED);
    if (!isOneTimePassword(otp)) return refuse(c, 422, 'Incorrect OTP. Please try again.');
    transaction.isVerified = true;
    const known = find(c, transaction);
    if (!known && !transaction.isSignup) return refuse(c, 404, 'User not found');
    const person = known ?? signUp(c.var.visitor.people, {[transaction.field]: transaction.value});
    const {leads, names, emails, email} = person;
    const lead = leads.length > 1 ? user_id : leads[0];
    if (!lead) {
      const account = (id: string, index: number) => ({
        kind: 'user',
        txn_id,
        attributes: {id, fullname: names?.[index], email: emails?.[index] ?? email, photo: ''},
      });
      return c.json({data: leads.map(account)});
    }
    if (!leads.includes(lead)) return refuse(c, 422, EXPIRED);
    return tokens(c, lead, LOGIN, code_challenge);
  },

  login_transaction_token(c, {txn_id, mobile_number, user_id = '', code_challenge}) {
    const transaction = sent(c, txn_id);
    const isTheirs = transaction?.isVerified && transaction.value === mobile_number;
    if (!isTheirs || !find(c, transaction)?.leads.includes(user_id)) return refuse(c, 422, EXPIRED);
    return tokens(c, user_id, LOGIN, code_challenge);
  },

  password(c, {username = '', password, code_challenge}) {
    const person = find(c, {field: 'email', value: username}) ?? find(c, {field: 'mobile', value: username});
    const [lead] = person?.leads ?? [];
    if (!lead || !person?.password || person.password !== password) {
      return refuse(c, 422, 'Incorrect password. Please try again.');
    }
    return tokens(c, lead, LOGIN, code_challenge);
  },

  // Google can't be asked from here, so the app sends the account's e-mail address in place of Google's token.
  oauth2(c, {access_token: email, code_challenge}) {
    if (!email?.includes('@')) return refuse(c, 422, 'Google login failed. Please try again.');
    const person = find(c, {field: 'email', value: email}) ?? signUp(c.var.visitor.people, {email});
    return tokens(c, person.leads[0] as string, LOGIN, code_challenge);
  },

  exchange_token(c, {refresh_token, code_verifier = ''}) {
    const claims = claimsOf(c.var.visitor, 'refresh_token', refresh_token);
    const digest = createHash('sha256').update(code_verifier).digest('base64');
    if (claims?.challenge !== digest) return refuse(c, 422, EXPIRED);
    return tokens(c, claims.lid, ['long_lived_token']);
  },

  refresh_token(c, {refresh_token}) {
    const claims = claimsOf(c.var.visitor, 'refresh_token', refresh_token);
    return claims ? tokens(c, claims.lid, LOGIN, claims.challenge) : refuse(c, 422, EXPIRED);
  },

  long_lived_token(c, {long_lived_token}) {
    const claims = claimsOf(c.var.visitor, 'long_lived_token', long_lived_token);
    return claims ? tokens(c, claims.lid, TOKEN_KINDS) : refuse(c, 422, EXPIRED);
  },
};

const setPassword = (person: Person | undefined, {password, password_confirmation}: Fields) => {
  if (!person || !password || password !== password_confirmation) return false;
  person.password = password;
  return true;
};

const caller = (c: Context<Visit>) => {
  const lead = leadOf(c);
  return c.var.visitor.people.find(({leads}) => leads.includes(lead));
};

export const auth = new Hono<Visit>()
  .post('/v2/user/check', async c => {
    const {data} = await c.req.json<{data: Fields}>();
    const person = find(c, contactIn(data));
    if (!person) return refuse(c, 404, 'User not found');
    const attributes = {has_credential: !!person.password};
    const users = person.leads.map(lead => householdFor(c.var.visitor, lead).user);
    return c.json({data: users.map(id => ({id, type: 'user', attributes}))});
  })
  .post('/v1/user/session/otp/send', async c => {
    const {attributes} = (await c.req.json<{data: {attributes: Fields}}>()).data;
    const contact = contactIn(attributes);
    const isSignup = !!attributes.name;
    if (!isSignup && !find(c, contact)) return refuse(c, 404, 'User not found');
    return c.json({data: {attributes: {txn_id: send(c, {...contact, scope: 'login', isSignup})}}});
  })
  .post('/v1/user/session', async c => {
    const {attributes} = (await c.req.json<{data: {attributes: Fields}}>()).data;
    const grant = grants[attributes.grant_type ?? ''];
    return grant ? grant(c, attributes) : refuse(c, 400, 'Unknown grant');
  })

  // Forgot password
  .post('/v1/otp/send', async c => {
    const {user} = (await c.req.json<{data: {user: Fields}}>()).data;
    const contact: Contact = {field: 'email', value: user.communication_id ?? ''};
    if (!find(c, contact)) return refuse(c, 404, 'User not found');
    return c.json({data: {otp: {kind: 'otp', txn_id: send(c, {...contact, scope: 'forgot_password'})}}});
  })
  .post('/v1/otp/verify', async c => {
    const {otp} = (await c.req.json<{data: {otp: Fields}}>()).data;
    const transaction = sent(c, otp.txn_id);
    if (transaction?.scope !== 'forgot_password') return refuse(c, 422, EXPIRED);
    if (!isOneTimePassword(otp.otp)) return refuse(c, 422, 'Incorrect OTP. Please try again.');
    return c.json({data: {token: {token: send(c, {...transaction, scope: 'reset_password'})}}});
  })
  .post('/v1/user/password', async c => {
    const fields = await c.req.json<Fields>();
    const transaction = sent(c, fields.reset_token);
    const person = transaction?.scope === 'reset_password' ? find(c, transaction) : undefined;
    return setPassword(person, fields) ? c.json({data: {}}) : refuse(c, 422, 'Password could not be updated');
  })

  // From the profile, with a session
  .put('/v2/user/set-password', async c => {
    const {data} = await c.req.json<{data: Fields}>();
    return setPassword(caller(c), data) ? c.json({}) : refuse(c, 422, 'Password could not be updated');
  })
  .put('/v2/user/change-password', async c => {
    const {data} = await c.req.json<{data: Fields}>();
    const person = caller(c);
    if (person?.password !== data.current_password) return refuse(c, 403, 'Current password is incorrect');
    return setPassword(person, data) ? c.json({}) : refuse(c, 422, 'Password could not be updated');
  })
  .post('/v1/user/otp/send', async c => {
    const {data} = await c.req.json<{data: {otp: Fields; user: Fields}}>();
    const {communication_type, communication_id: value = '', kind} = data.user;
    const field = communication_type === 'email' ? 'email' : 'mobile';
    const txn_id = send(c, {
      field,
      value,
      scope: data.otp.scope ?? '',
      sentAt: now(c.var.visitor).toISOString(),
    });
    return c.json({
      api_version: '1.0',
      context: null,
      data: {
        otp: {...data.otp, txn_id},
        user: {communication_id: value, communication_type, kind},
      },
      id: null,
      lang: 'en',
      method: 'otp.send.post',
    });
  });
