import {useNavigation} from '@react-navigation/native';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {useStepBack} from '#/components/useStepBack';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {MF_WITHDRAWAL_FLOW, MF_WITHDRAWAL_STEPS, type WithdrawStep} from '../constants';
import {withdrawActions} from '../slice';
import {useWizardParams} from './useWizardParams';

const {SELECT_INVESTOR, WITHDRAW_CUSTOMISE, WITHDRAW_SUMMARY, OTP_SCREEN} = MF_WITHDRAWAL_STEPS;

const RESET_QUESTION = {
  title: 'Do you want to reset to recommended withdrawal funds?',
  message: 'Resetting will bring back the recommended funds and withdrawal amounts.',
};
const DISCARD_QUESTION = {title: 'Your changes are not saved.', message: 'Are you sure you want to go back?'};

/** The way back from a step. While an order is on its way there is none. */
export function useWizardBackNavigation(step: WithdrawStep, isPlacing: boolean) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const {intent, isFromFundDetailsPage} = useWizardParams();
  const flow = useAppSelector(state => state.withdrawMf.withdrawalFlow);
  const isFirst = step === SELECT_INVESTOR;

  const resetFunds = () =>
    KvAlert({
      ...(flow === MF_WITHDRAWAL_FLOW.RECOMMENDED ? RESET_QUESTION : DISCARD_QUESTION),
      rejectText: 'No',
      acceptText: 'Yes',
      handleAccept() {
        dispatch(withdrawActions.resetFundCart());
        dispatch(withdrawActions.goBack());
      },
    });

  function wizardStepHandler() {
    if (isPlacing) return;
    const followsTheChoice = step === WITHDRAW_SUMMARY || step === OTP_SCREEN;
    if (isFirst || (isFromFundDetailsPage && !followsTheChoice)) navigation.goBack();
    else if (step === WITHDRAW_CUSTOMISE) resetFunds();
    else dispatch(withdrawActions.goBack());
  }

  const keyStepsBack = intent === WITHDRAW_INTENT_TYPE.WITHDRAW && !isFromFundDetailsPage && !isFirst;
  useStepBack({
    onBack: wizardStepHandler,
    onDeviceBack: keyStepsBack || isPlacing ? wizardStepHandler : 'leave',
    left: isFirst ? 'close' : 'back',
    canSwipe: isFirst,
  });
}
