import {
  FILTERS,
  type FilterKey,
  type FundFilters,
  hasSelection,
  KOVANTRA_RANKS,
} from '#/features/funds/filters';
import {getFundHouseName} from '#/features/funds/fundHouses';
import type {FundRecord} from '#/features/funds/records';
import {classCode} from '#/features/portfolio/wealth/classCodes';
import type {Holding, ListedHolding} from './rows';

/** By fund id. */
export type FundRatings = ReadonlyMap<string, Pick<FundRecord, 'fund_recommendation_rating' | 'risk_level'>>;

/** The fund's id is only stored on its folios. */
export const fundIdOf = ({instrument_data}: ListedHolding) =>
  instrument_data?.find(({annotations}) => annotations?.fund_id)?.annotations?.fund_id?.toString();

/** Selecting all ratings is the same as "All Funds", so it doesn't filter anything. */
const narrowsOpinion = (selected: string[]) => selected.length > 0 && selected.length < KOVANTRA_RANKS.length;

export const needsRatings = (filters: FundFilters) =>
  narrowsOpinion(filters.kv_view_value.selectedFilters) || hasSelection(filters.risk_level);

/** Other codes that the service uses for the same sub-category. */
const SAME_SUB_CLASS: Record<string, string> = {
  BANKING_AND_PSU_FUND: 'BANKING_AND_PSU',
  CREDIT_RISK_FUND: 'CREDIT_RISK',
  FLOATING_RATE: 'FLOATER',
  GILT_WITH_10Y_CONSTANT_DURATION: 'GILT_WITH_10_YEAR_CONSTANT_DURATION',
  MEDIUM_DURATION: 'MEDIUM_TERM',
  OVERNIGHT_FUND: 'OVERNIGHT',
  SHORT_DURATION: 'SHORT_TERM',
  ULTRA_SHORT_DURATION: 'ULTRA_SHORT',
};

/** Each sector and theme has its own code, which begins with this one. */
const SECTORAL = 'SECTORAL_THEMATIC';

function subClassOf({sub_asset_class}: Holding) {
  const code = sub_asset_class ?? '';
  return code.startsWith(SECTORAL) ? SECTORAL : (SAME_SUB_CLASS[code] ?? code);
}

function byCode(selected: string[], codeOfFund: (fund: ListedHolding) => string) {
  // The options are names, but holdings contain codes.
  const codes = selected.map(classCode);
  return (fund: ListedHolding) => codes.includes(codeOfFund(fund));
}

type Test = (selected: string[], ratings?: FundRatings) => (fund: ListedHolding) => boolean;

const ratingOf = (fund: ListedHolding, ratings?: FundRatings) => ratings?.get(fundIdOf(fund) ?? '');

const TESTS: {[Key in FilterKey]?: Test} = {
  [FILTERS.KV_VIEW_VALUE]: (selected, ratings) => {
    if (!narrowsOpinion(selected)) return () => true;
    const ranks = KOVANTRA_RANKS.filter(({key}) => selected.includes(key)).map(({rank}) => rank);
    return fund => ranks.includes(Number(ratingOf(fund, ratings)?.fund_recommendation_rating));
  },
  [FILTERS.RISK_LEVEL]: (selected, ratings) =>
    byCode(selected, fund => classCode(ratingOf(fund, ratings)?.risk_level ?? '')),
  [FILTERS.ASSET_CLASS]: selected => byCode(selected, fund => classCode(fund.asset_class ?? '')),
  [FILTERS.SUB_ASSET_CLASS]: selected => byCode(selected, subClassOf),
  // A fund's issuer may have the name of the company that manages it.
  [FILTERS.FUND_HOUSE]:
    selected =>
    ({issuer_id, issuer_name}) =>
      selected.includes(issuer_name ?? '') || selected.includes(getFundHouseName(issuer_id ?? undefined)),
};

export const getActiveFilters = (filters: FundFilters) => Object.values(filters).filter(hasSelection);

/** Returns the funds that match all categories in which something is selected. */
export function filterFunds<Row extends ListedHolding>(
  funds: readonly Row[],
  filters: FundFilters,
  ratings?: FundRatings,
) {
  const tests = getActiveFilters(filters).flatMap(
    ({key, selectedFilters}) => TESTS[key]?.(selectedFilters, ratings) ?? [],
  );
  return tests.length ? funds.filter(fund => tests.every(passes => passes(fund))) : funds;
}
