import {Hono} from 'hono';
import {householdFor, today} from '../household/household';
import {bring} from '../household/statements';
import type {Visit} from '../visitor';
import {choicePage} from './page';

/** The broker's login. Customers are named by their account and member. */
export const broker = new Hono<Visit>()
  .get('/stock/session/new', c => {
    const outcome = `/broker/stock/session/${encodeURIComponent(c.req.query('customer_id') ?? '')}/`;
    return c.html(choicePage('Link your broker', 'Let Kovantra see the stocks in your account.', outcome));
  })
  .post('/stock/session/:customer/:type', c => {
    const {customer, type} = c.req.param();
    const lead = c.var.visitor.people.flatMap(({leads}) => leads).find(one => customer.startsWith(`${one}-`));
    if (lead && type === 'success') {
      const member = customer.slice(lead.length + 1);
      bring(householdFor(c.var.visitor, lead), member, 'broker', today(c));
    }
    return c.body(null, 204);
  });
