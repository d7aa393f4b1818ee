import {useState} from 'react';
import {useToast} from '#/components/primary/vantile/sheets/useToast';
import {RTA} from '#/domain/accountConstants';
import {
  AUTODEBIT,
  IMMEDIATE,
  MANDATE_VIA_UPI,
  PAYMENT_METHOD_NET_BANKING,
  PAYMENT_METHOD_UPI,
  SCHEDULE_PAYMENT,
} from '#/domain/investConstants';
import {exchangeOf} from '#/domain/members';
import {PaymentSteps} from '#/domain/offeringConstants';
import {isOutdated} from '#/features/offerings/investmentDates';
import {IS_PRODUCTION} from '#/services/config';
import {guardPerson} from '#/state/guard';
import {useOnMount, useStackNavigation} from '#/state/hooks';
import {dispatch, getState, useAppSelector} from '#/state/store';
import {useGuard, useOnePress} from '#/state/useGuard';
import {exchangeFor, payingAccount} from '../account';
import type {InstructionRequest} from '../instructionRequest';
import {TYPE_UPIMANDATE} from '../mandate/constants';
import {createInstruction, isPayNow, type Order} from '../order';
import type {MandateReturn} from '../params';
import {type ChoiceKey, canSchedule, type PaymentFacts} from '../paymentChoices';
import {callPaymentDetails, hasPaymentBegun, type PaymentStep, paymentActions} from '../paymentSlice';
import {isFundsGreaterThanMandateLimit} from '../rules';
import {upiPaymentActions} from '../upi/slice';
import {useMandateDetour} from './useMandateDetour';
import {useTransactionStatus} from './useTransactionStatus';

const goTo = (step: PaymentStep) => void dispatch(paymentActions.changePaymentStep(step));

const setMethod = (paymentMethod: string) =>
  dispatch(
    paymentActions.updatePaymentType({
      paymentMethod,
      paymentType: paymentMethod === SCHEDULE_PAYMENT ? AUTODEBIT : IMMEDIATE,
    }),
  );

function useFacts(order: Order, fromMandate: MandateReturn, bankAccountNumber?: string): PaymentFacts {
  const payment = useAppSelector(state => state.payment);
  const {showNomineeOtp, nomineeFundStatus} = useAppSelector(state => state.otp);
  const {isNSEorBSE, isBseUser} = exchangeOf(useAppSelector(state => payingAccount(state, order)));
  const form = payment.investmentInstructionForm;
  const {skipMandate, approvedLimit = 0} = fromMandate;
  const mandate = payment.paymentsDetails.mandate_details;
  // To pay for a transaction nobody asks about the funds: what the store holds is of another investment.
  const isNew = !isPayNow(order);
  return {
    form,
    isAllPayModeAllowed: payment.isAllPayModeAllowed,
    paymentGatewayDetails: payment.paymentGatewayDetails,
    mandate,
    isGreaterThanMandate: isNew && isFundsGreaterThanMandateLimit(nomineeFundStatus, form.instructionType),
    showNomineeOtp: isNew && showNomineeOtp,
    isPayNow: !isNew,
    isModifyFlow: order.isModifyFlow,
    skipMandate,
    isMandateUnderWay: !skipMandate && Number(mandate?.mandate_max_amount ?? 0) < approvedLimit,
    isNSEorBSE,
    isBseUser,
    bankAccountNumber,
  };
}

/** One run of the wizard, from the ways to pay to the transaction. Every request is sent by a press. */
export function usePaymentWizard(order: Order, fromMandate: MandateReturn, bankAccountNumber?: string) {
  const navigation = useStackNavigation();
  const showToast = useToast();
  const facts = useFacts(order, fromMandate, bankAccountNumber);
  // An order that was sent is followed by its payment, whatever has opened over the wizard meanwhile.
  const guard = useGuard({inBackground: true});
  const [redirectToTransactionStatus, isEnding, endUnseen] = useTransactionStatus(order);
  const [forApproval, setForApproval] = useState<InstructionRequest>();
  const [isRMActionModal, setRMActionModal] = useState(false);

  useOnMount(() => {
    const {runId, step, investmentInstructionForm} = getState().payment;
    dispatch(upiPaymentActions.invalidate());
    // A run that goes on with an earlier request asks for no way to pay.
    if (!hasPaymentBegun(step))
      dispatch(
        callPaymentDetails(
          order.transactionId && isPayNow(order)
            ? {isPayNow: true, transactionId: order.transactionId}
            : {currentInvestorId: order.investorId, amount: investmentInstructionForm.amount},
        ),
      );
    return () => {
      // The next run may have begun while this screen slid away.
      const next = getState().payment.runId;
      if (next && next !== runId) return;
      dispatch(paymentActions.invalidate());
      dispatch(upiPaymentActions.invalidate());
    };
  });

  /** If the dates are those of a past day, goes back to the last step, which shows the new ones to be confirmed again. */
  function leavesForNewDay() {
    const {investmentInstructionForm: form, shouldInitiatePG} = getState().payment;
    if (isPayNow(order) || shouldInitiatePG || !isOutdated(form.today)) return false;
    navigation.popTo('invest_mf', undefined, {merge: true});
    return true;
  }

  const [placeOrder, isPlacing] = useOnePress(async (_, typed?: string) => {
    const {step, paymentOption} = getState().payment;
    if (isEnding || hasPaymentBegun(step) || leavesForNewDay()) return;
    const isCurrent = guard.begin();
    const isSamePerson = guardPerson();
    const outcome = await createInstruction(order, isCurrent, typed);
    if (!isCurrent()) {
      if (outcome?.is === 'placed' && isSamePerson()) endUnseen(paymentOption === IMMEDIATE);
      return;
    }
    if (outcome && outcome.is !== 'forApproval' && outcome.refusal) showToast({message: outcome.refusal});
    if (outcome?.is === 'placed') redirectToTransactionStatus();
    if (outcome?.is === 'forApproval') {
      setForApproval(outcome.request);
      setRMActionModal(true);
    }
    if (outcome?.is === 'refused') {
      const {path, response, isProdEnv} = getState().payment.errors;
      navigation.navigate('server_error', IS_PRODUCTION ? undefined : {path, response, isProdEnv});
    }
  });

  /** While an order is under way, further presses are ignored. */
  const isTaken = () => isEnding || getState().payment.isLoading;

  function payBy(method: string) {
    if (isTaken() || leavesForNewDay()) return;
    setMethod(method);
    if (facts.showNomineeOtp) goTo(PaymentSteps.PAYMENT_NOMINEE_OTP);
    else placeOrder();
  }

  const navigateToMandate = useMandateDetour(order, fromMandate, () => payBy(SCHEDULE_PAYMENT));

  function choose(key: ChoiceKey) {
    if (isTaken()) return;
    const {providerName, isNseUser} = exchangeFor(getState(), order);
    if (key === PAYMENT_METHOD_NET_BANKING || (key === PAYMENT_METHOD_UPI && providerName === RTA))
      payBy(key);
    else if (key === PAYMENT_METHOD_UPI) {
      setMethod(key);
      // NSE's own page asks for the address, and confirms the order.
      if (isNseUser) placeOrder();
      else goTo(PaymentSteps.UPI_PAYMENT);
    } else if (key === MANDATE_VIA_UPI) navigateToMandate(TYPE_UPIMANDATE);
    else if (canSchedule(facts)) payBy(SCHEDULE_PAYMENT);
    else navigateToMandate('');
  }

  /**
   * After an order was placed, going back could place a second one. So it leads to the transaction, which shows how the order
   * is.
   */
  function back() {
    const {step, shouldInitiatePG} = getState().payment;
    if (isPlacing || isEnding) return;
    if (shouldInitiatePG || hasPaymentBegun(step)) redirectToTransactionStatus();
    else if (step === PaymentSteps.PAYMENT_MODES) navigation.goBack();
    else {
      dispatch(paymentActions.invalidateInstructionErrors());
      goTo(PaymentSteps.PAYMENT_MODES);
    }
  }

  const approval = {payload: forApproval, isRMActionModal, setRMActionModal};
  return {facts, isPlacing, isEnding, approval, choose, payBy, placeOrder, back, redirectToTransactionStatus};
}
