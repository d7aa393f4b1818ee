import type {ReactElement} from 'react';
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
      /** The holding waits in the store. The choice of an investor comes back with `showFactSheet`. */
      instrument_summary: {logo?: ReactElement; showFactSheet?: boolean} | undefined;
      fund_filter_sort: undefined;
    }
  }
}
