import {ADVISORY_FEE_MODE} from '#/domain/accountConstants';
import {INVEST_FLOWS} from '#/domain/investConstants';
import {getMemberDetailById} from '#/domain/members';
import {AMOUNT_ONE_LAKH} from '#/domain/numbers';
import {getPaymentGatewayDetailsForSip} from '#/features/portfolio/api';
import {openCheckout} from '#/platform/vendors/checkout';
import {AppConfig} from '#/services/config';
import {poll} from '#/services/poll';
import {quietly} from '#/services/quietly';
import type {IsCurrent} from '#/state/guard';
import {asPress} from '#/state/presses';
import {dispatch, getState, type RootState} from '#/state/store';
import {exchangeFor} from '../account';
import {mandateEvents} from '../events';
import type {MandateParams} from '../params';
import {
  EXPORTED,
  FAILED,
  INVEST,
  MANDATE_REGISTERED_SUCCESSFULLY,
  MandateIntent,
  STEP_STATUS,
  SUCCESS,
  TYPE_EMANDATE,
  TYPE_PMANDATE,
  TYPE_UPIMANDATE,
} from './constants';
import type {MandateGatewayOrder} from './records';
import {
  eMandateUpgradeLimit,
  getBseEMandateDetail,
  getBseEMandateInstructions,
  getBseEMandateStatus,
  getEMandateDetail,
  getEMandateInstructions,
  getMandateDetails,
  mandateActions,
  rpMandateCreateOrder,
  sendPmandateFormEmail,
} from './slice';

export type MandateRun = MandateParams & {investorId: string; isOfSignup: boolean};

const CHECKS = {every: 2000, times: 4};
/** Nobody is kept waiting for long where the connection is lost. */
const timeout = 5000;

const callback_url = AppConfig.HOST_NAME + AppConfig.NATIVE_APP_E_MANDATE_CALLBACK_PATH_TARNIS;

const getWebviewInitiationURL = () => AppConfig.HOST_NAME + AppConfig.NATIVE_APP_E_MANDATE_INITIATE_PATH;

/**
 * Whether the exchange registers the mandate, as it does bank mandates of members who pay for advice. UPI Autopay and
 * upgrades go through the payment gateway.
 */
export const isExchangeMandate = (state: RootState, investorId: string) =>
  getMemberDetailById(state, investorId)?.fee_mode === ADVISORY_FEE_MODE &&
  state.mandate.mandateType === TYPE_EMANDATE &&
  state.mandate.intent === MandateIntent.SET;

/** The bank's page or the checkout has ended. */
export function endRegistration(status: typeof SUCCESS | typeof EXPORTED | typeof FAILED) {
  if (status === SUCCESS) dispatch(mandateActions.setToastMessage(MANDATE_REGISTERED_SUCCESSFULLY));
  dispatch(mandateActions.setIsLoading(false));
  dispatch(mandateActions.setMandateStatus(status));
  dispatch(mandateActions.setStep(STEP_STATUS));
}

/** The registration that the bank is asked to approve. Each run makes one at most. */
async function registrationIdOf({investorId: investor_id}: MandateRun) {
  const {emandateDetails, mandateType} = getState().mandate;
  if (emandateDetails.id || !mandateType) return emandateDetails.id;
  await (isExchangeMandate(getState(), investor_id)
    ? dispatch(getBseEMandateDetail({investor_id}))
    : dispatch(getEMandateDetail({investor_id, type: {type: mandateType}})));
  return getState().mandate.emandateDetails.id;
}

function checkoutOptionsOf(order: MandateGatewayOrder) {
  const {
    amount,
    currency,
    email,
    phone_number: contact,
    notes,
    recurring,
    order_id,
    customer_id,
    method,
  } = order;
  return {
    ...{amount, currency, email, contact, notes, recurring, order_id, customer_id, method},
    bank: order.bank_code,
    key: order.access_id,
    prefill: {email, contact},
    readonly: {email: true, contact: true},
  };
}

/** Waits until the service knows of a mandate with this limit, and tells whether it does. */
export async function awaitMandate(
  {investorId: currentInvestorId, limit}: {investorId: string; limit: number},
  isCurrent: IsCurrent,
  waitsFirst = false,
) {
  async function ask() {
    const answer = await quietly(() => getPaymentGatewayDetailsForSip({currentInvestorId}, {timeout})).catch(
      () => null,
    );
    return Number(answer?.data.data?.mandate_details?.mandate_max_amount) >= limit || undefined;
  }
  return (await poll(ask, {...CHECKS, isCurrent, waitsFirst})).end === 'settled';
}

/**
 * The bank's page and the checkout report success a moment before the service knows of it. Until the service does, the mandate
 * counts as under way, or as failed if that was reported.
 */
export async function confirmMandate(
  {investorId}: MandateRun,
  isCurrent: IsCurrent,
  reported: typeof EXPORTED | typeof FAILED = EXPORTED,
) {
  const {intent, upgradeMaxAmount} = getState().mandate;
  const limit = intent === MandateIntent.UPGRADE ? upgradeMaxAmount : 1;
  dispatch(mandateActions.setIsLoading(true));
  dispatch(mandateActions.setStep(STEP_STATUS));
  const isKnown = await awaitMandate({investorId, limit}, isCurrent);
  if (isCurrent()) endRegistration(isKnown ? SUCCESS : reported);
}

async function approveByUpi(run: MandateRun, mandateId: string, isCurrent: IsCurrent) {
  const {investorId: investor_id} = run;
  const order = await dispatch(rpMandateCreateOrder({investor_id, mandateId}));
  if (!isCurrent() || !rpMandateCreateOrder.fulfilled.match(order)) return;
  // Android closes the checkout when the investor comes back by the app's icon, also if they have approved.
  const isApproved = await openCheckout(checkoutOptionsOf(order.payload.response.data)).then(
    () => true,
    () => false,
  );
  if (isCurrent()) await confirmMandate(run, isCurrent, isApproved ? EXPORTED : FAILED);
}

/** Settles which mandate is registered or raised, and gives its type; nothing if the service offers none. */
export async function chooseMandate(run: MandateRun, isCurrent: IsCurrent) {
  const {flow, investorId} = run;
  const {mandateType: chosen, isRetry} = getState().mandate;
  const isUpgrade = run.intent === MandateIntent.UPGRADE;
  const revisedLimit = Number(run.upgradeMaxAmount);
  if (revisedLimit > 0 && Number.isSafeInteger(revisedLimit))
    dispatch(mandateActions.setUpgradeMaxAmount(revisedLimit));
  const isAsked = !chosen || isRetry || (flow !== INVEST && flow !== INVEST_FLOWS.MODIFY_INVESTMENT);
  dispatch(
    mandateActions.init({
      flow,
      isPartOfInvestmentFlow: flow === INVEST,
      webviewInitiationURL: getWebviewInitiationURL(),
      hideIntro: chosen === TYPE_UPIMANDATE && !!run.hideIntro,
      // When the mandate is asked for anew, that answer tells whether there is a limit to raise.
      intent: isUpgrade && !isAsked ? MandateIntent.UPGRADE : MandateIntent.SET,
      isAdvisory: exchangeFor(getState(), run).isNSEorBSE,
    }),
  );
  if (isAsked) {
    const asked = await dispatch(getMandateDetails({currentInvestorId: investorId}));
    if (!isCurrent() || !getMandateDetails.fulfilled.match(asked)) return undefined;
  }
  return {type: getState().mandate.mandateType};
}

/** Makes the registration ahead of the press; UPI Autopay without its introduction goes straight to the checkout. */
export async function prepareMandate(run: MandateRun, isCurrent: IsCurrent) {
  const {mandateType, intent, hideIntro} = getState().mandate;
  if (mandateType === TYPE_PMANDATE || intent === MandateIntent.UPGRADE) return;
  const mandateId = await registrationIdOf(run);
  if (isCurrent() && mandateId && hideIntro && mandateType === TYPE_UPIMANDATE)
    await approveByUpi(run, mandateId, isCurrent);
}

/** Asks for the bank's page or the checkout, on which the investor approves the registration. */
async function askForApproval(run: MandateRun, mandateId: string, type: string, isCurrent: IsCurrent) {
  const investor_id = run.investorId;
  if (type === TYPE_UPIMANDATE) return approveByUpi(run, mandateId, isCurrent);
  if (isExchangeMandate(getState(), investor_id))
    return dispatch(getBseEMandateInstructions({investor_id, mandateId}));
  const {debit_start_date, debit_end_date, amount_type, frequency_type} = getState().mandate.emandateDetails;
  const mandate_registration = {debit_start_date, debit_end_date, amount_type, frequency_type};
  return dispatch(
    getEMandateInstructions({investor_id, mandateId, type, formData: {mandate_registration, callback_url}}),
  );
}

/** The button of the introduction: to the bank, to the checkout, or the form by e-mail. */
export async function approveMandate(run: MandateRun, isCurrent: IsCurrent) {
  const investor_id = run.investorId;
  const {mandateType: type, intent, upgradeMaxAmount: max_amount} = getState().mandate;
  const isUpgrade = intent === MandateIntent.UPGRADE;
  if (type === TYPE_PMANDATE)
    return dispatch(sendPmandateFormEmail({investor_id, ...(isUpgrade && {max_amount})}));

  mandateEvents.bankRedirect(type, {flow: run.flow, intent});
  if (isUpgrade)
    return dispatch(
      eMandateUpgradeLimit({
        investor_id,
        initiated_by: 'INVESTOR',
        old_max_amount: AMOUNT_ONE_LAKH,
        max_amount,
        callback_url,
      }),
    );

  const mandateId = await registrationIdOf(run);
  if (!isCurrent() || !mandateId || !type) return;
  // A press of its own: if this gets no answer, the registration is still there for the next press.
  return () => asPress(() => askForApproval(run, mandateId, type, isCurrent));
}

/** The exchange's page doesn't lead back to the app. So when it is closed, the service is asked for the result. */
export async function closeExchangePage(investor_id: string, isCurrent: IsCurrent) {
  const {id: mandateId = ''} = getState().mandate.emandateDetails;
  const asked = await dispatch(getBseEMandateStatus({investor_id, mandateId}));
  if (isCurrent() && getBseEMandateStatus.fulfilled.match(asked))
    dispatch(mandateActions.setStep(STEP_STATUS));
}

/** Forgets the attempt that failed, but for the kind of mandate. */
export function forgetAttempt() {
  const {mandateType} = getState().mandate;
  dispatch(mandateActions.invalidate());
  dispatch(mandateActions.setIsRetry(true));
  dispatch(mandateActions.setUserPreferredMandateType(mandateType));
}
