import {NUMBER_1000, TIMER_INTERVAL, TIMER_MAX_VALUE, VERSION_POLL_MAX_COUNT} from '#/domain/numbers';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {pause} from '#/services/poll';
import {guardPerson} from '#/state/guard';
import {getCurrentRouteName, getNavigationRef} from '#/state/navigationRef';
import {dispatch, getState} from '#/state/store';
import {externalInvestmentActions as actions, getAccountStatement} from '../externalInvestmentSlice';
import {reloadHoldings} from './afterImport';

/** Sums may follow the holdings in a version of their own. */
const LATE_VERSION_POLLS = 2;
const PROFILE_TIMEOUT = 15_000;

/** Goes on without work that takes longer. */
function within(milliseconds: number, work: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise(resolve => {
    timer = setTimeout(resolve, milliseconds);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}

/**
 * Waits until MF Central's holdings have reached the portfolio, but no longer than the countdown, and loads them.
 * False when the profile couldn't be loaded, or somebody else is logged in by then.
 */
export async function awaitImportedFunds() {
  const isCurrent = guardPerson();
  const {leadID} = getState().user;
  const nextVersion = (pollCount: number) =>
    new Promise<void>(cb => fetchUserDetails(dispatch, leadID, {udsVersion: true, pollCount, cb}));

  // The list tells the member's screen whether the funds are in.
  dispatch(getAccountStatement());
  const versions = nextVersion(VERSION_POLL_MAX_COUNT).then(() => nextVersion(LATE_VERSION_POLLS));
  await within(TIMER_MAX_VALUE * TIMER_INTERVAL, versions);
  if (!isCurrent()) return false;

  fetchUserActionItems(dispatch, leadID);
  const everything = {udsFinance: true, udsAggregate: true, userProfile: true};
  try {
    await within(PROFILE_TIMEOUT, fetchUserDetails(dispatch, leadID, everything));
    return isCurrent();
  } catch {
    if (isCurrent()) reloadHoldings();
    return false;
  }
}

/** Who went exploring meanwhile is fetched from the tabs, but not out of a form or a payment. */
const isFreeToLead = () => /^add_mf$|_tab$/.test(getCurrentRouteName());

/** The member's screen announces the funds, now or when it is next opened. */
export function showImportedFunds(memberId: string) {
  if (!isFreeToLead()) return;
  const member = getState().user.userDetailsResponse?.members?.find(({id}) => id === memberId);
  if (member) dispatch(userActions.setActiveMember(member));
  getNavigationRef()?.navigate('member_screen');
}

/** Back to the financial plan, which needs none of the member's sheets. */
export async function returnToPlan() {
  const isCurrent = guardPerson();
  await pause(NUMBER_1000);
  if (!isCurrent()) return;
  dispatch(actions.setIsMFAdded(false));
  dispatch(actions.setIsNewMemberAdded(false));
  dispatch(actions.setIsLinKPanEnabled(false));
  dispatch(actions.clearUploadedFileData());
  if (isFreeToLead()) getNavigationRef()?.navigate('financial_planner_tab', {isWealthUpdated: true});
}
