import {useEffect} from 'react';
import {askForTransactions} from '#/features/transactions/loadAfterOrder';
import {IS_PRODUCTION} from '#/services/config';
import {poll, UNTIL_IT_COMES} from '#/services/poll';
import {useRemoteValue} from '#/services/remoteConfig';
import {createAttempts} from '#/state/guard';
import {getState, useAppSelector} from '#/state/store';

/** Not those of `loadTransactionsAnew`: home begins anew whenever another page forgets the list. */
const attempts = createAttempts();

/** Loads the scheduled and pending transactions unless they are there. Where a page is asking already, that may fail. */
export function loadTransactions() {
  const load = (attempt: number) => {
    const {allTransactions, isWaitingForTransactions} = getState().transactions;
    if (allTransactions) return true;
    return isWaitingForTransactions ? undefined : askForTransactions(attempt);
  };
  poll(load, {...UNTIL_IT_COMES, isCurrent: attempts.begin()});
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
