/** The names by which screens address the survey and widget services. */
export const engagementTriggers = {
  EXPLORE_FEEDBACK: 'explore_feedback',
  EXPLORE_TAB: 'explore_tab',
  WITHDRAWAL_INSTRUCTION_PLACED: 'withdrawal_instruction_placed',
  SIP_INSTRUCTION_CANCELLED: 'sip_instruction_cancelled',
  PORTFOLIO_HEALTH_EXIT_INTENT: 'portfolio_health_exit_intent',
  PORTFOLIO_HEALTH_OVERALL_FEEDBACK: 'portfolio_health_overall_feedback',
  INVEST_FUND_RECOMMENDATION_DROPOFF: 'invest_fund_recommendation_dropoff',
  DROPOFF_CHOOSE_GOAL_BAND_PLAN_CREATED: 'dropoff_choose_goal_band_plan_created',
  NPS_SURVEY: 'nps_survey',
  ACCOUNTS_TAB: 'accounts_tab',
  WEALTH_TAB: 'wealth_tab',
  FINANCIAL_PLANNING_SUMMARY: 'financial_planning_summary',
  WEALTH_PLAN_SCREEN: 'wealth_plan_screen',
  WEALTH_PRODUCT_SCREEN: 'wealth_product_screen',
  TRANSACTION_DETAILS_SCREEN: 'transaction_details_screen',
};
