import type {GoalResult} from '#/features/planner/records';

/** In a link, flags and numbers are texts. */
type Flag = boolean | string;
type Figure = number | string;

/** `offeringCode` is the existing plan to change. */
export type PlanningParams = {templateCode?: string; isReplan?: Flag; offeringCode?: string};

/** The wizard's initial values. All of them are passed on to the investment. */
export type GoalWizardParams = PlanningParams & {
  amount?: Figure;
  existingSavings?: Figure;
  /** In years. */
  duration?: Figure;
  name?: string;
  investorId?: string;
  source?: string;
};

/**
 * With the `type` "embed" the page isn't a calculator, but a block of the site. `deeplink` is the link for
 * its invest buttons.
 */
export type CalculatorParams = {slug?: string; title?: string; type?: string; deeplink?: string};

declare global {
  namespace ReactNavigation {
    interface RootParamList {
      goal_planner: GoalWizardParams | undefined;
      /** `fpGoalDetails` is the status of the plan's goals. With `contextualType` "fp-creation" the chat makes a first plan. */
      what_if: {fpGoalDetails?: GoalResult[]; contextualType?: string} | undefined;
      calculators: CalculatorParams | undefined;
      plan_details: PlanningParams | undefined;
      plan_predefined_goals: PlanningParams | undefined;
      goal_plan_summary: PlanningParams | undefined;
      /** Without a flag the plan was just created. */
      goal_plan_glide_path: {offeringCode?: string; isReplan?: Flag; isFromPlanViewScreen?: Flag} | undefined;
    }
  }
}
