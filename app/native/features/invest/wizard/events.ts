import type {FundEntry, InvestmentInstructionForm} from '#/domain/instructionForm';
import {DEFAULT_ROUTE, INVEST_INTENT_EXPERIMENT_NAME, NEW_ROUTE, RECURRING} from '#/domain/investConstants';
import {capitalizeWords} from '#/domain/utilities';
import {getTotalAmount} from '#/features/offerings/amounts';
import {classNameOf} from '#/features/offerings/fundSplit';
import {isGoal} from '#/features/offerings/plans';
import {mapSipAmountToSipCode} from '#/services/analytics/events';
import {investJourneyEvents, type PlanProperties} from '#/services/analytics/investEvents';
import {getState} from '#/state/store';
import {assetAllocationEvents} from '../events';
import {savedRiskProfile} from '../riskProfile';
import {formOf, getPlan, hasOwnSelection} from './selectors';
import {isModification} from './whatNext';

const {onLoad, onClick, onChange} = investJourneyEvents;

/** Whether the investor left the SIP that was worked out for a new goal. */
const isGoalCustomised = (
  amount: number | undefined,
  suggestedAmount: number | undefined,
  isGoalCreation: boolean,
  typeLabel: string,
) => isGoalCreation && (amount !== suggestedAmount || typeLabel !== 'SIP');

const investmentType = () => (formOf(getState())?.instructionType === RECURRING ? 'SIP' : 'One Time');
const amountBucket = () => mapSipAmountToSipCode(formOf(getState())?.amount ?? 0);
const isRiskProfileTaken = () => !!savedRiskProfile(getState());

/** Sends an event about the plan; nothing for an unknown one. */
const ofPlan =
  <Values extends unknown[]>(send: (plan: PlanProperties, ...values: Values) => void) =>
  (...values: Values) => {
    const plan = getPlan();
    if (!plan) return;
    const properties = {
      transact_intent: isModification(getState().investMf.routeParams) ? 'modify' : 'invest',
      plan_name: plan.template?.name,
      offering_code: plan.code,
      offering_template_code: plan.template_code,
      goal_plan: isGoal(plan),
    };
    send(properties, ...values);
  };

function recommendationsTaken({goal_plan}: PlanProperties) {
  const {investMf, assetAllocation} = getState();
  const {amount, suggestedAmount} = investMf.newInvestmentInstructionForm ?? {};
  const advised = assetAllocation.assetAllocationStrategies.find(({recommended}) => recommended);
  return [
    goal_plan &&
      !isGoalCustomised(amount, suggestedAmount, investMf.isGoalCreation, investmentType()) &&
      'goal sip',
    advised && advised.code === investMf.wizard.strategy?.code && 'growth strategy',
  ].filter(taken => typeof taken === 'string');
}

const inWords = (fundClass: FundEntry['asset_class']) =>
  capitalizeWords(classNameOf(fundClass)).toLowerCase();

/** How a selection differs from the recommendation, by asset class. */
function customisedChanges({
  customFundSelection: own,
  recommendedFundSplit: advised,
}: InvestmentInstructionForm) {
  const changeOf = (fund: FundEntry) => {
    const [before, after] = [advised, own].map(funds => funds.find(({id}) => id === fund.id));
    if (!before || !after) return before ? 'removed' : 'added';
    if (before.amount === after.amount) return undefined;
    return after.amount > before.amount ? 'increased' : 'decreased';
  };
  return {
    fund_recommended_change: [...own, ...advised].flatMap(fund => {
      const change = changeOf(fund);
      return change ? `${change} ${inWords(fund.asset_class)}` : [];
    }),
    asset_class: own.map(fund => inWords(fund.asset_class)),
    sub_asset_class: own.map(fund => inWords(fund.sub_asset_class)),
  };
}

function amountChange() {
  const {investMf} = getState();
  const form = investMf.newInvestmentInstructionForm;
  const difference =
    hasOwnSelection(investMf) && form ? form.amount - getTotalAmount(form.recommendedFundSplit) : 0;
  if (!difference) return 'same';
  return difference > 0 ? 'increase' : 'decrease';
}

export const wizardEvents = {
  amountShown: ofPlan(plan =>
    onLoad.investmentIntent({
      ...plan,
      experiment_name: INVEST_INTENT_EXPERIMENT_NAME,
      experiment_variant: getState().investMf.wizard.shouldPrefillInstructionType ? NEW_ROUTE : DEFAULT_ROUTE,
    }),
  ),
  suggestionExplained: () =>
    onLoad.suggestedAmountEvents({explainer_context: 'invest amount recommendation'}),
  strategyOffered: ofPlan(plan =>
    onLoad.growthStrategyNudgeEvent({...plan, risk_profile_taken: isRiskProfileTaken()}),
  ),
  splitShown: ofPlan(plan => {
    const {investMf} = getState();
    if (investMf.routeParams.investSkipRecommendationScreen) return;
    const properties = {
      ...plan,
      risk_profile_taken: isRiskProfileTaken(),
      investment_type: investmentType(),
      transaction_amount: amountBucket(),
      recommendations_taken: recommendationsTaken(plan),
      growth_strategy: capitalizeWords(investMf.wizard.strategy?.name),
    } as const;
    onLoad.fundRecommendationsEvents(properties, investMf.routeParams.isSipHealthlyFlow);
  }),
  allocationShown: ofPlan(({transact_intent, ...plan}) => assetAllocationEvents.onLoad.optimisedEvents(plan)),
  levellingToggled: (status: boolean) => onClick.toggleLevelling({status}),
  selectionShown: ofPlan(plan =>
    onLoad.customisedFundEvents({
      ...plan,
      investment_type: investmentType(),
      funds_customised: hasOwnSelection(getState().investMf),
      amount_change: amountChange(),
    }),
  ),
  selectionChanged: ofPlan(({plan_name, goal_plan, transact_intent}, cart_action: string) =>
    onChange.actionOnCart({
      plan_name,
      goal_plan,
      transact_intent,
      cart_action,
      instructionType: formOf(getState())?.instructionType,
    }),
  ),
  fundAmountShown: ofPlan(onLoad.customisedFundAmountModalEvents),
  rebalanceToggled: (recalculation_toggle: boolean) => onClick.recalculationToggle({recalculation_toggle}),
  selectionConfirmed: (form: InvestmentInstructionForm) => onClick.confirmCustomise(customisedChanges(form)),
  detailsShown: ofPlan(plan =>
    onLoad.completeInvestmentDetailsEvents({
      ...plan,
      investment_type: investmentType(),
      investing_amount: amountBucket(),
    }),
  ),
  boostShown: () => onLoad.amountBoostedPV({plan_name: getPlan()?.template?.name}),
  boostOpted: (percent: number) => onClick.amountBoosted({percent, plan_name: getPlan()?.template?.name}),
};
