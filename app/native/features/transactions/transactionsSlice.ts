import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'transaction', initialState: {}, reducers: {}});

export const transactionsReducer = slice.reducer;
