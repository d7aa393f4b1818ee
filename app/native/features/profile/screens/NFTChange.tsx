import {LeadHome} from '#/components/LeadHome';
import {NOMINEE} from '#/domain/accountConstants';
import {getAllMembersSelector, getMemberById} from '#/domain/members';
import type {ScreenProps} from '#/state/routes';
import {useAppSelector} from '#/state/store';
import {UpdateNominee} from '../nominee/UpdateNominee';

/** The form for one kind of change to a member's account. */
export function NFTChange({route: {params}}: ScreenProps<'nft_change'>) {
  const member = useAppSelector(state => getMemberById(getAllMembersSelector(state), params?.memberId));
  const accountId = member?.product_accounts?.[0]?.id;
  if (!member || !accountId || params.nftType !== NOMINEE) return <LeadHome />;
  // Opened again for somebody else, it must not file the first one's nominees for them.
  return <UpdateNominee key={accountId} member={member} accountId={accountId} params={params} />;
}
