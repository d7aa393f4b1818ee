/** A crore in fifteen years, with some savings to begin with. */
export const goalSummary = {
  data: {
    monthly_investment: 11_800,
    investment_end_date: '2040-10-01',
    total_future_goal_amount: 10_000_000,
    total_future_goal_amount_on_goal_date: 10_000_000,
    total_external_portfolio_amount_on_goal_date: 1_586_085,
    total_shortfall_amount: 8_413_915,
    total_planned_investment_amount: 4_498_983,
    outflows: [{date: '2040-11-01', total_outflow_amount: 10_000_000, shortfall_amount: 8_413_915}],
  },
};
