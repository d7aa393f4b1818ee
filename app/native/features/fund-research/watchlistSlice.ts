import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'watchlist', initialState: {}, reducers: {}});

export const watchlistReducer = slice.reducer;
