import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'liability', initialState: {}, reducers: {}});

export const liabilityReducer = slice.reducer;
