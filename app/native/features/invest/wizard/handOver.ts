import {AUTODEBIT} from '#/domain/investConstants';
import {getFundIds} from '#/features/offerings/fundSplit';
import {EXPORTED} from '#/features/payments/mandate/constants';
import {getBseEMandateDetail} from '#/features/payments/mandate/slice';
import {callFundStatus} from '#/features/payments/otpSlice';
import type {PaymentParams} from '#/features/payments/params';
import {initPaymentData} from '#/features/payments/paymentForm';
import {paymentActions} from '#/features/payments/paymentSlice';
import {dispatch, getState} from '#/state/store';
import {investActions} from '../investMfSlice';
import type {Schedule} from './schedule';
import {formOf} from './selectors';
import {isModification} from './whatNext';

/** Which of the funds the investor holds already: the nominee gate and the payment's password go by it. */
export async function askFundStatus() {
  const {newInvestmentInstructionForm: form, routeParams, fundType} = getState().investMf;
  const result = await dispatch(
    callFundStatus({
      investorId: routeParams.investorId ?? '',
      offeringCode: fundType || (form?.fundType ?? ''),
      fundIds: (getFundIds(form?.funds) ?? []).map(({fund_id = '', fund_amount}) => ({fund_id, fund_amount})),
      isQuiet: true,
    }),
  );
  return callFundStatus.fulfilled.match(result);
}

/** Writes what the last step shows into the form, and the form into the payment. */
export function preparePayment(schedule: Schedule): PaymentParams | undefined {
  const {isSIP, paymentType} = schedule;
  dispatch(investActions.setPaymentType(paymentType));
  dispatch(investActions.setInitialPaymentType(paymentType));
  if (isSIP) dispatch(investActions.setAnnualInvestmentIncrement(schedule.stepUp / 100));
  dispatch(investActions.setSecondSIPDate(schedule.secondSIPDate));
  dispatch(investActions.setSIPDate(isSIP ? schedule.nextSIPDate : schedule.scheduleDate));

  const {newInvestmentInstructionForm: form, routeParams: params, fundType} = getState().investMf;
  if (!form || !params.investorId) return undefined;
  const isAllPayModeAllowed = !isModification(params) && (!isSIP || paymentType === AUTODEBIT);
  dispatch(paymentActions.initPaymentState({data: initPaymentData(form), isAllPayModeAllowed}));
  return {
    investorId: params.investorId,
    productAccountId: params.productAccountId,
    offeringCode: fundType,
    flow: params.flow,
    skip_payment: params.skip_payment,
    updateRecommendation: !!params.isSipHealthlyFlow,
    isFinancialPlanInstruction: !!params.isFinancialPlanInstruction,
    ...(isModification(params) && {isModifyFlow: true, instructionId: params.instructionId}),
  };
}

/** The exchange needs a mandate of its own, whose registration begins with the first investment. */
export function registerExchangeMandate() {
  const {user, investMf} = getState();
  const {routeParams: params, wizard} = investMf;
  const {mandate_max_amount, mandate_status} = formOf(getState())?.payment_details ?? {};
  const hasMandate = (mandate_max_amount ?? -1) >= 0 || mandate_status === EXPORTED;
  if (!user.isBseUser || hasMandate || isModification(params) || wizard.hasAskedForMandate) return;
  dispatch(investActions.remember({hasAskedForMandate: true}));
  dispatch(getBseEMandateDetail({investor_id: params.investorId ?? ''}));
}
