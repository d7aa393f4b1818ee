import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'nocoDb', initialState: {}, reducers: {}});

export const nocoDbReducer = slice.reducer;
