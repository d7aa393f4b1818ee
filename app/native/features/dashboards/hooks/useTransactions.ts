import {useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {PAY_NOW, PRODUCTS} from '#/domain/investConstants';
import {getAllMembersSelector, getProductAccounts} from '#/domain/members';
import {createInstructionForm} from '#/features/payments/paymentForm';
import {paymentActions} from '#/features/payments/paymentSlice';
import {WEALTH_FLOW} from '#/features/transactions/constants';
import {getTransactions, transactionActions} from '#/features/transactions/transactionsSlice';
import {IS_PRODUCTION} from '#/services/config';
import {useRemoteValue} from '#/services/remoteConfig';
import {getState, useAppDispatch, useAppSelector} from '#/state/store';

/** Loads the transactions to come and under way, when they aren't there. */
export function useTransactions() {
  const dispatch = useAppDispatch();
  const list = useAppSelector(state => state.transactions.allTransactions);
  useEffect(() => {
    if (!list) dispatch(getTransactions({isHandledErrorStatusCodes: true}));
  }, [dispatch, list]);
}

/** Whether their section has a place on the home tab: an empty list can be switched off. */
export function useTransactionsShown(isHiddenInDevelopment: boolean) {
  const list = useAppSelector(state => state.transactions.allTransactions);
  const isHidden = useRemoteValue('transaction_widget_hidden', 'boolean');
  if (!list || list.transactions?.length) return true;
  return !(IS_PRODUCTION ? isHidden : isHiddenInDevelopment);
}

/** Goes on to the payment once the service has accepted that the investor pays for an action card's transaction. */
export function usePayNow() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const isAccepted = useAppSelector(
    ({transactions}) => transactions.canInvestNow && transactions.payNowSource === WEALTH_FLOW,
  );
  const pay = useEffectEvent(() => {
    const state = getState();
    const {allTransactions, selectedTransactionId} = state.transactions;
    const transaction = allTransactions?.transactions?.find(({id}) => id === selectedTransactionId);
    dispatch(transactionActions.invalidate());
    if (!transaction?.investor_id) return;
    dispatch(paymentActions.initPaymentState({data: createInstructionForm(transaction)}));
    const {id: transactionId, offering: offeringCode, investor_id: investorId} = transaction;
    const account = getProductAccounts(PRODUCTS.MF, getAllMembersSelector(state)).find(
      ({member_id}) => member_id === investorId,
    );
    navigation.navigate('payment_wizard', {
      offeringCode,
      transactionId,
      investorId,
      action: PAY_NOW,
      productAccountId: account?.id,
    });
  });
  useEffect(() => {
    if (isAccepted) pay();
  }, [isAccepted]);
}
