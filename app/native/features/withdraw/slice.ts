import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'withdrawMf', initialState: {}, reducers: {}});

export const withdrawMfReducer = slice.reducer;
