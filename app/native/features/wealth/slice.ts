import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'filterSort', initialState: {}, reducers: {}});

export const filterSortReducer = slice.reducer;
