import {getAllMembersSelector, getMemberName} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {useAppSelector} from '#/state/store';

/** Empty for somebody who isn't of the family. */
export const useMemberName = (memberId: string | undefined) =>
  capitalizeWords(useAppSelector(state => getMemberName(getAllMembersSelector(state), memberId)));
