import {INVEST_FLOWS} from '#/domain/investConstants';
import type {WizardParams} from '#/features/invest/params';
import {getOfferingDetails} from '#/features/portfolio/wealth/plans';
import type {RootState} from '#/state/store';
import {isSipHealthly, productAccountIdOf, type TransactionView} from './view';

export type ModifyWay = {
  /** Takes the latest recommended funds in place of the SIP's own. */
  updateRecommendation?: boolean;
  isFromSheet?: boolean;
};

/** What the invest wizard is opened with to change a transaction's instruction. */
export function modifyParams(state: RootState, view: TransactionView, way: ModifyWay = {}): WizardParams {
  const {offering: offeringCode, investorId, transactionId, instructionId, planId} = view;
  return {
    offeringCode,
    offeringTemplate: getOfferingDetails({offeringCode})?.template_code,
    investorId,
    productAccountId: productAccountIdOf(state, investorId),
    transactionId,
    instructionId,
    planId,
    flow: INVEST_FLOWS.MODIFY_INVESTMENT,
    stepup: view.annualIncrementRate,
    nextSipIncrementDate: view.nextSipIncrementDate,
    isUnpaid: view.canPay,
    ...(way.isFromSheet &&
      isSipHealthly(view) && {
        unHealthyFunds: JSON.stringify(view.unHealthyFundList),
        isSipHealthlyFlow: true,
      }),
    ...(way.updateRecommendation && {
      updateRecommendation: true,
      transactionOn: view.transactionOn,
      unHealthyFunds: '[]',
      isSipHealthlyFlow: true,
    }),
  };
}
