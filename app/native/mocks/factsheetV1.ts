/*
 * Assembles the factsheet of one debt fund, with the same facts retold in several layouts of
 * sections. Constants and the facts object come first; scores and portfolio weights are then
 * turned into rows, cards and text, and the exported object spreads the facts and adds the section
 * lists. Since all of it runs once at load, from top to bottom, a constant has to stand above the
 * code that reads it. Many parts are shared by reference between sections, so users of the mock
 * should copy before they change anything.
 */
import {
  badgeImage,
  type Dimension,
  dimensions,
  documentLinks,
  type Metric,
  metricIcon,
  metrics,
  opinion,
  ratingColors,
  verdict,
} from './fundResearch';
import {searchFundsMock} from './fundSearch';
import {issuers, shares} from './holdings';
import {ASSETS, CONTENT, SITE} from './records';

// One debt fund as its page was first described: plain facts, and the page's sections in each of their editions.

const name = 'Nippon India Low Duration Fund Direct Plan Plan (G)';
/**
 * Kept as a number for the aum field, while the page shows the text made from it.
 */
const AUM = 5804.7;
/**
 * Three decimals, so 5804.7 is shown as 5804.700. The size labels and the scheme tables use this
 * same text.
 */
const AUM_TEXT = AUM.toFixed(3);
/**
 * The age of 11 years is written out by hand in viewLabels, in the launch row and in the text
 * about the fund. Those places need a change too when this date changes.
 */
const LAUNCHED = 'Jan 01, 2013';
const GROWTH_SINCE_LAUNCH = 7.6;
const MANAGERS = 'Nandini Kulkarni, Joseph Mathew, Farah Sheikh';
const OBJECTIVE =
  'The scheme lends for short terms to governments, banks and companies, to earn a steady income with little risk from changing interest rates.';
const DURATION = '1-5 years';
const EXIT_LOADS = ['No exit load if withdrawn after 0 Month(s)'];
/**
 * The tuple keeps the three goals in order for goal1 to goal3, in the facts as well as in the goal
 * section.
 */
const GOALS = ['Vacation', 'Car', 'Down payment'] as const;
const logo = 'reliance-nippon-life.png';

/**
 * Dimensions left out count as unrated: rating and the exported object turn them into 0. A score
 * must lie between 1 and 5, the scale the page states, because score - 1 picks its colour.
 */
const scores: Partial<Record<Dimension, number>> = {
  fund_size: 4,
  rolling_returns: 4,
  performance_consistency: 5,
  outperformance_consistency: 4,
  internal_view_on_credit_quality: 3,
  consistency_of_credit_quality: 4,
  market_perception_of_portfolio_quality: 2,
  relative_fund_size: 4,
};

/**
 * One array serves both kv_view_value fields wherever they appear, so the editions can't show
 * different badges.
 */
const badges = [verdict('Top Ranked')];

/**
 * The sections below read their figures from here, so a change reaches most of the page; numbers
 * typed into sentences stay behind. Order matters around the two spreads: a key written after
 * documentLinks or verdict replaces one of the same name that they bring, and a key written before
 * is replaced.
 */
const facts = {
  id: 11502,
  code: '11502',
  fund_scheme_id: 1857,
  slug: 'nippon-india-low-duration-fund-direct-plan-growth-plan',
  name,
  fund_name: 'Nippon India Low Duration Fund Direct Plan Growth Plan',
  fund_seo_name: 'Nippon India Low Duration Fund Direct Plan Plan (Growth)',
  previous_name: 'Reliance Low Duration Dir Gr',
  isin: 'INF204K01ZU3',
  amc_code: 'RMF',
  amc_slug: 'reliance-nippon-life',
  amc_name: 'Nippon Life India Asset Management Ltd',
  rta_code: 'LPAG',
  fund_rta_code: 'RMFLPAGG',
  mis_scheme_code: 'LPAG',
  winsoft_product_code: 'RMFLPAG',
  rtacodefromrtareversefeed_present: true,
  bse_scheme_code: null,
  bse_scheme_code_l0: null,
  bse_scheme_code_l1: null,
  asset_class: 'Debt',
  asset_class_code: 'DEBT',
  sub_asset_class: 'Low Duration',
  sub_asset_class_code: 'LOW_DURATION',
  sebi_category_name: 'Low Duration Fund',
  taxability: 'non_equity',
  risk_level: 'Low to Moderate Risk',
  benchmark: 'Crisil Low Duration Debt TR INR',
  regular: false,
  growth: true,
  divpayout: false,
  divreinv: false,
  divfrequency: null,
  etf: false,
  openend: true,
  nfo: false,
  nfo_start_date: null,
  nfo_end_date: null,
  minor_only: false,
  us_canada_supported: false,
  latest_nav: 3623.7425,
  latest_nav_date: '2024-05-08',
  inception_nav: 1570.3896,
  inception_date: LAUNCHED,
  fmv_nav: 2403.9269,
  fmv_nav_date: '2018-01-31',
  return1d: 0,
  return3m: 2,
  return6m: 3.8,
  return1y: 7.5,
  return3y: 6,
  return5y: 6.4,
  return10y: 7.4,
  returnlaunch: GROWTH_SINCE_LAUNCH,
  catreturn1y: 6.2,
  catreturn3y: 5.1,
  catreturn5y: 5,
  stddev1y: 0.2,
  stddev3y: 0.6,
  stddev5y: 1.3,
  modduration: 0.89863,
  ytm: 7.89,
  expense_ratio: 0.37,
  aum: AUM,
  indexedat: 1_715_233_804,
  current_status: '-',
  first_investment_amount: 5000,
  additional_investment_amount: 1000,
  investment_in_multiples_of: 100,
  sip_min_amount: 1000,
  sip_max_amount: 999_999_999,
  sip_additional_amount: 100,
  min_withdrawal_amount: '100',
  lumpsum_order_allowed: true,
  sip_order_allowed: true,
  stp_order_allowed: true,
  swp_order_allowed: true,
  switch_order_allowed: true,
  redemption_order_allowed: true,
  exitloads: EXIT_LOADS,
  offerprice: null,
  fund_active: true,
  investable: true,
  tradable: true,
  purchase: true,
  ic_blacklist: false,
  kv_recommendation: false,
  tag_priority: 4,
  bse_onboarding: true,
  billdesk_onboarding: false,
  tpsl_onboarding: false,
  winsoft_onboarding: false,
  offering_code: 'debt',
  offerings1: 'Short term money',
  offerings2: null,
  website_cta: 'Kovantra Recommended Debt Funds',
  duration_mapping: DURATION,
  indicative_return: '6.50%',
  goal1: GOALS[0],
  goal2: GOALS[1],
  goal3: GOALS[2],
  ...documentLinks(46),
  amc_url: '',
  amc_logo_url: `${ASSETS}/assets/amc/icon/${logo}`,
  new_amc_icon_url: `${ASSETS}/assets/amc/icon/${logo}`,
  new_amc_logo_url: `${ASSETS}/assets/amc/logo/${logo}`,
  objective: OBJECTIVE,
  fund_manager: MANAGERS,
  sectors: [],
  fund_level_recommendation: 4,
  ...verdict('Top Ranked'),
  kv_view_value_v1: badges,
  kv_view_value_v2: badges,
};

/** Loans first; the largest ten have names of their own on the page. */
const largest = shares(28.3, 10, 1, 1.8);
/**
 * Used twice, so that the two views of the portfolio agree: it is shared out among the smaller
 * loans, and debtHoldings shows it as one sum under others.
 */
const REST = 39.1;
/**
 * The largest must stay in front: issuer goes by place, so the same places give them the same
 * names here as in debtHoldings. The six zeros are holdings without weight, which end up last once
 * the list is sorted.
 */
const loans = [...largest, ...shares(REST, 46, 1, 0.1), 0, 0, 0, 0, 0, 0];
/**
 * The remainder starts the names over when places run past the end of the list, so one issuer can
 * have several holdings. With an empty list the lookup finds nothing and the name is blank.
 */
const issuer = (place: number) => (issuers[place % issuers.length] ?? '').toLowerCase();

/**
 * The second group starts at place 7, so its first holding bears the name of the eighth loan under
 * another holdingtype. Sorting puts the heaviest first; equal weights keep their order, loans
 * ahead of the others.
 */
const holdings = [
  ...loans.map((weight, place) => ({name: issuer(place), weight, holdingtype: 'b'})),
  ...shares(32.5, 21, 1, 0.3).map((weight, place) => ({name: issuer(place + 7), weight, holdingtype: 'o'})),
].sort((a, b) => b.weight - a.weight);

/**
 * Written by hand instead of with JSON.stringify to keep one decimal: a weight of 2 becomes 2.0.
 * Names go in unescaped, so they must hold no double quotes or backslashes. The square brackets
 * are added where the text is used.
 */
const holdingsText = holdings
  .map(
    held => `{"name":"${held.name}","weight":${held.weight.toFixed(1)},"holdingtype":"${held.holdingtype}"}`,
  )
  .join(',');

/**
 * Also used as plain numbers in the scheme information and in the sentence on holdings. The order
 * of the keys is the order in the text.
 */
const allocation = {Debt: 68, Others: 31.7, Equity: 0};
const allocationText = Object.entries(allocation)
  .map(([kind, percent]) => `"${kind}" : ${percent.toFixed(1)}`)
  .join(', ');
/**
 * Gives {"Debt" : 68.0, "Others" : 31.7, "Equity" : 0.0}, a string that readers have to parse,
 * with the decimals kept as in holdingsText.
 */
const asset_allocation = `{${allocationText}}`;

/**
 * Keyed by issuer, so the names of the largest loans must differ, or a later weight would replace
 * an earlier one. They run in the order of largest with others at the end, and topThree relies on
 * that.
 */
const debtHoldings = {
  Debt: {...Object.fromEntries(largest.map((weight, place) => [issuer(place), weight])), others: REST},
};

/** A rating with its words and colour; without one there is nothing to say. */
function rating(dimension: Dimension, unrated: '' | null = null) {
  // Missing scores become 0, which is falsy, and so take the unrated branches below.
  const score = scores[dimension] ?? 0;
  // A score of 4 takes the fourth colour, at index 3, and the wording for 4. An unrated dimension
  // has outlook 0, no colour, and the caller's choice of null or blank text.
  return {
    category_outlook: score,
    para: score ? opinion(dimension, score).para : unrated,
    color_code: score ? ratingColors[score - 1] : null,
  };
}

/**
 * Shaped like the rows that rating yields, but its score comes from the facts and not from scores.
 * It opens three of the rating lists as the same object.
 */
const overall = {
  id: 'overall_score',
  title: 'Overall View',
  category_outlook: facts.fund_level_recommendation,
  para: '',
  color_code: ratingColors[facts.fund_level_recommendation - 1],
};

/**
 * The keys are passed to rating, so each must be a known dimension, and their order is the order
 * of the rows. Of the four, only relative_fund_size has a score; the others come out unrated.
 */
const views = {
  track_record: 'Track Record',
  relative_fund_size: 'Relative Size',
  impact_of_interest_rates: 'Impact of Interest Rate Changes',
  underlying_credit_attractiveness: "Credit Quality Of Fund's Portfolio",
};
type View = keyof typeof views;

/**
 * Called without an argument it hands on undefined, so rating falls back to null for unrated text;
 * called with a blank string it keeps that. The cast is needed because Object.keys returns plain
 * strings.
 */
const viewRows = (unrated?: '') =>
  (Object.keys(views) as View[]).map(id => ({id, title: views[id], ...rating(id, unrated)}));

/**
 * Sets the order of the rows in both metric editions; sections_v2 adds one more at the end.
 * performance_relative_to_peers has no score, so its row shows the unrated case.
 */
const debtMetrics: Metric[] = [
  'fund_size',
  'rolling_returns',
  'performance_consistency',
  'performance_relative_to_peers',
  'market_perception_of_portfolio_quality',
  'internal_view_on_credit_quality',
  'consistency_of_credit_quality',
];

/**
 * Wrap this in an arrow function when mapping, as the callers do: passed directly, it would get
 * the index from map as its unrated text.
 */
const metricRow = (id: Metric, unrated?: '') => ({
  id,
  title: metrics[id],
  icon: metricIcon(id),
  ...rating(id, unrated),
});

/**
 * Views without an entry get a blank label where the advisory section is built.
 */
const viewLabels: Partial<Record<View, string>> = {track_record: '11 Years', relative_fund_size: AUM_TEXT};

/**
 * The size of the fund is labelled with the amount itself, 5804.700, although it has a score of 4
 * too. Other metrics get the words for their score, and unrated ones a blank.
 */
const metricLabel = (metric: Metric) => {
  const score = scores[metric];
  return metric === 'fund_size' ? AUM_TEXT : score ? opinion(metric, score).label : '';
};

/**
 * Derived from the search mock, so a field renamed there fails to compile here.
 */
type Hit = (typeof searchFundsMock.results)[number];

/**
 * Reduces a search hit to what a fund card shows. The logo is widened to allow null, as in
 * maturityCard, whose cards stand in the same list.
 */
const card = ({_source: found}: Hit) => {
  // Only the first "(G)" is spelled out, since replace with a string changes a single match.
  const title = found.name.replace('(G)', '(Growth)');
  // The null check keeps a return of 0 visible as "0"; a test for truth would blank it.
  return {
    seo_name: title,
    title,
    asset_class: found.asset_class,
    sub_asset_class: found.sub_asset_class,
    slug: found.slug,
    isin: found.isin,
    scheme_logo: found.amc_logo_url as string | null,
    return5y: found.return5y === null ? '' : String(found.return5y),
    track_record: '',
  };
};

/**
 * Matches the category exactly and takes the first hits in the order of the search mock. If there
 * are fewer than count, the result is shorter, and without a match it is empty and adds no card.
 */
const cards = (category: string, count = 1) =>
  searchFundsMock.results
    .filter(({_source}) => _source.sub_asset_class === category)
    .slice(0, count)
    .map(card);

/**
 * Shared by the cards and the list of categories, so that the two can't drift apart.
 */
const MATURITY = 'Target Maturity Fund';

/** Funds that end in a given year; all are young. */
const maturityCard = (year: number, scheme_logo: string | null = `${ASSETS}/assets/amc/icon/hdfc.png`) => {
  // The year also goes into the slug and the isin, which makes each card distinct: 2026 ends the
  // isin in 02026. The default logo applies only when the argument is left out, so the null given
  // for 2032 stays null and shows a card without a logo.
  const title = `HDFC Government Bonds ${year} Index Fund (Growth)`;
  return {
    seo_name: title,
    title,
    asset_class: 'Debt',
    sub_asset_class: MATURITY,
    slug: `hdfc-government-bonds-${year}-index-fund-growth-plan`,
    isin: `INF000K0${year}`,
    scheme_logo,
    return5y: '',
    track_record: '',
  };
};

/**
 * The order here is the order on the page, with funds from the search mock between the maturity
 * years. The first and third calls to action and the debt entry of bestFunds share this array.
 */
const debtCards = [
  ...cards('Floater'),
  maturityCard(2026),
  maturityCard(2027),
  maturityCard(2028, `${ASSETS}/assets/bank/icon/hdfc.png`),
  ...cards('Arbitrage'),
  maturityCard(2030),
  ...cards('Overnight'),
  ...cards('Money Market'),
  maturityCard(2032, null),
  ...cards('Ultra Short'),
  maturityCard(2036),
];

/**
 * Keyed by asset class in small letters. Counts of 2 ask for a second fund where the category
 * stands alone in its list.
 */
const bestFunds = {
  debt: debtCards,
  equity: [...cards('Value'), ...cards('Large Cap'), ...cards('Flexi Cap'), ...cards('Large & Mid Cap')],
  'international equity': cards('US Equity', 2),
  liquid: cards('Liquid'),
  'precious metals': cards('Gold', 2),
  'tax saving': cards('Tax Saving', 2),
};

/**
 * Names the same fourteen categories that the cards above are drawn from. One added to bestFunds
 * belongs here as well.
 */
const categories = [
  'Arbitrage',
  'Flexi Cap',
  'Floater',
  'Gold',
  'Large Cap',
  'Large & Mid Cap',
  'Liquid',
  'Money Market',
  'Overnight',
  MATURITY,
  'Tax Saving',
  'Ultra Short',
  'US Equity',
  'Value',
];

const advantage = (text: string, icon: string) => ({text, icon});

/**
 * The base for all four calls to action, which override its button or colour after spreading it.
 * The spread is shallow, so content remains one shared object. The rate, duration and goals in the
 * advantages are typed out and don't follow the facts.
 */
const callToAction = {
  bg_color: '#FEF5EB',
  button: 'Start Investing Now',
  content: {
    name: 'Short Term Money',
    para: 'A curated set of debt funds for what you need within a few years.',
    icon: 'rupee-coin',
    advantages: [
      advantage('Historical growth rate of 6.5% per annum', 'graph-icon-gray.svg'),
      advantage('Recommended Duration 1 - 5 years', 'union-gray.svg'),
      advantage('No Lock-in', 'lock-gray.svg'),
      advantage('Expert Investing Only, Car, Down Payment', 'grow-gray.svg'),
    ],
  },
};

const debtCallToAction = {
  ...callToAction,
  ctaname: facts.website_cta,
  short_description: 'Debt funds that we have selected for your short-term needs.',
  long_description:
    'Our experts compare all debt funds. They keep those that lend with care and cost little. You invest in the best of them at once.',
};

/**
 * Holds a query of its own, so it is encoded before it goes into the login link. Unencoded,
 * everything from its first & on would count as parameters of the login page.
 */
const REDIRECT = '/investments/new?offering=ala_carte&recommended=1&signup_variant=v1&asset=debt';

const verdictOfFund = {
  title: 'Kovantra Opinion',
  badge: 'Top Ranked',
  para: 'This fund is among the top ranked funds of the low duration category. ',
};

/**
 * The width is given in pixels, so 124 becomes "124px". Without a tooltip the spread adds nothing
 * and the key is absent, not undefined.
 */
const schemeRow = (label: string, value: string | number, width: number, tooltip?: string) => ({
  label,
  value,
  width: `${width}px`,
  ...(tooltip && {tooltip}),
});

/**
 * The icon comes last so that it can be left out; the row then has a blank one.
 */
const explained = (title: string, para: string, icon = '') => ({title, icon, para});

const measures: Partial<Record<Metric, string>> = {
  rolling_returns: 'What the fund brought over many periods of the same length.',
  performance_consistency: 'How evenly the fund has performed.',
  performance_relative_to_peers: 'How the fund did beside others of its category.',
  market_perception_of_portfolio_quality: 'What the market thinks of those the fund lends to.',
  internal_view_on_credit_quality: 'What we think of those the fund lends to.',
  consistency_of_credit_quality: 'How steadily the fund has lent to sound borrowers.',
  insulation_from_interest_rate: 'How little the fund is moved by interest rates.',
  fund_size: 'How much money the fund manages.',
  outperformance_consistency: 'How often the fund did better than its benchmark.',
  rolling_returns_1year_holding: 'What investors earned who stayed for a year.',
  rolling_returns_3year_holding: 'What investors earned who stayed for three years.',
  volatility_of_outperformance: 'How much the lead over the benchmark varies.',
  downside_protection_measure: 'How little the fund loses when its benchmark falls.',
  upside_participation_measure: 'How much the fund gains when its benchmark rises.',
  downside_protection: 'How well the fund keeps its value in bad times.',
  long_term_performance: 'What the fund has earned over many years.',
};

/**
 * Rows come out in the order of the arguments. A metric missing from measures still gets its title
 * and icon, with a blank explanation.
 */
const measured = (...measuredBy: Metric[]) =>
  measuredBy.map(metric => explained(metrics[metric], measures[metric] ?? '', metricIcon(metric)));

/**
 * The Indian and US equity ratings both point to this array, so an edit here changes both.
 */
const equityMeasures = measured(
  'outperformance_consistency',
  'rolling_returns_1year_holding',
  'rolling_returns_3year_holding',
  'volatility_of_outperformance',
  'downside_protection_measure',
  'upside_participation_measure',
  'fund_size',
);

const trackRecord = explained('Track Record', 'How long the fund has a history that can be analysed.');
const relativeSize = explained('Relative Size', 'How large the fund is within its category.');

/**
 * The place is part of the property names, so the first article has title1 and link1, the second
 * title2 and link2. It also picks the image folder, 5111 for the first, and the link doubles as
 * the file name.
 */
const article = (place: number, title: string, link: string, alttext: string) => ({
  [`title${place}`]: title,
  [`link${place}`]: link,
  imageurl: `${CONTENT}/content/attachment/${5110 + place}/${link}.png`,
  alttext,
});

/**
 * Wraps the one entry in an array, the form that every part of the fund information has.
 */
const info = (title: string, content: string) => [{title, content}];

/**
 * Takes the first three keys, the three loans at the front of largest. With fewer than three
 * loans, others would slip into the sentence.
 */
const topThree = Object.keys(debtHoldings.Debt).slice(0, 3).join(', ');

/**
 * The richest edition, in which each section is found by its id. Unrated rows have blank text
 * here, and labels are added on top of the shared rows. In the sentences, values in placeholders
 * follow the facts, but the scores 5, 4 and 2 in the review and the date beside the managed amount
 * are fixed text. Allocation and holdings are strings of JSON, not objects.
 */
const tessel_factsheet = [
  {
    id: 'basicinfo',
    fund_seo_name: facts.fund_seo_name,
    amc_logo_url: facts.amc_logo_url,
    kv_view_value_v1: badges,
    kv_view_value_v2: badges,
    kv_sub_asset_class: facts.sub_asset_class,
    kv_asset_class: facts.asset_class,
    latest_nav: facts.latest_nav,
    latest_nav_date: facts.latest_nav_date,
  },
  {id: 'kv_opinion', ...verdictOfFund},
  {id: 'kv_opinion_v2', ...verdictOfFund},
  {
    id: 'advisory',
    max_score: 5,
    about_this_fund: 'Our analysis of this fund',
    learn: 'Learn how we rate funds ->',
    kv_view: viewRows('').map(row => ({...row, label: viewLabels[row.id] ?? ''})),
    kv_view_v2: [
      overall,
      ...debtMetrics.map(metric => ({...metricRow(metric, ''), label: metricLabel(metric)})),
    ],
  },
  {
    id: 'fund_info',
    title: `About ${name}`,
    about_info: info(
      `About ${name}`,
      `${name} is a low duration fund. It has grown by ${GROWTH_SINCE_LAUNCH}% a year in the 11 years since its launch. It was known as ${facts.previous_name}. ${facts.amc_name} runs it, and ${MANAGERS} manage it.`,
    ),
    objective_info: info(
      `${name} Investment Objective`,
      `${OBJECTIVE} Nobody can assure that the objective is reached.\n        `,
    ),
    nav_info: info(
      `${name} NAV,AUM,Risk`,
      `The fund was launched on ${LAUNCHED}. Its NAV was ${facts.latest_nav.toFixed(5)} on ${facts.latest_nav_date}, and it managed ₹ ${AUM_TEXT} crores on 2024-05-09. Funds of its category carry a low to moderate risk. Its expense ratio is ${facts.expense_ratio}%.`,
    ),
    allocation_info: info(
      `${name} Holdings`,
      `Most of the money, ${allocation.Debt.toFixed(1)}%, is in debt. The largest holdings are ${topThree}.`,
    ),
    sip_info: info(
      `${name} SIP`,
      `An SIP starts at ₹ ${facts.sip_min_amount} and goes up in steps of ₹ ${facts.sip_additional_amount}. A single investment starts at ₹ ${facts.first_investment_amount}.`,
    ),
    horizon_info: info(
      `${name} Investment volatility and Horizon`,
      `The fund suits investments of ${DURATION}. Its value moves much less than that of shares. Its benchmark is ${facts.benchmark}.`,
    ),
    review: info(
      `${name} Review`,
      `We rate the fund ${facts.fund_level_recommendation} on a scale of 5. It scores 5 for its past performance and 4 within its category. Its credit risk is 2 out of 5.`,
    ),
  },
  {
    id: 'scheme_information',
    title: 'Scheme Information',
    objective: {label: 'Investment Objective', value: OBJECTIVE},
    risk_level: {label: facts.risk_level, value: null},
    data: [
      schemeRow('Expense Ratio', facts.expense_ratio, 124),
      schemeRow('Launched (11y ago)', LAUNCHED, 154),
      schemeRow('AUM in Crores', AUM_TEXT, 126),
      schemeRow('ISIN', facts.isin, 120),
      schemeRow('Lock-in', 'No Lock-in', 124, 'You cannot withdraw your investment before this period.'),
      schemeRow('Benchmark', facts.benchmark, 154),
      schemeRow('SIP Minimum', facts.sip_min_amount, 126),
      schemeRow('Lumpsum Min.', facts.first_investment_amount, 120),
      schemeRow('Standard Deviation (3yr)', facts.stddev3y, 126),
      schemeRow('Standard Deviation (5yr)', facts.stddev5y, 126),
      schemeRow('Beta (3yr)', 0, 126),
      schemeRow('Beta (5yr)', 0, 126),
      schemeRow('Sharpe Ratio (3yr)', 1.025, 126),
      schemeRow('Sharpe Ratio (5yr)', 0.913, 126),
      schemeRow('YTM', facts.ytm, 126),
    ],
    fund_manager: {label: 'Fund Managers', value: MANAGERS},
  },
  {
    id: 'invest_opinion',
    label: 'Fund is not buyable',
    para: 'Explore a better alternative to this fund with a Kovantra plan.',
  },
  {
    id: 'cta_1',
    ...debtCallToAction,
    static_content: 'Join 75,000+ smart investors who enjoy automatic investing with Kovantra',
    foot: 'Learn why choose a plan over a fund ->',
    best_fund: debtCards,
  },
  {
    id: 'cta_2',
    ...debtCallToAction,
    asset_class: 'debt',
    sub_asset_class: 'low duration',
    ref: 'asset=debt',
    cta_link: `${SITE}/user/login?invest_redirect_path=${encodeURIComponent(REDIRECT)}`,
  },
  {id: 'cta_3', ...debtCallToAction, button: 'Invest Now', ref: 'asset=debt', best_fund: debtCards},
  {
    id: 'cta_4',
    ...callToAction,
    bg_color: '#F9F8F3',
    button: 'Invest Now',
    asset_class: 'debt',
    ctaname: 'Kovantra Recommended Funds',
    short_description: 'Funds that our algorithm selects from thousands.',
    sub_asset_class_list: categories,
    best_fund: bestFunds,
  },
  {
    id: 'asset_holding',
    title: 'Asset allocation and Holdings',
    updated_at: `Last updated on ${facts.latest_nav_date}`,
    asset_allocation,
    holdings: `[${holdingsText}]`,
    sectors: [],
  },
  {
    id: 'kv_proprietary',
    question: 'How does Kovantra rate funds?',
    title: 'Proprietary system to rate mutual funds',
    para: 'We measure each fund by what matters in its category, and rate it on a scale of 5.',
    advisory: [
      {
        title: 'Recommended',
        logo: badgeImage('Kovantra Recommended'),
        para: 'The best funds of their category, which we invest in.',
      },
      {title: 'Top Ranked', logo: badgeImage('Top Ranked'), para: 'Good funds that come close to the best.'},
      {
        title: 'Not Recommended',
        logo: badgeImage('Not Recommended'),
        para: 'Funds that others of their category surpass.',
      },
    ],
    ratings_equity: [
      trackRecord,
      relativeSize,
      explained('Category View', 'How we see the future of the category.'),
      explained('Consistency Of Performance', 'How evenly the fund has performed.'),
    ],
    ratings_debt: [
      trackRecord,
      relativeSize,
      explained('Impact of Interest Rates', 'How much the fund is moved by interest rates.'),
      explained('Credit Quality Of Fund’s Portfolio', 'How sound the borrowers are.'),
    ],
    ratings_debt_v2: measured(
      'rolling_returns',
      'performance_consistency',
      'performance_relative_to_peers',
      'market_perception_of_portfolio_quality',
      'internal_view_on_credit_quality',
      'consistency_of_credit_quality',
      'insulation_from_interest_rate',
      'fund_size',
    ),
    ratings_indian_equity: equityMeasures,
    ratings_us_equity: equityMeasures,
    ratings_arbitrage: measured(
      'rolling_returns',
      'performance_consistency',
      'performance_relative_to_peers',
      'downside_protection',
      'fund_size',
    ),
    ratings_gold: [
      ...measured('long_term_performance'),
      ...measured('outperformance_consistency').map(row => ({...row, title: 'Outperformance Frequency'})),
      ...measured('fund_size'),
    ],
  },
  {
    id: 'catalogue',
    display: [
      [
        article(1, 'Understanding Debt Mutual Funds', 'understanding-debt-mutual-funds', 'a pile of coins'),
        article(
          2,
          'How do Debt Investments Work?',
          'how-do-debt-investments-work',
          'two people with a contract',
        ),
        article(3, 'Fixed Deposits Vs Debt Funds', 'fixed-deposit-v-s-debt-funds', 'a pair of scales'),
      ],
    ],
  },
];

const ABOUT = 'What do we think about this fund?';

const basicInfo = {
  id: 'basicinfo',
  scheme_name: name,
  amc_logo_url: facts.amc_logo_url,
  kv_sub_asset_class: facts.sub_asset_class,
  kv_asset_class: facts.asset_class,
};

/**
 * Turns an object into a list of id and value pairs, in the order in which the keys are written.
 */
const valued = (values: Record<string, string>) => Object.entries(values).map(([id, value]) => ({id, value}));

const goal = {
  id: 'goal',
  title: 'What is this fund for?',
  goal: valued({goal1: GOALS[0], goal2: GOALS[1], goal3: GOALS[2]}),
  attributes: valued({
    duration_mapping: DURATION,
    indicative_return: facts.indicative_return,
    lock_in: 'No Lock in',
  }),
};

/**
 * Used unchanged by three editions, so an edit here reaches all of them. Trailing returns are
 * strings with one decimal, 6 becoming "6.0", while the growth since launch stays a number.
 * Holdings are given as an object here, unlike in the tessel edition.
 */
const commonSections = [
  {
    id: 'fund_return',
    title: 'Fund Returns',
    heading: {year: 'Year', returns: 'Growth rate'},
    trailing_returns: {
      fund: {
        'Last 1 Year': facts.return1y.toFixed(1),
        'Last 3 Year': facts.return3y.toFixed(1),
        'Last 5 Year': facts.return5y.toFixed(1),
        'Last 10 Year': facts.return10y.toFixed(1),
        'Since Inception': GROWTH_SINCE_LAUNCH,
      },
    },
  },
  {
    id: 'scheme_information',
    scheme_information: {
      'Asset Management Company (AMC)': facts.amc_name,
      'Asset Class Type': facts.asset_class,
      'Inception Date': LAUNCHED,
      'Return Since Launch': GROWTH_SINCE_LAUNCH,
      'Latest Nav': facts.latest_nav,
      Benchmark: facts.benchmark,
      Objective: OBJECTIVE,
      Riskometer: facts.risk_level,
      'Standard Deviation': {
        'Std Dev (1yr)': facts.stddev1y,
        'Std Dev (3yr)': facts.stddev3y,
        'Std Dev (5yr)': facts.stddev5y,
      },
      Beta: {'Beta (3yr)': null, 'Beta (5yr)': null},
      'Sharpe Ratio': {'Sharpe Ratio (3yr)': 1.025, 'Sharpe Ratio (5yr)': null},
      YTM: facts.ytm,
      'Fund Manager': MANAGERS,
      'AUM (in Cr)': AUM_TEXT,
      Allocation: allocation,
      'Exit Load': EXIT_LOADS,
      'Minimum Investment Amount': {
        'First Investment': `Rs ${facts.first_investment_amount.toFixed(1)}`,
        SIP: `Rs ${facts.sip_min_amount.toFixed(1)}`,
      },
      'Expense Ratio': facts.expense_ratio,
    },
  },
  {id: 'holdings', heading: {company: 'Company', assets: 'Assets'}, holdings: debtHoldings},
];

/**
 * The two editions built here differ in nothing but the rating rows they pass in. The badges are
 * added to a copy, so basicInfo itself stays without them for the oldest edition.
 */
const goalSections = (kv_view: object[]) => [
  {...basicInfo, kv_view_value_v1: badges},
  {id: 'advisory', max_score: 5, about_this_fund: ABOUT, kv_view},
  goal,
  ...commonSections,
];

/**
 * Facts come first, then a score for every dimension, with 0 for the unrated, so a score would win
 * over a fact of the same name. The top-level holdings are debtHoldings as JSON, grouped by kind,
 * and not the list of single holdings in the tessel edition. The plain sections drop the id and
 * colour of each row and show the relative size as 3.2, where the other editions round to a whole
 * score of 4.
 */
export const fundFactsheetMock = {
  ...facts,
  ...Object.fromEntries(dimensions.map(dimension => [dimension, scores[dimension] ?? 0])),
  asset_allocation,
  holdings: JSON.stringify(debtHoldings),
  tessel_factsheet,
  sections_v2: goalSections([
    overall,
    ...[...debtMetrics, 'insulation_from_interest_rate' as const].map(metric => metricRow(metric)),
  ]),
  sections_v1: goalSections([overall, ...viewRows()]),
  sections: [
    {...basicInfo, ...verdict('Top Ranked')},
    {
      id: 'advisory',
      about_this_fund: ABOUT,
      kv_view: viewRows().map(({id, title, category_outlook, para}) => ({
        title,
        category_outlook: id === 'relative_fund_size' ? 3.2 : category_outlook,
        para,
      })),
    },
    ...commonSections,
  ],
};
