import {getState, useAppDispatch} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {createTaxOnWithdrawPayload} from '../cart';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import type {FinalisedWithdrawLine} from '../records';
import {callCommunicationDetails, callTaxOnWithdraw, withdrawActions} from '../slice';

function investorAndPlan() {
  const {user, withdrawMf} = getState();
  return {
    investor_id: user.selectedProductAccount?.member_id ?? '',
    offering: withdrawMf.selectedOffering?.code ?? '',
  };
}

/** Where the password for these folios can go. */
export const askForContacts = (lines: readonly FinalisedWithdrawLine[]) =>
  callCommunicationDetails({
    ...investorAndPlan(),
    funds_details: lines.map(({folio_number, fund_scheme_id}) => ({folio_number, fund_scheme_id})),
  });

/** Also of a plan, it is the tax on one payment. */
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
    if (waitsForTax) await tax;
    if (!isCurrent()) return;
    dispatch(askForContacts(lines));
    dispatch(withdrawActions.setWithdrawAmount(amount));
    dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.WITHDRAW_SUMMARY));
  });
}
