import {Hono} from 'hono';
import type {Visit} from '../visitor';

export const automation = new Hono<Visit>().post('/subscribe-to-direct', c =>
  c.json({message: 'Workflow was started'}),
);
