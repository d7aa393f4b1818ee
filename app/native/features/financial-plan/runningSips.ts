import {getTransactions} from '#/features/transactions/transactionsSlice';
import {dispatch, getState} from '#/state/store';

let loading: Promise<unknown> | undefined;

/** The running SIPs are read from the transactions. A failure shows nothing. */
export function loadTransactions() {
  if (getState().transactions.allTransactions) return;
  loading ??= dispatch(getTransactions({isHandledErrorStatusCodes: true})).finally(() => {
    loading = undefined;
  });
  return loading;
}
