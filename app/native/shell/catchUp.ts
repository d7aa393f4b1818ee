import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {callMeJson} from '#/features/portfolio/user/userActions';
import {AGGREGATED, DETAILED} from '#/features/portfolio/wealth/aggregationKeys';
import {getAggregatorQuery, getDetailedFinancesQuery} from '#/features/portfolio/wealth/graphQueries';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import {getTransactions, transactionActions} from '#/features/transactions/transactionsSlice';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {createAttempts} from '#/state/guard';
import {dispatch, getState} from '#/state/store';

const attempts = createAttempts();

async function loadHome() {
  const {leadID} = getState().user;
  const [transactions, plans, ...wealth] = await quietly(() =>
    Promise.all([
      dispatch(getTransactions({isHandledErrorStatusCodes: true})),
      dispatch(callMeJson()),
      dispatch(callInvestmentSummary({query: getAggregatorQuery(leadID), queryType: AGGREGATED})),
      dispatch(callInvestmentSummary({query: getDetailedFinancesQuery(leadID), queryType: DETAILED})),
      fetchUserActionItems(dispatch, leadID),
    ]),
  );
  const isLoaded =
    getTransactions.fulfilled.match(transactions) &&
    callMeJson.fulfilled.match(plans) &&
    !wealth.some(answer => answer && callInvestmentSummary.rejected.match(answer)) &&
    Array.isArray(getState().user.userActionItems);
  return isLoaded || undefined;
}

/**
 * After an order whose answer never came: loads all that home shows, so that it knows the order. The connection that lost the
 * answer may be down for a while, so what fails is asked for again.
 */
export function catchUpWithOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  return poll(loadHome, {every: 5000, times: 12, isCurrent: attempts.begin()});
}
