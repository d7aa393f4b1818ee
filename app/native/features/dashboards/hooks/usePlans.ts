import {getOfferingDetailsList, getPlanShares} from '#/features/portfolio/wealth/plans';
import {useAppSelector} from '#/state/store';

/** The investor's plans, with structured ones and what is held elsewhere. */
export function usePlans() {
  const me = useAppSelector(state => state.user.meJsonResponse);
  const investmentList = useAppSelector(getPlanShares);
  return getOfferingDetailsList({
    investmentList,
    userOfferings: me?.user_offerings ?? [],
    offeringTemplates: me?.offering_data ?? [],
    withExternal: true,
    withStructuredPlan: true,
  });
}
