import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {ComponentType, ReactNode} from 'react';

type Message = ReactNode | ComponentType;
type LoaderState = {
  loadingMessage: Message;
  isLoaderVisible: boolean;
  timer: number;
  showTimer: boolean;
  /** The number of the caller who showed it, if they gave one. */
  owner?: number;
};

const initialState: LoaderState = {loadingMessage: '', isLoaderVisible: false, timer: 0, showTimer: false};

const slice = createSlice({
  name: 'loading',
  initialState,
  reducers: {
    showLoader(
      _,
      {
        payload,
      }: PayloadAction<string | {message?: Message; timer?: number; showTimer?: boolean; owner?: number}>,
    ): LoaderState {
      const {
        message,
        timer = 0,
        showTimer = false,
        owner,
      } = typeof payload === 'string' ? {message: payload} : payload;
      return {loadingMessage: message, isLoaderVisible: true, timer, showTimer, owner};
    },
    hideLoader: () => initialState,
    /** Hides the loader, unless another caller has shown it since. */
    releaseLoader: (state, {payload}: PayloadAction<number>) =>
      state.owner === payload ? initialState : undefined,
    updateLoadingMessage: (state, {payload}: PayloadAction<Message>): LoaderState => ({
      ...(state as LoaderState),
      loadingMessage: payload,
    }),
  },
});

export const loadingActions = slice.actions;
export const loaderReducer = slice.reducer;
