import {INVEST_FLOWS, RECOMMENDED_PREFILL} from '#/domain/investConstants';
import {getNextRoutes} from '#/features/offerings/nextRoutes';
import {PROJECT_GENESIS} from '#/services/experiments';
import {useStackNavigation} from '#/state/hooks';
import {dispatch} from '#/state/store';
import {diyActions} from '../diySlice';
import {usePrimaryProductAccount} from './useFundInvest';

/** Gives the way to all funds: for the family's first account, or by the choice of one. */
export function useOpenCatalogue(more?: {offeringCode: string; isWatchlist: boolean}) {
  const navigation = useStackNavigation();
  const account = usePrimaryProductAccount();
  return () => {
    dispatch(diyActions.resetFilters());
    const params = {
      flow: INVEST_FLOWS.INVEST,
      isInvestDIY: true,
      title: 'Invest',
      source: PROJECT_GENESIS,
      recommended: RECOMMENDED_PREFILL,
      investorId: account?.member_id ?? undefined,
      productAccountId: account?.id,
      ...more,
    };
    navigation.navigate(getNextRoutes(params, params.flow) as 'add_fund', params);
  };
}
