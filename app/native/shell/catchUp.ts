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

/** Tells whether all of it came. In the background nothing that is on the screen gives way to a loader. */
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

/** The connection may be down for a while, so what fails is asked for again. */
const untilLoaded = (loads: (() => Promise<boolean>)[], isCurrent: IsCurrent) =>
  poll(
    async () => {
      const answers = await Promise.all(loads.map(load => load()));
      return answers.every(Boolean) || undefined;
    },
    {every: 5000, times: 12, isCurrent},
  );

/** After an order whose answer never came: loads all that home shows, so that it knows the order. */
export function catchUpWithOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  return untilLoaded([() => loadFigures(false), loadPlans], attempts.begin());
}

/** After a night the prices are others, and a SIP may have been paid. Tells whether the app knows it now. */
export async function catchUpWithDay() {
  const isCurrent = guardPerson();
  const {end} = await untilLoaded([() => loadFigures(true)], isCurrent);
  // What was under way yesterday lies in the history today, which is loaded anew when its list is opened.
  if (isCurrent()) dispatch(transactionActions.setShouldRefereshTransactions(true));
  return end === 'settled';
}
