import type {Maybe} from '#/domain/maybe';
import {roundOffToTwo} from '#/domain/utilities';
import type {JourneyYear} from '#/features/portfolio/insights/investmentJourneyApi';
import {aggregateWealth} from '#/features/portfolio/wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';

export const PortfolioVsInflationStates = {
  NotEnoughData: 'Not Enough Data',
  PortfolioOutperformedInflation: 'Portfolio Outperformed Inflation',
  XIRRAffectedDueToRecentTrends: 'XIRR affected due to recent trends',
} as const;
type PortfolioVsInflationState = (typeof PortfolioVsInflationStates)[keyof typeof PortfolioVsInflationStates];

const DAY = 86_400_000;
const THREE_YEARS = 1095;
/** Percentage points above inflation that count as beating it. */
const OUTPERFORMANCE = 2;

export const isPortfolioJorneyMoreThanThreeYears = (start: string | null | undefined) =>
  !!start && (Date.now() - Date.parse(start)) / DAY >= THREE_YEARS;

/** Only whole financial years, April to March. */
export function filterJourneyYears<Year extends Pick<JourneyYear, 'start_date' | 'end_date'>>(
  years: readonly Year[],
) {
  const isWhole = [years[0]?.start_date.slice(5) === '04-01', years.at(-1)?.end_date.slice(5) === '03-31'];
  const rest = years.slice(isWhole[0] ? 0 : 1);
  return isWhole[1] ? rest : rest.slice(0, -1);
}

/** In percent; nothing for a year that the service has no rate of, which isn't one of 0 %. */
export const rateOf = (rate: Maybe<string | number>) =>
  rate === null || rate === undefined || rate === '' || Number.isNaN(Number(rate)) ? undefined : Number(rate);

/** The yearly inflation that leads to the same prices, in percent; without any known year there is none (NaN). */
export function getAverageInflationRate(years: readonly Pick<JourneyYear, 'fy_inflation_rate'>[]) {
  const rates = years.map(year => rateOf(year.fy_inflation_rate)).filter(rate => rate !== undefined);
  const growth = rates.reduce((total, rate) => total * (1 + rate / 100), 1);
  return roundOffToTwo((growth ** (1 / rates.length) - 1) * 100);
}

/** Whether a year's return was above its inflation; nothing where one of the two isn't known. */
export function beatsInflation(year: Pick<JourneyYear, 'fy_inflation_rate' | 'xirr'>) {
  const [xirr, inflation] = [rateOf(year.xirr), rateOf(year.fy_inflation_rate)];
  return xirr === undefined || inflation === undefined ? undefined : xirr > inflation;
}

/** Reads the store: components wrap it in a selector. */
export const getKovantraPortfolioXIRR = () =>
  aggregateWealth({product_group: INSTRUMENT_PRODUCT_GROUP.MUTUAL_FUNDS, managed_by: MANAGED_BY.KOVANTRA})
    .xirr;

export function getPortfolioVsInflationState(
  start: string | null | undefined,
  xirr: number | null,
  inflation: number,
): PortfolioVsInflationState {
  if (!isPortfolioJorneyMoreThanThreeYears(start)) return PortfolioVsInflationStates.NotEnoughData;
  return roundOffToTwo((xirr ?? 0) - inflation) >= OUTPERFORMANCE
    ? PortfolioVsInflationStates.PortfolioOutperformedInflation
    : PortfolioVsInflationStates.XIRRAffectedDueToRecentTrends;
}

export const getPortfolioStateFlags = (state: PortfolioVsInflationState) => ({
  isPortfolioOutperformedInflation: state === PortfolioVsInflationStates.PortfolioOutperformedInflation,
  isXIRRAffectedDueToRecentTrends: state === PortfolioVsInflationStates.XIRRAffectedDueToRecentTrends,
  isNotEnoughData: state === PortfolioVsInflationStates.NotEnoughData,
});
