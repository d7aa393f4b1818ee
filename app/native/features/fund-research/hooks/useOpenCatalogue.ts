import {INVEST_FLOWS, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {diyActions} from '#/features/funds/diySlice';
import {useInvestEntry} from '#/features/offerings/hooks/useInvest';
import {PROJECT_GENESIS} from '#/services/experiments';
import {dispatch} from '#/state/store';
import {usePrimaryProductAccount} from './useFundInvest';

/** Returns a function that opens the catalogue for the family's first account, or else asks for an account. */
export function useOpenCatalogue(more?: {offeringCode: string; isWatchlist: boolean}) {
  const enter = useInvestEntry();
  const account = usePrimaryProductAccount();
  return () => {
    dispatch(diyActions.resetFilters());
    enter({
      flow: INVEST_FLOWS.INVEST,
      isInvestDIY: true,
      title: 'Invest',
      source: PROJECT_GENESIS,
      recommended: RECOMMENDED_PREFILL,
      investorId: account?.member_id ?? undefined,
      productAccountId: account?.id,
      ...more,
    });
  };
}
