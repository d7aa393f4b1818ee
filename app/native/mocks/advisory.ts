/*
 * Builds canned answers for investment advice: strategies with their share per basket, a growth
 * series set against prices, a list of widgets and the figures of an SIP. Short entries of basket
 * key and percentage go through allocate, which looks the rest up in one table, and strategy wraps
 * the result with rates and texts. The benchmark rows start from a few fixed points that
 * valuesThrough turns into monthly values. It is all computed once, when the module loads, so
 * importers share the same objects.
 */
import {valuesThrough} from './series';

/**
 * Position carries the meaning here: code, name, asset class, sub-class, version. allocate unpacks
 * the entries in this order, and two swapped strings would still compile. The const assertion
 * keeps the tuple shape, which gives each unpacked value its own type.
 */
const baskets = {
  largeCap: ['LC_EQ_001', 'Equity - Large Cap 2022', 'equity', 'large_cap', 5],
  flexiCap: ['FLX_EQ_001', 'Equity - Flexi Cap 2022', 'equity', 'flexi_cap', 1],
  largeAndMidCap: ['LC_MC_EQ_001', 'Equity - Large & Mid Cap 2022', 'equity', 'large_and_mid_cap', 1],
  value: ['VL_EQ_001', 'Equity - Value 2022', 'equity', 'value', 1],
  moneyMarket: ['DEBT_MMKT_01', 'Debt - Money Market 2022', 'debt', 'money_market', 1],
  ultraShort: ['DEBT_ULTRA_001', 'Debt - Ultra Short Duration 2022', 'debt', 'ultra_short', 3],
  floater: ['DEBT_FLT_01', 'Debt - Floating Rate 2022', 'debt', 'floater', 1],
  gold: ['GOLD_001', 'Precious Metals - Gold 2022', 'precious_metals', 'gold', 2],
  usEquity: ['INT_EQ_001', 'International Equity 2022', 'international_equity', 'us_equity', 3],
} as const;

type Allocation = [basket: keyof typeof baskets, percent: number, funds?: number][];

/**
 * For example, ['gold', 10, 2] becomes count 2, allocation 10, version 2 and code GOLD_001, while
 * ['largeCap', 42] has no third entry and gets count 1. The percentages are passed on as they are;
 * making them add up is left to each list.
 */
const allocate = (allocation: Allocation) =>
  allocation.map(([name, percent, count = 1]) => {
    const [basket_code, basket_name, asset_class_code, sub_asset_class_code, version] = baskets[name];
    return {
      count,
      version,
      allocation: percent,
      basket_code,
      basket_name,
      asset_class_code,
      sub_asset_class_code,
    };
  });

type StrategyOptions = {
  code: string;
  name: string;
  /** Where it is shown. */
  order: number;
  /** Yearly rates, as fractions. */
  past: number;
  projected: number;
  short: string;
  blurb: string;
  allocation: Allocation;
};

/**
 * The recommended flag hangs on the code alone: renaming 'growth' in the list below would leave no
 * strategy recommended.
 */
const strategy = ({code, name, order, past, projected, short, blurb, allocation}: StrategyOptions) => ({
  offering_template_code: 'ala_carte',
  name,
  code,
  baskets_allocation: allocate(allocation),
  return_rate: past,
  meta: {order, enabled_for_growth_strategy: true, volatility: 'High', short, blurb},
  recommended: code === 'growth',
  projected_return_rate: projected,
});

/**
 * Spread into the two strategies heaviest in shares, so a change of wording here shows in both.
 */
const fastest = {
  short: 'Your fastest track to long-term wealth.',
  blurb: 'Most of your money works in shares. Expect deep dips on the way to high growth.',
};

export const assetAllocationStrategiesMock = {
  data: [
    strategy({
      code: 'aggressive',
      name: 'Aggressive growth',
      order: 4,
      past: 0.149,
      projected: 0.12,
      ...fastest,
      allocation: [
        ['largeCap', 42],
        ['flexiCap', 29],
        ['largeAndMidCap', 29],
      ],
    }),
    strategy({
      code: 'growth',
      name: 'Active growth',
      order: 1,
      past: 0.1132,
      projected: 0.098,
      ...fastest,
      allocation: [
        ['largeCap', 30],
        ['flexiCap', 20],
        ['largeAndMidCap', 20],
        ['moneyMarket', 20],
        ['gold', 10],
      ],
    }),
    strategy({
      code: 'balanced',
      name: 'Balanced growth',
      order: 2,
      past: 0.0999,
      projected: 0.092,
      short: 'Your smooth, well-paced glide to wealth growth.',
      blurb: 'Half in shares, half in debt and gold. The ride is calmer and the growth steady.',
      allocation: [
        ['largeCap', 30],
        ['flexiCap', 20],
        ['moneyMarket', 20],
        ['ultraShort', 20],
        ['gold', 10],
      ],
    }),
    strategy({
      code: 'safe',
      name: 'Safe growth',
      order: 3,
      past: 0.0789,
      projected: 0.077,
      short: 'Your steady but slightly slow path to long-term wealth.',
      blurb: 'Mostly debt with a little equity. Small dips, modest growth.',
      allocation: [
        ['largeCap', 20],
        ['floater', 20],
        ['moneyMarket', 25],
        ['ultraShort', 25],
        ['gold', 10],
      ],
    }),
    strategy({
      code: 'debt',
      name: 'Minimum risk',
      order: 4,
      past: 0.0657,
      projected: 0.058,
      short: 'The slowest, but safest track to long-term wealth.',
      blurb: 'Debt funds only. Your money hardly moves down and grows slowly.',
      allocation: [
        ['floater', 33.3],
        ['moneyMarket', 33.3],
        ['ultraShort', 33.3],
      ],
    }),
  ],
};

/**
 * The nine shares add up to 100, and gold is spread over 2 funds. return_rate is a string here but
 * a number in the strategies above, so code that reads both must accept either form.
 */
export const selectedAssetAllocationMock = {
  data: {
    baskets_allocation: allocate([
      ['largeCap', 18],
      ['flexiCap', 15],
      ['largeAndMidCap', 15],
      ['value', 12],
      ['gold', 10, 2],
      ['floater', 6],
      ['moneyMarket', 7],
      ['ultraShort', 7],
      ['usEquity', 10],
    ]),
    code: 'growth',
    name: 'Active growth',
    return_rate: '0.141',
  },
};

type Run = {
  years: number;
  /** After the first month; all values are thousands of rupees. */
  second?: number;
  /**
   * Reached in the last month but one, so that a run closes with a small dip, as from 1444 to 1437
   * over three years.
   */
  highest: number;
  last: number;
  inflated: number;
};

/** What ten lakhs came to by January 2022, month by month: in the strategy, and had they only kept up with prices. */
function benchmark({years, second, highest, last, inflated}: Run) {
  // Index of the last month, counted from 0: three years give 35, hence 36 points.
  const end = years * 12 - 1;
  // For the three-year run the fixed points are 1000 at 0, 990 at 1, 1444 at 34 and 1437 at 35.
  // Without a second value the list goes straight from the first month to the peak.
  const values = valuesThrough(
    [[0, 1000], ...(second ? [[1, second] as [number, number]] : []), [end - 1, highest], [end, last]],
    month => month % 5 === 4,
    0.015,
  );
  // This series ends at the same index as the one above, which is what lets the rows below pair
  // the two by index.
  const prices = valuesThrough(
    [
      [0, 1000],
      [end, inflated],
    ],
    () => false,
    0,
  );
  // Index 0 is a February: for three years it gives month 2 of 2019. Index 11 gives month 1 and
  // moves the year on to 2020, and index 35 lands on January 2022. Values are rounded to whole
  // thousands before scaling, so 1444 becomes 1,444,000 rupees.
  return values.map((value, index) => ({
    month: ((index + 1) % 12) + 1,
    year: 2022 - years + Math.floor((index + 1) / 12),
    current_value: Math.round(value) * 1000,
    benchmark_inflation: Math.round(prices[index] ?? 0) * 1000,
    duration: years,
  }));
}

export const benchmarkInflationMock = {
  data: {
    benchmark_inflation: [
      ...benchmark({years: 3, second: 990, highest: 1444, last: 1437, inflated: 1163}),
      ...benchmark({years: 5, highest: 1769, last: 1761, inflated: 1251}),
      ...benchmark({years: 10, highest: 2921, last: 2873, inflated: 1798}),
    ],
  },
};

/**
 * These entries share one widget name and differ in plotlineId alone, so the name cannot serve as
 * a unique key for the list below.
 */
const campaign = (plotlineId: string) => ({widget: 'KvPlotlineWidget', props: {plotlineId}});

export const advisoryWidgetsMock = {
  user_persona: 'engaged_user',
  widgets: [
    {widget: 'MilestoneWidget'},
    campaign('advisory_widget_4'),
    {widget: 'InsightsTagGroup'},
    {widget: 'PlanStrategies'},
    {widget: 'AskMeAnything'},
    campaign('advisory_widget_3'),
    {widget: 'SipStreak'},
    {widget: 'WealthCheckList'},
    {widget: 'AreYouEnsuredEnough'},
    {widget: 'KovantraBenefits'},
    {widget: 'LearnWithKovantra'},
    campaign('advisory_widget_6'),
    {widget: 'TaxAdvisory'},
    campaign('advisory_widget_7'),
    {widget: 'TrustMarkers'},
    {widget: 'InvestWithConfidence'},
  ],
};

export const sipDetailsMock = {
  data: {
    last_sip_date: '2024-02-01',
    last_sip_amount: 20_000,
    inflation_records: [{month: 3, year: 2024, current_value: 65_620, duration: 10, return_rate: 0}],
    current_value: 20_000,
    streak_info: {current_sip_streak: 0, longest_sip_streak: 23, longest_sip_streak_kv: 83},
  },
};
