import {Hono} from 'hono';
import {householdOf} from '../household/household';
import type {Visit} from '../visitor';

export const automation = new Hono<Visit>().post('/subscribe-to-direct', c => {
  householdOf(c).wantsDirect = true;
  return c.json({message: 'Workflow was started'});
});
