/*
 * Holds the catalogue of investment plans on offer, each with a code, a name and a block of
 * descriptive metadata or null. Small builders supply the parts that several plans share, such as
 * titles, card images, feature flags and recommended funds, and the template builder then sorts
 * the metadata keys. Lists of fund classes are put together from shorter lists, so a change to one
 * of those reaches each plan that spreads it. The cash management plan is also exported by itself,
 * as the same object that stands in the catalogue.
 */
import {debtFunds, equityFunds, type FundSchemeRecord, funds, recommendedFunds} from './funds';
import {CONTENT, SITE} from './records';

/**
 * Orders entries by key length, then by character code, so lockIn (6) comes before returns (7),
 * and duration comes before subTitle although both have 8. Keys of one object are distinct, so a
 * tie never has to return 0. The order survives Object.fromEntries because string keys that don't
 * look like integers keep their insertion order.
 */
const byLength = ([a]: [string, unknown], [b]: [string, unknown]) => a.length - b.length || (a < b ? -1 : 1);

/** A plan that the service offers. What describes it is kept with the short names first. */
const template = (code: string, name: string, meta?: object) => ({
  code,
  name,
  meta: meta ? Object.fromEntries(Object.entries(meta).sort(byLength)) : null,
});

/** How older templates name themselves. */
const named = (code: string, title: string) => ({
  key: code,
  code,
  title,
  humanizedName: title,
  isDefaultOffering: true,
});

/**
 * Gives the open and the closed card the same picture, so a plan needs only one number and file
 * name.
 */
const cardImage = (number: number, file: string) => {
  const image = `${CONTENT}/content/attachment/${number}/${file}.png`;
  return {openCardImg: image, closedCardImg: image};
};

/**
 * Reduces a fund record to what a plan shows of it, with the id as a string. The link turns each
 * run of characters other than letters, digits and underscores into one hyphen, so a name ending
 * in "(G)" ends in "-g-". The sub-asset class Floater is shown as Floating Rate here, while the
 * class lists below keep Floater.
 */
const recommendation = ({id, code, name, logo_url, asset_class, sub_asset_class}: FundSchemeRecord) => ({
  id: String(id),
  code,
  name,
  logo_url,
  web_link: `${SITE}/mutual-fund/${name.toLowerCase().replace(/\W+/g, '-')}`,
  asset_class_name: asset_class.name,
  sub_asset_class_name: sub_asset_class.name === 'Floater' ? 'Floating Rate' : sub_asset_class.name,
});

/**
 * Written out by hand in the shape that recommendation returns, including the trailing hyphen its
 * link rule would give. The logo is borrowed from the gold fund.
 */
const arbitrageFund = {
  id: '24101',
  code: '24101',
  name: 'Kotak Arbitrage Fund (G)',
  logo_url: funds.gold.logo_url,
  web_link: `${SITE}/mutual-fund/kotak-arbitrage-fund-g-`,
  asset_class_name: 'debt',
  sub_asset_class_name: 'Arbitrage',
};

/**
 * Only the last part of each label: equityClasses puts "Sectoral / Thematic - " in front, in this
 * order.
 */
const sectors = [
  'BFSI',
  'Commodities',
  'Consumption',
  'Energy',
  'ESG',
  'Infra',
  'Manufacturing',
  'MNC',
  'Pharma and Healthcare',
  'PSU',
  'Quant',
  'Services',
  'Ethical',
  'Special Situations',
  'Technology',
];

/**
 * Extra classes go in after Diversified and before Index Funds, not at the end. Without any there
 * are 28 names, 15 of them from the sectors; with US Equity there are 29. Each call returns a new
 * array.
 */
const equityClasses = (...more: string[]) => [
  'Large Cap',
  'Mid Cap',
  'Small Cap',
  'Diversified',
  ...more,
  'Index Funds',
  ...sectors.map(sector => `Sectoral / Thematic - ${sector}`),
  'Aggressive Hybrid',
  'Arbitrage',
  'Conservative Hybrid',
  'Dynamic Asset Allocation or Balanced Advantage',
  'Equity Savings',
  'Multi Asset Allocation',
  'International - Others',
  'International - Sectoral / Thematic',
];

/**
 * Kept apart from equityClasses because some plans list these four with Large Cap alone, while
 * others add them to the full equity list.
 */
const broadClasses = ['Focused', 'Flexi Cap', 'Large & Mid Cap', 'Value'];

const debtClasses = [
  'Banking and PSU',
  'Corporate Bond',
  'Credit Risk',
  'Dynamic Bond',
  'Floater',
  'Gilt',
  'Gilt with 10 year Constant duration',
  'Liquid',
  'Long Duration',
  'Low Duration',
  'Medium Term',
  'Medium to Long Duration',
  'Money Market',
  'Overnight',
  'Short Term',
  'Ultra Short',
];

/**
 * Used as a whole by the short-term plans and spread into reserveClasses, so a class added here
 * also reaches the long-term and Cobaltis lists.
 */
const shortDebtClasses = ['Floater', 'Money Market', 'Ultra Short'];
const reserveClasses = ['Gold', 'Liquid', ...shortDebtClasses];
const cashClasses = ['Liquid', 'Overnight', 'Arbitrage'];
/**
 * Comes to 38 names: 29 equity, 4 broad and 5 reserve classes. Both Cobaltis plans hold this very
 * array, since sorting the metadata moves keys but doesn't copy values, so changing it through one
 * plan would change the other.
 */
const cobaltisClasses = [...equityClasses('US Equity'), ...broadClasses, ...reserveClasses];
const allAssets = ['Equity', 'Precious Metals', 'Debt', 'Hybrid', 'International Equity'];

/**
 * This object and the two below are shared by reference among the plans that name them. A plan
 * that needs one more flag spreads the object into a new one, as ala_carte does, and leaves the
 * shared one alone.
 */
const target = {is_target_supported: true};
const switchAndTarget = {is_switch_supported: true, is_target_supported: true};
const transfers = {is_stp_supported: true, is_swp_supported: true, is_target_supported: true};
/**
 * Only the stp flag varies between the overseas plans. The overseas builder passes false, and
 * long_term_wealth_us passes a complete new set with true, because its own supportedFeatures
 * replaces the default object and isn't merged into it.
 */
const overseasFeatures = (is_stp_supported: boolean) => ({
  isFundTypeEquity: true,
  is_stp_supported,
  is_swp_supported: true,
  isUSCanadaOffering: true,
  isAlaCarteSupported: false,
  is_target_supported: true,
  is_increasing_sip_supported: true,
  is_asset_allocation_supported: false,
  isTaxOptimizedWithdrawFlowEnabled: true,
});

/**
 * Some of these texts serve two plans: this one appears in the overseas and the local emergency
 * fund, and the next two are shared between an overseas plan and its local counterpart in the same
 * way.
 */
const SAFETY = 'Liquidity and security of capital to hold savings for unforeseen events.';
const DEBT_GROWTH = 'Achieve short term growth, which is above FD growth rates, through debt funds.';
const BEST_ELSS = 'Best ELSS funds within ELSS as a category';
const SECURE_RETURNS = 'Enhance your one time investment returns while staying secure';
const ALGORITHMS =
  'Our algorithms will suggest the best asset allocation & the right funds and automatically rebalance your portfolio';

/**
 * The two protection plans differ here only in their code and in isDeprecated, which is true for
 * principal_protection_us and false for principal_protection. Features and subtitles are added
 * where the result is spread.
 */
const protection = (code: string) => ({
  key: code,
  code,
  title: 'Principal Protection & Growth',
  description: 'Alternate to FDs, Large one-time investments',
  infoHeading: 'Best used for:',
  isSingleton: true,
  isDeprecated: code === 'principal_protection_us',
  humanizedName: 'Principal Protection & Growth',
  assetsCanBeMoved: false,
  isDefaultOffering: true,
});

/** For residents of the US and Canada. */
const overseas = (code: string, name: string, own: object) =>
  template(code, name, {
    ...named(code, name),
    isSingleton: true,
    isDeprecated: true,
    assetsCanBeMoved: false,
    supportedFeatures: overseasFeatures(false),
    ...own,
  });

/**
 * Limits the plan to the DEFENCE segment and marks it deprecated; the title doubles as the plan's
 * name.
 */
const defence = (code: string, title: string) =>
  template(code, title, {...named(code, title), isDeprecated: true, applicableSegments: ['DEFENCE']});

/**
 * Writes the same position under both spellings of the key, so the two can't drift apart. Equity
 * has 1, debt 2 and liquid 3.
 */
const place = (number: number) => ({displayOrder: number, display_order: number});

/**
 * The info points repeat the duration, returns and lock-in as text, so a change to one of those
 * fields has to be made there too. The recommended funds follow the order of cashClasses: liquid,
 * overnight, arbitrage. It has to be defined before the catalogue, which takes it in as a finished
 * object.
 */
export const cashManagement = template('cash_management_plan', 'Cash Management', {
  ...named('cash_management_plan', 'Cash Management'),
  lockIn: 'No lock-in',
  returns: '3-6%',
  duration: '7 - 180 days',
  subTitle: 'Park your cash until you decide what to do next',
  assetClass: ['Debt', 'Hybrid'],
  infoPoints: ['7-180 days Recommended duration', '3-6% Historical growth', 'No lock-in'],
  description: 'It pays to be emergency-ready',
  isDeprecated: false,
  subAssetClass: cashClasses,
  recommendedFunds: [recommendation(funds.liquid), recommendation(funds.overnight), arbitrageFund],
  supportedFeatures: target,
});

/**
 * No code occurs twice, so a plan can be looked up by its code; names do repeat, as with the two
 * called Cobaltis. Entries given only a code and a name have null metadata, which a reader must
 * allow for. The entries for principal_protection and elss are written as plain objects, so their
 * keys keep the written order and skip the sorting. The order of the array isn't the display
 * order: equity has position 1 but stands near the end.
 */
export const offeringTemplates = [
  template('financial_freedom', 'Dunmere'),
  template('indian_education', 'Halcyra'),
  template('crorepati', 'Talvio'),
  template('milestone_short_term', 'Milestone Short Term', {
    assetClass: ['Debt'],
    subAssetClass: shortDebtClasses,
    supportedFeatures: target,
  }),
  template('independent_income', 'Independent Income Account', {supportedFeatures: target}),
  {
    code: 'principal_protection',
    name: 'Principal Protection & Growth',
    meta: {
      is_goal: false,
      ...protection('principal_protection'),
      is_default: true,
      plan_description: SECURE_RETURNS,
      subTitle: SECURE_RETURNS,
      supportedFeatures: transfers,
    },
  },
  template('wealth_accelerator', 'Wealth Accelerator', {isDeprecated: true, supportedFeatures: target}),
  template('secure_growth', 'Secure Growth', {
    returns: '3-6%',
    assetClass: ['Debt'],
    isDeprecated: true,
    subAssetClass: shortDebtClasses,
    recommendedFunds: debtFunds.map(recommendation),
    supportedFeatures: target,
  }),
  template('long_term_wealth_large', 'Long Term Wealth Large', {
    assetClass: ['Equity', 'Precious Metals', 'Debt'],
    subAssetClass: ['Large Cap', ...broadClasses, ...reserveClasses],
    supportedFeatures: target,
  }),
  template('principal_protection_us', 'Principal Protection & Growth', {
    ...protection('principal_protection_us'),
    supportedFeatures: transfers,
  }),
  template('milestone_long_term', 'Milestone Long Term', {
    assetClass: ['Equity'],
    subAssetClass: ['Large Cap', ...broadClasses],
    supportedFeatures: target,
  }),
  template('milestone_ultra_short_term', 'Milestone Ultra Short Term', {
    returns: '3-6%',
    supportedFeatures: target,
  }),
  template('fixed_maturity_plan', 'Fixed Maturity Plan', {
    key: 'fixed_maturity_plan',
    code: 'fixed_maturity_plan',
    title: 'Fixed Maturity Plan',
    subTitle: 'Fixed Maturity Plan',
    humanizedName: 'Fixed Maturity Plan',
    ...cardImage(1101, 'fixed-maturity'),
    supportedFeatures: {is_investment_supported: false, is_withdrawal_supported: false},
  }),
  {
    code: 'elss',
    name: 'Tax Saver',
    meta: {
      lockIn: '3 years',
      displayOrder: 4,
      duration: '5+ years',
      subTitle: BEST_ELSS,
      assetClass: ['Equity'],
      subAssetClass: ['Tax Saving'],
      recommendedFunds: [funds.taxSaving, funds.taxSavingKotak].map(recommendation),
    },
  },
  overseas('emergency_fund_us', 'Emergency Fund', {returns: '3-6%', subTitle: SAFETY}),
  overseas('tax_saver_plan_us', 'Tax Saver', {
    title: 'Tax Saver Plan',
    humanizedName: 'Tax Saver Plan',
    lockIn: '3 years',
    duration: '5+ years',
    subTitle: BEST_ELSS,
  }),
  overseas('short_term_money_us', 'Short Term Money', {subTitle: DEBT_GROWTH}),
  overseas('long_term_wealth_us', 'Long Term Wealth', {supportedFeatures: overseasFeatures(true)}),
  template('lifestyle_goals', 'Skylen'),
  template('child_crorepati', 'Sproutel'),
  template('emergency_fund', 'Emergency Money', {isDeprecated: true}),
  template('overseas_education', 'Verimont', {isDeprecated: false, ...cardImage(1102, 'education')}),
  template('cobaltis_plus', 'Cobaltis', {
    title: 'Cobaltis',
    lockIn: 'No lock-in',
    returns: '14-16%',
    duration: '5+ Years',
    subTitle: 'Grow your wealth. Recommended for 5+ years',
    assetClass: ['Equity', 'Precious Metals', 'Debt', 'Hybrid'],
    isPlanOnly: false,
    description: 'Grow your wealth, diversify portfolio',
    infoHeading: 'Advantages:',
    isSingleton: true,
    isDeprecated: true,
    humanizedName: 'Cobaltis',
    subAssetClass: cobaltisClasses,
    parentTemplate: 'EQUITY',
    assetsCanBeMoved: true,
    planNameTemplate: '',
    yearlyReturnRate: 0.14,
    isDefaultOffering: true,
    isNetStatsEnabled: true,
    supportedFeatures: {
      isFundTypeEquity: true,
      is_target_supported: true,
      isFundTypeMixedEquity: true,
      is_asset_allocation_supported: true,
      isTaxOptimizedWithdrawFlowEnabled: true,
    },
  }),
  template('external', 'External Portfolio', {isDeprecated: 'true'}),
  defence('defence_crore', 'Wendrake'),
  defence('defence_retire', 'Mirrowen'),
  template('ala_carte_us', 'Core Mutual Fund Portfolio', {
    ...named('ala_carte_us', 'Core Mutual Fund Portfolio'),
    subTitle: 'All your mutual fund investments at one place',
    description: ALGORITHMS,
    isDeprecated: false,
    supportedFeatures: target,
  }),
  template('ala_carte', 'Core Mutual Fund Portfolio', {
    ...named('ala_carte', 'Core Mutual Fund Portfolio'),
    ...cardImage(1103, 'core'),
    assetClass: allAssets,
    isSingleton: true,
    isDeprecated: false,
    subAssetClass: [...equityClasses('US Equity'), ...debtClasses, 'Gold', ...broadClasses, 'Money Market'],
    recommendedFunds: recommendedFunds.map(recommendation),
    supportedFeatures: {...switchAndTarget, isTaxOptimizedWithdrawFlowEnabled: true},
  }),
  template('debt', 'Short Term Money', {
    ...place(2),
    subTitle: DEBT_GROWTH,
    assetClass: ['Debt'],
    isDeprecated: true,
    subAssetClass: debtClasses,
    recommendedFunds: debtFunds.map(recommendation),
    supportedFeatures: target,
  }),
  template('solvane_alacarte_nri', 'Your Choice of Funds', {
    ...named('solvane_alacarte_nri', 'Your Choice of Funds'),
    ...cardImage(1104, 'choice'),
    subTitle:
      'Best equity mutual funds for your long term goals with inflation-beating growth while managing risk',
    assetClass: ['Equity', 'International Equity', 'Debt', 'Hybrid', 'Solution Oriented', 'Precious Metals'],
    description: ALGORITHMS,
    isSingleton: true,
    isDeprecated: true,
    analyticsName: 'Core Mutual Fund Portfolio',
    subAssetClass: [...equityClasses('US Equity'), ...debtClasses, 'Gold'],
    parentTemplate: 'equity',
    assetsCanBeMoved: false,
    yearlyReturnRate: 0.122,
    supportedFeatures: {
      is_swp_supported: false,
      canNotWithdrawAll: false,
      is_target_supported: true,
      isFundTypeMixedEquity: false,
      is_investment_supported: true,
      is_withdrawal_supported: true,
      is_increasing_sip_supported: true,
      isTaxOptimizedWithdrawFlowEnabled: true,
    },
    ycofSearchPlaceholderText: 'Search all mutual funds',
  }),
  template('cobaltis', 'Cobaltis', {
    subTitle: 'Achieve long term growth through equity with greater sub-asset class diversification',
    assetClass: allAssets,
    isDeprecated: true,
    subAssetClass: cobaltisClasses,
    recommendedFunds: recommendedFunds.map(recommendation),
    supportedFeatures: switchAndTarget,
  }),
  template('equity', 'Long Term Wealth', {
    ...place(1),
    returns: '10-12%',
    subTitle: 'Achieve long term inflation-beating growth through equity while managing risk',
    assetClass: ['Equity', 'Hybrid'],
    infoPoints: ['5+ Years', '10-12% Historical returns', 'No lock-in'],
    isDeprecated: true,
    subAssetClass: [...equityClasses(), ...broadClasses],
    recommendedFunds: equityFunds.map(recommendation),
    supportedFeatures: switchAndTarget,
  }),
  cashManagement,
  template('liquid', 'Emergency Fund', {
    ...place(3),
    returns: '3-6%',
    subTitle: SAFETY,
    assetClass: ['Debt', 'Hybrid'],
    description: 'Easy liquidity (1 working day withdrawal)',
    isDeprecated: false,
    subAssetClass: cashClasses,
    recommendedFunds: [funds.liquid, funds.overnight].map(recommendation),
    yearlyReturnRate: 0.06,
    supportedFeatures: target,
  }),
];
