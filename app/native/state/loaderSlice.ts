import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {ComponentType, ReactNode} from 'react';

type Message = ReactNode | ComponentType;
type LoaderState = {loadingMessage: Message; isLoaderVisible: boolean; timer: number; showTimer: boolean};

const initialState: LoaderState = {loadingMessage: '', isLoaderVisible: false, timer: 0, showTimer: false};

const slice = createSlice({
  name: 'loading',
  initialState,
  reducers: {
    showLoader(
      _,
      {payload}: PayloadAction<string | {message?: Message; timer?: number; showTimer?: boolean}>,
    ): LoaderState {
      const {
        message,
        timer = 0,
        showTimer = false,
      } = typeof payload === 'string' ? {message: payload} : payload;
      return {loadingMessage: message, isLoaderVisible: true, timer, showTimer};
    },
    hideLoader: () => initialState,
    updateLoadingMessage: (state, {payload}: PayloadAction<Message>): LoaderState => ({
      ...(state as LoaderState),
      loadingMessage: payload,
    }),
  },
});

export const loadingActions = slice.actions;
export const loaderReducer = slice.reducer;
