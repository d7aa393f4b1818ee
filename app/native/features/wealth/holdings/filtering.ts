import {
  FILTERS,
  type FilterKey,
  type FundFilters,
  hasSelection,
} from '#/features/fund-research/catalogue/filters';
import {getFundHouseName} from '#/features/fund-research/catalogue/fundHouses';
import type {Holding} from './rows';

/** The options are words, and holdings carry codes. */
const codeOf = (words: string) => words.toUpperCase().replace(/[^A-Z\d]+/g, '_');

/** Further codes under which the service keeps a sub-category. */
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

/** Each sector and theme has a code of its own that begins so. */
const SECTORAL = 'SECTORAL_THEMATIC';

function subClassOf({sub_asset_class}: Holding) {
  const code = codeOf(sub_asset_class ?? '');
  return code.startsWith(SECTORAL) ? SECTORAL : (SAME_SUB_CLASS[code] ?? code);
}

function byCode(selected: string[], codeOfFund: (fund: Holding) => string) {
  const codes = selected.map(codeOf);
  return (fund: Holding) => codes.includes(codeOfFund(fund));
}

/** Holdings tell neither opinion nor risk: these two keep every fund. */
const TESTS: {[Key in FilterKey]?: (selected: string[]) => (fund: Holding) => boolean} = {
  [FILTERS.ASSET_CLASS]: selected => byCode(selected, fund => codeOf(fund.asset_class ?? '')),
  [FILTERS.SUB_ASSET_CLASS]: selected => byCode(selected, subClassOf),
  // The issuer may go by the name of its managing company.
  [FILTERS.FUND_HOUSE]:
    selected =>
    ({issuer_id, issuer_name}) =>
      selected.includes(issuer_name ?? '') || selected.includes(getFundHouseName(issuer_id ?? undefined)),
};

export const getActiveFilters = (filters: FundFilters) => Object.values(filters).filter(hasSelection);

/** The funds that pass every category in which something is selected. */
export function filterFunds<Row extends Holding>(funds: readonly Row[], filters: FundFilters) {
  const tests = getActiveFilters(filters).flatMap(
    ({key, selectedFilters}) => TESTS[key]?.(selectedFilters) ?? [],
  );
  return tests.length ? funds.filter(fund => tests.every(passes => passes(fund))) : funds;
}
