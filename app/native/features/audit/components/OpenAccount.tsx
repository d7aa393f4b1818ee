import {useIsFocused} from '@react-navigation/native';
import {Fragment, type ReactNode, useEffect} from 'react';
import {useStackNavigation} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {brokerOf} from '../account';
import {type ActiveAuditAccount, getActiveAuditAccount} from '../selectors';

/** Draws a step for the account that is being acted on. Without one, as after a link, the step leads home. */
export function OpenAccount({children}: {children: (account: ActiveAuditAccount) => ReactNode}) {
  const navigation = useStackNavigation();
  const account = useAppSelector(getActiveAuditAccount);
  const isLost = useIsFocused() && !account;
  useEffect(() => {
    if (!isLost) return;
    // A placed order closes its account a moment before the status opens.
    const timer = setTimeout(
      () => navigation.isFocused() && navigation.reset({index: 0, routes: [{name: 'home'}]}),
    );
    return () => clearTimeout(timer);
  }, [isLost, navigation]);
  return account ? (
    <Fragment key={`${brokerOf(account)} ${account.investorId}`}>{children(account)}</Fragment>
  ) : null;
}
