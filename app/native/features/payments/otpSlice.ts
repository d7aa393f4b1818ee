import {createSlice} from '@reduxjs/toolkit';

const slice = createSlice({name: 'otp', initialState: {}, reducers: {}});

export const otpReducer = slice.reducer;
