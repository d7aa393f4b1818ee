import {NOMINEE} from '#/domain/accountConstants';
import {getAllMembersSelector, getMemberById} from '#/domain/members';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {UpdateNominee} from '../nominee/UpdateNominee';

/** The form for one kind of change to a member's account. */
export function NFTChange({navigation, route: {params}}: ScreenProps<'nft_change'>) {
  const member = useAppSelector(state => getMemberById(getAllMembersSelector(state), params?.memberId));
  useOnMount(() => {
    if (!member) navigation.navigate('home');
  });
  return member && params?.nftType === NOMINEE ? <UpdateNominee member={member} params={params} /> : null;
}
