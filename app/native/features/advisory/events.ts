import {DIRECT_INTENT_WEBINAR} from '#/domain/accountConstants';
import {appState} from '#/platform/appState';
import {eventLogger} from '#/services/analytics/eventLogger';
import {getTimeToLoad} from '#/services/analytics/loadTimer';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {logPlotlineEvent} from '#/services/analytics/widgets';
import {getCookieValue} from '#/services/sessionStore';
import {getIsPricingPageAlternateActive} from './plans';

const send = eventLogger();

const MUTUAL_FUNDS = 'Mutual Funds PV';

/** Events of the home and advisory tabs. */
export const tabEvents = {
  onLoad: {
    mutualFundsTab() {
      send(MUTUAL_FUNDS, {app_state: appState(), time_to_load: getTimeToLoad()});
      logPlotlineEvent(MUTUAL_FUNDS);
    },
    advisoryTab: () => send('Advisory PV', {time_to_load: getTimeToLoad()}),
  },
  onClick: {
    assessRiskProfile: () => send('Risk Profiler Click'),
    assessInsuranceClick: () => send('Health Insurance Click'),
  },
};

/** Set if the investor came from a campaign. It can also be passed by a link. */
export const getDirectIntent = (ofRoute?: string) => getCookieValue('direct_intent') || ofRoute;

export const getSubscriptionSource = (intentOfRoute?: string) =>
  getDirectIntent(intentOfRoute) === DIRECT_INTENT_WEBINAR ? 'webinar' : 'product';

export const setPricingVariantUserProperty = (isAlternate: boolean) =>
  setAmplitudeUserProps({exp_subscription_selection: isAlternate ? 'Variant 2' : 'Variant 1'});

const setSubscriptionUserProperty = (subscription_code: string) => setAmplitudeUserProps({subscription_code});

/** Sets the pricing variant, and the plan if the screen knows it. */
export function setPlanUserProperties(plan?: string) {
  setPricingVariantUserProperty(getIsPricingPageAlternateActive());
  if (plan) setSubscriptionUserProperty(plan);
}

const withSource = (name: string) => (subscription_source?: string) => send(name, {subscription_source});

type PlanProperties = {subscription_code: string; subscription_source: string};

/** Events of the subscription's screens. */
export const advisoryEvents = {
  onLoad: {
    riaSubscriptionSelectionPV: withSource('Subscription Selection PV'),
    riaExplainerPV: () => send('Explainer PV', {explainer_context: 'switch to advisory'}),
    riaSignatureCapturePV: withSource('Signature Capture PV'),
    riaSignatureCaptureFailedPV: (failure_reason: string) =>
      send('Signature Capture Failed PV', {failure_reason}),
    riaAdvisoryAccountStatusPV: withSource('Choose Subscription Duration PV'),
    riaAdvisoryAgreementPV: withSource('Advisory Agreement PV'),
    riaAdvisoryAgreementStatusPV: (agreement_status: string, subscription_source: string) =>
      send('Advisory Agreement Status PV', {agreement_status, subscription_source}),
    riaMySubscriptionPV: (properties: PlanProperties) => send('My Subscription PV', properties),
    riaPaymentStatusPV: (properties: PlanProperties) => send('Advisory Onboarding Steps PV', properties),
    resendOtpEvents: (otp_context: string, otp_channel?: string) =>
      send('Resend OTP Click', {otp_context, otp_channel}),
  },
  onClick: {
    riaViewAllbenefitsClick: () => send('View All Benefits Click'),
    riaSignResetClick: () => send('Signature Capture Reset Click'),
    riaFeePaymentContinueClick: (subscription_tenure: string) =>
      send('Fee Payment Continue Click', {subscription_tenure}),
    riaAdvisoryAgreementSignClick: () => send('Advisory Agreement Sign Click'),
    riaChangePlanClick: () => send('Change Plan Click'),
    riaRevertToRegular: (subscription_code: string) => send('Switched To Distribution', {subscription_code}),
  },
};
