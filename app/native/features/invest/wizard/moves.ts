import {INSTRUCTION_DRAFT, USER_PROPERTIES} from '#/domain/accountConstants';
import {fromIndianClock, indianClock} from '#/domain/indianTime';
import type {FundEntry} from '#/domain/instructionForm';
import {
  CUSTOMISE_ACTIONS,
  INVEST_FLOWS,
  MF_INVESTMENT_STEPS,
  MF_INVESTMENT_TYPES,
  MORE_OPTIONS,
  ONE_CLICK,
} from '#/domain/investConstants';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {updateUserData} from '#/features/portfolio/user/userActions';
import {hasOfferings} from '#/features/portfolio/wealth/wealthStatus';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {pause} from '#/services/poll';
import {dispatch, getState, type RootState} from '#/state/store';
import {getRecommendedFundSplit, investActions} from '../investMfSlice';
import {wizardEvents} from './events';
import {rebalancedFunds} from './funds';
import {LAST_SIP_DAY} from './schedule';
import {formOf, guardInvestment, hasOwnSelection, investorOf} from './selectors';
import {isModification, isShortInvest, type Move, shouldOfferStrategy, whatNext} from './whatNext';

const {INVESTMENT_DETAILS, PRODUCT_FUND_SPLIT, CUSTOMISE_FUNDS, COMPLETE_INVESTMENT_DETAILS} =
  MF_INVESTMENT_STEPS;
const {remember} = investActions;

const USUAL_SIP = 10_000;
const LEVELLING_PAUSE = 1000;

export const setNextStep = (step: string) => void dispatch(investActions.setStep(step));

/** The service keeps the unfinished investment, for a reminder. */
export function updateInstructionDraft() {
  const {newInvestmentInstructionForm: form, routeParams: params} = getState().investMf;
  if (!form || params.flow !== INVEST_FLOWS.INVEST) return;
  const data = {
    offering: form.fundType,
    offering_template: params.offeringTemplate,
    instruction_type: form.instructionType,
    amount: form.amount,
    investor_id: params.investorId,
    product_account_id: params.productAccountId,
    flow: INVEST_FLOWS.INVEST,
    created_at: `${new Date().toISOString().slice(0, 19)}Z`,
  };
  dispatch(updateUserData({type: INSTRUCTION_DRAFT, data}));
}

/** Asks for a fund split. Resolves with whether the answer came while the same investment was under way. */
async function callFundSplitAPI({formType = ONE_CLICK, boostedAmount = 0, withDraft = true} = {}) {
  const {investMf} = getState();
  const {newInvestmentInstructionForm: form, routeParams: params} = investMf;
  if (!form) return false;
  const isCurrent = guardInvestment();
  const result = await dispatch(
    getRecommendedFundSplit({
      newInvestmentInstructionForm: {...form, formType},
      selectedAssetAllocation: investMf.wizard.strategy,
      currentInvestorId: params.investorId,
      offeringTemplate: investMf.offeringTemplate,
      boostedAmount,
      isLevellingEnabled: investMf.wizard.isLevellingEnabled,
      isPlanEnabled: hasOfferings(),
      offeringCodeFromParam: params.offeringCode,
      excludeTransactions:
        isModification(params) && params.transactionId ? [params.transactionId] : undefined,
    }),
  );
  if (!isCurrent()) return false;
  if (withDraft) updateInstructionDraft();
  return getRecommendedFundSplit.fulfilled.match(result);
}

// The amount

/** Goes on to the split, unless a growth strategy is to be offered first. */
export function confirmAmount(amount: number): 'offerStrategy' | 'split' {
  dispatch(investActions.setInvestmentAmount(amount));
  dispatch(investActions.setShouldRefreshFundSplit(true));
  dispatch(remember({hasPassedAmount: true}));
  const state = getState();
  const {paymentSchedule, sipDate} = state.investMf.routeParams;
  if (isShortInvest(state.investMf.routeParams)) {
    if (paymentSchedule) dispatch(investActions.setPaymentLumpsumSchedule(paymentSchedule));
    if (sipDate && sipDate >= 1 && sipDate <= LAST_SIP_DAY)
      dispatch(
        investActions.setMonthlySipDate(fromIndianClock(indianClock().startOf('day').date(sipDate)).toJSON()),
      );
  }
  if (state.investMf.wizard.isAssetAllocationSupported) {
    if (shouldOfferStrategy(state.investMf, investorOf(state))) return 'offerStrategy';
    if (!state.investMf.skipAmountScreen && !state.investMf.routeParams.investSkipAmountScreen)
      dispatch(assetAllocationActions.setIsAllocationSelected(true));
  }
  setNextStep(PRODUCT_FUND_SPLIT);
  return 'split';
}

// The split

/** Whatever was selected in between, the recommendation on the screen is what is invested. */
export function acceptRecommendation() {
  dispatch(investActions.resetCustomFundSplit());
  setNextStep(COMPLETE_INVESTMENT_DETAILS);
}

export function customiseRecommendation() {
  dispatch(investActions.resetCustomFundSplit());
  handleCustomise();
}

/** Resolves with whether the funds were split anew. */
export async function changeLevelling(isLevellingEnabled: boolean) {
  const isCurrent = guardInvestment();
  await pause(LEVELLING_PAUSE);
  if (!isCurrent() || getState().investMf.investStep !== PRODUCT_FUND_SPLIT) return false;
  dispatch(remember({isLevellingEnabled}));
  dispatch(updateUserData({type: USER_PROPERTIES, data: {enforce_levelling: isLevellingEnabled}}));
  wizardEvents.levellingToggled(isLevellingEnabled);
  // Marks the funds on the screen as outdated: should the call fail, they would be those of the other choice.
  updateWithRecommendation();
  return callFundSplitAPI({withDraft: false});
}

// The investor's own selection

export function handleCustomise() {
  dispatch(investActions.copyFundIntoCustomiseSelection());
  setNextStep(CUSTOMISE_FUNDS);
}

export function setFundAmount(fund: FundEntry, amount: number) {
  wizardEvents.selectionChanged(CUSTOMISE_ACTIONS.AMOUNT_CHANGE);
  dispatch(investActions.updateCustomisedFund({fund, amount}));
}

/**
 * Brings the selection back to the recommended total after a removal, if the investor wants that. The fund whose amount was
 * just typed keeps it. Returns whether anything changed.
 */
export function handleRebalanceFundsAmount(typedId?: number): boolean {
  const {investMf} = getState();
  const {newInvestmentInstructionForm: form, wizard} = investMf;
  if (!form || !hasOwnSelection(investMf) || !wizard.isRebalanceEnabled || !wizard.isFundRemoved)
    return false;
  const funds = rebalancedFunds(form, typedId);
  for (const fund of funds) setFundAmount(fund, fund.amount);
  // A fund at its limit leaves its share to the others.
  if (funds.length) handleRebalanceFundsAmount(typedId);
  return funds.length > 0;
}

/** The selection as it stands is what is invested, also an unchanged one. */
export function handleInvestFund() {
  const {investMf} = getState();
  const {newInvestmentInstructionForm: form, routeParams} = investMf;
  if (!form) return;
  const isOwn = hasOwnSelection(investMf);
  const formType = isOwn ? MORE_OPTIONS : form.formType;
  dispatch(investActions.setCustomSelectedFunds(formType));
  if (isOwn && !isModification(routeParams)) wizardEvents.selectionConfirmed(form);
  // Asked for a recommendation, the service would answer with other funds than those on the screen.
  if (formType === MORE_OPTIONS) callFundSplitAPI({formType, withDraft: false});
  setNextStep(COMPLETE_INVESTMENT_DETAILS);
}

// The last step

/** Resolves with whether the SIP was raised. */
export async function confirmBoostInvestment(percent: number, boostedAmount: number) {
  wizardEvents.boostOpted(percent);
  const isBoosted = (await callFundSplitAPI({boostedAmount})) && getState().investMf.isAmountBoosted;
  if (isBoosted) dispatch(investActions.setAnnualInvestmentIncrement(percent / 100));
  return isBoosted;
}

export function updateWithRecommendation() {
  dispatch(investActions.setShouldRefreshFundSplit(true));
}

// What the wizard does by itself

const reportGroup = (group: string) => setAmplitudeUserProps({exp_invest_skip_recommendation_screen: group});

function passSplit() {
  dispatch(remember({isRecommendationSkipped: true}));
  acceptRecommendation();
}

const moves: Record<Move, () => unknown> = {
  showAmount: () => setNextStep(INVESTMENT_DETAILS),
  showSplit: () => setNextStep(PRODUCT_FUND_SPLIT),
  showDetails: () => setNextStep(COMPLETE_INVESTMENT_DETAILS),
  confirmAmount: () => confirmAmount(formOf(getState())?.amount ?? 0),
  confirmUsualSip() {
    dispatch(investActions.setInstructionType(MF_INVESTMENT_TYPES.SIP));
    confirmAmount(USUAL_SIP);
  },
  askForSplit: () => callFundSplitAPI(),
  passSplit,
  passSplitAsVariant() {
    reportGroup('variant');
    passSplit();
  },
  reportControl() {
    reportGroup('control');
    dispatch(remember({hasReportedControl: true}));
  },
};

export const nextMove = (state: RootState) => whatNext(state.investMf, investorOf(state));

/** Moves on until it is the service's turn or the investor's. */
export function makeMoves() {
  for (let move = nextMove(getState()); move; move = nextMove(getState())) moves[move]();
}
