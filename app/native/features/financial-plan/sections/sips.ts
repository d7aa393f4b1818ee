import {EVERY_MONTH, INVEST, INVEST_FLOWS, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {ALA_CARTE} from '#/domain/offeringConstants';
import {numberIn} from '#/features/planner/plan/answers';
import type {RootState} from '#/state/store';

/** The way into a SIP for the plan. With an amount, the questions that it answers are skipped. */
export const planInvestParams = (amount?: number) => ({
  flow: INVEST,
  title: 'Invest',
  offeringTemplate: ALA_CARTE,
  offeringCode: ALA_CARTE,
  instructionType: 'recurring',
  skipRiskStrategyModal: true,
  hide_future_value: true,
  isFinancialPlanInstruction: true,
  ...(amount !== undefined && {
    from: INVEST_FLOWS.FIX_OFF_TRACK,
    recommended: RECOMMENDED_PREFILL,
    investSkipRecommendationScreen: true,
    investSkipAmountScreen: true,
    amount,
  }),
});

/** The members who have monthly instructions, each with their sum. */
export function sipsByInvestor({user, transactions}: RootState) {
  const monthly = (transactions.allTransactions?.transactions ?? []).filter(
    ({instruction_type, in_progress}) => instruction_type === EVERY_MONTH && !in_progress,
  );
  return (user.userDetailsResponse?.members ?? []).flatMap(({id, display_name}) => {
    const own = monthly.filter(({investor_id}) => investor_id === id);
    const value = own.reduce((sum, {total_amount}) => sum + numberIn(total_amount), 0);
    return own.length ? [{id, name: display_name, value}] : [];
  });
}
