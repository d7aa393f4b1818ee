import {useStackNavigation} from '#/state/hooks';
import {getState, useAppDispatch} from '#/state/store';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import type {SwitchCartPair, SwitchOutLeg} from '../records';
import {withdrawActions} from '../slice';
import {askToDiscard} from './askToDiscard';

/** The ways to choose a pair's two funds. Before a chosen one is changed, the investor is asked. */
export function usePairFunds({withdrawal, investment}: SwitchCartPair, index: number) {
  const dispatch = useAppDispatch();
  const navigation = useStackNavigation();

  function openHoldings() {
    if (getState().withdrawMf.withdrawStep !== MF_WITHDRAWAL_STEPS.SEARCH_FUND)
      dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.SEARCH_FUND));
  }

  function openCatalogue({amount, amc_code, fund_id}: SwitchOutLeg) {
    const {intent, switchDetails, chosenAccount} = getState().withdrawMf;
    const {installments, frequency, day} = switchDetails;
    const params = {
      flow: intent,
      title: 'Invest',
      skip_payment: false,
      skip_recommendation: false,
      isInvestDIY: true,
      investorId: chosenAccount?.member_id ?? undefined,
      productAccountId: chosenAccount?.id,
      switchOrStpParams: {
        intent,
        stpInstallments: Number(installments),
        availableAmount: Number(amount),
        amc_code,
        frequency,
        fund_id,
        day,
      },
    };
    dispatch(withdrawActions.setPairAwaitingTarget(index));
    navigation.navigate('add_fund', params);
  }

  const change = ({fund_scheme_id, folio_number}: SwitchOutLeg, both: boolean, choose: () => void) =>
    askToDiscard('go change the fund', () => {
      dispatch(
        withdrawActions.resetFundWiseSwitchDetails({
          fund_scheme_id,
          folio_number,
          resetWithdrawalAndInvestFunds: both,
        }),
      );
      choose();
    });

  if (!withdrawal) return {chooseSource: openHoldings};
  const choose = () => openCatalogue(withdrawal);
  return {
    chooseSource: () => change(withdrawal, true, openHoldings),
    chooseTarget: investment ? () => change(withdrawal, false, choose) : choose,
  };
}
