import dayjs from 'dayjs';
import {baseColors} from '#/components/primary/vantile/baseColors';
import {MUTUAL_FUND_TYPE} from '../wealth/aggregationKeys';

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

/** No chart begins before this day. */
export const INCEPTION_DATE = '1990-01-01';

const WIRE_FORMAT = 'YYYY-MM-DD';

/** A chart's dates, from the end of a month until yesterday. Charts of a year and more have a point a month. */
export function getInvestmentDates(months: number) {
  const to = dayjs().subtract(1, 'day');
  return {
    fromDate: to.subtract(months, 'month').endOf('month').format(WIRE_FORMAT),
    toDate: to.format(WIRE_FORMAT),
    isMonthlyGranularity: months >= InvestmentMonthsRange.ONEYEAR,
  };
}

export const PERFORMANCE_REPORTING_ZERO_STATES = {
  [MUTUAL_FUND_TYPE.KOVANTRA]: {
    title: 'No Investments',
    text: 'Start investing with Kovantra to view your investment summary and insights here.',
  },
  [MUTUAL_FUND_TYPE.EXTERNAL]: {
    title: 'No Investments Tracked',
    text: 'Start tracking your external investments to view their summary and insights here.',
  },
};

const {header_gradient_1, header_gradient_2, header_gradient_3} = baseColors;
const {slider_gradient_1_color_start, slider_gradient_1_color_end, blue_600} = baseColors;

export const KOVANTRA_GRADIENT_PROPERTIES = {
  colors: [header_gradient_1, header_gradient_2, header_gradient_3],
  angle: 90,
  start: {x: 0, y: 0},
  end: {x: 1, y: 1},
};
export const EXTERNAL_GRADIENT_PROPERTIES = {
  colors: [blue_600, slider_gradient_1_color_end, slider_gradient_1_color_start],
  angle: 90,
  start: {x: 0, y: 0},
  end: {x: 0, y: 0},
};

/** The kind of mutual funds behind a tab's label. */
export const getSelectedMfType = (label: string) => ({id: label === 'Kovantra' ? '0' : '1', value: label});
