import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'usableDataService', initialState: {}, reducers: {}});

export const udsReducer = slice.reducer;
