import {baseColors} from '#/components/primary/vantile/baseColors';
import {capitalizeWords} from '#/components/primary/vantile/helpers';
import {
  DISPLAY_NAMES,
  FIVE_TO_SEVEN_DAYS_BUCKET_DESC,
  LOCKED_IN_BUCKET_DESC,
  ONE_DAY_BUCKET_DESC,
  TEN_TO_FIFTEEN_DAYS_BUCKET_DESC,
  TWO_TO_THREE_DAYS_BUCKET_DESC,
} from '#/features/portfolio/insights/insightConstants';
import {calculateLiquidityBucketsWithElss} from '#/features/portfolio/insights/insights';
import {DETAILED} from '#/features/portfolio/wealth/aggregationKeys';
import {getDetailedFinancesQuery} from '#/features/portfolio/wealth/graphQueries';
import type {HoldingRow} from '#/features/portfolio/wealth/udsRecords';
import {callInvestmentSummary} from '#/features/portfolio/wealth/udsSlice';
import type {WealthData} from '#/features/portfolio/wealth/wealthData';
import {quietly} from '#/services/quietly';
import {useAppDispatch, useAppSelector} from '#/state/store';
import {useAsked} from './useAsked';

export const TIME_TO_CASH = 'Time to cash';
export const TIME_TO_CASH_DESCRIPTION =
  'Each investments in your portfolio takes different time to convert into cash.';

const BUCKETS = [
  ['ONE_DAY', '1 Day', baseColors.button_blue, ONE_DAY_BUCKET_DESC],
  ['TWO_TO_THREE_DAYS', '2-3 Days', baseColors.cool_black, TWO_TO_THREE_DAYS_BUCKET_DESC],
  ['FIVE_TO_SEVEN_DAYS', '5-7 Days', baseColors.rackley_blue, FIVE_TO_SEVEN_DAYS_BUCKET_DESC],
  ['TEN_TO_FIFTEEN_DAYS', '10-15 Days', baseColors.zomp, TEN_TO_FIFTEEN_DAYS_BUCKET_DESC],
  ['LOCKED_IN', 'Locked-in', baseColors.deep_space_sparkle, LOCKED_IN_BUCKET_DESC],
] as const;

/** Totals and holdings are rounded separately. A difference of some paise must not show up as ELSS funds. */
const withoutPaise = (amount: number) => (Math.abs(amount) < 0.5 ? 0 : amount);

const nameOf = (label: string) => DISPLAY_NAMES[label] ?? capitalizeWords(label.replaceAll('_', ' '));

/** The family's wealth by how soon it can be turned into cash, the soonest first. */
export function getCashBuckets(wealth: WealthData['wealth'], holdings?: readonly HoldingRow[] | null) {
  const {bucketTotals} = calculateLiquidityBucketsWithElss(
    Number(wealth.liquidity_v2?.locked_in) || 0,
    Number(wealth.liquidity_v2?.liquid) || 0,
    wealth.current_value,
    holdings,
  );
  return BUCKETS.map(([key, title, color, description]) => ({
    title,
    color,
    description,
    amount: withoutPaise(bucketTotals[key].value),
    // Few families have a PMS, so this group is hidden when empty.
    isAlwaysVisible: key !== 'TEN_TO_FIFTEEN_DAYS',
    breakdown: Object.entries(bucketTotals[key].breakdown)
      .filter(([, amount]) => withoutPaise(amount))
      .map(([label, amount]) => ({label: nameOf(label), amount})),
  }));
}

/** Loads the holdings if they are missing. Without them it isn't known what the wealth consists of. */
export function useCashBuckets(wealth: WealthData['wealth']) {
  const dispatch = useAppDispatch();
  const holdings = useAppSelector(
    ({uds: {detailedInvestmentResponse: answer, investmentList}}) =>
      answer?.financial?.investments?.instrument_account_holdings ??
      (investmentList.length ? investmentList : undefined),
  );
  const query = getDetailedFinancesQuery(useAppSelector(({user}) => user.leadID));
  const isMissing = !holdings && wealth.current_value > 0;
  const {isWaiting, retry} = useAsked(isMissing, () =>
    quietly(() => dispatch(callInvestmentSummary({query, queryType: DETAILED}))),
  );
  return {buckets: getCashBuckets(wealth, holdings), isWaiting, hasFailed: isMissing && !isWaiting, retry};
}
