import {Hono} from 'hono';
import {graph} from '../household/graph';
import {householdOf, today} from '../household/household';
import type {Visit} from '../visitor';

export const portfolios = new Hono<Visit>().post('/users/graph', async c => {
  const {queryType} = await c.req.json();
  return c.json({data: {user: graph(householdOf(c), queryType, today(c))}});
});
