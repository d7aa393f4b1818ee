import type {ReactElement} from 'react';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      wealth_product_screen: {
        product_group: string;
        offering?: string;
        member_id?: string;
        /** The PAN that several members share. */
        member_group_id?: string;
        /** Set for policies and loans. */
        source?: string;
        selectedTab?: 'kovantra' | 'external';
      };
      /** The last two parameters are set after a goal was planned. In a link the flags are texts. */
      wealth_plan_screen: {
        offering: string;
        current_value?: string;
        isGoalOffering?: boolean | string;
        showSuccessModal?: boolean | string;
        isReplan?: boolean | string;
      };
      wealth_investor_screen: {member_id: string; offering?: string; offeringTemplate?: string};
      /** The holding itself is in the store. With `showFactSheet` an investor has just been chosen. */
      instrument_summary:
        | {logo?: ReactElement; showFactSheet?: boolean; investorId?: string; productAccountId?: string}
        | undefined;
      fund_filter_sort: undefined;
    }
  }
}
