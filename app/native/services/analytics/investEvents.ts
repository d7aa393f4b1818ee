/*
 * Sends the events of the investing journey, grouped by what sets them off: a page view, a press
 * or a change. `send` drops null and unset properties, then reaches product analytics and, on a
 * phone, marketing automation too. Some page views are also reported to Firebase, the widget
 * service or AppsFlyer by separate calls. Those calls bypass `send`, so its filter doesn't apply
 * to them: Firebase gets the bare event name here, and the widget service gets the properties with
 * their nulls.
 */
import {INTENT_LIST, ONETIME} from '#/domain/investConstants';
import {logAppsFlyerEvent} from './attribution';
import {eventLogger} from './eventLogger';
import {logFirebaseEvent} from './events';
import {logPlotlineEvent} from './widgets';

const send = eventLogger();

/**
 * Callers may hand over a null as they hold it, since `send` leaves such a key out of the event.
 */
type Text = string | null;

/** What most events of the journey tell about the plan. */
export type PlanProperties = {
  offering_code?: Text;
  offering_template_code?: Text;
  plan_name?: Text;
  transact_intent?: Text;
  goal_plan?: boolean;
};

type Type = {investment_type?: 'SIP' | 'One Time'};

/**
 * Distinct texts without null or empty ones, in order of first appearance: ['Equity', null,
 * 'Equity', ''] gives ['Equity']. It is needed because `send` filters the keys of the record, not
 * the entries of a list.
 */
const filled = (texts: Text[]) => [...new Set(texts)].filter(Boolean);

export const investJourneyEvents = {
  onLoad: {
    suggestedAmountEvents: (properties: {explainer_context?: string}) => send('Explainer PV', properties),
    investmentIntent: (
      properties: PlanProperties & {experiment_name?: string; experiment_variant?: string},
    ) => {
      send('Enter Investment Amount PV', properties);
      logFirebaseEvent('enter_investment_amount_pv');
      logPlotlineEvent('Enter Investment Amount PV', properties);
    },
    investmentIntentGoalEvent: (properties: PlanProperties) =>
      send('Goal Investment Preference PV', properties),
    growthStrategyNudgeEvent: (properties: PlanProperties & {risk_profile_taken?: boolean}) =>
      send('Growth Strategy Nudge PV', properties),
    customisedFundAmountModalEvents: (properties: PlanProperties) => send('Enter Fund Amount PV', properties),
    fundRecommendationsEvents: (
      properties: PlanProperties &
        Type & {
          risk_profile_taken?: boolean;
          /** The bucket of `mapSipAmountToSipCode`, never the amount. */
          transaction_amount?: number;
          recommendations_taken?: string[];
          growth_strategy?: Text;
        },
      isUpdate = false,
    ) => {
      // An update changes the name for `send` alone; Firebase and the widget service count both
      // cases under one name.
      send(isUpdate ? 'Update Fund Recommendations PV' : 'Fund Recommendations PV', properties);
      logFirebaseEvent('fund_recommendations_pv');
      logPlotlineEvent('Fund Recommendations PV', properties);
    },
    customisedFundEvents: (
      properties: PlanProperties &
        Type & {funds_customised?: boolean; amount_change?: 'increase' | 'decrease' | 'same'},
    ) => send('Customise Funds PV', properties),
    completeInvestmentDetailsEvents: (properties: PlanProperties & Type & {investing_amount?: number}) => {
      send('Investment Details PV', properties);
      logFirebaseEvent('investment_details_pv');
      logPlotlineEvent('Investment Details PV', properties);
    },
    fundFactSheetEvents: (properties: {
      fund_name?: Text;
      kv_opinion?: Text;
      sub_asset_class?: Text;
      asset_class?: Text;
    }) => send('Fund Factsheet PV', properties),
    transactionPvEvents: (
      properties: PlanProperties &
        Type & {
          step_up_set?: boolean;
          transaction_amount?: number;
          transaction_status?: Text;
          payment_mode?: Text;
          eligible_transaction_actions?: unknown;
        },
    ) => {
      // The intent picks the name for `send`: one in `INTENT_LIST` is reported as confirmed,
      // another as a status. A null or missing intent is looked up as an empty text. The three
      // services below get the status name in both cases.
      const isOrder = INTENT_LIST.includes(properties.transact_intent ?? '');
      send(isOrder ? 'Transaction Confirmed PV' : 'Transaction Status PV', properties);
      logFirebaseEvent('transaction_status_pv');
      logAppsFlyerEvent('transaction_status_pv');
      // The widget service gets the properties without the list of actions, whereas `send` above
      // has passed it on.
      const {eligible_transaction_actions, ...rest} = properties;
      logPlotlineEvent('Transaction Status PV', rest);
    },
    amountBoostedPV: (properties: {plan_name?: Text}) => send('Boost Investment PV', properties),
  },
  onClick: {
    customiseInvestmentGoalEvents: (
      properties: PlanProperties & Type & {amount_change?: boolean; step_up_change?: boolean},
    ) => send('Customise Investment Click', properties),
    retryTransactionClick: (properties: Omit<PlanProperties, 'transact_intent'> & {retry_type?: string}) =>
      send('Retry Transaction Click', properties),
    chooseOwnFunds: (properties: {transact_intent?: Text}) => send('Choose My Own Fund Click', properties),
    investMoreClick: (properties: {plan_name?: Text; transact_intent?: Text}) =>
      send('Fund Invest More Click', properties),
    factsheetInvestClick: (properties: Type & {plan_name?: Text; transact_intent?: Text}) =>
      send('Fund Factsheet Invest Click', properties),
    // Each list loses its duplicates separately, so equal positions in the three no longer belong
    // to the same fund. `fund_recommended_change` may keep one null, as it doesn't go through
    // `filled`.
    confirmCustomise: (changes: {
      fund_recommended_change: Text[];
      asset_class: Text[];
      sub_asset_class: Text[];
    }) =>
      send('Customise Fund Confirm Click', {
        fund_recommended_change: [...new Set(changes.fund_recommended_change)],
        asset_class: filled(changes.asset_class),
        sub_asset_class: filled(changes.sub_asset_class),
      }),
    // A percentage given as text is recorded as a number, '10' as 10. Text that isn't a number,
    // such as '10%', would become NaN, which the null filter lets through.
    amountBoosted: ({percent, plan_name}: {percent: string | number; plan_name?: Text}) =>
      send('Boost Investment Opted', {amount_change_percent: Number(percent), plan_name}),
    toggleLevelling: (properties: {status: unknown}) => send('Toggle Levelling Click', properties),
    recalculationToggle: (properties: {recalculation_toggle: unknown}) =>
      send('Retain SIP Amount Click', properties),
  },
  onChange: {
    // `instructionType` is taken out of the properties and goes out translated as
    // `investment_type`. Whatever differs from `ONETIME`, null and unset included, is reported as
    // 'SIP'.
    actionOnCart: ({
      instructionType,
      ...properties
    }: Pick<PlanProperties, 'plan_name' | 'goal_plan' | 'transact_intent'> & {
      cart_action?: string;
      instructionType?: Text;
    }) =>
      send('Customise Fund Page Action', {
        ...properties,
        investment_type: instructionType === ONETIME ? 'One Time' : 'SIP',
      }),
  },
};
