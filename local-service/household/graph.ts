import {addMonths} from './days';
import {type Holding, holdingRow, holdingsOf, money, percent} from './holdings';
import {loansOn} from './loans';
import type {Fields, Household} from './model';
import {xirr} from './xirr';

const BASIC = 'absolute_returns cost_value current_value realised_gain_loss record_date unrealised_gain_loss';
const CLASSES = 'absolute_returns cost_value current_value record_date xirr';
const VALUE = 'current_value';
const FULL = `${BASIC} realised_absolute_returns realised_cost_value realised_total_value total_absolute_returns total_cost_value total_gain_loss xirr`;
const INSTRUMENT = `${BASIC} xirr product_group instrument_name issuer_id issuer_name asset_class sub_asset_class`;

/** The groupings, in the order in which the app looks for them: the keys to group by, and the fields of each row. */
const GROUPINGS: [name: string, keys: string, fields: string][] = [
  ['member_offering_product_groups', 'member_id offering product_group', FULL],
  ['member_offerings', 'member_id offering', BASIC],
  ['member_product_groups', 'member_id product_group', FULL],
  ['members', 'member_id', BASIC],
  ['offerings', 'offering', BASIC],
  ['product_groups', 'product_group', FULL],
  ['user', '', BASIC],
  ['managed_by', 'managed_by', BASIC],
  ['member_offering_product_group_managed_by', 'managed_by member_id offering product_group', FULL],
  ['member_product_group_managed_by', 'managed_by member_id product_group', FULL],
  ['member_group_product_group_managed_by', 'managed_by member_group_id product_group', FULL],
  ['asset_class_product_group_managed_by', 'managed_by asset_class product_group', CLASSES],
  ['asset_class_product_group', 'product_group asset_class', VALUE],
  ['asset_class_sub_asset_class_product_group', 'product_group asset_class sub_asset_class', VALUE],
  ['member_asset_class_product_group_managed_by', 'member_id managed_by asset_class product_group', CLASSES],
  [
    'member_group_asset_class_product_group_managed_by',
    'member_group_id managed_by asset_class product_group',
    CLASSES,
  ],
  ['offering_product_groups', 'offering product_group', FULL],
  ['asset_class', 'asset_class', BASIC],
  ['offering_asset_class', 'asset_class offering', BASIC],
  ['member_asset_class', 'asset_class member_id', BASIC],
  ['product_group_managed_by', 'managed_by product_group', FULL],
  ['offering_product_group_managed_by', 'managed_by offering product_group', FULL],
  ['instrument_managed_by', 'instrument_id managed_by', INSTRUMENT],
  ['member_instrument_offering_managed_by', 'instrument_id member_id offering managed_by', INSTRUMENT],
  ['instrument_offering_managed_by', 'instrument_id offering managed_by', INSTRUMENT],
  ['member_instrument_managed_by', 'instrument_id member_id managed_by', INSTRUMENT],
  ['member_group_instrument_managed_by', 'instrument_id member_group_id managed_by', INSTRUMENT],
];

type Row = Record<string, unknown>;

function groupBy<T extends object>(rows: T[], keys: (keyof T)[]) {
  const groups = new Map<string, [T, ...T[]]>();
  for (const row of rows) {
    const key = JSON.stringify(keys.map(name => row[name]));
    const group = groups.get(key);
    if (group) group.push(row);
    else groups.set(key, [row]);
  }
  return [...groups.values()];
}

const words = (text: string) => text.split(' ').filter(Boolean);

/** Money switched between these holdings. It is no new payment and no withdrawal, so it is taken off both sums. */
function movedWithin(rows: Holding[]) {
  const moves = rows.flatMap(({flows}) => flows.filter(({moved}) => moved));
  const arrived = new Set(moves.filter(({amount}) => amount < 0).map(({moved}) => moved));
  return moves.reduce((sum, {amount, moved}) => (amount > 0 && arrived.has(moved) ? sum + amount : sum), 0);
}

function figures(rows: Holding[], today: string): Row {
  const sum = (figure: (row: Holding) => number) => rows.reduce((total, row) => total + figure(row), 0);
  const cost = sum(row => row.cost);
  const value = sum(row => row.value);
  const realisedCost = sum(row => row.realisedCost);
  const realisedValue = sum(row => row.realisedValue);
  const share = (gain: number, of: number) => percent(of ? (gain / of) * 100 : 0);
  const realised = realisedValue - realisedCost;
  const moved = movedWithin(rows);
  const paidIn = cost + realisedCost - moved;
  let rate: string | null | undefined;
  return {
    cost_value: money(cost),
    current_value: money(value),
    unrealised_gain_loss: money(value - cost),
    absolute_returns: share(value - cost, cost),
    realised_gain_loss: money(realised),
    realised_cost_value: money(realisedCost),
    realised_total_value: money(realisedValue - moved),
    realised_absolute_returns: share(realised, realisedCost),
    total_gain_loss: money(value - cost + realised),
    total_cost_value: money(paidIn),
    total_absolute_returns: share(value - cost + realised, paidIn),
    record_date: rows.map(row => row.record_date).sort()[0] ?? today,
    // Computed only when read: it is slow, and not every answer contains it.
    get xirr() {
      if (rate === undefined) {
        const flows = rows.flatMap(row => row.flows);
        rate = percent(xirr(flows, value, today));
      }
      return rate;
    },
  };
}

const pick = (from: object, names: string[]) =>
  Object.fromEntries(names.map(name => [name, (from as Row)[name] ?? null]));

// Only these groups: the app shows everything else that is locked in as tax-saving funds.
const LOCKED = ['REAL_ESTATE', 'GOVERNMENT_SAVINGS'];
const LIQUID = ['MUTUAL_FUNDS', 'STOCKS', 'BANK_ACCOUNTS', 'PMS'];

/** Splits the portfolio by how soon it can be turned into cash. Tax-saving units are locked for three years. */
function liquidity(holdings: Holding[], today: string) {
  const totals = {liquid: 0, semi_liquid: 0, locked_in: 0};
  for (const {product_group, product, value, position, price} of holdings) {
    if (position?.fund.subAssetClass === 'TAX_SAVING') {
      const free = position.lots.filter(({day}) => addMonths(day, 36) <= today);
      const freed = Math.min(value, free.reduce((sum, {units}) => sum + units, 0) * price);
      totals.liquid += freed;
      totals.locked_in += value - freed;
    } else if (LIQUID.includes(product_group) || product === 'NPS_TIER_2') totals.liquid += value;
    else if (LOCKED.includes(product_group)) totals.locked_in += value;
    else totals.semi_liquid += value;
  }
  const {liquid, semi_liquid, locked_in} = totals;
  return {
    liquidity: {liquid_value: money(liquid), non_liquid_value: money(semi_liquid + locked_in)},
    liquidity_v2: {liquid: money(liquid), semi_liquid: money(semi_liquid), locked_in: money(locked_in)},
  };
}

function investments(holdings: Holding[], today: string) {
  // Many groupings contain the same holdings, so their sums are computed only once.
  const known = new Map<string, Row>();
  const places = new Map(holdings.map((holding, place) => [holding, place]));
  const sumsOf = (group: Holding[]) => {
    const key = group.map(holding => places.get(holding)).join();
    const sums = known.get(key) ?? figures(group, today);
    known.set(key, sums);
    return sums;
  };
  const groupings = GROUPINGS.map(([name, keys, fields]) => {
    if (name === 'user')
      return [name, {...pick(sumsOf(holdings), words(fields)), ...liquidity(holdings, today)}];
    const names = words(keys);
    const told = [...names, ...words(fields)];
    const rows = groupBy(holdings, names as (keyof Holding)[]).map(group => {
      const [sums, first] = [sumsOf(group), group[0] as Row];
      const row: Row = {};
      for (const field of told) row[field] = (field in sums ? sums : first)[field] ?? null;
      return row;
    });
    return [name, rows];
  });
  return Object.fromEntries(groupings);
}

/** Policies and loans are summed by kind and by source. */
const SOURCE_GROUPINGS = {
  member_product_group_source: ['member_id', 'product_group', 'source'],
  member_product_source: ['member_id', 'product', 'source'],
  product_group_source: ['product_group', 'source'],
  product_source: ['product', 'source'],
};

const sumsBySource = (rows: Fields[], total: (group: Fields[]) => Row) =>
  Object.fromEntries(
    Object.entries(SOURCE_GROUPINGS).map(([name, keys]) => [
      name,
      groupBy(rows, keys).map(group => ({...pick(group[0], [...keys, 'record_date']), ...total(group)})),
    ]),
  );

const sumOf = (rows: Fields[], field: string) =>
  money(rows.reduce((sum, row) => sum + Number(row[field] ?? 0), 0));

const PREMIUMS_A_YEAR: Record<string, number> = {MONTHLY: 12, QUARTERLY: 4, HALF_YEARLY: 2, YEARLY: 1};

const aggregated = ({policies, loans, ...household}: Household, today: string) => ({
  investments: investments(holdingsOf({...household, policies, loans}, today), today),
  insurance: sumsBySource(policies, group => ({
    units: group.length,
    members_insured: new Set(group.map(policy => policy.member_id)).size,
    cover_amount: sumOf(group, 'cover_amount'),
    annual_premium: money(
      group.reduce(
        (sum, {premium_amount, premium_frequency}) =>
          sum + Number(premium_amount ?? 0) * (PREMIUMS_A_YEAR[String(premium_frequency).toUpperCase()] ?? 1),
        0,
      ),
    ),
  })),
  liabilities: sumsBySource(loansOn({loans}, today), group => ({
    disbursed_amount: sumOf(group, 'disbursed_amount'),
    monthly_emi_amount: sumOf(
      group.filter(({outstanding_amount}) => Number(outstanding_amount)),
      'emi_amount',
    ),
    outstanding_amount: sumOf(group, 'outstanding_amount'),
  })),
});

const detailed = (household: Household, today: string) => ({
  insurance: {insurance_policies: household.policies},
  investments: {
    instrument_account_holdings: holdingsOf(household, today).map(holding => ({
      ...holdingRow(holding, today),
      ...(household.hidesOwners && holding.managed_by === 'NON_KOVANTRA' && {member_id: ''}),
    })),
  },
  liabilities: {liability_accounts: loansOn(household, today)},
});

/** Answers the three queries about the consolidated portfolio. */
export function graph(household: Household, queryType: unknown, today: string) {
  const {version, lead, user, name} = household;
  if (queryType === 'VERSION') return {version, lead_id: lead};
  const financial = queryType === 'DETAILED' ? detailed(household, today) : aggregated(household, today);
  return {version, user_id: user, name, lead_id: lead, financial};
}
