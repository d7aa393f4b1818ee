import {getMemberDetailById} from '#/domain/members';
import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {getNavigationRef} from '#/state/navigationRef';
import {dispatch, getState} from '#/state/store';

/** Tells the member's page that new figures are about to come. */
export const expectNewVersion = () =>
  dispatch(usableDataServiceActions.setUseableCounter(getState().uds.usableCounter));

export const reloadHoldings = () =>
  fetchUserDetails(dispatch, getState().user.leadID, {udsFinance: true, udsAggregate: true, isBulk: true});

/** Opens the page of a member, which announces what was imported. */
export function showMember(memberId: string) {
  const member = getMemberDetailById(getState(), memberId);
  if (member) dispatch(userActions.setActiveMember(member));
  getNavigationRef()?.navigate('member_screen');
}
