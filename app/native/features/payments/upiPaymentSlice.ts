import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'upiPayment', initialState: {}, reducers: {}});

export const upiPaymentReducer = slice.reducer;
