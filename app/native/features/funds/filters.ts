import {FUND_HOUSE_LIST} from './fundHouses';

export const FILTERS = {
  KV_VIEW_VALUE: 'kv_view_value',
  ASSET_CLASS: 'asset_class',
  PLAN: 'plan',
  FUND_HOUSE: 'amc_name',
  FUND_OPTION: 'fund_option',
  RISK_LEVEL: 'risk_level',
  SUB_ASSET_CLASS: 'sub_asset_class',
  FUND_SIZE: 'aum',
  FUND_RECOMMENDATION_RATING: 'fund_recommendation_rating',
} as const;

export type FilterKey = Exclude<(typeof FILTERS)[keyof typeof FILTERS], 'fund_recommendation_rating'>;

export type FilterGroup = {
  key: FilterKey;
  name: string;
  selectedFilters: string[];
  filterOptions: {key: string; name: string; value?: string; rank?: number; amc_code?: string}[];
  isHidden?: boolean;
  isDisabled?: boolean;
  isMultiple?: boolean;
  /** Labels the row that selects every option. */
  allOptionsText?: string;
};

export type FundFilters = Record<FilterKey, FilterGroup>;

export const KOVANTRA_RECOMMENDED = 'kovantra recommended';

export const KOVANTRA_RANKS = [
  {key: KOVANTRA_RECOMMENDED, name: 'Kovantra Recommended', rank: 5},
  {key: 'top ranked', name: 'Top Ranked', rank: 4},
];

export const FUND_SIZE_OPTION = {
  BELOW_500: 'below 500 crores',
  BETWEEN_500: '500 - 1000 crores',
  ABOVE_1000: 'above 1000 crores',
} as const;

const option = (name: string) => ({key: name.toLowerCase(), name, value: name});

const subCategories = [
  {...option('Aggressive Hybrid'), value: 'Aggressive hybrid'},
  option('Arbitrage'),
  {...option('Banking and PSU'), value: 'banking and psu'},
  option('Childrens Fund'),
  option('Conservative Hybrid'),
  option('Corporate Bond'),
  option('Credit Risk'),
  option('Diversified'),
  option('Index Funds'),
  option('Large Cap'),
  option('Sectoral / Thematic'),
  option('Small Cap'),
  option('Tax Saving'),
  option('Dynamic Bond'),
  option('Fixed Maturity Plan'),
  option('Floater'),
  option('Gilt'),
  {...option('Gilt With 10 Year Constant Duration'), value: 'gilt with 10 year constant duration'},
  option('Liquid'),
  option('Long Duration'),
  option('Low Duration'),
  option('Medium Term'),
  {...option('Medium To Long Duration'), value: 'Medium to Long Duration'},
  option('Money Market'),
  option('Overnight'),
  option('Short Term'),
  option('Ultra Short'),
  {
    ...option('Dynamic Asset Allocation Or Balanced Advantage'),
    value: 'dynamic asset allocation or balanced advantage',
  },
  option('Equity Savings'),
  option('Multi Asset Allocation'),
  {...option('International - Others'), key: 'international others', value: 'International - others'},
  option('International - Sectoral / Thematic'),
  {...option('US Equity'), key: 'US equity'},
  option('Fofs Domestic'),
  option('Retirement Fund'),
  option('Gold'),
];

const group = (
  key: FilterKey,
  name: string,
  filterOptions: FilterGroup['filterOptions'],
  flags?: Partial<FilterGroup>,
): FilterGroup => ({key, name, selectedFilters: [], filterOptions, ...flags});

export const FILTERS_TEMPLATE: FundFilters = {
  kv_view_value: group(FILTERS.KV_VIEW_VALUE, 'Kovantra Opinion', KOVANTRA_RANKS, {
    isMultiple: true,
    allOptionsText: 'All Funds',
  }),
  asset_class: group(
    FILTERS.ASSET_CLASS,
    'Fund category',
    ['Equity', 'Debt', 'Hybrid', 'International Equity', 'Solution Oriented'].map(name => ({
      key: name,
      name,
    })),
  ),
  plan: group(
    FILTERS.PLAN,
    'Plan',
    [
      {key: 'equity', name: 'Long Term Wealth'},
      {key: 'debt', name: 'Short Term Money'},
      {key: 'cash_management_plan', name: 'Cash Management'},
      {key: 'liquid', name: 'Emergency Fund'},
      {key: 'elss', name: 'Tax Saver Plan'},
    ],
    {isHidden: true, isDisabled: true},
  ),
  amc_name: group(FILTERS.FUND_HOUSE, 'Fund House', FUND_HOUSE_LIST.amc, {isHidden: false}),
  fund_option: group(
    FILTERS.FUND_OPTION,
    'Fund Option',
    [
      {key: 'divpayout', name: 'Payout of Income Distribution cum Capital Withdrawal'},
      {key: 'divreinv', name: 'Reinvestment of Income Distribution cum Capital Withdrawal'},
      {key: 'growth', name: 'Growth'},
    ],
    {isHidden: true},
  ),
  risk_level: group(
    FILTERS.RISK_LEVEL,
    'Risk Level',
    ['Low', 'Below Average', 'Average', 'High', 'Above Average'].map(name => ({
      key: name,
      name,
      value: name,
    })),
  ),
  sub_asset_class: group(FILTERS.SUB_ASSET_CLASS, 'Sub Category', subCategories),
  aum: group(
    FILTERS.FUND_SIZE,
    'Fund Size',
    [
      {key: FUND_SIZE_OPTION.BELOW_500, name: 'Below 500 Crores'},
      {key: FUND_SIZE_OPTION.BETWEEN_500, name: '500 - 1000 Crores'},
      {key: FUND_SIZE_OPTION.ABOVE_1000, name: 'Above 1000 Crores'},
    ].map(size => ({...size, value: size.key})),
  ),
};

/** The groups without any selection. Their options are shared: nobody changes those. */
export const freshFilters = () =>
  Object.fromEntries(
    Object.values(FILTERS_TEMPLATE).map((one): [string, FilterGroup] => [
      one.key,
      {...one, selectedFilters: []},
    ]),
  ) as FundFilters;

const firstThose = <Item>(items: readonly Item[], isFirst: (item: Item) => boolean) => [
  ...items.filter(isFirst),
  ...items.filter(item => !isFirst(item)),
];

export const hasSelection = ({selectedFilters}: FilterGroup) => selectedFilters.length > 0;

/** The order of the tags: groups with a selection first. */
export const getSelectedOptionForHeader = (filters: FundFilters) =>
  firstThose(Object.values(filters), hasSelection);

export const getSortedOptions = <Option extends {key: string}>(
  options: readonly Option[],
  selected: readonly string[],
) => firstThose(options, ({key}) => selected.includes(key));

/** The selection of the opinion group that a rank stands for. */
export const getKovantraRank = (wanted: number | string | undefined) =>
  KOVANTRA_RANKS.filter(({rank}) => rank === Number.parseInt(`${wanted}`, 10)).map(({key}) => key);
