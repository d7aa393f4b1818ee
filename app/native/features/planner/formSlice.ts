import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'form', initialState: {}, reducers: {}});

export const formReducer = slice.reducer;
