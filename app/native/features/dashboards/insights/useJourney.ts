import {useEffect, useEffectEvent, useState} from 'react';
import {roundOffToTwo} from '#/domain/utilities';
import {
  calculateDates,
  filterJourneyYears,
  getAverageInflationRate,
  getKovantraPortfolioXIRR,
  getPortfolioStateFlags,
  getPortfolioVsInflationState,
  PortfolioVsInflationStates,
} from '#/features/portfolio/insights/inflation';
import {
  ApiStatus,
  fetchFYInvestmentJourneyBreakup,
  fetchInvestmentJourney,
} from '#/features/portfolio/insights/investmentJourneySlice';
import {useAppDispatch, useAppSelector, useRead} from '#/state/store';

type Ask = () => Promise<{meta: {requestStatus: 'fulfilled' | 'rejected'}}>;

/** Asks for a list that is missing. An empty answer isn't asked for again, a failure only by `retry`. */
function useAsked(isMissing: boolean, ask: Ask) {
  const [outcome, setOutcome] = useState<'fulfilled' | 'rejected'>();
  async function retry() {
    setOutcome(undefined);
    setOutcome((await ask()).meta.requestStatus);
  }
  const begin = useEffectEvent(retry);
  useEffect(() => {
    if (isMissing) begin();
  }, [isMissing]);
  return {isWaiting: isMissing && !outcome, hasFailed: isMissing && outcome === 'rejected', retry};
}

/** The portfolio's value month by month. */
export function useJourneyPoints(isWanted = true) {
  const dispatch = useAppDispatch();
  const points = useAppSelector(state => state.investmentJourney.journeyData);
  const ask = () => dispatch(fetchInvestmentJourney({...calculateDates(), granularity: null}));
  return {points, ...useAsked(isWanted && !points.length, ask)};
}

/** The same of its financial years. */
export function useJourneyYears() {
  const dispatch = useAppDispatch();
  const years = useAppSelector(state => state.investmentJourney.journeyBreakUpData);
  return {years, ...useAsked(!years.length, () => dispatch(fetchFYInvestmentJourneyBreakup()))};
}

/** The return of the funds that are held through Kovantra, beside the inflation of their whole financial years. */
export function useInflationComparison() {
  const {years: allYears, ...load} = useJourneyYears();
  const isAnswered = useAppSelector(
    state => state.investmentJourney.apiStatus === ApiStatus.responseReceived,
  );
  const xirr = useRead(() => getKovantraPortfolioXIRR()) ?? 0;
  const years = filterJourneyYears(allYears);
  const inflation = getAverageInflationRate(years);
  const state = isAnswered
    ? getPortfolioVsInflationState(allYears[0]?.start_date, xirr, inflation)
    : PortfolioVsInflationStates.NotEnoughData;
  return {
    ...getPortfolioStateFlags(state),
    ...load,
    years,
    xirr,
    inflation,
    lead: roundOffToTwo(xirr - inflation),
  };
}
