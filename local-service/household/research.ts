/*
 * Builds the records that describe funds and fund houses, and answers fund searches and price
 * histories. A fund record takes its identity from ./funds and its classification from ./schemes,
 * derives its returns from pairs of navOf prices, and merges in a generated portfolio and
 * instalment terms. A search checks its attribute names against the keys of such a record, then
 * filters, sorts and pages the records, while a price history goes straight to navOf. The wording
 * tables are computed once, when the module loads. The only state that changes is the cache of one
 * day's records, and callers pass the day in, as nothing here reads the clock.
 */
import {addDays, addMonths} from './days';
import {FIRST_DAY, type Fund, funds, type House, houses, introduced, navOf, variantOf} from './funds';
import {numberFor} from './ids';
import {Refused} from './refused';
import {isHealthy, isOpen, logoOf, scheme} from './schemes';

/**
 * The keys are ratings from 1 to 5. Object.entries hands them on as strings, which is why the code
 * below compares with '5' and converts with Number before indexing the colours.
 */
const WORDS: Record<string, string> = {
  1: 'Poor',
  2: 'Neutral',
  3: 'Satisfactory',
  4: 'Good',
  5: 'Category Leader',
};

/** What a fund is scored on: shares and mixed funds by their steadiness, debt by its quality. */
const DIMENSIONS = {
  equity: [
    'downside_protection_measure',
    'fund_size',
    'outperformance_consistency',
    'volatility_of_outperformance',
  ],
  debt: [
    'consistency_of_credit_quality',
    'fund_size',
    'market_perception_of_portfolio_quality',
    'rolling_returns',
  ],
};
/**
 * The Set drops the second fund_size, which both lists contain, leaving seven names before the
 * nine extra ones. A dimension added to DIMENSIONS gets its sentences through this list without
 * further work.
 */
const ALL_DIMENSIONS = [
  ...new Set([...DIMENSIONS.equity, ...DIMENSIONS.debt]),
  'advisory_expense_ratio',
  'downside_protection',
  'insulation_from_interest_rate',
  'internal_view_on_credit_quality',
  'long_term_performance',
  'performance_consistency',
  'performance_relative_to_peers',
  'rolling_returns_1year_holding',
  'rolling_returns_3year_holding',
];

/**
 * Turns a code into a heading, for example fund_size into "Fund Size".
 */
const titled = (code: string) =>
  code
    .split('_')
    .map(word => word[0]?.toUpperCase() + word.slice(1))
    .join(' ');

/** A sentence for each score on each dimension. */
export const opinions = Object.fromEntries(
  Object.entries(WORDS).map(([rating, label]) => [
    rating,
    {
      color_code: ['#FF8D8D', '#FF8D8D', '#FFAB00', '#5FD4B8', '#5FD4B8'][Number(rating) - 1],
      overall_score: '',
      ...Object.fromEntries(
        ALL_DIMENSIONS.map(code => [
          code,
          {
            icon: code.replaceAll('_', '-'),
            label,
            para:
              rating === '5'
                ? `The fund has been a Category Leader on ${titled(code)}.`
                : `The fund's performance on ${titled(code)} has been ${label}.`,
          },
        ]),
      ),
    },
  ]),
);

/**
 * Ordered by rating: index 0 is rating 1 and index 4 is rating 5, so the order must stay in step
 * with the index tests below.
 */
const BADGES = ['Not Recommended', 'Not Recommended', 'Neutral', 'Top Ranked', 'Kovantra Recommended'];

export const categoryOpinions = BADGES.map((badge, index) => {
  // Rating 5 gets the recommendation, rating 4 the ranking, and ratings 1 to 3 share the last
  // phrase.
  const advice =
    index === 4
      ? 'is recommended for investment within'
      : index === 3
        ? 'ranks high among'
        : 'is not our choice among';
  // Keeps one fund for each sub-asset class, so each gets a single opinion. A later fund replaces
  // an earlier one with the same key, so the category in the text comes from the last such fund.
  const kinds = new Map(funds.map(fund => [fund.subAssetClass, fund]));
  return {
    fund_recommendation_rating: index + 1,
    badge,
    opinion: [...kinds.values()].map(fund => {
      const text = `This fund ${advice} ${fund.category.toLowerCase()} mutual funds.`;
      return {
        asset_class_code: fund.assetClass,
        sub_asset_class_code: fund.subAssetClass,
        kovantra_opinion_with_growth: text,
        kovantra_opinion_without_growth: `${text} The dividend option is taxed at a higher rate than withdrawals.`,
      };
    }),
  };
});

/**
 * amc_id is the position in houses plus one, found by object identity: a copy of a house would get
 * 0, and inserting a house ahead of others renumbers those after it. scheme_count relies on the
 * same identity.
 */
export const houseRecord = (house: House) => ({
  kind: 'amc',
  amc_id: houses.indexOf(house) + 1,
  amc_code: house.code,
  amc_name: house.name,
  name: house.name,
  slug: house.slug,
  amc_slug: house.slug,
  amc_icon: `/cdn/houses/${house.slug}.png`,
  amc_logo_url: `/cdn/houses/${house.slug}.png`,
  new_amc_icon_url: `/cdn/houses/${house.slug}.png`,
  short_desc: `${house.name} has managed money for investors across India since ${house.founded.slice(0, 4)}.`,
  amc_email: `care@${house.slug}.example`,
  amc_phone: '1800 000 4100 / 022 4000 4100',
  scheme_count: funds.filter(fund => fund.house === house).length,
  aum: 20_000 + numberFor(house.code, 90_000),
});

/** The return over some months, in percent; for more than a year, the yearly rate. */
function returnOver(fund: Fund, months: number, today: string) {
  // A ratio of two prices: 144 now against 100 then gives 1.44.
  const growth = navOf(fund, today) / navOf(fund, addMonths(today, -months));
  // Taking the root makes long periods comparable: 1.44 over 24 months becomes 1.44 ** 0.5 = 1.2 a
  // year. Periods up to 12 months keep their plain growth.
  const rate = months > 12 ? growth ** (12 / months) : growth;
  // Rounds to three decimals of a percent, so a rate of 1.2 gives 20 and 1.012345 gives 1.235.
  return Math.round((rate - 1) * 100_000) / 1000;
}

const terms = (fund: Fund) => {
  const days_of_month = [1, 5, 10, 15, 20, 25];
  // fundRecord puts this same object under sip, stp and swp, so changing it through one of them
  // would change all three.
  const monthly = {
    dates: '1st , 5th , 10th , 15th , 20th , 25th',
    min_amount: fund.minimum,
    max_amount: 999_999_999,
    minimum_installments: 6,
    multiplier: 100,
    days_of_month,
  };
  const weekly = {
    dates: 'Any Business Day',
    min_amount: fund.minimum,
    minimum_installments: 6,
    multiplier: 100,
  };
  return {monthly, weekly};
};

const COMPANIES = [
  'Tungabhadra Steel',
  'Meghna Foods',
  'Vindhya Power',
  'Konkan Bank',
  'Sabarmati Motors',
  'Godavari Labs',
];
const SECTORS = ['Financial', 'Technology', 'Energy', 'Healthcare', 'Automobile', 'Consumer Staples'];
/**
 * Percentages that add up to 100, used for both the companies and the sectors. All three lists
 * need the same length, because they are matched by index.
 */
const SHARES = [24, 20, 18, 15, 12, 11];

function portfolio(fund: Fund, aum: number) {
  const isDebt = fund.assetClass === 'DEBT';
  // Equity is 0 for debt and precious metals, 70 for hybrid funds and 96 for everything else.
  const equity = isDebt || fund.assetClass === 'PRECIOUS_METALS' ? 0 : fund.assetClass === 'HYBRID' ? 70 : 96;
  const commodities = fund.assetClass === 'PRECIOUS_METALS' ? 98 : 0;
  const debt = isDebt ? 95 : fund.assetClass === 'HYBRID' ? 26 : 0;
  // The remainder, so that the composition always totals 100: a hybrid fund has 100 - 70 - 26 = 4.
  const others = 100 - equity - debt - commodities;
  // Each share is scaled by the first part that isn't zero, so a hybrid fund's rows add up to its
  // equity of 70, the first being 24 * 70 / 100 = 16.8. For debt, the two public issuers take the
  // first two names, and the companies from the third on fill the rest.
  const rows = SHARES.map((share, index) => ({
    company_id: 100 + index,
    name: isDebt
      ? (['Government of India', 'Reserve Bank of India'][index] ?? COMPANIES[index])
      : COMPANIES[index],
    instrument_abv: isDebt ? 'T-Bills' : 'Equity',
    instrument_desc: isDebt ? 'Treasury Bills' : 'Equity Shares',
    instrument_type: isDebt ? 'Debt' : 'Equity',
    instrument_asset_class: isDebt ? 'DEBT' : 'EQUITY',
    percentage: Math.round(share * (equity || debt || commodities)) / 100,
  }));
  return {
    composition: {commodities, debt, equity, others, realestate: 0},
    asset_holding: rows,
    sectorwise_holding: equity
      ? SECTORS.map((sector_name, index) => {
          // With equity at 96 the first sector gets 24 * 96 / 100 = 23.04 percent, and an aum of
          // 1000 then gives a value of 230.4.
          const percentage = Math.round((SHARES[index] ?? 0) * equity) / 100;
          return {sector_code: index + 1, sector_name, percentage, value: Math.round(aum * percentage) / 100};
        })
      : [],
  };
}

/**
 * Must stay in descending order, because the first limit that the swing exceeds wins. The
 * comparison is strict: a swing of exactly 0.15 is "Average", and 0.004 or less falls through to
 * "Low".
 */
const RISKS = [
  [0.19, 'High'],
  [0.15, 'Above Average'],
  [0.05, 'Average'],
  [0.004, 'Below Average'],
] as const;

/**
 * Used for the fund's own top-level fields and for each entry of fund_variant, so the two always
 * have the same shape.
 */
const variant = ({uuid, slug, name, id, direct}: Fund) => ({
  fund_id: uuid,
  fund_slug: slug,
  name,
  isin_code: `INF${id}K01000`,
  plan_id: id,
  is_direct: direct,
  is_dividend: false,
  is_reinvestment: false,
  dividend_periodicity: null,
});

export function fundRecord(fund: Fund, today: string) {
  // Cubing a fraction gives the aum its skew: a drawn number of 500 becomes 0.5 ** 3 * 60,000 +
  // 120 = 7,620, an eighth of the range rather than half.
  const {house, rating} = fund;
  // Many small funds, and a few large ones.
  const aum = 120 + Math.round((numberFor(`aum ${fund.curve}`, 1000) / 1000) ** 3 * 60_000);
  const {asset_class, sub_asset_class, taxability} = scheme(fund);
  // Replaces the day with the first of the month: 2024-05-17 becomes 2024-05-01.
  const asOf = addMonths(`${today.slice(0, 8)}01`, 0);
  // Every class other than debt is scored on the equity list. In fund_score the second and fourth
  // dimensions get one point less than the rating, but at least 1, so a rating of 4 gives 4, 3, 4,
  // 3.
  const dimensions = fund.assetClass === 'DEBT' ? DIMENSIONS.debt : DIMENSIONS.equity;
  // Fixes the fund and the day, leaving only the months. The return since launch counts calendar
  // years from 2012, so any day in 2024 looks back 144 months.
  const over = (months: number) => returnOver(fund, months, today);
  const {monthly, weekly} = terms(fund);
  const plan = variant(fund);
  // The keys of this object are also the attribute names a search accepts. Renaming or dropping
  // one makes requests that use it fail, and a value that doesn't apply is therefore null rather
  // than left out.
  return {
    kind: 'fund',
    ...plan,
    fund_uuid: fund.uuid,
    sub_plan_id: `${fund.id}_01`,
    code: fund.code,
    ostra_fund_scheme_id: fund.id,
    ostra_fund_scheme: {
      kind: 'ostra_fund_scheme',
      fund_scheme_id: fund.id,
      fund_scheme_code: fund.code,
      name: fund.name,
      isin_code: plan.isin_code,
    },
    amfi_code: String(100_000 + fund.id),
    rta_scheme_code: `${house.code}${fund.id}`,
    full_name: fund.name.replace(' (G)', '-G'),
    plan_name: fund.name.replace(' (G)', ''),
    option: 'Growth',
    fund_option: 'growth',
    is_payout: false,
    amc_code: house.code,
    amc_name: house.name,
    amc_short_name: house.brand,
    amc_slug: house.slug,
    amc_icon: logoOf(fund),
    amc_logo: logoOf(fund),
    asset_class: asset_class.name,
    asset_class_code: asset_class.code,
    sub_asset_class: sub_asset_class.name,
    sub_asset_class_code: sub_asset_class.code,
    sebi_category_name: `${asset_class.name}: ${fund.category}`,
    taxability,
    risk_level: RISKS.find(([swing]) => fund.swing > swing)?.[1] ?? 'Low',
    index: {full_name: 'NIFTY 500 Total Return Index', short_name: 'NIFTY 500 TRI', index_id: 1},
    openended: true,
    is_etf_fund: false,
    is_nfo: false,
    status: 'ACT',
    is_active_status: true,
    portfolio_audit_ic_blacklist: !isHealthy(fund),
    nav: navOf(fund, today),
    nav_date: addDays(today, -1),
    nav_on_31_jan_2018: navOf(fund, '2018-01-31'),
    aum,
    face_value: 10,
    expense_ratio: fund.assetClass === 'DEBT' ? 0.34 : fund.direct ? 0.72 : 1.36,
    inception_date: '2012-01-02',
    issue_open_date: '2011-12-12',
    issue_actual_close_date: '2011-12-26',
    lock_in_period_days: fund.subAssetClass === 'TAX_SAVING' ? 1095 : null,
    updated_at: `${today}T04:00:00Z`,
    return_1day: Math.round((navOf(fund, today) / navOf(fund, addDays(today, -1)) - 1) * 100_000) / 1000,
    return_3month: over(3),
    return_6month: over(6),
    return_1year: over(12),
    return_2year: over(24),
    return_3year: over(36),
    return_4year: over(48),
    return_5year: over(60),
    return_7year: over(84),
    return_10year: over(120),
    return_since_launch: over((Number(today.slice(0, 4)) - 2012) * 12),
    category_return: [],
    fund_recommendation_rating: rating,
    kv_recommendation: rating === 5,
    fund_score: Object.fromEntries(
      dimensions.map((name, index) => [name, Math.max(1, rating - (index % 2))]),
    ),
    fund_size: rating,
    es_score: rating,
    transaction_status: 'ALL',
    fulfillment_providers: ['RTA', 'BSE', 'NSE', 'WMS_NSE'],
    is_investable: isOpen(fund),
    is_investment_allowed: isOpen(fund),
    is_purchase_allowed: isOpen(fund),
    is_one_time_investment_allowed: isOpen(fund),
    is_sip_allowed: isOpen(fund),
    is_stp_allowed: true,
    is_swp_allowed: true,
    is_switch_in_allowed: true,
    is_switch_out_allowed: true,
    is_withdrawal_allowed: true,
    is_minor_investments_allowed: false,
    is_us_canada_supported: fund.house.code === 'CRF',
    min_initial_investment_amount: fund.minimum,
    min_subsequent_investment_amount: fund.minimum,
    min_investment_multiples: 100,
    min_withdrawal_amount: 500,
    exit_load: {
      as_on_date: asOf,
      note: fund.exitLoad.percent
        ? `${fund.exitLoad.percent}% on units redeemed within ${fund.exitLoad.days} days of purchase.`
        : 'Nil',
    },
    sip: {monthly, weekly},
    stp: {monthly, weekly},
    swp: {monthly},
    ...portfolio(fund, aum),
    holdings_maturity: {
      as_on_date: asOf,
      average_maturity_period: fund.assetClass === 'DEBT' ? 0.8 : null,
      avg_ytm: fund.assetClass === 'DEBT' ? 7.1 : null,
      duration: 0.7,
      macaulay_duration: 0.74,
    },
    appendix: {asset_holding_latest_date: asOf, sectorwise_as_on_date: {aum: asOf, percentage: asOf}},
    stats_variables: {
      as_on_date: asOf,
      standard_deviation: fund.swing * 100,
      sharpe_ratio: 1.2,
      beta: 0.9,
      alpha: 1.4,
    },
    fund_manager: [{name: 'Nandini Kulkarni', person_id: 11}],
    fund_variant: [variantOf(fund, true), variantOf(fund, false)].map(variant),
    objective: `To grow capital by investing in ${fund.category.toLowerCase()} instruments.`,
    sid_url: 'https://documents.invalid/sid',
    sia_url: 'https://documents.invalid/sia',
    kim_url: 'https://documents.invalid/kim',
    portfolio_disclosure_url: 'https://documents.invalid/portfolio',
    factsheet_url: 'https://documents.invalid/factsheet',
  };
}

/**
 * Conditions listed under "and" must all hold, while a single condition is met by any one of its
 * values.
 */
type Condition = {type?: string; name: string; operator: string; values: unknown[]; inverse?: boolean};
type Search = {
  kind?: string;
  filter?: {and?: Condition[]};
  query?: string;
  page_index?: number;
  items_per_page?: number;
  includes?: string[];
  sort_by?: {attribute: string; order: string}[];
};

/**
 * Lets text, numbers and booleans be compared alike: 5 equals "5", and true equals "TRUE".
 */
const plain = (value: unknown) => String(value).toLowerCase();

function holds(record: Record<string, unknown>, {name, operator, values, inverse = false}: Condition) {
  // A condition on asset_class thus matches either the name or the code beside it. Only the first
  // of the two is used for "gt".
  const own = [record[name], record[`${name}_code`]];
  const [first] = values;
  // An empty list of values matches no record. For "gt", null counts as 0, and text that isn't a
  // number is never greater.
  const isMet =
    operator === 'gt'
      ? Number(own[0]) > Number(first)
      : values.some(value => own.some(one => plain(one) === plain(value)));
  // Flips the outcome when inverse is set, so an inverse condition with no values holds for every
  // record.
  return isMet !== inverse;
}

/** Refuses unknown names, so that a misspelt search doesn't look like one without results. */
function refuseUnknown({kind, filter, includes = [], sort_by = []}: Search, record: object) {
  const conditions = filter?.and ?? [];
  // A request without a kind is refused as well.
  if (kind !== 'fund') throw new Refused('Only funds can be searched');
  // One record can stand for all, since fundRecord gives each the same keys. Object.hasOwn accepts
  // keys whose value is null but refuses inherited names such as toString.
  for (const name of [...conditions.map(one => one.name), ...includes, ...sort_by.map(one => one.attribute)])
    if (!Object.hasOwn(record, name)) throw new Refused(`Unknown attribute ${name}`);
  for (const {name, operator, values} of conditions) {
    if (operator !== 'eq' && operator !== 'gt') throw new Refused(`Unknown operator ${operator}`);
    // The declared types don't check a request at run time, so this does. "gt" needs exactly one
    // value of type number, and the string "5" is refused; "eq" takes a list of any length.
    if (
      !Array.isArray(values) ||
      (operator === 'gt' && (values.length !== 1 || typeof values[0] !== 'number'))
    )
      throw new Refused(`Invalid values for ${name}`);
  }
}

/**
 * The empty day equals no real date, so the first call builds the records. Functions with a
 * parameter called today use that string and don't touch this cache.
 */
let today: {day: string; records: Record<string, unknown>[]} = {day: '', records: []};

/** All funds' records for a day, the same for every user. Only the last day's are kept. */
function recordsOf(day: string) {
  // Day and records are replaced together, so they can't disagree. The records are shared between
  // requests and must not be modified by callers.
  if (today.day !== day) today = {day, records: funds.map(fund => fundRecord(fund, day))};
  return today.records;
}

const FUND_KEYS = ['fund_id', 'fund_uuid', 'fund_slug', 'ostra_fund_scheme_id'];

/** Funds by attributes and words, a page at a time. */
export function search(request: Search, day: string) {
  // Runs before any filtering. Without funds there is no record to compare with, and the empty
  // object makes every named attribute unknown.
  refuseUnknown(request, recordsOf(day)[0] ?? {});
  const {filter, query = '', page_index, items_per_page = 50, includes = [], sort_by = []} = request;
  const trimmed = (record: Record<string, unknown>) =>
    includes.length ? Object.fromEntries(includes.map(name => [name, record[name]])) : record;
  // An empty query splits into one empty string, which the filter removes. With no words left,
  // every fund passes; otherwise its name must contain each word, in any order.
  const words = plain(query).split(/\s+/).filter(Boolean);
  // Funds that no list shows are still found by their id, uuid or slug.
  const isLookup = filter?.and?.some(({name}) => FUND_KEYS.includes(name));
  // Built anew for each lookup and kept out of the cache, so ordinary searches never return them.
  // The spread below also creates a new array, which keeps the sorting from reordering the cached
  // one.
  const unlisted: ReturnType<typeof recordsOf> = isLookup
    ? introduced.map(fund => fundRecord(fund, day))
    : [];
  const found = [...recordsOf(day), ...unlisted]
    .filter(record => words.every(word => plain(record.name).includes(word)))
    .filter(record => (filter?.and ?? []).every(condition => holds(record, condition)));
  // Sorts by the least important attribute first. Array sorting is stable, so each later pass
  // keeps the earlier order among ties and the first attribute in sort_by decides. Values are
  // compared as numbers.
  for (const {attribute, order} of sort_by.toReversed())
    found.sort((a, b) => (Number(a[attribute]) - Number(b[attribute])) * (order === 'desc' ? -1 : 1));
  // Pages are counted from 1; a search that names none, or 0, wants the first.
  const page = page_index || 1;
  // The exclusive end of the page: page 2 with 50 items covers positions 50 to 99. A next page is
  // offered only if something lies beyond it, so 100 results end at page 2.
  const end = page * items_per_page;
  return {
    items: found.slice(end - items_per_page, end).map(trimmed),
    total_pages: found.length,
    ...(end < found.length && {next: {page_index: page + 1}}),
  };
}

export function navs(fund: Fund, from: string, to: string, today: string) {
  // Prices stop at yesterday at the latest: an empty end date, today or a later day all give the
  // day before today. Dates in year-month-day form sort correctly as strings.
  const last = to && to < today ? to : addDays(today, -1);
  const rows: {nav: number; nav_date: string}[] = [];
  const first = from > FIRST_DAY ? from : FIRST_DAY;
  // Without a start date the history covers the 120 months up to the last day. A given start is
  // moved up to FIRST_DAY if it is earlier, and one after the last day yields no rows.
  for (let day = from ? first : addMonths(last, -120); day <= last; day = addDays(day, 1)) {
    // A date without a time is parsed as UTC, so the weekday must be read in UTC too; local time
    // could shift it by a day.
    const weekday = new Date(day).getUTCDay();
    // Sunday is 0 and Saturday is 6, both with remainder 0, so only Monday to Friday get a row.
    if (weekday % 6) rows.push({nav: navOf(fund, day), nav_date: day});
  }
  return {fund: {fund_plan_id: fund.id, fund_slug: fund.slug}, navs: rows};
}
