import {useState} from 'react';
import {withLoader} from '#/components/overlay/useLoader';
import {getPaymentGatewayDetailsForSip} from '#/features/portfolio/api';
import {callInvestmentAccountDetails} from '#/features/portfolio/user/userActions';
import type {IsCurrent} from '#/state/guard';
import {dispatch} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {getNftList, refreshNftStatus} from '../changeRequests/api';
import {loadMissing} from '../changeRequests/useAccountToChange';

async function fetchAll(memberId: string, accountId: string, isCurrent: IsCurrent) {
  const list = await getNftList({member_id: memberId});
  if (!isCurrent()) return undefined;
  const payment = await getPaymentGatewayDetailsForSip({currentInvestorId: memberId});
  if (!isCurrent()) return undefined;
  await dispatch(callInvestmentAccountDetails(accountId)).unwrap();
  if (isCurrent()) await loadMissing(accountId);
  return {
    requests: list.data.data.items,
    hasMandate: payment.data.data?.mandate_details?.mandate_max_amount !== null,
  };
}

/** A member's change requests, loaded together with the account that they change. */
export function useChangeRequests(memberId: string, accountId: string) {
  const guard = useGuard({inBackground: true});
  const [known, setKnown] = useState<Awaited<ReturnType<typeof fetchAll>>>();
  const [hasEnded, setEnded] = useState(false);

  /** Gives the requests, unless they couldn't be loaded or are no longer wanted. */
  async function load() {
    const isCurrent = guard.begin();
    const loaded = await withLoader(fetchAll(memberId, accountId, isCurrent)).catch(() => undefined);
    if (!isCurrent()) return undefined;
    setEnded(true);
    if (loaded) setKnown(loaded);
    return loaded?.requests;
  }

  const [refresh] = useOnePress((isCurrent, nft_id: string) =>
    withLoader(
      refreshNftStatus({nft_id, data: {}}).then(
        () => (isCurrent() ? load() : undefined),
        // The client has told of it, and the labels stay.
        () => undefined,
      ),
    ),
  );
  return {known, hasEnded, load, refresh};
}
