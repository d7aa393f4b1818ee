import type {UnbuiltParams} from '#/state/routes';
import type {InvestParams} from './nextRoutes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      offering_list: InvestParams | undefined;
      /** `nextStep` is the route that tracking and the audit go on to. */
      select_product_account: (InvestParams & {nextStep?: string}) | undefined;
      plan_intro: UnbuiltParams<'templateCode' | 'source'>;
      /** Both hand what a link brought on to the plan's introduction. */
      offering_list_goal: {source?: string} | undefined;
      offering_list_non_important_plans: {source?: string} | undefined;
      invest_path: undefined;
    }
  }
}
