import {Hono} from 'hono';
import type {Visit} from '../visitor';

const FEATURES = [
  ['Invest', 'offering_list'],
  ['Withdraw', 'withdraw_mf'],
  ['Transactions', 'transactions_screen'],
  ['Statements', 'summary_screen'],
  ['Notifications', 'notifications'],
  ['Risk profile', 'survey'],
  ['Financial plan', 'financial_planner_tab'],
] as const;

export const app = new Hono<Visit>().post('/features/search', async c => {
  const {data} = await c.req.json();
  const query = String(data?.query ?? '').toLowerCase();
  const items = FEATURES.filter(([name]) => name.toLowerCase().includes(query)).map(
    ([feature_name, screen]) => ({
      feature_name,
      icon: '',
      deep_link: `kovantra://go/${screen}`,
      sub_features: [],
    }),
  );
  return c.json({data: {items}});
});
