import {AUTODEBIT} from '#/domain/investConstants';
import {getFundIds} from '#/features/offerings/fundSplit';
import type {Schedule} from '#/features/offerings/investmentDates';
import {EXPORTED} from '#/features/payments/mandate/constants';
import {getBseEMandateDetail} from '#/features/payments/mandate/slice';
import {callFundStatus} from '#/features/payments/otpSlice';
import type {PaymentParams} from '#/features/payments/params';
import {initPaymentData} from '#/features/payments/paymentForm';
import {paymentActions} from '#/features/payments/paymentSlice';
import {quietly} from '#/services/quietly';
import {dispatch, getState} from '#/state/store';
import {investActions} from '../investMfSlice';
import {formOf, getExchange} from './selectors';
import {isModification} from './whatNext';

/** Asks which of the funds the investor holds already. On that depends whether nominees and a password are asked for. */
export async function askFundStatus() {
  const {newInvestmentInstructionForm: form, routeParams, fundType} = getState().investMf;
  const question = {
    investorId: routeParams.investorId ?? '',
    offeringCode: fundType || (form?.fundType ?? ''),
    fundIds: (getFundIds(form?.funds) ?? []).map(({fund_id = '', fund_amount}) => ({fund_id, fund_amount})),
  };
  const result = await quietly(() => dispatch(callFundStatus(question)));
  return callFundStatus.fulfilled.match(result);
}

/** Hands the payment what the last step shows. */
export function preparePayment(schedule: Schedule): PaymentParams | undefined {
  const {newInvestmentInstructionForm: form, routeParams: params, fundType} = getState().investMf;
  if (!form || !params.investorId) return undefined;
  const isAllPayModeAllowed =
    !isModification(params) && (!schedule.isSIP || schedule.paymentType === AUTODEBIT);
  dispatch(paymentActions.initPaymentState({data: initPaymentData(form, schedule), isAllPayModeAllowed}));
  return {
    investorId: params.investorId,
    productAccountId: params.productAccountId,
    offeringCode: fundType,
    flow: params.flow,
    skip_payment: params.skip_payment,
    updateRecommendation: !!params.isSipHealthlyFlow,
    isFinancialPlanInstruction: !!params.isFinancialPlanInstruction,
    ...(isModification(params) && {
      isModifyFlow: true,
      instructionId: params.instructionId,
      transactionId: params.transactionId,
    }),
  };
}

/** The exchange needs a mandate of its own, whose registration begins with the first investment. */
export function registerExchangeMandate() {
  const {routeParams: params, wizard} = getState().investMf;
  const {mandate_max_amount, mandate_status} = formOf(getState())?.payment_details ?? {};
  const hasMandate = (mandate_max_amount ?? -1) >= 0 || mandate_status === EXPORTED;
  if (!getExchange(getState()).isBseUser || hasMandate || isModification(params) || wizard.hasAskedForMandate)
    return;
  dispatch(investActions.remember({hasAskedForMandate: true}));
  quietly(() => dispatch(getBseEMandateDetail({investor_id: params.investorId ?? ''})));
}
