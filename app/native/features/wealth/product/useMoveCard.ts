import {useEffect, useState} from 'react';
import {formatDate, readDate} from '#/domain/dates';
import {endFinishedTransfer, getMoveToKovantraData} from '#/features/holdings-transfer/progress';
import {TRANSFERRED_IN_PLAN} from '#/features/transactions/constants';
import {peekTransactionHistory} from '#/features/transactions/statements/api';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {useIsAssisted} from '#/services/experiments';
import {useRemoteValue} from '#/services/remoteConfig';
import {useOnFocus} from '#/state/hooks';
import {useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';

const QUERY_DATE = 'MMM D, YYYY';

/** Where the offer to move outside funds is shown; undefined if there is none. */
export function useMoveCard(isFunds: boolean, hasMovableFunds: boolean) {
  const isFirst = useRemoteValue('exp_migrate_to_kovantra', 'boolean') ?? false;
  const isAssisted = useIsAssisted();
  const isAdvisory = useAppSelector(state => state.user.isAdvisory);
  useEffect(() => {
    setAmplitudeUserProps({exp_move_to_kovantra: isFirst});
  }, [isFirst]);

  const guard = useGuard({inBackground: true});
  const [hasArrived, setArrived] = useState(false);
  useOnFocus(() => {
    if (!isFunds) return;
    const isCurrent = guard.begin();
    // Ignore failures: home uses this too, so the error page would lead back to the same failure.
    hasTransferArrived().then(
      answer => {
        if (!isCurrent()) return;
        setArrived(answer);
        if (answer) endFinishedTransfer();
      },
      () => {},
    );
  });

  if (!hasMovableFunds || hasArrived || isAssisted || isAdvisory) return undefined;
  return isFirst ? 'aboveHoldings' : 'belowHoldings';
}

/** Whether funds have arrived for the member since the transfer was requested. */
async function hasTransferArrived() {
  const {memberId, insertedAt} = getMoveToKovantraData() ?? {};
  if (!insertedAt) return false;
  const {data: history} = await peekTransactionHistory({
    offering: 'all',
    last_months: 0,
    page_size: 30,
    page: 1,
    investor_id: memberId,
    start_date: formatDate(insertedAt, QUERY_DATE),
    end_date: formatDate(new Date(), QUERY_DATE),
  });
  return (history.data ?? []).some(
    ({instruction_type, on}) =>
      instruction_type === TRANSFERRED_IN_PLAN && !readDate(on ?? '').isBefore(insertedAt, 'day'),
  );
}
