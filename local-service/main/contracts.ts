import {Hono} from 'hono';
import {householdOf, today} from '../household/household';
import {removePolicy, savePolicy} from '../household/insurance';
import type {Visit} from '../visitor';

/** Insurance that was bought elsewhere. */
export const contracts = new Hono<Visit>()
  .post('/v1/insurance/external', async c =>
    c.json({external_insurance: savePolicy(householdOf(c), await c.req.json(), today(c))}, 201),
  )
  .patch('/v1/insurance/external/:id', async c =>
    c.json(
      {external_insurance: savePolicy(householdOf(c), await c.req.json(), today(c), c.req.param('id'))},
      201,
    ),
  )
  .delete('/v1/insurance/external/:id', c => {
    removePolicy(householdOf(c), c.req.param('id'));
    return c.json({external_insurance: {id: c.req.param('id')}}, 201);
  });
