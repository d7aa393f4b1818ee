import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'featureFlags', initialState: {}, reducers: {}});

export const featureFlagsReducer = slice.reducer;
