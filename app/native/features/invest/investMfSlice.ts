import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'investMf', initialState: {}, reducers: {}});

export const investMfReducer = slice.reducer;
