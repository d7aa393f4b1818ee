import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'externalInvestment', initialState: {}, reducers: {}});

export const externalInvestmentReducer = slice.reducer;
