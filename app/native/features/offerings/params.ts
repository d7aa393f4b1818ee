import type {InvestParams} from './nextRoutes';

/** `source` "explore" asks about goals that exist already; "deeplink" leads back to the advisory tab. */
export type PlanIntroParams = {templateCode?: string; source?: string; [further: string]: unknown};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      offering_list: InvestParams | undefined;
      /** `nextStep` is the route that tracking and the audit go on to. */
      select_product_account: (InvestParams & {nextStep?: string}) | undefined;
      plan_intro: PlanIntroParams | undefined;
      /** Both hand what a link brought on to the plan's introduction. */
      offering_list_goal: {source?: string} | undefined;
      offering_list_non_important_plans: {source?: string} | undefined;
      invest_path: undefined;
    }
  }
}
