import {eventLogger} from '#/services/analytics/eventLogger';
import {logPlotlineEvent} from '#/services/analytics/widgets';

const send = eventLogger();

type Text = string | null | undefined;

const PLAN_INTRO = 'Plan Intro Screen PV';

const ofPlan = (eventName: string) => (offering_template_code: Text, plan_name: Text) =>
  send(eventName, {offering_template_code, plan_name});

const ofPlanning =
  (eventName: string) => (offering_template_code: Text, plan_name: Text, is_replan?: boolean) =>
    send(eventName, {offering_template_code, plan_name, is_replan});

/** Events of the plans' introductions, their questions, and the planning of goals. */
export const planEvents = {
  onLoad: {
    planIntroSummaryEvents(offering_template_code: Text, plan_name: Text, goal_plan?: boolean | null) {
      const properties = {offering_template_code, plan_name, goal_plan};
      send(PLAN_INTRO, properties);
      logPlotlineEvent(PLAN_INTRO, properties);
    },
    financialPlanIntro: () => send('Financial Plan Intro PV'),
    ppgCompare: (calculator_duration: Text, calculator_investment_amount: Text) =>
      send('PPG Compare Option Change', {calculator_duration, calculator_investment_amount}),
    fdPPGBreakDown: () => send('Calculator Breakdown PV', {calculator_context: 'ppg vs fd breakdown'}),
    calculatorInteractionClick: (plan_name: Text, calculator_context: Text, input_click?: Text | boolean) =>
      send('Calculator Interaction Click', {plan_name, calculator_context, input_click}),
    faqClick: (faq_name: string, plan_name?: Text) => send('FAQ Click', {faq_name, plan_name}),
    goalDetailsEvents: ofPlan('Enter Goal Details PV'),
    /** `amount` is the code of the amount's bucket. */
    goalSummaryPVEvents: (
      amount: number,
      offering_template_code: Text,
      plan_name: Text,
      is_replan?: boolean,
    ) => send('Goal Summary PV', {amount, plan_name, offering_template_code, is_replan}),
    enterChildDetailsPVEvents: ofPlanning('Enter Child Details PV'),
    existingDetailsEvents: ofPlanning('Enter Existing Savings PV'),
    chooseGoalBandPVEvents: ofPlanning('Choose Goal Band PV'),
    customGoalAmountPVEvents: ofPlan('Custom Goal Amount PV'),
    planBreakdownPVEvents: (
      offering_template_code: Text,
      plan_name: Text,
      goal_band_name: Text,
      is_replan?: boolean,
    ) => send('Plan Breakdown PV', {offering_template_code, plan_name, goal_band_name, is_replan}),
    glidePathPVEvents: ofPlanning('Glide Path PV'),
    planCreatedPVEvents: ofPlan('Plan Created PV'),
  },
  onClick: {
    goalBandDescription: (offering_template_code: Text, plan_name: Text, goal_band_name: Text) =>
      send('Goal Band Description PV', {offering_template_code, plan_name, goal_band_name}),
    editGoalEvents: (offering_template_code: Text, plan_name: Text) =>
      send('Edit Goal Click', {offering_template_code, plan_name, goal_plan: true}),
    actionRequiredClickEvents: (
      offering_template_code: Text,
      plan_name: Text,
      action_required_type: 'OTI' | 'SIP',
    ) => send('Action Required Click', {offering_template_code, plan_name, action_required_type}),
    planViewSsSharedEvent: (sharing_context: string) => send('Share Button Click', {sharing_context}),
    revisedGoalBandsPVEvent: (goal_band_name?: Text) => send('Revised Goal Bands PV', {goal_band_name}),
    loanBottomSheetShownEvent: (education_loan_opted: boolean) =>
      send('Plan View Screenshot Shared', {education_loan_opted}),
  },
};
