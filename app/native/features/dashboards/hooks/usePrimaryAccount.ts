import {getPrimaryInvestor} from '#/features/portfolio/user/investors';
import {FEATURE_NAMES, useFeatureFlag} from '#/services/featureFlags';
import {useAppSelector} from '#/state/store';

/** The owner of the family's first account, and how far its registration is. */
export function usePrimaryAccount() {
  const investor = useAppSelector(getPrimaryInvestor);
  const account = investor?.product_accounts?.[0];
  return {
    memberId: account?.member_id ?? undefined,
    accountId: account?.id,
    status: account?.registration_status ?? undefined,
    hasPan: !!investor?.masked_pan,
  };
}

/** Whether the service lets this account invest. */
export function useIsInvestEnabled() {
  const {memberId, accountId} = usePrimaryAccount();
  return useFeatureFlag(FEATURE_NAMES.INVEST, memberId, accountId).isEnabled;
}
