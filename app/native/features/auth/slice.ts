import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'authentication', initialState: {}, reducers: {}});

export const authReducer = slice.reducer;
