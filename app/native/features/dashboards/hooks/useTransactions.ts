import {useEffect} from 'react';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';
import {useAppDispatch, useAppSelector} from '#/state/store';

/** Loads the transactions to come and under way, when they aren't there. */
export function useTransactions() {
  const dispatch = useAppDispatch();
  const list = useAppSelector(state => state.transactions.allTransactions);
  useEffect(() => {
    if (!list) dispatch(getTransactions({isHandledErrorStatusCodes: true}));
  }, [dispatch, list]);
}

/** Whether their section has a place on the home tab: an empty list can be switched off. */
export function useTransactionsShown(isHiddenInDevelopment: boolean) {
  const list = useAppSelector(state => state.transactions.allTransactions);
  const isHidden = useRemoteValue('transaction_widget_hidden', 'boolean');
  if (!list || list.transactions?.length) return true;
  return !(IS_PRODUCTION ? isHidden : isHiddenInDevelopment);
}
