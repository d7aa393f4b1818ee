import {useIsFocused} from '@react-navigation/native';
import {Fragment, type ReactNode, useEffect} from 'react';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {brokerOf} from '../account';
import {type ActiveAuditAccount, getActiveAuditAccount} from '../selectors';

/** Draws a step for the account that the investor is acting on. Without one, as after a link, it goes home. */
export function OpenAccount({children}: {children: (account: ActiveAuditAccount) => ReactNode}) {
  const navigation = useStackNavigation();
  const account = useAppSelector(getActiveAuditAccount);
  const isLost = useIsFocused() && !account;
  useEffect(() => {
    if (!isLost) return;
    // When an order is placed its account closes just before the status opens, so wait a moment.
    const timer = setTimeout(
      () => navigation.isFocused() && navigation.reset({index: 0, routes: [{name: 'home'}]}),
    );
    return () => clearTimeout(timer);
  }, [isLost, navigation]);
  return account ? (
    <Fragment key={`${brokerOf(account)} ${account.investorId}`}>{children(account)}</Fragment>
  ) : null;
}
