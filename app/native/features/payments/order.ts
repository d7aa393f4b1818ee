import {OTP_SCOPE} from '#/domain/accountConstants';
import {PAY_NOW, PAYMENT_METHOD_UPI, SAVED_UPI} from '#/domain/investConstants';
import {PaymentSteps} from '#/domain/offeringConstants';
import {keepReportedPayment} from '#/features/portfolio/reportedPayments';
import {refusalOf} from '#/features/transactions/transactionsSlice';
import {openCheckout} from '#/platform/vendors/checkout';
import {HTTPStatusCodes} from '#/services/client';
import {AppConfig} from '#/services/config';
import {V5, V51} from '#/services/endpoints';
import {isImpersonated} from '#/services/impersonation';
import type {IsCurrent} from '#/state/guard';
import {dispatch, getState} from '#/state/store';
import {exchangeFor} from './account';
import {getPaymentTransactionId, PAYMENT_CALLBACK_URL} from './gatewayLinks';
import {buildInstructionRequest, type InstructionInput, type InstructionRequest} from './instructionRequest';
import {findLostOrder, placeNewOrder} from './lostOrders';
import {orderPasswordOf} from './otpSlice';
import type {PaymentParams} from './params';
import type {PaymentForm} from './paymentForm';
import {
  callInitiatePaymentsApi,
  callInstructionsApi,
  editInstruction,
  isUpiRequest,
  paymentActions,
} from './paymentSlice';
import type {GatewayAttributes} from './records';

export type Order = PaymentParams & {offeringTemplate?: string};

/**
 * What the wizard has to do after a press. Undefined if the store already holds the next step, or the failure has been shown.
 * `refusal` is the service's reason why it refused the order, or the payment of one that was placed; or the app's, why it sent
 * none.
 */
type Outcome =
  | {is: 'placed' | 'refused' | 'unsent'; refusal?: string}
  | {is: 'forApproval'; request: InstructionRequest}
  | undefined;

export const isPayNow = ({action, transactionId}: PaymentParams) => action === PAY_NOW && !!transactionId;

function inputOf(order: Order, typed?: string): InstructionInput {
  const {payment, otp} = getState();
  return {
    investor_id: order.investorId,
    investmentInstructionForm: payment.investmentInstructionForm as PaymentForm,
    nominee_compliance_otp: typed ? orderPasswordOf(otp, typed, OTP_SCOPE.INVEST_OTP_WITH_NOMINEE) : {},
    offeringTemplate: order.offeringTemplate,
    isAllPayModeAllowed: payment.isAllPayModeAllowed,
    isFinancialPlanInstruction: order.isFinancialPlanInstruction,
    ...(order.isModifyFlow && {
      instructionId: order.instructionId ?? undefined,
      updateRecommendation: order.updateRecommendation,
    }),
  };
}

function paymentStartOf(transactionID: string, order: Order) {
  const {payment, upiPayment} = getState();
  const {paymentType: method, paymentGatewayDetails: details} = payment;
  const exchange = exchangeFor(getState(), order);
  const formData = {
    callback_url: PAYMENT_CALLBACK_URL,
    investmentAmount: details.investmentAmount ?? 0,
    payment_method_type: method,
  };
  const start = {exchange, method, transactionID};
  if (!isUpiRequest(method, exchange.providerName)) return {...start, formData, apiVersion: V51};
  return {
    ...start,
    apiVersion: V5,
    formData: {
      ...formData,
      callback_url:
        AppConfig.HOST_NAME +
        (exchange.isNSEorBSE ? AppConfig.NATIVE_APP_PG_NSE_CALLBACK_PATH : AppConfig.UPI_POLL),
      payment_method_type: PAYMENT_METHOD_UPI,
      investor_vpa_uuid: (method === SAVED_UPI ? upiPayment.savedUPI : upiPayment.newUPI).vpaUUID,
    },
  };
}

/** Opens the checkout. However it ends, the service's own page then tells what came of the payment. */
async function initRazorPayFlow(attributes: GatewayAttributes, transactionId: string, isCurrent: IsCurrent) {
  const {amount, currency, email, contact, order_id} = attributes;
  const end = await openCheckout({
    amount,
    currency,
    email,
    contact,
    order_id,
    method: attributes.razorpay_payment_method,
    bank: attributes.razorpay_bank_code,
    key: attributes.access_id,
    hidden: {email: true, contact: true},
    retry: {enabled: false},
  }).then(
    () => {
      keepReportedPayment(transactionId);
      return paymentActions.onRazorpayPaymentSuccess();
    },
    () => paymentActions.onRazorpayPaymentFailure(),
  );
  if (isCurrent()) dispatch(end);
}

/** Begins the payment; the answer moves the wizard to the step that follows. If the service refuses, the order stands unpaid. */
async function initiatePGIntent(transactionId: string, order: Order, isCurrent: IsCurrent): Promise<Outcome> {
  const begun = await dispatch(callInitiatePaymentsApi(paymentStartOf(transactionId, order)));
  if (callInitiatePaymentsApi.rejected.match(begun)) {
    const refusal = refusalOf(begun.payload);
    return refusal ? {is: 'placed', refusal} : undefined;
  }
  const {razorpayDetail} = getState().payment;
  if (isCurrent() && razorpayDetail) await initRazorPayFlow(razorpayDetail, transactionId, isCurrent);
  return undefined;
}

/**
 * Begins the payment of a new order. With a mandate there is none to begin, and without its transaction none can be begun
 * here.
 */
async function collect(order: Order, isCurrent: IsCurrent): Promise<Outcome> {
  const {shouldInitiatePG, investmentSuccessData, transactionId} = getState().payment;
  const id = getPaymentTransactionId(investmentSuccessData.payment_instructions_link, transactionId);
  return shouldInitiatePG && id ? initiatePGIntent(id, order, isCurrent) : {is: 'placed'};
}

/**
 * Places the order by the way to pay that the store holds, and begins its payment. `typed` is the one-time password,
 * where there was a step for one.
 */
export async function createInstruction(
  order: Order,
  isCurrent: IsCurrent,
  typed?: string,
): Promise<Outcome> {
  if (order.transactionId && isPayNow(order)) return initiatePGIntent(order.transactionId, order, isCurrent);
  // This run has placed an order already, but its payment couldn't be begun: the order's transaction offers Pay Now.
  if (getState().payment.shouldInitiatePG) return {is: 'placed'};

  const input = inputOf(order, typed);
  if (!order.isModifyFlow && isImpersonated())
    return {is: 'forApproval', request: buildInstructionRequest(input)};

  const search = order.isModifyFlow ? undefined : findLostOrder(input, isCurrent);
  const instead = search && (await search);
  if (instead) return instead;
  const result = await (order.isModifyFlow ? dispatch(editInstruction(input)) : placeNewOrder(input));
  const isPlaced = callInstructionsApi.fulfilled.match(result) || editInstruction.fulfilled.match(result);
  // The wizard is gone: the order stands unpaid.
  if (!isCurrent()) return isPlaced ? {is: 'placed'} : undefined;
  if (isPlaced) return collect(order, isCurrent);
  // A password is asked for even if the service hadn't announced that it wants one.
  if (getState().payment.errors.otpError)
    return void dispatch(paymentActions.changePaymentStep(PaymentSteps.PAYMENT_NOMINEE_OTP));
  return result.payload?.status === HTTPStatusCodes.UNPROCESSABLE_ENTITY
    ? {is: 'refused', refusal: refusalOf(result.payload, '')}
    : undefined;
}
