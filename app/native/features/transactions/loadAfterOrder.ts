import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {HTTPStatusCodes, isRefusal} from '#/services/client';
import {poll, UNTIL_IT_COMES} from '#/services/poll';
import {createAttempts} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {getTransactions, transactionActions} from './transactionsSlice';

const attempts = createAttempts();

/**
 * Loads the transactions anew, and again until the list comes or the service refuses it: whoever doesn't find their order there
 * would place it a second time. Only the first attempt may cover the list that is shown.
 */
export function loadTransactionsAnew() {
  const load = async (attempt: number) => {
    // Overtaken by a repetition that fails, a screen’s own question would leave that screen empty.
    if (attempt > 0 && getState().transactions.isWaitingForTransactions) return undefined;
    const answer = await dispatch(
      getTransactions({isHandledErrorStatusCodes: true, isInBackground: attempt > 0}),
    );
    if (!getTransactions.fulfilled.match(answer)) {
      const status = answer.payload?.status;
      return (isRefusal(status) && status !== HTTPStatusCodes.TOO_MANY_REQUEST) || undefined;
    }
    // The store drops an answer if a screen has asked after it, and that screen's own answer may be lost.
    return getState().transactions.allTransactions === answer.payload.data || undefined;
  };
  return poll(load, {...UNTIL_IT_COMES, isCurrent: attempts.begin()});
}

/** Brings the transactions and the wealth up to date, however the screen of a new order is left. */
export function loadAfterOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  loadTransactionsAnew();
  fetchUserDetails(dispatch, getState().user.leadID, {udsAggregate: true, udsFinance: true});
}
