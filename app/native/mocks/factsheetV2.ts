/*
 * Builds two canned answers at import: the full factsheet of one balanced fund and a search result
 * with a list of debt funds. Options for a fund go into fundRecord, which calls plan for the facts
 * of the plan and then adds house, category, returns, terms and document links. The factsheet
 * spreads such a record and lays its own values over it, while the search uses the records as they
 * come. The constants are evaluated from top to bottom, so a table must stand above the first call
 * that reads it. The records share some nested objects, so they are to be read and not mutated.
 */
import {documentLinks} from './fundResearch';
import {type FundSchemeRecord, funds, houseName} from './funds';
import {debtHoldings, holding, shares} from './holdings';
import {ASSETS, hexId, round, uuid} from './records';

/** The service derives these ids from names, which shows in their form. */
const fundId = (number: number) => uuid(0x800 + number).replace('-4000-', '-3000-');

/**
 * Without income the plan counts as a growth plan, and both plan and fundRecord branch on that. An
 * income object makes it a dividend plan even when nothing is reinvested.
 */
type PlanOptions = {
  id: string;
  planId: number;
  slug: string;
  scheme: string;
  isin: string;
  direct?: boolean;
  /** Of a plan that doesn't grow: how often it pays, and whether units are bought for it. */
  income?: {every: 'Daily' | 'Weekly' | 'Irregular'; reinvested: boolean};
};

/** What tells the plans of one scheme apart. */
function plan({id, planId, slug, scheme, isin, direct = false, income}: PlanOptions) {
  const option = income ? `${income.reinvested ? 'R' : ''}IDCW-${income.every.slice(0, 1)}` : 'G';
  // For a growth plan the dividend fields are still present, as false, false and null. The cast
  // widens the period to any string or null, so the type of the result isn't tied to the three
  // periods.
  return {
    fund_id: id,
    fund_slug: slug,
    name: `${scheme}${direct ? ' Direct' : ''} (${option})`,
    isin_code: isin,
    plan_id: planId,
    is_direct: direct,
    is_dividend: income !== undefined,
    is_reinvestment: income?.reinvested ?? false,
    dividend_periodicity: (income?.every ?? null) as string | null,
  };
}

/**
 * The order is a contract with the returns arrays, which carry no labels: the first number belongs
 * to 1day and the eleventh to since_launch. A span inserted in the middle moves the later figures
 * to the wrong key unless each array gets a number at the same place.
 */
const returnSpans = [
  '1day',
  '3month',
  '6month',
  '1year',
  '2year',
  '3year',
  '4year',
  '5year',
  '7year',
  '10year',
  'since_launch',
];

/**
 * With [0.161, 7.204] this gives return_1day 0.161, return_3month 7.204 and null for the other
 * spans. Null instead of undefined keeps the keys when the answer is turned into JSON. A return of
 * 0 stays 0, and numbers beyond the last span are dropped.
 */
const returnsOf = (percents: (number | null)[]) =>
  Object.fromEntries(returnSpans.map((span, index) => [`return_${span}`, percents[index] ?? null]));

/**
 * These day rules are text for people, not lists to parse; their spelling and spacing differ from
 * one to the next.
 */
const ANY_DAY = 'Any Business Day';
const EVERY_DAY = 'All Business days';
const FIXED_DAYS = '1st , 5th , 10th , 15th , 20th , 25th';
/**
 * Named in snake case because it is spread as a shorthand property, so the name of the constant is
 * also the key in the answer.
 */
const max_amount = 999_999_999;

/**
 * Three numbers in a row are easy to swap, and the compiler won't notice: terms(1000, 6, 100)
 * means at least 1000 per installment, at least 6 installments, and amounts in steps of 100.
 */
const terms = (min_amount: number, minimum_installments: number, multiplier: number, dates = ANY_DAY) => ({
  dates,
  min_amount,
  minimum_installments,
  multiplier,
});

/**
 * Only daily and monthly carry an upper limit. Monthly has two keys that look alike,
 * minimum_installments with 6 and min_installments with 10, and code that reads one doesn't see
 * the other.
 */
const sip = {
  daily: {...terms(100, 6, 1, EVERY_DAY), max_amount},
  weekly: terms(100, 6, 1),
  monthly: {...terms(1000, 6, 100), max_amount, min_installments: 10},
  quarterly: terms(1500, 4, 1),
  half_yearly: terms(2500, 2, 1),
  annual: terms(5000, 1, 1),
};

/**
 * The keys sip, stp and swp become fields of the record itself when fundRecord spreads this
 * object. The spread copies one level only, so the growth records share the same inner objects,
 * and a change to one of them would show in the others.
 */
const growthTerms = {
  sip,
  stp: {
    daily: terms(500, 12, 100, EVERY_DAY),
    weekly: terms(500, 6, 100),
    monthly: terms(1000, 6, 100, FIXED_DAYS),
    quarterly: terms(3000, 2, 100, FIXED_DAYS),
  },
  swp: {
    monthly: terms(500, 2, 100),
    quarterly: terms(500, 2, 100),
    half_yearly: terms(500, 2, 100),
    annual: terms(500, 2, 100),
  },
};

/**
 * Unlike the result of terms, this has no minimum_installments, so readers of daily and weekly
 * withdrawals must cope without it.
 */
const withdrawal = {dates: ANY_DAY, min_amount: 500, multiplier: 1};

/**
 * Dividend plans offer fewer periods than growth plans: no quarterly, half-yearly or annual entry
 * exists here. The daily sip holds nothing but its limit. The monthly one copies the growth terms
 * first and then replaces dates; in the reverse order the copy would win.
 */
const incomeTerms = {
  sip: {
    daily: {max_amount},
    monthly: {...sip.monthly, dates: '1-28th of a Month'},
  },
  stp: {weekly: terms(500, 6, 100, '1st , 7th , 14th , 21st , 28th')},
  swp: {
    daily: withdrawal,
    weekly: withdrawal,
    monthly: terms(500, 6, 1, '1st , 7th , 10th , 14th , 20th , 21st , 28th'),
  },
};

/**
 * What has to be given for each fund; fundRecord fills in the rest with fixed values or derives
 * it, for instance the value of 31 January 2018 as 74 percent of nav.
 */
type FundOptions = {
  plan: PlanOptions;
  schemeId: number;
  schemeCode: string;
  registrarCode: string;
  amfiCode: string;
  fullName: string;
  house: {code: string; name: string; shortName: string; slug: string};
  category: {assetClass: string; name: string; regulator: string};
  nav: number;
  /** Crores of rupees. */
  aum: number;
  expenseRatio: number;
  /** From one day to ten years, and since the start. */
  returns: (number | null)[];
  /**
   * Must contain fund_size, which fundRecord also copies to the top level of the record. The type
   * accepts any keys, so leaving it out compiles and yields undefined there.
   */
  scores: Record<string, number>;
  /**
   * Percentages of the whole fund. Debt and others are required, while equity and realestate
   * become 0 when left out.
   */
  composition: {debt: number; others: number; equity?: number; realestate?: number};
  asset_holding: ReturnType<typeof holding>[];
  own?: object;
};

/**
 * Turns 'Ultra Short' into 'ULTRA_SHORT', the form in which the category opinions in
 * fundResearch.ts are keyed too. Only spaces are replaced, so a hyphen would stay in the code.
 */
const codeOf = (text: string) => text.toUpperCase().replaceAll(' ', '_');

/** A fund as searches find it. */
function fundRecord({
  plan: options,
  schemeId,
  schemeCode,
  house,
  category,
  composition,
  own,
  ...fund
}: FundOptions) {
  // The option called plan is renamed to options in the parameters, because the function plan must
  // stay reachable for the call below.
  const {income, direct, planId, scheme} = options;
  // The ISIN is taken out of the plan's facts so that it can join the other two codes, which are
  // written both on the fund and on its nested scheme.
  const {isin_code, ...facts} = plan(options);
  const codes = {isin_code, amfi_code: fund.amfiCode, rta_scheme_code: fund.registrarCode};
  // Later spreads win over earlier keys, so the order matters: the zeros in composition stand
  // before the given shares, which turns {debt: 100, others: 0} into a full set with commodities,
  // equity and realestate at 0. A dividend plan gets no inception date, no fulfillment providers
  // and is_investable false, although the is_..._allowed flags keep the same values as for growth.
  // The number for the document links depends on the house code alone: 21 for H and 3 for any
  // other.
  return {
    kind: 'fund',
    ...facts,
    ...codes,
    sub_plan_id: `${planId}_01`,
    ostra_fund_scheme_id: schemeId,
    ostra_fund_scheme: {
      kind: 'ostra_fund_scheme',
      fund_scheme_id: schemeId,
      fund_scheme_code: schemeCode,
      name: `${scheme} ${income ? 'Dividend' : 'Growth'}`,
      ...codes,
      inserted_at: '2023-06-19T11:02:48',
      updated_at: '2024-08-01T09:37:39',
    },
    full_name: fund.fullName,
    plan_name: direct ? `${scheme} - Direct Plan` : scheme,
    option: income ? `IDCW ${income.every}` : 'Growth',
    is_payout: false,
    amc_code: house.code,
    amc_name: house.name,
    amc_short_name: house.shortName,
    amc_slug: options.slug,
    amc_icon: `${ASSETS}/assets/amc/icon/${house.slug}.png`,
    amc_logo: `${ASSETS}/assets/amc/logo/${house.slug}.png`,
    asset_class: category.assetClass,
    asset_class_code: codeOf(category.assetClass),
    sub_asset_class: category.name,
    sub_asset_class_code: codeOf(category.name),
    sebi_category_name: `${category.assetClass}: ${category.regulator}`,
    taxability: 'non_equity',
    risk_level: null,
    openended: true,
    is_etf_fund: false,
    is_nfo: false,
    status: 'ACT',
    is_active_status: true,
    portfolio_audit_ic_blacklist: true,
    nav: fund.nav,
    nav_date: '2024-05-27',
    nav_on_31_jan_2018: round(fund.nav * 0.74, 4),
    aum: fund.aum,
    expense_ratio: fund.expenseRatio,
    inception_date: income ? null : '2002-02-06',
    issue_actual_close_date: '2002-02-01',
    lock_in_period_days: null,
    updated_at: '2024-01-29T16:01:15Z',
    ...returnsOf(fund.returns),
    fund_recommendation_rating: 5,
    kv_recommendation: true,
    fund_score: fund.scores,
    fund_size: fund.scores.fund_size,
    es_score: 6,
    transaction_status: 'ALL',
    fulfillment_providers: income ? [] : ['RTA', 'BSE'],
    is_investable: !income,
    is_investment_allowed: true,
    is_purchase_allowed: true,
    is_one_time_investment_allowed: true,
    is_sip_allowed: true,
    is_stp_allowed: true,
    is_swp_allowed: true,
    is_switch_in_allowed: true,
    is_switch_out_allowed: true,
    is_withdrawal_allowed: true,
    is_minor_investments_allowed: false,
    is_us_canada_supported: false,
    min_initial_investment_amount: 5000,
    min_subsequent_investment_amount: 1000,
    min_investment_multiples: 100,
    min_withdrawal_amount: income ? 1 : null,
    ...(income ? incomeTerms : growthTerms),
    composition: {commodities: 0, equity: 0, realestate: 0, ...composition},
    asset_holding: fund.asset_holding,
    sectorwise_holding: [],
    ...documentLinks(house.code === 'H' ? 21 : 3),
    ...own,
  };
}

/**
 * The code H is what fundRecord compares when it picks the house number for the document links, so
 * changing it here changes those links as well.
 */
const hdfc = {code: 'H', name: 'HDFC Mutual Fund', shortName: 'HDFC', slug: 'hdfc'};
const birla = {
  code: 'B',
  name: 'Aditya Birla Sun Life Mutual Fund',
  shortName: 'Aditya Birla SL',
  slug: 'aditya-birla-sun-life',
};

/**
 * One date for holdings, sectors, maturity, statistics and exit load, so that the factsheet
 * doesn't contradict itself. The nav has a later date of its own.
 */
const AS_OF = '2024-06-30';
/**
 * In crores of rupees. Used for the fund's aum and for the value of each sector, which keeps the
 * two in step.
 */
const AUM = 89903.1872;

/**
 * Paired with sectorShares by position, so moving an entry gives it another percentage. The codes
 * are fixed labels and follow no order.
 */
const sectors: [code: number, name: string][] = [
  [8, 'Financial'],
  [7, 'Energy'],
  [12, 'Technology'],
  [15, 'Capital Goods'],
  [9, 'Healthcare'],
  [1, 'Automobile'],
  [3, 'Construction'],
  [5, 'Consumer Staples'],
  [16, 'Communication'],
  [10, 'Metals & Mining'],
  [11, 'Services'],
  [18, 'Insurance'],
  [4, 'Consumer Discretionary'],
  [2, 'Chemicals'],
  [19, 'Materials'],
  [6, 'Diversified'],
];

/**
 * Used both as the equity part of the composition and as the total handed to shares for the
 * sectors, so the two are changed together.
 */
const EQUITY_SHARE = 51.027329;
const sectorShares = shares(EQUITY_SHARE, sectors.length, 6, 0.2);
/**
 * A percentage here is a share of the whole fund, not of its equity part, because the value is
 * taken from the full AUM: a sector at 10 percent would be worth about 8990.32 crores. The 0
 * stands in should there be fewer shares than sectors.
 */
const sectorwise_holding = sectors.map(([sector_code, sector_name], index) => {
  const percentage = sectorShares[index] ?? 0;
  return {
    sector_code,
    sector_name,
    percentage,
    value: round((AUM * percentage) / 100, 4),
  };
});

/** What the funds of the category brought on average, and how many they are. */
const categoryReturns: Record<string, [count: number, percent: number]> = {
  day_1: [37, 0.12],
  week_1: [37, 0.84],
  month_1: [37, 2.31],
  month_3: [36, 6.02],
  month_6: [35, 11.4],
  month_9: [34, 19.75],
  ytd: [34, 12.88],
  year_1: [33, 23.16],
  year_2: [28, 17.9],
  year_3: [25, 12.04],
  year_4: [22, 15.37],
  year_5: [20, 12.61],
  year_10: [9, 10.93],
};

/** Direct plans keep a little more. */
const categoryReturn = (performance_share_class: 'REG' | 'DIR') => ({
  date: '2024-07-30',
  objective_text: 'Hybrid: Dynamic Asset Allocation',
  performance_share_class,
  ...Object.fromEntries(
    Object.entries(categoryReturns).map(([span, [count, percent]]) => [
      span,
      {count, return: performance_share_class === 'DIR' ? round(percent * 1.05, 3) : percent},
    ]),
  ),
  since_launch: {count: null, return: null},
});

/**
 * The slug is only a stem to which each plan adds its ending. It can't be derived from the scheme
 * name, since it says balance where the name says Balanced.
 */
const balanced = {scheme: 'HDFC Balanced Advantage Fund', slug: 'hdfc-balance-advantage-fund'};

/**
 * Serves the factsheet itself and its own entry in fund_variant, so both carry the same fund_id.
 * The direct growth variant copies it and replaces what differs.
 */
const growthPlan: PlanOptions = {
  ...balanced,
  id: '0fa6d094-9dd4-386d-89b2-61e3cf749240',
  planId: 842,
  slug: `${balanced.slug}-growth`,
  isin: 'INF179K01830',
};

/**
 * The number sets the id and the end of the ISIN, while planId depends on direct alone: variants 3
 * and 6 share 16056, and 4 and 5 share 920. Only fund_id or the ISIN therefore tells them apart.
 * For a reinvesting plan the period is reset to null after plan has set it; for the others the
 * spread of false adds nothing.
 */
const incomePlan = (number: number, direct: boolean, reinvested: boolean) => ({
  ...plan({
    ...balanced,
    id: fundId(number),
    planId: direct ? 16_056 : 920,
    slug: `${balanced.slug}${direct ? '-direct' : ''}-${reinvested ? 'dividend-reinvestment' : 'dividend'}`,
    isin: `INF179K0${1830 + number}`,
    direct,
    income: {every: 'Irregular', reinvested},
  }),
  ...(reinvested && {dividend_periodicity: null}),
});

/**
 * The spread of fundRecord has to stay first, because the keys after it replace its general
 * values: the empty sectorwise_holding gets the real list, and nav_on_31_jan_2018 becomes 188.987
 * instead of 74 percent of nav. The variants include the fund itself, and the managers get the ids
 * 311 to 316 by position.
 */
export const fundFactsheetV2Mock = {
  api_version: '1.0.0',
  context: null,
  data: {
    ...fundRecord({
      plan: growthPlan,
      schemeId: 2,
      schemeCode: 'HGFG',
      registrarCode: 'HGFG',
      amfiCode: '100119',
      fullName: 'HDFC Balanced Advantage-G',
      house: hdfc,
      category: {
        assetClass: 'Hybrid',
        name: 'Dynamic Asset Allocation Or Balanced Advantage',
        regulator: 'Dynamic Asset Allocation or Balanced Advantage',
      },
      nav: 511.454,
      aum: AUM,
      expenseRatio: 1.36,
      returns: [0.161, 7.204, 15.118, 38.946, 29.877, 24.65, 28.302, 20.114, 16.92, 15.239, 18.61],
      scores: {
        downside_protection: 0,
        downside_protection_measure: 4,
        fund_size: 5,
        outperformance_consistency: 5,
        performance_consistency: 0,
        performance_relative_to_peers: 0,
        rolling_returns: 0,
        volatility_of_outperformance: 4,
      },
      composition: {debt: 28.803543, equity: EQUITY_SHARE, others: 18.74, realestate: 1.48},
      asset_holding: debtHoldings(28.044, 116),
    }),
    amc_slug: hdfc.slug,
    taxability: 'equity',
    risk_level: 'High',
    portfolio_audit_ic_blacklist: false,
    nav_date: '2024-08-01',
    nav_on_31_jan_2018: 188.987,
    inception_date: '2000-09-11',
    issue_actual_close_date: '2000-08-10',
    fund_recommendation_rating: 4,
    kv_recommendation: false,
    es_score: 4.74,
    min_withdrawal_amount: 100,
    sectorwise_holding,
    appendix: {
      asset_holding_latest_date: AS_OF,
      sectorwise_as_on_date: {aum: AS_OF, percentage: AS_OF},
    },
    category_return: [categoryReturn('REG'), categoryReturn('DIR')],
    exit_load: {
      as_on_date: AS_OF,
      note: '1% on units beyond 15% of the investment that are redeemed within a year.',
    },
    face_value: 10,
    fund_manager: [
      'Nandini Kulkarni',
      'Aditya Rao',
      'Farah Sheikh',
      'Joseph Mathew',
      'Leela Nair',
      'Vikram Gill',
    ].map((name, index) => ({name, person_id: 311 + index})),
    fund_variant: [
      plan({
        ...growthPlan,
        id: fundId(2),
        planId: 15_842,
        slug: `${balanced.slug}-direct-growth`,
        isin: 'INF179K01832',
        direct: true,
      }),
      incomePlan(3, true, true),
      plan(growthPlan),
      incomePlan(4, false, false),
      incomePlan(5, false, true),
      incomePlan(6, true, false),
    ],
    holdings_maturity: {
      as_on_date: AS_OF,
      average_maturity_period: 6.177168,
      avg_ytm: null,
      duration: 3.526973,
      macaulay_duration: 3.703904,
    },
    index: {
      full_name: 'NIFTY 50 Hybrid Composite debt 50:50 Index',
      index_id: 465,
      short_name: 'NIFTY 50 Hybrid Composite debt 50:50 Index',
    },
    issue_open_date: '2000-07-20',
    objective:
      'To grow capital over the long term, and to earn income, with a mix of shares and debt that follows the market.',
    return_year_to_date: 21.407,
    stats_variables: {
      as_on_date: AS_OF,
      rating_date: AS_OF,
      mean: 22.26737,
      standard_deviation: 9.42447,
      sharpe_ratio: 1.784653,
      sortino_ratio: 3.102816,
      information_ratio: 1.420377,
      alpha: 10.25118,
      beta: 0.656195,
      treynor: 25.63127,
      rsquared: 0.838214,
      alpha_stated: 9.87042,
      beta_stated: 1.204533,
      treynor_stated: 13.96301,
      rsquare_stated: 0.861907,
    },
  },
  id: hexId(0x7d1),
  method: 'fund.get',
};

/**
 * These keys also occur in metrics in fundResearch.ts, and differ from the set that the balanced
 * fund is scored on.
 */
const debtScores = {
  consistency_of_credit_quality: 5,
  fund_size: 5,
  market_perception_of_portfolio_quality: 4,
  performance_consistency: 5,
  rolling_returns: 4,
};

/**
 * Spread first, so that a fund can replace composition. It is then replaced as a whole and not
 * merged, which is why both parts are given again.
 */
const debtFund = {scores: debtScores, composition: {debt: 100, others: 0}};

/**
 * The two variants share planId and thus sub_plan_id, but differ in scheme, codes and slug. With
 * 'Daily' and 12 the ISIN ends in 1012, the AMFI code is 119512 and dividends are reinvested;
 * 'Weekly' pays them out. The six small holdings add up to 3.2, the same as others in the
 * composition, and with 96.8 of debt they make 100.
 */
const ultraShort = (every: 'Daily' | 'Weekly', number: number, schemeId: number) =>
  fundRecord({
    ...debtFund,
    plan: {
      id: fundId(number),
      planId: 15_925,
      slug: `aditya-birla-sun-life-savings-fund-direct-${every.toLowerCase()}-dividend`,
      scheme: 'Aditya Birla Sun Life Savings Fund',
      isin: `INF209K0${1000 + number}`,
      direct: true,
      income: {every, reinvested: every === 'Daily'},
    },
    schemeId,
    schemeCode: String(schemeId),
    registrarCode: every === 'Daily' ? 'B132DZ' : 'B132WZ',
    amfiCode: String(119_500 + number),
    fullName: `Aditya Birla SL Savings Direct-IDCW${every.slice(0, 1)}`,
    house: birla,
    category: {assetClass: 'Debt', name: 'Ultra Short', regulator: 'Ultra Short Duration'},
    nav: every === 'Daily' ? 100.2688 : 100.6113,
    aum: 13204.5518,
    expenseRatio: 0.34,
    returns: [0.021, 1.902, 3.861, 7.594, 7.012, 5.968, 5.741, 6.102, 6.604, 7.255, 7.418],
    composition: {debt: 96.8, others: 3.2},
    asset_holding: [
      ...debtHoldings(96.8, 113),
      holding('Reverse Repo', 1.4),
      holding('Repo', 0.7),
      holding('Net Receivables', 0.5),
      holding('AIF', 0.3),
      holding('NCA', 0.2),
      holding('IRS', 0.1),
    ],
  });

/** Any fund of the canned answers' catalogue. */
const catalogueFund = ({id, code, name, amc_code, sub_asset_class}: FundSchemeRecord, index: number) => {
  // The ending is cut off because plan appends (G) again; otherwise it would stand in the name
  // twice.
  const scheme = name.replace(' (G)', '');
  const shortName = houseName(amc_code);
  const slug = shortName.toLowerCase().replaceAll(' ', '-');
  // The position in the list makes the fund's identity and figures, so reordering the list changes
  // them. Index 2 gets planId 2002, AMFI code 102002 and a nav of 1204.318 + 622.94 = 1827.258.
  // Ids start at 20 to stay clear of the numbers 2 to 6 and 11 to 13 used elsewhere.
  return fundRecord({
    ...debtFund,
    plan: {
      id: fundId(20 + index),
      planId: 2000 + index,
      slug: `${scheme.toLowerCase().replaceAll(' ', '-')}-growth`,
      scheme,
      isin: `INF000K0${2000 + index}`,
    },
    schemeId: id,
    schemeCode: code,
    registrarCode: `${amc_code}${code}`,
    amfiCode: String(102_000 + index),
    fullName: `${scheme.replace(' Fund', '')}-G`,
    house: {code: amc_code, name: `${shortName} Mutual Fund`, shortName, slug},
    category: {assetClass: 'Debt', name: sub_asset_class.name, regulator: sub_asset_class.name},
    nav: round(1204.318 + index * 311.47, 4),
    aum: round(6120.25 + index * 1874.13, 4),
    expenseRatio: 0.31,
    returns: [0.018, 1.74, 3.52, 7.01, 6.48, 5.44, 5.08, 5.31, 5.8, 6.4, 6.7],
    asset_holding: [...debtHoldings(97.5, 38), holding('Reverse Repo', 2.5)],
  });
};

/**
 * The item count is written by hand and must follow the list: one overnight fund, two ultra short
 * ones and seven from the catalogue make 10. In the overnight fund the repo and NCA holdings add
 * up to 94.03, which is its others share, and the T-Bills are split from the 5.97 of debt.
 */
export const fundFactsheetSearchMock = {
  api_version: '1.0.0',
  context: null,
  data: {
    current_item_count: 10,
    items: [
      fundRecord({
        ...debtFund,
        plan: {
          id: fundId(11),
          planId: 1202,
          slug: 'hdfc-overnight-fund-growth',
          scheme: 'HDFC Overnight Fund',
          isin: 'INF179KB1HP9',
        },
        schemeId: 104,
        schemeCode: 'H57',
        registrarCode: 'H57N',
        amfiCode: '101996',
        fullName: 'HDFC Overnight-G',
        house: hdfc,
        category: {assetClass: 'Debt', name: 'Overnight', regulator: 'Overnight'},
        nav: 3558.223,
        aum: 9628.6033,
        expenseRatio: 0.19,
        returns: [0.017, 1.611, 3.297, 6.675, 6.116, 5.212, 4.681, 4.605, 4.987, 5.642, 5.871],
        composition: {debt: 5.97, others: 94.03},
        asset_holding: [
          ...shares(5.97, 6, 2, 0.4).map(percentage =>
            holding('T-Bills', percentage, 'Reserve Bank of India'),
          ),
          holding('Reverse Repo', 84.97),
          holding('Repo', 8.46),
          holding('NCA', 0.6),
        ],
      }),
      ultraShort('Daily', 12, 12_025),
      ultraShort('Weekly', 13, 12_027),
      ...[
        funds.floater,
        funds.moneyMarket,
        funds.ultraShort,
        funds.liquid,
        funds.liquidCanara,
        funds.liquidParagParikh,
        funds.liquidKotak,
      ].map(catalogueFund),
    ],
  },
};
