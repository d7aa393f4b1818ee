import {Hono} from 'hono';
import type {Visit} from '../visitor';

const feature = (feature_name: string, icon: string, screen: string) => ({
  feature_name,
  icon,
  deep_link: `kovantra://go/${screen}`,
  sub_features: [] as {feature_name: string}[],
});

const FEATURES = [
  {
    ...feature('Invest', 'SIPInvestmentIcon', 'offering_list?flow=invest'),
    sub_features: [
      feature('Invest with a SIP', 'SIPInvestmentIcon', 'offering_list?flow=invest&recommended=1'),
      feature('Invest a lumpsum', 'LumpsumInvestmentIcon', 'offering_list?flow=invest&recommended=2'),
    ],
  },
  feature('Withdraw', 'BankAccontIcon', 'withdraw_mf'),
  feature('Transactions', 'TransactionIcon', 'transactions_screen'),
  feature('Statements', 'WealthTrackingOtherIcon', 'summary_screen'),
  feature('Watchlist', 'WealthTrackingIcon', 'watchlist_screen'),
  feature('Risk profile', 'RiskProfileIcon', 'survey'),
  feature('Financial plan', 'FinancialPlanningIcon', 'financial_planner_tab'),
  feature('Notifications', '', 'notifications'),
];

export const app = new Hono<Visit>().post('/features/search', async c => {
  const {data} = await c.req.json();
  const query = String(data?.query ?? '').toLowerCase();
  const matches = ({feature_name}: {feature_name: string}) => feature_name.toLowerCase().includes(query);
  const items = FEATURES.map(one => ({...one, sub_features: one.sub_features.filter(matches)})).filter(
    one => matches(one) || one.sub_features.length > 0,
  );
  return c.json({data: {items}});
});
