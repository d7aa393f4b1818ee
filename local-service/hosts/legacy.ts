import {Hono} from 'hono';
import {householdOf, today} from '../household/household';
import {mergeUserData} from '../household/plans';
import type {Visit} from '../visitor';

/** The older service, which stores the plans' targets and closes plans. */
export const legacy = new Hono<Visit>()
  .put('/api/users/:lead', async c => {
    const {user} = await c.req.json();
    return c.json(mergeUserData(householdOf(c), user?.user_data?.data ?? []));
  })
  .put('/api/plans/:id/close', c => {
    const household = householdOf(c);
    const plan = household.plans.find(({plan_id}) => plan_id === c.req.param('id'));
    if (!plan) return c.json({errors: [{message: 'No such plan'}]}, 404);
    plan.status = 'closed';
    for (const instruction of household.instructions)
      if (instruction.plan === plan.code && instruction.monthly) instruction.end ??= today(c);
    return c.json({data: {plan_id: plan.plan_id}});
  });
