import {INVEST_FLOWS, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {getNextRoutes} from '#/features/offerings/nextRoutes';

/** Into a SIP of the core portfolio. Without an amount, investing asks for one. */
export function investRoute(amount?: number) {
  const params = {
    flow: INVEST_FLOWS.INVEST,
    title: 'Invest',
    offeringTemplate: ALA_CARTE,
    offeringCode: ALA_CARTE,
    instructionType: 'recurring',
    skipRiskStrategyModal: true,
    hide_future_value: true,
    isFinancialPlanInstruction: true,
    isSipHealthlyFlow: false,
    ...(!!amount && {
      from: INVEST_FLOWS.FIX_OFF_TRACK,
      recommended: RECOMMENDED_PREFILL,
      investSkipRecommendationScreen: true,
      investSkipAmountScreen: true,
      amount,
    }),
  };
  // The plan is given, and the investor isn't.
  return {name: getNextRoutes(params, INVEST_FLOWS.INVEST) as 'select_product_account', params};
}
