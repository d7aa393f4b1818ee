import {getFormattedDate} from '#/domain/dates';
import {getMemberDetailById} from '#/domain/members';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {KIND} from '#/features/registration/constants';
import {openInvestAccountCallHelper} from '#/features/registration/requests';
import {callKycStatus, callUpdateRegistrationDetails} from '#/features/registration/slice';
import {detectMobileNumber} from '#/services/loginSession';
import {quietly} from '#/services/quietly';
import {reasonOf} from '#/services/requestThunk';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {callCasRequest, externalInvestmentActions} from './externalInvestmentSlice';

type Owner = {pan: string; memberId: string; dateOfBirth: string};

const NOT_LOADED = 'The PAN is saved, but we couldn’t load your family. Please try again.';

/**
 * Looks a PAN up at the KYC agencies. Whatever they answer, saves it on the member with the date of birth, and loads the
 * profile, as the import looks there for the PAN's holder. Resolves with the reason if that failed, or else with an empty text.
 */
export async function savePan({pan, memberId, dateOfBirth}: Owner, place: 'profile' | 'mf central') {
  const isSamePerson = guardPerson();
  await quietly(() =>
    dispatch(
      callKycStatus({
        api_version: '1.0',
        context: `KRA details fetch using PAN and DOB in ${place}`,
        data: {kind: KIND.KYC, pan, date_of_birth: getFormattedDate(dateOfBirth)},
      }),
    ),
  );
  if (!isSamePerson()) return reasonOf(undefined);
  const request = openInvestAccountCallHelper(pan, dateOfBirth, undefined, undefined, undefined, memberId);
  const saved = await dispatch(callUpdateRegistrationDetails(request));
  if (!callUpdateRegistrationDetails.fulfilled.match(saved) || !isSamePerson())
    return reasonOf(saved.payload);
  const profile = await quietly(() => dispatch(callUserDetails()));
  return callUserDetails.fulfilled.match(profile) ? '' : NOT_LOADED;
}

/**
 * Continues the import for the member who has the PAN now: makes them the active member, and asks MF Central.
 * Resolves with true if the import's screen should show the answer.
 */
export async function resumeImport({pan, memberId}: Omit<Owner, 'dateOfBirth'>, isCurrent: IsCurrent) {
  const member = getMemberDetailById(getState(), memberId);
  if (member) dispatch(userActions.setActiveMember(member));
  const {communicationId} = getState().externalInvestment;
  const contact = detectMobileNumber(communicationId)
    ? {mobile_number: communicationId}
    : {email: communicationId};
  const {meta} = await dispatch(callCasRequest({pan_number: pan, ...contact}));
  if (isCurrent()) return true;
  // Drop the request, or it would ask the next member for this member's one-time password.
  if (getState().externalInvestment.awaitedCasRequest === meta.requestId)
    dispatch(externalInvestmentActions.invalidatedCasRef());
  return false;
}
