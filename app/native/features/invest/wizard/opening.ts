import {ASSET_ALLOCATION} from '#/domain/allocation';
import {
  INVEST_FLOWS,
  INVEST_INTENT_EXPERIMENT_NAME,
  INVESTMENT_TYPE_MAP,
  MF_INVESTMENT_STEPS,
  RECOMMENDED_MAP,
} from '#/domain/investConstants';
import {accountOf} from '#/domain/members';
import {eventSurveyActions} from '#/features/engagement/survey/eventSurveySlice';
import {isFeatureSupported} from '#/features/offerings/fundSplit';
import {investGate} from '#/features/offerings/gates';
import {getUserProperties} from '#/features/offerings/plans';
import {
  assetAllocationActions,
  getSelectedAssetAllocation,
  isStrategy,
} from '#/features/offerings/strategies/assetAllocationSlice';
import {paymentActions} from '#/features/payments/paymentSlice';
import {upiPaymentActions} from '#/features/payments/upi/slice';
import {MINIMUM_INVESTMENT_AMOUNT} from '#/features/planner/goalConstants';
import {userActions} from '#/features/portfolio/user/userSlice';
import {UserOfferingPlanStatus} from '#/features/portfolio/wealth/plans';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {quietly} from '#/services/quietly';
import {getRemoteValue} from '#/services/remoteConfig';
import {dispatch, getState} from '#/state/store';
import {investActions} from '../investMfSlice';
import type {WizardParams} from '../params';
import {getPlan, guardInvestment} from './selectors';
import {isModification, isShortInvest, STEPS} from './whatNext';

const AB_TEST_INVEST_RETURNS_CALC = 'ab_test_invest_returns_calc';
export const SHOW_FUTURE_VALUE = 'show_future_value';
export const AUTO_REBALANCE = 'fund_split_amount_recalculation';

let showings = 0;

/** `isInvestDiy` alone doesn't tell it: opening any factsheet sets that. */
function isFundChosen(params: WizardParams) {
  const {isInvestDiy, investStep, formQuestion, wizard} = getState().investMf;
  const isFresh = isInvestDiy && investStep === MF_INVESTMENT_STEPS.CUSTOMISE_FUNDS && !wizard.id;
  const isTheirs =
    !!formQuestion && 'investor_id' in formQuestion && formQuestion.investor_id === params.investorId;
  return isFresh && isTheirs && !isModification(params);
}

/** Begins an investment. Returns its id and the function that closes it; undefined if the investment can't be made. */
export function openWizard(params: WizardParams) {
  const {investorId = '', productAccountId, offeringCode, transactionId = ''} = params;
  const variant = getRemoteValue(SHOW_FUTURE_VALUE, 'boolean') ? 'variant' : 'control';
  setAmplitudeUserProps({[AB_TEST_INVEST_RETURNS_CALC]: variant});

  const isOneFund = isFundChosen(params);
  const account = accountOf(getState(), investorId, productAccountId);
  const hasSubject =
    isOneFund || (isModification(params) ? transactionId && params.instructionId : offeringCode);
  if (!account || !hasSubject || !investGate(getState(), account, isOneFund).isOpen) return undefined;

  for (const slice of [eventSurveyActions, assetAllocationActions, paymentActions, upiPaymentActions])
    dispatch(slice.invalidate());
  if (!isOneFund) dispatch(investActions.invalidate());
  dispatch(userActions.setSelectedProductAccount(account));
  const id = ++showings;
  dispatch(
    investActions.remember({
      id,
      isLevellingEnabled: !!getUserProperties(getState()).enforce_levelling,
      isRebalanceEnabled: !!getRemoteValue(AUTO_REBALANCE, 'boolean'),
    }),
  );

  if (isModification(params)) {
    dispatch(investActions.init({fundType: offeringCode, template: params.offeringTemplate}));
    dispatch(investActions.setIsUpdateFundRecommendation(!!params.updateRecommendation));
    dispatch(investActions.fetchEditTransactionDetails({investorId, transactionId}));
  } else if (!isOneFund) beginInvestment(params);
  markGoal(params);
  followParams(params);
  checkSelectedAllocation();

  const leavesNothing =
    isOneFund ||
    isModification(params) ||
    isShortInvest(params) ||
    params.investSkipAmountScreen ||
    params.from === INVEST_FLOWS.ADVISORY_INVEST;
  function close() {
    const {id: current} = getState().investMf.wizard;
    if (current && current !== id) return;
    // Home shows all investors again. If a screen below lets choose the investor, it keeps its own choice.
    dispatch(userActions.invalidateCurrentInvestor());
    // Without an id the store was emptied already: on the way home, or for a fund with which the next investment begins.
    if (!current || !leavesNothing) return;
    dispatch(investActions.invalidate());
    dispatch(assetAllocationActions.invalidate());
  }
  return {id, close};
}

const isForGoal = ({from}: WizardParams) =>
  from === INVEST_FLOWS.GOAL_CREATION || from === INVEST_FLOWS.FIX_OFF_TRACK;

function beginInvestment(params: WizardParams) {
  const {offeringCode, offeringTemplate: template, skipAmountScreen, skipFundSplitScreen} = params;
  const shouldPrefill = !isForGoal(params) && !!getRemoteValue(INVEST_INTENT_EXPERIMENT_NAME, 'boolean');
  const type = params.instructionType || (shouldPrefill && RECOMMENDED_MAP[params.recommended ?? 0]) || '';
  dispatch(investActions.remember({shouldPrefillInstructionType: shouldPrefill}));
  dispatch(
    investActions.init({
      fundType: offeringCode,
      template,
      step: MF_INVESTMENT_STEPS.INVESTMENT_DETAILS,
      instructionType: params.from === INVEST_FLOWS.GOAL_CREATION ? undefined : INVESTMENT_TYPE_MAP[type],
      skipAmountScreen,
      skipFundSplitScreen,
    }),
  );
  dispatch(
    investActions.callTransactionNewJson({
      investor_id: params.investorId,
      offering: getPlan()?.status === UserOfferingPlanStatus.DRAFT ? template : offeringCode,
      offering_template_code: template,
    }),
  );
}

function markGoal(params: WizardParams) {
  if (!isForGoal(params)) return;
  const isNew = params.from === INVEST_FLOWS.GOAL_CREATION;
  dispatch(isNew ? investActions.setIsGoalCreation(true) : investActions.setIsGoalFixOffTrack(true));
  dispatch(investActions.setShowRecommendedBanner(true));
  const isTooLittle = params.amount !== undefined && params.amount < MINIMUM_INVESTMENT_AMOUNT;
  dispatch(investActions.setIsAmountLessThanMinimumInvestmentAmount(isTooLittle));
}

export async function checkSelectedAllocation() {
  const {investMf, user} = getState();
  const {fundType, offeringTemplate} = investMf;
  const currentInvestorId = investMf.routeParams.investorId;
  const isCurrent = guardInvestment();
  const isSupported = isFeatureSupported(user.offerings, offeringTemplate, ASSET_ALLOCATION);
  dispatch(investActions.remember({isAssetAllocationSupported: isSupported, hasStrategyFailed: false}));
  if (isSupported) {
    const saved = await quietly(() =>
      dispatch(getSelectedAssetAllocation({offeringTemplate: fundType, currentInvestorId})),
    );
    if (!isCurrent()) return;
    if (!getSelectedAssetAllocation.fulfilled.match(saved))
      return void dispatch(investActions.remember({hasStrategyFailed: true}));
    const {data} = saved.payload;
    if (isStrategy(data)) dispatch(investActions.remember({strategy: data}));
    await dispatch(assetAllocationActions.getAssetAllocation({offeringTemplate, currentInvestorId}));
  }
  if (isCurrent()) dispatch(investActions.remember({isStrategyKnown: true}));
}

/**
 * Takes the parameters of the opening, and those that a screen brings on its way back. Each step or refresh in them is
 * carried out once.
 */
export function followParams({step, shouldRefreshFundSplit, ...params}: WizardParams) {
  dispatch(investActions.setRouteParams(params));
  if (step && STEPS.includes(step)) dispatch(investActions.setStep(step));
  if (shouldRefreshFundSplit) dispatch(investActions.setShouldRefreshFundSplit(true));
}

/** Whether a route's parameters mean another investment than the one under way. */
export function isAnotherInvestment(params: WizardParams) {
  const {routeParams: known, fundType} = getState().investMf;
  return (
    params.investorId !== known.investorId ||
    params.productAccountId !== known.productAccountId ||
    isModification(params) !== isModification(known) ||
    params.transactionId !== known.transactionId ||
    (params.offeringCode ?? fundType) !== fundType ||
    params.amount !== known.amount
  );
}
