import {getUserLeadId} from '#/domain/members';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import {guardPerson} from '#/state/guard';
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

/** A member who moves between the plans has a new id, under which their account, holdings and SIPs go on. False without the profile. */
export async function reloadAfterMove() {
  const isSamePerson = guardPerson();
  if (!(await reloadSubscription()) || !isSamePerson()) return false;
  dispatch(getTransactions({isHandledErrorStatusCodes: true}));
  fetchUserDetails(dispatch, getUserLeadId(), {
    allProductAccouts: true,
    udsAggregate: true,
    udsFinance: true,
  });
  return true;
}
