import {goalPlans} from './family';
import {daysAfter, uuid} from './records';

const FIRST_OUTFLOW = '2040-11-01';
const MONTHS = 94;
const FIRST_YEAR = 16_715_776;
const YEARLY_RISE = 1.05;

/** What is there to pay with, used up one after the other. Sums are in paise, so that each month adds up exactly. */
const OUTSIDE_HOLDINGS = 55_413_573;
const PLAN_HOLDINGS = 546_352_515;

function makeOutflows() {
  let outside = OUTSIDE_HOLDINGS;
  let plan = PLAN_HOLDINGS;
  return Array.from({length: MONTHS}, (_, month) => {
    const due = Math.round(FIRST_YEAR * YEARLY_RISE ** Math.floor(month / 12));
    const fromOutside = Math.min(outside, due);
    const fromPlan = Math.min(plan, due - fromOutside);
    outside -= fromOutside;
    plan -= fromPlan;
    return {
      date: daysAfter(FIRST_OUTFLOW, month, 'month'),
      shortfall_amount: (due - fromOutside - fromPlan) / 100,
      net_outflow_amount: due / 100,
      total_outflow_amount: due / 100,
      annual_contribution_amount: 0,
      current_portfolio_contribution_amount: fromOutside / 100,
      kovantra_portfolio_contribution_amount: fromPlan / 100,
    };
  });
}

/** A retirement plan that counts as on track, though its last years are not paid for. */
export const planTrackMock = {
  data: {
    id: uuid(0x501),
    current_monthly_investment_amount: 25_000,
    current_kovantra_portfolio_value: 1_004_550,
    investment_start_date: '2022-12-15',
    investment_end_date: '2040-10-01',
    offering: {code: goalPlans.retirement, name: 'Dunmere'},
    offering_template: {code: 'financial_freedom', name: 'Dunmere'},
    on_track_score: 2.59,
    total_shortfall_amount: 25_882_350.03,
    total_future_annual_contribution: 0,
    total_goal_amount: 31_169_501.55,
    total_external_portfolio_contribution_amount: OUTSIDE_HOLDINGS / 100,
    annual_investment_increment_rate: 0.07,
    activation_date: '2023-05-02T21:24:10.908+05:30',
    planned_monthly_investment_amount: 27_508.23,
    present_value_of_shortfalls: 4_729_615.14,
    recommended_monthly_investment_amount: 9_700,
    outflows: makeOutflows(),
  },
};
