import type {IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {GAINS_PERCENTAGE, MIN_WITHDRAW_AMOUNT, MINIMUM_GAINS} from '../constants';
import {enableForOffering} from '../projection';
import {calculateExpectedExitLoadAmount, getBoundaryValue} from '../recommendation';
import type {RecommendedWithdrawSplit} from '../records';
import {callRecommendedWithdrawJson, callRecommendedWithdrawUserInputJson, withdrawActions} from '../slice';
import {getOptimizationTaxChartData} from '../taxChart';
import type {Verdict} from './amountState';

export type Costs = ReturnType<typeof costsOf>;

/** The two taxes and the exit load of a recommendation, and their sum. */
export function costsOf(recommendation: RecommendedWithdrawSplit | null) {
  const exitLoad = calculateExpectedExitLoadAmount(recommendation?.withdraw_splits);
  const slices = getOptimizationTaxChartData(recommendation?.estimated_taxes, exitLoad);
  const isKnown = !!recommendation?.estimated_taxes;
  const [longTermTax = 0, shortTermTax = 0] = slices.map(({value}) => value);
  return {
    isKnown,
    slices,
    longTermTax,
    shortTermTax,
    exitLoad,
    total: longTermTax + shortTermTax + exitLoad,
  };
}

/** Whether the long-term part alone is near enough to the amount to be advised in its place. */
export const isLTCGPresentAndBoundaryCondition = (longTermValue: number, amount: number) =>
  longTermValue >= MIN_WITHDRAW_AMOUNT && longTermValue < amount && getBoundaryValue(longTermValue, amount);

export const isWorthAdvising = (extraCost: number, amount: number) =>
  extraCost >= Math.max(MINIMUM_GAINS, GAINS_PERCENTAGE * amount);

/** In which form the growth that a withdrawal forgoes is shown, if at all. */
export function opportunityCostForm(amount: number, wealth: number, templateCode?: string) {
  if (!enableForOffering(templateCode)) return undefined;
  if (amount > 0.1 * wealth && wealth >= 25_000) return 'full';
  return amount > 0.05 * wealth || wealth >= 5_000 ? 'small' : undefined;
}

/** Leaves the recommendations for this amount in the store. There is no verdict unless every answer came. */
export async function checkTaxOptimisation(
  amount: number,
  isCurrent: IsCurrent,
): Promise<Verdict | undefined> {
  const {withdrawMf} = getState();
  const investor_id = withdrawMf.chosenAccount?.member_id;
  const offering = withdrawMf.selectedOffering?.code;
  const form = withdrawMf.transactionWithdrawJsonResponse;
  if (!form || !investor_id || !offering) return;

  const ask = async (request: typeof callRecommendedWithdrawJson, amount: number | string) => {
    const result = await dispatch(request({offering, investor_id, amount}));
    return isCurrent() && request.fulfilled.match(result) ? costsOf(result.payload) : undefined;
  };

  if (isLTCGPresentAndBoundaryCondition(form.current_value_long_term, amount)) {
    const longTerm = await ask(callRecommendedWithdrawJson, String(form.current_value_long_term));
    const own = longTerm && (await ask(callRecommendedWithdrawUserInputJson, amount));
    if (!longTerm || !own) return;
    const extraCost = own.total - longTerm.total;
    if (isWorthAdvising(extraCost, amount)) {
      dispatch(withdrawActions.setTaxModalShown(true));
      dispatch(withdrawActions.setUserEnteredWithdrawAmount(amount));
      return {kind: 'notOptimised', extraCost};
    }
  }
  return (await ask(callRecommendedWithdrawJson, amount)) && {kind: 'optimised', extraCost: 0};
}
