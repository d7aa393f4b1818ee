import {getTransactions} from '#/features/transactions/transactionsSlice';
import {dispatch, getState} from '#/state/store';

let loading: Promise<unknown> | undefined;

/** Loads the transactions, which contain the current SIPs. A failure isn't shown. */
export function loadTransactions() {
  if (getState().transactions.allTransactions) return;
  loading ??= dispatch(getTransactions({isHandledErrorStatusCodes: true})).finally(() => {
    loading = undefined;
  });
  return loading;
}
