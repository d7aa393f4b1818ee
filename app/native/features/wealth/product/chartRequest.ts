import dayjs from 'dayjs';
import {amountToString} from '#/domain/amounts';
import type {PERFORMANCE_PERIOD} from '#/domain/investConstants';
import {
  GRANULARITY,
  getInvestmentDates,
  INCEPTION_DATE,
  InvestmentMonthsRange,
} from '#/features/portfolio/insights/performance';
import type {DailyValue, DailyValueRequest} from '#/features/portfolio/wealth/wealthApi';

export type Range = (typeof PERFORMANCE_PERIOD)[number];

/** Which holdings a chart shows, and whose. */
export type ChartSubject = {
  product_group: string;
  managed_by: string;
  offering: string | null;
  member_id: string | null;
  member_group_id: string | null;
};

const {THREEMONTHS, ONEYEAR, THREEYEARS, FIVEYEARS} = InvestmentMonthsRange;
const MONTHS: Record<Range, number | undefined> = {
  '3M': THREEMONTHS,
  '1Y': ONEYEAR,
  '3Y': THREEYEARS,
  '5Y': FIVEYEARS,
};

export function chartRequest(
  {managed_by, offering, product_group, member_id, member_group_id}: ChartSubject,
  range: Range,
  leadID: string,
): DailyValueRequest {
  const months = MONTHS[range] ?? dayjs().diff(INCEPTION_DATE, 'month');
  const {fromDate, toDate, isMonthlyGranularity} = getInvestmentDates(months);
  return {
    dimension: {managed_by, offering, product_group},
    from_date: fromDate,
    granularity: isMonthlyGranularity ? GRANULARITY.MONTHLY : GRANULARITY.DAILY,
    to_date: toDate,
    user_id: leadID,
    ...(member_group_id ? {member_group_id} : {investor_id: member_id}),
  };
}

/** The text beside the cursor for a day. */
export function chartLabel({datum}: {datum: DailyValue}) {
  const value = Math.trunc(Number(datum.current_value)) || 0;
  const invested = Math.trunc(Number(datum.net_investment)) || 0;
  const line = (amount: number, name: string) =>
    `${amountToString(amount, {withSymbol: true, withSpace: true})} - ${name}`;
  return [
    dayjs(datum.trade_date).format('DD MMM, YYYY').toUpperCase(),
    line(value, 'Current Value'),
    line(invested, 'Net Invested'),
    line(value - invested, 'Total Returns'),
  ].join('\n');
}
