import {KIND} from '#/features/registration/constants';
import {type RegistrationRecord, recordIn} from '#/features/registration/records';
import {callUpdateRegistrationDetails, signUpActions} from '#/features/registration/slice';
import {dispatch} from '#/state/store';

const REQUEST = {api_version: '1.0', data: []};

/** Somebody is being registered, of whom the service has told these records. */
export function answerRegistration(records: readonly object[]) {
  const data = records as RegistrationRecord[];
  dispatch(signUpActions.setMemberId(recordIn(data, KIND.MEMBER)?.id ?? ''));
  dispatch(callUpdateRegistrationDetails.pending('answered', REQUEST));
  dispatch(callUpdateRegistrationDetails.fulfilled({data}, 'answered', REQUEST));
}
