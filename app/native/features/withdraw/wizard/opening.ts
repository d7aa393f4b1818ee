import {userActions} from '#/features/portfolio/user/userSlice';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import type {WithdrawIntent} from '../constants';
import type {WithdrawFormResponse} from '../records';
import {callTransactionWithdrawConsolidated, getAllFundsDetails, withdrawActions} from '../slice';

function resetWizard() {
  dispatch(userActions.invalidateCurrentInvestor());
  dispatch(withdrawActions.invalidate());
}

/** They tell for which funds an SWP or STP is allowed. Other orders can do without them. */
function getAllFundDetails({investments}: WithdrawFormResponse, intent: WithdrawIntent) {
  const fundIds = new Set(investments.flatMap(holding => holding.fund_scheme?.fund_id || []));
  if (!fundIds.size) return;
  const load = () => dispatch(getAllFundsDetails([...fundIds]));
  if (intent === 'SWP' || intent === 'STP') load();
  else quietly(load);
}

let openings = 0;

/** Empties the wizard and begins. Returns the function that empties it again. */
export function openWizard(intent: WithdrawIntent, subscribe: (listener: () => void) => () => void) {
  openings += 1;
  const own = openings;
  // A wizard that still slides away leaves the store alone once another one has been opened.
  const isLatest = () => own === openings;
  resetWizard();
  dispatch(withdrawActions.setIntent(intent));
  dispatch(callTransactionWithdrawConsolidated());

  // Subscribed before anything is drawn: no step may judge holdings whose terms haven't been asked for.
  let known: WithdrawFormResponse | null = null;
  const unsubscribe = subscribe(() => {
    const form = getState().withdrawMf.transactionWithdrawJsonResponse;
    if (form === known || !isLatest()) return;
    known = form;
    if (form) getAllFundDetails(form, intent);
  });
  return () => {
    unsubscribe();
    if (isLatest()) resetWizard();
  };
}
