import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'fixedDeposit', initialState: {}, reducers: {}});

export const fixedDepositReducer = slice.reducer;
