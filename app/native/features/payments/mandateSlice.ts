/*
 * Creates a slice named mandate whose state stays an empty object.
 */
import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'mandate', initialState: {}, reducers: {}});

export const mandateReducer = slice.reducer;
