import {KIND} from '#/features/registration/constants';
import {type RegistrationRecord, recordIn} from '#/features/registration/records';
import {callUpdateRegistrationDetails, signUpActions} from '#/features/registration/slice';
import {dispatch} from '#/state/store';

const REQUEST = {api_version: '1.0', data: []};

/** Fills the store as if the service had told these records of somebody who is being registered. */
export function answerRegistration(records: readonly object[]) {
  const data = records as RegistrationRecord[];
  dispatch(signUpActions.setMemberId(recordIn(data, KIND.MEMBER)?.id ?? ''));
  dispatch(callUpdateRegistrationDetails.pending('answered', REQUEST));
  dispatch(callUpdateRegistrationDetails.fulfilled({data}, 'answered', REQUEST));
}
