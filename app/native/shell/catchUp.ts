import {getAllMemberProductId, getAllMembersSelector} from '#/domain/members';
import {reloadPlan} from '#/features/planner/savePlan';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {callInvestmentAccountDetails, callUserDetails} from '#/features/portfolio/user/userActions';
import {AGGREGATED, DETAILED, type QueryType} from '#/features/portfolio/wealth/aggregationKeys';
import {getAggregatorQuery, getDetailedFinancesQuery} from '#/features/portfolio/wealth/graphQueries';
import {callInvestmentSummary, hasCome} from '#/features/portfolio/wealth/udsSlice';
import {loadTransactionsAnew} from '#/features/transactions/loadAfterOrder';
import {getTransactions, transactionActions} from '#/features/transactions/transactionsSlice';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {createAttempts, guardPerson, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

const attempts = createAttempts();

/** Resolves with whether it was loaded. */
type Load = () => Promise<boolean>;

async function loadTransactions() {
  const answer = await dispatch(getTransactions({isHandledErrorStatusCodes: true, isInBackground: true}));
  return getTransactions.fulfilled.match(answer);
}

async function loadWealth(queryType: QueryType, getQuery: (leadId: string) => string) {
  const query = getQuery(getState().user.leadID);
  return hasCome(await dispatch(callInvestmentSummary({query, queryType})));
}

const figures: Load[] = [
  () => fetchUserActionItems(dispatch, getState().user.leadID),
  () => loadWealth(AGGREGATED, getAggregatorQuery),
  () => loadWealth(DETAILED, getDetailedFinancesQuery),
];

/** An order may be under way, and needs the accounts all the time: each record stays until the new one has come. */
async function loadProfile() {
  const isSamePerson = guardPerson();
  const profile = await dispatch(callUserDetails());
  if (!callUserDetails.fulfilled.match(profile) || !isSamePerson()) return false;
  const ids = getAllMemberProductId(getAllMembersSelector(getState()));
  const accounts = await quietly(() =>
    Promise.all(ids.map(id => dispatch(callInvestmentAccountDetails(id)))),
  );
  return accounts.every(answer => callInvestmentAccountDetails.fulfilled.match(answer));
}

/** The connection may be down for a while, so each load is repeated until it succeeds. Resolves with whether all of them did. */
async function untilLoaded(loads: Load[], isCurrent: IsCurrent) {
  const repeat = (load: Load) =>
    poll(async () => (await quietly(load)) || undefined, {
      every: 5000,
      times: 12,
      isCurrent,
    });
  const ends = await Promise.all(loads.map(repeat));
  return ends.every(({end}) => end === 'settled');
}

/** After an order whose answer never came: reloads everything that home shows, as the order may be in it. */
export async function catchUpWithOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  const isCurrent = attempts.begin();
  const loadRest = () => untilLoaded([...figures, reloadPlan], isCurrent);
  const [, isLoaded] = await Promise.all([loadTransactionsAnew(), loadRest()]);
  // Only the transactions are asked for without end. They have come, so the connection is back.
  if (!isLoaded) await loadRest();
}

/**
 * For a new day: prices have changed, a SIP may have been paid, and another phone or the back office may have changed the
 * profile, the accounts and the plans. Resolves with whether everything was loaded.
 */
export async function catchUpWithDay() {
  const isCurrent = guardPerson();
  const loads = [loadTransactions, ...figures, reloadPlan, loadProfile];
  const isLoaded = await untilLoaded(loads, isCurrent);
  // Orders that were pending yesterday may be in the history today, and can't be changed or cancelled any more.
  if (isCurrent()) dispatch(transactionActions.outdate());
  return isLoaded;
}
