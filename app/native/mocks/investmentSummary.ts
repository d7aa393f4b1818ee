/*
 * Lists the holdings of a family, as compact rows that `held` expands into full records. Each call
 * covers one plan and one member, or holdings from outside when the member is null. A row gives
 * what was paid, the units left and a yearly rate; value, gains and holding period are worked out
 * from these. Names, codes and houses come from the shared fund catalogue.
 */
import dayjs from 'dayjs';
import {family, goalPlans, lead, type Person} from './family';
import {type FundSchemeRecord, funds, houseName} from './funds';
import {daysAfter} from './records';

/** The regulator's category, and the sub-asset class where holdings don't spell it as funds do. */
const categories: Record<string, [category: string, subAssetClass?: string]> = {
  LARGE_CAP: ['Large Cap Fund'],
  MID_CAP: ['Mid Cap Fund'],
  LARGE_AND_MID_CAP: ['Large & Mid Cap fund', 'large & mid cap'],
  FOCUSED: ['Focused Fund', 'focused'],
  TAX_SAVING: ['ELSS', 'tax saving'],
  LIQUID: ['Liquid Fund'],
  ULTRA_SHORT: ['Ultra Short Duration Fund'],
  MONEY_MARKET: ['Money Market Fund', 'money market'],
  FLOATER: ['Floater Fund', 'floater'],
  GOLD: ['Sectoral/ Thematic', 'gold'],
};

/**
 * Has no entry for international equity, so a holding of such a fund would get an undefined
 * `product`.
 */
const products: Record<string, string> = {
  EQUITY: 'EQUITY_FUND',
  DEBT: 'DEBT_MUTUAL_FUND',
  PRECIOUS_METALS: 'PRECIOUS_METAL_DERIVATIVES',
};

/**
 * Entries are told apart by position alone. Folio and both dates are strings, and the last three
 * are numbers, so swapped entries still compile.
 */
type Holding = [
  fund: FundSchemeRecord,
  folio: string,
  start: string,
  recorded: string,
  invested: number,
  units: number,
  /** Yearly, in percent. */
  xirr: number,
  /** After a redemption: what the others gained, and what the units that are left have cost. */
  own?: {gain?: number; cost?: number; value?: number},
];

/**
 * Compounds by days held: 125,000 at 4.987 percent from 2021-04-12 to 2022-12-30 is 627 days and
 * comes to about 135,899.
 */
const grown = (cost: number, xirr: number, start: string, recorded: string) =>
  cost * (1 + xirr / 100) ** (dayjs(recorded).diff(start, 'day') / 365);

/** Funds held in a plan, or outside of the service when nobody is named. */
const held = (offering: string, member: Person | null, holdings: Holding[]) =>
  holdings.map(([fund, folio, start, recorded, invested, units, xirr, own = {}]) => {
    // With no units left, `units && invested` is 0, so a redeemed holding has no cost and no value
    // while `investment` still shows what was once paid. `cost` has to be unpacked before `value`,
    // whose default uses it.
    const {cost = units && invested, gain = 0, value = grown(cost, xirr, start, recorded)} = own;
    const assetClass = fund.asset_class.code;
    // A kind without an entry leaves the category undefined and keeps the fund's own sub-asset
    // code, as do entries that name only a category.
    const [category, subAssetClass = fund.sub_asset_class.code] = categories[fund.sub_asset_class.code] ?? [];
    // Equity counts as long term after one year, everything else, gold included, after three. The
    // dates are compared as text, which works because year, month and day stand in that order. The
    // whole cost then goes to one of the two holding amounts and 0 to the other.
    const isLongTerm = daysAfter(start, assetClass === 'EQUITY' ? 1 : 3, 'year') <= recorded;
    // Amounts are sent as strings with four decimals, units with three. `net_investment` takes
    // realised gains off the cost and can fall below zero: the redeemed Kotak fund with a gain of
    // 29214.5072 shows -29214.5072.
    return {
      asset_class: assetClass,
      cost_value: cost.toFixed(4),
      current_value: value.toFixed(4),
      instrument_account_number: folio,
      instrument_id: fund.code,
      instrument_name: fund.name,
      instrument_start_date: start,
      investment: invested.toFixed(4),
      issuer_name: `${houseName(fund.amc_code)} Asset Management Company Limited`,
      long_term_holding_amount: (isLongTerm ? cost : 0).toFixed(4),
      managed_by: member ? 'KOVANTRA' : 'NON_KOVANTRA',
      member_id: member?.id ?? '',
      net_investment: (cost - gain).toFixed(4),
      offering,
      product: products[assetClass],
      product_account_id: member?.accountId ?? null,
      product_group: 'MUTUAL_FUNDS',
      realised_gain_loss: gain.toFixed(4),
      record_date: recorded,
      sebi_asset_class: category,
      short_term_holding_amount: (isLongTerm ? 0 : cost).toFixed(4),
      source: member ? 'mutual_fund.order_management_system' : 'mutual_fund.data_aggregator.ecas',
      sub_asset_class: subAssetClass,
      units: units.toFixed(3),
      unrealised_gain_loss: (value - cost).toFixed(4),
      xirr: xirr.toFixed(4),
    };
  });

const {holder, spouse} = family;

/** The service and the statement from outside both know this folio. */
const SHARED = '1043287755';

/**
 * The rows with the `SHARED` folio describe the same 451.192 units, so a sum over all rows counts
 * them twice. Their costs differ by 10, and the outside row states its `value` because growth from
 * 124,990 would end near 135,888 instead of the 135,899 of its twin. Folio 1098765401 is also the
 * one named by the order in `editTransactionMock`.
 */
const instrument_account_holdings = [
  ...held('ala_carte', holder, [
    [funds.goldHdfc, '18273645', '2022-08-01', '2023-01-02', 5299.7411, 329.422, 23.9143, {value: 5918.5933}],
    [funds.largeCap, '1098765401', '2017-06-05', '2022-12-30', 240000, 8523.474, 12.8136],
    [funds.largeCapKotak, '5540217/31', '2019-02-11', '2021-10-18', 90000, 0, 11.0421, {gain: 29214.5072}],
    [funds.midCap, '477203118842', '2020-07-20', '2022-12-30', 60000, 44.917, 21.3377],
    [funds.largeAndMidCap, '19283746', '2021-09-06', '2022-12-30', 75000, 388.65, 6.215],
    [funds.focused, '61029384', '2021-10-04', '2022-12-30', 50000, 564.003, -9.4475],
    [funds.taxSaving, '70918263', '2018-01-15', '2022-12-30', 150000, 2540.22, 13.9012],
  ]),
  ...held('debt', holder, [
    [funds.moneyMarket, SHARED, '2021-04-12', '2022-12-30', 125000, 451.192, 4.987],
    [funds.floater, '18273651', '2020-03-02', '2022-12-30', 80000, 2377.031, 6.1043],
  ]),
  ...held(goalPlans.retirement, holder, [
    [funds.largeCap, '1098765417', '2019-08-01', '2022-12-30', 180000, 6140.651, 13.441],
    [funds.largeAndMidCapCanara, '1098765422', '2020-11-02', '2022-12-30', 120000, 791.849, 16.0298],
    [funds.ultraShort, '33019284', '2019-08-01', '2021-03-15', 40000, 0, 4.4126, {gain: 2891.0318}],
    [funds.moneyMarket, '1043287790', '2022-02-01', '2022-12-30', 35000, 121.689, 5.2034],
    [funds.goldHdfc, '18273660', '2019-08-01', '2022-12-30', 30000, 2451.752, 10.6682],
  ]),
  ...held(goalPlans.home, holder, [
    [funds.largeCapKotak, '5540230/08', '2022-04-04', '2023-01-02', 25000, 60.749, 3.1875],
  ]),
  ...held('debt', spouse, [
    [funds.moneyMarket, '1043290011', '2020-10-05', '2022-12-30', 200000, 736.628, 4.7518],
    [funds.floater, '18290017', '2021-06-07', '2022-12-30', 60000, 1635.334, 5.339],
  ]),
  ...held('outside_kovantra', null, [
    [funds.moneyMarket, SHARED, '2021-04-12', '2022-12-30', 124990, 451.192, 4.987, {value: 135899.1665}],
    [funds.ultraShort, '33027716', '2021-12-06', '2022-11-30', 15000, 3.113, 4.1022],
    [funds.liquid, '18299042', '2022-05-02', '2022-11-30', 20000, 4.757, 4.0015],
  ]),
  ...held(goalPlans.child, holder, [
    [funds.focused, '61029399', '2020-09-01', '2022-12-30', 48000, 886.379, 17.2206],
    [funds.liquidCanara, '1098765', '2020-09-01', '2022-12-30', 9000, 0.498, 3.8844, {cost: 1960, gain: 512}],
    [funds.ultraShortBirla, '1043287803', '2020-09-01', '2022-12-30', 16000, 39.27, 4.5119],
    [funds.largeCap, '1098765438', '2018-05-02', '2021-08-20', 6000.1749, 0, 12.4984, {gain: 2066.0666}],
  ]),
];

export const investmentSummaryMock = {
  data: {
    user: {
      financial: {
        insurance: {insurance_policies: []},
        investments: {instrument_account_holdings},
      },
      lead_id: lead,
      version: 1,
    },
  },
};
