import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'factSheet', initialState: {}, reducers: {}});

export const factSheetReducer = slice.reducer;
