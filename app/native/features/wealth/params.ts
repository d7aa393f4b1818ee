import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      wealth_product_screen: Params<
        'product_group' | 'offering' | 'member_id' | 'member_group_id' | 'source' | 'selectedTab'
      >;
      wealth_plan_screen: Params<
        'offering' | 'current_value' | 'isGoalOffering' | 'showSuccessModal' | 'isReplan'
      >;
      wealth_investor_screen: Params<'member_id' | 'offering' | 'offeringTemplate'>;
      instrument_summary: Params<'logo' | 'showFactSheet'>;
      fund_filter_sort: undefined;
    }
  }
}
