import {type Context, Hono} from 'hono';
import {householdFor, today} from '../household/household';
import {bring} from '../household/statements';
import type {Visit} from '../visitor';
import {choicePage, linkPage} from './page';

/** Finds the household and member of a customer id; only customers with a profile for stocks are found. */
function customerOf(c: Context<Visit>, customer = '') {
  const lead = c.var.visitor.people.flatMap(({leads}) => leads).find(one => customer.startsWith(`${one}-`));
  if (!lead) return undefined;
  const household = householdFor(c.var.visitor, lead);
  const profile = household.profiles.find(
    one => one.customer_id === customer && one.product === 'indian_stocks',
  );
  return profile && {household, profile, member: customer.slice(lead.length + 1)};
}

/** The broker's login page. A customer id is the lead's id and the member's, joined by a dash. */
export const broker = new Hono<Visit>()
  .get('/stock/session/new', c => {
    const {customer_id = '', profile_id} = c.req.query();
    if (!profile_id || customerOf(c, customer_id)?.profile.id !== profile_id)
      return c.html(linkPage('Link your broker', 'This login has expired.', []), 404);
    const outcome = `/broker/stock/session/${encodeURIComponent(customer_id)}/`;
    return c.html(choicePage('Link your broker', 'Let Kovantra see the stocks in your account.', outcome));
  })
  .post('/stock/session/:customer/:type', c => {
    const customer = customerOf(c, c.req.param('customer'));
    if (!customer) return c.body(null, 404);
    if (c.req.param('type') === 'success') bring(customer.household, customer.member, 'broker', today(c));
    return c.body(null, 204);
  });
