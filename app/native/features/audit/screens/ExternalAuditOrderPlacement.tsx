import {useState} from 'react';
import {GoHome} from '#/components/GoHome';
import {OTP_SCOPE} from '#/domain/accountConstants';
import {hasSplit, isBlocked} from '../account';
import {OpenAccount} from '../components/OpenAccount';
import {OrderPasswords} from '../components/OrderPasswords';
import {UnfinishedSwitch} from '../components/UnfinishedSwitch';
import {loadOutsideContacts} from '../orders/contacts';
import {completeSwitch, type Passwords, placeOutsideOrder} from '../orders/placement';
import {useOrderStatus} from '../orders/useOrderStatus';
import type {ActiveAuditAccount} from '../selectors';

/** Places the order for outside funds: they are switched and sold later, or on an exchange sold at once. */
export function ExternalAuditOrderPlacement() {
  const follow = useOrderStatus();
  const [isPlacing, setIsPlacing] = useState(false);

  function place(account: ActiveAuditAccount, passwords: Passwords) {
    setIsPlacing(true);
    return follow(placeOutsideOrder(account, passwords)).finally(() => setIsPlacing(false));
  }

  return (
    <OpenAccount>
      {account => {
        const {acceptedSwitch} = account;
        if (acceptedSwitch && !isPlacing)
          return (
            <UnfinishedSwitch
              accepted={acceptedSwitch}
              finish={() => follow(completeSwitch(acceptedSwitch, {isRetry: true}))}
            />
          );
        if (!account.external || !hasSplit(account) || isBlocked(account)) return <GoHome />;
        return (
          <OrderPasswords
            loadContacts={() => loadOutsideContacts(account)}
            withdrawOtpScope={OTP_SCOPE.P_AUDIT_EXTERNAL_ORDER}
            place={passwords => place(account, passwords)}
          />
        );
      }}
    </OpenAccount>
  );
}
