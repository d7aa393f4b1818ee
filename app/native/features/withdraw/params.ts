import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      withdraw_search_fund: undefined;
      withdraw_mf: Params<
        'intent' | 'isFromFundDetailsPage' | 'product_account_id' | 'member_id' | 'fund_id' | 'offering'
      >;
    }
  }
}
