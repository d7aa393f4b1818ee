import {FEE_MODE_ADVISORY, NOMINEE} from '#/domain/accountConstants';
import {getState} from '#/state/store';
import type {NftType} from './records';

/** Why the investor can't file a change themselves: the account isn't open yet, or the support team does it for them. */
export function obstacleTo(type: NftType, account?: {registration_status?: string | null}) {
  if (account?.registration_status !== 'activated') return 'inactive';
  const isAdvised = getState().user.userDetailsResponse?.subscription?.fee_mode === FEE_MODE_ADVISORY;
  return isAdvised && type !== NOMINEE ? 'support' : undefined;
}
