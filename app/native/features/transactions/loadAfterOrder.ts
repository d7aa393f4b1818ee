import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {dispatch, getState} from '#/state/store';
import {getTransactions, transactionActions} from './transactionsSlice';

/** Brings the transactions and the wealth up to date, however the screen of a new order is left. */
export function loadAfterOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  dispatch(getTransactions({isHandledErrorStatusCodes: true}));
  fetchUserDetails(dispatch, getState().user.leadID, {udsAggregate: true, udsFinance: true});
}
