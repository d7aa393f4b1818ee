import {useCatalogue} from '#/features/member-assets/useCatalogue';
import {DETAILED} from '#/features/portfolio/wealth/aggregationKeys';
import {getDetailedFinancesQuery} from '#/features/portfolio/wealth/graphQueries';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import {quietly} from '#/services/quietly';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {splitTransferFunds} from '../funds';

/** A member's current outside folios. They are shown even before their logos have loaded. */
export function useTransferFunds(memberId: string | undefined) {
  const dispatch = useAppDispatch();
  const leadId = useAppSelector(state => state.user.leadID);
  const isLoading = useAppSelector(state => state.uds.isLoading);
  const answer = useAppSelector(state => state.uds.detailedInvestmentResponse);
  const fundHouses = useCatalogue('amcListCatalogue');
  const holdings = answer?.financial?.investments?.instrument_account_holdings;
  const loadAgain = () =>
    quietly(() =>
      dispatch(callInvestmentSummary({query: getDetailedFinancesQuery(leadId), queryType: DETAILED})),
    );
  // Whoever had no record at the login has an empty one, until the holdings have come.
  const hasCome = !!answer?.financial;
  return {
    ...splitTransferFunds(holdings, memberId, fundHouses),
    state: hasCome ? ('loaded' as const) : isLoading ? ('loading' as const) : ('failed' as const),
    loadAgain,
  };
}
