import {commonTrackEventApp} from '#/features/engagement/analytics/events';
import {setAmplitudeUserProps} from '#/features/engagement/analytics/productAnalytics';
import {AppConfig, NATIVE_PLATFORM} from '#/services/config';
import {getRemoteValue} from '#/services/remoteConfig';

/** These go out from phones alone. */
const send = (eventName: string, properties: Record<string, unknown>) => {
  if (AppConfig.PLATFORM_TYPE === NATIVE_PLATFORM) commonTrackEventApp(eventName, properties);
};

export type SipInteraction = 'amount' | 'duration' | 'return';

/** Events of the mutual-funds tab, of its first steps and of the SIP calculator. */
export const MfZeroStateEvents = {
  onClick: {
    sipCalculatorInvestClick: (calculator_investment_amount: number, calculator_duration: number) =>
      send('SIP Calculator Invest Click', {calculator_investment_amount, calculator_duration}),
  },
  onScroll: {
    /** How far down the tab was scrolled, in whole percent. */
    mfScroll: (scroll_depth: number) => send('Mutual Funds Tab Scrolled', {scroll_depth}),
  },
};

export const setSipCalculatorInteractionProperty = (interaction_type: SipInteraction) =>
  send('SIP Calculator Interaction', {interaction_type});

// Which variants of the tab an investor has seen

export const setSipCalculatorUserProperty = () =>
  setAmplitudeUserProps({exp_sip_calc: getRemoteValue('exp_sip_calc', 'boolean')});

export const setZeroStatePortfolioHealthUserProperty = () =>
  setAmplitudeUserProps({exp_portfolio_health_zs: getRemoteValue('exp_portfolio_health_zs', 'boolean')});

export const setZeroStateRecommendedFundUserProperty = () =>
  setAmplitudeUserProps({exp_recommended_funds_zs: true});

export const setZeroStateExploreFundUserProperty = () => setAmplitudeUserProps({exp_mf_zerostate: true});

export const setRecommendedFundUserProperty = () =>
  setAmplitudeUserProps({exp_invested_recommendations_card: false});
