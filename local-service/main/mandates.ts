import {type Context, Hono} from 'hono';
import {today} from '../household/household';
import {newId} from '../household/ids';
import {registeredContacts} from '../household/profile';
import type {Visit} from '../visitor';
import {callerOf} from './caller';

const DEFAULT_LIMIT = 100_000;

/** The page on which the caller's bank asks for leave. */
const pageFor = (c: Context<Visit>, limit: number) => {
  const url = new URL('/invest/pg/mandate_registration/gateway', c.req.url);
  url.search = String(new URLSearchParams({member: c.req.param('member') ?? '', limit: String(limit)}));
  return url.href;
};

/** An investor's leave to the bank to pay by itself, through a gateway or an exchange. */
export const mandates = new Hono<Visit>()
  .post('/v1/investors/:member/pg/mandate-registrations/e-mandate-upgrade', async c => {
    const {max_amount} = await c.req.json();
    return c.json({payment_gateway_url: pageFor(c, Number(max_amount) || DEFAULT_LIMIT)});
  })
  .post('/:version{v[57]}/investors/:member/pg/mandate-registrations', c =>
    c.json({
      id: newId(),
      debit_start_date: today(c),
      debit_end_date: '2050-12-31',
      amount_type: 'MAX',
      frequency_type: 'ADHO',
    }),
  )
  .put('/v7/investors/:member/pg/mandate-registrations/:id/create_order', c => {
    const {household, member} = callerOf(c, c.req.param('member'));
    const {email, mobile} = registeredContacts(household).own;
    return c.json({
      id: newId(),
      access_id: 'local',
      amount: 100,
      currency: 'INR',
      email,
      phone_number: mobile,
      recurring: 1,
      order_id: `order-${member.id}`,
      customer_id: household.user,
      method: 'upi',
      auth_type: 'netbanking',
      bank_code: 'KNKB',
      notes: {},
      callback_url: new URL('/invest/pg/mandate_registration/mandate_confirmation_app', c.req.url).href,
    });
  })
  .put('/:version{v[57]}/investors/:member/pg/mandate-registrations/:id', c =>
    c.json({payment_gateway_url: pageFor(c, DEFAULT_LIMIT)}),
  )

  .post('/v1/investors/:member/bse/mandate-registrations', c => c.json({data: {id: newId()}}))
  .get('/v1/investors/:member/bse/mandate-registrations/authentication', c =>
    c.json({data: {authentication_url: pageFor(c, DEFAULT_LIMIT)}}),
  )
  .get('/v1/investors/:member/bse/mandate-registrations/status', c => {
    const {member} = callerOf(c, c.req.param('member'));
    return c.json({data: {status: member.mandate ? 'exported' : 'created'}});
  });
