import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'addfund', initialState: {}, reducers: {}});

export const diyReducer = slice.reducer;
