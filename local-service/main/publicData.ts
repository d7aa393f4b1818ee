import {Hono} from 'hono';
import type {Visit} from '../visitor';

/** Switches that are on for everybody. One that is missing here counts as off. */
const SWITCHES = ['avoid_residual_plans', 'oti_schedule_date_allowed'];

export const publicData = new Hono<Visit>()
  .get('/config/records', c =>
    c.json({
      list: SWITCHES.map((feature, index) => ({
        feature,
        Id: index + 1,
        CreatedAt: '2025-01-01',
        UpdatedAt: null,
        enabled: true,
        meta: {leads: []},
      })),
      pageInfo: {totalRows: SWITCHES.length},
    }),
  )
  .get('/trust_marker/records', c => c.json({list: [{AUM: 18_500, customers: 50_000, cities: 2_500}]}));
