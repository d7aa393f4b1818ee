/*
 * Turns a household's fund positions and its other assets into one flat list of holdings with the
 * same fields, and writes a single holding as a row of texts. holdingsOf takes the fund figures
 * from the positions module and works out the other assets with assetValue; holdingRow then
 * derives gains and the yearly return. Amounts stay numbers until that last step, so callers can
 * add them up before anything is formatted. Days are texts such as 2026-12-26, which sort in date
 * order, so plain < and <= compare them correctly.
 */
import {addDays, daysBetween} from './days';
import {type Fund, navOf, priceOn} from './funds';
import {numberFor} from './ids';
import {type Asset, accountOfFolio, type Household, memberOf, OUTSIDE} from './model';
import {paise} from './money';
import {costOf, type Flow, type Position, positionsOf, unitsOf, valueOn} from './positions';
import {readOn} from './statements';
import {xirr} from './xirr';

/** One holding with its figures. All sums in the service's answers are made of these. */
export type Holding = {
  member_id: string;
  member_group_id: string;
  offering: string;
  product_group: string;
  product: string;
  managed_by: 'KOVANTRA' | 'NON_KOVANTRA';
  asset_class: string;
  sub_asset_class: string;
  instrument_id: string;
  instrument_name: string;
  instrument_account_number: string;
  issuer_id: string;
  issuer_name: string;
  instrument_start_date: string;
  source: string;
  source_id: string;
  sebi_asset_class: string | null;
  product_account_id: string | null;
  annotations: Record<string, unknown> | null;
  units: number;
  /**
   * For a fund the NAV of the day; for another asset its value per unit, or the whole value if it
   * has no units.
   */
  price: number;
  cost: number;
  value: number;
  invested: number;
  realisedCost: number;
  realisedValue: number;
  /**
   * The part of cost that is at least 365 days old. holdingRow reports the rest of cost as
   * short-term, so this must be measured in cost, not in current value.
   */
  longTerm: number;
  /**
   * Money that the investor pays in is negative here. holdingRow hands these to xirr together with
   * today's value.
   */
  flows: Flow[];
  record_date: string;
  /** Only for funds: the units and their history. */
  position?: Position;
  /** Only for what isn't a fund. */
  asset?: Asset;
};

export const MUTUAL_FUNDS = 'MUTUAL_FUNDS';
/**
 * An asset class that isn't listed here becomes EQUITY_FUND in holdingsOf.
 */
const PRODUCTS: Record<string, string> = {
  DEBT: 'DEBT_MUTUAL_FUND',
  PRECIOUS_METALS: 'PRECIOUS_METAL_DERIVATIVES',
};

/**
 * Takes the first source that applies: a fixed value, then a price series, then interest on the
 * cost. An asset that hasn't started yet is worth nothing, whichever source it has.
 */
export function assetValue(asset: Asset, day: string) {
  if (day < asset.start) return 0;
  if (asset.value !== undefined) return asset.value;
  if (asset.price) {
    const {growth, swing} = asset.price;
    // Only the ratio of two prices matters, so the base of 100 cancels out and the asset is worth
    // its cost on the start day. If the price goes from 100 to 110, a cost of 50,000 becomes
    // 55,000.
    const price = (on: string) => priceOn(asset.id, 100, growth, swing, on);
    return paise((asset.cost * price(day)) / price(asset.start));
  }
  const {interest_rate = 0, maturity_date, maturity_amount} = asset.annotations ?? {};
  // It bears no interest once it has matured.
  if (maturity_amount && day >= String(maturity_date)) return Number(maturity_amount);
  // Interest is compounded quarterly, with fractions of a quarter in the exponent. At 8 percent,
  // 100,000 becomes 100,000 × 1.02^4 after 365 days, about 108,243.
  const rate = Number(interest_rate) / 100;
  return paise(asset.cost * (1 + rate / 4) ** ((4 * daysBetween(asset.start, day)) / 365));
}

/** Members with the same PAN count as one investor; a member without a PAN stands alone. */
const groupOf = (household: Household, id: string) => {
  const member = household.members.find(one => one.id === id);
  return panHash(member?.pan) ?? id;
};

/**
 * Writes the PAN's bytes in hex, so equal PANs give equal ids. A missing or empty PAN gives null,
 * and groupOf then falls back to the member's own id.
 */
export const panHash = (pan?: string | null) => (pan ? `pan-${Buffer.from(pan).toString('hex')}` : null);

/** Writes every other category in words, such as "large & mid cap", as some customers' records have them. */
const inWords = ({id, subAssetClass}: Fund) =>
  id % 2 ? subAssetClass.toLowerCase().replaceAll('_', ' ').replace(' and ', ' & ') : subAssetClass;

/**
 * Lists the funds first and the other assets after them. All days are derived from today, so the
 * same household and day give figures that belong together.
 */
export function holdingsOf(household: Household, today: string): Holding[] {
  const yesterday = addDays(today, -1);
  const yearAgo = addDays(today, -365);

  const funds = positionsOf(household, today).map((position): Holding => {
    const {fund, member, outside, plan} = position;
    // Adds the cost of the lots bought 365 days ago or earlier, that day included. On 2026-12-26 a
    // lot of 2025-12-26 counts, and one of 2025-12-27 doesn't.
    const longTerm = position.lots.reduce((sum, {day, cost}) => (day <= yearAgo ? sum + cost : sum), 0);
    return {
      member_id: member,
      member_group_id: groupOf(household, member),
      offering: plan,
      product_group: MUTUAL_FUNDS,
      product: PRODUCTS[fund.assetClass] ?? 'EQUITY_FUND',
      managed_by: outside ? 'NON_KOVANTRA' : 'KOVANTRA',
      asset_class: fund.assetClass,
      sub_asset_class: household.writesWords ? inWords(fund) : fund.subAssetClass,
      instrument_id: fund.code,
      instrument_name: fund.name,
      instrument_account_number: position.folio,
      issuer_id: fund.house.code,
      issuer_name: fund.house.legalName,
      instrument_start_date: position.start,
      source: outside ? 'mutual_fund.data_aggregator.ecas' : 'mutual_fund.order_management_system',
      source_id: `${position.folio}-${fund.code}`,
      sebi_asset_class: `${fund.category} Fund`,
      product_account_id: outside ? null : accountIdOf(household, member, position.folio),
      annotations: {__typename: 'MutualFundAnnotation', fund_id: fund.uuid},
      units: unitsOf(position),
      price: navOf(fund, today),
      cost: costOf(position),
      value: valueOn(position, today),
      invested: paise(position.invested),
      realisedCost: paise(position.realisedCost),
      realisedValue: paise(position.realisedValue),
      longTerm: paise(longTerm),
      flows: position.flows,
      record_date: outside ? (readOn(household, member) ?? yesterday) : yesterday,
      position,
    };
  });

  // These have no lots and no sales: the whole cost is a single payment on the start day, it
  // becomes long-term all at once, and the realised figures are zero.
  const assets = household.assets.map((asset): Holding => {
    const value = assetValue(asset, today);
    return {
      member_id: asset.member,
      member_group_id: groupOf(household, asset.member),
      offering: asset.plan ?? OUTSIDE,
      product_group: asset.group,
      product: asset.product,
      managed_by: 'NON_KOVANTRA',
      asset_class: asset.asset_class,
      sub_asset_class: asset.sub_asset_class,
      instrument_id: asset.id,
      instrument_name: asset.name,
      instrument_account_number: asset.group === 'STOCKS' ? `1208${numberFor(asset.member, 1e8)}` : '',
      issuer_id: asset.issuer_id,
      issuer_name: asset.issuer_name,
      instrument_start_date: asset.start,
      source: asset.source,
      source_id: asset.id,
      sebi_asset_class: null,
      product_account_id: null,
      annotations: asset.annotations ?? null,
      units: asset.units,
      price: asset.units ? paise(value / asset.units) : value,
      cost: asset.cost,
      value,
      invested: asset.cost,
      realisedCost: 0,
      realisedValue: 0,
      longTerm: asset.start <= yearAgo ? asset.cost : 0,
      flows: [{day: asset.start, amount: -asset.cost}],
      record_date: asset.updated ?? yesterday,
      asset,
    };
  });
  return [...funds, ...assets];
}

/** Rupees as the service writes them. */
export const money = (value: number) => value.toFixed(4);

/** The row of one holding in the detailed answer. */
export const holdingRow = (holding: Holding, today: string) => {
  const {cost, value, invested, realisedCost, realisedValue, longTerm} = holding;
  // With cost 100, value 120, realised cost 50 and realised value 65, the realised gain is 15, the
  // unrealised gain 20 and the total 35.
  const realised = realisedValue - realisedCost;
  return {
    annotations: holding.annotations,
    asset_class: holding.asset_class,
    cost_value: money(cost),
    current_value: money(value),
    instrument_account_number: holding.instrument_account_number,
    instrument_id: holding.instrument_id,
    instrument_name: holding.instrument_name,
    instrument_start_date: holding.instrument_start_date,
    investment: money(invested),
    issuer_id: holding.issuer_id,
    issuer_name: holding.issuer_name,
    long_term_holding_amount: money(longTerm),
    managed_by: holding.managed_by,
    member_id: holding.member_id,
    net_investment: money(invested - realisedValue),
    offering: holding.offering,
    product: holding.product,
    product_account_id: holding.product_account_id,
    product_group: holding.product_group,
    realised_gain_loss: money(realised),
    unit_current_value: money(holding.price),
    record_date: holding.record_date,
    sebi_asset_class: holding.sebi_asset_class,
    short_term_holding_amount: money(cost - longTerm),
    source: holding.source,
    source_id: holding.source_id,
    sub_asset_class: holding.sub_asset_class,
    units: holding.units.toFixed(3),
    unrealised_gain_loss: money(value - cost),
    xirr: percent(xirr(holding.flows, value, today)),
    total_gain_loss: money(value - cost + realised),
  };
};

/**
 * Rounds to two decimals and pads to four, so 12.5 becomes 12.5000. Null stays null, which keeps
 * an unknown return apart from a return of zero.
 */
export const percent = (value: number | null) => (value === null ? null : `${value.toFixed(2)}00`);

/**
 * Gives null for a member that the household doesn't have, instead of failing on the missing
 * record.
 */
function accountIdOf(household: Household, memberId: string, folio: string) {
  const member = memberOf(household, memberId);
  return member ? accountOfFolio(member, folio).account.id : null;
}
