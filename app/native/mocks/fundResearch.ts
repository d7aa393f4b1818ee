/*
 * Holds canned answers about fund houses and the wording that goes with ratings. A rating runs
 * from 1, the worst, to 5, and rating - 1 is the index into each table of words, texts and colors.
 * The function opinion looks up one dimension in either metrics or views, and advisoryOpinionsMock
 * is the result of asking it for each dimension at each rating. Advice by category, badge pictures
 * and document links stand beside this and don't depend on it. The answers are computed at import,
 * so the tables they read must be defined above them.
 */
import {ASSETS, CONTENT, hexId} from './records';

/**
 * Handed over as both icon and logo, since this picture doesn't lie under the path that fundHouse
 * builds from a slug.
 */
const TEMPLETON_LOGO = `${CONTENT}/content/attachment/3120/franklin-templeton.png`;

/**
 * The icon fills two fields, amc_logo_url and new_amc_icon_url, and the logo only
 * new_amc_logo_url. When they are left out, both paths are built from the slug, so the slug has to
 * match the file names of the pictures.
 */
const fundHouse = (
  amcid: number,
  amc_code: string,
  slug: string,
  name: string,
  figures: {scheme_count: string; aum: string; top_fund_count: string},
  icon = `${ASSETS}/assets/amc/icon/${slug}.png`,
  logo = `${ASSETS}/assets/amc/logo/${slug}.png`,
) => ({
  amcid,
  amc_code,
  slug,
  name,
  amc_logo_url: icon,
  new_amc_icon_url: icon,
  new_amc_logo_url: logo,
  ...figures,
});

/**
 * A bare array without the envelope of api_version and data that the other answers have. Counts
 * and aum are strings here, whereas amcDetailsMock has a number and null.
 */
export const AmcListMockResponse = [
  fundHouse(0, 'B', 'aditya-birla-sun-life', 'Aditya Birla Sun Life AMC Ltd.', {
    scheme_count: '99',
    aum: '269498.704',
    top_fund_count: '162',
  }),
  fundHouse(1, 'CRF', 'canara-robeco', 'Canara Robeco Asset Management Co. Ltd.', {
    scheme_count: '22',
    aum: '63500.255',
    top_fund_count: '24',
  }),
  fundHouse(
    2,
    'FTI',
    'franklin-templeton',
    'Franklin Templeton Asset Management (India) Pvt. Ltd.',
    {scheme_count: '56', aum: '65286.016', top_fund_count: '17'},
    TEMPLETON_LOGO,
    TEMPLETON_LOGO,
  ),
];

const SAHARA = 'Sahara Mutual Fund';
const SAHARA_LOGO = `${CONTENT}/content/attachment/186/sahara.png`;

/**
 * Covers a house with gaps: aum, amc_ceo and amc_cio are null, so screens fed with this must do
 * without them.
 */
export const amcDetailsMock = {
  api_version: '1.0.0',
  context: null,
  data: {
    kind: 'amc',
    amc_id: 186,
    amc_code: '',
    amc_name: SAHARA,
    name: SAHARA,
    amc_seo_name: SAHARA,
    amc_slug: 'sahara',
    amc_trustee: 'Sahara Trustees Private Limited',
    amc_ceo: null,
    amc_cio: null,
    address: '4 Harbour Road, Mumbai 400001',
    amc_email: 'care@sahara.example',
    amc_phone: '022 4000 4186 / 1800 000 4186',
    url: 'https://www.sahara.example',
    amc_logo_url: SAHARA_LOGO,
    new_amc_icon_url: SAHARA_LOGO,
    new_amc_logo_url: SAHARA_LOGO,
    scheme_count: 103,
    aum: null,
  },
  id: hexId(0x7c1),
  method: 'amc.get',
};

/** What a fund is measured by. */
export const metrics = {
  advisory_expense_ratio: 'Expense Ratio',
  consistency_of_credit_quality: 'Consistency of Credit Quality',
  downside_protection: 'Downside Protection',
  downside_protection_measure: 'Downside Protection Measure',
  fund_size: 'Fund Size',
  insulation_from_interest_rate: 'Insulation from Interest Rate Changes',
  internal_view_on_credit_quality: 'Internal View on Credit Quality',
  long_term_performance: 'Long Term Performance',
  market_perception_of_portfolio_quality: 'Market Perception of Portfolio Quality',
  medium_term_performance: 'Medium Term Performance',
  outperformance_consistency: 'Outperformance Consistency',
  performance_consistency: 'Performance Consistency',
  performance_relative_to_peers: 'Performance Relative to Peers',
  rolling_returns: 'Rolling Returns',
  rolling_returns_1year_holding: 'Rolling Returns (1 Year Holding Period)',
  rolling_returns_3year_holding: 'Rolling Returns (3 Year Holding Period)',
  short_term_performance: 'Short Term Performance',
  upside_participation_measure: 'Upside Participation Measure',
  volatility_of_outperformance: 'Volatility of Outperformance',
};

/**
 * Taken from the keys of metrics, so a metric added there also joins Dimension, the sorted list
 * and the advisory opinions.
 */
export type Metric = keyof typeof metrics;

/**
 * Turns advisory_expense_ratio into expense-ratio and rolling_returns_1year_holding into
 * rolling-returns-1-year-holding. The dash before year has to be added separately because no
 * underscore stands between the digit and the word.
 */
export const metricIcon = (metric: Metric) =>
  metric.replace('advisory_', '').replace('year', '-year').replaceAll('_', '-');

const ratingWords = ['Poor', 'Neutral', 'Satisfactory', 'Good', 'Category Leader'];
const BEST = 5;

/**
 * For fund_size, a 4 gives the label Good and a sentence ending in 'has been Good', while a 5
 * gives the Category Leader sentence. A rating outside 1 to 5 doesn't throw: the label is empty
 * and the second sentence ends without its word.
 */
function metricOpinion(metric: Metric, rating: number) {
  const label = ratingWords[rating - 1] ?? '';
  const title = metrics[metric];
  // This one metric speaks of sensitivity to interest rates instead of its title, and its label is
  // put in lower case to fit the sentence.
  const isSensitivity = metric === 'insulation_from_interest_rate';
  const sentences = isSensitivity
    ? [
        'The fund is a category leader measured on its sensitivity to changes in interest rates',
        `The performance of the fund measured on its sensitivity to changes in interest rates is ${label.toLowerCase()}`,
      ]
    : [
        `The fund has been a Category Leader on the ${title} metric`,
        `The performance of the fund on a ${title} metric has been ${label}`,
      ];
  // Of the two sentences the first is for the best rating and the second for the rest.
  return {icon: metricIcon(metric), label, para: sentences[rating === BEST ? 0 : 1] ?? ''};
}

/**
 * This and the next text are set into the middle of sentences, so they start in lower case and
 * have no full stop.
 */
const history = 'history for analysis of the fund';
const preferLonger = 'prefer funds with a longer history';

/** What the service thinks of a fund, in words for each rating from 1 to 5. */
const views = {
  fund_performance: {
    labels: ['Consistently poor', 'Poor', 'Relatively moderate', 'Good', 'Consistently Good'],
    paras: [
      'The historical performance of the fund has been consistently poor',
      'The historical performance of the fund has been poor',
      'The historical performance of the fund has been OK',
      'The historical performance of the fund has been good',
      'The fund has performed well consistently over a period of time',
    ],
  },
  impact_of_interest_rates: {
    labels: ['Highest', 'High', 'Moderate', 'Low', 'Lowest'].map(level => `${level} Interest Rate Risk`),
    paras: ['very high', 'high', 'moderate', 'quite low', 'very low'].map(
      level => `When interest rates change, the impact on the value of the fund is ${level}`,
    ),
  },
  relative_fund_size: {
    labels: [],
    paras: [
      'Negligible within the category',
      'Small within the category',
      'Medium within the category',
      'Large within the category',
      'Category leader in size',
    ],
  },
  sub_asset_class_view: {
    labels: ['Poor', 'Relatively Poor', 'Neutral', 'Positive', 'Superior'],
    paras: ['an undesirable', 'a relatively poor', 'a neutral', 'a positive', 'a superior'].map(
      outlook => `The category has ${outlook} investment outlook`,
    ),
  },
  track_record: {
    labels: [],
    paras: [
      `The ${history} is insufficient, ${preferLonger}`,
      `The ${history} is short, ${preferLonger}`,
      `The ${history} is relatively moderate, ${preferLonger}`,
      `The ${history} is sufficient, with a good track record`,
      `The ${history} is extended, with an excellent track record`,
    ],
  },
  underlying_credit_attractiveness: {
    labels: ['Highest', 'High', 'Moderate', 'Low', 'Lowest'].map(level => `${level} Credit Risk`),
    paras: ['poor', 'lower', 'moderate', 'high', 'very high'].map(
      level => `Compared with other debt funds, the credit quality of the fund is ${level}`,
    ),
  },
} satisfies Record<string, {labels: string[]; paras: string[]}>;

/**
 * Views is checked with satisfies instead of a type annotation, which keeps its exact keys; with a
 * plain Record this union would widen to string.
 */
export type Dimension = Metric | keyof typeof views;

/**
 * Tells the compiler as well as the code which table to read: after a false answer the dimension
 * can only be a key of views. A key present in both tables would be treated as a metric.
 */
const isMetric = (dimension: Dimension): dimension is Metric => dimension in metrics;

/** How a rating from 1 to 5 is told. */
export function opinion(dimension: Dimension, rating: number) {
  if (isMetric(dimension)) return metricOpinion(dimension, rating);
  // The annotation gives the entries one common shape. The labels of relative_fund_size and
  // track_record are empty lists, so they yield an empty label with a real text: size at rating 3
  // says 'Medium within the category'.
  const {labels, paras}: {labels: string[]; paras: string[]} = views[dimension];
  return {icon: null, label: labels[rating - 1] ?? '', para: paras[rating - 1] ?? ''};
}

/**
 * Object.keys is typed as plain strings, hence the cast; it holds because the keys come from the
 * two tables that Dimension is made of.
 */
export const dimensions = [...Object.keys(metrics), ...Object.keys(views)].sort() as Dimension[];

/**
 * One color for each rating: 1 and 2 share the first, 3 has its own, and 4 and 5 share the last.
 */
export const ratingColors = ['#FF8D8D', '#FF8D8D', '#FFAB00', '#5FD4B8', '#5FD4B8'];

/**
 * The two extra entries are added before sorting, so color_code lands among the dimensions in
 * alphabetical order. The comparison never returns 0, which is fine as the keys are distinct.
 */
const opinionsOf = (rating: number) =>
  Object.fromEntries(
    [
      ...dimensions.map(dimension => [dimension, opinion(dimension, rating)] as const),
      ['color_code', ratingColors[rating - 1] ?? ''] as const,
      ['overall_score', ''] as const,
    ].sort(([a], [b]) => (a < b ? -1 : 1)),
  );

/**
 * The numbers become the string keys '1' to '5', so the entry for 4 holds the label Good under
 * fund_size.
 */
export const advisoryOpinionsMock = Object.fromEntries(
  [1, 2, 3, 4, 5].map(rating => [rating, opinionsOf(rating)]),
);

const LONG_TERM = 'for investment objectives of 10-15 years or longer, and of 5 years at the least';
const SHORT_TERM = 'for investment objectives of 1-5 years or longer';
const BEATS_INFLATION = 'growth that beats inflation over the long term';

/**
 * This and the next text begin with a verb because the advice below puts them after 'Funds of this
 * category'. A purpose worded differently would break that sentence.
 */
const equity = `provide ${BEATS_INFLATION}, ${LONG_TERM}`;
const debt = `provide relative safety of capital with growth at par with inflation, ${SHORT_TERM}`;

/** What the funds of each category are good for. */
const purposes: [assetClass: string, subAssetClass: string, purpose: string][] = [
  ['EQUITY', 'TAX_SAVING', `provide tax saving together with ${BEATS_INFLATION}, ${LONG_TERM}`],
  ['EQUITY', 'FLEXI_CAP', equity],
  ['EQUITY', 'LARGE_AND_MID_CAP', equity],
  ['EQUITY', 'VALUE', equity],
  ['DEBT', 'OVERNIGHT', debt],
  ['DEBT', 'LIQUID', debt],
  ['DEBT', 'ULTRA_SHORT', debt],
  ['DEBT', 'MONEY_MARKET', debt],
  ['DEBT', 'FLOATER', debt],
  ['DEBT', 'TARGET_MATURITY_FUND', debt],
  ['DEBT', 'ARBITRAGE', debt],
  [
    'INTERNATIONAL_EQUITY',
    'US_EQUITY',
    'provide exposure to international markets, for a duration that is specific to the category',
  ],
  [
    'PRECIOUS_METALS',
    'GOLD',
    `provide ${BEATS_INFLATION}, for a duration that is specific to the chosen fund`,
  ],
  ['EQUITY', 'LARGE_CAP', equity],
];

const INDENT = ' '.repeat(8);
/**
 * Starts with the indent because it is appended to advice, which ends in a line break. It contains
 * a link in HTML, so whatever shows the text has to handle markup.
 */
const NO_DIVIDENDS = `${INDENT}Choose growth over the dividend option of a fund, because <a href="/articles/dividend-option">dividends are taxed at a higher rate than withdrawals</a>.\n`;

/**
 * Only the best rating has opinions here; a lookup for another rating finds no entry.
 */
export const categoryOpinionMock = {
  api_version: '1.0.0',
  context: null,
  data: [
    {
      fund_recommendation_rating: BEST,
      badge: 'Kovantra Recommended',
      opinion: purposes.map(([asset_class_code, sub_asset_class_code, purpose]) => {
        // Makes 'large and mid cap mutual funds' out of LARGE_AND_MID_CAP. Abbreviations lose
        // their capitals too, so US_EQUITY becomes 'us equity mutual funds'.
        const category = `${sub_asset_class_code.toLowerCase().replaceAll('_', ' ')} mutual funds`;
        const advice = `This fund is recommended for investment within ${category}.\n${INDENT}Funds of this category ${purpose}.\n`;
        // Both texts share the same advice, and the one without growth adds the sentence on
        // dividends.
        return {
          asset_class_code,
          sub_asset_class_code,
          kovantra_opinion_with_growth: advice,
          kovantra_opinion_without_growth: advice + NO_DIVIDENDS,
        };
      }),
    },
  ],
  id: 'CannedCategoryViews1',
  method: 'category_opinions.get',
};

/**
 * The keys are the badge names that badgeImage and verdict accept, so a new badge needs its
 * picture here first. The badge in categoryOpinionMock is a plain string that isn't checked
 * against them.
 */
const badgeImages = {
  'Kovantra Recommended': '4272/kovantra_recommended.png',
  'Top Ranked': '4271/top_ranked.png',
  'Not Recommended': '4273/not_recommended.png',
};

export const badgeImage = (badge: keyof typeof badgeImages) =>
  `${CONTENT}/content/attachment/${badgeImages[badge]}`;

/** The service's verdict on a fund, with its picture. */
export const verdict = (badge: keyof typeof badgeImages) => ({
  kv_view_value: badge,
  kv_view_value_logo_url: badgeImage(badge),
});

/**
 * Already contains a question mark, so further parameters are joined with an ampersand. The type
 * tells the papers apart: 1 for sia_url, 2 for sid_url and 3 for kim_url.
 */
const REGULATOR_PAGE = 'https://regulator.example/sebiweb/other/OtherAction.do?doGetFundDetails=yes';
/**
 * The two links built on this don't contain the house number and are the same for all houses.
 */
const ASSOCIATION = 'https://funds-association.example/investor-corner/online-center';

/** Where the papers of a fund house's schemes are published; the regulator has a number for each. */
export const documentLinks = (house: number) => ({
  sid_url: `${REGULATOR_PAGE}&type=2&mfId=${house}`,
  sia_url: `${REGULATOR_PAGE}&type=1&mfId=${house}`,
  kim_url: `${REGULATOR_PAGE}&type=3&mfId=${house}`,
  factsheet_url: `${ASSOCIATION}/trackmfinvestment.html`,
  portfolio_disclosure_url: `${ASSOCIATION}/portfoliodisclosure`,
});
