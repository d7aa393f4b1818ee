import {type ButtonAction, KvFooterButton} from '#/components/primary/vantile/buttons/KvFooterButton';
import {ProductAccountRegistrationStatus} from '#/domain/accountConstants';
import {ONETIME, RECURRING} from '#/domain/investConstants';
import {exchangeOf} from '#/domain/members';
import {hideMFFactsheet} from '#/features/funds/factsheet';
import {isProviderAllowedToInvest} from '#/features/funds/listing';
import type {FundRecord} from '#/features/funds/records';
import {investGate} from '#/features/offerings/gates';
import type {ProductAccount} from '#/features/portfolio/user/userRecords';
import {getNavigationRef} from '#/state/navigationRef';
import {useAppSelector} from '#/state/store';

const {activated, in_progress} = ProductAccountRegistrationStatus;

/** Whether the selected account can buy the fund this way: "onetime" or "recurring". */
type CanBuy = (type: string | undefined) => boolean;

type Props = {
  fund: FundRecord;
  account: ProductAccount | undefined;
  getButtonActions: (canBuy: CanBuy) => ButtonAction[];
  /** Tells the registration where the investor came from. */
  flow: string;
  signupTestID: string;
  /** If the fund doesn't say whether it can be bought this way, assume that it can. */
  allowsUnknown?: boolean;
};

/** The buttons below a factsheet. Without a complete registration, the only one continues that. */
export function FundFooter({
  fund,
  account,
  getButtonActions,
  flow,
  signupTestID,
  allowsUnknown = false,
}: Props) {
  const isProviderAllowed = isProviderAllowedToInvest(fund.fulfillment_providers, exchangeOf(account));
  const mayInvest = useAppSelector(state => investGate(state, account, true).isOpen);
  const canBuy: CanBuy = type =>
    mayInvest &&
    isProviderAllowed &&
    (type !== ONETIME || (fund.is_investment_allowed ?? allowsUnknown)) &&
    (type !== RECURRING || (fund.is_sip_allowed ?? allowsUnknown));

  const registrationStatus = account?.registration_status ?? undefined;
  function navigateToRegistration() {
    hideMFFactsheet();
    getNavigationRef()?.navigate('complete_registration', {
      memberId: account?.member_id ?? undefined,
      registrationStatus,
      flow,
    });
  }

  const buttons =
    registrationStatus === activated || registrationStatus === in_progress
      ? getButtonActions(canBuy)
      : [{label: 'Complete Signup', testID: signupTestID, onPress: navigateToRegistration}];
  return <KvFooterButton buttonActions={buttons} />;
}

export const oneTimeAndSip = (canBuy: CanBuy, choose: (type: string) => void): ButtonAction[] => [
  {
    label: 'One Time',
    testID: 'lumpsum',
    variant: 'secondary',
    disabled: !canBuy(ONETIME),
    onPress: () => choose(ONETIME),
  },
  {label: 'SIP', testID: 'sip', disabled: !canBuy(RECURRING), onPress: () => choose(RECURRING)},
];
