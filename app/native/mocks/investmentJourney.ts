/*
 * Makes two histories of a portfolio. The first turns a few known month-end values into a monthly
 * series through `valuesThrough`, then attaches markers for milestones, one-time investments and
 * SIP starts. The second walks through financial years, carrying each closing value into the next
 * opening one. The months are handled as numbers counted from `FIRST_MONTH`, and the two helpers
 * below convert between those numbers and dates.
 */
import dayjs from 'dayjs';
import {hexId, round} from './records';
import {valuesThrough} from './series';

// Two portfolios: one month by month, the other by financial years.

const FIRST_MONTH = '2016-02-29';

/** What the portfolio was worth at some months' ends. */
const knownValues: Record<string, number> = {
  [FIRST_MONTH]: 3969.0642,
  '2017-02-28': 106703.8704,
  '2018-06-30': 241914.315,
  '2018-07-31': 254644.5474,
  '2020-02-29': 475725.6227,
  '2020-03-31': 417582.1515,
  '2020-04-30': 511683.9639,
  '2020-12-31': 968410.2266,
  '2021-01-31': 1134422.5517,
  '2021-09-30': 2551013.477,
  '2023-02-28': 4541207.3318,
  '2023-03-31': 5465141.9591,
  '2024-11-30': 10032836.8551,
  '2025-03-31': 11523401.9868,
};

/**
 * February 2016 is month 0, so "2017-02-28" gives 12 and "2025-03-31" gives 109. The year and
 * month are written into the sum, so it must change along with `FIRST_MONTH`.
 */
const monthsSinceFirst = (day: string) => (Number(day.slice(0, 4)) - 2016) * 12 + Number(day.slice(5, 7)) - 2;
/**
 * Adding a month to 29 February gives 29 March; `endOf` moves that on to the 31st, which the date
 * keys of the marker tables rely on.
 */
const monthEnd = (month: number) =>
  dayjs(FIRST_MONTH).add(month, 'month').endOf('month').format('YYYY-MM-DD');

const values = valuesThrough(
  Object.entries(knownValues).map(([day, value]) => [monthsSinceFirst(day), value]),
  month => month > 8 && month % 4 === 1,
  0.021,
);

const THOUSAND = 1000;
const LAKH = 100_000;
const CRORE = 10_000_000;

/**
 * 73,490 becomes "73.49 K" and 167,000 becomes "1.67 L".
 */
const short = (rupees: number) =>
  rupees < LAKH ? `${(rupees / THOUSAND).toFixed(2)} K` : `${(rupees / LAKH).toFixed(2)} L`;

const milestones = [1, 2.5, 5, 10, 25, 50, 100].map(lakhs => lakhs * LAKH);

/**
 * A threshold of 250,000 reads "2.5 L", and 10,000,000 reads "1 Cr".
 */
const milestoneLabel = (threshold: number) => {
  const name = threshold < CRORE ? `${threshold / LAKH} L` : `${threshold / CRORE} Cr`;
  return threshold === LAKH ? `Hit a first milestone of ${name}` : `Crossed a milestone of ${name}`;
};

/**
 * Looked up by exact date, so a key that isn't the last day of its month never shows a marker.
 */
const sipStarts: Record<string, number> = {
  [FIRST_MONTH]: 4000,
  '2019-07-31': 12_000,
  '2019-10-31': 50_000,
  '2022-05-31': 73_490,
  '2022-06-30': 91_990,
  '2023-03-31': 99_990,
  '2023-10-31': 167_000,
};

const sipMarkers = (day: string) => {
  const rupees = sipStarts[day];
  return rupees ? [{label: `SIP started for ${short(rupees)}`, style: 'sip_started'}] : [];
};

/**
 * Replaces the usual amount of a month, but adds no marker by itself: the month must also pass the
 * test in `lumpsumMarkers`. October 2017 is month 20, and 20 % 3 is 2, so it does.
 */
const oneTimeInvestments: Record<string, number> = {'2017-10-31': 2000, '2023-03-31': 983_000};

/** Money was put in every quarter, after six years every month, and more as time went on. */
const lumpsumMarkers = (day: string, month: number) => {
  const rupees = oneTimeInvestments[day] ?? month * 1500;
  return month % 3 === 2 || month >= 72
    ? [{label: `One-time investment of ${short(rupees)}`, style: 'lumpsum'}]
    : [];
};

/**
 * One month may cross several thresholds and gets a marker for each. Going from 241,914 to 254,645
 * crosses 250,000 only. `before` falls back to 0 for the first month, which has no predecessor. A
 * value that drops below a threshold and climbs back is marked again.
 */
const milestoneMarkers = (value: number, before = 0) =>
  milestones
    .filter(threshold => before < threshold && threshold <= value)
    .map(threshold => ({label: milestoneLabel(threshold), style: 'milestone'}));

export const investmentJourneyMock = {
  data: values.map((value, month) => {
    const date = monthEnd(month);
    return {
      value: String(round(value, 4)),
      date,
      markers: [
        ...milestoneMarkers(value, values[month - 1]),
        ...lumpsumMarkers(date, month),
        ...sipMarkers(date),
      ],
    };
  }),
  id: hexId(0x702),
  context: null,
  method: 'journey.post',
  api_version: '1.0.0',
  lang: 'en',
};

type Year = {
  /** In percent; without it, the rate that the closing value makes. */
  xirr?: number;
  /** Without it, what the opening value grows to. */
  closing?: number;
  invested?: number;
  withdrawn?: number;
};

const FIRST_DAY = '2005-11-14';

/**
 * A year with money put in or taken out needs its `closing`, because the growth formula sees the
 * opening value only. The first year needs its `xirr` too, as no rate can be derived from an
 * opening value of 0.
 */
const years: Year[] = [
  {invested: 25_000, closing: 27918.6402, xirr: 107.05},
  {invested: 55_000, closing: 84262.0317, xirr: 1.62},
  {invested: 25_000, closing: 114430.1834, xirr: 4.73},
  {closing: 73291.2187},
  {xirr: 94.62},
  {xirr: 17.28},
  {xirr: -3.97},
  {withdrawn: 143969.5, closing: 21384.7725, xirr: 3.05},
  {xirr: 24.91},
  {xirr: 41.16},
  {xirr: -8.15},
  {xirr: 27.73},
  {xirr: 11.04},
  {xirr: 9.62},
  {xirr: -30.16},
  {xirr: 82.35},
  {invested: 23998.8, closing: 98604.1193, xirr: 17.84},
  {invested: 6999.65, closing: 105971.3046, xirr: 0.38},
  {invested: 1999.9, withdrawn: 6968.51, closing: 142718.6651, xirr: 40.71},
  {closing: 165751.4018},
];

/** Each year begins with what the one before has left. */
function makeBreakup() {
  let value = 0;
  return years.map(({xirr, closing, invested = 0, withdrawn = 0}, index) => {
    const start_date = index ? `${2005 + index}-04-01` : FIRST_DAY;
    const end_date = `${2006 + index}-03-31`;
    // Counts from the first day to the last, so a full year comes to 364 or 365 days, and the
    // first one, begun in November, to 137.
    const yearsHeld = dayjs(end_date).diff(start_date, 'day') / 365;
    const opening_value = value;
    value = closing ?? round(opening_value * (1 + (xirr ?? 0) / 100) ** yearsHeld, 4);
    // Returns leave out the investor's own payments: in the second year 84262.0317 - 27918.6402 -
    // 55000 makes 1343.3915. The last year states no rate, so its growth from 142718.6651 to
    // 165751.4018 is turned into a yearly one of about 16.19 percent.
    return {
      returns: round(value - opening_value - invested + withdrawn, 4),
      start_date,
      closing_value: value,
      invested_amount: invested,
      opening_value,
      withdrawn_amount: withdrawn,
      end_date,
      inflation_end_date: null,
      xirr: xirr ?? round(((value / opening_value) ** (1 / yearsHeld) - 1) * 100),
    };
  });
}

export const financialYearInvestmentJourneyBreakupMock = {data: makeBreakup()};
