import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'ria', initialState: {}, reducers: {}});

export const riaReducer = slice.reducer;
