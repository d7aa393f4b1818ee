/*
 * Answers questions about the household's holdings and their past by handing the household and
 * today's date to the graph and history modules. The transfer and tag routes just acknowledge the
 * request and change nothing.
 */
import {Hono} from 'hono';
import {graph} from '../household/graph';
import {householdOf, instant, today} from '../household/household';
import {dailyValues, journey, yearly} from '../household/past';
import type {Visit} from '../visitor';

export const portfolios = new Hono<Visit>()
  .post('/users/graph', async c => {
    const {queryType} = await c.req.json();
    return c.json({data: {user: graph(householdOf(c), queryType, today(c))}});
  })
  .post('/:version/dpv', async c => c.json({data: dailyValues(householdOf(c), await c.req.json(), today(c))}))
  .post('/:version/investment_journey', c => {
    // Although this is a POST, the dates come from the query, not from the body.
    const {from_date, to_date} = c.req.query();
    return c.json({data: journey(householdOf(c), from_date, to_date, today(c)), method: 'journey.post'});
  })
  .get('/:version/fy_breakup', c => c.json({data: yearly(householdOf(c), today(c))}))
  .post('/:version/transfer-request', c => c.json({transfer_request: {inserted_at: instant(c)}}))
  .put('/:version/holdings/tags', c => c.json({message: 'Moved'}));
