import {eventLogger} from '#/services/analytics/eventLogger';
import {commonTrackEventApp} from '#/services/analytics/events';
import {setAmplitudeUserProps} from '#/services/analytics/productAnalytics';
import {AppConfig, NATIVE_PLATFORM} from '#/services/config';
import {getRemoteValue} from '#/services/remoteConfig';

/** Sends an event, but only from phones. */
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

const log = eventLogger();

const CARD_CLICK = 'Advisory Card Click';

/** Events of the insights' cards and pages, and of the advisory tab that shows them. */
export const InsightEvents = {
  onLoad: {
    onInSightViewPv: () => log('All Insights PV'),
    insightsDetailViewPv: (insight_name: string) => log('Insight Details PV', {insight_name}),
  },
  onClick: {
    advisoryScenario: (advisory_scenario_type: string) =>
      log('Advisory Scenario Click', {advisory_scenario_type}),
    taxOptimiseCard: () => log('Tax Optimise Withdrawal Card Click'),
    startInvesting: (card_type: string, growth_strategy?: string | null) =>
      log(CARD_CLICK, {card_type, growth_strategy}),
    explainerPV: (explainer_context: string) => log('Explainer PV', {explainer_context}),
    ctaClick: (cta_click: string) => log(CARD_CLICK, {cta_click}),
    cardClick: (card_type: string) => log(CARD_CLICK, {card_type}),
    navItemClick: (nav_item: string) => log('Advisory Navigation Click', {nav_item}),
    advisoryMileStoneSip: (action_required_type: string) =>
      log('Action Required Click', {action_required_type}),
    viewAllBenefits: () => log('View All Benefits Click'),
    portfolioJourneyChartClick: () => log('Portfolio Journey Chart Click'),
  },
  onScroll: {
    /** How far down the tab was scrolled, in whole percent. */
    advisoryScroll: (scroll_depth: number) => log('Advisory Tab Scrolled', {scroll_depth}),
  },
};

export const EquityExposureEvents = {
  onLoad: {
    portfolioEquityAlertDetails: (equity_percentage: string) =>
      log('Portfolio Equity Alert PV', {equity_percentage}),
    // The space at the end is part of the event's name.
    story: (step_count: number, story_step: string) =>
      log('Equity Exposure Story PV ', {step_count, story_step}),
  },
  onClick: {seeWhy: () => log('Equity Exposure Explainer Click')},
};

export const PulseEvents = {
  onLoad: {pageView: () => log('Pulse PV')},
  onScroll: {scrollView: () => log('Pulse Scroll PV')},
  onClick: {
    cardClick: (card_title: string, card_state: string) => log('Pulse Card Click', {card_title, card_state}),
  },
};
