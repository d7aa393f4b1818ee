/*
 * Supplies the pieces for a factsheet's footer: tests for whether the account can order and
 * whether the fund can be bought, and the buttons for either case. A caller first asks `canOrder`,
 * and offers `signupButton` if the answer is no. Otherwise `oneTimeAndSip` builds the two purchase
 * buttons from a test such as `canBuy`.
 */
import type {ButtonAction} from '#/components/primary/vantile/buttons/KvFooterButton';
import {ProductAccountRegistrationStatus} from '#/domain/accountConstants';
import {ONETIME, RECURRING} from '#/domain/investConstants';
import type {ProductAccount} from '#/features/portfolio/user/userRecords';
import {getNavigationRef} from '#/state/navigationRef';
import {hideMFFactsheet} from '../factsheet/overlay';
import {isProviderAllowedToInvest} from '../funds';
import type {FundRecord} from '../records';

const {activated, in_progress} = ProductAccountRegistrationStatus;

/**
 * A registration still in progress is enough; without an account the answer is false.
 */
export const canOrder = (account: ProductAccount | undefined) =>
  account?.registration_status === activated || account?.registration_status === in_progress;

/** All that the factsheet offers to somebody who can't order yet. */
export const signupButton = (
  account: ProductAccount | undefined,
  flow: string,
  testID: string,
): ButtonAction => ({
  label: 'Complete Signup',
  testID,
  // Closes the factsheet before navigating to the registration, which also receives the current
  // status and the flow.
  onPress() {
    hideMFFactsheet();
    getNavigationRef()?.navigate('complete_registration', {
      memberId: account?.member_id ?? undefined,
      registrationStatus: account?.registration_status ?? undefined,
      flow,
    });
  },
});

/** Whether the selected account can buy the fund in this way; `ifUnknown` counts where the fund doesn't say. */
export const canBuy = (fund: FundRecord, type: string | undefined, ifUnknown = false) =>
  isProviderAllowedToInvest(fund.fulfillment_providers) &&
  (type !== ONETIME || (fund.is_investment_allowed ?? ifUnknown)) &&
  (type !== RECURRING || (fund.is_sip_allowed ?? ifUnknown));

/**
 * `isOffered` is asked once per button while the list is built, so the list has to be rebuilt when
 * the answer changes.
 */
export const oneTimeAndSip = (
  isOffered: (type: string) => boolean,
  choose: (type: string) => void,
): ButtonAction[] => [
  {
    label: 'One Time',
    testID: 'lumpsum',
    variant: 'secondary',
    disabled: !isOffered(ONETIME),
    // The type passed on is the one tested for `disabled`; keep the two the same.
    onPress: () => choose(ONETIME),
  },
  {label: 'SIP', testID: 'sip', disabled: !isOffered(RECURRING), onPress: () => choose(RECURRING)},
];
