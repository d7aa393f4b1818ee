import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {KvAlert} from '#/components/primary/vantile/sheets/KvAlert';
import {useSuccessToast} from '#/components/primary/vantile/sheets/useSuccessToast';
import {NUMBER_2000} from '#/domain/numbers';
import {assetAllocationActions} from '#/features/offerings/strategies/assetAllocationSlice';
import {DEBOUNCE_DELAY} from '#/features/planner/constants';
import {financialPlanActions} from '#/features/planner/financialVideoPlansSlice';
import {getInternalKovantraWealth} from '#/features/planner/plan/requestWealth';
import {getSIPInKovantra} from '#/features/planner/plan/savings';
import {userActions} from '#/features/portfolio/user/userSlice';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {plotlineApp} from '#/services/analytics/widgets';
import {guardPerson} from '#/state/guard';
import {useOnFocus, useOnMount} from '#/state/hooks';
import {dispatch, getState, useAppSelector, useRead} from '#/state/store';
import {useDelayedDispatch} from '../hooks/useDelayedDispatch';
import {createPlanRefresh, type FiguresStatus, hasSyncHappenedRecently} from './planRefresh';

const CONFETTI_TIME = 4000;

/** Computes the plan's figures whenever the summary comes to the front, or when SIPs or wealth change. */
export function usePlanFigures(onSaved: () => void) {
  const [status, setStatus] = useState<FiguresStatus>('loading');
  const [isCelebrating, setCelebrating] = useState(false);
  const dispatchLater = useDelayedDispatch(DEBOUNCE_DELAY);
  const [{getOfferingDetailsAndHitPossibilityAPI: refresh, cancel}] = useState(() =>
    createPlanRefresh({setStatus, dispatchLater, celebrate: () => setCelebrating(true)}),
  );
  const isFocused = useIsFocused();
  const isSaved = useAppSelector(state => state.user.isFinancialDataUpdated);
  const ownSIP = useAppSelector(getSIPInKovantra);
  const wealth = useRead(() => getInternalKovantraWealth('').reduce((sum, {amount}) => sum + amount, 0));
  const counted = useRef({ownSIP, wealth});
  const retry = () => refresh({skipsUserReload: true, skipsRates: false});

  useOnMount(() => void hasSyncHappenedRecently());

  useOnFocus(() => {
    plotlineApp()?.trackPage(engagementTriggers.FINANCIAL_PLANNING_SUMMARY);
    retry();
    return () => {
      cancel();
      setStatus('loading');
      dispatch(financialPlanActions.invalidateFinancialPlan());
      dispatch(assetAllocationActions.invalidate());
    };
  });

  const followSave = useEffectEvent(() => {
    dispatch(userActions.setFinancialDataUpdated(false));
    onSaved();
    refresh();
  });
  useEffect(() => {
    if (isSaved && isFocused) followSave();
  }, [isSaved, isFocused]);

  useEffect(() => {
    if (ownSIP === counted.current.ownSIP && wealth === counted.current.wealth) return;
    // A newly added holding appears in the wealth only some seconds after coming back to the plan.
    if (wealth !== counted.current.wealth) hasSyncHappenedRecently();
    counted.current = {ownSIP, wealth};
    // If the transactions were removed from the store, load them again first.
    if (isFocused) refresh({skipsUserReload: true, skipsRates: !!getState().transactions.allTransactions});
  }, [ownSIP, wealth, isFocused, refresh]);

  useEffect(() => {
    if (!isCelebrating) return;
    const timer = setTimeout(() => setCelebrating(false), CONFETTI_TIME);
    return () => clearTimeout(timer);
  }, [isCelebrating]);

  // After saving, the store still has the old plan's figures, so show the loading view.
  return {status: isSaved ? 'loading' : status, isCelebrating, retry} as const;
}

/** Confirms that a goal was added or closed, as soon as the plan shows it. */
export function useGoalToasts(isLoading: boolean) {
  const showToast = useSuccessToast();
  const isCreated = useAppSelector(state => state.financialVideoPlans.isGoalCreated);
  const isDeleted = useAppSelector(state => state.financialVideoPlans.isGoalDeleted);
  const tell = useEffectEvent(() => {
    showToast(isCreated ? 'Goal Created' : 'Goal Deleted');
    dispatch(financialPlanActions.setIsGoalCreated(false));
    dispatch(financialPlanActions.setIsGoalDeleted(false));
  });
  useEffect(() => {
    if (!isLoading && (isCreated || isDeleted)) tell();
  }, [isLoading, isCreated, isDeleted]);
}

/** Announces the recalculation after a holding was added from the plan, even if the summary has been left. */
export function useRecalculationAlert(isWealthUpdated: boolean) {
  useEffect(() => {
    if (!isWealthUpdated) return;
    const isSamePerson = guardPerson();
    const tell = () =>
      KvAlert({
        title: 'Recalculating Your Financial Plan',
        message: 'Your financial plan is being updated. Please check back in a few minutes.',
        acceptText: 'Ok got it! ',
        handleAccept: hasSyncHappenedRecently,
      });
    setTimeout(() => isSamePerson() && tell(), NUMBER_2000);
  }, [isWealthUpdated]);
}
