import {type AllocationStrategy, ASSET_ALLOCATION, SELECT_GROWTH_STRATEGY} from '#/domain/allocation';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {isSameData} from '#/domain/utilities';
import {targetRows} from '#/features/invest/strategies/strategy';
import {strategyInvestorId} from '#/features/invest/strategies/useStrategies';
import {useAppSelector} from '#/state/store';
import {getAssetClassPercentages} from '../assetClassShares';

/** Parameters that open the choice of a growth strategy for the long-term plan. Saving one returns here. */
export const STRATEGY_CHOICE = {
  step: SELECT_GROWTH_STRATEGY,
  offeringCode: ALA_CARTE,
  offeringTemplate: ALA_CARTE,
  flow: ASSET_ALLOCATION,
  callbackToken: 'back',
};

export const useAssetClassPercentages = () => useAppSelector(() => getAssetClassPercentages(), isSameData);

/**
 * The primary member's strategy for the long-term plan. The store holds the last loaded one, which may belong to another
 * member or plan.
 */
export const useChosenStrategy = () =>
  useAppSelector(({assetAllocation: {selectedAssetAllocation: saved, savedFor}}) =>
    saved?.code &&
    savedFor === strategyInvestorId() &&
    (saved.offering_template_code ?? ALA_CARTE) === ALA_CARTE
      ? saved
      : undefined,
  );

const USUAL_SHARES = {equity: 70, debt: 20, gold: 10};

/** Whether the family's share of equity is above the usual one, and whether it is above that or the chosen strategy's. */
export function useEquityExcess() {
  const {equityPercent} = useAssetClassPercentages();
  const {equity} = getDesiredShares(useChosenStrategy());
  const isAboveUsual = equityPercent > USUAL_SHARES.equity;
  return {equityPercent, isAboveUsual, isTooHigh: isAboveUsual || equityPercent > equity};
}

/** A strategy's shares of equity, debt and gold in whole percent; without a strategy the usual shares. */
export function getDesiredShares(strategy?: AllocationStrategy) {
  const rows = targetRows(strategy);
  if (!rows.length) return USUAL_SHARES;
  const share = (code: string) => Math.round(rows.find(row => row.assetClassCode === code)?.allocation ?? 0);
  return {equity: share('equity'), debt: share('debt'), gold: share('precious_metals')};
}
