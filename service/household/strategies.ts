/**
 * Defines the investment strategies as mixes of fund baskets, and the tables and curves drawn from
 * them. The strategy helper expands a short share list into full basket records through baskets
 * and BASKETS. strategiesFor answers the general list, or for one template a copy with codes
 * ending in '_v1', which the glide path refers to. benchmark takes the past return of a strategy
 * and turns an amount into monthly figures next to inflation.
 */
type Basket = [code: string, name: string, asset: string, subAsset: string, version: number];

/**
 * satisfies checks the rows against Basket yet keeps the literal keys, so a misspelt basket in a
 * share list fails to compile.
 */
const BASKETS = {
  large: ['LC_EQ_001', 'Equity - Large Cap 2022', 'equity', 'large_cap', 5],
  flexi: ['FLX_EQ_001', 'Equity - Flexi Cap 2022', 'equity', 'flexi_cap', 1],
  largeMid: ['LC_MC_EQ_001', 'Equity - Large & Mid Cap 2022', 'equity', 'large_and_mid_cap', 1],
  market: ['DEBT_MMKT_01', 'Debt - Money Market 2022', 'debt', 'money_market', 1],
  short: ['DEBT_ULTRA_001', 'Debt - Ultra Short Duration 2022', 'debt', 'ultra_short', 3],
  floater: ['DEBT_FLT_01', 'Debt - Floating Rate 2022', 'debt', 'floater', 1],
  gold: ['GOLD_001', 'Precious Metals - Gold 2022', 'precious_metals', 'gold', 2],
} satisfies Record<string, Basket>;

/**
 * Percentages by basket. Growth adds up to 100, while the three times 33.3 of 'debt' make 99.9, so
 * the sum isn't exactly 100 everywhere.
 */
type Shares = Partial<Record<keyof typeof BASKETS, number>>;

const baskets = (shares: Shares) =>
  Object.entries(shares).map(([key, allocation]) => {
    // Unpacks by position, so the order of the fields in BASKETS matters.
    const [basket_code, basket_name, asset_class_code, sub_asset_class_code, version] =
      BASKETS[key as keyof typeof BASKETS];
    return {count: 1, version, allocation, basket_code, basket_name, asset_class_code, sub_asset_class_code};
  });

/**
 * The two rates end up in separate fields: the past one in return_rate, which benchmark reads, the
 * second in projected_return_rate. Only the code 'growth' is marked as recommended.
 */
const strategy = (
  code: string,
  name: string,
  order: number,
  rates: [past: number, projected: number],
  short: string,
  blurb: string,
  shares: Shares,
) => ({
  offering_template_code: 'ala_carte',
  name,
  code,
  baskets_allocation: baskets(shares),
  return_rate: rates[0],
  meta: {order, enabled_for_growth_strategy: true, volatility: 'High', short, blurb},
  recommended: code === 'growth',
  projected_return_rate: rates[1],
});

const FAST = 'Your fastest track to long-term wealth.';
const MOSTLY_EQUITY = 'Most of your money works in shares. Expect deep dips on the way to high growth.';

/** The growth strategies, from the boldest to the safest. */
const strategies = [
  strategy('aggressive', 'Aggressive growth', 4, [0.149, 0.12], FAST, MOSTLY_EQUITY, {
    large: 42,
    flexi: 29,
    largeMid: 29,
  }),
  strategy('growth', 'Active growth', 1, [0.1132, 0.098], FAST, MOSTLY_EQUITY, {
    large: 30,
    flexi: 20,
    largeMid: 20,
    market: 20,
    gold: 10,
  }),
  strategy(
    'balanced',
    'Balanced growth',
    2,
    [0.0999, 0.092],
    'Your smooth, well-paced glide to wealth growth.',
    'Half in shares, half in debt and gold. The ride is calmer and the growth steady.',
    {large: 30, flexi: 20, market: 20, short: 20, gold: 10},
  ),
  strategy(
    'safe',
    'Safe growth',
    3,
    [0.0789, 0.077],
    'Your steady but slightly slow path to long-term wealth.',
    'Mostly debt with a little equity. Small dips, modest growth.',
    {large: 20, floater: 20, market: 25, short: 25, gold: 10},
  ),
  strategy(
    'debt',
    'Minimum risk',
    4,
    [0.0657, 0.058],
    'The slowest, but safest track to long-term wealth.',
    'Debt funds only. Your money hardly moves down and grows slowly.',
    {floater: 33.3, market: 33.3, short: 33.3},
  ),
];

/**
 * Links both sides: strategies for the child's plan carry this value, and glidePath uses it as its
 * key. The codes recommended there must equal a strategy code plus '_v1', as strategiesFor builds
 * them.
 */
const GLIDE_PATH = 'child';

/** The child's plan has strategies of its own, which it moves through as the goal comes near. */
export const strategiesFor = (template?: string) =>
  template === 'brookling'
    ? strategies
        .filter(({code}) => code !== 'aggressive')
        .map(one => ({
          ...one,
          code: `${one.code}_v1`,
          offering_template_code: template,
          glide_path: GLIDE_PATH,
          recommended: one.code === 'growth',
        }))
    : strategies;

/** From shares to debt, by the years that are left. */
const glidePath = {
  [GLIDE_PATH]: {
    recommendation: {
      goal_duration: [
        {min: null, max: 2, recommended: 'debt_v1'},
        {min: 2, max: 4, recommended: 'safe_v1'},
        {min: 4, max: 7, recommended: 'balanced_v1'},
        {min: 7, max: null, recommended: 'growth_v1'},
      ],
    },
  },
};
/**
 * Both names point to one object, so the two tables can't drift apart.
 */
export const glidePaths = {strategy_recommendation: glidePath, glide_path_recommendation: glidePath};

/** An amount in a strategy and under inflation, month by month over the last 3, 5 and 10 years. */
export function benchmark(amount: number, code: string | undefined, today: string) {
  // Without a matching strategy the rate is 0.1132, the same as that of 'growth'.
  const rate = strategies.find(one => one.code === code)?.return_rate ?? 0.1132;
  // Rounds to whole thousands: 100000 × 1.1132 = 111320 becomes 111000, and a result below 500
  // becomes 0.
  const thousands = (value: number) => Math.round((amount * value) / 1000) * 1000;
  return [3, 5, 10].flatMap(duration =>
    Array.from({length: duration * 12}, (_, index) => {
      // Starting on the first keeps month arithmetic exact; from the 31st, a step into a shorter
      // month would spill over into the next.
      const month = new Date(Date.parse(`${today.slice(0, 7)}-01`));
      // The series ends in the current month. For 3 years, index 0 goes back 35 months and index
      // 35 goes back none. Negative months roll into earlier years.
      month.setUTCMonth(month.getUTCMonth() - duration * 12 + index + 1);
      // A ripple of at most 4 percent up or down makes the curve look less smooth. It starts at
      // zero, so the first value is the plain amount, rounded.
      const wave = index ? 0.04 * Math.sin(index / 5) : 0;
      // The three series come out in one flat list of 36 + 60 + 120 = 216 entries, told apart by
      // duration.
      return {
        month: month.getUTCMonth() + 1,
        year: month.getUTCFullYear(),
        current_value: thousands((1 + rate) ** (index / 12) * (1 + wave)),
        benchmark_inflation: thousands(1.055 ** (index / 12)),
        duration,
      };
    }),
  );
}
