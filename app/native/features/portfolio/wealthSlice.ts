import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'wealth', initialState: {}, reducers: {}});

export const wealthReducer = slice.reducer;
