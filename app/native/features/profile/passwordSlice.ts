import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'user-password', initialState: {}, reducers: {}});

export const passwordReducer = slice.reducer;
