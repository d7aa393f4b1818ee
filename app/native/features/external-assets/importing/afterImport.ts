import {fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {usableDataServiceActions} from '#/features/portfolio/wealth/udsSlice';
import {dispatch, getState} from '#/state/store';

/** Tells the member's screens that the finances have a new version coming. */
export const expectNewVersion = () =>
  dispatch(usableDataServiceActions.setUseableCounter(getState().uds.usableCounter));

export const reloadHoldings = () =>
  fetchUserDetails(dispatch, getState().user.leadID, {udsFinance: true, udsAggregate: true, isBulk: true});
