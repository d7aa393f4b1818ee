import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'savingsAccount', initialState: {}, reducers: {}});

export const savingsAccountReducer = slice.reducer;
