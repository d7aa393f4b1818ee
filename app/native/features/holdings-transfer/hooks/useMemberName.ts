import {getAllMembersSelector, getMemberName} from '#/domain/members';
import {capitalizeWords} from '#/domain/utilities';
import {useAppSelector} from '#/state/store';

/** Empty if the id belongs to nobody in the family. */
export const useMemberName = (memberId: string | undefined) =>
  capitalizeWords(useAppSelector(state => getMemberName(getAllMembersSelector(state), memberId)));
