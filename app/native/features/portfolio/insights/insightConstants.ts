import {baseColors} from '#/components/primary/vantile/baseColors';
import {ASSET_HOST, VIDEO_EMBED_HOST} from '#/services/config';

/** What analytics is told about the advisory tab's first look. */
export const ADVISORY_PROPERTY_VARIANT_A = 'variant_a';
export const ADVISORY_PROPERTY_CONTROL = 'control';

// Investors by how lately they invested
export const NEW_USER = 'NEW_USER';
export const DORMANT_USER = 'DORMANT_USER';
export const ENGAGED_USER = 'ENGAGED_USER';
export const NEW_EXPERIMENT_ZERO_STATE_USER = 'NEW_EXPERIMENT_ZERO_STATE_USER';

// Kinds of instructions
export const ONE_TIME = 'one_time';
export const BSE_SIP = 'bse_sip';
export const DIRECT_SIP = 'direct_sip';

export const AMA_QUESTION_LIST = [
  'How will inflation impact me?',
  'Is my portfolio beating inflation?',
  'Why do I need asset allocation?',
];

// Milestones of wealth

export const MILESTONE_POINTS = {
  '0': 0,
  '1L': 100_000,
  '2L': 200_000,
  '5L': 500_000,
  '10L': 1_000_000,
  '20L': 2_000_000,
  '50L': 5_000_000,
  '1Cr': 10_000_000,
  '5Cr': 50_000_000,
  '10Cr': 100_000_000,
  '20Cr': 200_000_000,
};
export type Milestone = keyof typeof MILESTONE_POINTS;

/** For investors who have only begun. */
export const MILESTONE_POINTS_ZERO_STATE = {'0': 0, '1Cr': 10_000_000};

export const START = 'start';
export const LAKH = 'lakh';
export const LAKHS = 'lakhs';
export const CRORE = 'crore';
export const CRORES = 'crores';
export const INVEST_LUMPSUM = 'Invest lumpsum';
export const REACH_YOUR_MILESTONE_FASTER = 'Reach your milestone faster';

// Health of the SIPs

export const HEALTHY = 'Healthy';
export const HEALTHY_SIP_TITLE = 'invested in healthy funds';
export const UNHEALTHY = 'Unhealthy';
export const FIX_SIP = 'Fix SIP';
export const UNHEALTHY_CTA_TEXT = 'Fix';
export const NO_SIP = 'No SIP';
export const NO_SIP_TITLE = 'No active SIPs';
export const NO_SIP_CTA_TEXT = 'Invest';

export const CATEGORY = 'category';
export const CATEGORY_SHEET_TITLE = 'Not recommended category';
export const CATEGORY_SHEET_SUB_TEXT =
  'These funds are not recommended because our expert advisors consider their category to be risky.';
export const FUND = 'fund';
export const FUND_SHEET_TITLE = 'Not recommended funds';
export const FUND_SHEET_SUB_TEXT =
  'These funds are not recommended for investment in FY ‘25 due to underperformance in one or more of our rating parameters.';
export const NON_INVESTABLE = 'non_investable';
export const NON_INVESTABLE_SHEET_TITLE = 'Ineligible funds or amounts';
export const NON_INVESTABLE_SHEET_SUB_TEXT =
  'Some of these funds have either stopped taking new investments or have changed the rules on the amounts you can invest with them.';

// Time to cash

export const ONE_DAY = 'one-day';
export const TWO_TO_THREE_DAYS = 'two-to-three-days';
export const FIVE_TO_SEVEN_DAYS = 'five-to-seven-days';
export const TEN_TO_FIFTEEN_DAYS = 'ten-to-fifteen-days';
export const LOCKED_IN = 'locked-in';

export const ONE_DAY_KEY = 'ONE_DAY';
export const TWO_TO_THREE_DAYS_KEY = 'TWO_TO_THREE_DAYS';
export const FIVE_TO_SEVEN_DAYS_KEY = 'FIVE_TO_SEVEN_DAYS';
export const TEN_TO_FIFTEEN_DAYS_KEY = 'TEN_TO_FIFTEEN_DAYS';
export const LOCKED_IN_KEY = 'LOCKED_IN';

export const FIXED_DEPOSIT = 'Fixed Deposit';
export const MUTUAL_FUNDS_DEBT_FUNDS = 'Debt funds';
export const MUTUAL_FUNDS_EQUITY = 'Equity funds';
export const MUTUAL_FUNDS_ELSS = 'ELSS funds';
/** The class of the ELSS funds. */
export const TAX_SAVING = 'TAX_SAVING';

export const ONE_DAY_BUCKET_DESC =
  'These funds come from your Fixed Deposit, offering high safety. However, withdrawal before maturity might attract penalties.';
export const TWO_TO_THREE_DAYS_BUCKET_DESC =
  'These funds come from different products like Debt funds, Stocks and NPS Tier-2.';
export const FIVE_TO_SEVEN_DAYS_BUCKET_DESC =
  'These funds come from Equity mutual funds and units from ELSS funds that have matured.';
export const TEN_TO_FIFTEEN_DAYS_BUCKET_DESC =
  'These funds are from your PMS investments. Liquidity is subject to the specific terms and conditions of the PMS provider.';
export const LOCKED_IN_BUCKET_DESC =
  'These products either have a maturity date (ELSS funds and PPF) or are difficult to liquidate quickly (Real Estate)';

const timeline = (time: string, codes: string) =>
  codes
    .trim()
    .split(/\s+/)
    .map(code => [code, time]);

/** How soon a kind of fund, a product or a product group is cash. */
export const LIQUIDITY_TIMELINES: Record<string, string> = Object.fromEntries([
  ...timeline(ONE_DAY, 'BANK_FIXED_DEPOSITS BANK_ACCOUNTS'),
  ...timeline(
    TWO_TO_THREE_DAYS,
    `NPS_TIER_2 STOCKS
    LIQUID OVERNIGHT OVERNIGHT_FUND MONEY_MARKET ARBITRAGE FLOATER FLOATING_RATE
    ULTRA_SHORT ULTRA_SHORT_DURATION LOW_DURATION SHORT_TERM SHORT_DURATION MEDIUM_TERM MEDIUM_DURATION
    MEDIUM_TO_LONG_DURATION LONG_DURATION DYNAMIC_BOND CORPORATE_BOND CREDIT_RISK CREDIT_RISK_FUND
    BANKING_AND_PSU BANKING_AND_PSU_FUND GILT GILT_WITH_10Y_CONSTANT_DURATION
    FIXED_MATURITY_PLAN TARGET_MATURITY_PLAN`,
  ),
  ...timeline(
    FIVE_TO_SEVEN_DAYS,
    `LARGE_CAP LARGE_AND_MID_CAP MID_CAP SMALL_CAP MULTI_CAP FLEXI_CAP DIVERSIFIED FOCUSED VALUE CONTRA
    DIVIDEND_YIELD INDEX_FUNDS ETFS_FUND FOFS_DOMESTIC GOLD SOLUTION_ORIENTED
    MULTI_ASSET_ALLOCATION DYNAMIC_ASSET_ALLOCATION_OR_BALANCED_ADVANTAGE
    CONSERVATIVE_HYBRID AGGRESSIVE_HYBRID EQUITY_SAVINGS
    US_EQUITY INTERNATIONAL_SECTORAL_THEMATIC INTERNATIONAL_OTHERS
    SECTORAL_THEMATIC_BFSI SECTORAL_THEMATIC_BUSINESS_CYCLE SECTORAL_THEMATIC_COMMODITIES
    SECTORAL_THEMATIC_CONSUMPTION SECTORAL_THEMATIC_ENERGY SECTORAL_THEMATIC_ESG SECTORAL_THEMATIC_ETHICAL
    SECTORAL_THEMATIC_INFRA SECTORAL_THEMATIC_MANUFACTURING SECTORAL_THEMATIC_MNC
    SECTORAL_THEMATIC_PHARMA_AND_HEALTHCARE SECTORAL_THEMATIC_PSU SECTORAL_THEMATIC_QUANT
    SECTORAL_THEMATIC_SERVICES SECTORAL_THEMATIC_SPECIAL_SITUATIONS SECTORAL_THEMATIC_TECHNOLOGY`,
  ),
  ...timeline(TEN_TO_FIFTEEN_DAYS, 'PMS'),
  ...timeline(
    LOCKED_IN,
    `TAX_SAVING CHILDRENS_FUND RETIREMENT_FUND REAL_ESTATE_FUND OTHER_FUND
    PPF EPF GENERAL_PROVIDENT_FUND NPS_TIER_1 NSC SUKANYA_SAMRIDHI_YOJNA SENIOR_CITIZEN_SAVING_SCHEME
    LAND COMMERCIAL_REAL_ESTATE RESIDENTIAL_REAL_ESTATE`,
  ),
]);

/** Labels whose words wouldn't read well when they are made from their codes. */
export const DISPLAY_NAMES: Record<string, string> = {
  NPS_TIER_1: 'NPS-1',
  NPS_TIER_2: 'NPS-2',
  EPF: 'EPF',
  NSC: 'NSC',
  PPF: 'PPF',
  [MUTUAL_FUNDS_ELSS]: 'ELSS Funds',
  PMS: 'PMS',
};

// Asset classes

export type AssetClassDetails = {title: string; description: string; color: string};

export const ASSET_CLASS_MAPPINGS: Record<string, AssetClassDetails> = {
  DEBT: {
    title: 'Debt',
    description:
      'Focus on fixed-income securities like bonds and treasury bills. These lower-risk funds offer stable, moderate returns.',
    color: baseColors.apple_green,
  },
  EQUITY: {
    title: 'Equity',
    description:
      'Invest in company stocks, aiming for high long-term returns. Ideal for growth-oriented investors seeking higher-risk opportunities.',
    color: baseColors.blue_600,
  },
  HYBRID: {
    title: 'Hybrid',
    description: 'A mix of equity and debt instruments.',
    color: baseColors.hybrid_purple,
  },
  INTERNATIONAL_EQUITY: {
    title: 'International Equity',
    description:
      'Invest in stocks of global companies, providing diversification and exposure to international markets.',
    color: baseColors.deep_cerise,
  },
  OTHER: {
    title: 'Other',
    description: 'Miscellaneous or uncategorized investments.',
    color: baseColors.acid_green,
  },
  PRECIOUS_METALS: {
    title: 'Precious Metals',
    description:
      'Specialize in gold, silver, or mining companies. Often used as a hedge against inflation or economic uncertainty.',
    color: baseColors.tiffany_blue,
  },
  SOLUTION_ORIENTED: {
    title: 'Solution Oriented',
    description: 'Investments aimed at specific goals like retirement.',
    color: baseColors.tenne,
  },
  REAL_ESTATE: {
    title: 'Real Estate',
    description: 'Investments in properties and real estate assets.',
    color: baseColors.medium_slate_blue,
  },
};

export const ASSET_ALLOCATION_QUESTION = 'What is asset allocation?';
export const ASSET_ALLOCATION_ANSWER =
  'Asset allocation is an investment strategy that balances risk and growth by distributing investments across different asset classes. Each asset class varies in risk and return, helping to minimize portfolio risk by leveraging their correlations. This strategy ensures a more stable and diversified approach to achieving financial goals.';

// Direct and regular plans

export const REGULAR_TITLE = 'Regular';
export const REGULAR_SMALL = 'regular';
export const DIRECT_TITLE = 'Direct';
export const DIRECT_SMALL = 'direct';
export const NEW = 'New';
export const CURRENT = 'Current';
export const REGULAR_DESCRIPTION = 'We earn commissions from AMCs';
export const DIRECT_DESCRIPTION = 'We dont earn commissions from AMCs';

/** The recommended portfolio's return and the inflation of each year, both in percent. */
export const KOVANTRA_VS_INFLATION_DATA = [
  {end_date: '2025-03-31', fy_inflation_rate: '4.4', xirr: 9.6},
  {end_date: '2024-03-31', fy_inflation_rate: '5.04', xirr: 38.2},
  {end_date: '2023-03-31', fy_inflation_rate: '5.21', xirr: -0.9},
  {end_date: '2022-03-31', fy_inflation_rate: '4.89', xirr: 20.9},
  {end_date: '2021-03-31', fy_inflation_rate: '4.21', xirr: 63.6},
  {end_date: '2020-03-31', fy_inflation_rate: '4.21', xirr: -24.4},
  {end_date: '2019-03-31', fy_inflation_rate: '3.62', xirr: 5.3},
  {end_date: '2018-03-31', fy_inflation_rate: '3.25', xirr: 7.9},
  {end_date: '2017-03-31', fy_inflation_rate: '4.21', xirr: 23.9},
  {end_date: '2016-03-31', fy_inflation_rate: '4.9', xirr: -5.2},
  {end_date: '2015-03-31', fy_inflation_rate: '4.9', xirr: 36.7},
  {end_date: '2014-03-31', fy_inflation_rate: '6.6', xirr: 20.3},
];

// Learning videos

/** Each video plays over and over. */
export const VIDEO_LIST = [1, 5, 4, 3, 2]
  .map(number => `kv-podcast-${number}`)
  .map(id => ({
    link: `${VIDEO_EMBED_HOST}/embed/${id}?controls=1&rel=0&modestbranding=1&fs=0&autoplay=1&loop=1&playlist=${id}`,
    thumbnailURL: `${ASSET_HOST}/assets/podcast/${id}.png`,
  }));
