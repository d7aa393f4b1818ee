import type {Params} from '#/state/routes';

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      goal_planner: Params<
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
      what_if: Params<'fpGoalDetails' | 'contextualType'>;
      calculators: Params<'slug' | 'title' | 'type' | 'deeplink'>;
      plan_details: Params<'templateCode' | 'isReplan' | 'offeringCode'>;
      plan_predefined_goals: Params<'templateCode' | 'isReplan' | 'offeringCode'>;
      goal_plan_summary: Params<'templateCode' | 'isReplan' | 'offeringCode'>;
      goal_plan_glide_path: Params<'offeringCode' | 'isReplan' | 'isFromPlanViewScreen'>;
    }
  }
}
