import {useIsFocused} from '@react-navigation/native';
import {useState} from 'react';
import {useLoader} from '#/components/overlay/useLoader';
import {useStepBack} from '#/components/useStepBack';
import {RM_ACTION_TYPE} from '#/domain/accountConstants';
import {MF_INVESTMENT_TYPES} from '#/domain/investConstants';
import {exchangeOf, getMemberDetailById} from '#/domain/members';
import {NUMBER_5000} from '#/domain/numbers';
import {PaymentSteps} from '#/domain/offeringConstants';
import {usePlan} from '#/features/portfolio/hooks';
import {RMActionModal} from '#/features/profile/components/RMActionModal';
import {useOnMount} from '#/state/hooks';
import type {ScreenProps} from '#/state/routes';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {payingAccount} from '../account';
import {NomineeOtp} from '../components/NomineeOtp';
import {Payment} from '../components/Payment';
import {PGWebView} from '../components/PGWebView';
import {usePaymentEvents} from '../hooks/usePaymentEvents';
import {usePaymentWizard} from '../hooks/usePaymentWizard';
import {intentOf} from '../hooks/useTransactionStatus';
import {awaitsFundStatus} from '../otpSlice';
import type {MandateReturn, PaymentParams} from '../params';
import {isNri} from '../rules';
import {isUpiPaid} from '../upi/constants';
import {callCheckUPIPayment} from '../upi/slice';
import {UPIPayment} from '../upi/UPIPayment';
import {UPIPoll} from '../upi/UPIPoll';

/** Turns an investment that was prepared, or a transaction that waits, into an order that is paid. */
export function PaymentWizard({route, navigation}: ScreenProps<'payment_wizard'>) {
  const isPrepared = useAppSelector(
    state => !!state.payment.runId && !!getMemberDetailById(state, route.params?.investorId),
  );
  // Fixed when the wizard opens: the order stays the same member's, for the same investment.
  const [params] = useState(isPrepared ? route.params : undefined);
  useOnMount(() => {
    if (!params) navigation.reset({index: 0, routes: [{name: 'home'}]});
  });
  return params && <Steps params={params} fromMandate={route.params?.isFromMandate ? route.params : {}} />;
}

function Steps({params, fromMandate}: {params: PaymentParams; fromMandate: MandateReturn}) {
  const {investorId, offeringCode} = params;
  const dispatch = useAppDispatch();
  const account = useAppSelector(state => payingAccount(state, params));
  const offering = usePlan(offeringCode ?? undefined);
  const wizard = usePaymentWizard(
    {...params, offeringTemplate: offering?.template_code},
    fromMandate,
    account?.maskedAccountNumber,
  );
  const {facts, isPlacing, isEnding, redirectToTransactionStatus} = wizard;
  const payment = useAppSelector(state => state.payment);
  const {step, paymentType, upiPollUrl, isLoading} = payment;
  const paymentStatus = useAppSelector(state => state.upiPayment.paymentStatus);
  const investorName = useAppSelector(state => getMemberDetailById(state, investorId)?.display_name ?? '');
  const isPreparing = useAppSelector(state => state.user.isLoading || awaitsFundStatus(state));
  const isFocused = useIsFocused();

  const intent = intentOf(params);
  const plan = {
    plan_name: offering?.template?.name,
    offering_code: offering?.code,
    offering_template_code: offering?.template_code,
    goal_plan: !!offering?.template?.meta?.is_goal,
  };
  const investment = {
    investmentInstrument:
      Object.values(MF_INVESTMENT_TYPES).find(({key}) => key === facts.form.instructionType)?.label ?? '',
    investingAmount: facts.form.amount,
    investorName,
  };

  usePaymentEvents(intent, plan, facts);
  useStepBack({
    onBack: wizard.back,
    canSwipe: step === PaymentSteps.PAYMENT_MODES && !isPlacing && !isEnding,
  });
  // The password's step shows its own busy button.
  useLoader(
    isFocused && (isEnding || (step !== PaymentSteps.PAYMENT_NOMINEE_OTP && (isLoading || isPreparing))),
  );

  return (
    <>
      {step === PaymentSteps.PAYMENT_MODES && !!facts.paymentGatewayDetails.immediatePaymentOptions && (
        <Payment
          investment={investment}
          facts={facts}
          initialKey={params.isModifyFlow ? paymentType : undefined}
          isBusy={isPlacing}
          onChoose={wizard.choose}
        />
      )}
      {step === PaymentSteps.UPI_PAYMENT && (
        <UPIPayment
          investorId={investorId}
          investment={investment}
          plan={plan}
          bankAccountNumber={facts.bankAccountNumber}
          showNomineeOtp={facts.showNomineeOtp}
          isBusy={isPlacing}
          onPay={wizard.payBy}
        />
      )}
      {step === PaymentSteps.PAYMENT_NOMINEE_OTP && (
        <NomineeOtp
          intent={intent}
          isNonResident={isNri(account)}
          isBusy={isPlacing}
          onConfirm={wizard.placeOrder}
        />
      )}
      {step === PaymentSteps.UPI_POLL && (
        <UPIPoll
          paymentTitle="UPI Payment Pending"
          paymentExplanation={`We have sent a UPI request to ${payment.upiPayer}`}
          paymentStatus={paymentStatus}
          upiRequestedAt={payment.upiRequestedAt}
          checkPaymentStatus={() => dispatch(callCheckUPIPayment(upiPollUrl))}
          nextStepOnConfirm={() => redirectToTransactionStatus(isUpiPaid(paymentStatus), NUMBER_5000)}
        />
      )}
      {step === PaymentSteps.NATIVE_PAYMENT_GATEWAY_WEBVIEW && (
        <PGWebView
          isNseUser={exchangeOf(account).isNseUser}
          onCallback={type => redirectToTransactionStatus(type === 'success')}
        />
      )}
      <RMActionModal
        {...wizard.approval}
        investorId={investorId}
        type={RM_ACTION_TYPE.RM_INVEST}
        isNSEorBSE={facts.isBseUser}
      />
    </>
  );
}
