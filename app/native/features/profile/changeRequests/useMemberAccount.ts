import {getAllMembersSelector, getMemberById} from '#/domain/members';
import {useAppSelector} from '#/state/store';
import type {AccountParams} from '../params';

/** Whom a route's parameters name. An account that isn't the member's is none. */
export function useMemberAccount(params: Partial<AccountParams> | undefined) {
  const member = useAppSelector(state => getMemberById(getAllMembersSelector(state), params?.memberId));
  const named = params?.accountId;
  return {member, accountId: member?.product_accounts?.find(({id}) => !named || id === named)?.id};
}
