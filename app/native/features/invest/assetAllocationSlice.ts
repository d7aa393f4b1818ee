import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'asset-allocation-activation', initialState: {}, reducers: {}});

export const assetAllocationReducer = slice.reducer;
