import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      offering_list: UnbuiltParams<'flow' | 'title' | 'investorId'>;
      select_product_account: UnbuiltParams<
        'flow' | 'title' | 'nextStep' | 'from' | 'source' | 'isInvestDIY' | 'offeringCode'
      >;
      plan_intro: UnbuiltParams<'templateCode' | 'source'>;
      offering_list_goal: undefined;
      offering_list_non_important_plans: undefined;
      invest_path: undefined;
    }
  }
}
