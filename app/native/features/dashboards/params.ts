import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      insights_view_all: undefined;
      sip_health_report: undefined;
      time_to_cash_liquidity: undefined;
      asset_allocation_page: UnbuiltParams<'defaultTab'>;
      portfolio_vs_inflation_page: undefined;
      equity_exposure: UnbuiltParams<'showStoryOnPageLoad'>;
      story_page: UnbuiltParams<'stories'>;
      portfolio_performance_reporting: undefined;
      pulse: undefined;
      home_tab: UnbuiltParams<
        | 'toastMessage'
        | 'isCloseFlow'
        | 'offeringCode'
        | 'goal_plan'
        | 'offeringTemplateCode'
        | 'offeringName'
      >;
      wealth_tab: UnbuiltParams<
        | 'toastMessage'
        | 'isCloseFlow'
        | 'offeringCode'
        | 'goal_plan'
        | 'offeringTemplateCode'
        | 'offeringName'
      >;
    }
  }
}
