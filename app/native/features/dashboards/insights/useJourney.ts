import {roundOffToTwo} from '#/domain/utilities';
import {
  fetchFYInvestmentJourneyBreakup,
  fetchInvestmentJourney,
} from '#/features/portfolio/insights/investmentJourneySlice';
import {calculateDates} from '#/features/portfolio/insights/journeyPoints';
import {useAppDispatch, useAppSelector, useRead} from '#/state/store';
import {
  filterJourneyYears,
  getAverageInflationRate,
  getKovantraPortfolioXIRR,
  getPortfolioStateFlags,
  getPortfolioVsInflationState,
} from './inflation';
import {useAsked} from './useAsked';

/** The portfolio's value month by month. */
export function useJourneyPoints(isWanted = true) {
  const dispatch = useAppDispatch();
  const points = useAppSelector(state => state.investmentJourney.journeyData);
  const ask = () => dispatch(fetchInvestmentJourney({...calculateDates(), granularity: null}));
  return {points, ...useAsked(isWanted && !points.length, ask)};
}

/** The portfolio's figures by financial year. */
export function useJourneyYears() {
  const dispatch = useAppDispatch();
  const years = useAppSelector(state => state.investmentJourney.journeyBreakUpData);
  return {years, ...useAsked(!years.length, () => dispatch(fetchFYInvestmentJourneyBreakup()))};
}

/** Compares the return of funds held through Kovantra with inflation, over complete financial years. */
export function useInflationComparison() {
  const {years: allYears, ...load} = useJourneyYears();
  const xirr = useRead(() => getKovantraPortfolioXIRR()) ?? 0;
  const years = filterJourneyYears(allYears);
  const inflation = getAverageInflationRate(years);
  const state = getPortfolioVsInflationState(allYears[0]?.start_date, xirr, inflation);
  return {
    ...getPortfolioStateFlags(state),
    ...load,
    years,
    xirr,
    inflation,
    lead: roundOffToTwo(xirr - inflation),
  };
}
