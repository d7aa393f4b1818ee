import {NUMBER_1000, TIMER_INTERVAL, TIMER_MAX_VALUE, VERSION_POLL_MAX_COUNT} from '#/domain/numbers';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {pause} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {getCurrentRouteName, getNavigationRef} from '#/state/navigationRef';
import {dispatch, getState} from '#/state/store';
import {externalInvestmentActions as actions, getAccountStatement} from '../externalInvestmentSlice';
import {reloadHoldings} from './afterImport';

/** The totals may come later than the holdings, with another new version. */
const LATE_VERSION_POLLS = 2;
const PROFILE_TIMEOUT = 15_000;

/** Waits for `work`, but no longer than this. */
function within(milliseconds: number, work: Promise<unknown>) {
  let timer: ReturnType<typeof setTimeout>;
  const end = new Promise(resolve => {
    timer = setTimeout(resolve, milliseconds);
  });
  return Promise.race([work, end]).finally(() => clearTimeout(timer));
}

/**
 * Waits until MF Central's holdings have reached the portfolio, at most until the countdown ends, and loads
 * them. Resolves with false if somebody else has logged in.
 */
export async function awaitImportedFunds() {
  const isSamePerson = guardPerson();
  const {leadID} = getState().user;
  const nextVersion = (pollCount: number) =>
    new Promise<void>(cb => fetchUserDetails(dispatch, leadID, {udsVersion: true, pollCount, cb}));

  // The member's page reads from this list whether the funds have been imported.
  quietly(() => dispatch(getAccountStatement()));
  const versions = nextVersion(VERSION_POLL_MAX_COUNT).then(() => nextVersion(LATE_VERSION_POLLS));
  await within(TIMER_MAX_VALUE * TIMER_INTERVAL, versions);
  if (!isSamePerson()) return false;

  quietly(() => fetchUserActionItems(dispatch, leadID));
  const loadEverything = () =>
    fetchUserDetails(dispatch, leadID, {udsFinance: true, udsAggregate: true, userProfile: true});
  try {
    await within(PROFILE_TIMEOUT, quietly(loadEverything));
  } catch {
    // The funds are there even if the profile doesn't come anew.
    if (isSamePerson()) reloadHoldings();
  }
  return isSamePerson();
}

/** The member's page announces the funds, now or when it is next opened. */
export function announceFunds(memberId: string, isForNewMember: boolean) {
  dispatch(actions.setIsMFAdded({memberId, isDue: !isForNewMember}));
  dispatch(actions.setIsNewMemberAdded({memberId, isDue: isForNewMember}));
}

/** Whether the app may leave the present screen: only the import's own, or a tab, but never a form or a payment. */
export const isFreeToLead = (isCurrent: IsCurrent) => isCurrent() || /_tab$/.test(getCurrentRouteName());

/** Goes back to the financial plan, and clears the sheets that the member's page would have shown. */
export async function returnToPlan(memberId: string, isCurrent: IsCurrent) {
  const isSamePerson = guardPerson();
  await pause(NUMBER_1000);
  if (!isSamePerson() || !isFreeToLead(isCurrent)) return;
  dispatch(actions.setIsMFAdded({memberId, isDue: false}));
  dispatch(actions.setIsNewMemberAdded({memberId, isDue: false}));
  getNavigationRef()?.navigate('financial_planner_tab', {isWealthUpdated: true});
}
