import {getAllMembersSelector, getMemberById} from '#/domain/members';
import {useAppSelector} from '#/state/store';
import type {AccountParams} from '../params';

/** The member and the account that a route's parameters name. An account of another member doesn't count. */
export function useMemberAccount(params: Partial<AccountParams> | undefined) {
  const member = useAppSelector(state => getMemberById(getAllMembersSelector(state), params?.memberId));
  const named = params?.accountId;
  return {member, accountId: member?.product_accounts?.find(({id}) => !named || id === named)?.id};
}
