import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {dispatch, getState} from '#/state/store';
import {getTransactions, transactionActions} from './transactionsSlice';

/** However the screen of a new order is left, the list and the wealth behind it know of the order. */
export function loadAfterOrder() {
  dispatch(transactionActions.initializeInvestmentHistory());
  dispatch(getTransactions({isHandledErrorStatusCodes: true}));
  fetchUserDetails(dispatch, getState().user.leadID, {udsAggregate: true, udsFinance: true});
}
