import {useState} from 'react';
import {usePlanList} from '#/features/portfolio/hooks';
import type {PlanListOptions} from '#/features/portfolio/wealth/plans';
import {useAppSelector} from '#/state/store';

/** Plans and templates as they were first known to the screen, so that no row moves under the investor's finger. */
export function usePlansAtOpening(options?: PlanListOptions) {
  const plans = usePlanList(options);
  const templates = useAppSelector(state => state.user.meJsonResponse?.offering_data);
  const [known, setKnown] = useState({plans, templates});
  // A link may open the screen before the service has told.
  if (templates && !known.templates) setKnown({plans, templates});
  return {plans: known.plans, templates: known.templates ?? []};
}
