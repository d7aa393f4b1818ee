import {AssetAllocationColors} from '#/components/primary/vantile/chartColors';
import {DECIMAL_POINT_VALUE} from '#/domain/numbers';
import {changeUndescoreToWord, getPercentage} from '#/domain/utilities';
import {useWealth, useWealthRows} from '#/features/portfolio/hooks';
import {INSTRUMENT_PRODUCT_GROUP, MANAGED_BY} from '#/features/portfolio/wealth/aggregationKeys';
import {useAppSelector, useRead} from '#/state/store';
import {filterFunds, needsRatings} from './filtering';
import {getFilterSortHoldings} from './ordering';
import {
  getFundRows,
  getOtherRows,
  getOtherTotal,
  type HoldingsView,
  managerOf,
  splitConstraint,
} from './productHoldings';
import type {ListedHolding} from './rows';
import {useFundRatings} from './useFundRatings';

const {MUTUAL_FUNDS} = INSTRUMENT_PRODUCT_GROUP;

/** The funds of a view, split into those held through Kovantra and those elsewhere. Filters don't affect these. */
export function useFundSplit(view: HoldingsView) {
  const constraint = {...splitConstraint(view), product_group: MUTUAL_FUNDS};
  const kovantraAggregate = useWealth({...constraint, managed_by: MANAGED_BY.KOVANTRA});
  const externalAggregate = useWealth({...constraint, managed_by: MANAGED_BY.NON_KOVANTRA});
  return {
    kovantraAggregate,
    externalAggregate,
    kovantraInvestment: kovantraAggregate.current_value,
    externalInvestment: externalAggregate.current_value,
  };
}

/** The rows and sums of a view. Everything but funds counts as held elsewhere. `source` is set for policies and loans. */
export function useProductHoldings(view: HoldingsView, mutualFundType: string, source?: string | null) {
  const isFunds = view.product_group === MUTUAL_FUNDS;
  const split = useFundSplit(view);
  const otherTotal = useRead(() => (isFunds ? 0 : getOtherTotal(view, source)));
  const rows = useAppSelector(state =>
    isFunds ? getFundRows(state, view, managerOf(mutualFundType)) : getOtherRows(state, view, source),
  );
  const filters = useAppSelector(state => state.filterSortReducer.fundFilters);
  const hasActiveFilters = useHasActiveFilters(view.product_group);
  const lookup = useFundRatings(rows, isFunds && needsRatings(filters));
  const instrumentHolding = isFunds ? filterFunds(rows, filters, lookup.ratings) : rows;
  return {
    ...split,
    ...(!isFunds && {kovantraInvestment: 0, externalInvestment: otherTotal}),
    instrumentHolding,
    hasActiveFilters,
    lookup,
  };
}

/** Only funds can be filtered. */
export const useHasActiveFilters = (productGroup: string) =>
  useAppSelector(state => productGroup === MUTUAL_FUNDS && state.filterSortReducer.totalFilterCount > 0);

/** Sorts funds as the investor has chosen. Other holdings keep their order. */
export function useOrderedHoldings(rows: readonly ListedHolding[], productGroup: string) {
  const sortBy = useAppSelector(state => state.filterSortReducer.sortBy);
  return productGroup === MUTUAL_FUNDS ? getFilterSortHoldings(rows, sortBy) : rows;
}

/** The asset classes of one tab's funds in percent, largest first. */
export function useAssetClassShares(view: HoldingsView, mutualFundType: string) {
  // The service doesn't sum up asset classes by plan, so leave the plan out.
  const {offering, ...owners} = splitConstraint(view);
  const constraint = {...owners, product_group: MUTUAL_FUNDS, managed_by: managerOf(mutualFundType)};
  const rows = useWealthRows({...constraint, asset_class: true});
  const total = useWealth(constraint).current_value;
  const labels = useAppSelector(state => state.uds.generalLabels.kv_asset_class);
  return rows
    .map(({asset_class, current_value, xirr}, place) => ({
      title: labels?.[asset_class ?? ''] ?? changeUndescoreToWord(asset_class ?? ''),
      amount: getPercentage(current_value ?? 0, total, DECIMAL_POINT_VALUE),
      color: AssetAllocationColors[place],
      xirr,
    }))
    .sort((one, other) => other.amount - one.amount);
}
