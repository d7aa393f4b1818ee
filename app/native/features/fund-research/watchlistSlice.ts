/*
 * Keeps two separate lists: the current data of watched funds and the recommended funds. Each has
 * its own thunk and loading flag, so one can load or fail without touching the other. Both thunks
 * pass through the same wrapper around the reducer.
 */
import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {searchFundFactSheet} from '#/features/funds/api';
import {searchCatalogue} from '#/features/funds/diySlice';
import {listedFunds} from '#/features/funds/listing';
import type {FundRecord, ListedFund} from '#/features/funds/records';
import {createAnswerThunk, createRequestThunk} from '#/services/requestThunk';
import {type Awaited, latestAnswers} from '#/services/wantedAnswers';

export const getFactSheetSearchWatchlist = createRequestThunk('fund/Watchlist', searchFundFactSheet);
export const getAllRecommendedFunds = createAnswerThunk('fund/getRecommenedFund', searchCatalogue);

type WatchlistState = {
  isLoading: boolean;
  /** Current data of the watched funds. The list itself is stored on the device. */
  allFundData: FundRecord[];
  isRecommendedLoading: boolean;
  recommendedFundData: ListedFund[];
  awaited: Awaited;
};

/**
 * Both flags start as true, so the empty lists can't be mistaken for loaded ones before the first
 * request.
 */
const initialState: WatchlistState = {
  isLoading: true,
  allFundData: [],
  isRecommendedLoading: true,
  recommendedFundData: [],
  awaited: {},
};

const slice = createSlice({
  name: 'watchlist',
  initialState,
  reducers: {
    // Leaves the recommended funds and their flag alone.
    invalidate(state) {
      state.isLoading = true;
      state.allFundData = [];
    },
    // fetchWatchlistFunds sends nothing for an empty watchlist, so no answer would end the loading
    // then.
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(getFactSheetSearchWatchlist.pending, state => {
        state.isLoading = true;
      })
      .addCase(getFactSheetSearchWatchlist.fulfilled, (state, {payload}) => {
        // The outer data is the response's body, the inner one the body's own field. The other
        // thunk's payload is the body itself.
        state.allFundData = payload.data.data?.items ?? [];
        state.isLoading = false;
      })
      .addCase(getFactSheetSearchWatchlist.rejected, state => {
        // The funds from the last successful request stay in place after a failed one.
        state.isLoading = false;
      })
      .addCase(getAllRecommendedFunds.pending, state => {
        state.isRecommendedLoading = true;
      })
      .addCase(getAllRecommendedFunds.fulfilled, (state, {payload}) => {
        state.recommendedFundData = listedFunds(payload);
        state.isRecommendedLoading = false;
      })
      .addCase(getAllRecommendedFunds.rejected, state => {
        state.isRecommendedLoading = false;
      }),
});

export const watchlistActions = slice.actions;
export const watchlistReducer = latestAnswers(slice.reducer, [
  getFactSheetSearchWatchlist,
  getAllRecommendedFunds,
]);
