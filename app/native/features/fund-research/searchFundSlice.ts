/*
 * Keeps the funds found for a text and loads them page by page. One thunk serves both first and
 * further pages: searchCount decides which page it requests and, when the request starts, whether
 * the answer will replace the list or extend it. The features' thunk is defined here too, but its
 * answers go to its caller and not into this state.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {getSearchFeaturesData, getSearchFundsData} from '#/features/funds/api';
import {listedFunds, withNextPage} from '#/features/funds/listing';
import {getCatalogueFundPayload} from '#/features/funds/payloads';
import type {AttributeCondition, FundSearchAnswer, ListedFund} from '#/features/funds/records';
import {createAnswerThunk, createRequestThunk} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';
import {getState} from '#/state/store';

type SearchQuery = {searchValue: string; filtersPayload: readonly AttributeCondition[]};

export const getSearchFunds = createRequestThunk(
  'fund/searchFund',
  ({searchValue, filtersPayload}: SearchQuery): Promise<{data: FundSearchAnswer}> => {
    const {searchFund, user} = getState();
    // With a count of 0, an index left over from the previous text is ignored.
    const page = searchFund.searchCount > 0 ? searchFund.nextPageIndex : undefined;
    return getSearchFundsData(getCatalogueFundPayload(searchValue, filtersPayload, page, user.isAdvisory));
  },
);

/**
 * An answer without items is accepted as an empty one, but items that aren't an array are not.
 */
export const getSearchFeatures = createAnswerThunk('fund/searchFeatures', getSearchFeaturesData, body =>
  Array.isArray(body.data?.items ?? []),
);

type SearchState = {
  isLoading: boolean;
  isLoadingMore: boolean;
  /** The next page couldn't be loaded. */
  isNextPageLost: boolean;
  searchFundData: ListedFund[];
  totalSearchCount: number;
  /** How many pages have loaded for this text. At 0 the next answer replaces the list. */
  searchCount: number;
  searchValue: string;
  nextPageIndex?: number;
  flag: number;
  awaited: Awaited;
};

const initialState: SearchState = {
  isLoading: false,
  isLoadingMore: false,
  isNextPageLost: false,
  searchFundData: [],
  totalSearchCount: 0,
  searchCount: 0,
  searchValue: '',
  flag: 0,
  awaited: {},
};

/**
 * Assigned last in both handlers below, because they still read isLoadingMore to learn what kind
 * of request has ended.
 */
const SETTLED = {isLoading: false, isLoadingMore: false};

const slice = createSlice({
  name: 'searchfund',
  initialState,
  reducers: {
    searchFilterFund(state, {payload}: PayloadAction<{flag: number}>) {
      state.flag = payload.flag;
    },
    setIsLoadingMore(state, {payload}: PayloadAction<boolean>) {
      state.isLoadingMore = payload;
    },
    setSearchCount(state, {payload}: PayloadAction<{searchCount: number}>) {
      state.searchCount = payload.searchCount;
    },
    setSearchValue(state, {payload}: PayloadAction<{searchValue: string}>) {
      state.searchValue = payload.searchValue;
    },
    // Resets everything, including the typed text and the flag.
    invalidate: () => initialState,
  },
  extraReducers: builder =>
    builder
      .addCase(getSearchFunds.pending, state => {
        // A count of 0 means a first page and sets isLoading; a count of 1 or more sets
        // isLoadingMore instead.
        state.isLoadingMore = state.searchCount >= 1;
        state.isLoading = !state.isLoadingMore;
        state.isNextPageLost = false;
      })
      .addCase(getSearchFunds.fulfilled, (state, {payload: {data: body}}) => {
        const page = listedFunds(body);
        state.searchFundData = state.isLoadingMore ? withNextPage(state.searchFundData, page) : page;
        // Used as a number of funds, whatever its name says: loadMore compares it with the length
        // of the list.
        state.totalSearchCount = body.data?.total_pages ?? 0;
        state.nextPageIndex = body.data?.next?.page_index;
        state.searchCount += 1;
        Object.assign(state, SETTLED);
      })
      .addCase(getSearchFunds.rejected, state => {
        // The list, the count and the next index stay as they were, so the same page can be
        // requested again. A failed first page isn't reported here.
        state.isNextPageLost = state.isLoadingMore;
        Object.assign(state, SETTLED);
      }),
});

export const searchFundActions = slice.actions;
export const searchFundReducer = latestAnswers(slice.reducer, [getSearchFunds]);
