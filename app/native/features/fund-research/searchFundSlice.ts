import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'searchfund', initialState: {}, reducers: {}});

export const searchFundReducer = slice.reducer;
