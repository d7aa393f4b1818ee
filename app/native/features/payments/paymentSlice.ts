import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'payment', initialState: {}, reducers: {}});

export const paymentReducer = slice.reducer;
