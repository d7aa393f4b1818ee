import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {getExpectedWithdrawalDate} from '../cart';
import {callTransactionWithdrawJson, withdrawActions} from '../slice';
import {creditDayOf} from '../summary';

type Line = {folio_number: string; fund_scheme_code: string; expected_withdrawal_date?: string};

/**
 * Asks anew when the money will come, for a summary that was opened on an earlier day. Resolves with the day if it is another
 * than the one shown.
 */
export async function renewCreditDay() {
  const {chosenAccount, selectedOffering, finalisedWithdrawFundSplit, customiseWithdrawFundSplit} =
    getState().withdrawMf;
  const form = {investor_id: chosenAccount?.member_id ?? '', offering: selectedOffering?.code ?? ''};
  await quietly(() => dispatch(callTransactionWithdrawJson({...form, include: 'switch_fund'})));

  const {withdrawFundsList} = getState().withdrawMf;
  const renew = <Dated extends Line>(line: Dated): Dated => ({
    ...line,
    expected_withdrawal_date:
      getExpectedWithdrawalDate(withdrawFundsList, line.folio_number, line.fund_scheme_code) ??
      line.expected_withdrawal_date,
  });
  const lines = (finalisedWithdrawFundSplit ?? []).map(renew);
  dispatch(withdrawActions.setFinialisedWithdrawSplitData(lines));
  if (customiseWithdrawFundSplit)
    dispatch(withdrawActions.updateFundCart(customiseWithdrawFundSplit.map(renew)));
  const day = creditDayOf(lines);
  return day === creditDayOf(finalisedWithdrawFundSplit) ? undefined : day;
}
