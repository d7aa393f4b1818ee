import {withLoader} from '#/components/overlay/useLoader';
import type {FundEntry} from '#/domain/instructionForm';
import {MF_INVESTMENT_STEPS} from '#/domain/investConstants';
import {guardFactsheet, hideMFFactsheet} from '#/features/funds/factsheet';
import type {FundRecordV1} from '#/features/funds/listing';
import {callTransactionNewJson, investActions} from '#/features/invest/investMfSlice';
import {getOfferingDetails, UserOfferingPlanStatus} from '#/features/portfolio/wealth/plans';
import type {IsCurrent} from '#/state/guard';
import {dispatch} from '#/state/store';

/** What the investor confirms in the one-fund sheet; plan and type only where the choice is their own. */
export type FundChoice = {
  selectedAddFund: FundRecordV1 & {amount: number};
  selectedOption?: {key: string};
  instructionType?: {key: string; value: string};
};

/** Puts the fund among those of the investment that is being prepared. */
export const addToSelection = ({selectedAddFund: fund}: FundChoice) =>
  dispatch(investActions.updateCustomisedFund({fund: fund as FundEntry, amount: fund.amount}));

/**
 * Prepares a new investment in this one fund and closes the factsheet. Gives the plan's part of the wizard's
 * parameters; nothing when there is no such plan or no form for it, or the investor has left meanwhile.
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
  // Nothing of an investment that was abandoned may ride along.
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
