import {useState} from 'react';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {INVEST, NOMINEE} from '#/domain/accountConstants';
import {callInvestmentAccountDetails} from '#/features/portfolio/user/userActions';
import type {Member} from '#/features/portfolio/user/userRecords';
import {isImpersonated} from '#/services/impersonation';
import {pause} from '#/services/poll';
import {quietly} from '#/services/quietly';
import {guardPerson, type IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {foliosOfAccount} from '../changeRequests/account';
import {createNft, expireNft, getNftList, submitNft} from '../changeRequests/api';
import type {NftDetails, NomineeChangeRecord} from '../changeRequests/records';
import {getNftDetails, refusalOf, shouldExpireNft} from '../changeRequests/states';
import {useExpiry} from '../changeRequests/useExpiry';

type Change = {
  member: Member;
  accountId: string;
  email?: string;
  flow?: string;
  /** The member's unfinished request, if the caller knows of one. */
  nftDetails?: NftDetails | null;
  /** Called once the nominees are saved within the customer's own order, which needs no one-time password for them. */
  onSaved: () => void;
};

const PAUSE_BEFORE_LEAVING = 800;

/** Files a list of nominees. `submittedId` is the request's once it waits for its one-time password. */
export function useNomineeRequest(change: Change) {
  const [submittedId, setSubmittedId] = useState<string>();
  const endUnfinished = useExpiry(() => expireUnfinished(change));

  const [save, isSaving] = useOnePress(async (isCurrent, nominees: NomineeChangeRecord[]) => {
    // A slow list must not take the new request for the unfinished one.
    await endUnfinished();
    if (!isCurrent()) return undefined;
    // A relationship manager's order waits for the customer, so the nominees in it do too.
    const needsCode = change.flow !== INVEST || isImpersonated();
    return file(change, nominees, needsCode, isCurrent).then(
      id => (needsCode ? () => setSubmittedId(id) : change.onSaved),
      failure => void (isCurrent() && KvAlert({title: '', message: refusalOf(failure)})),
    );
  });
  return {save, isSaving, submittedId};
}

async function expireUnfinished({member, nftDetails}: Change) {
  const isSamePerson = guardPerson();
  const open = nftDetails?.id
    ? nftDetails
    : getNftDetails(NOMINEE, (await getNftList({member_id: member.id})).data.data.items);
  if (open && shouldExpireNft(open) && isSamePerson())
    await quietly(() => expireNft({nft_id: open.id, data: {}}));
}

async function file(
  {member, accountId, email}: Change,
  nominees: NomineeChangeRecord[],
  needsCode: boolean,
  isCurrent: IsCurrent,
) {
  const isSamePerson = guardPerson();
  const created = await createNft({
    context: needsCode ? `Create NFT - ${NOMINEE}` : 'update',
    data: {
      nft_type: NOMINEE,
      member_id: member.id,
      folios: foliosOfAccount(member, accountId, getState().uds.investmentList),
      email,
      item: {kind: NOMINEE, nominees},
    },
  });
  if (needsCode)
    return isCurrent() ? (await submitNft({nft_id: created.data.data.id, data: {}})).data.data.id : undefined;

  // Even if the investor has left meanwhile: the order's gate must learn of the new nominees.
  if (isSamePerson()) await quietly(() => dispatch(callInvestmentAccountDetails(accountId)));
  await pause(PAUSE_BEFORE_LEAVING);
  return undefined;
}
