import {NUMBER_1000, TIMER_INTERVAL, TIMER_MAX_VALUE, VERSION_POLL_MAX_COUNT} from '#/domain/numbers';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {pause} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {guardPerson, type IsCurrent} from '#/state/guard';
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
export async function awaitImportedFunds(isCurrent: IsCurrent) {
  const isSamePerson = guardPerson();
  const {leadID} = getState().user;
  const nextVersion = (pollCount: number) =>
    new Promise<void>(cb => fetchUserDetails(dispatch, leadID, {udsVersion: true, pollCount, cb}));

  // The list tells the member's screen whether the funds are in.
  quietly(() => dispatch(getAccountStatement()));
  const versions = nextVersion(VERSION_POLL_MAX_COUNT).then(() => nextVersion(LATE_VERSION_POLLS));
  await within(TIMER_MAX_VALUE * TIMER_INTERVAL, versions);
  if (!isSamePerson()) return false;

  quietly(() => fetchUserActionItems(dispatch, leadID));
  const loadEverything = () =>
    fetchUserDetails(dispatch, leadID, {udsFinance: true, udsAggregate: true, userProfile: true});
  try {
    await within(PROFILE_TIMEOUT, isCurrent() ? loadEverything() : quietly(loadEverything));
    return isSamePerson();
  } catch {
    if (isSamePerson()) reloadHoldings();
    return false;
  }
}

/** The screen of the member announces the funds, now or when it is next opened. */
export function announceFunds(memberId: string, isForNewMember: boolean) {
  dispatch(actions.setIsMFAdded({memberId, isDue: !isForNewMember}));
  dispatch(actions.setIsNewMemberAdded({memberId, isDue: isForNewMember}));
}

/** Who went exploring meanwhile is fetched from the tabs, but not out of a form or a payment. */
export const isFreeToLead = (isCurrent: IsCurrent) => isCurrent() || /_tab$/.test(getCurrentRouteName());

/** Back to the financial plan, which needs none of the member's sheets. */
export async function returnToPlan(memberId: string, isCurrent: IsCurrent) {
  const isSamePerson = guardPerson();
  await pause(NUMBER_1000);
  if (!isSamePerson() || !isFreeToLead(isCurrent)) return;
  dispatch(actions.setIsMFAdded({memberId, isDue: false}));
  dispatch(actions.setIsNewMemberAdded({memberId, isDue: false}));
  getNavigationRef()?.navigate('financial_planner_tab', {isWealthUpdated: true});
}
