import {getAllMembersSelector, getMemberDetailById, getUserLeadId} from '#/domain/members';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {callUserDetails} from '#/features/portfolio/user/userActions';
import {userActions} from '#/features/portfolio/user/userSlice';
import {loadTransactionsAnew} from '#/features/transactions/loadAfterOrder';
import {transactionActions} from '#/features/transactions/transactionsSlice';
import {fetchFeatureFlags} from '#/services/featureFlagsSlice';
import {getPrimaryMemberIdForRIA} from '#/services/loginSession';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

/**
 * Reloads what a step of the subscription changes: profile, feature flags and to-dos. Resolves with false if
 * the profile failed.
 */
export async function reloadSubscription() {
  const leadId = getUserLeadId();
  const [profile] = await Promise.all([
    dispatch(callUserDetails()),
    dispatch(fetchFeatureFlags(leadId)),
    fetchUserActionItems(dispatch, leadId),
  ]);
  return callUserDetails.fulfilled.match(profile);
}

/** Selects another member or account if the profile no longer contains the selected one. */
function reselectMember(movedId?: string) {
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
 * After a member has moved between the plans, they have a new id for their account, holdings and SIPs. This
 * reloads whatever depends on the old one. `movedId` is the new id, if known. Resolves with false if the
 * profile failed.
 */
export async function reloadAfterMove(movedId?: string) {
  const isSamePerson = guardPerson();
  // A link may pass the id of a member who wasn't moved.
  const isNew = !getMemberDetailById(getState(), movedId);
  // The old id is no longer valid, so try a second time if the profile can't be loaded.
  const isLoaded = (await reloadSubscription()) || (isSamePerson() && (await quietly(reloadSubscription)));
  if (!isLoaded || !isSamePerson()) return false;
  reselectMember(isNew ? movedId : undefined);
  dispatch(transactionActions.initializeInvestmentHistory());
  loadTransactionsAnew();
  fetchUserDetails(dispatch, getUserLeadId(), {
    allProductAccouts: true,
    udsAggregate: true,
    udsFinance: true,
  });
  return true;
}
