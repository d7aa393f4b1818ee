/*
 * Holds an empty `whatif` state that no reducer here changes.
 */
import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'whatif', initialState: {}, reducers: {}});

export const whatIfReducer = slice.reducer;
