import {useEffect} from 'react';
import {nextPayableIn} from '#/features/portfolio/transactionRecords';
import {loadTransactionsAnew} from '#/features/transactions/loadAfterOrder';
import {transactionActions} from '#/features/transactions/transactionsSlice';
import {dispatch, useAppSelector} from '#/state/store';
import {appendTransactionDataForCarousel} from '../../actionCards';
import {UserActionItemsSection} from '../UserActionItemsSection';

/** What the investor should do: the service's reminders, and instalments that can be paid now. */
export function ToDos() {
  const {userActionItems, offerings} = useAppSelector(state => state.user);
  const transactions = useAppSelector(state => state.transactions.allTransactions?.transactions);
  // A payment of which the service hasn't heard by then is asked for again.
  useEffect(() => {
    const wait = nextPayableIn(transactions);
    if (wait === undefined) return;
    const timer = setTimeout(() => {
      dispatch(transactionActions.outdate());
      loadTransactionsAnew();
    }, wait);
    return () => clearTimeout(timer);
  }, [transactions]);
  return (
    <UserActionItemsSection
      userActionItems={appendTransactionDataForCarousel(userActionItems, transactions, offerings)}
    />
  );
}
