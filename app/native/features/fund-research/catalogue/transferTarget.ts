import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {invalidateStore} from '#/features/funds/diySlice';
import {hideMFFactsheet} from '#/features/funds/factsheet';
import {logoOf} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {MF_WITHDRAWAL_STEPS} from '#/features/withdraw/constants';
import {withdrawActions} from '#/features/withdraw/slice';
import {isFundEligibleForSWPOrSTP} from '#/features/withdraw/switchRules';
import {getNavigationRef} from '#/state/navigationRef';
import {dispatch} from '#/state/store';
import type {SwitchOrStpParams} from '../params';

/** Why the fund can't receive this transfer; empty if it can. */
export const objectionToTarget = (selectedFund: FundRecord, transfer: SwitchOrStpParams) =>
  isFundEligibleForSWPOrSTP({
    selectedFund,
    instructionType: transfer.intent,
    frequency: `${transfer.frequency ?? ''}`.toLowerCase(),
    installments: Number(transfer.stpInstallments ?? 0),
    availableWithdrawAmount: transfer.availableAmount,
    day: transfer.day ?? '',
    isFundAlreadyAdded: false,
    switchFromFundId: transfer.fund_id,
  }).disabledReason;

/** Stores the fund as the transfer's target, and goes back to the transfer. */
export function handleInvestInSwitchOrStp(fund: FundRecord, {intent}: SwitchOrStpParams) {
  const investment = {
    fund_scheme_id: fund.ostra_fund_scheme_id,
    fund_scheme_code: fund.ostra_fund_scheme?.fund_scheme_code,
    name: fund.name,
    amc_code: fund.amc_code,
    amc_logo: logoOf(fund),
    assetClassCode: fund.asset_class,
    min_initial_investment_amount:
      intent === WITHDRAW_INTENT_TYPE.SWITCH ? fund.min_investment_multiples : fund.stp?.monthly?.min_amount,
  };
  dispatch(withdrawActions.addFundToCartForSwitchOrStp({investment}));
  dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.WITHDRAW_CUSTOMISE_SWITCH));
  hideMFFactsheet();
  dispatch(invalidateStore());
  getNavigationRef()?.navigate('withdraw_mf', {intent});
}
