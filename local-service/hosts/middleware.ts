import {Hono} from 'hono';
import {householdOf, today} from '../household/household';
import {findInstalment} from '../household/instalments';
import {settle} from '../household/orders';
import {endOf, nameIn} from '../household/upiRequests';
import type {Visit} from '../visitor';

const NOT_FOUND = {errors: [{message: 'Not found'}]};

const VERIFICATIONS: Record<string, string> = {wrong: 'rejected', closed: 'archived', slow: 'initiated'};

/** The app polls here until a UPI id is verified or a UPI payment is settled. */
export const middleware = new Hono<Visit>()
  .get('/api/vpas/:id', c => {
    const member = householdOf(c).members.find(({unverifiedUpi}) => unverifiedUpi?.id === c.req.param('id'));
    if (!member?.unverifiedUpi) return c.json(NOT_FOUND, 404);
    const {id, account} = member.unverifiedUpi;
    const status = member.unverifiedUpi.asked++
      ? (VERIFICATIONS[nameIn(account)] ?? 'completed')
      : 'initiated';
    if (status === 'completed')
      member.upi = [{id, account}, ...member.upi.filter(known => known.account !== account)];
    return c.json({data: {status, payer_address: account, payer_name: member.first_name}});
  })
  .get('/api/payments/upi/:transaction', c => {
    const id = c.req.param('transaction');
    const {payment, upiRequest} = findInstalment(householdOf(c), id, today(c))?.instruction ?? {};
    if (!upiRequest || payment === 'waiting') return c.json(NOT_FOUND, 404);
    // The investor takes a moment to answer the request on their phone.
    const status = payment !== 'initiated' || upiRequest.asked++ ? endOf(upiRequest) : 'initiated';
    if (payment === 'initiated' && status !== 'initiated')
      settle(householdOf(c), id, status === 'successful' ? 'paid' : 'failed', today(c));
    return c.json({data: {status}});
  });
