import {baseColors} from '#/components/primary/vantile/baseColors';
import {INVESTMENT} from '#/domain/accountConstants';
import {amountToString} from '#/domain/amounts';
import {SCHEDULED} from '#/domain/investConstants';
import {roundOffNumber} from '#/domain/utilities';
import {columnSize} from '#/platform/column';
import type {FundScheme, TransactionList, TransactionRecord, UserOrder} from '../transactionRecords';
import {INSTRUMENT_PRODUCT_GROUP} from '../wealth/aggregationKeys';
import type {HoldingRow} from '../wealth/udsRecords';
import {
  BSE_SIP,
  CRORE,
  CRORES,
  DIRECT_SIP,
  FIVE_TO_SEVEN_DAYS,
  FIXED_DEPOSIT,
  HEALTHY,
  LAKH,
  LAKHS,
  LIQUIDITY_TIMELINES,
  LOCKED_IN,
  MILESTONE_POINTS,
  MILESTONE_POINTS_ZERO_STATE,
  type Milestone,
  MUTUAL_FUNDS_DEBT_FUNDS,
  MUTUAL_FUNDS_ELSS,
  MUTUAL_FUNDS_EQUITY,
  NO_SIP,
  ONE_DAY,
  ONE_TIME,
  START,
  TAX_SAVING,
  TEN_TO_FIFTEEN_DAYS,
  TWO_TO_THREE_DAYS,
  UNHEALTHY,
} from './insightConstants';
import {isUnhealthySip} from './sipVerdict';

// Time to cash

const {BANK_ACCOUNTS, GOVERNMENT_SAVINGS, MUTUAL_FUNDS, PMS, REAL_ESTATE, STOCKS} = INSTRUMENT_PRODUCT_GROUP;

/** The field that tells how soon a holding is cash, by its product group. Holdings of other groups are in no bucket. */
const LIQUIDITY_LOOKUP_FIELDS: Record<string, 'product_group' | 'product' | 'sub_asset_class'> = {
  [BANK_ACCOUNTS]: 'product_group',
  [GOVERNMENT_SAVINGS]: 'product',
  [MUTUAL_FUNDS]: 'sub_asset_class',
  [REAL_ESTATE]: 'product',
  [STOCKS]: 'product',
  [PMS]: 'product_group',
};

type LiquidityBucket = {
  value: number;
  /** The share of the whole wealth, not rounded. */
  percentage: number;
  /** Amounts by label, in the order in which the labels appear. */
  breakdown: Record<string, number>;
};

const emptyBucket = (): LiquidityBucket => ({value: 0, percentage: 0, breakdown: {}});

const emptyBuckets = () => ({
  ONE_DAY: emptyBucket(),
  TWO_TO_THREE_DAYS: emptyBucket(),
  FIVE_TO_SEVEN_DAYS: emptyBucket(),
  TEN_TO_FIFTEEN_DAYS: emptyBucket(),
  LOCKED_IN: emptyBucket(),
});

type LiquidityBuckets = ReturnType<typeof emptyBuckets>;

const BUCKETS: Record<string, keyof LiquidityBuckets> = {
  [ONE_DAY]: 'ONE_DAY',
  [TWO_TO_THREE_DAYS]: 'TWO_TO_THREE_DAYS',
  [FIVE_TO_SEVEN_DAYS]: 'FIVE_TO_SEVEN_DAYS',
  [TEN_TO_FIFTEEN_DAYS]: 'TEN_TO_FIFTEEN_DAYS',
  [LOCKED_IN]: 'LOCKED_IN',
};

function liquidityLabel({product_group, product}: HoldingRow, timeline: string): string {
  if (product_group === BANK_ACCOUNTS) return FIXED_DEPOSIT;
  if (product && (product_group === GOVERNMENT_SAVINGS || product_group === PMS)) return product;
  if (product_group === MUTUAL_FUNDS && timeline === TWO_TO_THREE_DAYS) return MUTUAL_FUNDS_DEBT_FUNDS;
  if (product_group === MUTUAL_FUNDS && timeline === FIVE_TO_SEVEN_DAYS) return MUTUAL_FUNDS_EQUITY;
  return String(product_group);
}

/**
 * How much of the wealth is cash how soon. Holdings don't tell which units of ELSS funds are still locked in, so these are
 * worked out: they are what the two totals contain beyond everything else.
 */
export function calculateLiquidityBucketsWithElss(
  lockedInTotal: number,
  liquidTotal: number,
  totalWealth: number,
  holdings?: readonly HoldingRow[] | null,
) {
  const bucketTotals = emptyBuckets();
  const add = (key: keyof LiquidityBuckets, label: string, amount: number) => {
    const bucket = bucketTotals[key];
    bucket.value += amount;
    bucket.breakdown[label] = (bucket.breakdown[label] ?? 0) + amount;
  };

  let locked = 0;
  let liquid = 0;
  for (const holding of holdings ?? []) {
    const amount = Math.max(0, Number.parseFloat(String(holding.current_value)));
    if (Number.isNaN(amount) || holding.sub_asset_class === TAX_SAVING) continue;
    const field = LIQUIDITY_LOOKUP_FIELDS[holding.product_group ?? ''];
    // Otherwise a property of unknown kind would be counted as ELSS funds.
    const fallback = holding.product_group === REAL_ESTATE ? LOCKED_IN : undefined;
    const timeline = (field && LIQUIDITY_TIMELINES[holding[field] ?? '']) ?? fallback;
    const bucket = timeline && BUCKETS[timeline];
    if (!bucket) continue;
    add(bucket, liquidityLabel(holding, timeline), amount);
    if (timeline === LOCKED_IN) locked += amount;
    else liquid += amount;
  }
  add('LOCKED_IN', MUTUAL_FUNDS_ELSS, lockedInTotal - locked);
  add('FIVE_TO_SEVEN_DAYS', MUTUAL_FUNDS_ELSS, liquidTotal - liquid);

  for (const bucket of Object.values(bucketTotals))
    bucket.percentage = totalWealth > 0 ? (bucket.value / totalWealth) * 100 : 0;
  return {bucketTotals};
}

// Health of the SIPs

type SipHealth = {total_monthly_sip_amount: number; monthly_sip_amount_in_bad_funds: number};
type SipState = typeof HEALTHY | typeof UNHEALTHY | typeof NO_SIP;

export function determineSipHealth(health: SipHealth): SipState {
  if (health.monthly_sip_amount_in_bad_funds > 0) return UNHEALTHY;
  return health.total_monthly_sip_amount > 0 ? HEALTHY : NO_SIP;
}

export function getProgressText(state: SipState, health: SipHealth) {
  const amounts = {
    [HEALTHY]: health.total_monthly_sip_amount,
    [UNHEALTHY]: health.monthly_sip_amount_in_bad_funds,
    [NO_SIP]: 0,
  };
  return amountToString(amounts[state], {precision: 2, withSymbol: true, withSpace: true});
}

/** The ring's parts: what is invested in bad funds comes last. */
export function getGraphData(state: SipState, amountInBadFunds: number, totalMonthlySip: number) {
  const {gray_lighter, green_600, red_600} = baseColors;
  if (state !== UNHEALTHY)
    return {
      graphColors: [state === HEALTHY ? green_600 : gray_lighter],
      graphData: [{title: '', value: 100}],
    };
  const bad = Math.min(100, roundOffNumber((amountInBadFunds / totalMonthlySip) * 100) || 0);
  return {
    graphColors: [gray_lighter, red_600],
    graphData: [
      {title: '', value: 100 - bad},
      {title: '', value: bad},
    ],
  };
}

/** Whether the fund takes an SIP of this amount. */
export function isEligibleToInvest(fund: FundScheme, amount: UserOrder['amount']) {
  const sip = Number(amount ?? 0);
  const {sip_order_allowed, min_sip_amount, max_sip_amount, investment_in_multiples_of} = fund;
  if (!sip_order_allowed || !sip || sip < Number(min_sip_amount ?? 0)) return false;
  if (Number(max_sip_amount) && sip > Number(max_sip_amount)) return false;
  const step = Number(investment_in_multiples_of);
  return !step || sip % step === 0;
}

const TOP_RANKED = 4;

/** The orders of unhealthy SIPs that go to funds which aren't called healthy either, by what can be done about them. */
export function findUnhealthyFunds(transactions?: readonly TransactionRecord[] | null) {
  const found = {
    not_recommended: [] as UserOrder[],
    top_ranked_and_not_recommended: [] as UserOrder[],
    non_investable: [] as UserOrder[],
    unhealthy_instructions_count: 0,
  };
  for (const {instruction} of transactions?.filter(isUnhealthySip) ?? []) {
    found.unhealthy_instructions_count += 1;
    for (const order of instruction?.user_orders ?? []) {
      if (order.fund_health?.health) continue;
      const fund = order.fund_scheme ?? {};
      if (!isEligibleToInvest(fund, order.amount)) found.non_investable.push(order);
      else if (fund.fund_level_recommendation === TOP_RANKED)
        found.top_ranked_and_not_recommended.push(order);
      else found.not_recommended.push(order);
    }
  }
  return found;
}

// Milestones of wealth

const ladder = Object.keys(MILESTONE_POINTS) as Milestone[];
const zeroStateLadder = Object.keys(MILESTONE_POINTS_ZERO_STATE) as Milestone[];

type MilestonePair = [from: Milestone, to: Milestone];

const extractMilestonePairs = (isZeroState: boolean) =>
  (isZeroState ? zeroStateLadder : ladder).flatMap((from, place, all): MilestonePair[] => {
    const to = all[place + 1];
    return to ? [[from, to]] : [];
  });

const FIRST_PAIR: MilestonePair = ['0', '1L'];

/** The milestones on both sides of an amount; an amount on a milestone has just reached it. */
export function getCurrentMilestone(amount: number, isZeroState: boolean) {
  const pairs = extractMilestonePairs(isZeroState);
  const found = pairs.findIndex(
    ([from, to]) => MILESTONE_POINTS[from] <= amount && amount <= MILESTONE_POINTS[to],
  );
  const index = isZeroState ? 0 : Math.max(0, found);
  const data = pairs[index] ?? FIRST_PAIR;
  return {index, data, diff: MILESTONE_POINTS[data[1]] - MILESTONE_POINTS[data[0]]};
}

/** What is missing to the next milestone; nothing after the last one. */
export function getMilestoneGap(amount: number, asText: true): string;
export function getMilestoneGap(amount: number, asText?: false): number;
export function getMilestoneGap(amount: number, asText = false) {
  const next = Object.values(MILESTONE_POINTS).find(point => point > amount) ?? amount;
  const gap = next - amount;
  return asText ? amountToString(gap, {precision: 1}) : gap;
}

export const isMilestoneComplete = (amount: number, milestone: Milestone) =>
  amount >= MILESTONE_POINTS[milestone];

export function getNextMilestoneInWords(milestone: Milestone) {
  const amount = MILESTONE_POINTS[milestone];
  if (!amount) return START;
  if (amount <= MILESTONE_POINTS['1L']) return LAKH;
  if (amount < MILESTONE_POINTS['1Cr']) return LAKHS;
  return amount < MILESTONE_POINTS['5Cr'] ? CRORE : CRORES;
}

/** A milestone's number, with a space in place of its unit. */
export const trimData = (label: string) => label.replace('L', ' ').replace('Cr', ' ');

// The road on which the milestones stand

const getScreenWidth = () => columnSize().width;
export const getHorizontalMargin = () => getScreenWidth() * 0.1;
export const getNumberOfDots = () => Math.round(getScreenWidth() / 24);

/** How much of the road is behind the investor. */
export function getbluePatchWidth(amount: number, isZeroState: boolean) {
  const margin = getHorizontalMargin();
  if (isZeroState) return margin + 10;
  const road = getScreenWidth() - 2 * (margin + 40);
  const {data, diff} = getCurrentMilestone(amount, false);
  const percentage = Math.round(((amount - MILESTONE_POINTS[data[0]]) / diff) * 100);
  return Math.round((percentage / 100) * road) + 2 * margin;
}

/** The experiment with a page of its own for new investors is over. */
export const getFRC = () => ({isExpZeroState: false});

// Scheduled investments

export function scheduledInvestmentsHelper(answer?: TransactionList | null) {
  const scheduled = (answer?.transactions ?? []).filter(
    ({transaction_type, display_status}) => transaction_type === INVESTMENT && display_status === SCHEDULED,
  );
  const sum = (...codes: string[]) =>
    scheduled
      .filter(({instruction_type_code}) => !codes.length || codes.includes(instruction_type_code ?? ''))
      .reduce((total, {total_amount}) => total + (Number(total_amount) || 0), 0);
  return {
    investments: `Scheduled Investments${scheduled.length > 1 ? ` (${scheduled.length})` : ''}`,
    totalInvestmentValue: sum(),
    investedSipSum: sum(DIRECT_SIP, BSE_SIP),
    investedOtiSum: sum(ONE_TIME),
  };
}
