import {daysBetween} from './days';
import {numberFor} from './ids';

type AssetClass = 'EQUITY' | 'DEBT' | 'HYBRID' | 'PRECIOUS_METALS' | 'INTERNATIONAL_EQUITY';

export type Fund = {
  /** The fund's number in orders. Holdings carry it as a text, in `code`. */
  id: number;
  code: string;
  uuid: string;
  slug: string;
  name: string;
  house: House;
  assetClass: AssetClass;
  subAssetClass: string;
  category: string;
  /** Stars: 5 is recommended, 4 is good, anything less is due for a change, and 1 takes no new money. */
  rating: number;
  firstNav: number;
  /** Decides when the price rises and falls: funds with the same curve move together. */
  curve: string;
  /** Yearly growth, and how strongly the price swings. */
  growth: number;
  swing: number;
  minimum: number;
  exitLoad: {percent: number; days: number};
  /** Sold without a distributor's commission, to investors who pay for advice. */
  direct: boolean;
};

export type House = {
  code: string;
  slug: string;
  name: string;
  /** The name that its funds' names begin with. */
  brand: string;
  legalName: string;
  founded: string;
};

const house = (code: string, brand: string, founded: string, name = `${brand} Mutual Fund`): House => ({
  code,
  slug: name.toLowerCase().replaceAll(' ', '-'),
  name,
  brand,
  legalName: `${brand} Asset Management Company Limited`,
  founded,
});

const HDFC = house('H', 'HDFC', '2000-07-03');
const CANARA_ROBECO = house('CRF', 'Canara Robeco', '1987-12-19');
const KOTAK = house('K', 'Kotak', '1998-08-05', 'Kotak Mahindra Mutual Fund');
const NIPPON_INDIA = house('RMF', 'Nippon India', '1995-06-30');
const SBI = house('L', 'SBI', '1987-06-29');
const AXIS = house('AXF', 'Axis', '2009-09-04');

/** More fund houses, so that the catalogue is several pages long. */
const FURTHER_HOUSES = [
  house('P', 'ICICI Prudential', '1993-10-13'),
  house('B', 'Aditya Birla Sun Life', '1994-12-23'),
  house('MAF', 'Mirae Asset', '2007-11-30'),
  house('T', 'Tata', '1995-06-30'),
  house('UTI', 'UTI', '2003-02-01'),
  house('D', 'DSP', '1996-12-16'),
  house('FTI', 'Franklin Templeton', '1996-02-19'),
  house('G', 'Bandhan', '2000-03-13'),
];

export const houses = [HDFC, CANARA_ROBECO, KOTAK, NIPPON_INDIA, SBI, AXIS, ...FURTHER_HOUSES];

const NO_LOAD = {percent: 0, days: 0};
const YEAR_LOAD = {percent: 1, days: 365};

type Kind = Pick<Fund, 'assetClass' | 'subAssetClass' | 'category' | 'growth' | 'swing' | 'exitLoad'>;

const kind = (
  assetClass: AssetClass,
  subAssetClass: string,
  category: string,
  growth: number,
  swing: number,
  exitLoad = assetClass === 'DEBT' ? NO_LOAD : YEAR_LOAD,
): Kind => ({assetClass, subAssetClass, category, growth, swing, exitLoad});

const LARGE_CAP = kind('EQUITY', 'LARGE_CAP', 'Large Cap', 0.115, 0.14);
const FLEXI_CAP = kind('EQUITY', 'FLEXI_CAP', 'Flexi Cap', 0.13, 0.16);
const LARGE_MID_CAP = kind('EQUITY', 'LARGE_AND_MID_CAP', 'Large & Mid Cap', 0.135, 0.17);
const MID_CAP = kind('EQUITY', 'MID_CAP', 'Mid Cap', 0.15, 0.2);
const SMALL_CAP = kind('EQUITY', 'SMALL_CAP', 'Small Cap', 0.16, 0.24);
const VALUE = kind('EQUITY', 'VALUE', 'Value', 0.125, 0.16);
const FOCUSED = kind('EQUITY', 'FOCUSED', 'Focused', 0.105, 0.17);
const TAX_SAVING = kind('EQUITY', 'TAX_SAVING', 'Tax Saving', 0.125, 0.16, NO_LOAD);
const LIQUID = kind('DEBT', 'LIQUID', 'Liquid', 0.061, 0.001);
const OVERNIGHT = kind('DEBT', 'OVERNIGHT', 'Overnight', 0.056, 0.0005);
const ULTRA_SHORT = kind('DEBT', 'ULTRA_SHORT', 'Ultra Short', 0.066, 0.003);
const MONEY_MARKET = kind('DEBT', 'MONEY_MARKET', 'Money Market', 0.068, 0.003);
const FLOATER = kind('DEBT', 'FLOATER', 'Floater', 0.071, 0.005);
const BALANCED = kind('HYBRID', 'AGGRESSIVE_HYBRID', 'Aggressive Hybrid', 0.11, 0.11);
const GOLD = kind('PRECIOUS_METALS', 'GOLD', 'Gold', 0.105, 0.1);
const US_EQUITY = kind('INTERNATIONAL_EQUITY', 'US_EQUITY', 'US Equity', 0.12, 0.16);

type Row = [id: number, house: House, kind: Kind, rating: number, firstNav: number, minimum: number];

/** The funds that the seeds name or the service recommends, with fixed figures. */
const known: Row[] = [
  [4101, HDFC, LARGE_CAP, 5, 31.4, 1000],
  [4102, CANARA_ROBECO, FLEXI_CAP, 5, 54.2, 1000],
  [4103, KOTAK, LARGE_MID_CAP, 5, 22.7, 500],
  [4104, NIPPON_INDIA, VALUE, 5, 88.1, 500],
  [4105, SBI, MID_CAP, 4, 41.9, 1000],
  [4106, AXIS, SMALL_CAP, 4, 18.6, 500],
  [4107, NIPPON_INDIA, FOCUSED, 2, 27.3, 1000],
  [4108, SBI, LARGE_CAP, 3, 62.5, 1000],
  [4109, CANARA_ROBECO, TAX_SAVING, 5, 35.8, 500],
  [4110, KOTAK, TAX_SAVING, 4, 28.4, 500],
  [4201, HDFC, LIQUID, 5, 1830.5, 1000],
  [4202, NIPPON_INDIA, OVERNIGHT, 5, 1012.3, 1000],
  [4203, CANARA_ROBECO, ULTRA_SHORT, 5, 24.6, 1000],
  [4204, HDFC, MONEY_MARKET, 5, 2214.8, 1000],
  [4205, KOTAK, FLOATER, 5, 19.2, 1000],
  [4206, AXIS, LIQUID, 4, 1406.9, 1000],
  [4207, CANARA_ROBECO, LIQUID, 4, 2790.3, 1000],
  [4208, KOTAK, LIQUID, 4, 1188.6, 1000],
  [4209, NIPPON_INDIA, LIQUID, 4, 2045.2, 1000],
  [4210, SBI, LIQUID, 4, 1573.7, 1000],
  [4301, SBI, BALANCED, 4, 47.5, 1000],
  [4401, AXIS, GOLD, 5, 11.9, 1000],
  [4402, HDFC, GOLD, 4, 13.2, 500],
  [4501, CANARA_ROBECO, US_EQUITY, 5, 14.1, 1000],
];

const kinds = [...new Set(known.map(([, , kind]) => kind))];
const isKnown = (amc: House, what: Kind) => known.some(([, house, kind]) => house === amc && kind === what);

/**
 * Every house has a fund of every kind. Those that aren't listed above get 1 to 3 stars. A liquid fund gets
 * at least 2, so that it takes new money: what leaves the house's other funds is parked there.
 */
const others = houses
  .flatMap(amc => kinds.filter(what => !isKnown(amc, what)).map(what => [amc, what] as const))
  .map(([amc, what], index): Row => {
    const id = 5001 + index;
    const rating = Math.max(what === LIQUID ? 2 : 1, 1 + numberFor(`rating ${id}`, 3));
    return [id, amc, what, rating, 10 + numberFor(`nav ${id}`, 900) / 10, 1000];
  });

/** Added to a fund's id for its direct variant, which is sold without a distributor's commission and so grows faster. */
const DIRECT = 5000;

const make = ([id, amc, what, rating, firstNav, minimum]: Row, direct: boolean): Fund => {
  const name = `${amc.brand} ${what.category} Fund${direct ? ' Direct' : ''}`;
  const own = direct ? id + DIRECT : id;
  return {
    ...what,
    id: own,
    code: String(own),
    uuid: `fund-${own}`,
    slug: name.toLowerCase().replace(/ & /g, ' and ').replace(/ /g, '-'),
    name: `${name} (G)`,
    house: amc,
    rating,
    firstNav,
    curve: String(id),
    growth: what.growth + (direct ? (what.assetClass === 'DEBT' ? 0.002 : 0.007) : 0),
    minimum,
    direct,
  };
};

export const funds: Fund[] = [false, true].flatMap(direct =>
  [...known, ...others].map(row => make(row, direct)),
);

/** The app always puts principal protection into these two funds. No list shows them. */
const protecting: Row[] = [
  [10597, house('UTI', 'UTI', '2003-02-01'), MONEY_MARKET, 5, 1620.4, 500],
  [23827, HDFC, MONEY_MARKET, 4, 2214.8, 500],
];

const INDEX = kind('EQUITY', 'LARGE_CAP', 'Nifty 50 Index', 0.112, 0.14, NO_LOAD);

/** The factsheets that the introduction to principal protection opens; it names them by slugs of its own. */
export const introduced: Fund[] = (
  [
    ['hdfc-money-market-fund-growth', protecting[1]],
    ['uti-mmf-regular-growth', protecting[0]],
    ['hdfc-index-fund-nifty-50-plan-growth-plan', [4601, HDFC, INDEX, 5, 44.3, 500]],
    ['uti-nifty-index-fund-growth', [4602, house('UTI', 'UTI', '2003-02-01'), INDEX, 5, 31.7, 500]],
  ] as [string, Row][]
).flatMap(([slug, row]) => [{...make(row, false), slug}, make(row, true)]);

const byCode = new Map([...funds, ...introduced].map(fund => [fund.code, fund]));

export function fundOf(code: string | number) {
  const fund = byCode.get(String(code));
  if (!fund) throw new Error(`No fund ${code}`);
  return fund;
}

/** The direct or the regular variant of a fund. */
export const variantOf = ({id, direct}: Fund, wantsDirect: boolean) =>
  direct === wantsDirect ? fundOf(id) : fundOf(id + (wantsDirect ? DIRECT : -DIRECT));

export const hasFund = (code: unknown) => byCode.has(String(code));

/** The first day with prices. For earlier days the price of this day is used. */
export const FIRST_DAY = '2012-01-02';

/**
 * A curve with a trend, slow and fast waves and a daily flicker. It depends on the day alone, so every answer finds the
 * same price. On weekends the price of Friday stands.
 */
export function priceOn(name: string, first: number, growth: number, swing: number, day: string) {
  const since = Math.max(0, daysBetween(FIRST_DAY, day));
  const weekday = since % 7;
  const t = weekday > 4 ? since - (weekday - 4) : since;
  const shift = numberFor(name, 628) / 100;
  const wave = (days: number, share: number) => share * swing * Math.sin((2 * Math.PI * t) / days + shift);
  // This wave is the same for all funds, so that the whole market rises and falls together.
  const market = 0.45 * swing * Math.sin((2 * Math.PI * t) / 1290 + 1.1);
  const flicker = swing * 0.03 * Math.sin(t * t * 0.37 + shift);
  const value =
    first *
    Math.exp(growth * (t / 365) + market + wave(470, 0.2) + wave(97, 0.08) + wave(23, 0.04) + flicker);
  return Math.round(value * 10_000) / 10_000;
}

const prices = new Map<string, number>();

export function navOf(fund: Fund, day: string) {
  const key = `${fund.code} ${day}`;
  const known =
    prices.get(key) ?? priceOn(fund.curve, fund.firstNav, Math.log1p(fund.growth), fund.swing, day);
  prices.set(key, known);
  return known;
}
