import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      withdraw_search_fund: undefined;
      withdraw_mf: UnbuiltParams<
        'intent' | 'isFromFundDetailsPage' | 'product_account_id' | 'member_id' | 'fund_id' | 'offering'
      >;
    }
  }
}
