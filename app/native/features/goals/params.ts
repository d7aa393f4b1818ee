import type {UnbuiltParams} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      goal_planner: UnbuiltParams<
        | 'templateCode'
        | 'isReplan'
        | 'offeringCode'
        | 'amount'
        | 'existingSavings'
        | 'duration'
        | 'name'
        | 'investorId'
        | 'source'
      >;
      what_if: UnbuiltParams<'fpGoalDetails' | 'contextualType'>;
      calculators: UnbuiltParams<'slug' | 'title' | 'type' | 'deeplink'>;
      plan_details: UnbuiltParams<'templateCode' | 'isReplan' | 'offeringCode'>;
      plan_predefined_goals: UnbuiltParams<'templateCode' | 'isReplan' | 'offeringCode'>;
      goal_plan_summary: UnbuiltParams<'templateCode' | 'isReplan' | 'offeringCode'>;
      goal_plan_glide_path: UnbuiltParams<'offeringCode' | 'isReplan' | 'isFromPlanViewScreen'>;
    }
  }
}
