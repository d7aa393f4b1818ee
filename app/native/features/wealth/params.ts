import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      wealth_product_screen: UnbuiltParams<
        'product_group' | 'offering' | 'member_id' | 'member_group_id' | 'source' | 'selectedTab'
      >;
      wealth_plan_screen: UnbuiltParams<
        'offering' | 'current_value' | 'isGoalOffering' | 'showSuccessModal' | 'isReplan'
      >;
      wealth_investor_screen: UnbuiltParams<'member_id' | 'offering' | 'offeringTemplate'>;
      instrument_summary: UnbuiltParams<'logo' | 'showFactSheet'>;
      fund_filter_sort: undefined;
    }
  }
}
