import {useEffect} from 'react';
import {isSameData} from '#/domain/utilities';
import {goalPlanActions} from '#/features/planner/goalPlansSlice';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {getPlanHoldings} from '../planning';

/** Stores in both goal slices what the plan already holds, for the planning requests. A new plan holds nothing. */
export function useExistingPortfolio(offeringCode: string | undefined) {
  const dispatch = useAppDispatch();
  const holdings = useAppSelector(
    state => (offeringCode ? getPlanHoldings(state, offeringCode) : null),
    isSameData,
  );
  useEffect(() => {
    if (holdings) dispatch(goalPlanActions.setCurrentExistingPortfolioWealth(holdings));
  }, [dispatch, holdings]);
}
