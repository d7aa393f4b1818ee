import {Hono} from 'hono';
import type {Visit} from '../visitor';

/** Feature switches that are on, each with the leads for whom it is off. The app takes a switch that is missing here as off. */
const SWITCHES = {avoid_residual_plans: ['lead-parent'], oti_schedule_date_allowed: []};
const entries: [string, string[]][] = Object.entries(SWITCHES);

export const publicData = new Hono<Visit>()
  .get('/config/records', c => {
    const everybody = c.var.visitor.people.flatMap(({leads}) => leads);
    return c.json({
      list: entries.map(([feature, without], index) => ({
        feature,
        Id: index + 1,
        CreatedAt: '2025-01-01',
        UpdatedAt: null,
        enabled: true,
        // An empty list means everybody.
        meta: {leads: without.length ? everybody.filter(lead => !without.includes(lead)) : []},
      })),
      pageInfo: {totalRows: entries.length},
    });
  })
  .get('/trust_marker/records', c => c.json({list: [{AUM: 18_500, customers: 50_000, cities: 2_500}]}));
