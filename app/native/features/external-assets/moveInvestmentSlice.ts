import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'moveInvestments', initialState: {}, reducers: {}});

export const moveInvestmentReducer = slice.reducer;
