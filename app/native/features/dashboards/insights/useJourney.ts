import {useEffect} from 'react';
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

/** The portfolio's value month by month. Asked for when it is missing; an empty answer or a failure isn't asked for again. */
export function useJourneyPoints(isWanted = true) {
  const dispatch = useAppDispatch();
  const points = useAppSelector(state => state.investmentJourney.journeyData);
  const isMissing = isWanted && !points.length;
  useEffect(() => {
    if (isMissing) dispatch(fetchInvestmentJourney({...calculateDates(), granularity: null}));
  }, [dispatch, isMissing]);
  return points;
}

/** The same of its financial years. */
export function useJourneyYears() {
  const dispatch = useAppDispatch();
  const years = useAppSelector(state => state.investmentJourney.journeyBreakUpData);
  const isMissing = !years.length;
  useEffect(() => {
    if (isMissing) dispatch(fetchFYInvestmentJourneyBreakup());
  }, [dispatch, isMissing]);
  return years;
}

/** The return of the funds that are held through Kovantra, beside the inflation of their whole financial years. */
export function useInflationComparison() {
  const allYears = useJourneyYears();
  const isAnswered = useAppSelector(
    state => state.investmentJourney.apiStatus === ApiStatus.responseReceived,
  );
  const xirr = useRead(() => getKovantraPortfolioXIRR()) ?? 0;
  const years = filterJourneyYears(allYears);
  const inflation = getAverageInflationRate(years);
  const state = isAnswered
    ? getPortfolioVsInflationState(allYears[0]?.start_date, xirr, inflation)
    : PortfolioVsInflationStates.NotEnoughData;
  return {...getPortfolioStateFlags(state), years, xirr, inflation, lead: roundOffToTwo(xirr - inflation)};
}
