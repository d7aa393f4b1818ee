/*
 * Reports to the analytics services from effects and returns nothing to draw. `useHomeEvents`
 * sends some events once per mount and the registration status whenever the investor changes. It
 * includes `useFigureEvents`, which the wealth dashboard also uses by itself.
 */
import {useEffect} from 'react';
import {tabEvents} from '#/features/advisory/events';
import {setAppsflyerUserData} from '#/services/analytics/attribution';
import {freshChatApp} from '#/services/analytics/chat';
import {engagementTriggers} from '#/services/analytics/engagementTriggers';
import {logFirebaseEvent} from '#/services/analytics/events';
import {blitzllamaApp} from '#/services/analytics/surveys';
import {plotlineApp} from '#/services/analytics/widgets';
import {getIsAssistedServiceChannel, setProjectGenesisUserProperty} from '#/services/experiments';
import {firebaseApp} from '#/services/remoteConfig';
import {useAppSelector} from '#/state/store';

/** The events that all home dashboards send. */
export function useHomeEvents() {
  useFigureEvents();

  useEffect(() => {
    setProjectGenesisUserProperty();
    tabEvents.onLoad.mutualFundsTab();
  }, []);

  const investor = useAppSelector(state => state.user.memberDetails);
  useEffect(() => {
    if (!investor) return;
    // Only the first account counts. A missing account or status becomes an empty string, so the
    // services get a string in any case.
    const investor_status = investor.product_accounts?.[0]?.registration_status ?? '';
    freshChatApp.setUserProperties({investor_status});
    setAppsflyerUserData({investor_status});
    firebaseApp()?.analytics.setUserProperty('investor_status', investor_status);
    // Assisted investors are left out of the survey tool. Its failure is swallowed, as it would
    // otherwise be an unhandled rejection.
    if (!getIsAssistedServiceChannel())
      blitzllamaApp()
        .blitz?.setAttribute('investor_status', investor_status, 'string')
        .catch(() => {});
  }, [investor]);
}

/** Sends the view event of the family's wealth, again whenever the figures change. */
export function useFigureEvents() {
  // The effect doesn't use these three values; they are its dependencies only so that a change in
  // one of them sends the events again.
  const version = useAppSelector(state => state.uds.version);
  const summary = useAppSelector(state => state.uds.investmentSummaryResponse);
  const me = useAppSelector(state => state.user.meJsonResponse);
  useEffect(() => {
    logFirebaseEvent(engagementTriggers.WEALTH_TAB);
    plotlineApp()?.trackPage(engagementTriggers.WEALTH_TAB);
  }, [version, summary, me]);
}
