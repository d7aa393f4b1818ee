import dayjs from 'dayjs';
import {baseColors} from '#/components/primary/vantile/baseColors';
import type {JourneyPoint, JourneyYear} from '#/features/portfolio/insights/investmentJourneyApi';
import {
  formatDataPoints,
  generateMarkerPoints,
  getFinancialYear,
  reformatDateData,
} from '#/features/portfolio/insights/journeyPoints';
import {isPortfolioJorneyMoreThanThreeYears} from './inflation';

export const MILESTONE = 'milestone';

/** In rupees. Below this nearly everything has been withdrawn, and no journey is shown. */
const LEAST_CLOSING_VALUE = 300;

export const hasJourney = (points: readonly JourneyPoint[], years: readonly JourneyYear[]) =>
  points.length > 0 &&
  isPortfolioJorneyMoreThanThreeYears(years[0]?.start_date) &&
  (years.at(-1)?.closing_value ?? 0) >= LEAST_CLOSING_VALUE;

/** The curve of the portfolio's value, with the events along it. */
export function readJourney(journeyData: readonly JourneyPoint[]) {
  const points = formatDataPoints(reformatDateData(journeyData));
  const markers = generateMarkerPoints(points).map(marker => ({...marker, x: marker.x.getTime()}));
  const count = (type: string) => markers.filter(({markerType}) => markerType === type).length;
  return {
    curve: {
      points: points.map(({x, y}) => ({x: x.getTime(), y})),
      color: '#9AB8D4',
      fadesTo: '#E1EBF5',
      isFilled: true,
    },
    markers,
    decisions: markers.length - count(MILESTONE) - count('sip_started'),
    milestones: count(MILESTONE),
    decisionKinds: DECISION_KINDS.map(kind => ({...kind, count: count(kind.key)})).sort(
      (one, other) => other.count - one.count,
    ),
  };
}

export type Journey = ReturnType<typeof readJourney>;

const DECISION_KINDS = [
  {
    key: 'sip_increase',
    title: 'SIP Increases',
    color: baseColors.green_500,
    description:
      'Your SIP increase has boosted steady portfolio growth, helping you stay on track for long-term wealth.',
  },
  {
    key: 'lumpsum',
    title: 'One-time investment',
    color: baseColors.blue_600,
    description: 'One-time investments accelerate portfolio growth, getting you closer to your goals faster.',
  },
  {
    key: 'withdrawal',
    title: 'Withdrawals',
    color: '#D13F4D',
    description:
      'Withdrawals affect compounding, slowing down growth. Keeping them minimal helps sustain momentum.',
  },
];

export type YearOfJourney = {
  /** For example "2023-2024". */
  year: string;
  markers: {month: string; label: string}[];
  returns?: number;
  xirr?: JourneyYear['xirr'];
  status?: 'Ongoing';
};

const APRIL = 3;

const financialYearOf = (date?: string) => getFinancialYear(dayjs(date).format('DD-MM-YYYY'));

/** The financial years of the curve, oldest first, each with its figures and events. */
export function mergeDataByFinancialYear(points: readonly JourneyPoint[], breakUp: readonly JourneyYear[]) {
  const years = [...new Set(points.map(({date}) => financialYearOf(date)))]
    .sort()
    .map((year): YearOfJourney => {
      const figures = breakUp.find(({start_date}) => financialYearOf(start_date) === year);
      const markers = points
        .filter(({date}) => financialYearOf(date) === year)
        .flatMap(({date, markers}) =>
          (markers ?? []).map(({label}) => ({month: dayjs(date).format('MMM'), label: label ?? ''})),
        );
      return {year, markers, returns: figures?.returns, xirr: figures?.xirr};
    });
  // The curve ends with the last quarter, which may belong to the previous financial year. So add the current one.
  const current = financialYearOf();
  if (dayjs().month() >= APRIL && years.at(-1)?.year !== current)
    years.push({year: current, markers: [], returns: 0, xirr: 0});
  const last = years.at(-1);
  if (last) last.status = 'Ongoing';
  return years;
}
