import {useState} from 'react';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {WITHDRAW, WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import type {OfferingDetails} from '#/features/portfolio/wealth/plans';
import {investJourneyEvents} from '#/services/analytics/investEvents';
import {quietly} from '#/services/quietly';
import {getState, useAppDispatch} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {MF_WITHDRAWAL_FLOW, MF_WITHDRAWAL_STEPS} from '../constants';
import {callTransactionWithdrawJson, withdrawActions} from '../slice';
import {isOwnChoiceForced, type PlanChoice} from './choices';
import {TRY_LATER} from './order';
import {useWizardParams} from './useWizardParams';

const {SEARCH_FUND, WITHDRAW_AMOUNT, WITHDRAW_CUSTOMISE_SWITCH} = MF_WITHDRAWAL_STEPS;
const {DIY, RECOMMENDED} = MF_WITHDRAWAL_FLOW;

/** The two ways on from a plan. If its holdings can't be loaded there is none, as the store may hold another plan's. */
export function usePlanChoice(firstPlanCode = '') {
  const dispatch = useAppDispatch();
  const showToast = useToast();
  const guard = useGuard({inBackground: true});
  const {intent, isFromFundDetailsPage} = useWizardParams();
  const [hasFailed, setFailed] = useState(false);

  async function enterPlan(plan?: OfferingDetails) {
    const isCurrent = guard.begin();
    // The error page would take the wizard away, even from somebody who has gone back to choose another investor.
    const result = await quietly(() =>
      dispatch(
        callTransactionWithdrawJson({
          investor_id: getState().withdrawMf.chosenAccount?.member_id ?? '',
          offering: plan?.code ?? firstPlanCode,
          include: 'switch_fund',
        }),
      ),
    );
    if (!isCurrent()) return undefined;
    if (!callTransactionWithdrawJson.fulfilled.match(result)) {
      setFailed(true);
      showToast({message: TRY_LATER, offset: 160});
      return undefined;
    }
    dispatch(withdrawActions.setSelectedOffering(plan ?? null));
    dispatch(withdrawActions.resetCartForDiy());
    if (getState().withdrawMf.customiseWithdrawFundSplitForSwitchOrStp)
      dispatch(withdrawActions.resetSwitchDetails());
    // Filters that were applied to another plan's list would name that plan.
    dispatch(
      withdrawActions.setFilterApplied(intent === WITHDRAW_INTENT_TYPE.WITHDRAW && isFromFundDetailsPage),
    );
    return result.payload.data;
  }

  async function handleContinue({plan, availableWithdrawalAmount}: PlanChoice) {
    const form = await enterPlan(plan);
    if (!form) return;
    const isForced = isOwnChoiceForced(form, availableWithdrawalAmount);
    dispatch(withdrawActions.setWithdrawFlow(isForced ? DIY : RECOMMENDED));
    dispatch(withdrawActions.setStep(isForced ? SEARCH_FUND : WITHDRAW_AMOUNT));
  }

  /** With `isAuto` the step was passed unseen, and going back in a withdrawal doesn't show it. */
  async function handleDiyAction(choice?: PlanChoice, {isAuto = false} = {}) {
    if (!(await enterPlan(choice?.plan))) return;
    dispatch(withdrawActions.setWithdrawFlow(DIY));
    if (intent !== WITHDRAW_INTENT_TYPE.WITHDRAW)
      dispatch(withdrawActions.setStep(WITHDRAW_CUSTOMISE_SWITCH));
    else dispatch(isAuto ? withdrawActions.replaceStep(SEARCH_FUND) : withdrawActions.setStep(SEARCH_FUND));
    if (!isFromFundDetailsPage) investJourneyEvents.onClick.chooseOwnFunds({transact_intent: WITHDRAW});
  }

  return {handleContinue, handleDiyAction, hasFailed};
}
