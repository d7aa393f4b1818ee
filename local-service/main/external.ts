import {Hono} from 'hono';
import {householdOf} from '../household/household';
import {newId} from '../household/ids';
import {acceptVideoCheck} from '../household/registration';
import type {Visit} from '../visitor';
import {assistant} from './assistant';

export const external = new Hono<Visit>()
  .route('/openai/v1', assistant)
  .get('/hyperverge/token/:member', c =>
    c.json({data: {status: 'success', token: `Bearer ${newId()}`, session_id: newId()}}),
  )
  .post('/hyperverge/callback', async c => {
    const {transaction_id, application_status} = await c.req.json();
    acceptVideoCheck(householdOf(c), transaction_id, application_status);
    return c.json('Success');
  })
  .post('/hyperverge/link-generation', c => c.json({data: {link: new URL('/', c.req.url).href}}));
