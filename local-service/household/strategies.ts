import {assetAllocationStrategiesMock, selectedAssetAllocationMock} from '#/mocks/advisory';
import {type Fields, type Household, riskProfileOf} from './model';
import {Refused} from './refused';

/** The growth strategies, from the boldest to the safest. */
const strategies = assetAllocationStrategiesMock.data;

/** The strategy that suits a goal at most this many years away. */
const HORIZONS = Object.entries({debt: 2, safe: 4, balanced: 7, growth: Number.POSITIVE_INFINITY});

const phase = (recommended: string, min: number | null, max: number | null) => ({recommended, min, max});

/** How each strategy moves towards debt as the goal comes near. `min` and `max` are the years left. */
const GLIDE_PATHS = {
  growth: [phase('growth', 7, null), phase('balanced', 3, 7), phase('debt', null, 3)],
  balanced: [phase('balanced', 5, null), phase('safe', 3, 5), phase('debt', null, 3)],
  safe: [phase('safe', 3, null), phase('debt', null, 3)],
  debt: [phase('debt', 0, null)],
};

/** Goes by the goal's years if it has any, otherwise by the investor's risk profile. */
function recommendedFor(household: Household, years: number) {
  if (years) return HORIZONS.find(([, most]) => years <= most)?.[0];
  const {ability, willingness} = riskProfileOf(household) ?? {};
  if ([ability, willingness].includes('LOW')) return 'safe';
  return ability === 'HIGH' && willingness === 'HIGH' ? 'aggressive' : 'growth';
}

const only = (code: string, name: string, asset_class_code: string, shares: Record<string, number>) => ({
  code,
  name,
  recommended: true,
  return_rate: asset_class_code === 'debt' ? 0.0657 : 0.149,
  baskets_allocation: Object.entries(shares).map(([sub_asset_class_code, allocation]) => ({
    asset_class_code,
    sub_asset_class_code,
    allocation,
  })),
});

/** Plans with a single, fixed strategy. */
export const fixedStrategies = new Map([
  ['debt', only('debt', 'Minimum risk', 'debt', {money_market: 40, ultra_short: 30, floater: 30})],
  ['liquid', only('liquid', 'Liquidity first', 'debt', {liquid: 60, overnight: 40})],
  ['cash_management_plan', only('cash', 'Cash management', 'debt', {liquid: 50, money_market: 50})],
  ['elss', only('elss', 'Tax advantage', 'equity', {tax_saving: 100})],
]);

/** The child's plan has strategies of its own, which it moves through as the goal comes near. */
export function strategiesFor(household: Household, template?: string, years = 0) {
  const recommended = recommendedFor(household, years);
  if (template !== 'brookling')
    return strategies.map(one => ({...one, recommended: one.code === recommended}));
  return strategies
    .filter(({code}) => code !== 'aggressive')
    .map(one => ({
      ...one,
      code: `${one.code}_v1`,
      offering_template_code: template,
      glide_path: one.code,
      recommended: one.code === (recommended === 'aggressive' ? 'growth' : recommended),
    }));
}

type Part = {asset_class_code: string; allocation: number};

const baskets = selectedAssetAllocationMock.data.baskets_allocation;

const CLASSES = ['equity', 'debt', 'international_equity', 'precious_metals'];

/** Shares of asset classes that an investor has set, spread over the baskets of each. */
function custom(parts: Part[]) {
  const isShare = ({asset_class_code, allocation}: Part) =>
    allocation >= 0 && (!allocation || CLASSES.includes(asset_class_code));
  if (!parts.every(isShare) || parts.reduce((sum, {allocation}) => sum + allocation, 0) !== 100)
    throw new Refused('The allocation must add up to 100%');
  const debt = parts.find(({asset_class_code}) => asset_class_code === 'debt')?.allocation ?? 0;
  const spread = parts.flatMap(({asset_class_code, allocation}) => {
    const own = baskets.filter(basket => basket.asset_class_code === asset_class_code);
    const total = own.reduce((sum, basket) => sum + basket.allocation, 0);
    return own.map(basket => ({...basket, allocation: (basket.allocation * allocation) / total}));
  });
  return {
    code: 'custom',
    name: 'Custom Allocation',
    asset_allocation: parts,
    baskets_allocation: spread,
    return_rate: Math.round(1490 - debt * 8.33) / 10_000,
  };
}

/** Keeps the strategy that an investor chose for a plan. */
export function chooseStrategy(
  household: Household,
  plan: string,
  {investor_uuid, ...chosen}: Fields,
  today: string,
) {
  const known = strategies.find(({code}) => code === String(chosen.code).replace('_v1', ''));
  if (!known && chosen.code !== 'custom') throw new Refused('No such growth strategy');
  const own = chosen.asset_allocation as {custom_allocation?: Part[]} | undefined;
  const shares = chosen.code === 'custom' ? custom(own?.custom_allocation ?? []) : {...known, ...chosen};
  const strategy = {...shares, strategy_adopted_date: today};
  household.strategies[`${plan} ${investor_uuid}`] = strategy;
  return strategy;
}

const glidePath = Object.fromEntries(
  Object.entries(GLIDE_PATHS).map(([key, goal_duration]) => [key, {recommendation: {goal_duration}}]),
);
export const glidePaths = {strategy_recommendation: glidePath, glide_path_recommendation: glidePath};

/** An amount in a strategy and under inflation, month by month over the last 3, 5 and 10 years. */
export function benchmark(amount: number, code: string | undefined, today: string) {
  const rate = strategies.find(one => one.code === code)?.return_rate ?? 0.1132;
  const thousands = (value: number) => Math.round((amount * value) / 1000) * 1000;
  return [3, 5, 10].flatMap(duration =>
    Array.from({length: duration * 12}, (_, index) => {
      const month = new Date(Date.parse(`${today.slice(0, 7)}-01`));
      month.setUTCMonth(month.getUTCMonth() - duration * 12 + index + 1);
      const wave = index ? 0.04 * Math.sin(index / 5) : 0;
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
