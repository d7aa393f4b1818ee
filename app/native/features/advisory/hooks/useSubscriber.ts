import {shallowEqual} from 'react-redux';
import {getMemberById} from '#/domain/members';
import {getPrimaryMemberIdForRIA} from '#/services/loginSession';
import {getState, useAppSelector} from '#/state/store';

/** The member who is moving to the direct plan, and the family's subscription. */
export function readSubscriber(askedId?: string) {
  const {members, subscription} = getState().user.userDetailsResponse ?? {};
  const memberId = askedId || getPrimaryMemberIdForRIA();
  return {memberId, member: getMemberById(members, memberId), members, subscription};
}

export const useSubscriber = (askedId?: string) =>
  useAppSelector(() => readSubscriber(askedId), shallowEqual);
