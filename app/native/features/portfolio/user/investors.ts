import {getProductAccounts} from '#/domain/members';
import {isMinor} from '#/domain/utilities';
import type {RootState} from '#/state/store';
import type {Member, MemberDetails} from './userRecords';

/** The choice of all members or all plans. */
export const SELECT_ALL = 'select-all';

const ACTIVATED = 'activated';

/**
 * The accounts of a kind that an investor can choose from. With the flag, each person once: members who share a PAN are one,
 * and of those without one only minors count.
 */
export function getProductAccountList(
  productType: string,
  members: readonly (Member & Pick<MemberDetails, 'profile_image'>)[],
  isEachPersonOnce = false,
) {
  const accounts = getProductAccounts(productType, members);
  const listedPans = new Set<string>();
  return members.flatMap(({id, pan_hash, date_of_birth, profile_image}) => {
    const isWanted = pan_hash ? !listedPans.has(pan_hash) : isMinor(date_of_birth, 'YYYY-MM-DD');
    const own = accounts.filter(({member_id}) => member_id === id);
    if (isEachPersonOnce && !isWanted) return [];
    if (pan_hash && own.length) listedPans.add(pan_hash);
    return own.map(({name, registration_status}) => ({
      id,
      panHash: pan_hash,
      profileImage: profile_image ?? '',
      displayName: name,
      subText: 'Investment Account',
      disabled: !isEachPersonOnce && registration_status !== ACTIVATED,
    }));
  });
}

/** The members whose names are known, as choices. */
export const getMaskedPan = (details: Record<string, Pick<MemberDetails, 'display_name'>> | null) =>
  Object.entries(details ?? {}).flatMap(([key, {display_name}]) =>
    display_name ? [{key, label: display_name}] : [],
  );

/** The member whose first account is used wherever nobody has been chosen. */
export function getPrimaryInvestor({user}: RootState) {
  const members = user.userDetailsResponse?.members ?? [];
  return members.find(({is_primary}) => is_primary) ?? members.find(({status}) => status === 'active');
}
