import {type Context, Hono} from 'hono';
import {today} from '../household/household';
import {newId} from '../household/ids';
import {mandateDetails} from '../household/investing';
import type {Member} from '../household/model';
import {ownContacts} from '../household/profile';
import {Refused} from '../household/refused';
import type {Visit} from '../visitor';
import {callerOf} from './caller';

const DEFAULT_LIMIT = 100_000;

const memberIn = (c: Context<Visit>) => callerOf(c, c.req.param('member')).member;

/** The page on which the investor's bank or the exchange asks them to approve the mandate. */
const pageFor = (c: Context<Visit>, id: string) =>
  new URL(`/invest/pg/mandate_registration/gateway?registration=${id}`, c.req.url).href;

function begin(member: Member, way: NonNullable<Member['mandateAttempt']>['way'], limit = DEFAULT_LIMIT) {
  member.mandateAttempt = {id: newId(), way, limit};
  return member.mandateAttempt.id;
}

function checkOffered(member: Member, type: unknown) {
  if (!mandateDetails(member).registrable_mandates?.some(offered => offered.type === type))
    throw new Refused('This mandate can’t be registered');
}

/** A mandate can be upgraded only in a way that `mandateDetails` offers, and only one upgrade can be under way. */
function checkUpgrade(member: Member, type: string, limit: unknown) {
  const {upgradable_mandates, mandate_upgrade_in_progress} = mandateDetails(member);
  if (mandate_upgrade_in_progress || !upgradable_mandates?.some(offered => offered.type === type))
    throw new Refused('This mandate can’t be upgraded');
  if (!(Number(limit) > Number(member.mandate))) throw new Refused('The new limit must be higher');
}

/** Finds the mandate registration that a call names. An investor's newer registration replaces the older one. */
function registration(
  c: Context<Visit>,
  way: string,
  id = c.req.param('id') ?? c.req.query('mandate_registration_uuid'),
) {
  const attempt = memberIn(c).mandateAttempt;
  if (!attempt || attempt.id !== id || attempt.way !== way) throw new Refused('No such registration');
  return attempt;
}

function checkCallback(address: unknown) {
  if (!/^https?:\/\/.+\/pg\/mandate_registration\/\w+$/.test(String(address)))
    throw new Refused('Name the page to return to');
}

/** Mandates let the bank debit an investor automatically. They are registered through a gateway, an exchange or on paper. */
export const mandates = new Hono<Visit>()
  .post('/v1/investors/:member/pg/mandate-registrations/e-mandate-upgrade', async c => {
    const {max_amount, callback_url} = await c.req.json();
    checkUpgrade(memberIn(c), 'e_mandate', max_amount);
    checkCallback(callback_url);
    return c.json({payment_gateway_url: pageFor(c, begin(memberIn(c), 'bank', Number(max_amount)))});
  })
  .post('/:version{v[57]}/investors/:member/pg/mandate-registrations', async c => {
    const {type} = await c.req.json();
    checkOffered(memberIn(c), type);
    if (type !== (c.req.param('version') === 'v7' ? 'upi' : 'e_mandate'))
      throw new Refused('This version doesn’t take this mandate');
    return c.json({
      id: begin(memberIn(c), type === 'upi' ? 'upi' : 'bank'),
      debit_start_date: today(c),
      debit_end_date: '2050-12-31',
      amount_type: 'MAX',
      frequency_type: 'ADHO',
    });
  })
  .put('/v7/investors/:member/pg/mandate-registrations/:id/create_order', c => {
    const {household} = callerOf(c, c.req.param('member'));
    const {email, mobile} = ownContacts(household);
    return c.json({
      id: newId(),
      access_id: 'local',
      amount: 100,
      currency: 'INR',
      email,
      phone_number: mobile,
      recurring: 1,
      order_id: `autopay-${registration(c, 'upi').id}`,
      customer_id: household.user,
      method: 'upi',
      auth_type: 'netbanking',
      bank_code: 'KNKB',
      notes: {},
      callback_url: new URL('/invest/pg/mandate_registration/confirmation', c.req.url).href,
    });
  })
  .put('/:version{v[57]}/investors/:member/pg/mandate-registrations/:id', async c => {
    const isUpi = c.req.param('version') === 'v7';
    const {id} = registration(c, isUpi ? 'upi' : 'bank');
    if (!isUpi) {
      const {mandate_registration, callback_url} = await c.req.json();
      if (!mandate_registration?.debit_start_date) throw new Refused('Name the terms of the mandate');
      checkCallback(callback_url);
    }
    return c.json({payment_gateway_url: pageFor(c, id)});
  })

  .post('/v1/investors/:member/bse/mandate-registrations', c => {
    checkOffered(memberIn(c), 'e_mandate');
    return c.json({data: {id: begin(memberIn(c), 'exchange')}});
  })
  .get('/v1/investors/:member/bse/mandate-registrations/authentication', c =>
    c.json({data: {authentication_url: pageFor(c, registration(c, 'exchange').id)}}),
  )
  .get('/v1/investors/:member/bse/mandate-registrations/status', c => {
    const {hasFailed} = registration(c, 'exchange');
    return c.json({data: {status: memberIn(c).mandate ? 'exported' : hasFailed ? 'failed' : 'created'}});
  })

  .post('/v5/exports/email-nach-mandate-form', async c => {
    const {investor_id, max_amount} = await c.req.json();
    const {member} = callerOf(c, investor_id);
    if (max_amount === undefined) checkOffered(member, 'paper_mandate');
    else checkUpgrade(member, 'paper_mandate', max_amount);
    return c.json({message: 'Sent'});
  });
