import {useNavigation} from '@react-navigation/native';
import {callMeJson} from '#/features/portfolio/user/userActions';
import {loadTransactionsAnew} from '#/features/transactions/loadAfterOrder';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {dispatch} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import type {Placed} from './placement';

/** Reloads what home shows of the order and its plan, even if the answer was lost. */
function showOnHome(order: Promise<Placed>) {
  const isSamePerson = guardPerson();
  return order.finally(() => {
    if (!isSamePerson()) return;
    loadTransactionsAnew();
    quietly(() => dispatch(callMeJson()));
  });
}

/** Returns a function that waits for an order and then opens its status, even if another screen is open above this one. */
export function useOrderStatus() {
  const navigation = useNavigation();
  const guard = useGuard({inBackground: true});
  return async (order: Promise<Placed>) => {
    const isCurrent = guard.begin();
    const placed = await showOnHome(order);
    if (isCurrent()) navigation.navigate('audit_success', placed);
  };
}
