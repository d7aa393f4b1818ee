import dayjs from 'dayjs';
import type {JourneyMarker, JourneyPoint} from './investmentJourneyApi';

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
