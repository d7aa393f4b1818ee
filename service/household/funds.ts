import {daysBetween} from './days';
import {numberFor} from './ids';

type AssetClass = 'EQUITY' | 'DEBT' | 'HYBRID' | 'PRECIOUS_METALS' | 'INTERNATIONAL_EQUITY';

export type Fund = {
  /** Names the fund in orders; as text it is the code that holdings carry. */
  id: number;
  code: string;
  uuid: string;
  slug: string;
  name: string;
  house: House;
  assetClass: AssetClass;
  subAssetClass: string;
  category: string;
  /** 5 is recommended, 4 ranks high, 1 is to be left. */
  rating: number;
  firstNav: number;
  /** Growth and swing in a year. */
  growth: number;
  swing: number;
  minimum: number;
  exitLoad: {percent: number; days: number};
  /** Without a distributor's share: sold elsewhere only. */
  direct: boolean;
};

export type House = {code: string; slug: string; name: string; legalName: string; founded: string};

const house = (code: string, place: string, founded: string): House => ({
  code,
  slug: `${place.toLowerCase()}-mutual-fund`,
  name: `${place} Mutual Fund`,
  legalName: `${place} Asset Management Company Limited`,
  founded,
});

const ARAVALI = house('AR', 'Aravali', '1996-04-02');
const SAHYADRI = house('SH', 'Sahyadri', '1999-11-18');
const NILGIRI = house('NL', 'Nilgiri', '2003-07-09');
const KONKAN = house('KN', 'Konkan', '1994-02-21');
const HIMADRI = house('HM', 'Himadri', '2008-09-30');
const DECCAN = house('DC', 'Deccan', '2011-01-14');

export const houses = [ARAVALI, SAHYADRI, NILGIRI, KONKAN, HIMADRI, DECCAN];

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

const list: [id: number, house: House, kind: Kind, rating: number, firstNav: number, minimum: number][] = [
  [4101, ARAVALI, LARGE_CAP, 5, 31.4, 1000],
  [4102, SAHYADRI, FLEXI_CAP, 5, 54.2, 1000],
  [4103, NILGIRI, LARGE_MID_CAP, 5, 22.7, 500],
  [4104, KONKAN, VALUE, 5, 88.1, 500],
  [4105, HIMADRI, MID_CAP, 4, 41.9, 1000],
  [4106, DECCAN, SMALL_CAP, 4, 18.6, 500],
  [4107, KONKAN, FOCUSED, 2, 27.3, 1000],
  [4108, HIMADRI, LARGE_CAP, 3, 62.5, 1000],
  [4109, SAHYADRI, TAX_SAVING, 5, 35.8, 500],
  [4110, NILGIRI, TAX_SAVING, 4, 28.4, 500],
  [4201, ARAVALI, LIQUID, 5, 1830.5, 1000],
  [4202, KONKAN, OVERNIGHT, 5, 1012.3, 1000],
  [4203, SAHYADRI, ULTRA_SHORT, 5, 24.6, 1000],
  [4204, ARAVALI, MONEY_MARKET, 5, 2214.8, 1000],
  [4205, NILGIRI, FLOATER, 5, 19.2, 1000],
  [4206, DECCAN, LIQUID, 4, 1406.9, 1000],
  [4207, SAHYADRI, LIQUID, 4, 2790.3, 1000],
  [4208, NILGIRI, LIQUID, 4, 1188.6, 1000],
  [4209, KONKAN, LIQUID, 4, 2045.2, 1000],
  [4210, HIMADRI, LIQUID, 4, 1573.7, 1000],
  [4301, HIMADRI, BALANCED, 4, 47.5, 1000],
  [4401, DECCAN, GOLD, 5, 11.9, 1000],
  [4402, ARAVALI, GOLD, 4, 13.2, 500],
  [4501, SAHYADRI, US_EQUITY, 5, 14.1, 1000],
  [4601, ARAVALI, LARGE_CAP, 5, 33.2, 1000],
  [4602, SAHYADRI, FLEXI_CAP, 5, 57.9, 1000],
];
const isDirect = (id: number) => id > 4600;

export const funds: Fund[] = list.map(([id, amc, what, rating, firstNav, minimum]) => {
  const direct = isDirect(id);
  const name = `${amc.name.split(' ')[0]} ${what.category} Fund${direct ? ' Direct' : ''}`;
  return {
    ...what,
    id,
    code: String(id),
    uuid: `fund-${id}`,
    slug: name.toLowerCase().replace(/ & /g, ' and ').replace(/ /g, '-'),
    name: `${name} (G)`,
    house: amc,
    rating,
    firstNav,
    minimum,
    direct,
  };
});

const byCode = new Map(funds.map(fund => [fund.code, fund]));

export function fundOf(code: string | number) {
  const fund = byCode.get(String(code));
  if (!fund) throw new Error(`No fund ${code}`);
  return fund;
}

export const hasFund = (code: unknown) => byCode.has(String(code));

/** Prices begin here; before it a price is that of the first day. */
const FIRST_DAY = '2012-01-02';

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
  // One wave is the market's own and hits everybody on the same days.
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
    prices.get(key) ?? priceOn(fund.code, fund.firstNav, Math.log1p(fund.growth), fund.swing, day);
  prices.set(key, known);
  return known;
}
