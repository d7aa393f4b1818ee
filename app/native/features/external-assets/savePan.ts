import {getFormattedDate} from '#/domain/dates';
import {KIND} from '#/features/registration/constants';
import {openInvestAccountCallHelper} from '#/features/registration/requests';
import {callKycStatus, callUpdateRegistrationDetails} from '#/features/registration/slice';
import {reasonOf} from '#/services/requestThunk';
import {guardPerson} from '#/state/guard';
import {dispatch} from '#/state/store';

type Owner = {pan: string; memberId: string; dateOfBirth: string};

/**
 * Looks a PAN up at the registration agencies and, whatever they say, saves it with the date of birth on the member.
 * Gives why that failed, or nothing.
 */
export async function savePan({pan, memberId, dateOfBirth}: Owner, place: 'profile' | 'mf central') {
  const isSamePerson = guardPerson();
  await dispatch(
    callKycStatus({
      api_version: '1.0',
      context: `KRA details fetch using PAN and DOB in ${place}`,
      data: {kind: KIND.KYC, pan, date_of_birth: getFormattedDate(dateOfBirth)},
    }),
  );
  if (!isSamePerson()) return reasonOf(undefined);
  const request = openInvestAccountCallHelper(pan, dateOfBirth, undefined, undefined, undefined, memberId);
  const saved = await dispatch(callUpdateRegistrationDetails(request));
  return callUpdateRegistrationDetails.fulfilled.match(saved) ? '' : reasonOf(saved.payload);
}
