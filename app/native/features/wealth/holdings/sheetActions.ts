import {FILTERS, FILTERS_TEMPLATE, getSortedOptions} from '#/features/funds/filters';
import {dispatch, getState} from '#/state/store';
import {filterSortEvents} from '../events';
import {filterSortActions} from '../slice';
import {
  FILTER_APPLIED_EVENT_NAME,
  FILTER_FUNCTIONALITY_TYPE,
  FILTERS_CLEARED_EVENT_NAME,
  SORT_APPLIED_EVENT_NAME,
  SORT_DIRECTION,
  SORT_FUNCTIONALITY_TYPE,
  SORTING_CLEARED_EVENT_NAME,
} from './constants';
import {getActiveFilters} from './filtering';

const {asc, desc, ascending, descending} = SORT_DIRECTION;

const choices = () => getState().filterSortReducer;

export function closeSheet() {
  dispatch(filterSortActions.setIsModalOpen(false));
}

/** Hides the filter for the fund's size, because holdings don't contain it. */
export function hideFundSize() {
  dispatch(filterSortActions.setFilterHide({filterCategory: FILTERS.FUND_SIZE}));
}

function clearFilters() {
  dispatch(filterSortActions.resetFilters());
  hideFundSize();
}

/** Sorts ascending at first. Choosing the same attribute again reverses the order. */
export function chooseSort(attribute: string) {
  const {sortBy} = choices();
  const order = sortBy.attribute === attribute && sortBy.order === asc ? desc : asc;
  dispatch(filterSortActions.setSortBy({attribute, order}));
}

const filterDetails = () =>
  Object.fromEntries(
    getActiveFilters(choices().fundFilters).map(({key, selectedFilters}) => [
      key,
      selectedFilters.join(', '),
    ]),
  );

function sortDetails() {
  const {attribute, order} = choices().sortBy;
  return {sort_by: attribute, sort_direction: order === asc ? ascending : descending};
}

export function onResetClick() {
  if (choices().functionalityType === FILTER_FUNCTIONALITY_TYPE) {
    filterSortEvents.onClick.reset(FILTERS_CLEARED_EVENT_NAME, filterDetails());
    clearFilters();
  } else {
    filterSortEvents.onClick.reset(SORTING_CLEARED_EVENT_NAME, sortDetails());
    dispatch(filterSortActions.resetSort());
  }
  closeSheet();
}

/** When the sheet opens the next time, the selected options are at the top. */
function putSelectionsFirst() {
  for (const {key, selectedFilters: selected} of Object.values(choices().fundFilters)) {
    const filterOptions = getSortedOptions(FILTERS_TEMPLATE[key].filterOptions, selected);
    dispatch(filterSortActions.setSortedFilters({filterCategory: key, selected, filterOptions}));
  }
}

export function onApplyClick() {
  const {functionalityType, totalFilterCount} = choices();
  if (functionalityType === FILTER_FUNCTIONALITY_TYPE) {
    filterSortEvents.onClick.apply(FILTER_APPLIED_EVENT_NAME, filterDetails());
    if (totalFilterCount) putSelectionsFirst();
    else clearFilters();
  }
  if (functionalityType === SORT_FUNCTIONALITY_TYPE)
    filterSortEvents.onClick.apply(SORT_APPLIED_EVENT_NAME, sortDetails());
  closeSheet();
}
