import type {AllocationStrategy} from '#/domain/allocation';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {mapReturnRateAndStrategy, type Strategies} from '#/features/planner/goalDetails';
import {getExistingSavingValue} from '#/features/planner/planHoldings';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {formatPortfolioPayload} from '#/features/portfolio/wealth/holdings';
import {getTrackStatus} from '#/features/portfolio/wealth/wealthSlice';
import {dispatch, getState, type RootState} from '#/state/store';

// What the wizard and the child's plan both need to know before they ask the planning service.

const ownFundsValue = (offering: string) =>
  aggregateWealth({
    managed_by: MANAGED_BY.KOVANTRA,
    offering,
    product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
  }).current_value;

/** What a plan holds, here and elsewhere; an empty list when that is worth nothing. */
export function getPlanHoldings(state: RootState, offeringCode: string) {
  const holdings = getExistingSavingValue(
    formatPortfolioPayload(state, offeringCode),
    ownFundsValue(offeringCode),
  );
  return holdings.some(({amount}) => amount > 0) ? holdings : [];
}

/** The status that is held, if it is this plan's, or else the service's. Nothing when that can't be had. */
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
  /** Years to the goal. */
  duration?: number;
  offeringCode?: string;
  currentInvestorId?: string | null;
};

/**
 * A template's strategies, and the one that is saved for the plan. What the store holds of another plan doesn't count.
 * There are none when either call fails: the recommended one would take the place of the plan's own.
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
  // For a plan without a strategy the service answers an empty record.
  const own = getSelectedAssetAllocation.fulfilled.match(saved) ? saved.payload.data : undefined;
  if (!getAssetAllocation.fulfilled.match(list) || (offeringCode && own === undefined))
    return {assetAllocationStrategies: []};
  const {assetAllocationStrategies, selectedAssetAllocation} = getState().assetAllocation;
  return {assetAllocationStrategies, selectedAssetAllocation: own?.code ? selectedAssetAllocation : null};
}

/** The investor's own allocation has no projection, only its past. */
export const rateOf = (strategy?: AllocationStrategy | null) =>
  Number(strategy?.projected_return_rate ?? strategy?.return_rate) || undefined;

/** Nothing where no return is known: money that earns nothing would ask for a far higher SIP. */
export function usableStrategy(strategies: Strategies) {
  const strategy = mapReturnRateAndStrategy(strategies);
  return rateOf(strategy) ? strategy : undefined;
}

/** The parameters of a goal plan's wealth screen. */
export const planScreen = (offering: string, news?: {showSuccessModal: true; isReplan?: true}) => ({
  offering,
  isGoalOffering: true,
  current_value: '0',
  ...news,
});
