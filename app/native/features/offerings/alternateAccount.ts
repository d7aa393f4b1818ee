import {ADVISORY_FEE_MODE, DISTRIBUTION_FEE_MODE} from '#/domain/accountConstants';
import {getAllMembersSelector, getMemberById} from '#/domain/members';
import {FEATURE_NAMES, getFeatureFlagValue} from '#/services/featureFlags';
import {getState} from '#/state/store';

/**
 * One investor may be two members, one for each fee mode. Where the audit can't act through a member's own account, it
 * acts through the twin under the fee mode of the user's subscription.
 */
export function getAlternateAccountForMember(memberId: string, productAccountId?: string | null) {
  const state = getState();
  const members = getAllMembersSelector(state);
  const member = getMemberById(members, memberId);
  const own = {memberId, productAccountId: productAccountId ?? member?.product_accounts?.[0]?.id};
  if (getFeatureFlagValue(FEATURE_NAMES.PORTFOLIO_AUDIT_ACTIONABLE, memberId, own.productAccountId).isEnabled)
    return own;

  const [other, subscribed] = state.user.isAdvisory
    ? [DISTRIBUTION_FEE_MODE, ADVISORY_FEE_MODE]
    : [ADVISORY_FEE_MODE, DISTRIBUTION_FEE_MODE];
  // Two members without a PAN aren't the same person.
  if (member?.fee_mode !== other || !member.pan_hash) return own;
  const twin = members.find(
    ({pan_hash, fee_mode}) => pan_hash === member.pan_hash && fee_mode === subscribed,
  );
  return twin ? {memberId: twin.id, productAccountId: twin.product_accounts?.[0]?.id} : own;
}
