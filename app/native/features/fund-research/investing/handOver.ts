import {withLoader} from '#/components/overlay/useLoader';
import type {FundEntry} from '#/domain/instructionForm';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {guardFactsheet, hideMFFactsheet} from '#/features/funds/factsheet';
import type {FundRecordV1} from '#/features/funds/listing';
import {callTransactionNewJson, investActions} from '#/features/invest/investMfSlice';
import {getOfferingDetails, UserOfferingPlanStatus} from '#/features/portfolio/wealth/plans';
import type {IsCurrent} from '#/state/guard';
import {dispatch} from '#/state/store';

/** What the investor confirms in the sheet. Plan and type are only set if they could choose them. */
export type FundChoice = {
  selectedAddFund: FundRecordV1 & {amount: number};
  selectedOption?: {key: string};
  instructionType?: {key: string; value: string};
};

/** Adds the fund to the current investment. */
export const addToSelection = ({selectedAddFund: fund}: FundChoice) =>
  dispatch(investActions.updateCustomisedFund({fund: fund as FundEntry, amount: fund.amount}));

/**
 * Prepares a new investment in this fund, and closes the factsheet. Resolves with the plan's parameters for
 * the wizard; undefined if the plan or its form can't be found, or if the investor has left.
 */
export async function startOneFundInvestment(
  choice: FundChoice,
  {offeringCode, investorId}: {offeringCode: string; investorId: string},
  isCurrent: IsCurrent,
) {
  const plan = getOfferingDetails({offeringCode});
  const template = plan?.template_code;
  if (!plan?.code || !template || !choice.instructionType) return undefined;

  const isStillOpen = guardFactsheet();
  // Remove everything that an abandoned investment has left in the store.
  dispatch(investActions.invalidate());
  dispatch(investActions.setIsInvestDiy(true));
  dispatch(investActions.init({fundType: plan.code, template}));
  const answer = await withLoader(
    dispatch(
      callTransactionNewJson({
        investor_id: investorId,
        offering: plan.status === UserOfferingPlanStatus.DRAFT ? template : plan.code,
        offering_template_code: template,
      }),
    ),
  );
  if (!callTransactionNewJson.fulfilled.match(answer) || !isCurrent() || !isStillOpen()) return undefined;

  addToSelection(choice);
  dispatch(investActions.setStep(MF_INVESTMENT_STEPS.CUSTOMISE_FUNDS));
  dispatch(investActions.setIsInvestDiyApiCall(true));
  dispatch(investActions.setInstructionType(choice.instructionType));
  hideMFFactsheet();
  return {offeringCode: plan.code, offeringTemplate: template};
}
