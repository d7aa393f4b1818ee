import {OTP_CHANNEL} from '#/domain/accountConstants';
import {PAYMENT_METHOD_UPI, SAVED_UPI, SCHEDULE_PAYMENT} from '#/domain/investConstants';
import {eventLogger} from '#/services/analytics/eventLogger';
import {logFirebaseEvent} from '#/services/analytics/events';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {SUCCESS, TYPE_EMANDATE, TYPE_UPIMANDATE} from './mandate/constants';
import {PAYMENT_MODE_LABELS} from './rules';

const send = eventLogger();

const modeLabel = (paymentType = '') =>
  paymentType === SCHEDULE_PAYMENT
    ? 'Mandate'
    : (PAYMENT_MODE_LABELS[paymentType === SAVED_UPI ? PAYMENT_METHOD_UPI : paymentType] ?? 'none');

const channelLabel = (channel?: string | null) =>
  channel === OTP_CHANNEL.EMAIL ? 'email' : channel ? 'phone' : 'none';

export const otpEvents = {
  chooseVerificationMode: (recommended: string | null | undefined, payment?: {paymentType?: string}) =>
    send('Choose Verification Mode PV', {
      recommended_channel: channelLabel(recommended),
      ...(payment && {payment_mode: modeLabel(payment.paymentType), is_pay_now: true}),
    }),
  enterOtp: (otp_context: string | undefined, isEmail: boolean) =>
    send('Enter OTP PV', {otp_context, otp_channel: isEmail ? 'email' : 'phone'}),
};

export type PlanProperties = {
  plan_name?: string;
  offering_code?: string;
  offering_template_code?: string;
  goal_plan: boolean;
};

type ModeProperties = {available_payment_modes: string[]; unavailable_payment_mode_reasons: string[]};

export const paymentEvents = {
  choosePaymentMode(transact_intent: string, plan: PlanProperties, modes: ModeProperties) {
    const properties = {transact_intent, ...plan, ...modes};
    send('Choose Payment Mode PV', properties);
    logPlotlineEvent('Choose Payment Mode PV', properties);
    logFirebaseEvent('choose_payment_mode_pv');
  },
  chooseUpiService: (transact_intent: string, plan: PlanProperties) =>
    send('Choose UPI Service PV', {transact_intent, ...plan}),
  addUpi: (plan: PlanProperties) => send('Add UPI PV', plan),
  getUpiRequest: (plan: PlanProperties) => send('Get UPI Request Click', plan),
  resendOtp: (otp_context: string) => send('Resend OTP Click', {otp_context, otp_channel: 'phone'}),
};

const MANDATE_TYPES: Record<string, string | undefined> = {
  [TYPE_EMANDATE]: 'emandate',
  [TYPE_UPIMANDATE]: 'upi',
};

type MandateContext = {flow?: string | null; intent: string};

const typeOf = (type: string | null) => ({mandate_type: MANDATE_TYPES[type ?? ''] ?? 'paper mandate'});
const contextOf = ({flow, intent}: MandateContext) => ({
  mandate_context: flow,
  mandate_intent: intent.replaceAll('_', ' '),
});

export const mandateEvents = {
  register: (type: string, context: MandateContext, hideIntro?: boolean) =>
    send('Register Mandate PV', {...typeOf(type), ...contextOf(context), upi_intro_visible: !hideIntro}),
  status: (status: string, context: MandateContext) =>
    send('Mandate Status PV', {
      mandate_status: status === SUCCESS ? 'Mandate Registered' : 'Mandate Registration Failed',
      ...contextOf(context),
    }),
  bankRedirect: (type: string | null, context: MandateContext) =>
    send('Mandate Bank Redirect Click', {...typeOf(type), ...contextOf(context)}),
};
