import {useAppSelector} from '#/state/store';
import {appendTransactionDataForCarousel} from '../../actionCards';
import {UserActionItemsSection} from '../UserActionItemsSection';

/** What the investor should do: the service's reminders, and instalments that can be paid now. */
export function ToDos() {
  const {userActionItems, offerings} = useAppSelector(state => state.user);
  const transactions = useAppSelector(state => state.transactions.allTransactions?.transactions);
  return (
    <UserActionItemsSection
      userActionItems={appendTransactionDataForCarousel(userActionItems, transactions, offerings)}
    />
  );
}
