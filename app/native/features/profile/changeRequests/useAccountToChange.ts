import {useState} from 'react';
import {callInvestmentAccountDetails} from '#/features/portfolio/user/userActions';
import {DETAILED} from '#/features/portfolio/wealth/aggregationKeys';
import {getDetailedFinancesQuery} from '#/features/portfolio/wealth/graphQueries';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import {useOnMount} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';

/**
 * The account as it was when its record and the holdings were first both known. Without the record a change would replace
 * nominees that the investor never saw, and without the holdings it would name no folio.
 */
export function useAccountToChange(accountId: string) {
  const stored = useAppSelector(({user, uds}) =>
    uds.detailedInvestmentResponse ? user.productAccountDetailsResponse[accountId] : undefined,
  );
  // A profile that is loaded anew empties the store's records for a while.
  const [account, setAccount] = useState(stored);
  if (stored && !account) setAccount(stored);
  const [isLoading, setIsLoading] = useState(!stored);

  const load = () => loadMissing(accountId).then(() => setIsLoading(false));
  useOnMount(() => {
    if (!account) load();
  });

  function retry() {
    setIsLoading(true);
    load();
  }
  return {account, isLoading, retry};
}

export function loadMissing(accountId: string) {
  const {user, uds} = getState();
  return Promise.all([
    user.productAccountDetailsResponse[accountId] ?? dispatch(callInvestmentAccountDetails(accountId)),
    uds.detailedInvestmentResponse ??
      dispatch(callInvestmentSummary({query: getDetailedFinancesQuery(user.leadID), queryType: DETAILED})),
  ]);
}
