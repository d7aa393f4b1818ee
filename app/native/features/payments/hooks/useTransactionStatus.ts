import {StackActions, useIsFocused} from '@react-navigation/native';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {investActions} from '#/features/invest/investMfSlice';
import {keepReportedPayment} from '#/features/portfolio/reportedPayments';
import {fetchUserActionItems, fetchUserDetails} from '#/features/portfolio/user/loadUserData';
import {userActions} from '#/features/portfolio/user/userSlice';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {loadAfterOrder} from '#/features/transactions/loadAfterOrder';
import type {DetailsParams} from '#/features/transactions/params';
import {quietly} from '#/services/quietly';
import {guardPerson} from '#/state/guard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {isPayNow} from '../order';
import type {PaymentParams} from '../params';
import {hasPaymentBegun} from '../paymentSlice';

export const OWN_FUNDS = {
  product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS,
  managed_by: MANAGED_BY.KOVANTRA,
};

export const intentOf = ({isModifyFlow}: PaymentParams) => (isModifyFlow ? 'modify' : 'invest');

/** The transaction that the wizard ends on. */
function transactionIdOf(params: PaymentParams) {
  const {transactionId, newTransactionId} = getState().payment;
  return transactionId || newTransactionId || (isPayNow(params) && params.transactionId);
}

function statusRouteOf(params: PaymentParams) {
  const {investorId, isModifyFlow} = params;
  const {payment, user} = getState();
  const transactionId = transactionIdOf(params);
  // The order was placed, but the service hasn't named its transaction: the list has it.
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
      orderedAmount: payment.investmentInstructionForm.amount,
      ...(isModifyFlow && {updateRecommendation: params.updateRecommendation}),
      ...(isPayNow(params) && {isPayNowFlow: true}),
    },
  } as const;
}

/** Home's to-dos and plans. Nobody waits for them. */
const loadForHome = () =>
  quietly(() => {
    const {leadID} = getState().user;
    fetchUserActionItems(dispatch, leadID);
    fetchUserDetails(dispatch, leadID, {me: true}).catch(() => {});
  });

/**
 * Ends the wizard, once and only while it is in front: the transaction shows what the service knows of the payment, and
 * beside it the investor's data are loaded anew.
 */
export function useTransactionStatus(params: PaymentParams) {
  const navigation = useStackNavigation();
  const isFocused = useIsFocused();
  const showToast = useToast();
  const [wait, setWait] = useState<number>();
  const hasLeft = useRef(false);

  const leave = useEffectEvent(() => {
    hasLeft.current = true;
    const status = statusRouteOf(params);
    navigation.reset({index: 1, routes: [{name: 'home'}, status]});
    // The transaction's own page does so by itself.
    if (status.name === 'transactions_screen') loadAfterOrder();
    dispatch(investActions.invalidate());
    dispatch(userActions.invalidateCurrentInvestor());
    loadForHome();
  });

  useEffect(() => {
    if (wait === undefined || !isFocused) return;
    const timer = setTimeout(() => leave(), wait);
    return () => clearTimeout(timer);
  }, [wait, isFocused]);

  /**
   * For an order whose transaction isn't opened, because a link has led elsewhere: home has to show it, and the page of the
   * instalment that it replaces must not offer to change that again.
   */
  function endUnseen(awaitsPayment: boolean) {
    loadForHome();
    loadAfterOrder();
    // Home asks for what isn't paid yet.
    if (isPayNow(params) || awaitsPayment) return;
    showToast({message: 'Your order was placed.', offset: 100});
    if (!params.isModifyFlow) return;
    const stack = navigation.getState();
    const replaced = stack.routes.find(
      ({name, params: shown}) =>
        name === 'transaction_details_screen' &&
        (shown as DetailsParams | undefined)?.transactionId === params.transactionId,
    );
    if (replaced) navigation.dispatch({...StackActions.pop(), source: replaced.key, target: stack.key});
  }

  useOnMount(() => {
    const isSamePerson = guardPerson();
    return () => {
      const {step, transactionId, newTransactionId, shouldInitiatePG} = getState().payment;
      const isOrdered = !!transactionId || !!newTransactionId || hasPaymentBegun(step);
      if (isOrdered && !hasLeft.current && isSamePerson())
        endUnseen(shouldInitiatePG || hasPaymentBegun(step));
    };
  });

  /** `isPaid` if the investor was told so, whatever the service knows. */
  function redirectToTransactionStatus(isPaid = false, milliseconds = 0) {
    const transactionId = transactionIdOf(params);
    if (transactionId && isPaid) keepReportedPayment(transactionId);
    setWait(earlier => earlier ?? milliseconds);
  }
  return [redirectToTransactionStatus, wait !== undefined, endUnseen] as const;
}
