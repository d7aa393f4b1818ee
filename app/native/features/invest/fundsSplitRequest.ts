import type {AllocationStrategy} from '#/domain/allocation';
import type {InvestmentInstructionForm} from '#/domain/instructionForm';
import {MORE_OPTIONS, RECURRING} from '#/domain/investConstants';
import {getCustomFundSplit} from '#/features/offerings/fundSplit';
import {assetAllocationForFundsSplit} from '#/features/offerings/strategies/allocation';

export type FundsSplitArguments = {
  newInvestmentInstructionForm: InvestmentInstructionForm;
  selectedAssetAllocation?: AllocationStrategy | null;
  currentInvestorId?: string;
  offeringTemplate?: string;
  /** Rupees on top of the form's amount. */
  boostedAmount?: number;
  isLevellingEnabled?: boolean;
  isPlanEnabled?: boolean;
  offeringCodeFromParam?: string;
  excludeTransactions?: string[];
};

type SplitQuestion = {offering?: string; amount?: number | string; [further: string]: unknown};
export type FundsSplitRequest = {funds_splits: [SplitQuestion]; direct_funds: boolean};

/** Asks how to split an amount, or tells of the investor's own funds. */
export function getNewFundSplitQueryData(
  {
    newInvestmentInstructionForm: form,
    selectedAssetAllocation: strategy,
    boostedAmount = 0,
    ...flow
  }: FundsSplitArguments,
  {isAdvisory = false}: {isAdvisory?: boolean} = {},
): FundsSplitRequest {
  const recurring = form.instructionType === RECURRING;
  const offering = form.fundType || form.instructionForm.fund_type || flow.offeringCodeFromParam;
  const common = {
    investor_id: flow.currentInvestorId,
    recurring,
    offering,
    offering_template_code: flow.offeringTemplate || offering,
    asset_allocation: strategy
      ? assetAllocationForFundsSplit(strategy.code, strategy.baskets_allocation)
      : null,
    annual_investment_increment_rate: 0,
  };
  const question =
    form.formType === MORE_OPTIONS
      ? {...common, funds_split: getCustomFundSplit(form.funds), is_bse_sip: false}
      : {
          ...common,
          amount: boostedAmount > 0 ? String(boostedAmount + form.amount) : form.amount,
          is_bse_sip: recurring ? undefined : false,
          enforce_levelling: flow.isLevellingEnabled,
          plan_enabled: flow.isPlanEnabled,
          exclude_transactions: flow.excludeTransactions,
        };
  return {funds_splits: [question], direct_funds: isAdvisory};
}
