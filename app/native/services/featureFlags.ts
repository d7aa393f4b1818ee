import {ProductAccountRegistrationStatus} from '#/domain/accountConstants';
import {getState, type RootState, useRead} from '#/state/store';

export const FEATURE_NAMES = {
  PORTFOLIO_AUDIT: 'portfolio_audit',
  INVEST: 'invest',
  WITHDRAWAL: 'withdrawal',
  FUND_RECOMMENDATION: 'fund_recommendation',
  PORTFOLIO_AUDIT_ACTIONABLE: 'portfolio_audit_actionable',
} as const;

type Value = {isEnabled: boolean; reason: string | undefined};

/** The service says nothing of this member or account. */
const unknown: Value = {isEnabled: false, reason: undefined};

/** Whether the service lets the user do something, for a member and with an account; if not, the reason it gives. */
export const getFeatureFlagValue = (
  feature: string,
  memberId?: string,
  productAccountId?: string,
  state: RootState = getState(),
): Value => {
  const flag = state.featureFlags.flags[feature];
  if (!flag) return {isEnabled: false, reason: ''};
  const asked: Value[] = [flag.user];
  if (memberId) asked.push(flag.members[memberId] ?? unknown);
  if (productAccountId) asked.push(flag.productAccounts[productAccountId] ?? unknown);
  const refusal = asked.find(({isEnabled}) => !isEnabled);
  return {isEnabled: !refusal, reason: refusal ? refusal.reason : ''};
};

export const useFeatureFlag = (feature: string, memberId?: string, productAccountId?: string) =>
  useRead(() => getFeatureFlagValue(feature, memberId, productAccountId));

const {initiated, discrepant} = ProductAccountRegistrationStatus;

/** Enabled, but with a reason if a registration was begun and not completed. */
export const isRegistrationStatusInitiated = (status: string | null | undefined) => ({
  isEnabled: true,
  reason: status === initiated || status === discrepant ? 'Registration incomplete' : '',
});
