import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'goal', initialState: {}, reducers: {}});

export const goalPlansReducer = slice.reducer;
