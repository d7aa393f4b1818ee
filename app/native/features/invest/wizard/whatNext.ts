import {INVEST_FLOWS, MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {isPPG} from '#/features/offerings/principalProtection';
import {isAmountInRange} from '../formChecks';
import type {InvestMfState} from '../investMfSlice';
import type {WizardParams} from '../params';

const {INVESTMENT_DETAILS, PRODUCT_FUND_SPLIT, CUSTOMISE_FUNDS, COMPLETE_INVESTMENT_DETAILS} =
  MF_INVESTMENT_STEPS;

export const STEPS: string[] = [
  INVESTMENT_DETAILS,
  PRODUCT_FUND_SPLIT,
  CUSTOMISE_FUNDS,
  COMPLETE_INVESTMENT_DETAILS,
];

export const isModification = ({flow}: WizardParams) => flow === INVEST_FLOWS.MODIFY_INVESTMENT;
export const isShortInvest = (params: WizardParams) =>
  !!(params.skipAmountScreen || params.skipFundSplitScreen);

export type Investor = {isAdvisory: boolean; holdsFunds: boolean; hasStrategy: boolean};

/** What the wizard does without the investor. Each move changes the state so that it isn't the next one again. */
export type Move =
  | 'showAmount'
  | 'showSplit'
  | 'showDetails'
  | 'confirmAmount'
  | 'confirmUsualSip'
  | 'askForSplit'
  | 'passSplit'
  | 'passSplitAsVariant'
  | 'reportControl';

/** The next move, or null while it is the service's turn or the investor's. */
export function whatNext(invest: InvestMfState, investor: Investor): Move | null {
  const {newInvestmentInstructionForm: form, routeParams: params, wizard} = invest;
  // A split that was asked for before the strategy is known would not follow it.
  if (!form || invest.isLoading || invest.hasFailed || !wizard.isStrategyKnown) return null;

  switch (invest.investStep) {
    case INVESTMENT_DETAILS:
      if (wizard.hasPassedAmount || !(invest.skipAmountScreen || params.investSkipAmountScreen)) return null;
      if (form.amount) return isAmountInRange(form) ? 'confirmAmount' : null;
      return params.investSkipAmountScreen && !isPPG(form.fundType) ? 'confirmUsualSip' : null;
    case PRODUCT_FUND_SPLIT:
      // A link can name this step, and so skip the one that checks the amount.
      if (invest.shouldRefreshFundSplit)
        return isModification(params) || isAmountInRange(form) ? 'askForSplit' : 'showAmount';
      return form.recommendedFundSplit.length ? moveOfHolder(invest, investor) : null;
    case CUSTOMISE_FUNDS:
      return null;
    case COMPLETE_INVESTMENT_DETAILS:
      return form.funds.length ? null : 'showSplit';
    default:
      // No step yet: a running instruction has just been loaded.
      return params.updateRecommendation ? 'showSplit' : 'showDetails';
  }
}

/** Investors who hold funds already may be spared the recommendation. */
function moveOfHolder({routeParams: params, wizard}: InvestMfState, investor: Investor): Move | null {
  if (isModification(params) || investor.isAdvisory || !investor.holdsFunds) return null;
  const isInExperiment = params.skip_recommendation || params.skipRiskStrategyModal || !investor.hasStrategy;
  if (params.investSkipRecommendationScreen) return isInExperiment ? 'passSplitAsVariant' : 'passSplit';
  return isInExperiment && !wizard.hasReportedControl ? 'reportControl' : null;
}

/** Whether a growth strategy is offered once the amount is confirmed, before it is split. */
export function shouldOfferStrategy(
  {skipAmountScreen, routeParams: params}: InvestMfState,
  {isAdvisory, hasStrategy}: Investor,
) {
  if (hasStrategy || skipAmountScreen || params.investSkipAmountScreen) return false;
  return isAdvisory || !params.skipRiskStrategyModal;
}

/** Where "back" leads from the split and from the last step: to a step, to "home", or to the screen before. */
export function wayBack({investStep, routeParams: params, wizard}: InvestMfState, hasOwnSelection: boolean) {
  const isUpdate = isModification(params) && params.updateRecommendation;
  if (investStep === PRODUCT_FUND_SPLIT) {
    if (params.skipAmountScreen) return 'home';
    return isUpdate ? 'leave' : INVESTMENT_DETAILS;
  }
  if (isModification(params) && !isUpdate) return 'leave';
  if (hasOwnSelection) return CUSTOMISE_FUNDS;
  return wizard.isRecommendationSkipped ? INVESTMENT_DETAILS : PRODUCT_FUND_SPLIT;
}
