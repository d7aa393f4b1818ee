import {dispatch, getState, type RootState} from '#/state/store';
import {getExpectedWithdrawalDate, sumOf} from '../cart';
import {MF_WITHDRAWAL_FLOW, MF_WITHDRAWAL_STEPS} from '../constants';
import {customiseFundSplit} from '../recommendation';
import type {FinalisedWithdrawLine, WithdrawHolding, WithdrawSplitLine} from '../records';
import {withdrawActions} from '../slice';
import type {Verdict} from './amountState';

const {SEARCH_FUND, WITHDRAW_CUSTOMISE, WITHDRAW_FUND_SPLIT} = MF_WITHDRAWAL_STEPS;

export function navigateToFundSplitScreen(amount: number, verdict: Verdict) {
  const {transactionWithdrawJsonResponse: form, userEnteredWithdrawAmount} = getState().withdrawMf;
  const isLongTerm = userEnteredWithdrawAmount === form?.current_value_long_term;
  dispatch(withdrawActions.setTaxWithdrawalOptionSelected(isLongTerm));
  if (verdict.kind === 'optimised') {
    dispatch(withdrawActions.setTaxModalShown(false));
    dispatch(withdrawActions.clearUserInputRecommendation());
    if (form?.withdrawal_scheduled_or_in_progress) return void dispatch(withdrawActions.setStep(SEARCH_FUND));
  } else dispatch(withdrawActions.setWithdrawFlow(MF_WITHDRAWAL_FLOW.RECOMMENDED));
  dispatch(withdrawActions.setWithdrawAmount(amount));
  dispatch(withdrawActions.setStep(WITHDRAW_FUND_SPLIT));
}

/** The lines for the investor's own amount, or for the long-term value once that is taken. */
export function chosenLines({withdrawMf}: RootState) {
  const {recommendedWithdrawJson: advised, recommendedWithdrawForUserInputJson: own} = withdrawMf;
  if (!advised || !withdrawMf.transactionWithdrawJsonResponse) return undefined;
  return (withdrawMf.isTaxOptimizedWithdrawFlowEnabled ? advised : (own ?? advised)).withdraw_splits;
}

export const totalOf = (lines: readonly WithdrawSplitLine[] = []) =>
  sumOf(lines.map(line => line.withdrawal_amount));

export const finalisedLines = (lines: readonly WithdrawSplitLine[], holdings?: readonly WithdrawHolding[]) =>
  lines.map(
    ({folio_number, fund_scheme, fund_scheme_id, withdraw_by, value}): FinalisedWithdrawLine => ({
      folio_number,
      fund_scheme_code: fund_scheme.code,
      withdraw_by,
      expected_withdrawal_date: getExpectedWithdrawalDate(holdings, folio_number, fund_scheme.code),
      value,
      fund_scheme_id,
      name: fund_scheme.name,
      logo: fund_scheme.logo_url,
    }),
  );

/** Puts the chosen recommendation into the cart. */
export function handleWithdrawCustomise(opensCart = true) {
  const lines = chosenLines(getState());
  if (!lines) return;
  const holdings = getState().withdrawMf.transactionWithdrawJsonResponse?.investments;
  dispatch(withdrawActions.setInitialCustomiseFundSplitData(customiseFundSplit(lines, holdings)));
  if (opensCart) dispatch(withdrawActions.setStep(WITHDRAW_CUSTOMISE));
}
