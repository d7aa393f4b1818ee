import {useState} from 'react';
import {Loader} from '#/components/overlay/Loader';
import {WITHDRAW_INTENT_TYPE} from '#/domain/accountConstants';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';
import {MF_WITHDRAWAL_STEPS} from '../constants';
import type {SwitchStartDate} from '../records';
import {awaitsFundDetails, withdrawActions} from '../slice';
import {DurationSelection, FIRST_DURATION} from './DurationSelection';
import {beginsWithDuration} from './pairs';
import {SwitchPairs} from './SwitchPairs';

/** Sets up a switch or a plan: for how long it runs, and from which funds into which. */
export function SwitchOrStp({title}: {title: string}) {
  const dispatch = useAppDispatch();
  const isWaiting = useAppSelector(awaitsFundDetails);
  const lacksDuration = useAppSelector(state => beginsWithDuration(state.withdrawMf));
  const [isDurationShown, setDurationShown] = useState(lacksDuration);
  // Coming back from the funds, the investor finds the plan as it was chosen.
  const chosen = useAppSelector(state => state.withdrawMf.switchDetails);
  const [installmentsDetails, setInstallmentsDetails] = useState(chosen.start ? chosen : FIRST_DURATION);

  function selectTheTenure(start: SwitchStartDate) {
    const {intent, withdrawStep} = getState().withdrawMf;
    if (withdrawStep !== MF_WITHDRAWAL_STEPS.WITHDRAW_CUSTOMISE_SWITCH) return;
    dispatch(withdrawActions.setSwitchDetails({...installmentsDetails, start}));
    if (intent === WITHDRAW_INTENT_TYPE.SWP)
      dispatch(withdrawActions.setStep(MF_WITHDRAWAL_STEPS.SEARCH_FUND));
    else setDurationShown(false);
  }

  function showDuration() {
    setInstallmentsDetails(getState().withdrawMf.switchDetails);
    setDurationShown(true);
  }

  if (isWaiting) return <Loader isLoaderShown />;
  return isDurationShown ? (
    <DurationSelection
      installmentsDetails={installmentsDetails}
      setInstallmentsDetails={setInstallmentsDetails}
      onContinue={selectTheTenure}
    />
  ) : (
    <SwitchPairs title={title} onShowDuration={showDuration} />
  );
}
