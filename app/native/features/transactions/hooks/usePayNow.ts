import {withLoader} from '#/components/overlay/useLoader';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {PAY_NOW} from '#/domain/investConstants';
import {createInstructionForm} from '#/features/payments/paymentForm';
import {paymentActions} from '#/features/payments/paymentSlice';
import type {TransactionRecord} from '#/features/portfolio/transactionRecords';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {quietly} from '#/services/quietly';
import {useStackNavigation} from '#/state/hooks';
import {dispatch, getState} from '#/state/store';
import {useOnePress} from '#/state/useGuard';
import {type TRANSACTION_FLOW, WEALTH_FLOW} from '../constants';
import {getTransactions, initiatePayNow, refusalOf, transactionActions} from '../transactionsSlice';
import {productAccountIdOf} from '../view';

/** Loads the lists anew: the card that was pressed is left over from an order that has lapsed, or was paid since. */
const forgetLapsed = () =>
  quietly(() => {
    dispatch(getTransactions({isHandledErrorStatusCodes: true, isInBackground: true}));
    fetchUserActionItems(dispatch, getState().user.leadID);
  });

/** Tells the service that the investor pays for a transaction now and, once it has accepted, opens the payment. */
export function usePayNow(source: typeof TRANSACTION_FLOW | typeof WEALTH_FLOW) {
  const navigation = useStackNavigation();
  const showToast = useToast();
  return useOnePress(async (isCurrent, transaction: TransactionRecord) => {
    const {id: transactionId, offering: offeringCode, investor_id: investorId} = transaction;
    // One payment at a time, however many cards are pressed.
    if (!investorId || getState().transactions.payNowSource) return;
    dispatch(transactionActions.setPayNowSource(source));
    const result = await withLoader(dispatch(initiatePayNow({transactionId})));
    dispatch(transactionActions.invalidate());
    if (!isCurrent()) return;
    if (!initiatePayNow.fulfilled.match(result)) {
      const refusal = refusalOf(result.payload);
      if (!refusal) return;
      showToast({message: refusal});
      return forgetLapsed();
    }

    dispatch(paymentActions.initPaymentState({data: createInstructionForm(transaction)}));
    const productAccountId = productAccountIdOf(getState(), investorId);
    const params = {offeringCode, transactionId, investorId, productAccountId, action: PAY_NOW};
    if (source === WEALTH_FLOW) navigation.navigate('payment_wizard', params);
    else navigation.reset({index: 1, routes: [{name: 'home'}, {name: 'payment_wizard', params}]});
  });
}
