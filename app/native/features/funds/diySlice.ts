import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {createAnswerThunk} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {getState} from '#/state/store';
import {getSearchFundsData} from './api';
import {type FilterKey, type FundFilters, freshFilters, hasSelection} from './filters';
import {listedFunds, withNextPage} from './listing';
import {CATALOGUE_API_FILTER_PAYLOAD_TEMPLATE, FOR_ADULTS, getCatalogueFundPayload} from './payloads';
import type {AttributeCondition, FundSearchAnswer, ListedFund, SortKey} from './records';

type ListOptions = {
  includes?: readonly string[];
  sortBy?: readonly SortKey[];
  filters?: readonly AttributeCondition[];
  itemsPerPage?: number;
};

export type CatalogueQuery = ListOptions & {
  searchValue: string;
  payloadFilter: readonly AttributeCondition[];
  nextPageIndex?: number;
};

/** One page of the funds that the investor's fee mode lets them buy. */
export const searchCatalogue = (query: CatalogueQuery): Promise<{data: FundSearchAnswer}> =>
  getSearchFundsData(
    getCatalogueFundPayload(
      query.searchValue,
      query.payloadFilter,
      query.nextPageIndex,
      getState().user.isAdvisory,
      query.includes,
      query.sortBy,
      query.filters,
      query.itemsPerPage,
    ),
  );

export const getAllFunds = createAnswerThunk('fund/getFund', searchCatalogue);

export const getFilteredFundList = createAnswerThunk('fund/getFilteredFundList', (options: ListOptions) =>
  searchCatalogue({
    ...options,
    searchValue: '',
    payloadFilter: [...CATALOGUE_API_FILTER_PAYLOAD_TEMPLATE, FOR_ADULTS],
    nextPageIndex: 0,
  }),
);

type CatalogueState = {
  isLoading: boolean;
  /** A changed search text is being answered: placeholders show instead of the loader. */
  isSubsequentLoading: boolean;
  isLoadingMore: boolean;
  /** The next page couldn't be loaded. */
  isNextPageLost: boolean;
  fundData: ListedFund[];
  totalFund: number;
  /** How many further pages have been asked for. */
  pageNumber: number;
  nextPageIndex?: number;
  fundFilters: FundFilters;
  /** How many groups have a selection. */
  totalFilterCount: number;
  searchValue: string;
  searchCount: number;
  flag: number;
  /** The few funds of the explore section. */
  filteredfundList: ListedFund[];
  isFilteredFundListLoading: boolean;
  awaited: Awaited;
};

const initialState = (): CatalogueState => ({
  isLoading: false,
  isSubsequentLoading: false,
  isLoadingMore: false,
  isNextPageLost: false,
  fundData: [],
  totalFund: 0,
  pageNumber: 0,
  nextPageIndex: 0,
  fundFilters: freshFilters(),
  totalFilterCount: 0,
  searchValue: '',
  searchCount: 0,
  flag: 0,
  filteredfundList: [],
  isFilteredFundListLoading: false,
  awaited: {},
});

const SETTLED = {isLoading: false, isLoadingMore: false, isSubsequentLoading: false};

const slice = createSlice({
  name: 'addfund',
  initialState,
  reducers: {
    invalidateStore: initialState,
    invalidate(state) {
      Object.assign(state, {pageNumber: 0, fundData: [], nextPageIndex: 1, searchValue: ''});
    },
    setFilters(state, {payload}: PayloadAction<{filterCategory: FilterKey; selected: string[]}>) {
      state.fundFilters[payload.filterCategory].selectedFilters = payload.selected;
      state.totalFilterCount = Object.values(state.fundFilters).filter(hasSelection).length;
    },
    setFilterHide(state, {payload}: PayloadAction<{filterCategory: FilterKey}>) {
      state.fundFilters[payload.filterCategory].isHidden = true;
    },
    resetFilters(state) {
      Object.assign(state, {
        fundFilters: freshFilters(),
        pageNumber: 0,
        nextPageIndex: 1,
        totalFilterCount: 0,
      });
    },
    increasePageNumber(state) {
      state.pageNumber += 1;
    },
    resetPageNumber(state) {
      state.pageNumber = 0;
    },
    searchFilterFund(state, {payload}: PayloadAction<{flag: number}>) {
      state.flag = payload.flag;
    },
    setIsLoadingMore(state, {payload}: PayloadAction<boolean>) {
      state.isLoadingMore = payload;
    },
    setIsSubsequentLoading(state, {payload}: PayloadAction<boolean>) {
      state.isSubsequentLoading = payload;
    },
    setSearchCount(state, {payload}: PayloadAction<{searchCount: number}>) {
      state.searchCount = payload.searchCount;
    },
    setSearchValue(state, {payload}: PayloadAction<{searchValue: string}>) {
      state.searchValue = payload.searchValue;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(getAllFunds.pending, state => {
        state.isLoadingMore = state.pageNumber >= 1;
        state.isNextPageLost = false;
        if (!state.isLoadingMore) state.isLoading = !state.isSubsequentLoading;
      })
      .addCase(getAllFunds.fulfilled, (state, {payload}) => {
        const page = listedFunds(payload);
        state.fundData = state.isLoadingMore ? withNextPage(state.fundData, page) : page;
        state.totalFund = payload.data?.total_pages ?? 0;
        state.nextPageIndex = payload.data?.next?.page_index;
        Object.assign(state, SETTLED);
      })
      .addCase(getAllFunds.rejected, state => {
        // The list on the screen is an earlier query's: no further page may be added to it.
        if (!state.isLoadingMore) state.nextPageIndex = undefined;
        state.isNextPageLost = state.isLoadingMore;
        Object.assign(state, SETTLED);
      })
      .addCase(getFilteredFundList.pending, state => {
        state.isFilteredFundListLoading = true;
      })
      .addCase(getFilteredFundList.fulfilled, (state, {payload}) => {
        state.filteredfundList = listedFunds(payload);
        state.isFilteredFundListLoading = false;
      })
      .addCase(getFilteredFundList.rejected, state => {
        state.isFilteredFundListLoading = false;
      }),
});

export const diyActions = slice.actions;
export const {invalidateStore} = diyActions;
export const diyReducer = latestAnswers(slice.reducer, [getAllFunds, getFilteredFundList]);
