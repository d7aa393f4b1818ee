/*
 * Collects the passwords that an order needs before it can be placed. The contacts are loaded on
 * mount, and until they arrive only the loader shows; if loading fails, a retry screen takes its
 * place. The purchase step then comes first, and its answer is either used for both sides at once
 * or verified and kept in `invest`, which brings up the sale step. `place` is called once the
 * details for both sides are at hand.
 */
import {useState} from 'react';
import {View} from 'react-native';
import {FailedLoad} from '#/components/FailedLoad';
import {useLoader} from '#/components/overlay/useLoader';
import {atomicStyles} from '#/components/primary/vantile/atomicStyles';
import {AppLayout} from '#/components/primary/vantile/layout/AppLayout';
import {OTP_SCOPE} from '#/domain/accountConstants';
import {verifyInstructionsOtpApi} from '#/features/payments/api';
import {useOnMount} from '#/state/hooks';
import {useGuard} from '#/state/useGuard';
import type {OrderContacts} from '../orders/contacts';
import type {OrderOtpDetails} from '../orders/payloads';
import type {Passwords} from '../orders/placement';
import {shouldEnforceSingleOtpFlow} from '../selectors';
import {InvestOtp, WithdrawOtp} from './PasswordStep';

type Props = {
  loadContacts: () => Promise<OrderContacts | undefined>;
  /** The OTP scope for the sale. */
  withdrawOtpScope: string;
  place: (passwords: Passwords) => Promise<unknown>;
};

/**
 * Asks for the one-time password of the purchase, then for that of the sale. If the fund houses know the
 * first one's contact, it confirms both.
 */
export function OrderPasswords({loadContacts, withdrawOtpScope, place}: Props) {
  const guard = useGuard({inBackground: true});
  // Three outcomes share this state: 'loading', `undefined` after a failed or empty load, and the
  // contacts themselves.
  const [contacts, setContacts] = useState<OrderContacts | 'loading' | undefined>('loading');
  const [invest, setInvest] = useState<OrderOtpDetails>();
  // Read once on mount, so the flow can't change between the two passwords.
  const [allowsSingleOtp] = useState(shouldEnforceSingleOtpFlow);
  useLoader(contacts === 'loading');

  async function load() {
    const isCurrent = guard.begin();
    setContacts('loading');
    const loaded = await loadContacts().catch(() => undefined);
    // An answer that is no longer current is dropped, or it would overwrite that of a later retry.
    if (isCurrent()) setContacts(loaded);
  }
  useOnMount(() => void load());

  async function confirmPurchase(details: OrderOtpDetails) {
    // The scope chosen in `scopeFor` tells here whether this password also covers the sale.
    if (details.otp_scope === withdrawOtpScope) return place({invest: details, withdraw: details});
    // A rejection skips `setInvest`, so the purchase step stays and shows the message.
    await verifyInstructionsOtpApi(details);
    setInvest(details);
  }

  if (contacts === 'loading') return null;
  if (!contacts)
    return (
      <AppLayout title="Verification required">
        <View style={atomicStyles.mt16}>
          <FailedLoad what="the contact details for your OTP" onRetry={load} />
        </View>
      </AppLayout>
    );
  // If `contacts.withdraw` is {mobile: '9000000001'}, choosing that number gives the sale's scope
  // and one password is enough. An address that isn't among the values gets the purchase's own
  // scope, and the sale step follows.
  const checkIsSingleOtpRequired = (contact: string) =>
    allowsSingleOtp && Object.values(contacts.withdraw).includes(contact);
  return invest ? (
    <WithdrawOtp
      communicationDetails={contacts.withdraw}
      scopeFor={() => withdrawOtpScope}
      onEntered={withdraw => place({invest, withdraw})}
    />
  ) : (
    <InvestOtp
      communicationDetails={contacts.invest}
      scopeFor={contact =>
        checkIsSingleOtpRequired(contact) ? withdrawOtpScope : OTP_SCOPE.INVEST_OTP_WITH_NOMINEE
      }
      onEntered={confirmPurchase}
    />
  );
}
