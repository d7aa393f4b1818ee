import {useNavigation} from '@react-navigation/native';
import {useGuard} from '#/state/useGuard';
import type {Placed} from './placement';

/** Gives the function that waits for an order and opens its status, from under another screen too. */
export function useOrderStatus() {
  const navigation = useNavigation();
  const guard = useGuard({inBackground: true});
  return async (order: Promise<Placed>) => {
    const isCurrent = guard.begin();
    const placed = await order;
    if (isCurrent()) navigation.navigate('audit_success', placed);
  };
}
