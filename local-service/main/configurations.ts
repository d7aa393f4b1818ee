import {Hono} from 'hono';
import {householdOf} from '../household/household';
import type {Household} from '../household/model';
import type {Visit} from '../visitor';

const record = ({features}: Household) => ({
  data: {
    kind: 'feature',
    attributes: {flags: Object.entries(features).map(([key, value]) => ({key, value, type: typeof value}))},
  },
});

export const configurations = new Hono<Visit>()
  .get('/v1/user/feature', c => c.json(record(householdOf(c))))
  .patch('/v1/user/feature', async c => {
    const household = householdOf(c);
    const {data} = await c.req.json();
    for (const {key, value} of data?.attributes?.flags ?? []) household.features[key] = value;
    return c.json(record(household));
  });
