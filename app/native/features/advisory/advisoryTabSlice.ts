import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'advisory-tab', initialState: {}, reducers: {}});

export const advisoryTabReducer = slice.reducer;
