import {useEffect, useState} from 'react';
import {useWealthData} from '#/features/portfolio/hooks';
import {
  ADVISORY_PROPERTY_CONTROL,
  ADVISORY_PROPERTY_VARIANT_A,
} from '#/features/portfolio/insights/insightConstants';
import {getFRC} from '#/features/portfolio/insights/insights';
import {
  fetchFYInvestmentJourneyBreakup,
  fetchInvestmentJourney,
} from '#/features/portfolio/insights/investmentJourneySlice';
import {calculateDates} from '#/features/portfolio/insights/journeyPoints';
import {useOnMount} from '#/state/hooks';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {getAdvisoryLayoutDetails, getAdvisorySipDetails} from '../advisoryTabSlice';
import {tabEvents} from '../events';
import {useFreshSipDetails} from '../hooks/useFreshSipDetails';
import {setAmplitudeUserProps} from './pageAnalytics';

/** Loads what the tab shows: the layout at every visit, and the figures whenever the portfolio changes. */
export function useAdvisoryTab() {
  const dispatch = useAppDispatch();
  const layout = useAppSelector(state => state.advisoryTab.layout);
  const isLoading = useAppSelector(state => state.advisoryTab.isLoading);
  const isLayoutRendered = useAppSelector(state => state.advisoryTab.isLayoutRendered);
  const [isRefused, setIsRefused] = useState(false);
  const {wealth, internalMF} = useWealthData();

  async function load() {
    setIsRefused(false);
    setIsRefused(getAdvisoryLayoutDetails.rejected.match(await dispatch(getAdvisoryLayoutDetails())));
  }
  useOnMount(() => {
    load();
    setAmplitudeUserProps({
      exp_advisory_zerostate: getFRC().isExpZeroState
        ? ADVISORY_PROPERTY_CONTROL
        : ADVISORY_PROPERTY_VARIANT_A,
    });
  });

  // Investors without funds here still see the longest streak of all customers.
  const hasStreak = layout.widgets.some(entry => entry?.widget === 'SipStreak');
  const figures = internalMF.current_value ? `${internalMF.current_value} ${wealth.current_value}` : '';
  useEffect(() => {
    if (hasStreak && !figures) dispatch(getAdvisorySipDetails());
  }, [dispatch, hasStreak, figures]);
  useEffect(() => {
    if (!figures) return;
    dispatch(getAdvisorySipDetails());
    dispatch(fetchInvestmentJourney({...calculateDates(), granularity: null}));
    dispatch(fetchFYInvestmentJourneyBreakup());
  }, [dispatch, figures]);
  useFreshSipDetails();

  // Both requests share `isLoading`, so the first answer sets it to false even if the layout is still loading.
  const isMissing = !layout.widgets.length && !isLayoutRendered;
  const isWaiting = (isLoading && !!figures) || (isMissing && !isRefused);
  const isViewed = isLayoutRendered && !isWaiting;
  useEffect(() => {
    if (isViewed) tabEvents.onLoad.advisoryTab();
  }, [isViewed]);

  return {layout, isWaiting, hasFailed: isMissing && isRefused, load};
}

const TICK = 10;

/** How many widgets to draw. Adds one at each tick, so that the app doesn't freeze while it draws them all. */
export function useDrawnCount(total: number) {
  const [count, setCount] = useState(0);
  if (count > total) setCount(total);
  useEffect(() => {
    if (count >= total) return;
    const timer = setTimeout(() => setCount(count + 1), TICK);
    return () => clearTimeout(timer);
  }, [count, total]);
  return count;
}
