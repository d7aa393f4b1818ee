import {eventLogger} from '#/services/analytics/eventLogger';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import type {WithdrawOffering} from './records';

type Properties = Record<string, unknown>;

const send = eventLogger();

const event =
  (name: string) =>
  (properties: Properties = {}) =>
    send(name, properties);

/** An event that the engagement widgets get too. */
const widgetEvent =
  (name: string) =>
  (properties: Properties = {}) => {
    send(name, properties);
    logPlotlineEvent(name, properties);
  };

const TAX_OPTIMISATION = 'Tax Optimisation PV';
const OPPORTUNITY_VALUE = 'Opportunity Value PV';

export const withdrawEvents = {
  onLoad: {
    chooseInvestorPV: event('Choose Account PV'),
    choosePlanPV: widgetEvent('Choose Plan PV'),
    withdrawAmountPV: event('Enter Withdrawal Amount PV'),
    taxOptimisationPV: event(TAX_OPTIMISATION),
    opportunitycostPV: event(OPPORTUNITY_VALUE),
    fundRecommendationsPV: widgetEvent('Fund Recommendations PV'),
    customiseFundsPV: event('Customise Funds PV'),
    addFundsPV: event('Add Funds PV'),
    investedFundFactsheetPV: event('Invested Fund Factsheet PV'),
    withdrawalSummaryPV: widgetEvent('Withdrawal Summary PV'),
    summaryPV: widgetEvent('Summary PV'),
    verifyOtpPV: event('Enter OTP PV'),
    enterTransactionDetailsPV: event('Enter Transaction Details PV'),
    fundDetailsPv: event('Fund Details PV'),
  },
  onChange: {actionOnCart: event('Customise Fund Page Action')},
  onClick: {
    actionOnTaxOptimisationPVButton: event(TAX_OPTIMISATION),
    actionOnOpportunityCostPVButton: event(OPPORTUNITY_VALUE),
  },
};

/** What most of these events tell of the plan. */
export const planProperties = (plan: WithdrawOffering | null) => ({
  goal_plan: !!plan?.template?.meta?.is_goal,
  plan_name: plan?.template?.name,
  offering_code: plan?.code,
  offering_template_code: plan?.template?.code,
});

type Visit = Partial<
  Record<'isFromFundDetailsPage' | `is${'STP' | 'Switch' | 'Withdraw' | 'SWP'}Instruction`, boolean>
> &
  Partial<
    Record<
      'customiseWithdrawFundSplitForSwitchOrStp' | 'customiseWithdrawFundSplit',
      readonly unknown[] | null
    >
  >;

/**
 * Whether a step sends its events. Not if the wizard was opened for one fund and nothing is chosen yet: the step then leads
 * on at once, and nobody sees it.
 */
export function shouldTriggerEventsHelper(visit: Visit) {
  const awaitsPair =
    (visit.isSTPInstruction || visit.isSwitchInstruction) && !visit.customiseWithdrawFundSplitForSwitchOrStp;
  const awaitsFund =
    (visit.isWithdrawInstruction || visit.isSWPInstruction) && !visit.customiseWithdrawFundSplit;
  return !(visit.isFromFundDetailsPage && (awaitsPair || awaitsFund));
}
