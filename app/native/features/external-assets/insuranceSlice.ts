import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'insurance', initialState: {}, reducers: {}});

export const insuranceReducer = slice.reducer;
