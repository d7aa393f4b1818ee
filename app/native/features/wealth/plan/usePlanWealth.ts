import {useIsFocused} from '@react-navigation/native';
import {useEffect, useState} from 'react';
import {raiseLoader} from '#/components/overlay/useLoader';
import {BROOKLING} from '#/domain/offeringConstants';
import {isSameData} from '#/domain/utilities';
import {getUserPropertiesTargets, isGoal} from '#/features/offerings/plans';
import {usePlan, useWealth} from '#/features/portfolio/hooks';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {formatPortfolioPayload} from '#/features/portfolio/wealth/holdings';
import {getAggregateSipAmount} from '#/features/portfolio/wealth/plans';
import {getTrackStatus, getTransactionOffering} from '#/features/portfolio/wealth/wealthSlice';
import {quietly} from '#/services/quietly';
import {useOnFocus} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {type GoalStatus, shortfallSip} from './goal';

export type PlanWealth = ReturnType<typeof usePlanWealth>;

/** Undefined until the service has answered. After a failure there is an object without a value. */
type Answer<Value> = {value?: Value} | undefined;

/**
 * A plan's current status, loaded again whenever its screen comes to the front. The answers are kept here and
 * not read from the store, which may still contain another plan's.
 */
export function usePlanWealth(offering: string, isGoalOffering: boolean) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const plan = usePlan(offering, {withExternal: true, withStructuredPlan: true});
  const value = useWealth({offering}).current_value;
  const fundValue = useWealth({
    offering,
    managed_by: MANAGED_BY.KOVANTRA,
    product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
  }).current_value;
  const portfolio = useAppSelector(state => formatPortfolioPayload(state, offering), isSameData);
  const ownTarget = useAppSelector(
    state => getUserPropertiesTargets(state).find(target => target.offering === offering)?.amount,
  );

  const [scheduled, setScheduled] = useState<Answer<TransactionRecord[]>>();
  const guard = useGuard({inBackground: true});
  useOnFocus(() => {
    if (!plan) return;
    const isCurrent = guard.begin();
    quietly(() => dispatch(getTransactionOffering(offering))).then(answer => {
      if (!isCurrent()) return;
      if (getTransactionOffering.fulfilled.match(answer))
        setScheduled({value: answer.payload.data.transactions ?? []});
      else setScheduled({});
    });
  });

  const [tracked, setTracked] = useState<Answer<GoalStatus>>();
  const [attempt, setAttempt] = useState(1);
  const isTracked = isGoalOffering && !!plan;
  useEffect(() => {
    if (!isTracked || !isFocused || !attempt) return;
    let isCurrent = true;
    const request = {
      offeringCode: offering,
      current_portfolio_value: fundValue,
      current_portfolio: portfolio,
    };
    quietly(() => dispatch(getTrackStatus(request))).then(answer => {
      const status = getTrackStatus.fulfilled.match(answer) ? answer.payload.data : {};
      if (isCurrent) setTracked({value: Object.keys(status).length ? status : undefined});
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, isTracked, isFocused, attempt, offering, fundValue, portfolio]);

  const isLoading = !!plan && (!scheduled || (isTracked && !tracked));
  useEffect(() => (isLoading && isFocused ? raiseLoader() : undefined), [isLoading, isFocused]);

  const status = tracked?.value;
  const transactions = scheduled?.value;
  const isBrookling = plan?.template_code === BROOKLING;
  return {
    plan,
    codes: {offeringCode: offering, offeringTemplate: plan?.template_code},
    isLoading,
    isGoalOffering,
    isGoalTemplate: !!plan && isGoal(plan),
    isBrookling,
    /** True while nothing has been invested or ordered for the child. */
    isFresh: isBrookling && fundValue <= 0 && transactions?.length === 0,
    value,
    transactions,
    status,
    loadStatusAgain() {
      setTracked(undefined);
      setAttempt(attempt + 1);
    },
    /** For a goal this is undefined until its status has loaded. */
    target: isGoalOffering ? status?.total_future_goal_amount_on_goal_date : Number(ownTarget ?? 0),
    shortfall: shortfallSip(status, getAggregateSipAmount(transactions, offering)),
  };
}
