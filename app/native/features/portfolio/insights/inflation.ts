import dayjs from 'dayjs';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {changeUndescoreToWord, getPercentage, roundOffToTwo} from '#/domain/utilities';
import {aggregateWealth, type WealthConstraint} from '../wealth/aggregateWealth';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '../wealth/aggregationKeys';
import type {WealthRow} from '../wealth/udsRecords';
import {ASSET_CLASS_MAPPINGS, type AssetClassDetails} from './insightConstants';
import type {JourneyMarker, JourneyPoint, JourneyYear} from './investmentJourneyApi';

const {MUTUAL_FUNDS} = INSTRUMENT_PRODUCT_GROUP;

// The portfolio against inflation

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

/** The yearly inflation that leads to the same prices, in percent; without any year there is none (NaN). */
export function getAverageInflationRate(years: readonly Pick<JourneyYear, 'fy_inflation_rate'>[]) {
  const growth = years.reduce((total, year) => total * (1 + Number(year.fy_inflation_rate) / 100), 1);
  return roundOffToTwo((growth ** (1 / years.length) - 1) * 100);
}

/** Reads the store: components wrap it in a selector. */
export const getKovantraPortfolioXIRR = () =>
  aggregateWealth({product_group: MUTUAL_FUNDS, managed_by: MANAGED_BY.KOVANTRA}).xirr;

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

// The investment journey

const WIRE_FORMAT = 'YYYY-MM-DD';
const JOURNEY_DAYS = 1825;

/** Five years up to the end of the last quarter. */
export function calculateDates() {
  const month = dayjs().startOf('month');
  const to = month.subtract(month.month() % 3, 'month').subtract(1, 'day');
  return {
    from_date: to.subtract(JOURNEY_DAYS, 'day').format(WIRE_FORMAT),
    to_date: to.format(WIRE_FORMAT),
  };
}

/** The year in which the financial year began. */
const financialYearOf = (year: number, month: number) => (month >= 4 ? year : year - 1);

export function calculateFinancialYearsCount(from: string, to: string) {
  const [first = 0, last = 0] = [from, to].map(date => {
    const [year = 0, month = 0] = date.split('-').map(Number);
    return financialYearOf(year, month);
  });
  return last - first + 1;
}

/** 15-04-2023 gives 2023-2024. */
export function getFinancialYear(date: string) {
  const [, month = 0, year = 0] = date.split('-').map(Number);
  const first = financialYearOf(year, month);
  return `${first}-${first + 1}`;
}

type ReformattedPoint = {date: string; value: number; markers: JourneyMarker[]};
type ChartPoint = {x: Date; y: number; originalMarkers: JourneyMarker[]};

export const reformatDateData = (points: readonly JourneyPoint[]): ReformattedPoint[] =>
  points.map(({date, value, markers}) => ({
    date: date.split('-').reverse().join('-'),
    value: Number.parseFloat(value),
    markers: markers ?? [],
  }));

export const formatDataPoints = (
  points: readonly (Omit<ReformattedPoint, 'markers'> & Partial<ReformattedPoint>)[],
): ChartPoint[] =>
  points.map(({date, value, markers}) => {
    const [day = 1, month = 1, year = 0] = date.split('-').map(Number);
    return {x: new Date(year, month - 1, day), y: value, originalMarkers: markers ?? []};
  });

export const generateMarkerPoints = (points: readonly ChartPoint[]) =>
  points.flatMap(({x, y, originalMarkers}) =>
    originalMarkers.map(({label, style}) => ({
      x,
      y,
      label: label ?? '',
      markerType: style ?? '',
      date: dayjs(x).format('DD MMM YYYY'),
    })),
  );

// Asset allocation

/** What the wealth figures are asked for. */
export const FILTERS = {
  assetClass: {asset_class: true},
  assetClassWithProductGroup: {asset_class: true, product_group: true},
  assetClassWithMf: {asset_class: true, product_group: MUTUAL_FUNDS},
  assetClassWithMfSubClass: {asset_class: true, sub_asset_class: true, product_group: MUTUAL_FUNDS},
} satisfies Record<string, WealthConstraint>;

/** Amounts by asset class and label, which is made of the field's value. */
export function segregateAssets(rows: readonly WealthRow[], field: 'product_group' | 'sub_asset_class') {
  const classes: Record<string, Record<string, number>> = {};
  for (const row of rows) {
    const assetClass = row.asset_class ?? '';
    const label = changeUndescoreToWord(row[field]) ?? '';
    classes[assetClass] ??= {};
    classes[assetClass][label] = (classes[assetClass][label] ?? 0) + Number(row.current_value ?? 0);
  }
  return classes;
}

export const calculatePercentages = <Row extends Pick<WealthRow, 'current_value'>>(
  rows: readonly Row[],
  total: number | string,
) => rows.map(row => ({...row, percentage: getPercentage(row.current_value ?? 0, total, 1)}));

export const getAssetClassDetails = (assetClass: string | null | undefined): AssetClassDetails =>
  ASSET_CLASS_MAPPINGS[assetClass ?? ''] ?? {
    title: assetClass?.replaceAll('_', ' ') ?? '',
    description: '',
    color: baseColors.gray_600,
  };

/** The class to show first: equity, else the first one that is worth something. */
export function getAssetValue(rows: readonly WealthRow[]) {
  const owned = rows.filter(({current_value}) => Number(current_value) > 0);
  const row = owned.find(({asset_class}) => asset_class === 'EQUITY') ?? owned[0];
  return {assetName: row?.asset_class, assetValue: row?.current_value};
}
