/*
 * Builds a fixed catalogue of mutual fund records for canned answers. Two tables hold what funds
 * share: one by kind of fund, the other by fund house. `makeFund` joins a row of each into a full
 * record, and `fund` lays a fund's own departures over it. The lists at the end pick from `funds`
 * by reference, so a record is one object wherever it appears, and changing it in one list changes
 * it in the others.
 */
import {ASSETS, CONTENT} from './records';

/**
 * The keys serve as the `code` of a record's asset class and the values as its readable `name`, so
 * renaming a key changes the data that consumers compare against.
 */
export const assetClasses = {
  DEBT: 'Debt',
  EQUITY: 'Equity',
  INTERNATIONAL_EQUITY: 'International Equity',
  PRECIOUS_METALS: 'Precious Metals',
};

/**
 * `as const` keeps each `assetClass` a literal type. Without it the field would be a plain string
 * and could not index `assetClasses` in `makeFund`.
 */
const subAssetClasses = {
  LIQUID: {name: 'Liquid', assetClass: 'DEBT', type: 4},
  OVERNIGHT: {name: 'Overnight', assetClass: 'DEBT', type: 2},
  ULTRA_SHORT: {name: 'Ultra Short', assetClass: 'DEBT', type: 2},
  FLOATER: {name: 'Floater', assetClass: 'DEBT', type: 2},
  MONEY_MARKET: {name: 'Money Market', assetClass: 'DEBT', type: 2},
  MEDIUM_TERM: {name: 'Medium Term', assetClass: 'DEBT', type: 2},
  LARGE_CAP: {name: 'Large Cap', assetClass: 'EQUITY', type: 1},
  MID_CAP: {name: 'Mid Cap', assetClass: 'EQUITY', type: 1},
  LARGE_AND_MID_CAP: {name: 'Large & Mid Cap', assetClass: 'EQUITY', type: 1},
  FLEXI_CAP: {name: 'Flexi Cap', assetClass: 'EQUITY', type: 1},
  FOCUSED: {name: 'Focused', assetClass: 'EQUITY', type: 1},
  VALUE: {name: 'Value', assetClass: 'EQUITY', type: 1},
  TAX_SAVING: {name: 'Tax Saving', assetClass: 'EQUITY', type: 3},
  US_EQUITY: {name: 'US Equity', assetClass: 'INTERNATIONAL_EQUITY', type: 1},
  GOLD: {name: 'Gold', assetClass: 'PRECIOUS_METALS', type: 1},
} as const;

/** Fund houses, each with the rules that all its funds share. */
const houses = {
  B: {name: 'Aditya Birla Sun Life', lastSipDay: 28, leastWithdrawal: '0.0'},
  CRF: {name: 'Canara Robeco', lastSipDay: 28, leastWithdrawal: '1000.0'},
  H: {name: 'HDFC', lastSipDay: 30, leastWithdrawal: '100.0'},
  K: {name: 'Kotak', lastSipDay: 30, leastWithdrawal: '1000.0'},
  L: {name: 'SBI', lastSipDay: 30, leastWithdrawal: '5000.0'},
  PP: {name: 'Parag Parikh', lastSipDay: 28, leastWithdrawal: '1000.0'},
  PRF: {name: 'PGIM India', lastSipDay: 28, leastWithdrawal: '1000.0'},
  RMF: {name: 'Nippon India', lastSipDay: 28, leastWithdrawal: '100.0'},
};

type House = keyof typeof houses;
type SubAssetClass = keyof typeof subAssetClasses;

/**
 * The cast silences the type check only: a code that is not a key of `houses` still throws when
 * `.name` is read.
 */
export const houseName = (code: string) => houses[code as House].name;

/**
 * Makes the file name of a house's logo: "Canara Robeco" becomes "canara-robeco".
 */
const slug = (name: string) => name.toLowerCase().replaceAll(' ', '-');

/**
 * Tax saving funds differ from the other kinds in their amounts: they start at 500 in steps of
 * 500, where others start at 5000 in steps of 100. For example, 10501 with CRF and TAX_SAVING
 * gives "Canara Robeco Tax Saving Fund (G)", a least SIP of 500, SIP days 1 to 28 and a least
 * withdrawal of "1000.0". The casts in the result widen its type, so that overrides such as a null
 * `min_sip_amount` are accepted.
 */
function makeFund(id: number, house: House, kind: SubAssetClass) {
  const {name, assetClass, type} = subAssetClasses[kind];
  const {lastSipDay, leastWithdrawal} = houses[house];
  const least = kind === 'TAX_SAVING' ? 500 : 1000;
  return {
    id,
    code: String(id),
    name: `${houses[house].name} ${name} Fund (G)`,
    web_link: '',
    additional_investment_amount: least,
    first_investment_amount: kind === 'TAX_SAVING' ? 500 : 5000,
    investment_in_multiples_of: kind === 'TAX_SAVING' ? 500 : 100,
    asset_class: {name: assetClasses[assetClass], code: assetClass as string},
    sub_asset_class: {name: name as string, code: kind as string},
    logo_url: `${ASSETS}/assets/amc/icon/${slug(houses[house].name)}.png`,
    taxability: assetClass === 'EQUITY' ? 'equity' : 'non_equity',
    amc_code: house as string,
    min_sip_amount: least as number | null,
    sip_allowed_dates: Array.from({length: lastSipDay}, (_, index) => index + 1),
    stp_allowed_dates: [1, 10],
    max_sip_amount: '999999999.0',
    fund_level_recommendation: 5 as number | null,
    fund_type_id: type as number,
    lumpsum_order_allowed: true,
    sip_order_allowed: true,
    sip_amount_multiple: 100,
    min_withdrawal_amount: leastWithdrawal,
  };
}

/** A fund as all answers describe it. */
export type FundSchemeRecord = ReturnType<typeof makeFund>;

/**
 * `own` is spread last, so it wins, but it replaces whole fields and nothing is worked out again.
 * A fund with its own `name` keeps the logo of its house, and an own `stp_allowed_dates` of []
 * removes both default days.
 */
const fund = (
  id: number,
  house: House,
  kind: SubAssetClass,
  own?: Partial<FundSchemeRecord>,
): FundSchemeRecord => ({...makeFund(id, house, kind), ...own});

/**
 * The four fields belong together: a fund without SIPs has no least amount, no days and no
 * permission to order. Spread this before a fund's other overrides, since later keys win.
 */
const NO_SIP = {
  min_sip_amount: null,
  sip_allowed_dates: [],
  max_sip_amount: '9999999999.0',
  sip_order_allowed: false,
};
/**
 * Takes neither SIPs nor one-time orders. Only new orders are affected; the withdrawal rules of
 * the house stay.
 */
const CLOSED = {...NO_SIP, lumpsum_order_allowed: false};

/** The funds of all canned answers: house and kind give a fund's rules, and only what departs from them is written out. */
export const funds = {
  largeCap: fund(10759, 'CRF', 'LARGE_CAP', {name: 'Canara Robeco Bluechip Equity Fund (G)'}),
  largeCapKotak: fund(10761, 'K', 'LARGE_CAP'),
  largeCapHdfc: fund(10762, 'H', 'LARGE_CAP', {fund_level_recommendation: 2, stp_allowed_dates: []}),
  midCap: fund(11, 'RMF', 'MID_CAP', {
    code: 'RC04',
    name: 'Nippon India Growth Fund (G)',
    fund_level_recommendation: 4,
  }),
  midCapPgim: fund(12800, 'PRF', 'MID_CAP', {name: 'PGIM India Midcap Opportunities Fund (G)'}),
  largeAndMidCap: fund(10474, 'H', 'LARGE_AND_MID_CAP', {name: 'HDFC Large and Mid Cap Fund (G)'}),
  largeAndMidCapCanara: fund(10475, 'CRF', 'LARGE_AND_MID_CAP'),
  flexiCap: fund(115, 'PP', 'FLEXI_CAP', {code: '001RG', name: 'Parag Parikh Flexi Cap fund (G)'}),
  flexiCapHdfc: fund(116, 'H', 'FLEXI_CAP', {fund_level_recommendation: 3, stp_allowed_dates: [1, 10, 30]}),
  focused: fund(10480, 'CRF', 'FOCUSED'),
  value: fund(10490, 'K', 'VALUE'),
  taxSaving: fund(10501, 'CRF', 'TAX_SAVING'),
  taxSavingKotak: fund(10502, 'K', 'TAX_SAVING', {investment_in_multiples_of: 100}),
  taxSavingClosed: fund(10503, 'RMF', 'TAX_SAVING', {
    ...CLOSED,
    stp_allowed_dates: [1, 10, 30],
    fund_level_recommendation: null,
    min_withdrawal_amount: '500.0',
  }),
  usEquity: fund(13001, 'PRF', 'US_EQUITY', {lumpsum_order_allowed: false}),
  usEquityParagParikh: fund(13002, 'PP', 'US_EQUITY'),
  usEquityClosed: fund(13003, 'K', 'US_EQUITY', CLOSED),
  gold: fund(10843, 'K', 'GOLD', {taxability: 'equity'}),
  goldHdfc: fund(10880, 'H', 'GOLD'),
  floater: fund(105, 'H', 'FLOATER', {code: 'HISWG', name: 'HDFC Floating Rate Debt Plan (G)'}),
  moneyMarket: fund(24056, 'B', 'MONEY_MARKET', {
    name: 'Aditya Birla Sun Life Money Manager Fund (G)',
    logo_url: `${CONTENT}/content/attachment/24056/birla.png`,
  }),
  ultraShort: fund(23597, 'L', 'ULTRA_SHORT', {
    name: 'SBI Magnum Ultra Short Duration Fund (G)',
    fund_level_recommendation: 4,
  }),
  ultraShortBirla: fund(23598, 'B', 'ULTRA_SHORT'),
  overnight: fund(23701, 'H', 'OVERNIGHT'),
  liquid: fund(23801, 'H', 'LIQUID', {first_investment_amount: 1000}),
  liquidCanara: fund(23802, 'CRF', 'LIQUID'),
  liquidParagParikh: fund(23803, 'PP', 'LIQUID'),
  liquidKotak: fund(23804, 'K', 'LIQUID', {...NO_SIP, first_investment_amount: 1000}),
  mediumTerm: fund(23901, 'RMF', 'MEDIUM_TERM', {
    name: 'Nippon India Medium Term Fund (D-Q)',
    stp_allowed_dates: [],
  }),
};

/** What the service recommends for a portfolio of its own making, and parts of it for plans of one kind. */
export const equityFunds = [funds.largeCap, funds.flexiCap, funds.largeAndMidCap, funds.value];
/**
 * Kept apart from the full recommendation so that both draw on the same choice: a fund added here
 * also turns up in `recommendedFunds`.
 */
export const debtFunds = [funds.floater, funds.moneyMarket, funds.ultraShort];
/**
 * Ten funds, the last of which accepts no orders of either sort, so code that splits an amount
 * over this list also meets a fund that can't be bought.
 */
export const recommendedFunds = [
  ...equityFunds,
  funds.gold,
  funds.goldHdfc,
  ...debtFunds,
  funds.usEquityClosed,
];
