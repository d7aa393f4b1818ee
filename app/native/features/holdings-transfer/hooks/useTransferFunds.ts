import {useCatalogue} from '#/features/member-assets/useCatalogue';
import {useAppSelector} from '#/state/store';
import {splitTransferFunds} from '../funds';

/** A member's outside folios as they are now. They don't wait for their logos. */
export function useTransferFunds(memberId: string | undefined) {
  const answer = useAppSelector(state => state.uds.detailedInvestmentResponse);
  const fundHouses = useCatalogue('amcListCatalogue');
  const holdings = answer?.financial?.investments?.instrument_account_holdings;
  return {...splitTransferFunds(holdings, memberId, fundHouses), hasHoldings: !!answer};
}
