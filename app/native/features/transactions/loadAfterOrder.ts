import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {HTTPStatusCodes, isRefusal} from '#/services/client';
import {poll, UNTIL_IT_COMES} from '#/services/poll';
import {createAttempts, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {getTransactions, transactionActions} from './transactionsSlice';

const attempts = createAttempts();

/**
 * Asks once: true if the list has come, false if the service refuses it, and undefined if it has to be asked for again. Only
 * the first attempt may cover the list that is shown.
 */
export async function askForTransactions(attempt: number, isHandledErrorStatusCodes = true) {
  // Overtaken by a repetition that fails, a screen’s own question would leave that screen empty. And on a slow line home’s
  // repetition and this one would go on overtaking each other.
  if (attempt > 0 && getState().transactions.awaited[getTransactions.typePrefix]) return undefined;
  const isInBackground = attempt > 0;
  const answer = await dispatch(
    getTransactions({
      isHandledErrorStatusCodes: isHandledErrorStatusCodes || isInBackground,
      isInBackground,
    }),
  );
  if (!getTransactions.fulfilled.match(answer)) {
    const status = answer.payload?.status;
    return isRefusal(status) && status !== HTTPStatusCodes.TOO_MANY_REQUEST ? false : undefined;
  }
  // The store drops an answer if a screen has asked after it, and that screen's own answer may be lost.
  return getState().transactions.allTransactions === answer.payload.data || undefined;
}

/** After 5, 10, 20, 40 and 80 seconds. */
const LATER = {every: (attempt: number) => 5000 * 2 ** attempt, times: 5, waitsFirst: true};

/** The first list may be from before: real services read from copies, or are still at work on what was ordered. */
function askAgainLater(isCurrent: IsCurrent) {
  const ask = async (attempt: number) => {
    fetchUserActionItems(dispatch, getState().user.leadID);
    return (await askForTransactions(attempt + 1)) === false || undefined;
  };
  return poll(ask, {...LATER, isCurrent});
}

/**
 * After a change, loads the transactions anew, and again until the list comes or the service refuses it; then a few times more,
 * with the to-dos. Whoever doesn't find their order there would place it a second time.
 */
export async function loadTransactionsAnew({isHandledErrorStatusCodes = true} = {}) {
  const isCurrent = attempts.begin();
  const ask = (attempt: number) => askForTransactions(attempt, isHandledErrorStatusCodes);
  const end = await poll(ask, {...UNTIL_IT_COMES, isCurrent});
  if (end.end === 'settled' && end.answer) askAgainLater(isCurrent);
  return end;
}

/** Brings the transactions and the wealth up to date, however the screen of a new order is left. */
export function loadAfterOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  loadTransactionsAnew();
  fetchUserDetails(dispatch, getState().user.leadID, {udsAggregate: true, udsFinance: true});
}
