import {Hono} from 'hono';
import {funds, houses} from '../household/funds';
import type {Visit} from '../visitor';

const ENTRIES = [
  ...houses.map(({name}) => ({name, type: 'Fund house'})),
  ...funds.filter(({direct}) => !direct).map(({name}) => ({name, type: 'Fund'})),
];

/** The results for the search box in the catalogue of components. */
export const demo = new Hono<Visit>().get('/api/search', c => {
  const text = (c.req.query('q') ?? '').toLowerCase();
  const items = ENTRIES.filter(({name}) => name.toLowerCase().includes(text)).slice(0, 20);
  return c.json({data: {items}});
});
