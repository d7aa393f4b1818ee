import {withLoader} from '#/components/overlay/useLoader';
import {getState, useAppDispatch} from '#/state/store';
import {KIND} from '../constants';
import {getMemberId} from '../readers';
import {createNomineePayload} from '../requests';
import {signUpActions} from '../slice';
import {useBankVerification} from './useBankVerification';
import {useNextStep} from './useNextStep';

/** Saves the nominees of the list. The bank account of the step before has the time until then to be confirmed. */
export function useNomineeSave() {
  const dispatch = useAppDispatch();
  const openNextStep = useNextStep();
  const {save} = useBankVerification(isVerified => {
    if (isVerified) dispatch(signUpActions.setIsAccountCreated(true));
    openNextStep();
  });

  return (isNomineeInStatement: boolean) => {
    const saving = save(createNomineePayload(getState().signUp.nomineeList, isNomineeInStatement), {
      poll: {
        api_version: '1.0',
        context: 'Polling for bank verification status',
        data: [{kind: KIND.MEMBER, id: getMemberId()}],
      },
      onSaved: () => dispatch(signUpActions.setAreNomineesUnsaved(false)),
    });
    withLoader(saving, 'Kindly hold on as we fetch the status of your bank verification.');
  };
}
