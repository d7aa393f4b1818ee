/*
 * Exports a reducer that has no cases: its state starts as `{}` and no action changes it.
 */
import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'user', initialState: {}, reducers: {}});

export const userReducer = slice.reducer;
