import {GoHome} from '#/components/GoHome';
import {OTP_SCOPE} from '#/domain/accountConstants';
import {hasSplit, isBlocked} from '../account';
import {OpenAccount} from '../components/OpenAccount';
import {OrderPasswords} from '../components/OrderPasswords';
import {loadPlatformContacts} from '../orders/contacts';
import {placePlatformOrder} from '../orders/placement';
import {useOrderStatus} from '../orders/useOrderStatus';

/** Places one order that sells and buys in all plans of an account. */
export function InternalAuditOrderPlacement() {
  const follow = useOrderStatus();
  return (
    <OpenAccount>
      {account =>
        account.external || !hasSplit(account) || isBlocked(account) ? (
          <GoHome />
        ) : (
          <OrderPasswords
            loadContacts={() => loadPlatformContacts(account)}
            withdrawOtpScope={OTP_SCOPE.P_AUDIT_ORDER}
            place={passwords => follow(placePlatformOrder(account, passwords))}
          />
        )
      }
    </OpenAccount>
  );
}
