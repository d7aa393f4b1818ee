import dayjs from 'dayjs';
import {daysAfter, hexId, round} from './records';
import {valuesThrough} from './series';

/** Weekdays without a price. */
const daysOff: Record<string, string> = {
  2021: '08-16 08-19 09-10 10-15 10-19 11-04 11-05 11-19',
  2022: '01-26 02-07 03-01 03-18 04-01 04-14 04-15 05-03 05-16 08-09 08-15 08-16 08-31 10-05 10-24 10-26 11-08',
  2023: '01-26 02-15 02-16 02-17 03-07 03-22 03-30 04-04 04-07 04-14 05-01 05-05 06-29 08-15 08-16 09-19 09-29 10-02 10-24 11-14 11-27 12-25',
  2024: '01-18 01-22 01-26 02-19 03-08 03-12 03-13 03-14 03-15 03-18 03-19 03-20 03-21 03-22 03-25 03-29 04-09 04-11 04-17 04-30 05-01',
};

/** What a unit was worth on some days; the last of a half-year and of a year may fall on a weekend. */
const knownNavs: Record<string, number> = {
  '2021-08-09': 38.7191,
  '2021-12-31': 39.2417,
  '2022-05-02': 39.7281,
  '2022-05-04': 39.5808,
  '2022-12-30': 41.0418,
  '2023-09-30': 43.523,
  '2023-12-29': 44.1745,
  '2024-03-11': 44.8672,
  '2024-03-26': 45.0034,
  '2024-03-31': 45.0838,
  '2024-04-01': 45.0838,
  '2024-05-06': 45.4473,
  '2024-05-07': 45.4465,
};

const FIRST_DAY = '2021-08-09';
const SPAN = 1003;

const hasNav = (day: string) =>
  day in knownNavs || (dayjs(day).day() % 6 > 0 && !daysOff[day.slice(0, 4)]?.includes(day.slice(5)));

const days = Array.from({length: SPAN}, (_, count) => daysAfter(FIRST_DAY, count)).filter(hasNav);

const navs = valuesThrough(
  Object.entries(knownNavs).map(([day, nav]) => [days.indexOf(day), nav]),
  place => place % 6 === 4,
  0.0003,
);

/** Three years of a floating-rate fund, whichever fund and days are asked for. */
export const historicalNavV2Mock = {
  api_version: '1.0.0',
  context: null,
  data: {
    fund: {fund_plan_id: 4107, fund_slug: 'hdfc-floating-rate-debt-fund-wholesale-plan-growth'},
    navs: days.map((nav_date, index) => ({nav: round(navs[index] ?? 0, 4), nav_date})),
  },
  id: hexId(0x701),
  method: 'nav.post',
};
