import {useNavigation} from '@react-navigation/native';
import {getTransactions} from '#/features/transactions/transactionsSlice';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import type {Placed} from './placement';

/** An order shows on home and among the transactions, and so does one that got no answer but stands. */
async function listed(order: Promise<Placed>) {
  const isSamePerson = guardPerson();
  return order.finally(() => {
    if (isSamePerson()) quietly(() => dispatch(getTransactions({isHandledErrorStatusCodes: true})));
  });
}

/** Gives the function that waits for an order and opens its status, from under another screen too. */
export function useOrderStatus() {
  const navigation = useNavigation();
  const guard = useGuard({inBackground: true});
  return async (order: Promise<Placed>) => {
    const isCurrent = guard.begin();
    const placed = await listed(order);
    if (isCurrent()) navigation.navigate('audit_success', placed);
  };
}
