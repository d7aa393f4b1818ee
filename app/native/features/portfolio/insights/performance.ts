import dayjs from 'dayjs';

export const GRANULARITY = {DAILY: 'daily', MONTHLY: 'monthly'} as const;

/** How far back a chart reaches, in months. */
export const InvestmentMonthsRange = {
  ONEMONTH: 1,
  THREEMONTHS: 3,
  SIXMONTHS: 6,
  ONEYEAR: 12,
  THREEYEARS: 36,
  FIVEYEARS: 60,
  MAX: 120,
} as const;

/** Nobody's chart begins before. */
export const INCEPTION_DATE = '1990-01-01';

const WIRE_FORMAT = 'YYYY-MM-DD';

/** From the end of a month until yesterday; charts of a year and more have a point a month. */
export function getInvestmentDates(months: number) {
  const to = dayjs().subtract(1, 'day');
  return {
    fromDate: to.subtract(months, 'month').endOf('month').format(WIRE_FORMAT),
    toDate: to.format(WIRE_FORMAT),
    isMonthlyGranularity: months >= InvestmentMonthsRange.ONEYEAR,
  };
}
