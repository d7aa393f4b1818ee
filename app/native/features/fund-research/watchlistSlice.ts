import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import {createAnswerThunk, createRequestThunk} from '#/services/requestThunk';
import {searchFundFactSheet} from './api';
import {searchCatalogue} from './diySlice';
import {listedFunds} from './funds';
import type {FundRecord, ListedFund} from './records';

export const getFactSheetSearchWatchlist = createRequestThunk('fund/Watchlist', searchFundFactSheet);
export const getAllRecommendedFunds = createAnswerThunk('fund/getRecommenedFund', searchCatalogue);

type WatchlistState = {
  isLoading: boolean;
  /** Today's records of the watched funds; the list itself is the device's. */
  allFundData: FundRecord[];
  isRecommendedLoading: boolean;
  recommendedFundData: ListedFund[];
  /** The requests whose answers are still wanted. */
  awaited: {watched?: string; recommended?: string};
};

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
    invalidate(state) {
      state.isLoading = true;
      state.allFundData = [];
    },
    setLoading(state, {payload}: PayloadAction<boolean>) {
      state.isLoading = payload;
    },
  },
  extraReducers: builder =>
    builder
      .addCase(getFactSheetSearchWatchlist.pending, (state, {meta}) => {
        state.awaited.watched = meta.requestId;
        state.isLoading = true;
      })
      .addCase(getFactSheetSearchWatchlist.fulfilled, (state, {payload, meta}) => {
        if (meta.requestId !== state.awaited.watched) return;
        state.allFundData = payload.data.data?.items ?? [];
        state.isLoading = false;
      })
      .addCase(getFactSheetSearchWatchlist.rejected, (state, {meta}) => {
        if (meta.requestId === state.awaited.watched) state.isLoading = false;
      })
      .addCase(getAllRecommendedFunds.pending, (state, {meta}) => {
        state.awaited.recommended = meta.requestId;
        state.isRecommendedLoading = true;
      })
      .addCase(getAllRecommendedFunds.fulfilled, (state, {payload, meta}) => {
        if (meta.requestId !== state.awaited.recommended) return;
        state.recommendedFundData = listedFunds(payload);
        state.isRecommendedLoading = false;
      })
      .addCase(getAllRecommendedFunds.rejected, (state, {meta}) => {
        if (meta.requestId === state.awaited.recommended) state.isRecommendedLoading = false;
      }),
});

export const watchlistActions = slice.actions;
export const watchlistReducer = slice.reducer;
