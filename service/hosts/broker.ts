import {Hono} from 'hono';
import {householdFor, today} from '../household/household';
import {importStocks} from '../household/outside';
import type {Visit} from '../visitor';
import {page} from './page';

/** The broker's login. Customers are named by their account and member. */
export const broker = new Hono<Visit>()
  .get('/stock/session/new', c => {
    const outcome = `/broker/stock/session/${encodeURIComponent(c.req.query('customer_id') ?? '')}/`;
    return c.html(page('Link your broker', 'Let Kovantra see the stocks in your account.', outcome));
  })
  .post('/stock/session/:customer/:type', c => {
    const {customer, type} = c.req.param();
    const lead = c.var.visitor.people.flatMap(({leads}) => leads).find(one => customer.startsWith(`${one}-`));
    if (lead && type === 'success') {
      const member = customer.slice(lead.length + 1);
      importStocks(householdFor(c.var.visitor, lead), member, 'stock.data_aggregator.zerodha', today(c));
    }
    return c.body(null, 204);
  });
