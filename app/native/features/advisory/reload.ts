import {getAllMembersSelector, getMemberDetailById, getUserLeadId} from '#/domain/members';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {getTransactions, transactionActions} from '#/features/transactions/transactionsSlice';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import {getPrimaryMemberIdForRIA} from '#/services/loginSession';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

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

/** Nobody can be chosen any more by an id that the profile has dropped. */
function chooseAnew(movedId?: string) {
  const state = getState();
  const isListed = (id?: string | null) => !!getMemberDetailById(state, id);
  const {activeMember, selectedProductAccount} = state.user;
  const next = [movedId, activeMember?.id, getPrimaryMemberIdForRIA()].find(isListed);
  const member = getAllMembersSelector(state).find(({id}) => id === next);
  if (member) dispatch(userActions.setActiveMember(member));
  if (selectedProductAccount?.member_id && !isListed(selectedProductAccount.member_id))
    dispatch(userActions.setSelectedProductAccount(null));
}

/**
 * A member who moves between the plans has a new id, under which their account, holdings and SIPs go on: whatever hangs on
 * the old one is settled here. `movedId` is the new one, if it is known. False without the profile.
 */
export async function reloadAfterMove(movedId?: string) {
  const isSamePerson = guardPerson();
  // A link may name a relative whom nobody has moved.
  const isNew = !getMemberDetailById(getState(), movedId);
  // The old id is worth nothing any more, so a failure is not left at that.
  const isLoaded = (await reloadSubscription()) || (isSamePerson() && (await quietly(reloadSubscription)));
  if (!isLoaded || !isSamePerson()) return false;
  chooseAnew(isNew ? movedId : undefined);
  dispatch(transactionActions.initializeInvestmentHistory());
  dispatch(getTransactions({isHandledErrorStatusCodes: true}));
  fetchUserDetails(dispatch, getUserLeadId(), {
    allProductAccouts: true,
    udsAggregate: true,
    udsFinance: true,
  });
  return true;
}
