import type {ComponentType} from 'react';

/** A message that another screen passes to the tab, and the details for the event of a closed plan. */
type TabParams = {
  toastMessage?: string | null;
  isCloseFlow?: boolean;
  offeringCode?: string | null;
  goal_plan?: boolean | string | null;
  offeringTemplateCode?: string | null;
  offeringName?: string | null;
};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      insights_view_all: undefined;
      sip_health_report: undefined;
      time_to_cash_liquidity: undefined;
      asset_allocation_page: {defaultTab?: 'mutualFunds' | 'totalWealth'} | undefined;
      portfolio_vs_inflation_page: undefined;
      equity_exposure: {showStoryOnPageLoad?: boolean | string} | undefined;
      story_page: {stories: readonly ComponentType[]};
      portfolio_performance_reporting: undefined;
      pulse: undefined;
      home_tab: TabParams | undefined;
      wealth_tab: TabParams | undefined;
    }
  }
}
