import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'financialPlan', initialState: {}, reducers: {}});

export const financialVideoPlansReducer = slice.reducer;
