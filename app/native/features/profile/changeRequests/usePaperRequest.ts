import {useState} from 'react';
import {useStepBack} from '#/components/useStepBack';
import {ADDRESS} from '#/domain/accountConstants';
import {callPickList} from '#/features/registration/slice';
import type {RequestFailure} from '#/services/requestThunk';
import {useOnMount} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {nftEvents} from '../events';
import {foliosOfAccount, getActiveEmail, getActiveMobile} from './account';
import {createNft} from './api';
import type {NftItem} from './records';
import {refusalOf} from './states';
import {useOverview} from './useOverview';
import type {AccountOfMember} from './WithAccount';

type Type = 'address' | 'bank_account';

/** For the forms whose request is only created: the fund houses go by papers, not by one-time passwords. */
export function usePaperRequest({member, account}: AccountOfMember, type: Type) {
  const isAddress = type === ADDRESS;
  const overview = useOverview(
    {member, account},
    isAddress ? 'isAddressChangeNftRequested' : 'isBankAccountNftRequested',
  );
  const [refusal, setRefusal] = useState('');
  useStepBack({onBack: overview.discard});
  useOnMount(() => {
    nftEvents.onLoad[isAddress ? 'addressNft' : 'bankNft']();
    if (!getState().signUp.filterPicklist.length) dispatch(callPickList());
  });

  const [send, isSending] = useOnePress((_, item: Extract<NftItem, {kind: Type}>) =>
    createNft({
      context: 'string',
      data: {
        nft_type: type,
        member_id: member.id,
        folios: foliosOfAccount(member, account.id, getState().uds.investmentList),
        mobile: getActiveMobile(account.contacts).mobileNumber,
        email: getActiveEmail(account.contacts),
        item,
      },
    }).then(
      () => overview.showFiled,
      (failure: RequestFailure) => {
        // Without an answer the same request may be sent once more.
        if (failure.status) setRefusal(refusalOf(failure));
      },
    ),
  );

  /** A refusal holds until something is changed. */
  const edit =
    <Value>(change: (value: Value) => unknown) =>
    (value: Value) => {
      setRefusal('');
      change(value);
    };
  return {send, isSending, refusal, edit};
}
