import {eventLogger} from '#/services/analytics/eventLogger';
import {getTimeToLoad} from '#/services/analytics/loadTimer';
import {logPlotlineEvent} from '#/services/analytics/widgets';

const send = eventLogger();

/** Creates an event with these properties. The caller passes their values. */
const eventWith =
  <Name extends string>(eventName: string) =>
  (properties: Partial<Record<Name, unknown>>) =>
    send(eventName, properties);
const plain = (eventName: string) => () => send(eventName);

export const financialPlanEvents = {
  onLoad: {
    financialPlanSurvey: eventWith<'survey_step' | 'step_count'>('Financial Plan Survey PV'),
    financialPlanDashboard: (
      properties: Partial<
        Record<
          | 'financial_plan_goal_count'
          | 'financial_plan_goal_status'
          | 'financial_plan_untracked_wealth_in_kv'
          | 's1_rec'
          | 'financial_plan_video_available'
          | 'financial_plan_sip_possible'
          | 'financial_plan_additional_saving_potential',
          unknown
        >
      >,
    ) => {
      send('Financial Plan Dashboard PV', {...properties, time_to_load: getTimeToLoad()});
      logPlotlineEvent('Financial Plan Dashboard PV');
    },
    financialPlanVideoGenerated: eventWith<'financial_plan_goal_status'>('Financial Plan Video Generated'),
    financialPlanWealthPV: plain('FP Wealth PV'),
    financialPlanCashFlowsPV: eventWith<'fp_cashflow_context'>('FP Cashflows PV'),
    financialPlanAddCustomGoalPV: plain('Add FP Goal PV'),
  },
  onClick: {
    financialVideoClick: eventWith<'click_context'>('Financial Plan Video Click'),
    financialPlanVideoInvestClick: eventWith<'click_context'>('FP Video Invest Click'),
    financialPlanWealthClick: eventWith<'click_context'>('Financial Plan Card Click'),
    retirementPlayGroud: eventWith<'plan_name'>('Playground Refresh Click'),
    exploreGoalClick: eventWith<'financial_plan_goal'>('Playground PV'),
    playgroundPlanSave: eventWith<'financial_plan_goal'>('Playground Save Clicked'),
    actionRequiredClick: eventWith<'goal_status' | 'action_required_type'>('Action Required Click'),
    financialScheduleCallClick: plain('Schedule Call Click'),
    financialPlanScreenShotSharedEvent: eventWith<'sharing_context'>('Share Button Click'),
    financialPlanEditGoalClick: plain('Edit FP Goal Click'),
    financialPlanEditWealthClick: plain('Edit FP Wealth Click'),
    financialPlanEditCashFlowsClick: plain('Edit FP Cashflows Click'),
    financialPlanDeleteGoalConfirm: plain('FP Goal Deleted'),
    finacialPlanEntryPointClick: eventWith<'cta_location'>('FP Access Click'),
    financialPlanChatStarted: eventWith<'chat_context'>('FP Chat Started'),
    financialPlanChatOptionClick: eventWith<'chat_response' | 'chat_context'>('FP Chat Option Click'),
    financialPlanChatClosed: () => {
      send('FP Chat Closed');
      logPlotlineEvent('FP Chat Closed');
    },
    financialPlanAddFPGoalClick: eventWith<'cta_location'>('Add FP Goal Click'),
    financialPlanTrackWealth: eventWith<'cta_location'>('Track Wealth Click'),
    financialPlanReplanClick: plain('FP Replan Click'),
  },
};

export const insuranceSurveyEvents = {
  onLoad: {
    fpInsuranceSurveyPV: eventWith<'survey_step' | 'survey_count'>('Health Insurance Survey PV'),
    fpInsuranceSummaryPV: eventWith<'insurance_coverage'>('Health Insurance Summary PV'),
    fpInsurnaceRecommendationPV: plain('Health Insurance Recommendation PV'),
  },
  onClick: {fpInsurancePurchaseClick: plain('Health Insurance Purchase Click')},
};
