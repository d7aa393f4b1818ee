import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {callMeJson} from '#/features/portfolio/user/userActions';
import {AGGREGATED, DETAILED} from '#/features/portfolio/wealth/aggregationKeys';
import {getAggregatorQuery, getDetailedFinancesQuery} from '#/features/portfolio/wealth/graphQueries';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import {getTransactions, transactionActions} from '#/features/transactions/transactionsSlice';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {createAttempts, guardPerson, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

const attempts = createAttempts();

/** Resolves with whether everything was loaded. `isInBackground` shows no loader over what is on the screen. */
async function loadFigures(isInBackground: boolean) {
  const {leadID} = getState().user;
  const [transactions, areToDosLoaded, ...wealth] = await quietly(() =>
    Promise.all([
      dispatch(getTransactions({isHandledErrorStatusCodes: true, isInBackground})),
      fetchUserActionItems(dispatch, leadID),
      dispatch(callInvestmentSummary({query: getAggregatorQuery(leadID), queryType: AGGREGATED})),
      dispatch(callInvestmentSummary({query: getDetailedFinancesQuery(leadID), queryType: DETAILED})),
    ]),
  );
  return (
    getTransactions.fulfilled.match(transactions) &&
    areToDosLoaded &&
    wealth.every(answer => callInvestmentSummary.fulfilled.match(answer))
  );
}

const loadPlans = async () => callMeJson.fulfilled.match(await quietly(() => dispatch(callMeJson())));

/** The connection may be down for a while, so the loads are repeated until all of them succeed. */
const untilLoaded = (loads: ((attempt: number) => Promise<boolean>)[], isCurrent: IsCurrent) =>
  poll(
    async attempt => {
      const answers = await Promise.all(loads.map(load => load(attempt)));
      return answers.every(Boolean) || undefined;
    },
    {every: 5000, times: 12, isCurrent},
  );

/** After an order whose answer never came: reloads everything that home shows, as the order may be in it. */
export function catchUpWithOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  // Only the first attempt may cover the transactions.
  return untilLoaded([attempt => loadFigures(attempt > 0), loadPlans], attempts.begin());
}

/** For a new day: prices have changed, and a SIP may have been paid. Resolves with whether everything was loaded. */
export async function catchUpWithDay() {
  const isCurrent = guardPerson();
  const {end} = await untilLoaded([() => loadFigures(true)], isCurrent);
  // Orders that were pending yesterday may be in the history today: its list reloads when it is opened.
  if (isCurrent()) dispatch(transactionActions.setShouldRefereshTransactions(true));
  return end === 'settled';
}
