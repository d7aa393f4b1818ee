import {withLoader} from '#/components/overlay/useLoader';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {INVEST} from '#/domain/accountConstants';
import {PAY_NOW} from '#/domain/investConstants';
import {createInstructionForm} from '#/features/payments/paymentForm';
import {paymentActions} from '#/features/payments/paymentSlice';
import {findUpiRequest, secondsLeftAfter} from '#/features/payments/upi/requests';
import {keepReportedPayment, reportedPayments} from '#/features/portfolio/reportedPayments';
import {isSIPViaPG, type TransactionRecord} from '#/features/portfolio/transactionRecords';
import {fetchUserActionItems} from '#/features/portfolio/user/loadUserData';
import {quietly} from '#/services/quietly';
import {guardPerson, type IsCurrent} from '#/state/guard';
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

/**
 * Tells the service that the investor pays for a transaction now. That withdraws an earlier request to their UPI app, so the
 * service is first asked whether it was paid.
 */
async function begin(transaction: TransactionRecord, isCurrent: IsCurrent) {
  const {id: transactionId} = transaction;
  // What was pressed may have been drawn before its payment was reported.
  if (reportedPayments()[transactionId] && !isSIPViaPG(transaction))
    return {earlier: {isPaid: true} as const};
  const isSamePerson = guardPerson();
  const earlier = await findUpiRequest(transactionId);
  // Even if a link has led elsewhere meanwhile: the next press may find no request any more.
  if (earlier?.isPaid && isSamePerson()) keepReportedPayment(transactionId);
  if (earlier || !isCurrent()) return {earlier};
  return {answer: await dispatch(initiatePayNow({transactionId}))};
}

/** Opens the payment of a transaction once the service has accepted that, or the payment that was begun before. */
export function usePayNow(source: typeof TRANSACTION_FLOW | typeof WEALTH_FLOW) {
  const navigation = useStackNavigation();
  const showToast = useToast();
  return useOnePress(async (isCurrent, transaction: TransactionRecord) => {
    const {id: transactionId, offering: offeringCode, investor_id: investorId} = transaction;
    // One payment at a time, however many cards are pressed.
    if (!investorId || getState().transactions.payNowSource) return;
    dispatch(transactionActions.setPayNowSource(source));
    const {earlier, answer} = await withLoader(begin(transaction, isCurrent));
    dispatch(transactionActions.invalidate());
    if (!isCurrent()) return;
    if (earlier?.isPaid) {
      forgetLapsed();
      const status = {investorId, transactionId, flow: INVEST, action: 'payment-status', isPayNowFlow: true};
      return navigation.reset({
        index: 1,
        routes: [{name: 'home'}, {name: 'transaction_details_screen', params: status}],
      });
    }
    if (earlier && !secondsLeftAfter(earlier.request.upiRequestedAt))
      return showToast({message: 'We couldn’t check whether you have paid already. Please try again.'});
    if (answer && !initiatePayNow.fulfilled.match(answer)) {
      const refusal = refusalOf(answer.payload);
      if (!refusal) return;
      showToast({message: refusal});
      return forgetLapsed();
    }

    const data = createInstructionForm(transaction);
    dispatch(paymentActions.initPaymentState({data, upiRequest: earlier?.request}));
    const productAccountId = productAccountIdOf(getState(), investorId);
    const params = {offeringCode, transactionId, investorId, productAccountId, action: PAY_NOW};
    if (source === WEALTH_FLOW) navigation.navigate('payment_wizard', params);
    else navigation.reset({index: 1, routes: [{name: 'home'}, {name: 'payment_wizard', params}]});
  });
}
