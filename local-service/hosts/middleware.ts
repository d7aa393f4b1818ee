import {Hono} from 'hono';
import {householdOf, today} from '../household/household';
import {findInstalment} from '../household/instalments';
import {settle} from '../household/orders';
import {perVisitor, type Visit} from '../visitor';

/** How often each payment was asked after. */
const asked = perVisitor(() => new Map<string, number>());

/** Where UPI payments and addresses are asked after until they are settled. */
export const middleware = new Hono<Visit>()
  .get('/api/vpas/:id', c => {
    const household = householdOf(c);
    const found = household.members.flatMap(({upi}) => upi).find(({id}) => id === c.req.param('id'));
    if (!found) return c.json({errors: [{message: 'Not found'}]}, 404);
    const status = found.account.startsWith('wrong') ? 'rejected' : 'completed';
    return c.json({data: {status, payer_address: found.account, payer_name: household.name}});
  })
  .get('/api/payments/upi/:transaction', c => {
    const id = c.req.param('transaction');
    const count = (asked(c.var.visitor).get(id) ?? 0) + 1;
    asked(c.var.visitor).set(id, count);
    const payment = findInstalment(householdOf(c), id, today(c))?.instruction.payment;
    // The investor takes a moment to approve the request on their phone.
    if (payment === 'initiated' && count > 2) settle(householdOf(c), id, 'paid', today(c));
    else if (payment === 'initiated') return c.json({data: {status: 'initiated'}});
    return c.json({data: {status: payment === 'failed' ? 'failed' : 'successful'}});
  });
