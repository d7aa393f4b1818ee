import {INVEST_FLOWS, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {getNextRoutes} from '#/features/offerings/nextRoutes';

/** The route to a SIP in the core portfolio. Without an amount, investing asks for one. */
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
  // With a plan and no investor, the next screen is always the choice of an account.
  return {name: getNextRoutes(params, INVEST_FLOWS.INVEST) as 'select_product_account', params};
}
