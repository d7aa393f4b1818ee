import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {
  type FilterGroup,
  type FilterKey,
  type FundFilters,
  freshFilters,
  hasSelection,
} from '#/features/funds/filters';

export type SortBy = {attribute: string; order: string};

type State = {
  fundFilters: FundFilters;
  /** Without an attribute the funds aren't sorted. */
  sortBy: SortBy;
  /** Whether the sheet is open for filtering or for sorting. */
  functionalityType: string;
  isModalOpen: boolean;
  /** The number of categories in which something is selected. */
  totalFilterCount: number;
};

type Selection = {
  filterCategory: FilterKey;
  selected: string[];
  filterOptions?: FilterGroup['filterOptions'];
};

const UNSORTED: SortBy = {attribute: '', order: 'desc'};

const initialState = (): State => ({
  fundFilters: freshFilters(),
  sortBy: UNSORTED,
  functionalityType: '',
  isModalOpen: false,
  totalFilterCount: 0,
});

function select(
  state: State,
  {payload: {filterCategory, selected, filterOptions}}: PayloadAction<Selection>,
) {
  const category = state.fundFilters[filterCategory];
  if (!category) return;
  category.selectedFilters = selected;
  if (filterOptions) category.filterOptions = filterOptions;
  state.totalFilterCount = Object.values(state.fundFilters).filter(hasSelection).length;
}

const slice = createSlice({
  name: 'filterSort',
  initialState,
  reducers: {
    setFilters: select,
    setSortedFilters: select,
    setFilterHide(state, {payload}: PayloadAction<{filterCategory: FilterKey}>) {
      const category = state.fundFilters[payload.filterCategory];
      if (category) category.isHidden = true;
    },
    resetFilters(state) {
      state.fundFilters = freshFilters();
      state.totalFilterCount = 0;
    },
    setSortBy(state, {payload}: PayloadAction<SortBy>) {
      state.sortBy = payload;
    },
    resetSort(state) {
      state.sortBy = UNSORTED;
    },
    setFunctionalityType(state, {payload}: PayloadAction<string>) {
      state.functionalityType = payload;
    },
    setIsModalOpen(state, {payload}: PayloadAction<boolean>) {
      state.isModalOpen = payload;
    },
  },
});

export const filterSortActions = slice.actions;
export const filterSortReducer = slice.reducer;
