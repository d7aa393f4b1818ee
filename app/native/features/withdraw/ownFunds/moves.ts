import {getOfferingList} from '#/features/portfolio/wealth/plans';
import {dispatch, getState} from '#/state/store';
import {MF_WITHDRAW_FILTERS, MF_WITHDRAWAL_STEPS} from '../constants';
import {planProperties, withdrawEvents} from '../events';
import {getFundFilters} from '../filters';
import type {WithdrawFilters, WithdrawHolding} from '../records';
import {callTransactionWithdrawJson, withdrawActions} from '../slice';
import {isPassingThrough} from './holdings';

export function openFund(holding: WithdrawHolding) {
  dispatch(withdrawActions.setSelectedFund(holding));
  dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.FUND_FACTSHEET));
}

export const actionTrackEvent = (cart_action: string) =>
  withdrawEvents.onChange.actionOnCart({
    cart_action,
    plan_name: getState().withdrawMf.selectedOffering?.template?.name ?? '',
    transact_intent: 'withdraw',
  });

export function logFundList(isFromFundDetailsPage: boolean) {
  const wizard = getState().withdrawMf;
  const {plan, gains} = wizard.fundFilters;
  if (!plan?.selectedFilter || isPassingThrough(wizard, isFromFundDetailsPage)) return;
  const {goal_plan: _, ...ofPlan} = planProperties(wizard.selectedOffering);
  withdrawEvents.onLoad.addFundsPV({
    transact_intent: wizard.intent.toLowerCase(),
    filters_applied: gains?.selectedFilter ? [plan.name, gains.name] : [plan.name],
    ...ofPlan,
  });
}

type Category = WithdrawFilters[keyof WithdrawFilters];

/** The category with this option as its only choice. */
export const choosing = <Kind extends Category>(
  category: Kind,
  option: Kind['filterOptions'][number],
): Kind => ({
  ...category,
  selectedFilter: {...option, isChecked: true},
  filterOptions: category.filterOptions.map(one => ({...one, isChecked: one.key === option.key})),
});

/** Filters outlive a run of the wizard; only those applied in this one, to this plan, are kept. */
export function setDefaultFundFilters(isFromFundDetailsPage: boolean) {
  const state = getState();
  const {isFilterApplied, fundFilters, selectedOffering, withdrawFundsList} = state.withdrawMf;
  const isOfThisPlan = fundFilters.plan?.selectedFilter?.code === selectedOffering?.code;
  if (isFilterApplied && isOfThisPlan && !isPassingThrough(state.withdrawMf, isFromFundDetailsPage)) return;

  const filters = getFundFilters(
    getOfferingList({state, withStructuredPlan: true, withResidualAmount: true}),
  );
  // Where no plan was chosen, it is the one whose holdings were loaded.
  const loaded = filters.plan.filterOptions.find(({code}) => code === withdrawFundsList?.[0]?.offering);
  const plan = selectedOffering ?? loaded ?? filters.plan.selectedFilter;
  if (plan) filters.plan = choosing(filters.plan, {...plan, key: plan.code, isChecked: true});
  if (!selectedOffering) dispatch(withdrawActions.setSelectedOffering(plan));
  dispatch(withdrawActions.updateFundFilters(filters));
}

export const resetFilters = () =>
  dispatch(
    withdrawActions.updateFundFilters({
      ...getState().withdrawMf.fundFilters,
      gains: MF_WITHDRAW_FILTERS.gains,
    }),
  );

/** The plan changes together with its holdings or not at all: an order must not name one plan and another's folios. */
export async function applyFilter(filters: WithdrawFilters) {
  const plan = filters.plan.selectedFilter;
  const investor_id = getState().withdrawMf.chosenAccount?.member_id;
  if (!plan || !investor_id) return false;
  const result = await dispatch(
    callTransactionWithdrawJson({investor_id, offering: plan.code, include: 'switch_fund'}),
  );
  const isTaken =
    callTransactionWithdrawJson.fulfilled.match(result) &&
    getState().withdrawMf.transactionWithdrawJsonResponse === result.payload.data;
  if (!isTaken) return false;
  if (plan.code !== getState().withdrawMf.selectedOffering?.code) dispatch(withdrawActions.leavePlanSteps());
  dispatch(withdrawActions.setSelectedOffering(plan));
  dispatch(withdrawActions.updateFundFilters(filters));
  dispatch(withdrawActions.setFilterApplied(true));
  return true;
}
