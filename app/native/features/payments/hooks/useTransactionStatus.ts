import {useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {investActions} from '#/features/invest/investMfSlice';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useGuard} from '#/state/useGuard';
import {isPayNow} from '../order';
import type {PaymentParams} from '../params';

export const OWN_FUNDS = {
  product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
  managed_by: MANAGED_BY.KOVANTRA,
};

export const intentOf = ({isModifyFlow}: PaymentParams) => (isModifyFlow ? 'modify' : 'invest');

function statusRouteOf(params: PaymentParams) {
  const {investorId, isModifyFlow} = params;
  const {payment, user} = getState();
  const transactionId =
    payment.transactionId || payment.newTransactionId || (isPayNow(params) && params.transactionId);
  // The order stands though the service hasn't named it: the list has it.
  if (!transactionId) return {name: 'transactions_screen'} as const;
  const isFirstTimeInvest =
    !user.userOfferings?.length &&
    !isModifyFlow &&
    !aggregateWealth({...OWN_FUNDS, member_id: investorId}).current_value;
  return {
    name: 'transaction_details_screen',
    params: {
      investorId,
      transactionId,
      flow: intentOf(params),
      action: 'payment-status',
      isFirstTimeInvest,
      ...(isModifyFlow && {updateRecommendation: params.updateRecommendation}),
      ...(isPayNow(params) && {isPayNowFlow: true}),
    },
  } as const;
}

/**
 * The wizard's end, once and only while it is in front: the investor's data are loaded anew, and the transaction shows
 * what the service knows of the payment.
 */
export function useTransactionStatus(params: PaymentParams) {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const guard = useGuard();
  const [wait, setWait] = useState<number>();

  const leave = useEffectEvent(async () => {
    const isCurrent = guard.begin();
    const route = statusRouteOf(params);
    const {leadID} = getState().user;
    fetchUserActionItems(dispatch, leadID);
    // A failure was reported; if the wizard still stands after it, the order's fate matters more than fresh plans.
    await fetchUserDetails(dispatch, leadID, {me: true}).catch(() => {});
    if (!isCurrent()) return;
    navigation.reset({index: 1, routes: [{name: 'home'}, route]});
    dispatch(investActions.invalidate());
    dispatch(userActions.invalidateCurrentInvestor());
  });

  useEffect(() => {
    if (wait === undefined || !isFocused) return;
    const timer = setTimeout(() => leave(), wait);
    return () => clearTimeout(timer);
  }, [wait, isFocused]);

  const redirectToTransactionStatus = (milliseconds = 0) => setWait(earlier => earlier ?? milliseconds);
  return [redirectToTransactionStatus, wait !== undefined] as const;
}
