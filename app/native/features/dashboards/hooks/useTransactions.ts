import {useEffect} from 'react';
import {loadTransactionsAnew} from '#/features/transactions/loadAfterOrder';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';
import {getState, useAppSelector} from '#/state/store';

/** Loads the scheduled and pending transactions, unless they are loaded or loading. */
export function loadTransactions() {
  const {allTransactions, isWaitingForTransactions} = getState().transactions;
  if (!allTransactions && !isWaitingForTransactions) loadTransactionsAnew();
}

export function useTransactions() {
  const isMissing = useAppSelector(state => !state.transactions.allTransactions);
  useEffect(() => {
    if (isMissing) loadTransactions();
  }, [isMissing]);
}

/** Whether home shows the section for transactions. An empty section can be switched off. */
export function useTransactionsShown(isHiddenInDevelopment: boolean) {
  const list = useAppSelector(state => state.transactions.allTransactions);
  const isHidden = useRemoteValue('transaction_widget_hidden', 'boolean');
  if (!list || list.transactions?.length) return true;
  return !(IS_PRODUCTION ? isHidden : isHiddenInDevelopment);
}
