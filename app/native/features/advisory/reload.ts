import {getUserLeadId} from '#/domain/members';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import {dispatch} from '#/state/store';

/** What a step of the subscription changes: the profile, the switches and the to-dos. False without the profile. */
export async function reloadSubscription() {
  const leadId = getUserLeadId();
  const [profile] = await Promise.all([
    dispatch(callUserDetails()),
    dispatch(fetchFeatureFlags(leadId)),
    fetchUserActionItems(dispatch, leadId),
  ]);
  return callUserDetails.fulfilled.match(profile);
}
