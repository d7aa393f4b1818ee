import type {AllocationStrategy} from '#/domain/allocation';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {mapReturnRateAndStrategy, type Strategies} from '#/features/planner/goalDetails';
import {getExistingSavingValue} from '#/features/planner/planHoldings';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {formatPortfolioPayload} from '#/features/portfolio/wealth/holdings';
import {getTrackStatus} from '#/features/portfolio/wealth/wealthSlice';
import {dispatch, getState, type RootState} from '#/state/store';

// What both the wizard and the child's plan need for their planning requests.

const ownFundsValue = (offering: string) =>
  aggregateWealth({
    managed_by: MANAGED_BY.KOVANTRA,
    offering,
    product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
  }).current_value;

/** What a plan holds, here and elsewhere; empty if that is worth nothing. */
export function getPlanHoldings(state: RootState, offeringCode: string) {
  const holdings = getExistingSavingValue(
    formatPortfolioPayload(state, offeringCode),
    ownFundsValue(offeringCode),
  );
  return holdings.some(({amount}) => amount > 0) ? holdings : [];
}

/** The plan's status from the store, or else from the service. Undefined if it can't be loaded. */
export async function loadTrackStatus(offeringCode: string) {
  const held = getState().wealth.goalTrackStatus;
  if (held.offering?.code === offeringCode) return held;
  const answer = await dispatch(
    getTrackStatus({
      offeringCode,
      current_portfolio_value: ownFundsValue(offeringCode),
      current_portfolio: formatPortfolioPayload(getState(), offeringCode),
    }),
  );
  return getTrackStatus.fulfilled.match(answer) ? answer.payload.data : undefined;
}

const {getAssetAllocation, getSelectedAssetAllocation} = assetAllocationActions;

type Question = {
  template: string;
  /** Years until the goal. */
  duration?: number;
  offeringCode?: string;
  currentInvestorId?: string | null;
};

/**
 * Loads a template's strategies, and the plan's saved strategy. If either fails, the list is empty: otherwise
 * the recommended strategy would replace the plan's own.
 */
export async function loadStrategies({
  template,
  duration,
  offeringCode,
  currentInvestorId,
}: Question): Promise<Strategies> {
  const [list, saved] = await Promise.all([
    dispatch(getAssetAllocation({offeringTemplate: template, duration})),
    offeringCode && dispatch(getSelectedAssetAllocation({offeringTemplate: offeringCode, currentInvestorId})),
  ]);
  // The service answers with an empty record if the plan has no saved strategy.
  const own = getSelectedAssetAllocation.fulfilled.match(saved) ? saved.payload.data : undefined;
  if (!getAssetAllocation.fulfilled.match(list) || (offeringCode && own === undefined))
    return {assetAllocationStrategies: []};
  const {assetAllocationStrategies, selectedAssetAllocation} = getState().assetAllocation;
  return {assetAllocationStrategies, selectedAssetAllocation: own?.code ? selectedAssetAllocation : null};
}

/** For an investor's own allocation only the past return is known, not a projected one. */
export const rateOf = (strategy?: AllocationStrategy | null) =>
  Number(strategy?.projected_return_rate ?? strategy?.return_rate) || undefined;

/** Undefined if its return isn't known. With a return of 0 the required SIP would be far too high. */
export function usableStrategy(strategies: Strategies) {
  const strategy = mapReturnRateAndStrategy(strategies);
  return rateOf(strategy) ? strategy : undefined;
}

/** Parameters for the screen of a goal plan. */
export const planScreen = (offering: string, news?: {showSuccessModal: true; isReplan?: true}) => ({
  offering,
  isGoalOffering: true,
  current_value: '0',
  ...news,
});
