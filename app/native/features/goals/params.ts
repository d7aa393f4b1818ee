import type {GoalResult} from '#/features/planner/records';

/** From a link, flags and numbers arrive as texts. */
type Flag = boolean | string;
type Figure = number | string;

/** `offeringCode` names the plan that is planned anew. */
export type PlanningParams = {templateCode?: string; isReplan?: Flag; offeringCode?: string};

/** What the wizard starts with. All of it is handed on to investing. */
export type GoalWizardParams = PlanningParams & {
  amount?: Figure;
  existingSavings?: Figure;
  /** Years. */
  duration?: Figure;
  name?: string;
  investorId?: string;
  source?: string;
};

/** `type` "embed" is a block of the site, and no calculator; `deeplink` is where the page's invest buttons lead. */
export type CalculatorParams = {slug?: string; title?: string; type?: string; deeplink?: string};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      goal_planner: GoalWizardParams | undefined;
      /** `fpGoalDetails`: how the saved plan's goals stand. `contextualType` "fp-creation" makes a first plan. */
      what_if: {fpGoalDetails?: GoalResult[]; contextualType?: string} | undefined;
      calculators: CalculatorParams | undefined;
      plan_details: PlanningParams | undefined;
      plan_predefined_goals: PlanningParams | undefined;
      goal_plan_summary: PlanningParams | undefined;
      /** Without a flag, the plan has just been created. */
      goal_plan_glide_path: {offeringCode?: string; isReplan?: Flag; isFromPlanViewScreen?: Flag} | undefined;
    }
  }
}
