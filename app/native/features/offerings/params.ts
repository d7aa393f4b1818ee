import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      offering_list: Params<'flow' | 'title' | 'investorId'>;
      select_product_account: Params<
        'flow' | 'title' | 'nextStep' | 'from' | 'source' | 'isInvestDIY' | 'offeringCode'
      >;
      plan_intro: Params<'templateCode' | 'source'>;
      offering_list_goal: undefined;
      offering_list_non_important_plans: undefined;
      invest_path: undefined;
    }
  }
}
