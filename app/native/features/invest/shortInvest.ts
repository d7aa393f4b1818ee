import {PRODUCTS} from '#/domain/investConstants';
import {getProductAccounts} from '#/domain/members';
import {investGate} from '#/features/offerings/gates';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {getRCValue} from '#/services/remoteConfig';
import {getState} from '#/state/store';

export const VARIANT_A = 'variant_A';
export const VARIANT_B = 'variant_B';

function getUserDetails() {
  const {userDetailsResponse, isDistribution} = getState().user;
  return {userDetailsResponse, isDistribution};
}

/** A lone, registered investor of the regular plan who holds nothing here yet. */
function isEligible() {
  const {userDetailsResponse, isDistribution} = getUserDetails();
  const members = userDetailsResponse?.members ?? [];
  const [account] = getProductAccounts(PRODUCTS.MF, members);
  return (
    isDistribution &&
    members.length === 1 &&
    Number(aggregateWealth({managed_by: MANAGED_BY.KOVANTRA}).current_value) === 0 &&
    investGate(getState(), account, true).isOpen
  );
}

/** The investor's group in the experiment with the shorter way to invest; undefined for investors who aren't in it. */
export const shortInvestGroup = () => (isEligible() ? getRCValue('short_invest_w_defaults') : undefined);

/** Tells analytics the group. */
export function reportShortInvestGroup(group: string | undefined) {
  if (group !== undefined) setAmplitudeUserProps({exp_short_invest_w_defaults: group});
}

export const variantOf = (group: string | undefined) => (group === 'control' ? '' : (group ?? ''));

/** Empty for investors who take the usual way. While drawing, use `useShortInvestVariant`. */
export function shortInvestVariant() {
  const group = shortInvestGroup();
  reportShortInvestGroup(group);
  return variantOf(group);
}
