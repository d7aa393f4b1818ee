import {getState, useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {createTaxOnWithdrawPayload} from '../cart';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import type {FinalisedWithdrawLine} from '../records';
import {callCommunicationDetails, callTaxOnWithdraw, withdrawActions} from '../slice';

function investorAndPlan() {
  const {chosenAccount, selectedOffering} = getState().withdrawMf;
  return {
    investor_id: chosenAccount?.member_id ?? '',
    offering: selectedOffering?.code ?? '',
  };
}

/** Where the password for these folios can go. */
export const askForContacts = (lines: readonly FinalisedWithdrawLine[]) =>
  callCommunicationDetails({
    ...investorAndPlan(),
    funds_details: lines.map(({folio_number, fund_scheme_id}) => ({folio_number, fund_scheme_id})),
  });

/** For a plan too, this is the tax on one payment. */
const askForTax = (lines: readonly FinalisedWithdrawLine[]) =>
  callTaxOnWithdraw({
    start_date: null,
    ...investorAndPlan(),
    duration: 12,
    recurring: '0',
    funds_split_withdraw: createTaxOnWithdrawPayload(lines),
  });

/** Ends the choice of funds: `const [openSummary, isOpening] = useOpenSummary()`. These lines become the order. */
export function useOpenSummary({waitsForTax = true} = {}) {
  const dispatch = useAppDispatch();
  return useOnePress(async (isCurrent, lines: FinalisedWithdrawLine[], amount: number) => {
    dispatch(withdrawActions.setFinialisedWithdrawSplitData(lines));
    const tax = dispatch(askForTax(lines));
    dispatch(askForContacts(lines));
    if (waitsForTax) await tax;
    if (!isCurrent()) return;
    dispatch(withdrawActions.setWithdrawAmount(amount));
    dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.WITHDRAW_SUMMARY));
  });
}
