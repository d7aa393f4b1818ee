import {Loader} from '#/components/overlay/Loader';
import {PAYMENT_METHOD_NET_BANKING, PAYMENT_METHOD_UPI, SAVED_UPI} from '#/domain/investConstants';
import {useAppSelector} from '#/state/store';
import {
  getPaymentInitiationURL,
  getPaymentInitiationUrl,
  getWebviewInitiationURLVer2,
  isCheckout,
} from '../gatewayLinks';
import type {PaymentState} from '../paymentSlice';
import {GatewayPage} from './GatewayPage';

const OUTCOMES = ['success', 'failure', 'error', 'redirectLink'];

/** After a checkout the page only confirms the payment; otherwise it begins it. */
function startMessageOf(payment: PaymentState, isNseUser: boolean) {
  const {paymentType, paymentGatewayDetails: details} = payment;
  const always = {paymentType, autoRedirectToSuccessScreen: 'TRUE'};
  if (isCheckout(payment.razorpayDetail)) return always;
  const page = payment.initiatePaymentResponse.payment_gateway_attributes?.payment_gateway_url;
  const isUpi = paymentType === PAYMENT_METHOD_UPI || paymentType === SAVED_UPI;
  return {
    ...always,
    callback_url: details.callbackUrl,
    paymentInitiationURL: details.initiate_link
      ? getPaymentInitiationUrl(details.initiate_link)
      : getPaymentInitiationURL(details, paymentType),
    ...(paymentType === PAYMENT_METHOD_NET_BANKING && {paymentGatewayURL: page}),
    ...(isNseUser && isUpi && {redirectUrl: page}),
  };
}

/** The payment on the gateway's pages. However it ends, the transaction tells what came of it. */
export function PGWebView({isNseUser, onCallback}: {isNseUser: boolean; onCallback: (type: string) => void}) {
  const payment = useAppSelector(state => state.payment);
  return (
    <GatewayPage
      uri={getWebviewInitiationURLVer2(payment.razorpayDetail, payment.rpCallbackUrl)}
      start={startMessageOf(payment, isNseUser)}
      onOutcome={type => OUTCOMES.includes(type) && onCallback(type)}
      onGone={() => onCallback('error')}
      loading={<Loader isLoaderShown noHeight />}
    />
  );
}
