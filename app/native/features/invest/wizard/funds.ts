import type {FundEntry, FundSchemeRecord, InvestmentInstructionForm} from '#/domain/instructionForm';
import {getTotalAmount} from '#/features/offerings/amounts';
import {getRebalanceFundsAndAmount} from '#/features/offerings/fundSplit';
import {getFundAmountError} from '../formChecks';

export const logoOf = ({logo_url, amc_logo_url}: FundSchemeRecord) => logo_url || amc_logo_url;

/** The funds that make up for what the selection lacks of the recommended total, with their new amounts. */
export function rebalancedFunds(form: InvestmentInstructionForm, typedId?: number): FundEntry[] {
  if (!(form.amount > 0 && form.amount < getTotalAmount(form.recommendedFundSplit))) return [];
  const {customFunds, shares} = getRebalanceFundsAndAmount(form, typedId);
  return customFunds.flatMap((fund, place) => {
    const amount = fund.amount + (shares[place] ?? 0);
    return amount > fund.amount && !getFundAmountError(form, fund, amount) ? {...fund, amount} : [];
  });
}
